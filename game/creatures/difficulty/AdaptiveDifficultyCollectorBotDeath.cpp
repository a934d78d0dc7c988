#include "game/creatures/difficulty/AdaptiveDifficultyCollectorBotDeath.h"

#include "engine/container/Service.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultySignal.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyWeaponsData.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/world/objects/HitByExplosion.h"

namespace creatures {

using actions::WeaponModelType;
using Types = AdaptiveDifficultyTypes;

AdaptiveDifficultyCollectorBotDeath::AdaptiveDifficultyCollectorBotDeath(AdaptiveDifficultyCollectorNeeds needs)
    : AdaptiveDifficultyCollectorNeeds(needs) {
    _playerUseWeapon.Listen(
        this, [this](WeaponModelType weapon, bool isExplosion) { _weapon = weapon, _lastWasExplosion = isExplosion; });
    _hitByExplosion.Listen(
        this, [this](engine::SceneObject&, engine::SceneObject&, float, bool) { _lastWasExplosion = true; });
    _enemyDyed.Listen(this, [this](IEnemyModel& enemy, engine::SceneObject&) { OnEnemyDead(enemy); });
    _monsterDead.Listen(this, [this](EnemyModel&, engine::SceneObject*) { OnMonsterDead(); });
}

WeaponModelType AdaptiveDifficultyCollectorBotDeath::WeaponOf(const IEnemyModel& enemy) const {
    const auto& model = enemy.Model();
    const EnemyWeaponEntity* weapon =
        model && !model->Weapons.empty() ? _enemyWeapons.GetWeapon(model->Weapons.front()) : nullptr;
    return weapon ? weapon->Type : WeaponModelType::Melee;
}

void AdaptiveDifficultyCollectorBotDeath::OnEnemyDead(const IEnemyModel& enemy) {
    if (const auto& row = enemy.Model(); !row || row->Weapons.empty()) return;  // a gate is no fighter
    if (_lastWasExplosion) return _difficulty.Fire(Types::KillBotByBarrel);
    const bool fromAfar = _weapon == WeaponModelType::LongRange;
    if (WeaponOf(enemy) == WeaponModelType::LongRange)
        _difficulty.Fire(fromAfar ? Types::KillRangeBotWithRange : Types::KillRangeBotWithMelee);
    else
        _difficulty.Fire(fromAfar ? Types::KillMeleeBotWithRange : Types::KillMeleeBotWithMelee);
}
void AdaptiveDifficultyCollectorBotDeath::OnMonsterDead() {
    _difficulty.Fire(_lastWasExplosion                       ? Types::KillMonsterByBarrel
                     : _weapon == WeaponModelType::LongRange ? Types::KillMonsterWithRange
                                                             : Types::KillMonsterWithMelee);
}

}  // namespace creatures

SERVICE(creatures::AdaptiveDifficultyCollectorBotDeath)
