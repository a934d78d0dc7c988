#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/stations/model/Station.h"

namespace worldmap {
class BaseBuildingsSaver;
struct NeedRefreshEnterPlace;
}  // namespace worldmap

namespace stations {

class StationManager;
class Stations;

// Collects what the yard's buildings have brought with their levels beside recipes. Nobody asks for it yet.
class StationBonusesManager final : public engine::Implements<> {
public:
    static inline engine::Global<std::vector<StationBonus>> Bonuses{{}, engine::Renew::WithScene};

    StationBonusesManager(worldmap::BaseBuildingsSaver& saver, Stations& stations, StationManager& stationManager,
                          worldmap::NeedRefreshEnterPlace& refreshEnterPlace);
    void AllRefresh();
    void Refresh(const std::string& station);
    int GetStationLevel(const std::string& uid) const;  // of a building of the yard, or a station

private:
    worldmap::BaseBuildingsSaver& _saver;
    Stations& _stations;
    StationManager& _stationManager;
};

}  // namespace stations
