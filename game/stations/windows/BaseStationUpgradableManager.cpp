/*
 * Turns a station's level into a time factor through the recipe bonuses of the upgrade last
 * reached.
 */
#include "game/stations/windows/BaseStationUpgradableManager.h"

#include "game/stations/model/StationInstance.h"

#include <algorithm>

namespace stations {

float BaseStationUpgradableManager::GetCoef(const StationRecipe& recipe) const {
    const int level = std::min(_instance->Level(), static_cast<int>(_instance->Upgrades().size()));
    if (level <= 0) return 1;
    // Level 1 reads entry 0; a TimeCoef() of 20 gives 0.8.
    for (const auto& bonus : _instance->Upgrades()[level - 1].Recipes)
        if (bonus.Recipe == recipe.Uid) return 1 - static_cast<float>(bonus.TimeCoef()) / 100;
    return 1;
}

}  // namespace stations
