#include "game/creatures/dormant/Sharks.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/core/Text.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/GameSettings.h"
#include "game/creatures/dormant/Waypoints.h"
#include "game/player/health/DamageSignals.h"

namespace creatures {

using engine::Vector3;

constexpr float Far = 150;

// --- It swims ---

void SharkMove::Inject(app::EnemyActionDone& actionDone, actions::Movement& player, engine::Physics& physics) {
    _actionDone = &actionDone, _player = &player, _physics = &physics;
}
void SharkMove::TurnTo(Vector3 point, float seconds) {
    const auto turn = engine::Quaternion::Look(point - GetTransform().Position());
    GetWorld().Get<engine::Tweens>().Turn(GetTransform(), turn, seconds);
}

void SharkMove::Idle(const Parameters& parameters) {
    constexpr Vector3 away{-16, -3, -16};
    Stop();
    double speed = 0;
    if (!parameters.empty() && engine::ParseLenient(parameters.front(), speed)) _speed = static_cast<float>(speed);
    _deep = _normalDeep;
    if (!_patrolWayPoints) {
        _patrolWayPoints = Get<Waypoints>();
        if (!_patrolWayPoints || _patrolWayPoints->Length() < 2) return End(TypeEndAction::Fail);
        GetTransform().SetPosition(_patrolWayPoints->GetPoint(0) + away);
        GetTransform().LookAt(_patrolWayPoints->GetPoint(1));
    }
    if (auto* animator = Get<engine::Animator>()) animator->SetEnabled(true), animator->Set("Attack", false);
    _patrol = true;
    NextPoint();
}
void SharkMove::NextPoint() {
    constexpr float turns = 2, longest = 3;  // seconds
    if (!_patrol) return;
    const Vector3 next = _patrolWayPoints->GetNextPoint() - Vector3::Up() * _deep;
    const float way = Distance(next, GetTransform().Position());
    TurnTo(next, turns);
    GetWorld()
        .Get<engine::Tweens>()
        .Move(GetTransform(), next, way > Far || _speed <= 0 ? longest : way / _speed)
        .SetEase(engine::Ease::Linear)
        .OnEnd(this, &SharkMove::NextPoint);
}

void SharkMove::Update() {
    if (_isPause) return;
    if (_patrol || _moveToPlayer) AvoidRaft();
    if (_moveToPlayer)
        Chase();
    else if (_patrol && _player->Position().y <= 0)
        End(TypeEndAction::AddAction);
}
void SharkMove::AvoidRaft() {
    constexpr int every = 6;
    constexpr float near = 1.5f, deeper = 1.4f, seconds = 0.8f;
    if (_isSinking || ++_missFrames % every) return;
    const auto above =
        _physics->Overlap(engine::Probe::Sphere(GetTransform().Position(), near), {.Mask = {"Foundation", "Item"}});
    if (above.empty()) return void(_deep = _normalDeep);
    if (_deep != _normalDeep) return;
    _deep *= deeper;
    _isSinking = true;
    TurnTo(_patrolWayPoints->GetCurrentPoint() - Vector3::Up() * _deep, seconds);
    GetWorld().Get<engine::Tweens>().MoveLocal(GetTransform(), engine::Axis::Y, -_deep, seconds).OnEnd(this, [this] {
        _isSinking = false;
    });
}

void SharkMove::MoveTo(float acceleration) {
    if (Distance(_player->Position(), GetTransform().Position()) > Far) return End(TypeEndAction::Fail);
    Stop();
    if (auto* animator = Get<engine::Animator>()) animator->SetEnabled(true);
    _acceleration = acceleration;
    _moveToPlayer = true;
}
void SharkMove::Chase() {
    constexpr float reach = 1.6f, turns = 0.5f, head = 0.7f;
    const Vector3 there = _player->Position();
    _moveToPlayer = there.y <= 0;
    if (!_moveToPlayer) return End(TypeEndAction::Fail);
    const float step = _speed * _acceleration * GetWorld().GetClock().Delta();
    GetTransform().SetPosition(MoveTowards(GetTransform().Position(), there, step));
    GetTransform().LookAt(there);
    if (Distance(there, GetTransform().Position()) > reach) return;
    _moveToPlayer = false;
    TurnTo(there + Vector3::Up() * head, turns);
    End(TypeEndAction::Done);
}
void SharkMove::TurnOver() {
    constexpr float seconds = 0.75f, height = -0.5f;
    auto& tweens = GetWorld().Get<engine::Tweens>();
    tweens.MoveLocal(GetTransform(), engine::Axis::Y, height, seconds);
    tweens.Turn(GetTransform(), engine::Quaternion::Euler(0, 0, 180), seconds).OnEnd(this, [this] {
        End(TypeEndAction::Done);
    });
}
void SharkMove::Stop() {
    _patrol = _moveToPlayer = _isSinking = false;
    GetWorld().Get<engine::Tweens>().Kill(&GetTransform());
    if (auto* animator = Get<engine::Animator>()) animator->SetEnabled(false);
}

// --- It bites ---

void SharkAttack::Inject(app::GameSettings& settings, app::EnemyActionDone& actionDone, app::Damage& damage,
                         app::DamageWithPosition& damageWithPosition) {
    _settings = &settings, _actionDone = &actionDone, _damage = &damage, _damageWithPosition = &damageWithPosition;
}
void SharkAttack::Play(const std::shared_ptr<engine::AudioClip>& clip) {
    auto* voice = Get<engine::AudioSource>();
    if (voice && clip) voice->PlayOnce(clip);
}
void SharkAttack::Shake(bool on) {
    const engine::Camera* eyes = engine::Camera::Main(GetWorld());
    if (auto* animator = eyes ? eyes->Get<engine::Animator>() : nullptr) animator->Set("Shaking", on);
}

void SharkAttack::MeleeAttack(const Parameters& parameters) {
    const double now = GetWorld().GetClock().Game();
    if (auto* animator = Get<engine::Animator>()) animator->Set("Attack", true);
    if (parameters.size() < 3) {
        _endOfRaft = now + _timeForAttack;
        _vibrateTime = now;
        Play(_hrumHrumRaft);
        return Shake(true);
    }
    double damage = 0, perSecond = 0;
    engine::ParseLenient(parameters[1], damage), engine::ParseLenient(parameters[2], perSecond);
    _damageToPlayer = static_cast<int>(damage);
    _endOfBite = now + (perSecond > 0 ? 1 / perSecond : 1);
}

void SharkAttack::Update() {
    if (_isPause) return;
    const double now = GetWorld().GetClock().Game();
    if (_endOfRaft > 0) Gnaw(now);
    if (const int damage = std::exchange(_damageToPlayer, 0)) {
        Play(_attackPlayer);
        _damage->Fire(true, "Shark", damage);
        _damageWithPosition->Fire("Shark", damage, GetTransform().Position());
    }
    if (_endOfBite > 0 && now >= _endOfBite) {
        _endOfBite = 0;
        _actionDone->Fire(_uid, TypeEndAction::Done);
    }
}
void SharkAttack::Gnaw(double now) {
    constexpr double every = 4;
    if (now >= _endOfRaft) {
        Stop();
        Play(_destroyRaft);
        return _actionDone->Fire(_uid, TypeEndAction::Done);
    }
    if (now < _vibrateTime) return;
    _vibrateTime = now + every;
    _settings->HandleVibration();
}
void SharkAttack::Stop() {
    _endOfRaft = _endOfBite = 0;
    _damageToPlayer = 0;
    Shake(false);
    if (auto* voice = Get<engine::AudioSource>()) voice->Stop();
}
// What a pause took is added to the bite.
void SharkAttack::SetPause(bool isPause) {
    if (isPause == std::exchange(_isPause, isPause)) return;
    const double now = GetWorld().GetClock().Game();
    if (isPause) _pauseTime = now;
    if (!isPause && _endOfRaft > 0) _endOfRaft += now - _pauseTime;
    if (!isPause && _endOfBite > 0) _endOfBite += now - _pauseTime;
    Shake(!isPause && _endOfRaft > 0);
    if (auto* animator = Get<engine::Animator>()) animator->SetSpeed(isPause ? 0 : 1);
    if (auto* voice = Get<engine::AudioSource>()) isPause ? voice->Pause() : voice->Resume();
}

}  // namespace creatures

COMPONENT(creatures::SharkMove)
COMPONENT(creatures::SharkAttack)
