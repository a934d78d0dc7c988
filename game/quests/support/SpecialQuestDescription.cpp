#include "game/quests/support/SpecialQuestDescription.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/items/table/Recipe.h"
#include "game/quests/windows/QuestDescriptionWindowManager.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace quests {

bool SpecialQuestDescription::ShowNow(const items::Recipe& recipe, bool stayWindowInSequence) {
    std::vector<items::ItemForAdd> items;
    for (const items::Ingredient& each : recipe.Ingredients())
        if (each.Item && each.Amount > 0) items.push_back({.Uid = each.Thing.Uid, .Quantity = each.Amount});
    return ShowNow(recipe.Icon, std::move(items), stayWindowInSequence);
}

bool SpecialQuestDescription::ShowNow(const std::string& icon, std::vector<items::ItemForAdd> items,
                                      bool stayWindowInSequence) {
    const items::StackContainer& things = _things.GetLargeBackpackWithChests();
    for (items::ItemForAdd& each : items) {
        each.Quantity -= things.Count(each.Uid);
        if (const items::Item* row = _table.Get(each.Uid)) each.Icon = row->Icon;
    }
    std::erase_if(items, [](const items::ItemForAdd& each) { return each.Quantity < 1; });
    if (items.empty()) return false;
    const QuestDescriptionValue value{.Type = QuestDescriptionType::BuildStation,
                                      .Items = std::move(items),
                                      .Icon = icon,
                                      .OnInterfaceCanvas = !stayWindowInSequence};
    if (stayWindowInSequence)
        _sequencer.AddInQueue<QuestDescriptionWindowManager>(value);
    else
        _windows.Window<QuestDescriptionWindowManager, QuestDescriptionValue>().Fire(value);
    return true;
}

}  // namespace quests

SERVICE(quests::SpecialQuestDescription)
