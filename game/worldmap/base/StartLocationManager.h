#pragma once
// The raft that lies in pieces in the first place. Quests open the place before it, and its lock mends it.

#include "engine/container/Container.h"
#include "game/worldmap/base/BaseBuildingComponent.h"

#include <string>

namespace app {
struct StatisticsHappened;
}
namespace engine {
class Later;
}
namespace framework {
struct IDataService;
}
namespace markers {
class SceneMarkerSystem;
}
namespace world {
class SwitcherWithChangeMaterials;
struct MapLocationCreated;
}  // namespace world

namespace worldmap {

class BaseBuildingEnterPlaceComponent;
class BaseBuildingsUpgradeAnimationManager;
enum class BaseBuildingEnterPlaceState;
struct BaseBuildingEnterPlaceDeactivate;

class DestroyedRaftBuildingComponent final : public BaseBuildingComponent {
public:
    FIELDS_AFTER(BaseBuildingComponent, burnerSwitcher, ForMarker)
    engine::Ref<world::SwitcherWithChangeMaterials> burnerSwitcher;
    engine::Ref<engine::SceneObject> ForMarker;  // takes the taps, and is outlined
};

struct StartLocationManagerNeeds {
    using FromContainer = void;
    BaseBuildingsUpgradeAnimationManager& _upgradeAnimationManager;
    markers::SceneMarkerSystem& _sceneMarkerSystem;
    framework::IDataService& _dataService;
    engine::Later& _later;
    app::StatisticsHappened& _happened;
    BaseBuildingEnterPlaceDeactivate& _placeDeactivate;
    world::MapLocationCreated& _locationCreated;
};

class StartLocationManager final : public engine::Implements<>, StartLocationManagerNeeds {
public:
    static constexpr const char *SAVE_KEY = "destroyedRaft", *BUILDING_UID = "DestroyedRaft";

    explicit StartLocationManager(StartLocationManagerNeeds needs);
    // What the wreck offers. It winks only while that is anything.
    void SetPlaceState(BaseBuildingEnterPlaceState state);

private:
    void Init(engine::SceneObject& root);
    void Repair();

    engine::Ref<BaseBuildingEnterPlaceComponent> _place;
    engine::Ref<DestroyedRaftBuildingComponent> _building;
};

}  // namespace worldmap
