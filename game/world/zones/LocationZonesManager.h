#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"

#include <string>
#include <vector>

namespace actions {
class ManAttacher;
class Movement;
}  // namespace actions
namespace app {
class BootstrapSceneState;
struct InteractWithBuilding;
struct StatisticsAdd;
}  // namespace app
namespace loot {
class MapLocationTimeRespawnSaver;
}
namespace markers {
struct InteractiveTeleportUsed;
}

namespace world {

class FlyView;
class LocationIslandsManager;
class LocationTravelCostsManager;
class LocationZones;
class MapLocationManager;
class PlayerPositionOnRaft;
class RecallManager;
struct EnterZone;
struct LocationZone;
struct UpToRaft;

struct LocationZonesManagerNeeds {
    using FromContainer = void;
    LocationZones& _zones;
    LocationIslandsManager& _islands;
    LocationTravelCostsManager& _costs;
    MapLocationManager& _places;
    RecallManager& _recall;
    FlyView& _raft;
    actions::Movement& _player;
    actions::ManAttacher& _manAttacher;
    PlayerPositionOnRaft& _onRaft;
    app::BootstrapSceneState& _saved;
    loot::MapLocationTimeRespawnSaver& _respawn;
    EnterZone& _enterZone;
    UpToRaft& _upToRaft;
    app::InteractWithBuilding& _interactWithBuilding;
    markers::InteractiveTeleportUsed& _interactiveTeleportUsed;
    app::StatisticsAdd& _statisticsAdd;
};

// Brings the player to areas, down to their places, and back up.
class LocationZonesManager final : public engine::Implements<>, LocationZonesManagerNeeds {
public:
    static inline engine::Global<std::string> CurrentZone{"", engine::Renew::WithScene};

    explicit LocationZonesManager(LocationZonesManagerNeeds needs);

private:
    void OnEnterZone(const std::string& zone, const std::string& location, bool toLocation);
    void GoHomeFromNowhere(const std::string& tried);
    void Settle(const LocationZone* zone);
    void Teleport(const std::string& location);
    void GoDown(const std::string& location);
    void OnUpToRaft(const std::string& location);
};

}  // namespace world
