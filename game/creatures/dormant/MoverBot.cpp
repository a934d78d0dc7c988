#include "game/creatures/dormant/MoverBot.h"

#include "engine/navigation/PathAgent.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"

#include <cmath>

namespace creatures {
namespace {

constexpr float Climbing = 0.1f, ClimbSpeed = 0.3f;  // metres a second up or down: from there on, and then

}  // namespace

// --- Ladders ---

bool LadderForBot::IsEnabledNabMeshLink() const {
    const auto* link = Get<engine::WalkLink>();
    return link && link->Enabled();
}
void LadderForBot::EnableNavMeshLink(bool enable) {
    if (auto* link = Get<engine::WalkLink>()) link->SetEnabled(enable);
}

void LadderForBotController::Awake() {
    for (LadderForBot* each : GetWorld().FindAll<LadderForBot>(engine::Inactive::Include)) _ladders.emplace_back(each);
}
void LadderForBotController::Update() {
    constexpr int every = 15;
    if (++_pauseTicks < every) return;
    _pauseTicks = 0;
    const bool enable = std::abs(_movement->Position().y - GetTransform().Position().y) > 1;
    if (_ladders.empty() || !_ladders.front() || _ladders.front()->IsEnabledNabMeshLink() == enable) return;
    for (const auto& ladder : _ladders)
        if (ladder) ladder->EnableNavMeshLink(enable);
}

// --- The way ---

void MoverBot::SetMotion(bool inMove) {
    if (inMove != std::exchange(_inMove, inMove)) _controller->SetInMove(inMove);
}
void MoverBot::SetPause(bool isPause) {
    _pause = isPause;
    SetMotion(!(isPause && _inMove));
}
void MoverBot::Stand(engine::PathAgent& agent) const {
    agent.MaxSpeed = 0;
    agent.Destination = GetTransform().Position();
}

void MoverBot::LateUpdate() {
    if (!_controller) return;
    auto& agent = *Get<engine::PathAgent>();
    if (!agent.OnGraph()) return;
    _controller->CheckMoveActity();
    if (!agent.Enabled()) return;
    if (_pause || !_inMove) return Stand(agent);

    SetMotion(Distance(GetTransform().Position(), _point) >= _minDistance);
    agent.Stopped = !_inMove;
    const float up = agent.Velocity().y;
    if (!_inMove) {
        Stand(agent);
    } else if (std::abs(up) > Climbing && _botLadder) {
        _controller->Climb(true, std::copysign(1.f, up));
        agent.MaxSpeed = ClimbSpeed;
    } else {
        _controller->Climb(false, 0);
        agent.Turns = true;
        agent.Acceleration = agent.MaxSpeed = _speed;
        agent.Destination = _point;
    }
    _controller->SetSpeed(_pace.Measure(GetTransform().Position(), GetWorld().GetClock().Delta()));
}
void MoverBot::OnStay(engine::Collider& other) {
    engine::PathAgent& agent = *engine::Ref<engine::PathAgent>(Get<engine::PathAgent>());
    if (std::abs(agent.Velocity().y) <= Climbing) {
        _botLadder = nullptr;
    } else if (!_botLadder) {
        _botLadder = other.Object().Get<LadderForBot>();
        if (_botLadder) agent.MaxSpeed = ClimbSpeed;
    }
}

}  // namespace creatures

COMPONENT(creatures::LadderForBot)
COMPONENT(creatures::LadderForBotController)
COMPONENT(creatures::MoverBot)
