#include "game/creatures/dormant/RangeAttacker.h"

#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Colliders.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/player/health/DamageSignals.h"

namespace creatures {

// --- The bullet ---

void Bullet::Inject(app::Damage& damage, app::DamageWithPosition& damageWithPosition, const FightPause& pause) {
    _damage = &damage, _damageWithPosition = &damageWithPosition, _rests = &pause;
}
void Bullet::Shoot(float speed, int damage, float maxDistance, EnemyIndex parent) {
    _speed = speed, _currentDamage = damage, _distance = maxDistance, _parent = std::move(parent);
    _start = GetTransform().Position();
    _end = false;
    const auto* shape = Object().GetBelow<engine::MeshRenderer>();
    const float radius = shape ? shape->WorldBounds().Size.y / 2 : 0;
    const engine::Hit barrier = GetWorld().Get<engine::Physics>().Sweep(
        engine::Probe::Sphere(_start, radius), GetTransform().Forward(),
        {.Length = maxDistance, .Mask = {"Default", "Island", "DropContainer", "Wall"}});
    _inEmptiness = !barrier;
    if (barrier) _distance = barrier.Distance;
}
void Bullet::LateUpdate() {
    if (_pause || _end || _rests->Rests()) return;
    GetTransform().Move(engine::Vector3::Forward() * _speed * GetWorld().GetClock().Delta());
    if (Distance(_start, GetTransform().Position()) > _distance) Hit(false);
}
void Bullet::OnEnter(engine::Collider& other) {
    if (_end || other.Object().Tag() != "Player") return;
    _damage->Fire(true, _parent.Uid, _currentDamage);
    _damageWithPosition->Fire(_parent.ToString(), _currentDamage, GetTransform().Position());
    Hit(true);
}
void Bullet::Hit(bool player) {
    _end = true;
    const float seconds = _hit ? static_cast<float>(_hit->Length()) : 0;
    if (player || !_inEmptiness) {
        if (auto* shape = Object().GetBelow<engine::MeshRenderer>()) shape->SetEnabled(false);
        if (_splash) _splash->SetActive(true);
        if (auto* voice = Get<engine::AudioSource>(); voice && _hit) voice->PlayOnce(_hit);
    } else {
        GetWorld().Get<engine::Tweens>().Scale(GetTransform(), 0, seconds).SetEase(engine::Ease::Linear);
    }
    Object().Destroy(seconds);
}

// --- Who fires it ---

void RangeAttacker::Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                               bool onIsland) {
    AttackerBase::Initialize(alive, animation, model, reaction, onIsland);
    _index = {model.Uid, model.Level};
}
void RangeAttacker::SetPause(bool isPause) {
    AttackerBase::SetPause(isPause);
    for (const auto& bullet : _bullets)
        if (bullet) bullet->SetPause(isPause);
}
void RangeAttacker::DoAttack() {
    if (!_currentTarget || !_bulletPrefab) return;
    const engine::Vector3 here = GetTransform().Position();
    const engine::SceneObject* above = Object().Parent();
    std::erase_if(_bullets, [](const auto& bullet) { return !bullet; });
    Bullet& bullet = engine::Instantiate(*_diContainer, *_bulletPrefab,
                                         {.Parent = above ? above->Parent() : nullptr,
                                          .Position = _firePoint ? _firePoint->Position() : here,
                                          .Rotation = engine::Quaternion::Look(_currentTarget->GetPosition() - here)});
    _bullets.emplace_back(&bullet);
    bullet.Shoot(_bulletSpeed, RollDamage(), _bulletDistance, _index);
}

}  // namespace creatures

COMPONENT(creatures::Bullet)
COMPONENT(creatures::RangeAttacker)
