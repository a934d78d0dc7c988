#pragma once
#include "engine/container/Container.h"

namespace creatures {
struct EnemyTargetCreate;
}
namespace engine {
class Random;
}

namespace enemies {

class EnemyWithRandomWaypointsPlace;

// Scatters the points between which an enemy walks about, in place of those of the last visit.
class EnemyTargetsRandomPointsGenerator final : public engine::Implements<> {
public:
    EnemyTargetsRandomPointsGenerator(creatures::EnemyTargetCreate& created, engine::Random& random)
        : _created(created), _random(random) {}
    void Generate(EnemyWithRandomWaypointsPlace& place);

private:
    creatures::EnemyTargetCreate& _created;
    engine::Random& _random;
};

}  // namespace enemies
