#include "game/creatures/table/EnemyModels.h"

#include "engine/core/Find.h"

namespace creatures {

const EnemyBlock* EnemyModels::GetBlock(const std::string& uid) const {
    return engine::FindBy(_enemies, &EnemyBlock::Uid, uid);
}

const EnemyModel* EnemyModels::GetModel(const std::string& uid, int playerLevel) const {
    const EnemyBlock* block = GetBlock(uid);
    if (!block || block->Models.empty()) {
        engine::LogError("[EnemyModels] can't find EnemyModel with Index = " + uid);
        return nullptr;
    }
    for (const EnemyModel& model : block->Models)
        if (model.PlayerLevelMin <= playerLevel && playerLevel <= model.PlayerLevelMax) return &model;
    return &block->Models.back();
}

const EnemyWeaponEntity* EnemyWeaponsData::GetWeapon(const std::string& uid) const {
    const EnemyWeaponEntity* weapon = engine::FindBy(_data, &EnemyWeaponEntity::Uid, uid);
    if (!weapon) engine::LogError("[EnemyWeaponsData] there is no weapon " + uid);
    return weapon;
}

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

TABLE(creatures::EnemyModels, "EnemyModels")
TABLE(creatures::EnemyWeaponsData, "EnemyWeaponsData")
STAND_IN(creatures::EnemyModelsService)
