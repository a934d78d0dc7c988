#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"
#include "game/craft/stamina/ICraftStaminaManager.h"

#include <map>
#include <string>
#include <vector>

namespace building {
class NewBuildData;
class NewConstructions;
}  // namespace building
namespace engine {
class Transform;
}
namespace markers {
struct InteractiveLongUnlockCompleted;
}

namespace world {

class FlyView;
struct IslandSpawned;
struct LocationInZone;
class LocationTravelSaver;
struct LocationZone;
struct TravelCostChanged;
class TravelCostsProgression;
class UiLocationTeleporterComponent;

struct IslandInstance {
    std::string Location;
    int Uses = 0;  // trips made
    int CurrentCost = 0;
    engine::Ref<UiLocationTeleporterComponent> Component;
    std::vector<std::string> NewBuildUniques;  // of the boxes that keep it free, among the raft's pieces
    std::string Uid;
};

struct LocationIslandsManagerNeeds {
    using FromContainer = void;
    engine::Container& _container;
    FlyView& _raft;
    LocationTravelSaver& _travelSaver;
    craft::ICraftStaminaManager& _stamina;
    TravelCostsProgression& _costs;
    building::NewBuildData& _newBuildData;
    building::NewConstructions& _newConstructions;
    markers::InteractiveLongUnlockCompleted& _longUnlockCompleted;
    IslandSpawned& _islandSpawned;
    TravelCostChanged& _travelCostChanged;
};

// The islets that hang beside the raft, one for each place of the area, with a gate that leads down there.
class LocationIslandsManager final : public engine::Implements<>, LocationIslandsManagerNeeds {
public:
    static constexpr const char* MARKER_FOR_DELETE = "ISLAND_FOR_DELETE";

    explicit LocationIslandsManager(LocationIslandsManagerNeeds needs);
    void SpawnIslands(const LocationZone& zone);
    void ClearIslands();
    const IslandInstance* GetInstance(const std::string& location) const;
    void CountTrip(const std::string& location);                           // saved, and the next one may cost more
    engine::Vector3 GetPosForLocation(const std::string& location) const;  // where he comes back up; needs an islet

private:
    void Spawn(const std::string& zone, const LocationInZone& row);
    void KeepFree(IslandInstance& island, engine::Vector3 position, const std::vector<engine::Bounds>& boxes);
    void JoinIslands() const;  // whoever stands on one walks onto the next
    void ShowPortal(const IslandInstance& island);
    void OnStamina(craft::StaminaGetValue stamina);
    void OnMended(engine::Transform& target);

    std::map<std::string, IslandInstance> _instances;  // by their places
    int _lastStamina = 0;
};

}  // namespace world
