#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace items {
class Items;
enum class ThingGroup;
}  // namespace items
namespace stations {
class Stations;
}

namespace player {

class EffectsData;
struct IHealth;

// Which things a skill is for, and what changes at once when it is learned.
class SkillEffectsHelper final : public engine::Implements<> {
public:
    SkillEffectsHelper(items::Items& itemsDb, stations::Stations& stations, EffectsData& effectsData, IHealth& health);

    static bool IsItemInGroup(const std::string& group, const std::string& item);          // "Pickaxe", "Spear", "Axe"
    static bool IsRecipeInStation(const std::string& station, const std::string& recipe);  // also "Grow", "Food"

    void ChangeClothEffects(float coef);
    void ChangeArmor() {}  // whoever needs the armour adds it up anew
    void ChangeMaxHP();

private:
    using Uids = std::vector<std::string>;
    void SetLists();
    Uids GetItemsInGroup(items::ThingGroup group) const;
    Uids GetStationRecipes(const std::string& station) const;
    Uids GetListRecipesForFood() const;

    items::Items& _itemsDb;
    stations::Stations& _stations;
    EffectsData& _effectsData;
    IHealth& _health;
};

}  // namespace player
