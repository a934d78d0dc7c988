#include "game/worldmap/base/EnterPlaceActivity.h"

#include "engine/container/Service.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/Caster.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/loot/treasures/TreasuresMainWindowManager.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

#include <utility>

namespace worldmap {

using Places = BaseBuildingEnterPlacesManager;

bool EnterPlaceActivity::Check() {
    const auto* seen = _caster.Cast<BaseBuildingMarker>(Reach, {"BaseBuilding"});
    const bool looks = seen;
    if (!seen) seen = _caster.Around<BaseBuildingMarker>({"BaseBuilding"});
    for (const std::string& uid : {seen ? seen->Uid : std::string(), _places.CurrentEnterPlace()}) {
        const BaseBuildingEnterPlaceState offers =
            Places::IsSanctuary(uid) ? BaseBuildingEnterPlaceState::WorkNow : _checker.GetCurrentState(uid);
        if (offers == BaseBuildingEnterPlaceState::NoInteraction) continue;
        if (!looks && _before.Thing(true)) return false;  // he merely stands there, and means what glows before him
        const bool isOther = std::exchange(_building, uid) != uid;
        if (std::exchange(_offers, offers) != offers || isOther) _specialRefresh.Fire();  // it has another word
        return true;
    }
    return false;
}
// In a ruin nobody sees anything to use, nor what it was. What stands has its name: he may be in it, and look at bare sand.
std::string EnterPlaceActivity::ActionTextForAim() const {
    if (_offers == BaseBuildingEnterPlaceState::CanRepair) return "Act.Mend." + _building;
    if (_offers == BaseBuildingEnterPlaceState::Trash) return "Act.Clear";
    return Places::IsSanctuary(_building) ? "Act.Use" : _building + ".Name";
}
bool EnterPlaceActivity::Act(items::Cell*) { return OpenBuilding(_building); }

bool EnterPlaceActivity::OpenBuilding(const std::string& uid) {
    const auto open = [this, uid] { _buildings.OpenBuilding(uid, _checker.GetCurrentState(uid)); };
    if (Places::IsSanctuary(uid)) return _sanctuary->LookIn(), true;
    if (uid.starts_with("Trash")) return _arms->ShowPickUpAction({this, open});  // unless his hands are full already
    open();
    return true;
}

}  // namespace worldmap

SERVICE(worldmap::EnterPlaceActivity)
