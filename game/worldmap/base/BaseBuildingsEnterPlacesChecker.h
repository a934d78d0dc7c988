#pragma once
#include "engine/container/Requests.h"

#include <string>
#include <vector>

namespace engine {
class Clock;
}
namespace world {
struct MapLocationDestroyed;
}

namespace worldmap {

class BaseBuildingsData;
class BaseBuildingsSaver;
class StationsInBuildingsManager;
enum class BaseBuildingEnterPlaceState;
struct IEnterPlaceEnableCondition;
struct NeedRefreshEnterPlace;

struct BaseBuildingsEnterPlacesCheckerNeeds {
    using FromContainer = void;
    BaseBuildingsSaver& _saver;
    BaseBuildingsData& _data;
    StationsInBuildingsManager& _stations;
    engine::All<IEnterPlaceEnableCondition> _enableConditions;
    NeedRefreshEnterPlace& _needRefresh;
    world::MapLocationDestroyed& _locationDestroyed;
    engine::Clock& _clock;
};

// Tells what a building offers now. Those whose answer changes by itself, since something cooks there, are looked at
// again every second while the player is in the yard.
class BaseBuildingsEnterPlacesChecker final : public engine::Implements<engine::ITickable>,
                                              BaseBuildingsEnterPlacesCheckerNeeds {
public:
    explicit BaseBuildingsEnterPlacesChecker(BaseBuildingsEnterPlacesCheckerNeeds needs);
    BaseBuildingEnterPlaceState GetCurrentState(const std::string& uid);
    void Tick() override;

private:
    std::vector<std::string> _stationsForRefresh;
    double _refreshTime = 0;
};

}  // namespace worldmap
