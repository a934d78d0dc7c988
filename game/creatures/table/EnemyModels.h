#pragma once
#include "game/app/settings/Table.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/table/IEnemyModels.h"

namespace creatures {

struct EnemyBlock {
    std::string Uid;
    std::vector<EnemyModel> Models;
    FIELDS(Uid, Models)
};

class EnemyModels final : public app::DownloadableScriptableObject {
public:
    // The first row for this level, otherwise the creature's last; none, with a log line, without any.
    const EnemyModel* GetModel(const std::string& uid, int playerLevel) const;
    const EnemyBlock* GetBlock(const std::string& uid) const;
    std::vector<EnemyBlock>& GetAll() { return _enemies; }
    void Clear() override { _enemies.clear(); }
    FIELDS(_enemies)

private:
    std::vector<EnemyBlock> _enemies;
};

class EnemyWeaponsData final : public app::DownloadableScriptableObject {
public:
    const EnemyWeaponEntity* GetWeapon(const std::string& uid) const;
    FIELDS(_data)

private:
    std::vector<EnemyWeaponEntity> _data;
};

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
