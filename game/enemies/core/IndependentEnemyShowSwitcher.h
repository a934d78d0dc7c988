#pragma once
#include "engine/container/Container.h"

#include <map>

namespace actions {
class Movement;
}
namespace engine {
class Clock;
class SceneObject;
}  // namespace engine

namespace enemies {

class IndependentEnemyCollector;

// Saves time on enemies far from the player: their bodies no longer look and aim, and still further off they are
// switched off, unless a quest leads to them.
class IndependentEnemyShowSwitcher final : public engine::Implements<engine::ITickable> {
public:
    enum class EnemyStatus { NotDisable, DisableIk, DisableGo };
    static EnemyStatus GetStatus(float distance);

    IndependentEnemyShowSwitcher(IndependentEnemyCollector& collector, actions::Movement& movement,
                                 engine::Clock& clock)
        : _enemyCollector(collector), _movement(movement), _clock(clock) {}
    void Tick() override;

private:
    static void Apply(EnemyStatus status, engine::SceneObject& enemy);
    IndependentEnemyCollector& _enemyCollector;
    actions::Movement& _movement;
    engine::Clock& _clock;
    std::map<int, EnemyStatus> _statuses;  // by object id
    double _nextTime = 0;
};

}  // namespace enemies
