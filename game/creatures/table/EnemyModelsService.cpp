#include "game/creatures/table/EnemyModelsService.h"

#include "engine/container/Service.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/creatures/table/EnemyWeaponsData.h"

namespace creatures {

std::shared_ptr<EnemyModel> EnemyModelsService::GetModel(const std::string& uid, int playerLevel) const {
    const EnemyModel* row = _enemies.GetModel(uid, playerLevel);
    if (!row) return nullptr;
    const auto model = std::make_shared<EnemyModel>(*row);
    model->Uid = uid;
    for (const std::string& each : model->Weapons)
        if (const EnemyWeaponEntity* weapon = _weapons.GetWeapon(each)) model->WeaponEntities.push_back(*weapon);
    return model;
}

}  // namespace creatures

STAND_IN(creatures::EnemyModelsService)
