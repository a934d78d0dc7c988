/*
 * Table of the weapons that creature rows name by Uid; GetWeapon points into it and copies
 * nothing.
 */
#pragma once
#include "game/creatures/table/EnemyModel.h"
#include "game/framework/tables/Table.h"

namespace creatures {

class EnemyWeaponsData final : public framework::DownloadableScriptableObject {
public:
    const EnemyWeaponEntity* GetWeapon(const std::string& uid) const;
    FIELDS(_data)

private:
    std::vector<EnemyWeaponEntity> _data;
};

}  // namespace creatures
