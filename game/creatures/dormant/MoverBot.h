#pragma once
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "game/creatures/dormant/Mover.h"

#include <vector>

namespace actions {
class Movement;
}
namespace engine {
class PathAgent;
}

namespace creatures {

// On a ladder that bots may use.
class LadderForBot final : public engine::Component {
public:
    bool IsEnabledNabMeshLink() const;
    void EnableNavMeshLink(bool enable);
};

// Opens all ladders while the player stands higher or lower than this.
class LadderForBotController final : public engine::Component {
public:
    void Inject(actions::Movement& movement) { _movement = &movement; }

private:
    void Awake() override;
    void Update() override;
    actions::Movement* _movement = nullptr;
    std::vector<engine::Ref<LadderForBot>> _ladders;
    int _pauseTicks = 0;
};

// Leads a PathAgent, up and down ladders too.
class MoverBot final : public engine::Component, public engine::ITouch, public IMover {
public:
    FIELDS(_speed, _minDistance)
    void Initialize(IMoveController& controller, float speed) override { _controller = &controller, _speed = speed; }
    void SetPoint(engine::Vector3 point) override { _point = point; }
    void SetMinDistance(float distance) override { _minDistance = distance; }
    void SetPause(bool isPause) override;

private:
    void LateUpdate() override;
    void OnStay(engine::Collider& other) override;
    void SetMotion(bool inMove);
    void Stand(engine::PathAgent& agent) const;
    float _speed = 1, _minDistance = 1;
    engine::Ref<IMoveController> _controller;
    engine::Ref<LadderForBot> _botLadder;
    bool _inMove = false, _pause = false;
    engine::Vector3 _point;
    Pace _pace;
};

}  // namespace creatures
