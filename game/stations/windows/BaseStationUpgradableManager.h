#pragma once
#include "engine/core/Life.h"

namespace stations {

class StationInstance;
struct StationRecipe;

// For the panels of stations whose level shortens their work.
class BaseStationUpgradableManager {
protected:
    // By how much the level multiplies a recipe's time. A level too high counts as the last one.
    float GetCoef(const StationRecipe& recipe) const;
    engine::Ref<StationInstance> _instance;  // whose panel it is
};

}  // namespace stations
