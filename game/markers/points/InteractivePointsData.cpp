#include "game/markers/points/InteractivePointsData.h"

namespace markers {

const InteractivePointRecipeValue* InteractivePointsData::TryGet(const std::string& uid) const {
    for (const InteractivePointRecipeValue& each : _recipes)
        if (each.Uid == uid) return &each;
    return nullptr;
}

}  // namespace markers

TABLE(markers::InteractivePointsData, "InteractivePointsData")
