#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <limits>
#include <string>

namespace engine {
class SceneObject;
}
namespace items {
enum class ThingUse;
}
namespace loot {
class AbstractResComponentMarker;
}

namespace actions {

struct InteractivePointRaycastData {
    int InstanceId = std::numeric_limits<int>::max();  // of the object hit, or this
    float Distance = std::numeric_limits<float>::max();
};

// What the player looks at: a resource that he can reach, an enemy in reach of his weapon, or an interactive point.
// Nothing yet.
class HelperRaycast final : public engine::Implements<> {
public:
    void RayCast() {}  // now, and not in one of the next frames
    loot::AbstractResComponentMarker* GetResComponentWithRayCast() { return nullptr; }
    loot::AbstractResComponentMarker* GetResComponent() const { return nullptr; }
    bool IsRayCast() const { return false; }                               // there is a resource
    bool IsItemContains(items::ThingUse /*tool*/) const { return false; }  // which such a tool takes
    engine::Vector3 GetHitPoint() const { return {}; }

    void SetWeaponRange(const std::string& /*weapon*/) {}
    bool IsEnemyTarget() const { return false; }
    engine::SceneObject* GetEnemyTarget() const { return nullptr; }

    const InteractivePointRaycastData& InteractivePoint() const { return _interactivePoint; }

private:
    InteractivePointRaycastData _interactivePoint;
};

}  // namespace actions
