#include "engine/scene/Transform.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/places/TerrainQualitySetter.h"
#include "game/world/places/TimerExitToMapPanelManager.h"

namespace enemies {
class EnemyTargetsRandomPointsGenerator;
class MapLocationEnemySpawner;
class MapLocationKilledEnemiesSaver;
}  // namespace enemies
namespace loot {
class MapLocationResourcesManager;
class MapLocationResourcesSaver;
class MapLocationTimeRespawnSaver;
}  // namespace loot
namespace worldmap {
class BaseLocationManager;
class BiomeManager;
}  // namespace worldmap

namespace world {

class ActiveSceneSetter;
class AirshipEncounterStartPlaceManager;
class AutoLadderManager;
class DefaultStartPlaceManager;
class FlyingLimboStartPlaceManager;
class FlySaver;
class FogLocationSettingSetter;
class GlobalMapButtonConditionVisible;
class LightService;
class LightSwitcher;
class LocationApplySettingService;
class LocationLightSetter;
class LocationRootSwitchService;
class LocationSettingDataService;
class LocationSettings;
class MapLocationLaddersManager;
class MapLocationManager;
class MapLocationsPositionManager;
class MapLocationsProhibitedPlacesManager;
class RaftLocationSetter;
class TerrainQualityData;
class TimerExitToMapPanelView;

class MapLocationsInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<MapLocationLoad, MapLocationCreated, MapLocationUnload, MapLocationDestroyed, SetRaftToStartPlace>();
        Bind<MapLocationManager>().AtStart();
        Bind<MapLocationsPositionManager>();
        Bind<FlySaver>();
        Bind<enemies::MapLocationEnemySpawner>().AtStart();
        Bind<enemies::EnemyTargetsRandomPointsGenerator>();
        Bind<worldmap::BaseLocationManager>().AtStart();
        Bind<worldmap::BiomeManager>();
        Bind<GlobalMapButtonConditionVisible>();
        Bind<loot::MapLocationResourcesManager>();
        Bind<loot::MapLocationResourcesSaver>();
        Bind<loot::MapLocationTimeRespawnSaver>();
        Bind<enemies::MapLocationKilledEnemiesSaver>();
        Bind<TerrainQualityData>();
        Bind<TerrainQualitySetter>();
        Bind<MapLocationLaddersManager>();
        Bind<AutoLadderManager>();
        Bind<MapLocationsProhibitedPlacesManager>();
        Bind<LocationRootSwitchService>();
        BindInScene<LightSwitcher>().For<LightService>();
        Bind<LightService>();

        Bind<DefaultStartPlaceManager>();
        Bind<FlyingLimboStartPlaceManager>();
        Bind<AirshipEncounterStartPlaceManager>();

        Bind<LocationSettings>();
        Bind<LocationSettingDataService>();
        Bind<LocationApplySettingService>();
        Bind<FogLocationSettingSetter>();  // these act in this order
        Bind<RaftLocationSetter>();
        Bind<ActiveSceneSetter>();
        Bind<LocationLightSetter>();
    }
};

class TimerExitToMapInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Bind<TimerExitToMapPanelManager>();
        BindWindow<TimerExitToMapPanelView>("TimerExitToMapWindow");
    }
};

}  // namespace world

COMPONENT(world::LocationEnterPlace)
INSTALLER_OF("Game", world::MapLocationsInstaller)
INSTALLER_OF("Game", world::TimerExitToMapInstaller)
