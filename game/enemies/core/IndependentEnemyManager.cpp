#include "game/enemies/core/IndependentEnemyManager.h"

#include "engine/animation/Reflexes.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/EnemyAdditionalParameters.h"
#include "game/enemies/core/EnemyWeaponChanger.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemySounds.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/core/IndependentEnemyStateSaver.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/enemies/detection/IEnemyAlarm.h"
#include "game/enemies/detection/IEnemyTargetDetector.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/objects/HitByExplosion.h"
#include "game/world/places/LocationInteractionObject.h"

#include <algorithm>

namespace enemies {
namespace {

constexpr float hardHit = 0.4f;  // of its health, when a hit leaves no more than that

}  // namespace

// --- It comes ---

void IndependentEnemyManager::Init() {
    _model = Get<creatures::IEnemyModel>();
    _damage = Get<creatures::IDamage>();
    _health = Get<creatures::IEnemyHealth>();
    _state = &Object().GetOrAdd<IndependentEnemyStateSaver>();
    _animator = Get<IEnemyAnimator>();
    _targetDetector = Get<IEnemyTargetDetector>();
    _attacker = Get<IEnemyAttacker>();
    _sounds = Get<IEnemySounds>();
    _alarm = Get<IEnemyAlarm>();
    _sign = &world::LocationInteractionObject::AddTo(Object(), GetUid(), world::MapMarkerType::Enemy);

    _needs->_playerDoes.Listen(this, [this](engine::SceneObject* hit, float damage) { OnPlayerDamage(hit, damage); });
    _needs->_enemyDoesDamage.Listen(this,
                                    [this](engine::SceneObject* hit, float damage) { OnEnemyDamage(hit, damage); });
    _needs->_hitByExplosion.Listen(this, &IndependentEnemyManager::OnExplosion);
    if (_targetDetector) ListenToDetector();
    if (auto* weapons = Object().GetBelow<EnemyWeaponChanger>(); weapons && !Model().WeaponEntities.empty())
        weapons->SetWeapon(Model().GetFirstWeapon().Prefab);
    if (_alarm) _alarm->Listen({this, [this](bool isPause) { OnFightPause(isPause); }});
    _needs->_fightPause.Rests().OnChange(this, [this](bool rests) { OnFightPause(rests); });
    CreateRagDoll();
}

void IndependentEnemyManager::ListenToDetector() {
    const int id = Object().Id();
    _targetDetector->Listen(
        {.Uid = "TargetDetect",
         .Distance = Model().PlayerDetectionRadius,
         .OnDetect = {this,
                      [this, id](creatures::IEnemyTarget& target, const std::string& reason) {
                          _needs->_detectTarget.Fire(*_model, &target, id, reason);
                          OnTargetDetect(target);
                      }},
         .NoTargets = {this, [this] { OnTargetLost(); }},
         .OnLoseTarget = {this, [this, id](creatures::IEnemyTarget& target, const std::string& reason) {
                              _needs->_loseTarget.Fire(*_model, &target, id, reason);
                          }}});
}

// --- What it is ---

IndependentEnemyState IndependentEnemyManager::State() const { return _state->CurrentState(); }
void IndependentEnemyManager::SetState(IndependentEnemyState state) { _state->SetCurrentState(state); }
std::string IndependentEnemyManager::GetUid() const { return _model && _model->Model() ? _model->Model()->Uid : ""; }
engine::Vector3 IndependentEnemyManager::GetPosition() const { return GetTransform().Position(); }
world::LocationInteractionObject* IndependentEnemyManager::LocationInteractionObject() const { return _sign.Get(); }
const creatures::EnemyModel& IndependentEnemyManager::Model() const { return *_model->Model(); }
bool IndependentEnemyManager::IsMelee() const {
    return Model().WeaponEntities.empty() || Model().GetFirstWeapon().Type == actions::WeaponModelType::Melee;
}
void IndependentEnemyManager::SetModel(std::shared_ptr<creatures::EnemyModel> model) {
    if (_model && _model->Model()) _model->SetModel(std::move(model));
}
void IndependentEnemyManager::SetHealth(float health) {
    if (_health) _health->SetHealth(health);
}

// The last caller decides, but never wakes it while fights rest or its alarm sleeps.
void IndependentEnemyManager::OnFightPause(bool isPause) {
    _isPause = isPause || _needs->_fightPause.Rests() || (_alarm && _alarm->SleepNow());
    _animator->SetPause(_isPause);
}

void IndependentEnemyManager::After(double seconds, engine::Callback<> call) {
    const creatures::FightPause& pause = _needs->_fightPause;
    GetWorld().Get<engine::Later>().In(this, seconds, [this, &pause, call, due = pause.Now() + seconds] {
        if (const double left = due - pause.Now(); left > 0) return After(left, call);
        if (!IsDead()) call();
    });
}

// --- It notices somebody and strikes ---

void IndependentEnemyManager::OnTargetDetect(creatures::IEnemyTarget& target) {
    _currentTarget = &target;
    _animator->ShowGetUp();
    if (_sounds) _sounds->PlayLocate();
}

void IndependentEnemyManager::AttackTarget() {
    if (!_attacker || _isPause || !_attacker->NeedAttack(_currentTarget.Get())) return;
    After(_needs->_additionalParameters.Get(Model(), StandardAddKeysForIndependent::AttackAnimationDelay),
          {this, [this] {
               if (!_currentTarget) return;
               _animator->ShowAttack(!IsMelee());
               if (_sounds) _sounds->PlayAttack();
               _attacker->Attack(*_currentTarget);
           }});
}

void IndependentEnemyManager::LookAt(const creatures::IEnemyTarget& target) {
    constexpr float turning = 1.2f;
    _lookAt = target.GetPosition();
    if (_lookTime <= 0) _lookTime = turning;
}
void IndependentEnemyManager::Update() {
    if (IsDead() || _isPause || _lookTime <= 0) return;
    const float passed = GetWorld().GetClock().Delta();
    Face(_lookAt, passed / _lookTime);
    _lookTime -= passed;
}
void IndependentEnemyManager::Face(engine::Vector3 point, float share) {
    engine::Vector3 way = point - GetPosition();
    way.y = 0;
    if (way.SqrLength() < 1e-4f) return;
    GetTransform().SetRotation(
        engine::Quaternion::Slerp(GetTransform().Rotation(), engine::Quaternion::Look(way), std::min(share, 1.f)));
}

// --- It is hit ---

bool IndependentEnemyManager::Feels(const engine::SceneObject* hit) const {
    return hit == &Object() && !IsDead() && _damage && _health && _health->Health() > 0;
}
void IndependentEnemyManager::TakeBlow(engine::SceneObject* hit, float damage) {
    if (Feels(hit)) GetDamage(damage);
}
void IndependentEnemyManager::GetDamage(float damage) {
    _lastDamage = damage;
    if (_damage->Damage(damage)) return EnemyIsDead();
    _animator->ShowHit();
    if (_sounds) _sounds->GetHit(_health->Health() <= Model().MaxHP * hardHit);
}
void IndependentEnemyManager::OnExplosion(engine::SceneObject& hit, engine::SceneObject& barrel, float damage,
                                          bool near) {
    if (!Feels(&hit)) return;
    _lastDamage = damage;
    if (_damage->Damage(damage)) return EnemyIsDead();
    if (_sounds) _sounds->GetHit(_health->Health() <= Model().MaxHP * hardHit);
    if (near)
        KnockDown(barrel);
    else
        _animator->ShowHit();
}

// --- It dies ---

void IndependentEnemyManager::EnemyIsDead() {
    SetState(IndependentEnemyState::Dead);
    if (_targetDetector) _targetDetector->UnListenAll();
    const std::string& kind = Model().Prefab;  // a weaker one counts as what he looks like
    _needs->_statisticsAdd.Fire("enemy.dead." + (kind.empty() ? GetUid() : kind), 1);
    if (const auto* group = Get<quests::EnemyGroup>()) _needs->_statisticsAdd.Fire("enemy.dead.group." + group->Uid, 1);
    _needs->_enemyDyed.Fire(*_model, Object());
    for (auto* reflex : Object().GetAllBelow<engine::Reflex>(engine::Inactive::Include)) reflex->SetEnabled(false);
    if (_sign) _sign->FireDestroy();
    if (auto* point = Object().GetBelow<quests::QuestPoint>()) point->Destroy();  // nobody is led to the dead
    Object().SetLayer("Ignore Raycast");  // a tap on its remains means them, and no longer the enemy
    for (auto* part : Object().GetAllBelow<engine::Collider>())
        part->Object().SetLayer("Ignore Raycast");  // it takes no more blows, nor shields others from them
    if (!ShowRagDoll()) _animator->ShowDeath({this, &IndependentEnemyManager::CreateDropContainer});
    if (_sounds) _sounds->PlayDeath();
}

void IndependentEnemyManager::CreateDropContainer() {
    if (auto* body = Object().GetBelow<engine::Body>()) body->SetKinematic(true);
    for (auto* part : Object().GetAllBelow<engine::Collider>()) part->SetEnabled(false);
    if (auto* loot = Object().GetBelow<IndependentEnemyDropContainer>()) loot->Create(Model().ContainerId);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyManager)
