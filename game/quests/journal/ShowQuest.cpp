#include "game/quests/journal/ShowQuest.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/items/descriptions/EncyclopediaWindowValue.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ModernQuest.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {
class CraftMainWindowManager;
}
namespace items {
class EncyclopediaWindowManager;
}

namespace quests {
namespace {

// "craft.item.Rope" is about a rope.
std::string Target(const FullInfoQuest& quest) {
    const Condition* step = quest.CurrentCondition();
    const std::vector<std::string> parts = step ? engine::Split(step->Event, ".") : std::vector<std::string>();
    return parts.size() > 2 ? parts[2] : "";
}

}  // namespace

class ModernQuestsZarrowJournalManager;

bool ShowQuest::IsButtonShowForQuest(const FullInfoQuest& quest) const {
    using enum ModernQuestType;
    const ModernQuestType type = quest.DbValue->Type;
    return (type == Gathering || type == Builder || type == MasterResources) && _items.Contains(Target(quest));
}
void ShowQuest::OnShow(const FullInfoQuest& quest) {
    if (!IsButtonShowForQuest(quest)) return;
    const std::string target = Target(quest);
    if (quest.DbValue->Type == ModernQuestType::Builder) {
        _windows.Close<ModernQuestsZarrowJournalManager>();
        _recipes.TrySelectRecipeByResult(target);
        return _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({.Recipe = target});
    }
    using enum items::EncyclopediaBookMarksType;
    _windows.Window<items::EncyclopediaWindowManager, items::EncyclopediaWindowValue>().Fire(
        {.Type = quest.DbValue->Type == ModernQuestType::MasterResources ? WhereCraft : Main,
         .Item = _items.Get(target)});
}

}  // namespace quests

SERVICE(quests::ShowQuest)
