#include "game/assembly/installers/SceneInstallers.h"

#include "engine/scene/Resources.h"
#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/app/settings/GraphicsChange.h"
#include "game/app/startup/HintsPanel.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/items/descriptions/NewDescriptionsSignal.h"
#include "game/items/giving/GivingSignals.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/money/coins/CoinsValue.h"
#include "game/ui/windows/CodePoint.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/worldmap/menumap/LocationsDb.h"
#include "game/worldmap/menumap/MapSignals.h"

namespace ads {
class AdvertiseShow;
class AdvertiseShowTransitions;
class AnalyticsFirstPurchase;
class AttributionAnalyticsController;
}  // namespace ads
namespace app {
class GameSettings;
class MyVideoPlayer;
class NotEnoughStorageSpaceWindowManager;
class SplashDownloadWindow;
class SplashDownloadWindowManager;
class SplashInitSystem;
}  // namespace app
namespace framework {
class StepableManager;
}
namespace gunfight {
class GunFightBestScoresManager;
class GunFightScoreTable;
class SelectStageWindow;
class SelectStageWindowManager;
}  // namespace gunfight
namespace menus {
class AndroidMainScreenManager;
class DownloadRaftWindowManager;
class DownloadRaftWindowView;
class ExitFromGameManagerForMap;
class Geo;
class MainScreenPauseManager;
class MainScreenWindow2;
class MainScreenWindowManager2;
class MainScreenWindowManager2Transitions;
class NoInternetListenerWindowsController;
class NoInternetManager;
class NoInternetView;
class PauseManagerTransitions;
class SidePanel;
class SidePanelManager;
class SplashNoInternetManager;
class StartGameService;
class UIExitFromGameView;
class UIPauseView;
struct IStartGameService;
}  // namespace menus
namespace offers {
class ShopSubscriptionWindowManager;
class ShopSubscriptionWindowView;
class TimeOfferHelper;
}  // namespace offers
namespace player {
class BreakItemsAfterRespawn;
class GameTimeManager;
class NearDeathStarter;
class NearDeathWindowManager;
class NearDeathWindowView;
class RespawnWindowManager;
class StartIngridients;
class StatisticsWindowManager2;
class StatisticsWindowManager;
class StatisticsWindowView2;
class StatisticsWindowView;
class WatchBuyForVideoSaver;
class WatchBuyManager;
class WatchBuyWindow;
class WatchManager;
}  // namespace player
namespace quests {
class ModernQuestSaver;
class ModernQuestsDb;
class QuestsChangerAfterLoad;
}  // namespace quests
namespace shop {
class AdvancedShopBuyer;
class AdvancedShopHelper;
class AdvancedShopManager;
class AdvancedShopPurchasePopupManager;
class AdvancedShopPurchasePopupView;
class BackpackExtender;
class BankManager;
class MailIndexer;
class MailManager;
class MarketProxy;
class MarketProxyTransitions;
}  // namespace shop
namespace ui {
class AlertAttentionPopupManager;
class HintStatusManager;
class UIAlertAttentionPopup;
class UIPopupWindow1Button;
}  // namespace ui
namespace world {
class AudioPlayer;
class WorldTimeManager;
}  // namespace world
namespace worldmap {
class CameraPanel;
class EventPanel;
class LocationView;
}  // namespace worldmap

