#pragma once
// Small questions that all of the craft window asks.

#include <string>
#include <vector>

namespace items {
struct Item;
}

namespace craft {

struct RequirementValue {  // a thing that a recipe wants, and how many the player has
    const items::Item* Item = nullptr;
    int Amount = 0, CurrAmount = 0, Rare = 0;
};

struct Util {
    static bool IsTutorialFreeBuild(const std::string& item);  // it costs nothing: the story pays, or he only builds
    static bool IsBuilding(const items::Item& item);           // it is placed, not owned
    static bool IsForGround(const items::Item& item);          // it is placed where a portal leads
    static bool IsEnough(const std::vector<RequirementValue>& requirements);
    static std::string GetBaseUid(const std::string& uid) { return uid.substr(0, uid.find('.')); }  // of a variant
    // "Blueprint_WoodenWall" teaches "WoodenWall".
    static std::string GetRecipeUid(const std::string& item) { return item.substr(item.find('_') + 1); }
};

}  // namespace craft
