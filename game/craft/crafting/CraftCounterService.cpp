#include "game/craft/crafting/CraftCounterService.h"

#include "engine/container/Service.h"
#include "game/app/save/SaveFlags.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/craft/recipes/RecipeModel.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/missing/ThingsInDublons.h"
#include "game/stations/model/Stations.h"

#include <algorithm>

namespace craft {

static constexpr int SandboxAmount = 1000;

std::vector<RequirementValue> CraftCounterService::GetCraftRequirements(const RecipeModel& recipe) const {
    std::vector<RequirementValue> wanted;
    const items::StackContainer& held = _playerBackpacksManager.GetInventoryWithBags();
    for (const items::Ingredient& each : recipe.DbValue->Ingredients()) {
        const bool isCoins = each.Item && each.Item->Kind == items::ThingClass::Coins;
        wanted.push_back(
            {each.Item, each.Amount, isCoins ? _coins.Get(each.Thing.Uid) : held.Count(each.Thing), each.Rare});
    }
    return wanted;
}
std::vector<RequirementValue> CraftCounterService::GetStudyRequirements(const RecipeModel& recipe) const {
    std::vector<RequirementValue> wanted;
    const items::StackContainer& held = _playerBackpacksManager.GetInventoryWithBags();
    for (const items::StudyRequirement& each : recipe.DbValue->StudyRequirements)
        wanted.push_back({_items.Get(each.Thing), each.Amount, held.Count(each.Thing), each.Rare});
    return wanted;
}
std::vector<RequirementValue> CraftCounterService::ResolveRequirements(const RecipeModel& recipe) const {
    return recipe.IsStudied ? GetCraftRequirements(recipe) : GetStudyRequirements(recipe);
}

int CraftCounterService::GetCraftResultAmount(const items::Recipe& recipe, bool isForHardCurrency) const {
    if (app::SaveFlags::SandboxEnabled) return SandboxAmount;
    const items::Item* result = recipe.Result.Item;
    if (!result || result->Single || _stations.Find(result->Uid.Uid)) return 1;
    if (!Util::IsBuilding(*result)) return std::max(recipe.Result.Amount, 1);
    if (isForHardCurrency) return 1;  // he has agreed to its price, and would pay with each further stroke
    const int built = IncreasingIngredientsManager::Count(recipe.Uid);
    const auto price = [&](int piece) -> const auto& { return recipe.GetIngredients(built + piece + 1); };
    return std::max(_thingsInDublons.Count(price), 1);
}

}  // namespace craft

SERVICE(craft::CraftCounterService)
