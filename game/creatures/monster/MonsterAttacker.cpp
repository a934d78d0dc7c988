#include "game/creatures/monster/MonsterAttacker.h"

#include "engine/audio/AudioClip.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "game/actions/places/PointOnLayer.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/player/health/IHealth.h"

#include <algorithm>
#include <cmath>

namespace creatures {

void MonsterAttacker::Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                                 bool onIsland) {
    MeleeAttacker::Initialize(alive, animation, model, reaction, onIsland);
    _motions = dynamic_cast<MonsterAnimatorManager*>(&animation);
    const AdditionalEnemyData& more = model.AdditionalEnemyData;
    _percentHpPlayerSlowdown = more.GetAddFloatValue("PercentHpPlayerSlowdown");
    _attackSlowdown = more.GetAddFloatValue("AttackSlowdown");
    _banAttack = static_cast<MonsterAttackType>(engine::RoundToInt(more.GetAddFloatValue("TypeBanAttack")));
    _percentHpPlayerDelay = more.GetAddFloatValue("PercentHpPlayerDelay");
    _delayAttack = more.GetAddFloatValue("DelayAttack");
}

float MonsterAttacker::PercentHpPlayer() const {
    return _health && _health->GetMax() > 0 ? _health->GetCurrent() / _health->GetMax() * 100 : 100;
}

bool MonsterAttacker::BanAttack() {
    const float health = PercentHpPlayer();
    _monsterSlowdowned = health < _percentHpPlayerSlowdown;
    if (health < _percentHpPlayerDelay && _timeToBanAttack == 0) _timeToBanAttack = Now() + _delayAttack;
    if (_settings->Attacks.empty()) return true;
    if (Now() >= _timeToBanAttack || _currentTarget->MyType() != EnemyTargetType::Player) return false;
    const engine::Vector3 looks = _currentTarget->GetRotation() * engine::Vector3::Forward(),
                          way = GetTransform().Position() - _currentTarget->GetPosition();
    return std::abs(actions::Geometry::GetAngleBetweenVectors(looks, way)) >= _currentTarget->GetAngleView();
}

const MonsterAttack* MonsterAttacker::Draw() const {
    const MonsterAttackType banned = _monsterSlowdowned ? _banAttack : MonsterAttackType::None;
    float all = 0;
    for (const MonsterAttack& each : _settings->Attacks) all += each.Weight;
    float drawn = _random->Float(0, all);
    for (const MonsterAttack& each : _settings->Attacks) {
        if (drawn < each.Weight) return each.AttackType == banned ? nullptr : &each;
        drawn -= each.Weight;
    }
    return nullptr;
}
void MonsterAttacker::SetCurrentAttack() {
    _currentAttack = std::exchange(_firstAttack, false) ? nullptr : Draw();
    if (!_currentAttack) {
        const auto first = std::ranges::find(_settings->Attacks, true, &MonsterAttack::FirstAttack);
        _currentAttack = first == _settings->Attacks.end() ? &_settings->Attacks.front() : &*first;
    }
    _timeForAttack = _currentAttack->Duration * (_monsterSlowdowned ? _attackSlowdown : 1);
    _attackDelay = _currentAttack->Delay;
}

// Its front is at its object's back.
void MonsterAttacker::LookAtTarget() {
    MeleeAttacker::LookAtTarget();
    GetTransform().Turn(engine::Vector3::Up(), 180);
}
void MonsterAttacker::ShowAttackAnimation() {
    if (!_motions) return;
    if (_currentAttack->AttackType == MonsterAttackType::Light) _motions->AttackLite();
    if (_currentAttack->AttackType == MonsterAttackType::Heavy) _motions->AttackHeavy();
    if (_currentAttack->AttackType == MonsterAttackType::Bite) _motions->AttackBite();
}
void MonsterAttacker::PlayAttackSound() {
    if (!_currentAttack->Sound.empty())
        PlayOnce(GetWorld().Get<engine::Resources>().Get<engine::AudioClip>(_currentAttack->Sound));
}
void MonsterAttacker::DoAttack() {
    if (_currentTarget && !_currentTarget->IsDestroyed())
        _currentTarget->DoDamage(RollDamage(_currentAttack->Multiply), _name, GetTransform().Position(), true);
}

}  // namespace creatures

COMPONENT(creatures::MonsterAttacker)
