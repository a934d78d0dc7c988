#include "engine/scene/ComponentType.h"
#include "game/app/installers/ViewInstallers.h"

namespace actions {
class FishingDrawer;
class ReloadView;
class UIHudControlsPanel;
}  // namespace actions
namespace ads {
class UIVideoUnavailablePopup;
}  // namespace ads
namespace app {
class Opening;
}  // namespace app
namespace building {
class WoodChop;
}  // namespace building
namespace items {
class BagView;
class UIBackpackView;
class UIChestPanelExtendable;
class UIDragItem;
class UIDropContainerPanel;
class UIInventoryInfoPanelNEW;
class UIInventoryPanelWithPlayerBackpacks;
class UISectionedBackpackView;
class UiSectionedInventoryPanel;
class VideoOrDublonsBaseWindowView;
}  // namespace items
namespace loot {
class CloseDropPopup;
}  // namespace loot
namespace markers {
class DotListenMarker;
class DotMarker;
class DropContainerMarker;
class SpriteMarker;
class StationMarker;
class StationSequenceMarker;
class UIHudMarkerView;
class WinkPref;
}  // namespace markers
namespace menus {
class ChangeNamePopup;
class EndTutorWindow;
class NoInternetView;
class RateUsWindowView;
class UIConsoleView;
class UIExitFromGameView;
class UIPauseView;
}  // namespace menus
namespace offers {
class EnergyOfferView;
class GotoShopView;
class ManyItemsOfferWindow;
class OneItemOfferWindow;
class SpecialOfferIconPanel;
class TimeOfferIconPanel;
class UISpecialOffer;
}  // namespace offers
namespace player {
class ExpBuyWindowView;
class HudPanelView;
class LevelUp;
class SplashView;
class UIHudDamagePanel;
class UIHudStatusBar;
class UiEffectPanel;
}  // namespace player
namespace quests {
class UIHudQuestPanel;
class UINewHudQuestPanel;
class UIQuestsView;
}  // namespace quests
namespace shop {
class FundedBoxWindow;
class LootboxBuyWindow;
class LootboxWindow;
class SuperboxWindow;
class SuperboxWindowReceivePrize;
class UIBankView;
class UIItemPurchseWithVideoPopup;
class UILotteryBoxWindow;
class UIMainBoxPrizeOpen;
}  // namespace shop
namespace stations {
class BurnerPanel;
class BuyMoreView;
class CancelProductionWindowView;
class NeedMoreProcessesView;
class NeedMoreProcessesView2;
class SequenceStationPanel;
class SpeedUpPopup;
class StationNameView;
class StationUpgradePanelView;
class StationUpgradeSpeedUpWindowView;
class UICraftUpgradableView;
class UIRecipesUpgradablePanel;
class UIUpgradeStationPanel;
class UiExtractorView;
}  // namespace stations
namespace ui {
class HintStatusCenterView;
class HintStatusView;
class HintWithButtonView;
class InteractableSelecterInventory;
class Shading;
class UIAlertAttentionPopup;
class UIPopupWindow1Button;
class YesNoPopup;
}  // namespace ui
namespace world {
class FlyView;
class Sun;
}  // namespace world
namespace worldmap {
class LocationsView;
class UiLocationMapView;
}  // namespace worldmap

