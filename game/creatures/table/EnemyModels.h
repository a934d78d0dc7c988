#pragma once
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"
#include "game/framework/tables/Table.h"

namespace creatures {

struct EnemyBlock {
    std::string Uid;
    std::vector<EnemyModel> Models;
    FIELDS(Uid, Models)
};

struct AdditionalDefault {
    enemies::StandardAddKeysForIndependent Key{};
    float Value = 0;
    FIELDS(Key, Value)
};

class EnemyModels final : public framework::DownloadableScriptableObject {
public:
    // The first row for this level, otherwise the creature's last; none, with a log line, without any.
    const EnemyModel* GetModel(const std::string& uid, int playerLevel) const;
    const EnemyBlock* GetBlock(const std::string& uid) const;
    // Of an additional number that a row doesn't tell, or 0.
    float GetDefaultAdditional(enemies::StandardAddKeysForIndependent key) const;
    std::vector<EnemyBlock>& GetAll() { return _enemies; }
    void Clear() override { _enemies.clear(); }
    FIELDS(_defaultAdditional, _enemies)

private:
    std::vector<AdditionalDefault> _defaultAdditional;
    std::vector<EnemyBlock> _enemies;
};

}  // namespace creatures
