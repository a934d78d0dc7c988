#pragma once
#include "engine/container/Container.h"

namespace actions {
class Caster;
class Movement;
}  // namespace actions
namespace enemies {
class IndependentEnemyCollector;
}
namespace engine {
class Clock;
class SceneObject;
}  // namespace engine

namespace creatures {

class EnemyFabric;

// Tells whether an enemy who hunts the player stands within a few steps of him, and not behind a wall.
class CheckAggressiveEnemyNear final : public engine::Implements<> {
public:
    CheckAggressiveEnemyNear(EnemyFabric& fabric, actions::Movement& player, const actions::Caster& sight,
                             enemies::IndependentEnemyCollector& others, engine::Clock& clock)
        : _fabric(fabric), _player(player), _sight(sight), _others(others), _clock(clock) {}
    bool IsAggressiveEnemyNear();

private:
    bool IsNear(const engine::SceneObject& enemy) const;
    EnemyFabric& _fabric;
    actions::Movement& _player;
    const actions::Caster& _sight;
    enemies::IndependentEnemyCollector& _others;
    engine::Clock& _clock;
    double _lastTime = 0;  // when the others are looked at again
    bool _lastIndependentCheck = false;
};

}  // namespace creatures
