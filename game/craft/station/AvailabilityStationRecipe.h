#pragma once
#include "engine/container/Container.h"
#include "game/craft/station/RecipeCloseReason.h"

#include <vector>

namespace player {
class ExperienceManager;
}
namespace stations {
class StationInstance;
struct StationRecipe;
}  // namespace stations

namespace craft {

struct IWorldRecipes;

// Whether the player may make a station's recipe.
class AvailabilityStationRecipe final : public engine::Implements<> {
public:
    AvailabilityStationRecipe(player::ExperienceManager& experience, IWorldRecipes& worldRecipes)
        : _experienceManager(experience), _worldRecipes(worldRecipes) {}
    // True: he may not.
    bool GetTypeRecipeBlocked(const stations::StationInstance& station, const stations::StationRecipe& recipe) const {
        return !GetReasonsRecipeBlocked(station, recipe).empty();
    }
    std::vector<RecipeCloseReason> GetReasonsRecipeBlocked(const stations::StationInstance& station,
                                                           const stations::StationRecipe& recipe) const;

private:
    player::ExperienceManager& _experienceManager;
    IWorldRecipes& _worldRecipes;
};

}  // namespace craft
