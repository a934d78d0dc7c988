/*
 * Finds an enemy weapon by its Uid. An unknown one is logged and gives null, so callers check
 * before they copy it.
 */
#include "game/creatures/table/EnemyWeaponsData.h"

#include "engine/core/Find.h"

namespace creatures {

const EnemyWeaponEntity* EnemyWeaponsData::GetWeapon(const std::string& uid) const {
    const EnemyWeaponEntity* weapon = engine::FindBy(_data, &EnemyWeaponEntity::Uid, uid);
    if (!weapon) engine::LogError("[EnemyWeaponsData] there is no weapon " + uid);
    return weapon;
}

}  // namespace creatures

TABLE(creatures::EnemyWeaponsData, "EnemyWeaponsData")
