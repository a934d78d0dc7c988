#pragma once
#include "engine/core/Life.h"

namespace stations {

class StationInstance;
struct StationRecipe;

// For the panels of stations whose level shortens their work.
class BaseStationUpgradableManager {
protected:
    float GetCoef(
        const StationRecipe& recipe) const;  // by which its time is multiplied; a level too high counts as the last
    engine::Ref<StationInstance> _instance;  // whose panel it is
};

}  // namespace stations