namespace assembly {

class SendAllItemsToMail;
class UpdateCollectInformation;

void SplashInstaller::InstallBindings() {
    BindWindowStack();
    // Its own UnloadLevel and Pause: "Map" begins to load before the first window opens, and must not close it.
    Declare<framework::UnloadLevel, ui::Pause>();
    Bind<app::SplashInitSystem>();
    Bind<app::HintsData>();
    GetContainer().BeforeStart([](engine::Container& container) { container.Resolve<app::HintsData>().Initialize(); });
    Bind<app::HintsPanelManager>();
    BindWindow<app::HintsPanelView>("RandomHintsPanel");
    Bind<app::SplashDownloadWindowManager>();
    BindWindow<app::SplashDownloadWindow>("SplashDownload");
    Bind<menus::SplashNoInternetManager>();
    BindWindow<menus::NoInternetView>("NoInternetPopup");
    Bind<app::NotEnoughStorageSpaceWindowManager>();
    BindWindow<ui::UIPopupWindow1Button>("AlertSplashScreen");
}

void MapInstaller::InstallBindings() {
    InstallMainScreen();
    InstallSignals();
    InstallHelpers();
    InstallPurchasePopup();
    Bind<menus::AndroidMainScreenManager>();
    Bind<menus::Geo>();
    Bind<offers::ShopSubscriptionWindowManager>();
    BindInterfaceWindow<offers::ShopSubscriptionWindowView>("ShopSubscriptionWindow");
    Bind<menus::StartGameService>().As<menus::IStartGameService>();
    Bind<menus::NoInternetManager>();
    Bind<menus::NoInternetListenerWindowsController>();
    BindModernQuestSaver();
}

void MapInstaller::InstallMainScreen() {
    Bind<menus::MainScreenWindowManager2>();
    BindInterfaceWindow<menus::MainScreenWindow2>("MainScreen2");
    Bind<menus::MainScreenPauseManager>();
    Bind<menus::MainScreenWindowManager2Transitions>();
    Bind<menus::PauseManagerTransitions>();
    BindInterfaceWindow<menus::UIPauseView>("Pause");
    Bind<gunfight::SelectStageWindowManager>();
    BindInterfaceWindow<gunfight::SelectStageWindow>("SelectStageWindow");
    Bind<gunfight::GunFightBestScoresManager>();
    Bind<gunfight::GunFightScoreTable>();
    Bind<menus::DownloadRaftWindowManager>();
    BindInterfaceWindow<menus::DownloadRaftWindowView>("DownloadRaft");
    BindInScene<app::MyVideoPlayer>();
    Bind<menus::SidePanelManager>();
    BindCopy<menus::SidePanel>("Map/SidePanel");
    Bind<shop::MarketProxy>();
    Bind<shop::MarketProxyTransitions>();
    Bind<ads::AnalyticsFirstPurchase>();
    Bind<player::GameTimeManager>();
}

void MapInstaller::InstallSignals() {
    Declare<app::TestAdvSwitch, app::AddItemGroup, items::NewDescriptionsSignal, menus::SettingsSaved>();
}

void MapInstaller::InstallHelpers() {
    Bind<ads::AttributionAnalyticsController>();
    Bind<UpdateCollectInformation>().AtStart();
    Bind<SendAllItemsToMail>();
    Bind<shop::AdvancedShopHelper>();
    Bind<shop::AdvancedShopManager>();
    Bind<shop::AdvancedShopBuyer>();
    Declare<money::CoinsAdd>();
    BindWindowStack();
    Bind<app::GameSettings>().AtStart();
    Declare<app::GraphicsChange>();
    Bind<shop::BankManager>();  // without its panels: nothing opens it here
    Bind<offers::TimeOfferHelper>();
    Bind<ui::HintStatusManager>();
    Bind<shop::BackpackExtender>();
    Bind<shop::MailManager>();
    Bind<shop::MailIndexer>();
    Bind<framework::StepableManager>().AtStart();
    Bind<world::WorldTimeManager>().AtStart();
    Bind<menus::ExitFromGameManagerForMap>();
    BindInterfaceWindow<menus::UIExitFromGameView>("ExitFromGame");
    Bind<ads::AdvertiseShow>();
    Bind<ads::AdvertiseShowTransitions>();
    Bind<ui::AlertAttentionPopupManager>();
    BindInterfaceWindow<ui::UIAlertAttentionPopup>("AlertAttentionPopup");
}

void MapInstaller::InstallPurchasePopup() {
    Bind<shop::AdvancedShopPurchasePopupManager>();
    BindInterfaceWindow<shop::AdvancedShopPurchasePopupView>("AdvancedShopPurchasePopup");
}

void MapInstaller::BindModernQuestSaver() {
    Bind<quests::ModernQuestSaver>().Unnamed();
    Bind<quests::QuestsChangerAfterLoad>();
    Bind<quests::ModernQuestsDb>();
}

void MapSettings::InstallBindings() {
    BindCopy<worldmap::EventPanel>("Map/EventPanel");
    BindCopy<worldmap::CameraPanel>("Map/CameraPanel");
    const auto locations = std::make_shared<worldmap::LocationsDb>();
    GetWorld().Get<engine::Resources>().ReadRecord("tables/LocationsDb", *locations);
    GetContainer().Bind(locations);
    BindInScene<world::AudioPlayer>();
    Declare<framework::PlaySoundSignal, framework::PlaySoundSignalWithVolume, worldmap::LookAt, worldmap::Misclick,
            worldmap::ZoomIn, worldmap::ZoomOut>();
    for (const auto& [uid, name] : locations->Locations()) BindCopy<worldmap::LocationView>(name).Id(uid).AtStart();
}

void GameOverInstaller::InstallBindings() {
    InstallHelpers();
    InstallSignals();
    InstallManagers();
    InstallWatch();
    InstallAdvertise();
    ui::BindEntry<player::StatisticsWindowManager>(GetContainer());
}

void GameOverInstaller::InstallHelpers() {
    Bind<shop::AdvancedShopHelper>();
    Bind<shop::MarketProxy>();
    Bind<shop::MarketProxyTransitions>();
    Bind<ads::AnalyticsFirstPurchase>();
    Bind<player::GameTimeManager>();
    BindWindowStack();
}
void GameOverInstaller::InstallSignals() { Declare<items::NewDescriptionsSignal>(); }
void GameOverInstaller::InstallManagers() {
    Bind<player::RespawnWindowManager>();
    Bind<player::StatisticsWindowManager>();
    Bind<ui::AlertAttentionPopupManager>();
}
void GameOverInstaller::InstallWatch() {
    Bind<player::WatchManager>();
    Bind<player::WatchBuyManager>();
    Bind<player::WatchBuyForVideoSaver>();
}
void GameOverInstaller::InstallAdvertise() {
    Bind<ads::AdvertiseShow>();
    Bind<ads::AdvertiseShowTransitions>();
    Declare<app::TestAdvSwitch>();
}

void GameOverSettingsInstaller::InstallBindings() {
    Bind<player::StartIngridients>();
    BindInterfaceWindow<player::StatisticsWindowView>("StatisticsWindow");
    BindInterfaceWindow<ui::UIAlertAttentionPopup>("AlertAttentionPopup");
    BindInterfaceWindow<player::WatchBuyWindow>("WatchBuyWindow");
}

void GameOverInGameInstaller::InstallBindings() {
    Bind<player::RespawnWindowManager>();
    Bind<player::StatisticsWindowManager>();
    BindWindow<player::StatisticsWindowView>("StatisticsWindow");
    Bind<player::BreakItemsAfterRespawn>();
    Bind<player::StatisticsWindowManager2>();
    BindWindow<player::StatisticsWindowView2>("StatisticsWindow2");

    Bind<player::WatchBuyManager>();
    Bind<player::WatchBuyForVideoSaver>();
    BindWindow<player::WatchBuyWindow>("WatchBuyWindow");

    Bind<player::NearDeathStarter>();
    Bind<player::NearDeathWindowManager>();
    BindWindow<player::NearDeathWindowView>("NearDeathPopup");
}

}  // namespace assembly

INSTALLER(assembly::SplashInstaller)
INSTALLER(assembly::MapInstaller)
INSTALLER(assembly::MapSettings)
INSTALLER(assembly::GameOverInstaller)
INSTALLER(assembly::GameOverSettingsInstaller)
INSTALLER(assembly::GameOverInGameInstaller)
