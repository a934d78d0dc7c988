#pragma once
#include <string>

namespace app {

// Keys of the statistics that end in a uid.
struct StatisticUtil {
    static constexpr const char *ITEM_ADD = "item.add.", *ITEM_USE = "item.use.", *ITEM_REMOVE = "remove.item.",
                                *ITEM_TAKE = "item.take.", *ITEM_COLLECT = "item.collect.",
                                *FLY_SWITCHER_CLICK = "fly.switcher.click", *CRAFT_ITEM = "craft.item.",
                                *SET_RECIPE = "craft.recipe.", *CRAFT_BUTTON_CLICK = "craft.button.click",
                                *TAKE_TREASURE = "take.treasure";
    static std::string ItemAdd(const std::string& uid) { return ITEM_ADD + uid; }
    static std::string ItemUse(const std::string& uid) { return ITEM_USE + uid; }
    static std::string ItemRemove(const std::string& uid) { return ITEM_REMOVE + uid; }
    static std::string ItemTake(const std::string& uid) { return ITEM_TAKE + uid; }
    static std::string CraftItem(const std::string& uid) { return CRAFT_ITEM + uid; }
    static std::string SetRecipe(const std::string& uid) { return SET_RECIPE + uid; }
    // What follows the last dot.
    static std::string GetItem(const std::string& key) { return key.substr(key.rfind('.') + 1); }
    static std::string GetRecipe(const std::string& key) { return GetItem(key); }
};

}  // namespace app
