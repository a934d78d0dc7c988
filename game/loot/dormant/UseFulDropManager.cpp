#include "game/loot/dormant/UseFulDropManager.h"

#include "engine/container/Service.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"

#include <algorithm>

namespace loot {

const items::Recipe* UseFulDropManager::Next() const {
    const auto& built = _build.GetAll(building::NewBuildKey::Raft_Island);
    for (const items::Recipe* recipe : _items.GetRecipesByTab("Production"))
        if (std::ranges::find(built, recipe->Result.Thing.Uid, &building::NewBuildValue::Uid) == built.end())
            return recipe;
    return nullptr;
}
std::string UseFulDropManager::BuildingForBuild() const {
    const items::Recipe* next = Next();
    return next ? next->Result.Thing.Uid : "";
}
bool UseFulDropManager::PlayerAlreadyHasAllThings(const items::Recipe& recipe) const {
    return std::ranges::all_of(recipe.Ingredients(), [this](const items::Ingredient& need) {
        return _backpacks.GetBackpack().Count(need.Thing) >= need.Amount;
    });
}
std::vector<items::ItemForAdd> UseFulDropManager::GetIfNeededUsefulItems() const {
    std::vector<items::ItemForAdd> useful;
    const items::Recipe* next = Next();
    if (next && !PlayerAlreadyHasAllThings(*next))
        for (const items::Ingredient& need : next->Ingredients())
            useful.push_back({.Uid = need.Thing.Uid, .Quantity = need.Amount});
    return useful;
}

}  // namespace loot

SERVICE(loot::UseFulDropManager)
