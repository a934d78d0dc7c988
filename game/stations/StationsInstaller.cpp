#include "game/stations/model/OpenStation.h"
#include "game/stations/sequence/SequenceStationSignals.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/ui/windows/ViewInstallers.h"

namespace markers {
struct IDataSourceForStationProgress;
}

namespace stations {

class AvailableInventory;
class BurnerFiller;
class BurnerManager;
class BurnerPanel;
class BurnerPanelManager;
class BurnerWork;
class BuyMoreView;
class CancelProductionWindowManager;
class CancelProductionWindowView;
class CraftUpgradableManager;
class FreeUpgrade;
struct ISequenceStationManager;
class NeedMoreProcessesView;
class NeedMoreProcessesView2;
class QuestStationsHelper;
class RecipesUpgradableManager;
class SequenceStationDataSourceForMarkers;
class SequenceStationManager;
class SequenceStationPanel;
class SequenceStationPanelManager;
class SequenceStationStorageData;
class SpeedUpPopup;
class SpeedUpPopupManager;
class StationManager;
class StationManagerTransitions;
class StationNameManager;
class StationNameView;
class StationUpgradeFinishAlert;
class StationUpgradePanelView;
class StationUpgradeSpeedUpManager;
class StationUpgradeSpeedUpWindowManager;
class StationUpgradeSpeedUpWindowView;
class StationUpgradeSuccessfully;
class StationViewChangerManager;
class UICraftUpgradableView;
class UIRecipesUpgradablePanel;
class UIUpgradeStationPanel;
class UiExtractorManager;
class UiExtractorView;
class UpgradeForDublonsManager;
class UpgradeStationManager;

class StationsInstaller final : public ui::SimpleBaseMonoInstaller {
public:
    void InstallBindings() override {
        Declare<app::OpenStation, app::StationRecipeSelect, app::StationRecipeReset, OpenStationUpgradePanel,
                StationCellsChangeSignal, StationCellsChangeNeedInformationSignal>();
        Bind<AvailableInventory>();
        Bind<BurnerPanelManager>();
        Bind<BurnerFiller>();
        Bind<BurnerManager>();
        Bind<BurnerWork>();
        BindWindow<BurnerPanel>("BurnerPanel");
        Bind<UiExtractorManager>();
        BindWindow<UiExtractorView>("ExtractorView");
        Bind<QuestStationsHelper>();
        Bind<StationManager>();
        Bind<StationManagerTransitions>();
        Bind<StationViewChangerManager>().AtStart();
        BindWindow<NeedMoreProcessesView>("NeedMoreProcesses");
        BindWindow<NeedMoreProcessesView2>("NeedMoreProcesses2");
        BindWindow<BuyMoreView>("BuyMoreProcesses");
        Bind<SequenceStationPanelManager>();
        Bind<SequenceStationManager>().As<ISequenceStationManager>();
        Bind<SequenceStationDataSourceForMarkers>().As<markers::IDataSourceForStationProgress>();
        Bind<SequenceStationStorageData>();
        Bind<CancelProductionWindowManager>();
        BindWindow<SequenceStationPanel>("SequenceStation");
        BindWindow<CancelProductionWindowView>("CancelProductionPopup");
        Bind<UpgradeForDublonsManager>();
        Bind<FreeUpgrade>();
        Bind<UpgradeStationManager>();
        Bind<StationUpgradeSuccessfully>().AtStart();
        Bind<StationUpgradeFinishAlert>();
        Bind<StationUpgradeSpeedUpManager>();
        Bind<StationUpgradeSpeedUpWindowManager>();
        BindWindow<StationUpgradePanelView>("StationUpgradePanel");
        BindWindow<UIUpgradeStationPanel>("UpgradeStation");
        BindWindow<StationUpgradeSpeedUpWindowView>("StationUpgradeSpeedUp");
        Bind<CraftUpgradableManager>();
        Bind<RecipesUpgradableManager>();
        Bind<SpeedUpPopupManager>();
        Bind<StationNameManager>();
        BindWindow<UICraftUpgradableView>("CraftUpgradable");
        BindWindow<SpeedUpPopup>("SpeedUpPopup");
        BindWindow<StationNameView>("StationName");
        BindWindow<UIRecipesUpgradablePanel>("StationUpgradableRecipes");
    }
};

}  // namespace stations

INSTALLER(stations::StationsInstaller)
