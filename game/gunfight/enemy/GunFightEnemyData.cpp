/*
 * Finds an enemy's values by uid; the reference returned points into Values and holds only until
 * that list changes or is cleared.
 */
#include "game/gunfight/enemy/GunFightEnemyData.h"

#include "engine/core/Find.h"

#include <stdexcept>

namespace gunfight {

const GunFightEnemyValue& GunFightEnemyData::GetByUid(const std::string& uid) const {
    if (const auto* value = engine::FindBy(Values, &GunFightEnemyValue::Uid, uid)) return *value;
    throw std::out_of_range("[GunFightEnemyDataService] can not find enemy with uid [" + uid + "]");
}

}  // namespace gunfight

TABLE(gunfight::GunFightEnemyData, "GunFightEnemyData")
