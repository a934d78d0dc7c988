#include "game/assembly/alerts/AlertActions.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/creatures/managers/EnemyFabric.h"

namespace craft {
class CraftMainWindowManager;
}
namespace quests {
class ModernQuestsZarrowJournalManager;
}

namespace assembly {

AlertActions::AlertActions(craft::RecipesState& recipes, app::ScreenStateChange& screenState,
                           ui::WindowsController& windows, creatures::EnemyFabric& enemies, app::PlayerLookAt& lookAt)
    : _recipes(recipes),
      _screenState(screenState),
      _craft(windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>()),
      _journal(windows.Window<quests::ModernQuestsZarrowJournalManager, quests::OpenJournalPanelValue>()),
      _enemies(enemies),
      _lookAt(lookAt) {}

void AlertActions::Act(ui::AlertActionClickType action, const std::string& parameter) {
    if (action == ui::AlertActionClickType::Craft) OpenCraft(parameter);
    if (action == ui::AlertActionClickType::LookAt) LookAt(parameter);
    if (action == ui::AlertActionClickType::OpenJournal && parameter == "Diary")
        _journal.Fire({.Tab = quests::TabNames::Diary});
}

void AlertActions::OpenCraft(const std::string& recipe) {
    if (!_recipes.TrySelectRecipe(recipe)) return;
    _screenState.Fire(actions::ScreenState::Crafting);
    _craft.Fire({.Recipe = recipe});
}

void AlertActions::LookAt(const std::string& enemy) {
    constexpr float Seconds = 0.75f;
    const auto* found = _enemies.GetEnemy(enemy);
    if (const auto* body = found ? found->GetObject() : nullptr) _lookAt.Fire(body->GetTransform().Position(), Seconds);
}

}  // namespace assembly

SERVICE(assembly::AlertActions)
