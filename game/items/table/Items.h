#pragma once
#include "engine/core/OrderedMap.h"
#include "game/framework/tables/Table.h"
#include "game/items/table/Recipe.h"

#include <deque>
#include <string>
#include <unordered_map>
#include <vector>

namespace items {

// All kinds of items, and how they are made. A row stays where it is as long as the table lives.
class Items final : public framework::DownloadableScriptableObject {
public:
    std::deque<Item> List;
    std::deque<Recipe> Recipes;
    FIELDS(List, Recipes)
    void AfterReading();  // links recipes to what they name
    void Clear() override;

    const Item* Get(const std::string& uid) const;  // the row "Nothing" for an unknown one
    const Item* Get(const char* uid) const { return Get(std::string(uid)); }
    const Item* Get(const ThingType& thing) const;  // none for an unknown one, and a line in the log
    bool Contains(const std::string& uid) const { return Find(uid) != nullptr; }
    bool IsItemAfterUse(const std::string& uid) const;  // left over by another one

    const Recipe* GetRecipe(const std::string& uid) const;
    const Recipe* GetRecipeWithResultItem(const std::string& item) const;  // the first
    std::vector<const Recipe*> GetRecipesWithIngredient(const std::string& item) const;
    std::vector<const Recipe*> GetRecipesByTab(const std::string& tab) const;

private:
    const Item* Find(const std::string& uid) const;
    mutable std::unordered_map<std::string, const Item*> _byUid;
    mutable std::size_t _known = 0;  // rows in _byUid
    // Until the table has rows every name is an item, so that nothing saved is lost.
    mutable engine::OrderedMap<std::string, Item> _invented;
};

}  // namespace items
