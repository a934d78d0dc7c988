#pragma once
#include "engine/container/Container.h"
#include "game/craft/station/RecipeCloseReason.h"

#include <vector>

namespace stations {
class StationInstance;
struct StationRecipe;
}  // namespace stations

namespace craft {

// Whether the player may make a station's recipe.
class AvailabilityStationRecipe final : public engine::Implements<> {
public:
    // True: he may not.
    bool GetTypeRecipeBlocked(const stations::StationInstance& /*station*/,
                              const stations::StationRecipe& /*recipe*/) const {
        return false;
    }
    std::vector<RecipeCloseReason> GetReasonsRecipeBlocked(const stations::StationInstance& /*station*/,
                                                           const stations::StationRecipe& /*recipe*/) const {
        return {};
    }
};

}  // namespace craft
