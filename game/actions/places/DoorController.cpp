#include "game/actions/places/DoorController.h"

#include "engine/audio/AudioSource.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <algorithm>

namespace actions {
namespace {

bool IsPlayer(const engine::Collider& other) { return other.Object().Tag() == "Player"; }
bool OpensDoors(const engine::Collider& other) { return IsPlayer(other) || other.Object().Tag() == "Enemy"; }
// What stands in the way of the leaf.
bool Blocks(const engine::Collider& other) {
    return !OpensDoors(other) && !engine::Layers{"ColliderBarier", "Wall"}.Has(other.Object().Layer());
}

}  // namespace

void DoorController::Start() { _defaultRotate = GetTransform().LocalRotation(); }

void DoorController::OnEnter(engine::Collider& other) {
    if (!OpensDoors(other)) return;
    if (IsPlayer(other))
        _isPlayerBlockedDoor = true;
    else if (!_isPlayerBlockedDoor)
        _isPlayerStay = true;
    _player = &other.GetTransform();
    _isFollowing = true;
    _collide = !IsBlocked();
    PlaySound();
}
void DoorController::OnLeave(engine::Collider& other) {
    if (!OpensDoors(other)) return;
    (IsPlayer(other) ? _isPlayerBlockedDoor : _isPlayerStay) = false;
    Forget();
}
// He carries it away: nobody leaves its rooms then.
void DoorController::OnDisable() {
    _isPlayerBlockedDoor = _isPlayerStay = false;
    Forget();
}
void DoorController::Forget() {
    _isFollowing = _collide = false;
    _player = nullptr;
}

void DoorController::OnTouch(engine::Collider& other, engine::Vector3) {
    if (Blocks(other)) _inTheWay.emplace_back(&other);
}
void DoorController::OnPart(engine::Collider& other) {
    std::erase_if(_inTheWay, [&](const auto& each) { return !each || each == &other; });
}
// A crate that was taken away fires no OnPart, so those that are gone don't count.
bool DoorController::IsBlocked() const {
    return std::any_of(_inTheWay.begin(), _inTheWay.end(),
                       [](const auto& each) { return each && each->Running() && !each->Object().Dying(); });
}

void DoorController::Update() {
    if (_isFollowing && !(_player && _player->Object().ActiveInScene())) {  // died in the doorway
        _isPlayerStay = false;
        Forget();
    }
    if (_isPlayerStay)
        Open();
    else
        Close();
}

void DoorController::Open() {
    if (!_collide || !_player) return;
    const bool isBefore = GetTransform().PointToLocal(_player->Position()).z > 0;
    const float yaw = GetTransform().LocalEulerAngles().y;
    if (isBefore != _rightSideOpen) {
        if (yaw < _openAngle || yaw > 270) GetTransform().Turn({0, _step, 0});
    } else if (yaw > 360 - _openAngle || yaw < 90) {
        GetTransform().Turn({0, -_step, 0});
    }
}
void DoorController::Close() {
    const engine::Quaternion now = GetTransform().LocalRotation();
    if (now == _defaultRotate) return;
    GetTransform().SetLocalRotation(
        engine::Quaternion::RotateTowards(now, _defaultRotate, _closeSpeed * GetWorld().GetClock().Delta()));
}

void DoorController::PlaySound() {
    if (_audioSource && !_audioSource->IsPlaying()) _audioSource->Play();
}

void TriggerPlayerDetect::Tell(engine::Collider& other, bool isNear) {
    if (!Running() || !IsPlayer(other)) return;
    if (auto* detect = Object().GetBelow<IPlayerDetect>()) detect->PlayerDetect(isNear);
}

}  // namespace actions

COMPONENT(actions::DoorController)
COMPONENT(actions::TriggerPlayerDetect)
