#include "game/quests/journal/ShowQuest.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/time/Later.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/items/descriptions/EncyclopediaWindowValue.h"
#include "game/items/table/Items.h"
#include "game/quests/core/ModernQuest.h"
#include "game/ui/highlight/CollectorButtons.h"
#include "game/ui/highlight/InteractableComponent.h"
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
    if (quest.DbValue->Type == ModernQuestType::Builder) return ShowRecipe(target);
    using enum items::EncyclopediaBookMarksType;
    _windows.Window<items::EncyclopediaWindowManager, items::EncyclopediaWindowValue>().Fire(
        {.Type = quest.DbValue->Type == ModernQuestType::MasterResources ? WhereCraft : Main,
         .Item = _items.Get(target)});
}

void ShowQuest::ShowRecipe(const std::string& item) {
    constexpr double opening = 0.4;  // seconds
    _windows.Close<ModernQuestsZarrowJournalManager>();
    const craft::RecipeModel* recipe = _recipes.TrySelectRecipeByResult(item);
    _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({.Recipe = item});
    _flashing.Cancel();
    if (!recipe || !_highlights) return;
    _flashing = _later.In(
        this, opening, [this, element = "Craft_" + recipe->Uid] { Flash(element); }, engine::Timing::Real);
}
// A hand points at the element for a while, unless a guide has the hand.
void ShowQuest::Flash(const std::string& element) {
    chains::InteractableSelecter& hand = _highlights->Selecter();
    ui::InteractableComponent* recipe = ui::CollectorButtons::Get(element);
    if (!recipe || hand.Element()) return;
    const auto stop = [this, &hand] { hand.Deselect(*this); };
    hand.Select(*this, {.Element = recipe, .OnPress = {this, [stop](const std::string&) { stop(); }}});
    _flashing = _later.In(this, _settings.TimeFlashSelectedItemInShowQuest, stop, engine::Timing::Real);
}

}  // namespace quests

SERVICE(quests::ShowQuest)
