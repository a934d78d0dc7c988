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
    const items::StackContainer& things = _things.GetLargeBackpackWithChests();
    std::vector<items::ItemForAdd> items;
    bool isMissing = false;
    for (const items::Ingredient& each : recipe.Ingredients()) {
        if (!each.Item || each.Amount < 1) continue;
        items.push_back({.Uid = each.Thing.Uid, .Quantity = std::max(0, each.Amount - things.Count(each.Thing))});
        isMissing |= items.back().Quantity > 0;
    }
    if (isMissing) ShowNow(std::move(items), stayWindowInSequence);
    return isMissing;
}

void SpecialQuestDescription::ShowNow(std::vector<items::ItemForAdd> items, bool stayWindowInSequence) {
    for (items::ItemForAdd& each : items)
        if (const items::Item* row = _table.Get(each.Uid)) each.Icon = row->Icon;
    const QuestDescriptionValue value{.Type = QuestDescriptionType::BuildStation,
                                      .Items = std::move(items),
                                      .OnInterfaceCanvas = !stayWindowInSequence};
    if (stayWindowInSequence)
        _sequencer.AddInQueue<QuestDescriptionWindowManager>(value);
    else
        _windows.Window<QuestDescriptionWindowManager, QuestDescriptionValue>().Fire(value);
}

}  // namespace quests

SERVICE(quests::SpecialQuestDescription)
