#include "game/stations/model/Stations.h"

#include "engine/core/Text.h"
#include "game/items/table/Items.h"
#include "game/player/skills/SkillEffectsManager.h"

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

// What a new station of each kind remembers, and what it holds. A queue has a main cell and three more, of which the
// first is open.
void Complete(Station& station) {
    auto remember = [&](std::initializer_list<app::LongEntry> entries) { station.Entries.assign(entries); };
    if (station.Kind == "Sequence") {
        remember(
            {{"Level"}, {"ProcessCount"}, {"MainStatus"}, {"Timestamp"}, {"Status0", 1}, {"Status1"}, {"Status2"}});
        for (const char* key : {"MainTaken", "Taken0", "Taken1", "Taken2"}) station.Entries.push_back({key});
        for (const char* key : {"MainRecipe", "Recipe0", "Recipe1", "Recipe2"})
            station.StringEntries.push_back({key, ""});
        station.Containers = {{.Uid = "Input", .Size = 1}, {.Uid = "Output", .Size = 1}};
    } else if (station.Kind == "Stamina") {
        remember({{"Level"}, {"ProcessCount"}});
    } else if (station.Kind == "StationBonfire" || station.Kind == "StationUpgradable" || station.Kind == "Grower") {
        remember({{"Level"}, {"ProcessCount"}, {"Recipie"}});
        for (const char* key : {"Cell", "Timestamp", "Duration"})
            for (int slot = 0; slot < 4; ++slot) station.Entries.push_back({key + std::to_string(slot)});
        station.Containers = {{.Uid = "Input", .Size = 1}, {.Uid = "Output", .Size = 4}};
    } else if (station.Kind == "Manufacture") {
        remember({{"Timestamp"}, {"Recipie"}, {"Progress"}});
    } else if (station.Kind == "Fabric") {
        remember({{"Timestamp"}, {"Progress"}});
    } else if (station.Kind == "Collector") {
        remember({{"Timestamp"}, {"Progress"}, {"Cell0"}, {"Cell1"}});
    } else if (station.Kind == "Christmas") {
        remember({{"Timestamp"}, {"Recipie"}, {"Progress"}, {"Cell0"}, {"Cell1"}, {"Dublons"}});
    } else if (station.Kind == "Burner") {
        remember({{"FuelLoaded"}, {"Level"}});
    }
}

}  // namespace

int StationUpgrade::UpgradeRecipe::TimeCoef() const {
    using player::SkillEffectsManager, player::SkillEffectType;
    return engine::RoundToInt(SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::IncUpgrade) *
                              _timeCoef);
}

void Stations::AfterReading() {
    for (Station& station : List)
        if (station.Entries.empty()) Complete(station);
}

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
    const auto all = GetRecipesWithResult(item);
    return all.empty() ? nullptr : all.front();
}
std::vector<const StationRecipe*> Stations::GetRecipesWithResult(const std::string& item) const {
    std::vector<const StationRecipe*> all;
    for (const Station& station : List)
        for (const StationRecipe& recipe : station.Recipes)
            if (!recipe.Result.empty() && Names(recipe.Result.front(), item)) all.push_back(&recipe);
    return all;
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

TABLE(stations::Stations, "Stations")
