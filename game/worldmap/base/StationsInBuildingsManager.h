#pragma once
#include "engine/container/Container.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace stations {
class ExtractorManager;
class StationManager;
struct ISequenceStationManager;
}  // namespace stations

namespace worldmap {

class BaseBuildingsData;
struct BaseBuildingValue;
struct OpenStationInBuilding;

// A building may hold a station or an extractor. They live on while the player is elsewhere.
class StationsInBuildingsManager final : public engine::Implements<> {
public:
    StationsInBuildingsManager(BaseBuildingsData& data, stations::StationManager& stations,
                               stations::ExtractorManager& extractors, stations::ISequenceStationManager& queue,
                               OpenStationInBuilding& open)
        : _data(data), _stations(stations), _extractors(extractors), _queue(queue), _open(open) {}
    void Init(const std::string& location, const IBaseBuildingsManager::ComponentList& components);
    static std::string GetUnique(const std::string& uid) { return "static.building." + uid; }
    void Open(const std::string& uid);
    BaseBuildingEnterPlaceState GetStationStatus(const BaseBuildingValue& building);

private:
    BaseBuildingsData& _data;
    stations::StationManager& _stations;
    stations::ExtractorManager& _extractors;
    stations::ISequenceStationManager& _queue;
    OpenStationInBuilding& _open;
};

}  // namespace worldmap
