#include "game/app/save/BlockMechanicsService.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/actions/hud/UITouchpad.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/controls/UIStick.h"
#include "game/world/recall/RecallButtonManager.h"
#include "game/world/zones/GlobalMapButtonConditionVisible.h"
#include "game/worldmap/map/MapManager.h"

namespace app {

engine::Global<EMechanic> BlockMechanicsService::_unblockedMechanics{EMechanic::Nothing};
engine::Global<EMechanic> BlockMechanicsService::_blockedForNow{EMechanic::Nothing};

BlockMechanicsService::BlockMechanicsService(framework::IDataService& dataService,
                                             actions::UIHudControlsPanel* hudControlsPanel,
                                             worldmap::MapManager& mapManager,
                                             world::RecallButtonManager& recallButtonManager,
                                             world::GlobalMapButtonConditionVisible& globalMapButtonConditionVisible)
    : _dataService(dataService),
      _hudControlsPanel(hudControlsPanel),
      _mapManager(mapManager),
      _recallButtonManager(recallButtonManager),
      _globalMapButtonConditionVisible(globalMapButtonConditionVisible) {
    _unblockedMechanics = _dataService.GetObject(SAVE_KEY, EMechanic::Nothing);
    _blockedForNow = EMechanic::Nothing;
    Save();
}

// In the sandbox he builds, walks and flies. Nothing hurts, calls or sells.
constexpr EMechanic openInSandbox = EMechanic::Move | EMechanic::Look | EMechanic::HudButtons |
                                    EMechanic::StationReplace | EMechanic::FallInsurance | EMechanic::GlobalMap |
                                    EMechanic::RaftTakeOff | EMechanic::RaftLanding | EMechanic::ManualRaftFly |
                                    EMechanic::Satellites | EMechanic::MainMenu | EMechanic::NewGame;

bool BlockMechanicsService::IsBlocked(EMechanic mechanic) {
    const EMechanic open = SaveFlags::SandboxEnabled ? openInSandbox : *_unblockedMechanics;
    return !Has(open & ~*_blockedForNow, mechanic);
}
void BlockMechanicsService::Unblock(EMechanic mechanic) {
    *_unblockedMechanics |= mechanic;
    _blockedForNow = *_blockedForNow & ~mechanic;
    Save();
    Refresh();
    RefreshMapButton(mechanic);
}
void BlockMechanicsService::Block(EMechanic mechanic) {
    if (Has(*_unblockedMechanics, mechanic)) {  // also what a scene has closed for itself
        _unblockedMechanics = *_unblockedMechanics & ~mechanic;
        Refresh();
        RefreshMapButton(mechanic);
    }
    Save();
}
void BlockMechanicsService::BlockWithoutSave(EMechanic mechanic) {
    if (IsBlocked(mechanic)) return;
    *_blockedForNow |= mechanic;
    Refresh();
    RefreshMapButton(mechanic);
}
void BlockMechanicsService::Save() { _dataService.SetObject(SAVE_KEY, *_unblockedMechanics); }

void BlockMechanicsService::Refresh() {
    if (_hudControlsPanel) {
        _hudControlsPanel->MoveTouchpad().SetBlock(IsBlocked(EMechanic::Move));
        _hudControlsPanel->LookTouchpad().SetBlock(IsBlocked(EMechanic::Look));
        _hudControlsPanel->SetReplace(!IsBlocked(EMechanic::StationReplace));
    }
    _mapManager.Show(!IsBlocked(EMechanic::Radar));
    _recallButtonManager.RefreshBlock(!IsBlocked(EMechanic::Recall));
}
void BlockMechanicsService::RefreshMapButton(EMechanic changed) {
    if (Has(changed, EMechanic::GlobalMap)) _globalMapButtonConditionVisible.Fire();
}

void ActivationBlockerByMechanic::OnEnable() {
    if (BlockMechanicsService::IsBlocked(_mechanic)) Object().SetActive(false);
}

}  // namespace app

COMPONENT(app::ActivationBlockerByMechanic)
SERVICE(app::BlockMechanicsService)
