#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class DamageManager;
class Movement;
}  // namespace actions
namespace ads {
class AnalyticsRaft;
}
namespace app {
struct Damage;
struct DamageWithPosition;
}  // namespace app
namespace engine {
class Physics;
class SceneObject;
}  // namespace engine

namespace world {

class BarrelExploding;
struct HitByExplosion;
struct MapLocationCreated;

struct BarrelManagerNeeds {
    using FromContainer = void;
    actions::DamageManager& _damageManager;
    actions::Movement& _movement;
    ads::AnalyticsRaft& _analytics;
    HitByExplosion& _hitByExplosion;
    MapLocationCreated& _mapLocationCreated;
    app::Damage& _damage;
    app::DamageWithPosition& _damageWithPosition;
    engine::Physics& _physics;
};

// Whom an exploding barrel hurts, and which others it sets off.
class BarrelManager final : public engine::Implements<>, BarrelManagerNeeds {
public:
    explicit BarrelManager(BarrelManagerNeeds needs);

private:
    void ExplodeBarrel(BarrelExploding& barrel);
    void Reach(BarrelExploding& barrel, engine::SceneObject& thing, bool near);
    void HurtPlayer(const BarrelExploding& barrel);
    std::string _currentLocation;
};

}  // namespace world
