/*
 * Finds a creature's row for a player level, and default numbers by key. The pointers lead into
 * the table itself, so Clear makes those to blocks and rows invalid.
 */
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
    // Both ends count, and the first fitting row wins. With rows for 1-5 and 6-10, level 7 gets
    // the second; levels 0 and 12 fit none and get the last.
    for (const EnemyModel& model : block->Models)
        if (model.PlayerLevelMin <= playerLevel && playerLevel <= model.PlayerLevelMax) return &model;
    return &block->Models.back();
}

float EnemyModels::GetDefaultAdditional(enemies::StandardAddKeysForIndependent key) const {
    const AdditionalDefault* found = engine::FindBy(_defaultAdditional, &AdditionalDefault::Key, key);
    return found ? found->Value : 0;
}

}  // namespace creatures

TABLE(creatures::EnemyModels, "EnemyModels")
