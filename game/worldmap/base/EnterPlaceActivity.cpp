#include "game/worldmap/base/EnterPlaceActivity.h"

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace loot {
class TreasuresMainWindowManager;
}

namespace worldmap {

bool EnterPlaceActivity::Check() {
    return !_places.CurrentEnterPlace().empty() &&
           _places.CurrentEnterPlaceState() != BaseBuildingEnterPlaceState::NoInteraction;
}
bool EnterPlaceActivity::Act(items::Cell*) {
    return Check() && OpenBuilding(std::string(_places.CurrentEnterPlace()), _places.CurrentEnterPlaceState());
}

bool EnterPlaceActivity::OpenBuilding(const std::string& place, BaseBuildingEnterPlaceState state) {
    if (place == "Sanctuary.Enter") return _windows.Window<loot::TreasuresMainWindowManager>().Fire(), true;
    const auto open = [this, place, state] { _buildings.OpenBuilding(place, state); };
    if (place.starts_with("Trash")) return _arms->ShowPickUpAction({this, open});  // unless his hands are full already
    open();
    return true;
}

}  // namespace worldmap

SERVICE(worldmap::EnterPlaceActivity)
