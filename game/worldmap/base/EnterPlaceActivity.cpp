#include "game/worldmap/base/EnterPlaceActivity.h"

#include "engine/container/Service.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

bool EnterPlaceActivity::Check() {
    constexpr float reach = 4;
    const auto* seen = _caster.Cast<BaseBuildingMarker>(reach, {"BaseBuilding"});
    if (!seen) seen = _caster.Around<BaseBuildingMarker>({"BaseBuilding"});
    for (const std::string& uid : {seen ? seen->Uid : std::string(), _places.CurrentEnterPlace()})
        if (_checker.GetCurrentState(uid) != BaseBuildingEnterPlaceState::NoInteraction) return _building = uid, true;
    return false;
}
bool EnterPlaceActivity::Act(items::Cell*) { return OpenBuilding(_building); }

bool EnterPlaceActivity::OpenBuilding(const std::string& uid) {
    const auto open = [this, uid] { _buildings.OpenBuilding(uid, _checker.GetCurrentState(uid)); };
    if (uid.starts_with("Trash")) return _arms->ShowPickUpAction({this, open});  // unless his hands are full already
    open();
    return true;
}

}  // namespace worldmap

SERVICE(worldmap::EnterPlaceActivity)
