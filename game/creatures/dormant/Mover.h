#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IMover.h"

#include <optional>

namespace app {
struct PlayerOutRaft;
}

namespace creatures {

// How fast a body gets on, as a share of 2 m/s.
class Pace {
public:
    float Measure(engine::Vector3 at, float seconds);

private:
    std::optional<engine::Vector3> _last;
};

// Keeps who walks the ground out of the water while the player swims.
class WaterAvoidance final : public engine::Trackable {
public:
    WaterAvoidance(const engine::Transform& enemy, app::PlayerOutRaft& playerOutRaft);
    bool Check() const;  // whether it may go on

private:
    const engine::Transform& _enemy;
    bool _playerSwiming = false;
};

// Walks a body with a Character straight to a point; who has found somebody runs.
class Mover final : public engine::Component, public IMover {
public:
    void Inject(app::PlayerOutRaft& playerOutRaft) { _playerOutRaft = &playerOutRaft; }
    FIELDS(_speed, _minDistance, _waterAvoidanceOn)
    void Initialize(IMoveController& controller, float speed) override;
    void SetPoint(engine::Vector3 point) override;
    void SetMinDistance(float distance) override { _minDistance = distance; }
    void SetPause(bool isPause) override;

private:
    void LateUpdate() override;
    void SetMotion(bool inMove);
    float _speed = 1, _minDistance = 1;
    bool _waterAvoidanceOn = false;
    app::PlayerOutRaft* _playerOutRaft = nullptr;
    std::optional<WaterAvoidance> _waterAvoidance;
    engine::Ref<IMoveController> _controller;
    engine::Ref<const ILocatorController> _locator;
    bool _inMove = false, _pause = false;
    engine::Vector3 _point;
    Pace _pace;
};

}  // namespace creatures
