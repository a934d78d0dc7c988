#include "game/loot/dormant/DublonChestOpenController.h"

#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/loot/pickables/PickableSignals.h"

namespace loot {

void DublonChestOpenController::Initialize() {
    _addSpecialItem.Listen(this, &DublonChestOpenController::OpenDublonContainer);
}
void DublonChestOpenController::LateDispose() { _addSpecialItem.Unlisten(this); }

void DublonChestOpenController::OpenDublonContainer(const std::string& uid) {
    if (uid != "DublonStatic") return;
    _stateChange.Fire(actions::ScreenState::Backpack);
    _dublonChest.Fire();
}

}  // namespace loot