namespace app {

void PrefabsInstaller::InstallBindings() {
    BindControllerWindow<actions::UIHudControlsPanel>("UIControll");
    BindControllerWindow<player::SplashView>("Splash");
    BindControllerWindow<player::HudPanelView>("PlayerScreen");
    BindControllerWindow<player::UIHudDamagePanel>("UIDamage");
    BindWindow<shop::FundedBoxWindow>("FundedBox");
    BindWindow<quests::UIHudQuestPanel>("QuestButton");
    BindWindow<quests::UINewHudQuestPanel>("NewQuestButton");
    BindWindow<markers::UIHudMarkerView>("UIMarkers");
    BindWindow<stations::UICraftUpgradableView>("CraftUpgradable");
    BindWindow<items::UIBackpackView>("Backpack");
    BindWindow<items::UISectionedBackpackView>("SectionedBackpack");
    BindWindow<menus::UIPauseView>("Pause");
    BindWindow<menus::EndTutorWindow>("EndTutorialWindow");
    BindWindow<ads::UIVideoUnavailablePopup>("VideoUnavailablePopup");
    BindWindow<ui::YesNoPopup>("YesNoPopup");
    BindWindow<menus::RateUsWindowView>("RateUs");
    BindWindow<shop::UIItemPurchseWithVideoPopup>("ItemsPurchaseWithVideoPopup");
    BindWindow<stations::SpeedUpPopup>("SpeedUpPopup");
    BindWindow<menus::ChangeNamePopup>("ChangeNamePopup");
    BindWindow<shop::LootboxWindow>("LootboxWindow");
    BindWindow<shop::LootboxBuyWindow>("LootboxBuyWindow");
    BindWindow<shop::SuperboxWindow>("SuperboxWindow");
    BindWindow<shop::SuperboxWindowReceivePrize>("SuperBoxWindowReceivePrize");
    BindWindow<loot::CloseDropPopup>("CloseDropPopup");
    BindWindow<ui::UIAlertAttentionPopup>("AlertAttentionPopup");
    BindWindow<stations::NeedMoreProcessesView>("NeedMoreProcesses");
    BindWindow<stations::NeedMoreProcessesView2>("NeedMoreProcesses2");
    BindWindow<stations::BuyMoreView>("BuyMoreProcesses");
    BindWindow<shop::UIBankView>("Bank");
    BindWindow<quests::UIQuestsView>("Quests");
    BindWindow<player::ExpBuyWindowView>("ExpBuy");
    BindWindow<ui::UIPopupWindow1Button>("AlertSplashScreen");
    BindWindow<items::UIInventoryPanelWithPlayerBackpacks>("InventoryExtendable");
    BindWindow<items::UIChestPanelExtendable>("ChestExtendable");
    BindWindow<stations::BurnerPanel>("BurnerPanel");
    BindInterfaceWindow<items::UIDragItem>("Drag_Cell");
    BindWindow<items::UIDropContainerPanel>("DropContainer");
    BindWindow<stations::SequenceStationPanel>("SequenceStation");
    BindWindow<stations::StationUpgradePanelView>("StationUpgradePanel");
    BindWindow<stations::CancelProductionWindowView>("CancelProductionPopup");
    BindWindow<stations::UIUpgradeStationPanel>("UpgradeStation");
    BindWindow<stations::StationNameView>("StationName");
    BindWindow<items::VideoOrDublonsBaseWindowView>("VideoOrDublonsExtendedPopup");
    BindWindow<player::UiEffectPanel>("EffectPanel");
    BindWindow<stations::UIRecipesUpgradablePanel>("StationUpgradableRecipes");
    BindWindow<items::UIInventoryInfoPanelNEW>("Character");
    BindWindow<shop::UILotteryBoxWindow>("LotteryBoxWindow");
    BindWindow<shop::UIMainBoxPrizeOpen>("InfoPanelPrize");
    BindWindow<player::UIHudStatusBar>("StatusBar");
    BindWindow<menus::UIConsoleView>("UIConsoleInfo");
    BindWindow<worldmap::LocationsView>("LocationsView");
    BindWindow<menus::UIExitFromGameView>("ExitFromGame");
    BindWindow<offers::UISpecialOffer>("SpecialOfferWindow");
    BindWindow<offers::SpecialOfferIconPanel>("SpecialOfferIcon");
    BindWindow<offers::TimeOfferIconPanel>("TimeOfferIconPanel");
    BindWindow<ui::HintStatusView>("HintView");
    BindInterfaceWindow<ui::HintWithButtonView>("HintButtonView");
    BindWindow<ui::HintStatusCenterView>("HintCenterView");
    BindInterfaceWindow<player::LevelUp>("LevelUp");
    BindInterfaceWindow<ui::Shading>("Shading");
    BindWindow<offers::OneItemOfferWindow>("OneItemOfferWindow");
    BindWindow<offers::GotoShopView>("GotoShop");
    BindWindow<offers::ManyItemsOfferWindow>("OfferManyThingsWindow");
    BindWindow<actions::ReloadView>("Reload");
    BindWindow<stations::StationUpgradeSpeedUpWindowView>("StationUpgradeSpeedUp");
    BindWindow<worldmap::UiLocationMapView>("LocationMap");
    BindWindow<stations::UiExtractorView>("ExtractorView");
    BindWindow<items::UiSectionedInventoryPanel>("SectionedInventory");
    BindWindow<items::BagView>("BagView");
    BindWindow<offers::EnergyOfferView>("EnergyOffer");

    BindCopy<building::WoodChop>("Helpers/WoodChop");
    BindCopy<ui::InteractableSelecterInventory>("Helpers/InteractableSelecterInventory");
    BindCopy<actions::FishingDrawer>("Helpers/FishingDrawer");
    BindInScene<world::Sun>().AtStart();
    BindInScene<world::FlyView>();
    BindInterfaceWindow<menus::NoInternetView>("NoInternet");
    BindTemplate<markers::WinkPref>("Markers/WinkPref");
    BindTemplate<markers::StationMarker>("Markers/StationMarker");
    BindTemplate<markers::DropContainerMarker>("Markers/DropContainerMarker");
    BindTemplate<markers::StationSequenceMarker>("Markers/StationSequenceMarker");
    BindTemplate<markers::SpriteMarker>("Markers/SpriteMarker");
    BindTemplate<markers::DotMarker>("Markers/DotMarker");
    BindTemplate<markers::DotListenMarker>("Markers/DotListenMarker");
    BindControllerWindow<Opening>("Opening");
}

}  // namespace app

INSTALLER(app::PrefabsInstaller)
