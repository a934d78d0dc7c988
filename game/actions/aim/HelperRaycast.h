#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <limits>
#include <string>
#include <vector>

namespace engine {
struct Hit;
class Physics;
struct Ray;
class SceneObject;
}  // namespace engine
namespace items {
enum class ThingUse;
}
namespace loot {
class AbstractResComponentMarker;
}

namespace actions {

struct TargetedEnemyChanged;
class WeaponModels;

struct InteractivePointRaycastData {
    int InstanceId = std::numeric_limits<int>::max();  // of the object hit; this number when there is none
    float Distance = std::numeric_limits<float>::max();
};

// What the player looks at: a resource that he can reach, an enemy in reach of his weapon, or an interactive point. It
// looks in every third frame; whatever is solid hides what lies behind it.
class HelperRaycast final : public engine::Implements<engine::ITickable> {
public:
    static constexpr float RAYCAST_DISTANCE = 3, INTERACTIVE_POINT_RAYCAST_DISTANCE = 50;

    HelperRaycast(WeaponModels& weaponModels, TargetedEnemyChanged& targetedEnemyChanged, engine::Physics& physics)
        : _weaponModels(weaponModels), _targetedEnemyChanged(targetedEnemyChanged), _physics(physics) {}
    void Tick() override;

    void RayCast();  // now, and not in one of the next frames
    loot::AbstractResComponentMarker* GetResComponentWithRayCast() { return RayCast(), GetResComponent(); }
    loot::AbstractResComponentMarker* GetResComponent() const { return _res.Get(); }
    bool IsItemContains(items::ThingUse tool) const;  // the resource is taken with such a tool

    void SetWeaponRange(const std::string& weapon);
    bool IsEnemyTarget() const { return _enemyTarget; }
    engine::SceneObject* GetEnemyTarget() const;

    const InteractivePointRaycastData& InteractivePoint() const { return _interactivePoint; }

private:
    void Look(const engine::Ray& ray);
    void Target(engine::SceneObject& part);
    void LookForInteractivePoint(const engine::Ray& ray);

    WeaponModels& _weaponModels;
    TargetedEnemyChanged& _targetedEnemyChanged;
    engine::Physics& _physics;

    int _pause = 0;
    float _weaponDistance = 0, _blowDistance = 0;
    engine::Ref<loot::AbstractResComponentMarker> _res;
    bool _enemyTarget = false;
    engine::Ref<engine::SceneObject> _enemyHitPartTarget;
    int _currentEnemyTarget = 0;
    InteractivePointRaycastData _interactivePoint;
};

}  // namespace actions
