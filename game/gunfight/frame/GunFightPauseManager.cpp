#include "game/gunfight/frame/GunFightPauseManager.h"

#include "engine/container/Service.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"

namespace gunfight {

void GunFightPauseManager::Show() {
    _pause.Fire(true);
    PauseManager::Show();
}
menus::SettingsActions GunFightPauseManager::Actions() {
    menus::SettingsActions actions = PauseManager::Actions();
    actions.OnMainMenu = {this, [this] { OnMainMenu("LeaveTale"); }};
    return actions;
}

}  // namespace gunfight

SERVICE(gunfight::GunFightPauseManager)
TRAIT(gunfight::GunFightPauseManager, ui::RequiredPauseSettings())
