#include "game/worldmap/base/BaseBuildingsEnterPlacesChecker.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/IEnterPlaceEnableCondition.h"
#include "game/worldmap/base/StationsInBuildingsManager.h"

#include <algorithm>

namespace worldmap {

BaseBuildingsEnterPlacesChecker::BaseBuildingsEnterPlacesChecker(BaseBuildingsEnterPlacesCheckerNeeds needs)
    : BaseBuildingsEnterPlacesCheckerNeeds(std::move(needs)) {
    _locationDestroyed.Listen(this, [this](const std::string& location) {
        if (location == BaseBuildingsData::LOCATION) _stationsForRefresh.clear();
    });
}

BaseBuildingEnterPlaceState BaseBuildingsEnterPlacesChecker::GetCurrentState(const std::string& uid) {
    using enum BaseBuildingEnterPlaceState;
    using Type = BaseBuildingType;
    const BaseBuildingValue* row = _data.GetWithoutError(uid);
    const int level = _saver.GetLook(uid);
    if (!row || level < 0) return NoInteraction;
    for (const IEnterPlaceEnableCondition* each : _enableConditions)
        if (std::ranges::count(each->Uid(), uid) && !each->IsEnable(level)) return NoInteraction;
    if (row->Type == Type::Trash) return BaseBuildingEnterPlaceState::Trash;
    const bool isUpgraded =
        row->Type == Type::LandingZone || row->Type == Type::WatchTower || row->Type == Type::Interior;
    if (isUpgraded && level >= row->MaxLevel) return NoInteraction;
    if (level == 0) return CanRepair;
    if (isUpgraded) return CanUpgrade;
    if (row->Type == Type::House) return NoInteraction;
    if (!std::ranges::count(_stationsForRefresh, uid)) _stationsForRefresh.push_back(uid);
    return _stations.GetStationStatus(*row);
}

void BaseBuildingsEnterPlacesChecker::Tick() {
    if (_stationsForRefresh.empty() || _clock.Game() < _refreshTime) return;
    _refreshTime = _clock.Game() + 1;
    if (!*world::MapLocationManager::IsBaseNow) return;
    for (const std::string& uid : std::vector(_stationsForRefresh)) _needRefresh.Fire(uid, false);
}

}  // namespace worldmap

SERVICE(worldmap::BaseBuildingsEnterPlacesChecker)
