/*
 * Tells the container which signals, services and windows the yard consists of. The "Game"
 * installer binds the full set, while the "Map" one binds only the building data and the two
 * savers.
 */
#include "game/actions/activities/IActivity.h"
#include "game/ui/windows/ViewInstallers.h"
#include "game/worldmap/base/BaseBuildingSignals.h"

namespace world {
class GlobalMapLocationsData;
}

namespace worldmap {

// The bindings below need no more than these names, so the classes' headers aren't included. A
// class bound here is registered in its own source file, as the SERVICE line of EnterPlaceActivity
// shows.
class BaseBuildingEnterPlacesManager;
class BaseBuildingMarkersManager;
class BaseBuildingUpgradeMainWindowManager;
class BaseBuildingUpgradeMainWindowView;
class BaseBuildingsData;
class BaseBuildingsEnterPlacesChecker;
class BaseBuildingsHandlerForRepair;
class BaseBuildingsHandlerForStation;
class BaseBuildingsHandlerForTrash;
class BaseBuildingsHandlerForUpgrade;
class BaseBuildingsManager;
class BaseBuildingsSaver;
class BaseBuildingsUpgradeAnimationManager;
class BaseBuildingsUpgradePanelManager;
class BaseBuildingsUpgradePanelView;
class EnterPlaceActivity;
class LandingZoneFirstInteriorEnableCondition;
class StationUpgradeConditionProhibitManager;
class StationUpgradeConditionProhibitWindowManager;
class StationUpgradeConditionProhibitWindowView;
class StationUpgradeConditionsManager;
class StationUpgradeConditionsSaver;
class StationsInBuildingsManager;
class StatisticsEnterBaseBuilding;
class UpgradeWatchtowerLocationListManager;
class UpgradeWatchtowerLocationListPanel;
class WatchtowerLocationInfoManager;
class WatchtowerLocationInfoPanel;

// Groups its bindings by task: the buildings and their handlers, the ways into them, the windows,
// and the conditions for station upgrades.
class BaseLocationInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        // Signals by which the yard's classes reach each other: BiomeManager, for one, fires
        // RestoreBaseBuilding for the heaps of a level that has just opened.
        Declare<BaseBuildingEnterPlaceActivate, BaseBuildingEnterPlaceDeactivate, NeedRefreshEnterPlace,
                NeedRefreshBaseBuildingsState, AddLevelBaseBuilding, RestoreBaseBuilding, OpenStationInBuilding,
                LocationSelectNow>();
        Bind<BaseBuildingsData>();
        Bind<BaseBuildingsSaver>();
        Bind<BaseBuildingsManager>();
        Bind<StationsInBuildingsManager>();
        Bind<BaseBuildingsHandlerForTrash>();  // the first that serves a state has it
        Bind<BaseBuildingsHandlerForRepair>();
        Bind<BaseBuildingsHandlerForStation>();
        // Stands last of the four, so a state that its Types shared with an earlier handler would
        // go to the earlier one. Moving these lines can change what a building opens.
        Bind<BaseBuildingsHandlerForUpgrade>();
        Bind<StatisticsEnterBaseBuilding>().AtStart();

        Bind<BaseBuildingEnterPlacesManager>();
        Bind<BaseBuildingsEnterPlacesChecker>();
        Bind<LandingZoneFirstInteriorEnableCondition>();
        Bind<EnterPlaceActivity>();
        // Bound a second time under its interface, for those who deal with interaction activities
        // in general. The binding by its own type serves callers of OpenBuilding, which the class
        // adds itself.
        Bind<EnterPlaceActivity>().As<actions::IInteractionActivity>();
        Bind<BaseBuildingMarkersManager>().AtStart();
        // BaseLocationManager takes this by reference and gives it the yard's root each time the
        // yard is made.
        Bind<BaseBuildingsUpgradeAnimationManager>();

        Bind<BaseBuildingUpgradeMainWindowManager>();
        BindWindow<BaseBuildingUpgradeMainWindowView>("BaseBuildingUpgrade");
        Bind<BaseBuildingsUpgradePanelManager>();
        // The manager bound just above takes this view as the first argument of its constructor,
        // so the two bindings belong together.
        BindWindow<BaseBuildingsUpgradePanelView>("BaseBuildingUpgradePanel");
        Bind<WatchtowerLocationInfoManager>();
        BindWindow<WatchtowerLocationInfoPanel>("WatchtowerLocationInfo");
        Bind<UpgradeWatchtowerLocationListManager>();
        BindWindow<UpgradeWatchtowerLocationListPanel>("UpgradeWatchtowerLocationsList");
        Bind<world::GlobalMapLocationsData>();

        Bind<StationUpgradeConditionsManager>();
        Bind<StationUpgradeConditionsSaver>();
        Bind<StationUpgradeConditionProhibitManager>();
        Bind<StationUpgradeConditionProhibitWindowManager>();
        BindWindow<StationUpgradeConditionProhibitWindowView>("StationUpgProhibit");
    }
};

// The menu mends old saves, which tell of the yard, too.
class BaseSaversInstaller final : public engine::Installer {
public:
    // Repeats three bindings of the game's installer and leaves out the managers and windows,
    // which need a yard that stands.
    void InstallBindings() override {
        Bind<BaseBuildingsData>();
        Bind<BaseBuildingsSaver>();
        Bind<StationUpgradeConditionsSaver>();
    }
};

}  // namespace worldmap

// The same savers are thus bound under both names, so a change to what they need has to be met in
// both installers.
INSTALLER_OF("Game", worldmap::BaseLocationInstaller)
INSTALLER_OF("Map", worldmap::BaseSaversInstaller)
