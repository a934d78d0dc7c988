#pragma once
#include "game/app/settings/Table.h"
#include "game/creatures/table/EnemyModel.h"

namespace creatures {

class EnemyWeaponsData final : public app::DownloadableScriptableObject {
public:
    const EnemyWeaponEntity* GetWeapon(const std::string& uid) const;
    FIELDS(_data)

private:
    std::vector<EnemyWeaponEntity> _data;
};

}  // namespace creatures
