/*
 * Builds the callback behind the bubble's button: it finds the recipe that yields the thing, then
 * the station that has this recipe.
 */
#include "game/items/bubbles/WhereMade.h"

#include "engine/container/Service.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {
class CraftMainWindowManager;
}

namespace items {

engine::Callback<> WhereMade::Make(const std::string& uid) {
    const stations::StationRecipe* recipe = _stations.GetRecipeWithResult(uid);
    if (!recipe) return {};
    const std::string station = _stations.GetStationUidWithRecipe(recipe->Uid);
    // Station and uid are captured by value, as the callback outlives this call. Whether the
    // player has the station is asked at the tap, not when the bubble is filled.
    return {this, [this, station, uid] {
                if (!_stationManager.FindStations(station).empty()) return _stationManager.Open(station, uid);
                _windows.Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({.Recipe = station});
            }};
}

}  // namespace items

SERVICE(items::WhereMade)
