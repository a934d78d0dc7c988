#pragma once
#include "engine/container/Container.h"
#include "game/creatures/table/IEnemyModels.h"

namespace creatures {

class EnemyModels;
class EnemyWeaponsData;

// As the tables have them: nobody measures yet how good the player is.
class EnemyModelsService final : public engine::Implements<IEnemyModels> {
public:
    EnemyModelsService(EnemyModels& enemies, EnemyWeaponsData& weapons) : _enemies(enemies), _weapons(weapons) {}
    std::shared_ptr<EnemyModel> GetModel(const std::string& uid, int playerLevel) const override;

private:
    EnemyModels& _enemies;
    EnemyWeaponsData& _weapons;
};

}  // namespace creatures
