#include "game/world/flight/FlyButtonManager.h"

#include "engine/container/Service.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/items/storage/IStorage.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/TurnSwitcher.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/OpenGlobalMapSignal.h"

namespace app {
class DownloadProgressWindowManager;
}

namespace world {

using Place = MapLocationManager;

FlyButtonManager::FlyButtonManager(FlyButtonManagerNeeds needs)
    : FlyButtonManagerNeeds(needs), _downloadProgress(_windows.Window<app::DownloadProgressWindowManager>()) {
    _replaceSignals.InitReplace.Listen(this, [this] { _buildingNow = true; });
    _replaceSignals.CraftBuilding.Listen(this, [this] { _buildingNow = true; });
    _replaceSignals.ResetReplace.Listen(this, [this] { _buildingNow = false; });
    _assetsLoadingDone.Listen(this, [] { app::AssetsBundlesState::IsLoaded = true; });
    _turnSwitcher.Listen(this, [this](TypeSwitchers type) {
        if (type == TypeSwitchers::Burner) Click();
    });
}

void FlyButtonManager::Click() {
    if (!app::AssetsBundlesState::IsLoaded) return _downloadProgress.Fire();
    if (IsBlocked()) return;
    if (Place::IsBaseNow)
        _openGlobalMap.Fire();
    else if (!Place::IsStartLoc)
        FlyManager::SetIsFly(!FlyManager::IsFly());
    _statisticsAdd.Fire("fly.switcher.click", 1);
}

bool FlyButtonManager::IsPlayerOutRaft() const { return _movement && _movement->IsOutRaftNow(); }
bool FlyButtonManager::IsBlocked() const {
    using app::EMechanic;
    const bool needsFuel = !Place::IsBaseNow && !Place::IsStartLoc && !Place::IsLimbNow;
    return app::BlockMechanicsService::IsBlocked(FlyManager::IsFly() ? EMechanic::RaftLanding
                                                                     : EMechanic::RaftTakeOff) ||
           (needsFuel && FlyManager::IsFuelEnd) || IsPlayerOutRaft() || _buildingNow;
}
bool FlyButtonManager::IsNotWithAlertConditions() const {
    return IsPlayerOutRaft() || (_buildingNow && Place::IsBaseNow);
}

const char* WhyNoFire(const stations::BurnerManager& burner) {
    if (burner.Fuel)
        for (const items::Cell& cell : burner.Fuel->Cells())
            if (!cell.IsEmpty()) return "Burner.No.Fire";
    return "Burner.No.Fuel";
}

}  // namespace world

SERVICE(world::FlyButtonManager)
