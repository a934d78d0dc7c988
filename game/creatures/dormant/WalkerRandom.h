#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IMover.h"

namespace actions {
class Movement;
}
namespace engine {
class Physics;
class Random;
}  // namespace engine

namespace creatures {

// Sends its enemy to some place nearby, now and then.
class WalkerRandom final : public engine::Component {
public:
    void Inject(engine::Random& random, engine::Physics& physics) { _random = &random, _physics = &physics; }
    FIELDS(_timeInterval, _maxDistance, _minDistance)
    void Initialize(INavigatorController& controller, float maxDistance, float interval);

private:
    void OnEnable() override;
    void OnDisable() override { _walk.Cancel(); }
    void NextPoint();
    float _timeInterval = 10, _maxDistance = 10, _minDistance = 2;
    engine::Random* _random = nullptr;
    engine::Physics* _physics = nullptr;
    engine::Ref<INavigatorController> _controller;
    engine::Handle _walk;
};

// Sends its enemy after the player.
class Persecutor final : public engine::Component {
public:
    void Inject(actions::Movement& player) { _player = &player; }
    FIELDS(_timeInterval, _stopDistance)
    void Initialize(INavigatorController& controller, float reaction) {
        _controller = &controller, _reaction = reaction;
    }

private:
    void OnEnable() override;
    void OnDisable() override { _run.Cancel(); }
    void Run();
    float _timeInterval = 0.5f, _stopDistance = 0.5f, _reaction = 0;
    actions::Movement* _player = nullptr;
    engine::Ref<INavigatorController> _controller;
    engine::Handle _run;
};

}  // namespace creatures
