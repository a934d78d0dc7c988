#include "game/world/places/WorldBorders.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/TimerExitToMapPanelManager.h"
#include "game/world/places/WorldBorderReached.h"

namespace world {

using engine::Vector3;

// All places lie around the world's middle.
static bool IsLeaving(Vector3 position, Vector3 way) { return Dot(position.xz(), way.xz()) > 0; }

void AbstractWorldBorder::Activate(bool on) {
    _isActivate = false;
    if (on)
        GetWorld().Get<engine::Later>().In(
            this, 1, [this] { _isActivate = true; }, engine::Timing::Real);
}
void AbstractWorldBorder::OnEnter(engine::Collider& other) {
    if (_isActivate && other.Object().Tag() == "Player") Enter();
}
void AbstractWorldBorder::OnStay(engine::Collider& other) {
    if (_isActivate && other.Object().Tag() == "Player") Stay();
}

void WorldBorderAlertCollider::Inject(app::PlayerLookAt& playerLookAt, ui::AlertsShow& alertsShow) {
    _playerLookAt = &playerLookAt;
    _alertsShow = &alertsShow;
}
void WorldBorderAlertCollider::Enter() {
    const engine::Transform& body = _movement->GetTransform();
    if (!_movement->IsOutRaftNow() || !IsLeaving(body.Position(), _movement->Velocity())) return;
    if (!IsLeaving(body.Position(), body.Forward())) return;  // he steps back from an enemy
    const Vector3 back = engine::Quaternion::Euler({0, 30, 0}) * -body.Forward();
    _alertsShow->Fire("WorldBorder");
    _playerLookAt->Fire(body.Position() + back * 5, 0.5f);
}

// Begins with a pause: he may still stand where he was in the place before.
void WorldBorderAlertTrigger::Awake() { _pause = GetWorld().GetClock().Game() + 1; }
void WorldBorderAlertTrigger::OnEnter(engine::Collider& other) {
    const double now = GetWorld().GetClock().Game();
    if (other.Object().Tag() != "Player" || now < _pause) return;
    const bool isOnFoot = _movement->IsOutRaftNow();
    if (!isOnFoot && (!_raft->IsFlightEnable() || !IsLeaving(_raft->Position(), _raft->Ahead()))) return;
    _alertsShow->Fire(isOnFoot ? "WorldBorder" : "SkyBorder");
    _pause = now + 3;
}

void WorldBorderTimerExit::Stay() { _lastStay = GetWorld().GetClock().Game(); }
void WorldBorderTimerExit::Update() {
    constexpr double StepsApart = 0.1;  // he may pass from one of its boxes to the next
    TimerExitToMapPanelManager::IsInBand = _lastStay >= 0 && GetWorld().GetClock().Game() - _lastStay < StepsApart;
}
void WorldBorderTimerExit::OnDisable() { TimerExitToMapPanelManager::IsInBand = false; }

void WorldBorderExitFromScene::Stay() {
    if (_movement->IsOutRaftNow() || !_raft->IsFlightEnable()) return;
    if (!IsLeaving(_raft->Position(), _raft->Ahead())) return;
    Activate(true);  // once more after a while
    _worldBorderReached->Fire(false);
}

void WalkersWall::Inject(app::PlayerOutRaft& playerOutRaft, actions::Movement& movement) {
    _movement = &movement;
    playerOutRaft.Listen(this, [this](bool out) {
        if (_wall) _wall->SetActive(out);
    });
}
// The story may bring him on foot from one place straight to another: then he never steps off the raft here.
void WalkersWall::Start() {
    if (_wall && _movement->IsOutRaftNow()) _wall->SetActive(true);
}

}  // namespace world

COMPONENT(world::AbstractWorldBorder)
COMPONENT(world::WorldBorderAlertCollider)
COMPONENT(world::WorldBorderAlertTrigger)
COMPONENT(world::WorldBorderTimerExit)
COMPONENT(world::WorldBorderExitFromScene)
COMPONENT(world::WalkersWall)
