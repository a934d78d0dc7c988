#pragma once
#include "engine/container/Container.h"

namespace engine {
struct Hit;
class World;
}  // namespace engine

namespace gunfight {

class GunFightStatistics;
struct GunFightTargetHitSignal;

// What stands under the crosshair is hit at once.
class GunFightPlayerShoot final : public engine::Implements<> {
public:
    GunFightPlayerShoot(GunFightTargetHitSignal& targetHit, GunFightStatistics& statistics, engine::World& world)
        : _targetHit(targetHit), _statistics(statistics), _world(world) {}
    engine::Hit Shoot();  // the nearest thing on the way; none within reach

private:
    GunFightTargetHitSignal& _targetHit;
    GunFightStatistics& _statistics;
    engine::World& _world;
};

}  // namespace gunfight
