#include "game/craft/station/AvailabilityStationRecipe.h"

#include "engine/container/Service.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/stations/model/StationInstance.h"

namespace craft {

std::vector<RecipeCloseReason> AvailabilityStationRecipe::GetReasonsRecipeBlocked(
    const stations::StationInstance& station, const stations::StationRecipe& recipe) const {
    std::vector<RecipeCloseReason> reasons;
    if (recipe.RecipeType == stations::StationRecipe::Type::World && !_worldRecipes.IsRecipeOpenedForItem(recipe.Uid))
        reasons.push_back(RecipeCloseReason::NotFoundInWorld);
    if (station.Level() + 1 < recipe.Level) reasons.push_back(RecipeCloseReason::NotEnoughStationLevel);
    if (_experienceManager.PlayerLevel() < recipe.PlayerLevel)
        reasons.push_back(RecipeCloseReason::NotEnoughPlayerLevel);
    return reasons;
}

}  // namespace craft

SERVICE(craft::AvailabilityStationRecipe)
