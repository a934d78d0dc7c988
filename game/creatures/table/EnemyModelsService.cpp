/*
 * Builds the model of one enemy: it copies the table row, adds the weapons that the row names,
 * then scales both by the difficulty rank. Adapt comes last because it also changes the weapons,
 * and it works on the copy, so the tables keep their numbers.
 */
#include "game/creatures/table/EnemyModelsService.h"

#include "engine/container/Service.h"
#include "game/creatures/difficulty/AdaptiveDifficultyData.h"
#include "game/creatures/difficulty/IAdaptiveDifficulty.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/creatures/table/EnemyWeaponsData.h"

namespace creatures {

std::shared_ptr<EnemyModel> EnemyModelsService::GetModel(const std::string& uid, int playerLevel) const {
    const EnemyModel* row = _enemies.GetModel(uid, playerLevel);
    if (!row) return nullptr;
    const auto model = std::make_shared<EnemyModel>(*row);
    model->Uid = uid;
    // An unknown weapon is left out and the later ones move up, so WeaponEntities may be shorter
    // than Weapons.
    for (const std::string& each : model->Weapons)
        if (const EnemyWeaponEntity* weapon = _weapons.GetWeapon(each)) model->WeaponEntities.push_back(*weapon);
    Adapt(*model);
    return model;
}

void EnemyModelsService::Adapt(EnemyModel& model) const {
    const AdaptiveDifficultyRankValue* rank = _difficulty.GetRankValue();
    if (!rank) return;
    // Percent to factor: 150 turns 40 health into 60, while 0 leaves the number as it is.
    const auto factor = [](float percent) { return percent == 0 ? 1 : percent / 100; };
    model.MaxHP *= factor(rank->Health);
    for (EnemyWeaponEntity& weapon : model.WeaponEntities) {
        weapon.MinDamage *= factor(rank->Attack), weapon.MaxDamage *= factor(rank->Attack);
        weapon.MissChance *= factor(rank->Misses);
        weapon.EffectProbability *= factor(rank->MortalEffect);
    }
}

}  // namespace creatures

SERVICE(creatures::EnemyModelsService)
