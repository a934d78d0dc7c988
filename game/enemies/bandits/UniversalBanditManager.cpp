#include "game/enemies/bandits/UniversalBanditManager.h"

#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/enemies/bandits/IAdvancedEnemyAnimator.h"
#include "game/enemies/bandits/IEnemyFxSpawner.h"
#include "game/enemies/bandits/IndependentEnemyChangerAgentRadius.h"
#include "game/enemies/bandits/RagDollCreator.h"
#include "game/enemies/core/EnemyAdditionalParameters.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"
#include "game/enemies/core/IEnemySounds.h"
#include "game/enemies/core/IIndependentEnemyDefinedTarget.h"
#include "game/enemies/core/IIndependentEnemyState.h"
#include "game/enemies/core/IIndependentEnemyWayPoints.h"
#include "game/enemies/core/IndependentEnemyWeaponChanger.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"
#include "game/enemies/core/WeaponObject.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/player/health/DamageSignals.h"

#include <algorithm>

namespace enemies {

using Request = RequestToChangeBanditState;
using S = IndependentEnemyState;

namespace {

constexpr float near = 1.85f;  // metres: where it stands at a point, or before somebody whom it can't hit from afar
constexpr float chase = 7;     // metres a second, each second

}  // namespace

void UniversalBanditManager::Init() {
    IndependentEnemyManagerWithMove::Init();
    _fxAnimator = Get<IEnemyFxSpawner>();
    _advancedEnemyAnimator = Get<IAdvancedEnemyAnimator>();
    const std::vector<IChangeIndependentEnemyState*> changers = Object().GetAll<IChangeIndependentEnemyState>();
    for (IChangeIndependentEnemyState* each : changers) {
        each->Init(*_model);
        each->Listen({this, &UniversalBanditManager::OnNeedChangeState});
        if (auto* points = dynamic_cast<IIndependentEnemyWayPoints*>(each)) _independentEnemyWayPoints = points;
        if (auto* target = dynamic_cast<IIndependentEnemyDefinedTarget*>(each)) _definedTarget = target;
    }
    _independentEnemyWeaponChanger = Get<IndependentEnemyWeaponChanger>();  // its arms have brought it
    HoldWeapon();
    _state->Listen(changers);
    SetState(S::Idle);
    if (auto* radius = Get<IndependentEnemyChangerAgentRadius>()) radius->Init(_definedTarget.Get());
    _home = GetPosition(), _homeRotation = GetTransform().Rotation();
    _needs->_playerRisen.Listen(this, &UniversalBanditManager::GoHome);
    _needs->_detectTarget.Listen(
        this, [this](creatures::IEnemyModel&, const creatures::IEnemyTarget* target, int who, const std::string&) {
            constexpr float earshot = 16;
            if (target && who != Object().Id()) Hear(*target, earshot);  // another's call
        });
    _needs->_noise.Listen(this, [this](actions::NoiseType type) {
        if (type == actions::NoiseType::ShootPistol || type == actions::NoiseType::ShootRifle) HearShot();
    });
}

// Whoever made it has turned it by now.
void UniversalBanditManager::Start() { _homeRotation = GetTransform().Rotation(); }

void UniversalBanditManager::SetState(S state) {
    if (state != S::TargetAttack) GiveWay(false);
    if (_advancedEnemyAnimator)
        _advancedEnemyAnimator->SetWary(state == S::TargetAttack || state == S::Recoil || state == S::GetHit);
    IndependentEnemyManagerWithMove::SetState(state);
}
bool UniversalBanditManager::IsHelpless() const {
    return IsDead() || State() == S::KnockedDown || State() == S::Recoil;
}
creatures::IEnemyTarget* UniversalBanditManager::Target() const {
    return _definedTarget ? _definedTarget->CurrentTarget() : nullptr;
}
bool UniversalBanditManager::IsAggressive() const { return Target() != nullptr; }
bool UniversalBanditManager::IsRanged() const {
    return _independentEnemyWeaponChanger->CurrentWeapon().Type == actions::WeaponModelType::LongRange;
}

void UniversalBanditManager::OnNeedChangeState(Request request) {
    if (IsHelpless()) return;
    switch (request) {
        case Request::NeedToMoveToWayPoint:
            SetAim(nullptr);
            if (State() == S::Idle) MoveToWayPoint();
            break;
        case Request::NeedToMoveTarget:
            if (State() != S::GetHit) MoveToTarget();
            break;
        case Request::NeedToAttackTarget:
            Attack();
            break;
        case Request::NeedToRetreat:
            Retreat();
            break;
        case Request::TargetLost:
            LoseTarget();
            break;
        case Request::NeedToChangeToFirstWeapon:
            SwitchWeapon(false);
            break;
        case Request::NeedToChangeToSecondWeapon:
            SwitchWeapon(true);
            break;
        case Request::NoNeed:
        case Request::EnableStrafe:
        case Request::DisableStrafe:
        case Request::SetAggressive:
        case Request::SetCalm:
            break;
    }
}

// --- It walks ---

void UniversalBanditManager::MoveTo(engine::Vector3 position, engine::Callback<> onReached) {
    IndependentEnemyManagerWithMove::MoveTo(position, std::move(onReached));
    if (_advancedEnemyAnimator && State() != S::Recoil) _advancedEnemyAnimator->Strafe(0);
}

void UniversalBanditManager::WalkTo(engine::Vector3 position) {
    _moverToTarget->SetDistance(near);
    _moverToTarget->SetSpeed(Model().WalkSpeed, 1);
    MoveTo(position, {this, &UniversalBanditManager::OnPointReached});
    SetState(S::MoveToWayPoint);
}
// Whoever has lost him far away, and has no round to walk, is found again where it lives.
void UniversalBanditManager::MoveToWayPoint() {
    constexpr float about = 5;
    const auto* point = _independentEnemyWayPoints ? _independentEnemyWayPoints->CurrentWayPoint() : nullptr;
    if (point || Distance(GetPosition().xz(), _home.xz()) >= about) WalkTo(point ? point->GetPosition() : _home);
}
void UniversalBanditManager::OnPointReached() {
    StopMove();
    if (State() == S::MoveToWayPoint || State() == S::MoveToTarget) SetState(S::Idle);
}

void UniversalBanditManager::MoveToTarget() {
    creatures::IEnemyTarget* target = Target();
    if (!target) return engine::Log("target point wasn't defined");
    SetAim(nullptr);
    GiveWay(false);
    _searchesUntil = 0;
    const bool isPoint = target->MyType() == creatures::EnemyTargetType::WayPoints;
    _moverToTarget->SetDistance(_needChangePosition ? near
                                                    : _independentEnemyWeaponChanger->CurrentWeapon().AttackRange);
    _moverToTarget->SetSpeed(Model().MovementSpeed, isPoint ? 1 : chase);
    MoveTo(Beside(*target), {this, &UniversalBanditManager::OnAttackPointReached});
    if (State() == S::Idle || State() == S::MoveToWayPoint) {
        _needs->_detectTarget.Fire(*_model, target, Object().Id(), "_in_range");
        if (_sounds) _sounds->PlayLocate();
    } else {
        SetStance(false);
    }
    SetState(S::MoveToTarget);
}
// Several come side by side, and not one behind the other.
engine::Vector3 UniversalBanditManager::Beside(const creatures::IEnemyTarget& target) const {
    constexpr float apart = 0.8f;
    const engine::Vector3 at = target.GetPosition(), way = (at - GetPosition()).Normalized();
    return at + engine::Vector3{way.z, 0, -way.x} * (apart * static_cast<float>(Object().Id() % 3 - 1));
}
void UniversalBanditManager::OnAttackPointReached() {
    StopMove();
    if (State() == S::MoveToWayPoint) return SetState(S::Idle);
    creatures::IEnemyTarget* target = Target();
    if (State() != S::MoveToTarget || !target || _attacker->IsNearTarget(*target)) return;
    constexpr float nearer = 2.5f, within = 0.75f;  // of its reach
    _moverToTarget->SetDistance(std::min(nearer, _independentEnemyWeaponChanger->CurrentWeapon().AttackRange * within));
}
void UniversalBanditManager::LoseTarget() {
    SetAim(nullptr);
    if (State() != S::MoveToTarget && State() != S::TargetAttack) return;
    _moverToTarget->SetSpeed(0, 1);
    SetStance(false);
    _searchesUntil = GetWorld().GetClock().Game() +
                     _needs->_additionalParameters.Get(Model(), StandardAddKeysForIndependent::WaitTime);
}

// Another enemy has noticed the target, or been hit. If this one is calm and near it turns round. What it does then,
// its eyes decide.
bool UniversalBanditManager::Hear(const creatures::IEnemyTarget& target, float earshot) {
    const bool isCalm = State() == S::Idle || State() == S::MoveToWayPoint;
    if (!isCalm || _isPause || Distance(GetPosition(), target.GetPosition()) > earshot) return false;
    OnPointReached();
    LookAt(target);
    return true;
}
// The player's shot is heard from further away, and makes it go there to see.
void UniversalBanditManager::HearShot() {
    constexpr float earshot = 25;
    for (const auto* player : _needs->_targets.GetOnlyMyTargets({creatures::EnemyTargetType::Player}))
        if (Hear(*player, earshot)) WalkTo(player->GetPosition());
}

// When the player gets up again, nobody stands over him. The picture is still black.
void UniversalBanditManager::GoHome() {
    if (IsDead()) return;
    OnRecoilFinish();
    SetAim(nullptr);
    SetStance(false);
    GetTransform().SetPosition(_home), GetTransform().SetRotation(_homeRotation);
    StopMove();
    if (State() != S::KnockedDown) SetState(S::Idle);
}

void UniversalBanditManager::Update() {
    if (IsDead() || _isPause) return;
    IndependentEnemyManagerWithMove::Update();
    if (State() == S::Recoil && _advancedEnemyAnimator)
        _advancedEnemyAnimator->Strafe(_recoilWay.x * _moverToTarget->Speed());

    const double now = GetWorld().GetClock().Game();
    if (State() == S::TargetAttack && !Target() && _searchesUntil == 0) LoseTarget();  // a bait that was eaten
    if (_searchesUntil != 0 && now >= _searchesUntil) {
        _searchesUntil = 0;
        if (State() == S::MoveToTarget || (State() == S::TargetAttack && !Target())) SetState(S::Idle);
    }

    constexpr double aimAgain = 0.2;
    if (State() != S::MoveToTarget || now < _nextFollow) return;
    _nextFollow = now + aimAgain;
    creatures::IEnemyTarget* target = Target();
    if (!target) return;
    if (_searchesUntil == 0 && _isTired) _moverToTarget->SetSpeed(Model().WalkSpeed, 1);
    if (_searchesUntil == 0 && !_isTired) _moverToTarget->SetSpeed(Model().MovementSpeed, chase);
    MoveTo(Beside(*target), {this, &UniversalBanditManager::OnAttackPointReached});
}

// --- It strikes ---

void UniversalBanditManager::Attack() {
    creatures::IEnemyTarget* target = Target();
    if (!_attacker || _isPause || !target) return;
    _searchesUntil = 0;
    if (State() != S::TargetAttack) SetState(S::TargetAttack);
    // Who walks into it would see nobody strike: it stays where he has it in view.
    constexpr float crowded = 1.4f, inView = 1.75f;
    const float away = Distance(target->GetPosition().xz(), GetPosition().xz());
    GiveWay(!IsRanged() && IsPlayer(*target) && away < (_givesWay ? inView : crowded));
    if (!_givesWay) _moverToTarget->SetSpeed(0, 6);
    const engine::Clock& clock = GetWorld().GetClock();
    constexpr float turning = 8;  // of the way, in a second
    Face(target->GetPosition(), turning * clock.Delta());
    if (!_attacker->NeedAttack(target)) {
        _needChangePosition |= IsRanged();
        return;
    }
    _needChangePosition = false;
    if (!_animator->IsAttackStance()) {
        HoldWeapon();
        SetStance(true);
        if (IsRanged()) SetAim(target);
        _timeToTransitionAttackStance = clock.Game() + 1;
    }
    if (clock.Game() >= _timeToTransitionAttackStance) Strike(*target);
}

void UniversalBanditManager::Strike(creatures::IEnemyTarget& target) {
    const bool isRanged = IsRanged();
    if (isRanged) SetAim(&target);
    _animator->ShowAttack(isRanged);
    if (!isRanged && _sounds) _sounds->PlayAttack();
    const engine::Vector3 at = target.GetPosition();
    const bool hit = _attacker->Attack(target);
    const WeaponObject* weapon = WeaponInHand();
    if (!weapon) return;
    if (weapon->FirePoint && _fxAnimator) _fxAnimator->ShowShot(*weapon->FirePoint, at, hit);
    if (weapon->Sound()) weapon->Sound()->PlayAttack();
}

void UniversalBanditManager::SetAim(const creatures::IEnemyTarget* target) {
    constexpr engine::Vector3 chest{0, 0.75f, 0};
    if (_advancedEnemyAnimator)
        _advancedEnemyAnimator->SetVerticalLookAngle(target ? target->GetPosition() + chest : engine::Vector3{});
}
void UniversalBanditManager::SetStance(bool isShow) {
    _animator->ShowAttackStance(isShow, !IsRanged());
    WeaponObject* weapon = WeaponInHand();
    if (weapon && !IsRanged()) weapon->SetAttackStance(_animator->IsAttackStance());
}
WeaponObject* UniversalBanditManager::WeaponInHand() {
    if (_weapons.empty())
        for (WeaponObject* each : Object().GetAllBelow<WeaponObject>(engine::Inactive::Include))
            _weapons.emplace_back(each);
    const std::string& name = _independentEnemyWeaponChanger->CurrentWeapon().Prefab;
    const auto held = std::ranges::find_if(_weapons, [&](const auto& each) { return each && each->Weapon == name; });
    return held != _weapons.end() ? held->Get() : nullptr;
}
void UniversalBanditManager::HoldWeapon() {
    const WeaponObject* weapon = WeaponInHand();
    if (weapon && _advancedEnemyAnimator) _advancedEnemyAnimator->SetWeaponType(weapon->AnimationCode);
}

void UniversalBanditManager::SwitchWeapon(bool toSecond) {
    IndependentEnemyWeaponChanger& weapons = *_independentEnemyWeaponChanger;
    if (weapons.IsSecondWeaponNow() == toSecond || !Model().HasSecondWeapon()) return;
    if (toSecond)
        weapons.ChangeWeaponToSecond();
    else
        weapons.ChangeWeaponToFirst();
    HoldWeapon();
    SetStance(false);
    OnNeedChangeState(Request::NeedToMoveTarget);
}

// --- It gets away ---

void UniversalBanditManager::Retreat() {
    if (_isPause) return;
    if (_independentEnemyWeaponChanger->IsNeedSecondWeapon()) return SwitchWeapon(true);
    const double now = GetWorld().GetClock().Game();
    if (now < _timeToRetreatAllowed) return;
    if (State() == S::MoveToTarget) {
        _timeToRetreatAllowed = now + 12;
        return;
    }
    _timeToRetreatAllowed = now + 40;
    SetAim(nullptr);
    SetState(S::Retreat);
    SetStance(false);
    engine::Random& random = _needs->_random;
    const float reach = Model().PlayerDetectionRadius;
    const engine::Vector3 way = IsRanged()
                                    ? engine::Vector3{random.Float(-4.5f, 4.5f), 0, -random.Float(9, 11.5f)}
                                    : engine::Vector3{random.Float(-6.5f, 6.5f), 0, -random.Float(reach, reach + 2.5f)};
    const engine::Vector3 goal = GetPosition() + GetTransform().DirectionToWorld(way);
    _currentStamina = static_cast<float>(Model().Stamina);
    _moverToTarget->SetDistance(1);
    _moverToTarget->SetSpeed(Model().WalkSpeed * 4, 10);
    const engine::Callback<> onEnd{this, [this, goal] { OnRetreatReached(goal); }};
    MoveTo(goal, onEnd);
    constexpr double longest = 6;  // over a gorge or a wall the way there would be a journey
    After(longest, onEnd);
    if (_sounds) _sounds->Fear();
}
// An enemy that got away recovers; one that a blow or a wall has stopped doesn't.
void UniversalBanditManager::OnRetreatReached(engine::Vector3 goal) {
    if (State() != S::Retreat) return;
    constexpr float there = 1.5f, healing = 0.75f;
    const float whole = Model().MaxHP;
    if (!IsRanged() && Distance(GetPosition().xz(), goal.xz()) < there)
        _health->SetHealth(std::min(whole, _health->Health() + whole * healing));
    OnNeedChangeState(Request::NeedToMoveTarget);
    if (State() == S::Retreat) SetState(S::Idle);  // nobody is left to go for
}

// --- It is hit ---

void UniversalBanditManager::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    IndependentEnemyManagerWithMove::OnPlayerDamage(hit, damage);
    if (_definedTarget) _definedTarget->SetPlayerAsPriorityTarget(true);
}
void UniversalBanditManager::OnEnemyDamage(engine::SceneObject* hit, float damage) {
    IndependentEnemyManagerWithMove::OnEnemyDamage(hit, damage);
    if (_definedTarget) _definedTarget->SetPlayerAsPriorityTarget(false);
}

