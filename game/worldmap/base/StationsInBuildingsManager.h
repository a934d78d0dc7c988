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
class BaseBuildingsSaver;
struct BaseBuildingValue;
struct OpenStationInBuilding;

struct StationsInBuildingsManagerNeeds {
    using FromContainer = void;
    BaseBuildingsData& _data;
    BaseBuildingsSaver& _saver;
    stations::StationManager& _stations;
    stations::ExtractorManager& _extractors;
    stations::ISequenceStationManager& _queue;
    OpenStationInBuilding& _open;
};

// A building may hold a station or an extractor. They live on while the player is elsewhere.
class StationsInBuildingsManager final : public engine::Implements<>, StationsInBuildingsManagerNeeds {
public:
    explicit StationsInBuildingsManager(StationsInBuildingsManagerNeeds needs)
        : StationsInBuildingsManagerNeeds(needs) {}
    // Makes what the mended buildings hold, once for each.
    void Init(const std::string& location, const IBaseBuildingsManager::ComponentList& components);
    static std::string GetUnique(const std::string& uid) { return "static.building." + uid; }
    void Open(const std::string& uid);
    BaseBuildingEnterPlaceState GetStationStatus(const BaseBuildingValue& building);
};

}  // namespace worldmap
