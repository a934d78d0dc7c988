#pragma once
#include "game/craft/window/CraftOpenValue.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/ui/alerts/AlertsManager.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
struct PlayerLookAt;
struct ScreenStateChange;
}  // namespace app
namespace craft {
class RecipesState;
}
namespace creatures {
class EnemyFabric;
}

namespace assembly {

// What a tap on an alert's banner does: it leads the player to what the alert is about.
class AlertActions final : public engine::Implements<ui::IAlertActions> {
public:
    AlertActions(craft::RecipesState& recipes, app::ScreenStateChange& screenState, ui::WindowsController& windows,
                 creatures::EnemyFabric& enemies, app::PlayerLookAt& lookAt);
    void Act(ui::AlertActionClickType action, const std::string& parameter) override;

private:
    void OpenCraft(const std::string& recipe);
    void LookAt(const std::string& enemy);
    craft::RecipesState& _recipes;
    app::ScreenStateChange& _screenState;
    const ui::OpenSignal<craft::CraftOpenValue> _craft;
    const ui::OpenSignal<quests::OpenJournalPanelValue> _journal;
    creatures::EnemyFabric& _enemies;
    app::PlayerLookAt& _lookAt;
};

}  // namespace assembly