void UniversalBanditManager::GetDamage(float damage) {
    IndependentEnemyManagerWithMove::GetDamage(damage);
    if (IsHelpless()) return;
    if (State() == S::TargetAttack) {
        if (!Target()) return;
        SetState(S::Recoil);
        return Recoil();
    }
    constexpr double stun = 0.7;
    SetState(S::GetHit);
    _moverToTarget->Disable(true);
    After(stun, {this, &UniversalBanditManager::OnStunEnd});
}
void UniversalBanditManager::OnStunEnd() {
    _moverToTarget->Disable(false);
    if (State() != S::GetHit) return;
    if (Target())
        MoveToTarget();
    else
        SetState(S::Idle);
}

void UniversalBanditManager::Recoil() {
    const float steady = Model().AdditionalEnemyData.GetAddFloatValue("Steady");  // percent of blows
    const int chance = _needs->_random.Float(0, 100) < steady ? 6 : _needs->_random.Int(0, 10);
    if (chance <= 5) return StartRecoil();
    if (chance >= 8 && _health->Health() < Model().MaxHP / 2) Retreat();
    if (State() == S::Recoil) SetState(S::TargetAttack);
}
void UniversalBanditManager::StartRecoil() {
    engine::Random& random = _needs->_random;
    StepBack(IsRanged() ? engine::Vector3{RandomSide() * random.Float(2, 4), 0, 0}
                        : engine::Vector3{RandomSide() * random.Float(1, 2.5f), 0, -5},
             2);
}

void UniversalBanditManager::KnockDown(engine::SceneObject& source) {
    if (State() == S::KnockedDown) return;
    OnRecoilFinish();  // it may have been stepping back
    SetState(S::KnockedDown);
    HoldMover();
    engine::Vector3 way = GetPosition() - source.GetTransform().Position();
    way.y = 0;
    const float angle = Angle(way, GetTransform().Forward());
    const int direction = angle < 45 ? 1 : angle > 45 && angle < 135 ? 2 : 0;
    _animator->ShowKnockdown(direction, {this, [this] {
                                             if (State() != S::KnockedDown) return;
                                             SetState(S::Idle);
                                             HoldMover();
                                         }});
}

void UniversalBanditManager::CreateRagDoll() {
    if (auto* creator = Get<RagDollCreator>()) creator->Create();
}
bool UniversalBanditManager::ShowRagDoll() {
    auto* creator = Get<RagDollCreator>();
    if (creator) creator->Show(Model(), _independentEnemyWeaponChanger->CurrentWeapon().Prefab, _lastDamage);
    return creator != nullptr;
}

}  // namespace enemies

COMPONENT(enemies::UniversalBanditManager)
