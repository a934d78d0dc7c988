#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"
#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"

#include <algorithm>

namespace worldmap {

using State = BaseBuildingEnterPlaceState;

BaseBuildingEnterPlacesManager::BaseBuildingEnterPlacesManager(BaseBuildingEnterPlacesManagerNeeds needs)
    : BaseBuildingEnterPlacesManagerNeeds(needs) {
    _placeActivate.Listen(this, &BaseBuildingEnterPlacesManager::Enter);
    _placeDeactivate.Listen(this, &BaseBuildingEnterPlacesManager::Leave);
    _locationDestroyed.Listen(this, [this](const std::string&) { Leave(); });
    _needRefresh.Listen(this, [this](const std::string& uid, bool) { Refresh(uid); });
}

void BaseBuildingEnterPlacesManager::InitPlaces(engine::SceneObject& root) {
    const auto there = root.GetAllBelow<BaseBuildingEnterPlaceComponent>();
    std::erase_if(_places, [&](const auto& each) { return !each || std::ranges::count(there, each.Get()); });
    _places.insert(_places.end(), there.begin(), there.end());
    for (const BaseBuildingEnterPlaceComponent* each : there) Refresh(each->Uid());
}

void BaseBuildingEnterPlacesManager::Enter(const std::string& place, State state) {
    if (engine::Contains(place, "Sanctuary")) return;
    _currentEnterPlace = place;
    _currentEnterPlaceState = state;
    if (state == State::NoInteraction) return Leave();
    _statisticsAdd.Fire("enter.place." + place, 1);
}
void BaseBuildingEnterPlacesManager::Leave() {
    _currentEnterPlace.clear();
    _statisticsAdd.Fire("exit.place", 1);
}

void BaseBuildingEnterPlacesManager::Refresh(const std::string& uid) {
    const auto found = std::ranges::find_if(_places, [&](const auto& each) { return each && each->Uid() == uid; });
    if (found == _places.end()) return;
    const engine::Ref<BaseBuildingEnterPlaceComponent> place = *found;
    const State state = _checker.GetCurrentState(uid);
    if (uid == _currentEnterPlace) {
        _currentEnterPlaceState = state;
        if (state == State::NoInteraction || !place->HasPlayer()) Leave();
    }
    place->SetState(state);
}

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingEnterPlacesManager)
