#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"

#include "engine/container/Service.h"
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
    // He may be set down in the next place before he leaves the former one.
    _placeDeactivate.Listen(this, [this] {
        const auto* current = Find(_currentEnterPlace);
        if (!current || !current->HasPlayer()) Leave();
    });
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
    _currentEnterPlace = place;
    if (state == State::NoInteraction) return Leave();
    if (!IsSanctuary(place)) _statisticsAdd.Fire("enter.place." + place, 1);
}
void BaseBuildingEnterPlacesManager::Leave() {
    _currentEnterPlace.clear();
    _statisticsAdd.Fire("exit.place", 1);
}

BaseBuildingEnterPlaceComponent* BaseBuildingEnterPlacesManager::Find(const std::string& uid) const {
    const auto found = std::ranges::find_if(_places, [&](const auto& each) { return each && each->Uid() == uid; });
    return found == _places.end() ? nullptr : found->Get();
}
void BaseBuildingEnterPlacesManager::Refresh(const std::string& uid) {
    const engine::Ref<BaseBuildingEnterPlaceComponent> place(Find(uid));
    if (!place) return;
    const State state = _checker.GetCurrentState(uid);
    if (uid == _currentEnterPlace && (state == State::NoInteraction || !place->HasPlayer())) Leave();
    place->SetState(state);
}

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingEnterPlacesManager)
