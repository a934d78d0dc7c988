#include "game/creatures/monster/NewMonsterBehaviour.h"

#include "engine/animation/Reflexes.h"
#include "engine/core/Random.h"
#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/places/PointOnLayer.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IAttacker.h"
#include "game/creatures/components/IMortal.h"
#include "game/creatures/monster/GeyserGenerator.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/monster/PlaceForMonster.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseManager.h"
#include "game/creatures/noise/NoiseSettings.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/world/flight/FlyManager.h"

#include <algorithm>
#include <cmath>

namespace creatures {

using engine::Vector3;
using enum engine::NodeResult;

namespace {

constexpr float View = 60;  // degrees to each side

Vector3 Flat(Vector3 way) { return {way.x, 0, way.z}; }
Vector3 Shortened(Vector3 way, float longest) { return way.Length() > longest ? way.Normalized() * longest : way; }

}  // namespace

void NewMonsterBehaviour::Init(MonsterAnimatorManager& animator, IMortal& mortal) {
    _settings = &_needs->_settings;
    _animator = &animator, _mortal = &mortal;
    _attacker = Get<IAttacker>();
    _body = Get<engine::Character>();
    _eyes = Object().GetBelow<engine::LookAt>();
    _feet = Object().GetBelow<engine::Grounder>();
    _isAnxietyMax = _needs->_noiseManager.IsAnxietyMax();
    _needs->_anxietyMax.Listen(this, [this](bool isMax) {
        _isAnxietyMax = isMax;
        if (!isMax) _unsummonMonster = true;  // he has calmed down
    });
    _needs->_noiseHappened.Listen(this, [this](actions::NoiseType) { _isNoiseUp = true; });
    _needs->_flyManager.Listen({this, [this] { _isFly = true; }}, {this, [this] { _isFly = false; }});
    _needs->_pause.Rests().Watch(this, [this](bool rests) {
        if (_animator) _animator->SetPause(rests);
    });
    _tree = {GetWorld().GetClock(), GrowTree()};
}

engine::behaviour::NodePtr NewMonsterBehaviour::GrowTree() {
    using namespace engine::behaviour;
    const auto condition = [this](const char* name, bool (NewMonsterBehaviour::*test)()) {
        return Condition(name, [this, test] { return (this->*test)(); });
    };
    const auto action = [this](const char* name, Result (NewMonsterBehaviour::*act)()) {
        return Action(name, [this, act] { return (this->*act)(); });
    };
    const auto fight = Sequence("Attack", {condition("CheckAttack", &NewMonsterBehaviour::CheckAttack),
                                           action("Attack", &NewMonsterBehaviour::Attack),
                                           action("Jump", &NewMonsterBehaviour::JumpAfterAttack)});
    const auto move = Sequence(
        "Move",
        {Condition("CheckMonsterUnsummon", [this] { return !_unsummonMonster; }),
         Selector("GetTargetPoint", {action("GetTargetPointAnxietyMax", &NewMonsterBehaviour::GetTargetPointAnxietyMax),
                                     action("GetTargetPointNoiseUp", &NewMonsterBehaviour::GetTargetPointNoiseUp),
                                     action("Search", &NewMonsterBehaviour::Search)}),
         condition("CheckMove", &NewMonsterBehaviour::CheckMove), action("Move", &NewMonsterBehaviour::Move)});
    const auto below = Sequence(
        "Underground", {action("Burrow", &NewMonsterBehaviour::Burrow),
                        engine::behaviour::Wait("Wait", _settings->TimeForMovingUnderGround),
                        Condition("CheckPlayerIsVisible", [this] { return _isUnderGround && !_unsummonMonster; }),
                        action("GetDigOutPosition", &NewMonsterBehaviour::GetDigOutPosition),
                        action("MoveToPlayer", &NewMonsterBehaviour::MoveToPlayer),
                        engine::behaviour::Wait("Wait", _settings->TimeForSpawnGeyser),
                        action("DigOut", &NewMonsterBehaviour::DigOut), engine::behaviour::Wait("Wait", 2)});
    return Parallel(
        "||",
        {condition("CheckTarget", &NewMonsterBehaviour::CheckTarget),
         Selector("Monster",
                  {condition("FirstAppear", &NewMonsterBehaviour::IsFirstAppear),
                   Action("SetTimeToLeave", [this] { return SetTimeToLeave(false), Failure; }),
                   condition("IsJumpInProgress", &NewMonsterBehaviour::IsJumpInProgress), fight,
                   Condition("IsAttackInProgress", [this] { return _attacker->IsAttacking(); }), move,
                   action("Turn", &NewMonsterBehaviour::Turn), action("WaitPlayer", &NewMonsterBehaviour::WaitPlayer),
                   action("Digging", &NewMonsterBehaviour::Digging),
                   Sequence("PlayerFliesAway", {Condition("IsAway", [this] { return _isUnderGround && _isFly; }),
                                                action("RemoveMonster", &NewMonsterBehaviour::Remove)}),
                   below, Action("RemoveMonster", [this] { return _unsummonMonster ? Remove() : Failure; })})});
}

void NewMonsterBehaviour::Update() {
    if (!_tree || _needs->_pause.Rests()) return;
    _tree.Tick();
    if (_isRemoved) return;
    if (_geyserTime > 0 && Now() >= _geyserTime) _geyserTime = 0, SpawnGeyser(Position());
    Hide();
    Watch();
}

double NewMonsterBehaviour::Now() const { return _needs->_pause.Now(); }
Vector3 NewMonsterBehaviour::Position() const { return GetTransform().Position(); }
Vector3 NewMonsterBehaviour::Facing() const { return -GetTransform().Forward(); }
float NewMonsterBehaviour::AngleTo(Vector3 direction) const {
    return actions::Geometry::GetAngleBetweenVectors(Flat(Facing()), Flat(direction));
}
void NewMonsterBehaviour::Face(Vector3 point) { GetTransform().SetForward(Flat(Position() - point)); }
void NewMonsterBehaviour::PressDown() {
    if (_body) _body->Move(Vector3::Up() * -0.1f);
}

// --- Whom it hunts ---

bool NewMonsterBehaviour::CheckTarget() {
    const auto targets = _needs->_targetsManager.GetSomeMorePriority({EnemyTargetType::Player, EnemyTargetType::Baits});
    const auto nearest = std::ranges::min_element(
        targets, {}, [this](const IEnemyTarget* each) { return Distance(each->GetPosition(), Position()); });
    _currentTarget = nearest == targets.end() ? nullptr : *nearest;
    if (!_currentTarget) return false;
    _targetPoint = _currentTarget->GetPosition();
    _directionToTarget = _targetPoint - Position();
    _distanceToTarget = _directionToTarget.Length();
    return true;
}
bool NewMonsterBehaviour::IsTargetInView() const { return std::abs(AngleTo(_targetPoint - Position())) < View; }
bool NewMonsterBehaviour::IsInTargetsView() const {
    if (!_currentTarget || _currentTarget->MyType() != EnemyTargetType::Player) return true;
    const Vector3 looks = _currentTarget->GetRotation() * Vector3::Forward();
    return std::abs(actions::Geometry::GetAngleBetweenVectors(looks, Position() - _targetPoint)) < View;
}

// It shakes itself, and nothing else happens.
bool NewMonsterBehaviour::IsFirstAppear() {
    constexpr double seconds = 1;
    if (!_firstAppear) return false;
    if (_waitTime == 0) _waitTime = Now() + seconds;
    if (Now() < _waitTime) return true;
    _waitTime = 0;
    return _firstAppear = false;
}
void NewMonsterBehaviour::SetTimeToLeave(bool reset) {
    if (!_isAnxietyMax && (reset || _timeToLeave == 0)) _timeToLeave = Now() + _settings->TimeBeforeLeave;
}

// --- Striking ---

bool NewMonsterBehaviour::CheckAttack() {
    const bool may = !_isUnderGround && _currentTarget;
    _attacker->SetTarget(may ? _currentTarget.Get() : nullptr);
    return may;
}
NewMonsterBehaviour::Result NewMonsterBehaviour::Attack() {
    if (_distanceToTarget >= _settings->DistanceAttack) return Failure;
    StopAll();
    _attacker->SetEnable(true);
    if (!_isAnxietyMax) _needs->_anxietyMax.Fire(true);
    return Success;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::JumpAfterAttack() {
    if (_attacker->IsAttacking()) _chanceJumpChecked = false;
    if (_attacker->IsDelayAfterAttack() && !IsJumping() && RollJump() && IsInTargetsView() && IsTargetInView()) {
        const float aside = _needs->_random.Float(-_settings->JumpAngle, _settings->JumpAngle);
        Jump(aside >= 0 ? 180 - aside : -180 - aside);
    }
    return Success;
}
bool NewMonsterBehaviour::RollJump() {
    if (std::exchange(_chanceJumpChecked, true)) return false;  // once for each attack
    return static_cast<float>(_needs->_random.Int(0, 100)) < _settings->JumpChance;
}
void NewMonsterBehaviour::Jump(float angle) {
    const Vector3 way = engine::Quaternion::Euler(0, angle, 0) * Facing() * _settings->JumpRange;
    if (_needs->_placeForMonster.RestrictedArea(Position() + way, 1)) return;
    _animator->Jump(angle);
    _jumpTime = Now();
}
bool NewMonsterBehaviour::IsJumping() const { return Now() < _jumpTime + _settings->JumpTime; }
bool NewMonsterBehaviour::IsJumpInProgress() {
    if (!IsJumping()) return false;
    if (IsTargetInView()) Face(_targetPoint);
    PressDown();
    _attacker->SetEnable(false);
    return true;
}

// --- Walking ---

NewMonsterBehaviour::Result NewMonsterBehaviour::GetTargetPointAnxietyMax() {
    if (!_isAnxietyMax) return Failure;
    _pointWalk = _targetPoint;
    StopSearching(true);
    return Success;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::GetTargetPointNoiseUp() {
    if (!std::exchange(_isNoiseUp, false)) return Failure;
    const float leg = _settings->DistanceWalk;
    if (_distanceToTarget < leg) {
        _pointWalk = _targetPoint;
        _directionWalk = _directionToTarget;
    } else {
        const Vector3 way = _directionToTarget.Normalized() * (_distanceToTarget - leg) + Facing();
        _directionWalk = Shortened(way * leg, leg);
        _pointWalk = Position() + _directionWalk;
    }
    StopSearching(true);
    SetTimeToLeave(true);
    return Success;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::Search() {
    if (_pointWalk) return Success;

    // It stands and sniffs.
    Stop();
    if (_searchTime == 0) {
        _searchTime = Now() + _settings->TimeToSearch;
        _animator->Search();
    }
    if (Now() <= _searchTime) return Success;

    if (_timeToLeave > 0 && Now() >= _timeToLeave) {
        engine::Log("Time to leave");
        _unsummonMonster = true;
        return Failure;
    }
    _needToTurn = true;
    if (_distanceToTarget <= _settings->DetectionRange) {
        _animator->Detection();
        _needs->_anxietyMax.Fire(true);
        return Success;
    }

    // It didn't find him, and tries elsewhere.
    constexpr float aside[] = {0, -45, 45};
    StopSearching(false);
    const Vector3 way = engine::Quaternion::Euler(0, _needs->_random.Pick(aside), 0) * _directionToTarget;
    _pointWalk = Position() + Shortened(Flat(way), _settings->DistanceWalk);
    return Success;
}

bool NewMonsterBehaviour::CheckMove() {
    constexpr double afterDigging = 0.1;
    if (_isUnderGround || _isFly || _distanceToTarget < _settings->MinDistanceForMove ||
        _distanceToTarget > _settings->DistanceForDig || IsRestrictedWay() || IsStuck() ||
        Now() < _diggingTime + afterDigging)
        return false;
    _waitTime = 0;
    _isRun = _isAnxietyMax;
    return true;
}
bool NewMonsterBehaviour::IsRestrictedWay() {
    constexpr float ahead = 3;
    if (!_pointWalk) return false;
    _directionWalk = *_pointWalk - Position();
    const Vector3 step = _directionWalk.Normalized() * ahead;
    const Vector3 probe = Position() + Vector3{step.x, _settings->Height, step.z};
    if (!_needs->_placeForMonster.RestrictedArea(probe, 1)) return false;
    ForceStop();
    return true;
}
bool NewMonsterBehaviour::IsStuck() {
    if (Now() < _nextTimeSetPosition || !_animator->IsMoving()) return false;
    _nextTimeSetPosition = Now() + 1;
    _lastPositions.push_back(Position());
    if (static_cast<int>(_lastPositions.size()) <= _settings->CountStuckTries) return false;
    _lastPositions.pop_front();
    const bool moved = std::ranges::any_of(_lastPositions, [this](Vector3 before) {
        const float way = Distance(before, Position());
        return way * way > _settings->SqrStuckDistance;
    });
    if (!moved) _waitTime = Now();  // it digs in at once
    return !moved;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::Move() {
    constexpr float near = 1;
    if (_animator->IsTurning() || _needToTurn) return Failure;
    if (!_pointWalk || Flat(*_pointWalk - Position()).Length() < near) {
        _pointWalk.reset();
        if (_distanceToTarget > _settings->DistanceAttack && _isAnxietyMax && !IsJumping())
            Jump(_needs->_random.Float(-_settings->JumpAngle, _settings->JumpAngle));
        return Success;
    }
    const float angle = MoveAngle();
    _isRun ? _animator->Run(angle) : _animator->Walk(angle);
    PressDown();
    return std::abs(AngleTo(_directionWalk)) >= 90 ? Failure : Success;
}
// Small turns are made by leaning; the lean changes by a little in each frame.
float NewMonsterBehaviour::MoveAngle() const {
    constexpr float small = 15, most = 90, step = 5;
    const float angle = AngleTo(_directionWalk), now = _animator->GetCurrentAngle(_isRun);
    const float lean = std::abs(angle) >= most ? 0 : std::abs(angle) >= small ? std::copysign(most, angle) : angle;
    return std::clamp(lean, now - step, now + step);
}

NewMonsterBehaviour::Result NewMonsterBehaviour::Turn() {
    constexpr float straight = 5, behind = 90, beyond = 10;
    if (_animator->IsTurning()) {
        if (std::abs(AngleTo(_directionWalk)) < straight && _isRun) Face(_targetPoint);
        PressDown();
        _animator->ResetTriggers();
        return Success;
    }
    float angle = AngleTo(_directionWalk);
    if (_isRun) {
        angle = AngleTo(_targetPoint - (Position() + Facing() * _settings->DistanceRunBeforeTurn));
        angle += angle > 0 ? beyond : -beyond;
    }
    const bool turns = std::abs(angle) >= behind || (_needToTurn && std::abs(angle) >= straight);
    _needToTurn = false;
    if (turns && !_isRun) {
        Stop();
        _animator->Turn(angle);
        return Success;
    }
    if (turns) _animator->RunTurn(angle);
    return Failure;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::WaitPlayer() {
    Stop();
    if (_waitTime == 0) _waitTime = Now() + _settings->TimeToWaitingPlaying;
    if (Now() < _waitTime && !_unsummonMonster) return Success;
    _waitTime = 0;
    return Failure;
}

// --- Below the sand ---

NewMonsterBehaviour::Result NewMonsterBehaviour::Digging() {
    if (_isUnderGround) return Failure;
    _waitTime = Now();
    if (_diggingTime == 0) {
        constexpr double beforeGeyser = 0.5;
        const double braking = _isAnxietyMax ? 0.5 : 0;
        if (_isAnxietyMax) ForceStop();
        StopSearching(true);
        _animator->Digging();
        _geyserTime = Now() + braking + beforeGeyser;
        _diggingTime = Now() + braking + _settings->DiggingTime;
    }
    return Now() <= _diggingTime ? Success : Failure;
}

NewMonsterBehaviour::Result NewMonsterBehaviour::Burrow() {
    if (_isUnderGround) return Success;
    _waitTime = _searchTime = 0;
    _needToTurn = false;
    _pointWalk.reset();
    StopDigging();
    _animator->Burrow();
    SetUnderGround(true);
    return Success;
}
void NewMonsterBehaviour::SetUnderGround(bool under) {
    _isUnderGround = under;
    Object().SetLayer(under ? "Ignore Raycast" : "Enemy");  // nobody aims at what he can't hit
    _attacker->SetEnable(false);
    _needs->_monsterUnderground.Fire(under, &Object());
}

NewMonsterBehaviour::Result NewMonsterBehaviour::GetDigOutPosition() {
    PlaceForMonster& places = _needs->_placeForMonster;
    Point place = places.GetPositionOnSand(places.GetBehindPlayer(Position()));
    if (places.RestrictedArea(place, 1)) {
        place = places.GetPositionOnSand(places.GetRandomFromPlayer());
        if (places.RestrictedArea(place, 1)) return Failure;
    }
    _unDigPoint = *place;
    _needs->_geyserGenerator.Create(_unDigPoint);
    return Success;
}
NewMonsterBehaviour::Result NewMonsterBehaviour::MoveToPlayer() {
    GetTransform().SetPosition(_unDigPoint + Vector3::Up() * (_body ? _body->Height() / 2 : 0));
    Face(_targetPoint);
    return Success;
}
NewMonsterBehaviour::Result NewMonsterBehaviour::DigOut() {
    if (_isFly) return Failure;
    _isBurrow = false;
    GetTransform().SetLocalScale(Vector3::One());
    _animator->Unburrow();
    SetUnderGround(false);
    _animator->ResetTriggers();
    return Success;
}

// Once it has dug itself in, its body disappears.
void NewMonsterBehaviour::Hide() {
    if (_animator->Plays("Burrow"))
        _isBurrow = true;
    else if (std::exchange(_isBurrow, false))
        GetTransform().SetLocalScale({});
}
void NewMonsterBehaviour::SpawnGeyser(Vector3 place) const {
    _needs->_geyserGenerator.Create(place - Vector3::Up() * (_body ? _body->Height() / 2 : 0));
}

// Its head follows its target and its feet follow the slope, but not while it digs or leaps.
void NewMonsterBehaviour::Watch() {
    const bool stands = !_isUnderGround && !IsJumping() && !_animator->Plays("Unburrow");
    if (_feet) _feet->Weight = stands ? 1 : 0;
    if (!_eyes) return;
    _eyes->Weight = stands && !_attacker->IsAttacking() && !_animator->Plays("Searching") ? 0.7f : 0;
    _eyes->Position = _targetPoint;
}
void NewMonsterBehaviour::OnDisable() {
    if (_eyes) _eyes->Weight = 0;
}

// --- Ends ---

void NewMonsterBehaviour::Stop() {
    _animator->Stop();
    PressDown();
    _lastPositions.clear();
}
void NewMonsterBehaviour::StopSearching(bool forced) {
    _animator->StopSearch(forced);
    _searchTime = 0;
}
void NewMonsterBehaviour::StopDigging() {
    _diggingTime = 0;
    _animator->StopDigging();
}
void NewMonsterBehaviour::StopAll() {
    Stop();
    StopSearching(false);
    StopDigging();
}
void NewMonsterBehaviour::ForceStop() {
    if (!_animator->Plays("Idle") && !_animator->Plays("AS_Didive_Hurt_F") && !_animator->Plays("Digging"))
        _animator->ForcedStop();
    _lastPositions.clear();
}

NewMonsterBehaviour::Result NewMonsterBehaviour::Remove() {
    _isRemoved = true;
    const std::shared_ptr<MonsterBehaviourNeeds> needs = _needs;
    needs->_monsterManager.RemoveMonster(_mortal->Health());
    _tree = {};
    needs->_noiseManager.SetAnxiety(needs->_settings.AnxietyAfterUnsummon, false);
    return Result::Running;
}

void NewMonsterBehaviour::OnDestroy() {
    if (!_mortal || Object().Leaving()) return;
    if (_isUnderGround) _needs->_monsterUnderground.Fire(false, &Object());
    if (_mortal->Health() <= 0 || !_mortal->Model()) return;
    _needs->_monsterUnSummon.Fire(*_mortal->Model(), _isUnderGround && _isFly ? "player_fly_away"
                                                     : _unsummonMonster       ? "no_noise"
                                                                              : "player_exit_to_map");
}

}  // namespace creatures

COMPONENT(creatures::NewMonsterBehaviour)
