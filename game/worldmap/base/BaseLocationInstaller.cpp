#include "engine/scene/Installer.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

namespace worldmap {

class BaseBuildingMarkersManager;
class BaseBuildingsData;
class BaseBuildingsManager;
class BaseBuildingsSaver;
class StationUpgradeConditionsSaver;

class BaseLocationInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Declare<BaseBuildingEnterPlaceActivate, BaseBuildingEnterPlaceDeactivate, NeedRefreshEnterPlace,
                NeedRefreshBaseBuildingsState, AddLevelBaseBuilding, RestoreBaseBuilding, OpenStationInBuilding>();
        Bind<BaseBuildingsData>();
        Bind<BaseBuildingsSaver>();
        Bind<BaseBuildingsManager>();
        Bind<BaseBuildingMarkersManager>().AtStart();
        Bind<StationUpgradeConditionsSaver>();
    }
};

// The menu mends old saves, which tell of the yard, too.
class BaseSaversInstaller final : public engine::Installer {
public:
    void InstallBindings() override {
        Bind<BaseBuildingsData>();
        Bind<BaseBuildingsSaver>();
        Bind<StationUpgradeConditionsSaver>();
    }
};

}  // namespace worldmap

INSTALLER_OF("Game", worldmap::BaseLocationInstaller)
INSTALLER_OF("Map", worldmap::BaseSaversInstaller)
