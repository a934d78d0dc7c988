#pragma once
#include "game/app/settings/Table.h"
#include "game/creatures/table/EnemyModel.h"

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

}  // namespace creatures
