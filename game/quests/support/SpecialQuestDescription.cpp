#include "game/quests/support/SpecialQuestDescription.h"

#include "engine/container/Service.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/items/table/Recipe.h"
#include "game/quests/windows/QuestDescriptionWindowManager.h"
#include "game/ui/windows/WindowsOpenSequencer.h"

#include <algorithm>

namespace quests {

void SpecialQuestDescription::Show(const items::Recipe& recipe) {
    std::vector<items::ItemForAdd> items;
    for (const items::Ingredient& each : recipe.Ingredients())
        if (each.Item && each.Amount > 0) items.push_back({.Uid = each.Thing.Uid, .Quantity = each.Amount});
    Show(recipe.Icon, std::move(items));
}
void SpecialQuestDescription::Show(const std::string& icon, std::vector<items::ItemForAdd> items) {
    _sequencer.AddSoon([this, icon, items = std::move(items)](bool isInTime) {
        if (isInTime) Open(icon, items);
    });
}

// Counts what quests and stations count: what he has on him.
void SpecialQuestDescription::Open(const std::string& icon, std::vector<items::ItemForAdd> items) {
    for (items::ItemForAdd& each : items) {
        each.Quantity -= _things.GetForWork().Count(each.Uid);
        if (const items::Item* row = _table.Get(each.Uid)) each.Icon = row->Icon;
    }
    std::erase_if(items, [](const items::ItemForAdd& each) { return each.Quantity < 1; });
    if (items.empty()) return;
    _windows.Window<QuestDescriptionWindowManager, QuestDescriptionValue>().Fire(
        {.Type = QuestDescriptionType::BuildStation, .Items = std::move(items), .Icon = icon});
}

}  // namespace quests

SERVICE(quests::SpecialQuestDescription)
