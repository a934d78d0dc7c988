#include "game/menus/settings/SurvivalPauseManager.h"

#include "engine/container/Service.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/SaveFlags.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/world/music/AudioListenerHelper.h"

namespace menus {

void SurvivalPauseManager::Show() {
    _resetReplace.Fire();
    _audioListener.TargetVolume = 0;
    PauseManager::Show();
}
void SurvivalPauseManager::Hide(engine::Callback<> onComplete) {
    _audioListener.TargetVolume = 1;
    PauseManager::Hide(std::move(onComplete));
}
void SurvivalPauseManager::OnVolume() { _audioListener.TargetVolume = 1; }  // he wants to hear what he does

SettingsActions SurvivalPauseManager::Actions() {
    using app::BlockMechanicsService, app::EMechanic;
    SettingsActions actions = PauseManager::Actions();
    const char* question = app::SaveFlags::SandboxEnabled ? "LeaveSandbox" : "MainMenu";
    if (!BlockMechanicsService::IsBlocked(EMechanic::MainMenu))
        actions.OnMainMenu = {this, [this, question] { OnMainMenu(question); }};
    if (!BlockMechanicsService::IsBlocked(EMechanic::NewGame))
        actions.OnNewGame = {this, [this] { _survivalTransitions.NewGame.Fire(); }};
    return actions;
}

// A look at the menu is no return after days.
void SurvivalPauseManager::OnGoMainMenu() {
    if (!app::SaveFlags::SandboxEnabled) app::SaveFlags::IsContinue = true;
    PauseManager::OnGoMainMenu();
}

}  // namespace menus

SERVICE(menus::SurvivalPauseManagerTransitions)
SERVICE(menus::SurvivalPauseManager)
TRAIT(menus::SurvivalPauseManager, ui::RequiredPauseSettings())
