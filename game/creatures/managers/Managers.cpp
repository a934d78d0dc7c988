#include "game/creatures/managers/Managers.h"

#include <algorithm>

namespace creatures {

const EnemyManagerData* Managers::Get(const std::string& uid) const {
    const auto row = std::ranges::find(_enemiesManagersData, uid, &EnemyManagerData::Uid);
    if (row != _enemiesManagersData.end()) return &*row;
    engine::LogError("Managers: can't find manager for enemy with uid = " + uid);
    return nullptr;
}

}  // namespace creatures

TABLE(creatures::Managers, "Managers")
