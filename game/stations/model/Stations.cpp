#include "game/stations/model/Stations.h"

#include "game/items/table/Items.h"

#include <algorithm>

namespace stations {

namespace {

const StationRecipe* RecipeOf(const Station& station, const std::string& uid) {
    const auto found =
        std::find_if(station.Recipes.begin(), station.Recipes.end(), [&](auto& each) { return each.Uid == uid; });
    return found == station.Recipes.end() ? nullptr : &*found;
}
bool Names(const items::Ingredient& ingredient, const std::string& item) {
    return ingredient.Item && ingredient.Item->Uid == item;
}
bool Takes(const StationRecipe& recipe, const std::string& item) {
    return std::any_of(recipe.Consume.begin(), recipe.Consume.end(), [&](auto& each) { return Names(each, item); });
}

}  // namespace

void Stations::Inject(items::Items& items) {
    auto resolve = [&](std::vector<items::Ingredient>& ingredients) {
        for (items::Ingredient& each : ingredients) each.Item = items.Get(each.Thing);
    };
    for (Station& station : List) {
        for (StationRecipe& recipe : station.Recipes) {
            resolve(recipe.Consume);
            resolve(recipe.Result);
        }
        for (StationUpgrade& upgrade : station.Upgrades) resolve(upgrade.Ingredients);
    }
}

const Station* Stations::Find(const std::string& station) const {
    const auto found = std::find_if(List.begin(), List.end(), [&](auto& each) { return each.Uid == station; });
    return found == List.end() ? nullptr : &*found;
}

std::vector<const Station*> Stations::GetAllStationsWithRecipe(const std::string& recipe) const {
    std::vector<const Station*> all;
    for (const Station& station : List)
        if (RecipeOf(station, recipe)) all.push_back(&station);
    return all;
}
const Station* Stations::GetStationWithRecipe(const std::string& recipe) const {
    const auto all = GetAllStationsWithRecipe(recipe);
    return all.empty() ? nullptr : all.front();
}
std::string Stations::GetStationUidWithRecipe(const std::string& recipe) const {
    const Station* station = GetStationWithRecipe(recipe);
    return station ? station->Uid : "";
}
const StationRecipe* Stations::GetRecipe(const std::string& recipe) const {
    const Station* station = GetStationWithRecipe(recipe);
    return station ? RecipeOf(*station, recipe) : nullptr;
}

const StationRecipe* Stations::GetRecipeWithResult(const std::string& item) const {
    for (const Station& station : List)
        for (const StationRecipe& recipe : station.Recipes)
            if (!recipe.Result.empty() && Names(recipe.Result.front(), item)) return &recipe;
    return nullptr;
}
std::vector<const StationRecipe*> Stations::GetRecipesWithIngredient(const std::string& item) const {
    std::vector<const StationRecipe*> all;
    for (const Station& station : List)
        for (const StationRecipe& recipe : station.Recipes)
            if (Takes(recipe, item)) all.push_back(&recipe);
    return all;
}
std::vector<const StationRecipe*> Stations::GetUniqueRecipesWithIngredient(const std::string& item) const {
    std::vector<const StationRecipe*> all;
    for (const Station& station : List) {
        const auto found = std::find_if(station.Recipes.begin(), station.Recipes.end(), [&](auto& recipe) {
            return Takes(recipe, item) &&
                   std::none_of(all.begin(), all.end(), [&](auto* known) { return known->Uid == recipe.Uid; });
        });
        if (found != station.Recipes.end()) all.push_back(&*found);
    }
    return all;
}

}  // namespace stations

STAND_IN(stations::Stations)
