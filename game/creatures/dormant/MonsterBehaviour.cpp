#include "game/creatures/dormant/MonsterBehaviour.h"

#include "engine/animation/Animator.h"
#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/components/IAttacker.h"
#include "game/creatures/components/IMortal.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/monster/PlaceForMonster.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/player/scales/ScaleSignals.h"

#include <algorithm>

namespace creatures {

using engine::Vector3;
using enum engine::NodeResult;

constexpr float Height = 1.4f;

void MonsterBehaviour::Init(MonsterAnimatorManager& animator, IMortal& mortal) {
    using namespace engine::behaviour;
    constexpr float under = 3;  // seconds
    _animator = &animator, _mortal = &mortal;
    _attacker = Get<IAttacker>();
    const auto dig = [this](bool isIn) { return [this, isIn] { return Dig(isIn), Success; }; };
    _tree = {
        GetWorld().GetClock(),
        Parallel(
            "||",
            {Condition("CheckPlayerOnSand", [this] { return CheckPlayerOnSand(); }),
             Selector(
                 "Monster",
                 {Action("Attack", [this] { return CheckAttack(); }),
                  Sequence("Move", {Condition("CheckMove", [this] { return CheckMove(); }),
                                    Action("Move", [this] { return Move(); })}),
                  Action("WaitPlayer", [this] { return WaitPlayer(); }),
                  Sequence("Digging",
                           {Action("DigIn", dig(true)), engine::behaviour::Wait("Wait", under),
                            Condition("CheckPlayerIsVisible", [this] { return _isUnderGround && _playerOnSand; }),
                            Action("MoveToPlayer", [this] { return MoveToPlayer(); }), Action("DigOut", dig(false))}),
                  Action("RemoveMonster", [this] { return RemoveMonster(); })})})};
}
void MonsterBehaviour::Update() {
    if (_tree) _tree.Tick();
}

bool MonsterBehaviour::IsOnSand(Vector3 point) const {
    const auto below = _needs->_physics.RayAll({point + Vector3::Up(), -Vector3::Up()}, {.Length = Height + 1.2f});
    const auto tagged = [&](const char* tag) {
        return std::ranges::any_of(below, [tag](const engine::Hit& hit) { return hit.Object()->Tag() == tag; });
    };
    return tagged("Sand") && !tagged("Build");
}

bool MonsterBehaviour::CheckPlayerOnSand() {
    auto targets = _needs->_targetsManager.GetSomeMorePriority({EnemyTargetType::Player, EnemyTargetType::Baits});
    std::ranges::sort(targets, {}, [this](const IEnemyTarget* each) {
        return Distance(each->GetPosition(), GetTransform().Position());
    });
    const auto onSand =
        std::ranges::find_if(targets, [this](const IEnemyTarget* each) { return IsOnSand(each->GetPosition()); });
    _playerOnSand = onSand != targets.end();
    _currentTarget = _playerOnSand ? *onSand : targets.empty() ? nullptr : targets.front();
    if (_playerOnSand) _playerPoint = _currentTarget->GetPosition();
    return !!_currentTarget;
}
MonsterBehaviour::Result MonsterBehaviour::CheckAttack() {
    const bool may = !_isUnderGround && _playerOnSand && _currentTarget;
    _attacker->SetEnable(may);
    _attacker->SetTarget(may ? _currentTarget.Get() : nullptr);
    return may && Distance(_playerPoint, GetTransform().Position()) < _attackDistance ? Success : Failure;
}

bool MonsterBehaviour::CheckMove() {
    const Vector3 way = _playerPoint - GetTransform().Position();
    if (_isUnderGround || way.Length() < _minDistance) return false;
    _motion = way.Normalized() * _speed * GetWorld().GetClock().Delta();
    const Vector3 ahead = GetTransform().Position() + _motion + _motion.Normalized() * _attackDistance;
    const bool goesOn = IsOnSand({ahead.x, GetTransform().Position().y + Height, ahead.z});
    _animator->SetMove(goesOn);
    return goesOn;
}
MonsterBehaviour::Result MonsterBehaviour::Move() {
    constexpr float faster = 3, press = -3;
    if (Get<engine::Animator>()->State().HasTag("Stop")) return Success;
    _waitTime = 0;
    GetTransform().LookAt({_playerPoint.x, GetTransform().Position().y, _playerPoint.z});
    if (auto* body = Get<engine::Character>()) body->Move({faster * _motion.x, press, faster * _motion.z});
    return Success;
}
MonsterBehaviour::Result MonsterBehaviour::WaitPlayer() {
    constexpr double seconds = 5;
    if (_playerOnSand) return Failure;
    const double now = GetWorld().GetClock().Game();
    if (_waitTime == 0) _waitTime = now + seconds;
    return now < _waitTime ? Success : Failure;
}

void MonsterBehaviour::Dig(bool isIn) {
    if (isIn == std::exchange(_isUnderGround, isIn)) return;
    _waitTime = 0;
    isIn ? _animator->Burrow() : _animator->Unburrow();
    _attacker->SetEnable(false);
    if (isIn) _needs->_characteristicChanged.Fire("MonsterDown.on");
}
MonsterBehaviour::Result MonsterBehaviour::MoveToPlayer() {
    PlaceForMonster& places = _needs->_placeForMonster;
    const float height = GetTransform().Position().y;
    for (auto place : {places.GetBehindPlayer(GetTransform().Position()), places.GetRandomFromPlayer()}) {
        if (!place || !IsOnSand({place->x, height, place->z})) continue;
        GetTransform().SetPosition({place->x, height, place->z});
        return Success;
    }
    return Failure;
}
MonsterBehaviour::Result MonsterBehaviour::RemoveMonster() {
    const std::shared_ptr<OlderMonsterNeeds> needs = _needs;
    const float health = _mortal->Health();
    _tree = {};
    needs->_monsterManager.RemoveMonster(health);
    return Result::Running;
}

}  // namespace creatures

COMPONENT(creatures::MonsterBehaviour)
