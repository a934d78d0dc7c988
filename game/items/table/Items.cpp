#include "game/items/table/Items.h"

#include "game/craft/crafting/IncreasingIngredientsManager.h"

#include <algorithm>

namespace items {

void Items::AfterReading() {
    for (Item& each : List)
        if (each.Icon.empty()) each.Icon = each.Uid.Uid;
    auto link = [this](Ingredient& each) {
        if (!each.Thing.Uid.empty()) each.Item = Get(each.Thing);
    };
    for (Recipe& recipe : Recipes) {
        link(recipe.Result);
        for (IncreasingIngredients& step : recipe.IncreasingIngredients)
            for (Ingredient& each : step.Ingredients) link(each);
    }
}
void Items::Clear() {
    List.clear();
    Recipes.clear();
}

const Item* Items::Find(const std::string& uid) const {
    if (_known != List.size()) {
        _byUid.clear();
        for (const Item& each : List) _byUid.emplace(each.Uid.Uid, &each);
        _known = List.size();
    }
    const auto found = _byUid.find(uid);
    if (found != _byUid.end()) return found->second;
    if (!List.empty() || uid.empty() || uid == Item::None.Uid) return nullptr;
    return &_invented.emplace(uid, Item{.Uid = uid, .StackSize = 999}).first->second;
}
const Item* Items::Get(const std::string& uid) const {
    const Item* item = Find(uid);
    return item || List.empty() ? item : Find("Nothing");
}
const Item* Items::Get(const ThingType& thing) const {
    const Item* item = Find(thing.Uid);
    if (!item && thing != Item::None) engine::LogError("[ItemDB] Can't find: " + thing.Uid);
    return item;
}
bool Items::IsItemAfterUse(const std::string& uid) const {
    return !uid.empty() && std::any_of(List.begin(), List.end(), [&](auto& each) { return each.AfterUseItem == uid; });
}

const Recipe* Items::GetRecipe(const std::string& uid) const {
    for (const Recipe& each : Recipes)
        if (each.Uid == uid) return &each;
    engine::LogError("Can't find recipe: " + uid);
    return nullptr;
}
const Recipe* Items::GetRecipeWithResultItem(const std::string& item) const {
    for (const Recipe& each : Recipes)
        if (each.Result.Thing.Uid == item) return &each;
    return nullptr;
}
std::vector<const Recipe*> Items::GetRecipesWithIngredient(const std::string& item) const {
    std::vector<const Recipe*> found;
    for (const Recipe& recipe : Recipes)
        for (const Ingredient& each : recipe.Ingredients())
            if (recipe.IsVisible && each.Thing.Uid == item) found.push_back(&recipe);
    return found;
}
std::vector<const Recipe*> Items::GetRecipesByTab(const std::string& tab) const {
    std::vector<const Recipe*> found;
    for (const Recipe& each : Recipes)
        if (each.Type == tab) found.push_back(&each);
    return found;
}

const std::vector<Ingredient>& Recipe::Ingredients() const {
    return GetIngredients(craft::IncreasingIngredientsManager::Count(Uid) + 1);
}
const std::vector<Ingredient>& Recipe::GetIngredients(int alreadyBuild) const {
    const auto step = std::find_if(IncreasingIngredients.rbegin(), IncreasingIngredients.rend(),
                                   [=](auto& each) { return each.FromIndex <= alreadyBuild; });
    return step == IncreasingIngredients.rend() ? IncreasingIngredients.front().Ingredients : step->Ingredients;
}

}  // namespace items

TABLE(items::Items, "Items")
