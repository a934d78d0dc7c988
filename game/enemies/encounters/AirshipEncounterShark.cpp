#include "game/enemies/encounters/AirshipEncounterShark.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioSource.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/encounters/Airship.h"
#include "game/enemies/encounters/Chain.h"

namespace enemies {

// --- Its parts ---

void AirshipEncounterSharkBiteTrigger::Awake() {
    _collider->Object().GetOrAdd<engine::Contacts>().Entered.Listen(this, [this](engine::Collider& other) {
        auto* place = other.Get<SharkBiteTarget>();
        if (!place) return;
        _onEvent.Fire(_eventOnContact);
        _onBite.Fire(*place);
    });
}
void AirshipEncounterSharkBiteTrigger::OnDestroy() {
    if (_collider) _collider->Object().Destroy();
}
engine::Transform& AirshipEncounterSharkBiteTrigger::Collider() const { return _collider->GetTransform(); }

void AirshipEncounterSharkSound::Play(const std::shared_ptr<engine::AudioClip>& clip) {
    if (clip) _source->PlayOnce(clip);
}

void AirshipEncounterSharkAnimator::Awake() {
    _animatorListener->OnBite().Listen(this, [this] {
        if (auto* sound = Get<AirshipEncounterSharkSound>()) sound->PlayBite();
    });
}
void AirshipEncounterSharkAnimator::Fly() { _animator->Set(_flyKey, true); }
void AirshipEncounterSharkAnimator::Attack() {
    _animator->Set(_flyKey, false);
    _animator->Fire(_attackKey);
}
void AirshipEncounterSharkAnimator::GetHit() { _animator->Fire(_hitKey); }
void AirshipEncounterSharkAnimator::Pause(bool isPause) { _animator->SetSpeed(isPause ? 0 : 1); }

void AirshipEncounterSharkRagDoll::Create() {
    if (!_ragDollPrefab) return;
    constexpr float seconds = 12;  // then it lies far below
    auto& body = engine::Instantiate(
        *_ragDollPrefab, {.Parent = Object().Parent(), .Position = _place->Position(), .Rotation = _place->Rotation()});
    body.Push(_dieForce, engine::Push::Impulse);
    body.Spin(_dieTorque);
    body.Object().Destroy(seconds);
}

// --- Its flight ---

void AirshipEncounterSharkMover::Awake() {
    AirshipEncounterMover::Awake();
    if (auto* teeth = Get<AirshipEncounterSharkBiteTrigger>())
        teeth->OnBite().Listen(this, &AirshipEncounterSharkMover::Bite);
}
void AirshipEncounterSharkMover::Start() {
    if (auto* animator = Get<AirshipEncounterSharkAnimator>()) animator->Fly();
    if (auto* sound = Get<AirshipEncounterSharkSound>()) sound->PlayLaunch();
}
void AirshipEncounterSharkMover::LookAt() { _body->LookAt(_target->Position()); }

// From now on it hangs there, as the place is turned.
void AirshipEncounterSharkMover::Bite(SharkBiteTarget& place) {
    auto& teeth = *Get<AirshipEncounterSharkBiteTrigger>();
    engine::Transform& shark = GetTransform();
    shark.SetParent(&place.GetTransform());
    shark.SetRotation(place.GetTransform().Rotation());
    _body->SetLocalRotation({});
    shark.MoveInWorld(place.GetTransform().Position() - teeth.Collider().Position());
    if (auto* animator = Get<AirshipEncounterSharkAnimator>()) animator->Attack();
    teeth.Destroy();
    Destroy();
}

// --- Its life ---

std::string AirshipEncounterSharkEnemyManager::GetUid() const {
    return _model && _model->Model() ? _model->Model()->Uid : "";
}
engine::Vector3 AirshipEncounterSharkEnemyManager::GetPosition() const { return GetTransform().Position(); }
void AirshipEncounterSharkEnemyManager::SetModel(std::shared_ptr<creatures::EnemyModel> model) {
    if (_model) _model->SetModel(std::move(model));
}
void AirshipEncounterSharkEnemyManager::SetHealth(float health) {
    if (_health) _health->SetHealth(health);
}

void AirshipEncounterSharkEnemyManager::Init() {
    _model = Get<creatures::IEnemyModel>();
    _health = Get<creatures::IEnemyHealth>();
    _damage = Get<creatures::IDamage>();
    _needs->_playerDoes.Listen(this, &AirshipEncounterSharkEnemyManager::OnPlayerDamage);
    _needs->_fightPause.Rests().Watch(this, &AirshipEncounterSharkEnemyManager::OnFightPause);
}
void AirshipEncounterSharkEnemyManager::OnFightPause(bool isPause) {
    if (auto* mover = Get<AirshipEncounterSharkMover>()) mover->Pause(isPause);
    if (auto* animator = Get<AirshipEncounterSharkAnimator>()) animator->Pause(isPause);
}
void AirshipEncounterSharkEnemyManager::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    if (_isDead || hit != &Object() || !_damage) return;
    if (_damage->Damage(damage)) return Die();
    if (auto* sound = Get<AirshipEncounterSharkSound>()) sound->PlayGetHit();
    if (auto* animator = Get<AirshipEncounterSharkAnimator>()) animator->GetHit();
}
void AirshipEncounterSharkEnemyManager::Die() {
    constexpr float soundSeconds = 5;
    _isDead = true;
    if (auto* sound = Get<AirshipEncounterSharkSound>()) sound->PlayDie();
    if (auto* chain = Object().GetBelow<Chain>()) chain->Break();
    if (auto* ragDoll = Get<AirshipEncounterSharkRagDoll>()) ragDoll->Create();
    if (auto* mover = Get<AirshipEncounterSharkMover>()) mover->Destroy();
    if (auto* animator = Get<AirshipEncounterSharkAnimator>()) animator->Fbx()->Object().SetActive(false);
    _onDie.Fire();
    if (_model) _needs->_enemyDyed.Fire(*_model, Object());
    _needs->_statisticsAdd.Fire("enemy.dead." + GetUid(), 1);
    Object().Destroy(soundSeconds);
}

}  // namespace enemies

COMPONENT(enemies::AirshipEncounterSharkBiteTrigger)
COMPONENT(enemies::AirshipEncounterSharkAnimatorListener)
COMPONENT(enemies::AirshipEncounterSharkSound)
COMPONENT(enemies::AirshipEncounterSharkAnimator)
COMPONENT(enemies::AirshipEncounterSharkMover)
COMPONENT(enemies::AirshipEncounterSharkRagDoll)
COMPONENT(enemies::AirshipEncounterSharkEnemyManager)
