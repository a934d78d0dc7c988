#include "game/player/skills/SkillEffectsHelper.h"

#include "engine/container/Service.h"
#include "engine/core/Global.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/IHealth.h"
#include "game/stations/model/Stations.h"

#include <algorithm>
#include <map>

namespace player {
namespace {

using Lists = std::map<std::string, std::vector<std::string>>;
engine::Global<Lists> groups, recipes;

template <class List, class T>
bool Has(const List& list, const T& value) {
    return std::find(list.begin(), list.end(), value) != list.end();
}
bool Has(const Lists& lists, const std::string& name, const std::string& uid) {
    const auto found = lists.find(name);
    return found != lists.end() && Has(found->second, uid);
}
void AddOnce(std::vector<std::string>& list, const std::string& uid) {
    if (!Has(list, uid)) list.push_back(uid);
}

}  // namespace

SkillEffectsHelper::SkillEffectsHelper(items::Items& itemsDb, stations::Stations& stations, EffectsData& effectsData,
                                       IHealth& health)
    : _itemsDb(itemsDb), _stations(stations), _effectsData(effectsData), _health(health) {
    SetLists();
}

bool SkillEffectsHelper::IsItemInGroup(const std::string& group, const std::string& item) {
    return Has(*groups, group, item);
}
bool SkillEffectsHelper::IsRecipeInStation(const std::string& station, const std::string& recipe) {
    return Has(*recipes, station, recipe);
}

void SkillEffectsHelper::SetLists() {
    groups = Lists{{"Pickaxe", GetItemsInGroup(items::ThingGroup::Pickaxe)},
                   {"Spear", GetItemsInGroup(items::ThingGroup::Spear)},
                   {"Axe", GetItemsInGroup(items::ThingGroup::Axe)}};
    recipes = Lists{{"Workshop", GetStationRecipes("Workshop")},
                    {"Armory", GetStationRecipes("Armory")},
                    {"Blacksmith", GetStationRecipes("Blacksmith")},
                    {"Grow", GetStationRecipes("Greenhouse")},
                    {"Food", GetListRecipesForFood()}};
}
SkillEffectsHelper::Uids SkillEffectsHelper::GetItemsInGroup(items::ThingGroup group) const {
    Uids uids;
    for (const items::Item& item : _itemsDb.List)
        if (item.Group == group) uids.push_back(item.Uid.Uid);
    return uids;
}
SkillEffectsHelper::Uids SkillEffectsHelper::GetStationRecipes(const std::string& station) const {
    Uids uids;
    if (const stations::Station* found = _stations.Find(station))
        for (const stations::StationRecipe& recipe : found->Recipes) uids.push_back(recipe.Uid);
    return uids;
}
SkillEffectsHelper::Uids SkillEffectsHelper::GetListRecipesForFood() const {
    Uids uids;
    for (const items::Item& item : _itemsDb.List)
        if (item.Group == items::ThingGroup::Food)
            if (const stations::StationRecipe* recipe = _stations.GetRecipeWithResult(item.Uid.Uid))
                AddOnce(uids, recipe->Uid);
    return uids;
}

void SkillEffectsHelper::ChangeClothEffects(float coef) {
    using enum items::ThingClass;
    for (const items::Item& item : _itemsDb.List)
        if (Has(std::initializer_list{Hat, Cape, Pants, Boots}, item.Kind))
            _effectsData.ChangeAllEffectOnCoef(item.Uid.Uid, coef);
}
void SkillEffectsHelper::ChangeMaxHP() { _health.RefreshMax(); }

}  // namespace player

SERVICE(player::SkillEffectsHelper)
