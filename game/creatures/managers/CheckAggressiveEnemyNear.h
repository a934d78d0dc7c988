#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

namespace actions {
class Movement;
}
namespace enemies {
class IndependentEnemyCollector;
}
namespace engine {
class Clock;
}

namespace creatures {

class EnemyFabric;

// Tells whether an enemy who hunts the player stands within a few steps of him.
class CheckAggressiveEnemyNear final : public engine::Implements<> {
public:
    CheckAggressiveEnemyNear(EnemyFabric& fabric, actions::Movement& player, enemies::IndependentEnemyCollector& others,
                             engine::Clock& clock)
        : _fabric(fabric), _player(player), _others(others), _clock(clock) {}
    bool IsAggressiveEnemyNear();

private:
    bool IsNear(engine::Vector3 place) const;
    EnemyFabric& _fabric;
    actions::Movement& _player;
    enemies::IndependentEnemyCollector& _others;
    engine::Clock& _clock;
    double _lastTime = 0;  // when the others are looked at again
    bool _lastIndependentCheck = false;
};

}  // namespace creatures
