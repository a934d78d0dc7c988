#pragma once
#include "engine/container/Container.h"
#include "game/creatures/table/IEnemyModels.h"

namespace creatures {

class EnemyModels;
class EnemyWeaponsData;
struct IAdaptiveDifficulty;

// Hands out rows of enemies, weaker or stronger by how well the player fights.
class EnemyModelsService final : public engine::Implements<IEnemyModels> {
public:
    EnemyModelsService(IAdaptiveDifficulty& difficulty, EnemyModels& enemies, EnemyWeaponsData& weapons)
        : _difficulty(difficulty), _enemies(enemies), _weapons(weapons) {}
    std::shared_ptr<EnemyModel> GetModel(const std::string& uid, int playerLevel) const override;

private:
    void Adapt(EnemyModel& model) const;
    IAdaptiveDifficulty& _difficulty;
    EnemyModels& _enemies;
    EnemyWeaponsData& _weapons;
};

}  // namespace creatures
