#include "engine/container/Service.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/world/zones/ZoneSignals.h"

namespace loot {
class DropGeneratorForPlaces;
class DropGeneratorSaver;
class FreeResData;
class GardenBedMarkerAction;
class GardenbedDrop;
class GardenbedObjectsData;
class MapLocationFreeResourcesCollectListener;
class MapLocationFreeResourcesManager;
class MapLocationFreeResourcesSaver;
class ResDrop;
}  // namespace loot

namespace world {

class AreasMapOpenSystem;
class AreasMapWindow;
class AreasMapWindowManager;
class GhostBuildingsSwitcher;
class GlobalMapOpenCounterState;
class LocationIslandsManager;
class LocationService;
class LocationTravelCostsManager;
class LocationTravelSaver;
class LocationZones;
class LocationZonesManager;
class TravelCostsProgression;

class LocationZonesInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<EnterZone, DownToSurface, UpToRaft, IslandSpawned, TravelCostChanged>();
        Bind<LocationZones>();
        Bind<TravelCostsProgression>();
        Bind<LocationZonesManager>().AtStart();
        Bind<LocationIslandsManager>();
        Bind<LocationTravelCostsManager>();
        Bind<LocationTravelSaver>();
        Bind<GhostBuildingsSwitcher>().AtStart();
    }
};

// Loot and nodes, which lie about in places.
class LocationInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<loot::ResDrop>().AtStart();
        Bind<loot::DropGeneratorForPlaces>();
        Bind<loot::DropGeneratorSaver>();
        Bind<loot::GardenBedMarkerAction>();
        Bind<loot::GardenbedDrop>();
        Bind<loot::GardenbedObjectsData>();
        Bind<loot::FreeResData>();
        Bind<loot::MapLocationFreeResourcesManager>();
        Bind<loot::MapLocationFreeResourcesSaver>();
        Bind<loot::MapLocationFreeResourcesCollectListener>().AtStart();
    }
};

class AreasMapInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<OpenGlobalMapSignal>();
        BindWindow<AreasMapWindow>("AreasMapWindow");
        Bind<AreasMapWindowManager>();
        Bind<AreasMapOpenSystem>().AtStart();
        Bind<LocationService>();
        Bind<GlobalMapOpenCounterState>();
    }
};

}  // namespace world

INSTALLER_OF("Game", world::LocationZonesInstaller)
INSTALLER_OF("Game", world::LocationInstaller)
INSTALLER_OF("Game", world::AreasMapInstaller)
