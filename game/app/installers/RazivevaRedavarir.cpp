#include "game/app/installers/RazivevaRedavarir.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/aim/TargetedEnemyChanged.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/ads/adverts/TestAdvSwitch.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/settings/GraphicsChange.h"
#include "game/app/startup/ApplicationQuit.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/building/places/FindConstructionPlace.h"
#include "game/craft/crafting/CraftSignals.h"
#include "game/craft/study/RecipeStudyInProgress.h"
#include "game/creatures/components/MortalEnemyDead.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/enemies/turrets/OpenTurret.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/consuming/Consume.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/tabs/InventoryTabChange.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/markers/stations/StationClose.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/hud/HudSignals.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/shop/modern/TimeOfferEnd.h"
#include "game/stations/model/OpenStation.h"
#include "game/stations/sequence/SequenceStationSignals.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/RaftAltitudeSet.h"
#include "game/world/flight/TurnSwitcher.h"
#include "game/world/music/SoundSignals.h"
#include "game/world/places/EmptyLand.h"
#include "game/world/places/WorldBorderReached.h"

namespace actions {
class ActivityAimText;
class ActivityController;
class AnimationJump;
class AnimationWalk;
class ArmorDamage;
class ArmsDrawer;
class ArmsWalkDrawer;
class Axe;
class Bait;
class Bow;
class Build;
class Building;
class Caster;
class ColliderBarriersManager;
class ConsumeActivity;
class DamageManager;
class DialogActivity;
class EmptyHandWeapon;
class FallManager;
class Firearms;
class FootStepController;
class HelperRaycast;
class HudControlsManager;
class HudControlsManagerTransitions;
class ManAttacher;
class Movement;
class MovementController;
class PickAxe;
class PickUtil;
class PickWithAxe;
class PickWithEmptyHands;
class PickWithPickaxe;
class PickupContainer;
class QuickSwap;
class RaycastRules;
class RecallHook;
class Reload;
class ReloadManager;
class SemiAutoPickUp;
class Switchers;
class ToolUseService;
class Weapon;
class WorldDoors;
struct IActivity;
struct IActivityIfEmpty;
struct IActivityWithCheckItem;
struct IColliderBarriers;
struct IInteractionActivity;
}  // namespace actions
namespace ads {
class AdvertiseShow;
class AdvertiseShowTransitions;
class AnalyticsFirstPurchase;
class InterstitialShow;
class VideoUnavailablePopup;
}  // namespace ads
namespace app {
class ApplyUpdateChanges;
class BlockMechanicsService;
class CheckShowStatisticsWindow;
class GameSettings;
class NotEnoughStorageSpaceWindowManager;
class PlayerPositionOnRaft;
class SaveGameManager;
class SendAllItemsToMail;
class UpdateChange022;
class UpdateChange023;
class UpdateChange026;
class UpdateChange027;
class UpdateChange028;
class UpdateChange029;
class UpdateChange030;
class UpdateChange030_2;
class UpdateChange030_3;
class UpdateChange032;
class UpdateChanger032_1_1;
class UpdateChanger032_1_2;
class UpdateChanger032_2;
class UpdateChanger032_3;
class UpdateChanger032_4;
class UpdateChanger032_5;
class UpdateChanger033_1;
class UpdateChanger033_2;
class UpdateChanger033_5;
class UpdateChanger033_6;
class UpdateChanger033_7;
class UpdateChanger033_8;
class UpdateChanger033_Helper;
class UpdateChanger033_Helper2;
class UpdateChanger034;
class UpdateChanger034_3;
class UpdateChanger035;
class UpdateChanger035_2;
struct IUpdateChanger;
}  // namespace app
namespace building {
class ChangeModeBuilder;
class ConstructionSourceForRaft;
class DestroyBuildingsForPreview;
class NewBuildProxyBuilder;
class NewBuildProxyHelper;
class NewBuildProxyReplacer;
struct IConstructionSource;
}  // namespace building
namespace chains {
class RedMarkManager;
}  // namespace chains
namespace craft {
class CraftingQueue;
}  // namespace craft
namespace framework {
class AsyncActions;
class StepableManager;
}  // namespace framework
namespace gunfight {
class GunFightPrizesGiver;
}  // namespace gunfight
namespace items {
class ActionWithItemsManager;
class AddInventory;
class BackpackManager;
class CarriedIcons;
class ChestManagerExtendable;
class ChestsBackpack;
class Consumator;
class ContainersProxy;
class DragInventoryManagerExtendable;
class DropContainerManagerOpened;
class EquipHighlightManager;
class InventoryEquipUtil;
class InventoryInfoManagerNEW;
class InventoryInfoManagerNEWTransitions;
class InventoryObserver;
class InventoryStatusManager;
class InventoryTabSwitcherManager;
class PlayerBackpacksManager;
class PutInPlayerManager;
class SectionedBackpackManager;
class SectionedInventoryManager;
class SelectableBackpackGetter;
class SelectionManager;
class TempExtendBackpackManager;
class VideoOrDublonsExtendedManager;
class WarehouseExtensionWithSubscription;
}  // namespace items
namespace loot {
class CloseDropPopupManager;
class DropContainerManager;
class DropLimitDropContainerManager;
class PickablesManager;
class ResourcesManager;
}  // namespace loot
namespace markers {
class HudMarkerManager;
class SceneMarkerInteractionHint;
class SceneMarkerSystem;
class SpriteMarkerFabric;
class StationProgressManager;
class WinkFabric;
struct IDataSourceForStationProgress;
}  // namespace markers
namespace menus {
class ChangeNamePopupManager;
class ConsoleManager;
class DrawGizmo;
class EndTutorWindowManager;
class ExitFromGameManager;
class GetServerTime;
class NewGameManager;
class NoInternetListenerWindowsSequencer;
class NoInternetManager;
class PauseManagerTransitions;
class SequenceStationPush;
class SurvivalPauseManager;
class SurvivalPauseManagerTransitions;
}  // namespace menus
namespace npc {
class NpcEquipmentManager;
}  // namespace npc
namespace offers {
class CoinsInitializer;
class DublonCounterManager;
class EnergyOfferManager;
class FerriteCounterManager;
class HelperForAbTestStarterPack;
class PlayersAsBuyers;
class SoftCoinsCounterManager;
class ThingsInDublons;
class TimeOfferHelper;
}  // namespace offers
namespace player {
class ArmorDamageReduction;
class ChangeEffectsBySkill;
class CharacteristicsManager;
class DeathController;
class EffectFabric;
class EffectPanelManager;
class EffectRealTime;
class EffectViewManager;
class EffectsChangerForCookFood;
class EffectsChangerForGrow;
class EffectsManager;
class ExpBuyWindowManager;
class ExperienceManager;
class GameStarter;
class GameTimeManager;
class HealthManager;
class HudDamageManager;
class HudPanelManager;
class InvulnerableManager;
class ItemsForConsume;
class LevelUpManager;
class LowStatusManager;
class MainStatusesManager;
class PlayerStatus;
class PlayerStatusManager;
class ScoreItemsForGameOver;
class SplashPanelManager;
class StatusManager;
class UiPointer;
class WatchManager;
struct ICharacteristicManager;
struct IEffectChangerBySkill;
struct IHealth;
}  // namespace player
namespace quests {
class ChangerRightHandAfterGetItem;
}  // namespace quests
namespace shop {
class BackpackExtender;
class BankButtonsListener;
class BankManager;
class FundedBoxContainer;
class FundedBoxShop;
class FundedBoxWindowManager;
class ItemsPurchaseWithVideoManager;
class ItemsPurchaseWithVideoManagerTransitions;
class LootboxBuyManager;
class LootboxManager;
class LootboxManagerTransitions;
class LotteryBoxWindowManager;
class MailIndexer;
class MailManager;
class MainBoxPrizeOpenManager;
class MarketProxy;
class MarketProxyTransitions;
class ResourceCategoryManager;
class SuperboxManagerBase;
class SuperboxManagerBaseTransitions;
class SuperboxReceivePrizeManager;
}  // namespace shop
namespace stations {
class AvailableInventory;
class BurnerFiller;
class BurnerManager;
class BurnerPanelManager;
class BurnerWork;
class CancelProductionWindowManager;
class CraftUpgradableManager;
class FreeUpgrade;
class QuestStationsHelper;
class RecipesUpgradableManager;
class SequenceStationDataSourceForMarkers;
class SequenceStationManager;
class SequenceStationPanelManager;
class SequenceStationStorageData;
class SpeedUpPopupManager;
class StationManager;
class StationManagerTransitions;
class StationNameManager;
class StationUpgradeFinishAlert;
class StationUpgradeSpeedUpManager;
class StationUpgradeSpeedUpWindowManager;
class StationUpgradeSuccessfully;
class StationViewChangerManager;
class UiExtractorManager;
class UpgradeForDublonsManager;
class UpgradeStationManager;
struct ISequenceStationManager;
}  // namespace stations
namespace ui {
class AlertAttentionPopupManager;
class HintStatusManager;
class SmoothDisappearManager;
class WindowPauseSystem;
class YesNoPopupManager;
}  // namespace ui
namespace world {
class AudioListenerHelper;
class AudioPlayer;
class BurnerSwitcherCondition;
class CorrectorPositionForZarrow;
class EnergyUpSwitcherCondition;
class FlyButtonHint;
class FlyButtonManager;
class FlyManager;
class FlyStartSwitcherCondition;
class FlyStartWithTakeoffSwitcherCondition;
class IndicatorDataSourceFuel;
class LookAtInZarrow;
class MusicPlayer;
class RepairableSteeringWheelSwitcherCondition;
class StartAltCorrection;
class WorldTimeManager;
struct ICorrectorPosition;
struct IIndicatorDataSource;
struct ILookAt;
struct ISwitcherCondition;
}  // namespace world
namespace worldmap {
class LocationMapWindowManager;
}  // namespace worldmap

namespace app {

// The order of these lines is the order of every list that the scene's services take: ticks, panels, activities.
void RazivevaRedavarir::InstallBindings() {
    InstallSignals();
    InstallHelpers();
    InstallUi();
    InstallUx();
    InstallPlayer();
    InstallInventory();
    InstallEffects();
    InstallEnemy();
    InstallArmor();
    InstallSequenceStation();
    InstallLast();
}

void RazivevaRedavarir::Awake() {
    if (const auto land =
            GetWorld().Get<ResourceManager>().GetPrefab(ResourceFolders::Environment, "GameSceneLocation")) {
        engine::SceneObject& below = engine::Instantiate(GetContainer(), land->Object());
        below.Add<world::EmptyLand>();
        engine::Inject(GetContainer(), below);
    }
}

void RazivevaRedavarir::InstallSignals() {
    Declare<ui::ApplicationQuit, app::OnInterfaceInitialized, app::LevelUpSignal, app::AddMessage, app::Die,
            app::Damage, app::EffectDamage, app::DamageWithPosition, app::RemoveItem, app::ItemsRefresh,
            app::AddItemGroup, app::Consume, app::ItemCrafted, app::ResourceCollected, app::PlayerOutRaft,
            app::OpenStation, app::InteractWithBuilding, app::OpenDropContainer, app::CloseDropContainer,
            app::OpenTurret, app::AddExperience, app::AddQuantityExperience, app::RecipeStudyInProgress,
            app::CraftBuilding, app::StationRecipeSelect, app::StationRecipeReset, app::ScreenStateChange,
            app::BackpackClose, app::ResetBuilding, app::InventoryNext, app::PlayerBackpackActivate, app::LockInput,
            app::AddSpecialItem, app::RemoveSpecialItem, app::ScreenMessage, app::AddItemMessage, app::ShowStatus,
            app::HideStatus, app::ShowMessage, app::HideMessage, app::TimeHideMessage, app::LowStatusSignal,
            app::CollectItems, app::PlayerLookAt, app::PlayerLookAtWithEndCallback, app::PlayerStopLookAt,
            app::TestAdvSwitch, app::RenewSpawnFloatingItems, app::AutoMove, app::AutoMoveToPosition,
            app::PlayerAStarMoveSignal, app::BuildingsChange, app::PressButton, app::TimeOfferEnd,
            items::InventoryTabChange, actions::SkipActiveZone, actions::FallInvulnerableSignal,
            actions::TargetedEnemyChanged, building::FindConstructionPlace, world::WorldBorderReached,
            creatures::MortalEnemyDead, markers::ListenMarker, markers::UnlistenMarker, markers::StationClose,
            menus::SettingsSaved, menus::RaftAltitudeSet>();
}

void RazivevaRedavarir::InstallHelpers() {
    Declare<app::OpenWindow, app::GraphicsChange, actions::PlayerDoesDamage, actions::EnemyDoesDamage,
            world::PlaySoundSignal, world::PlaySoundSignalWithVolume>();
    Bind<gunfight::GunFightPrizesGiver>().AtStart();
    Bind<ads::InterstitialShow>();
    Bind<shop::MarketProxy>();
    Bind<shop::MarketProxyTransitions>();
    Bind<ads::AnalyticsFirstPurchase>();
    Bind<player::GameTimeManager>();
    Bind<framework::StepableManager>().AtStart();
    Bind<app::GameSettings>().AtStart();
    BindInScene<menus::DrawGizmo>();
    BindWindowStack();
    Bind<ui::WindowPauseSystem>().AtStart();
    Bind<loot::PickablesManager>();
    BindInScene<world::AudioPlayer>();
    BindInScene<world::MusicPlayer>();
    Bind<items::InventoryEquipUtil>();
    Bind<world::WorldTimeManager>();
    Bind<player::ItemsForConsume>();
    Bind<actions::DamageManager>().AtStart();
    Bind<shop::ResourceCategoryManager>();
    Bind<offers::PlayersAsBuyers>().AtStart();
    Bind<items::ContainersProxy>();
    Bind<framework::AsyncActions>();
    Bind<ui::SmoothDisappearManager>();
    Bind<offers::HelperForAbTestStarterPack>().AtStart();
}

void RazivevaRedavarir::InstallUi() {
    Bind<player::UiPointer>();
    Bind<player::HudPanelManager>();
    Bind<actions::HudControlsManager>();
    Bind<actions::HudControlsManagerTransitions>();
    Bind<player::HudDamageManager>();
    Bind<player::SplashPanelManager>();
    BindInScene<actions::Movement>();
    BindInScene<actions::ArmsDrawer>();
    BindInScene<actions::ArmsWalkDrawer>();  // on the same object
    Bind<building::NewBuildProxyBuilder>();
    Bind<building::NewBuildProxyReplacer>();
    Bind<building::NewBuildProxyHelper>();
    Bind<building::DestroyBuildingsForPreview>();
    Bind<building::ConstructionSourceForRaft>().As<building::IConstructionSource>();
    Bind<world::LookAtInZarrow>().As<world::ILookAt>();
    Bind<world::CorrectorPositionForZarrow>().As<world::ICorrectorPosition>();
    Bind<building::ChangeModeBuilder>();
    Bind<actions::ColliderBarriersManager>().As<actions::IColliderBarriers, engine::IDisposable>();
    Bind<menus::GetServerTime>();
}

void RazivevaRedavarir::InstallUx() {
    Declare<actions::InWaterNow, stations::OpenStationUpgradePanel, markers::BuildingVisibleNow>();
    Bind<player::MainStatusesManager>();
    Bind<player::LowStatusManager>();
    Bind<player::InvulnerableManager>();
    Bind<player::HealthManager>().As<player::IHealth>();
    Bind<player::PlayerStatus>();
    Bind<menus::SurvivalPauseManager>();
    Bind<menus::SurvivalPauseManagerTransitions>();
    Bind<menus::PauseManagerTransitions>();
    Bind<menus::ExitFromGameManager>();
    Bind<stations::CraftUpgradableManager>();
    Bind<items::BackpackManager>().AtStart();
    Bind<items::SectionedBackpackManager>().AtStart();
    Bind<shop::BankManager>();
    Bind<shop::BankButtonsListener>().AtStart();
    Bind<shop::FundedBoxWindowManager>();
    Bind<shop::FundedBoxContainer>();
    Bind<shop::FundedBoxShop>();
    Bind<worldmap::LocationMapWindowManager>();
    Bind<items::InventoryInfoManagerNEW>();
    Bind<items::InventoryInfoManagerNEWTransitions>();
    Bind<items::InventoryStatusManager>();
    Bind<items::CarriedIcons>();
    Bind<items::PutInPlayerManager>();
    Bind<items::DropContainerManagerOpened>().Unnamed();
    Bind<loot::CloseDropPopupManager>();
    Bind<loot::DropLimitDropContainerManager>();
    Bind<shop::LotteryBoxWindowManager>();
    Bind<shop::MainBoxPrizeOpenManager>();
    Bind<items::DragInventoryManagerExtendable>();
    Bind<stations::AvailableInventory>();
    Bind<items::ActionWithItemsManager>();
    Bind<items::SelectableBackpackGetter>();
    Bind<stations::BurnerPanelManager>();
    Bind<stations::BurnerFiller>();
    Bind<stations::BurnerManager>();
    Bind<world::IndicatorDataSourceFuel>().As<world::IIndicatorDataSource>();
    Bind<stations::BurnerWork>();
    Bind<world::FlyManager>();
    Bind<world::FlyButtonManager>();
    Bind<world::FlyButtonHint>();
    Bind<world::StartAltCorrection>();
    BindInScene<actions::ManAttacher>();
    Bind<items::ChestManagerExtendable>();
    Bind<stations::RecipesUpgradableManager>();
    Bind<offers::ThingsInDublons>();
    Bind<ads::VideoUnavailablePopup>();
    Bind<player::ScoreItemsForGameOver>();
    Bind<ui::YesNoPopupManager>();
    Bind<ui::HintStatusManager>();
    Bind<shop::ItemsPurchaseWithVideoManager>();
    Bind<shop::ItemsPurchaseWithVideoManagerTransitions>();
    Bind<stations::SpeedUpPopupManager>();
    Bind<stations::UpgradeForDublonsManager>();
    Bind<menus::ChangeNamePopupManager>();
    Bind<ui::AlertAttentionPopupManager>();
    Bind<menus::EndTutorWindowManager>();
    Bind<app::NotEnoughStorageSpaceWindowManager>();
    Bind<offers::TimeOfferHelper>();
    Bind<items::SectionedInventoryManager>();
    Bind<offers::EnergyOfferManager>();
    Bind<shop::SuperboxManagerBase>();
    Bind<shop::SuperboxManagerBaseTransitions>();
    Bind<shop::SuperboxReceivePrizeManager>();
    Bind<shop::LootboxBuyManager>();
    Bind<shop::LootboxManager>();
    Bind<shop::LootboxManagerTransitions>();
    Bind<shop::BackpackExtender>();
    Bind<shop::MailManager>();
    Bind<shop::MailIndexer>();
    Bind<menus::NewGameManager>();
    Bind<player::EffectPanelManager>();
    Bind<stations::UiExtractorManager>();
    Bind<stations::FreeUpgrade>();
    Bind<stations::QuestStationsHelper>();
    Bind<stations::StationManager>();
    Bind<stations::StationManagerTransitions>();
    Bind<menus::SequenceStationPush>();
    Bind<items::ChestsBackpack>().AtStart();
    Bind<stations::UpgradeStationManager>();
    Bind<stations::StationNameManager>();
    Bind<stations::StationUpgradeSuccessfully>().AtStart();
    Bind<stations::StationUpgradeFinishAlert>();
    Bind<loot::DropContainerManager>();
    Bind<player::ExperienceManager>();
    Bind<player::ExpBuyWindowManager>();
    Bind<player::DeathController>().AtStart();
    Bind<app::CheckShowStatisticsWindow>().AtStart();
    Bind<app::SaveGameManager>().Order(100);
    Bind<offers::CoinsInitializer>();
    Bind<app::PlayerPositionOnRaft>();
    Bind<items::PlayerBackpacksManager>();
    Bind<items::TempExtendBackpackManager>();
    Bind<items::WarehouseExtensionWithSubscription>();
    Bind<actions::MovementController>();
    Bind<actions::FootStepController>();
    Bind<actions::AnimationWalk>();
    Bind<actions::AnimationJump>();
    Bind<actions::FallManager>();
    Bind<player::PlayerStatusManager>();
    Bind<items::Consumator>();
    Bind<craft::CraftingQueue>();
    Bind<loot::ResourcesManager>();
    Bind<app::ApplyUpdateChanges>();
    Bind<app::UpdateChange022>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange023>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange026>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange027>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange028>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange029>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange030>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange030_2>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange030_3>().As<app::IUpdateChanger>();
    Bind<app::UpdateChange032>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_1_1>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_1_2>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_2>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_3>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_4>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger032_5>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_1>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_2>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_5>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_6>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_7>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger033_8>().As<app::IUpdateChanger>();
    Bind<app::UpdateChanger034>();
    Bind<app::UpdateChanger034_3>();
    Bind<app::UpdateChanger035>();
    Bind<app::UpdateChanger035_2>();
    Bind<app::UpdateChanger033_Helper>();
    Bind<app::UpdateChanger033_Helper2>();
    Bind<app::SendAllItemsToMail>();
    Bind<menus::ConsoleManager>().AtStart();
    Bind<items::InventoryObserver>().AtStart();
    Bind<quests::ChangerRightHandAfterGetItem>();
    Bind<markers::HudMarkerManager>().AtStart();
    Bind<offers::DublonCounterManager>().AtStart();
    Bind<offers::SoftCoinsCounterManager>().AtStart();
    Bind<offers::FerriteCounterManager>().AtStart();
    Bind<markers::StationProgressManager>().AtStart();
    Bind<markers::SceneMarkerSystem>().AtStart();
    Bind<markers::SceneMarkerInteractionHint>().AtStart();
    Bind<markers::WinkFabric>().AtStart();
    Bind<markers::SpriteMarkerFabric>().AtStart();
    Bind<ads::AdvertiseShow>();
    Bind<ads::AdvertiseShowTransitions>();
    Bind<chains::RedMarkManager>();
    Bind<menus::NoInternetManager>();
    Bind<menus::NoInternetListenerWindowsSequencer>();
}

void RazivevaRedavarir::InstallPlayer() {
    Bind<player::LevelUpManager>();
    Bind<player::WatchManager>();
    Bind<actions::ReloadManager>();
}

void RazivevaRedavarir::InstallInventory() {
    Declare<actions::SpecialRefreshInteractionActivities, actions::ActivityChangedSignal, world::TurnSwitcher>();
    Bind<items::VideoOrDublonsExtendedManager>();
    Bind<items::InventoryTabSwitcherManager>();
    Bind<items::AddInventory>();
    Bind<actions::Caster>();
    Bind<actions::HelperRaycast>();
    Bind<actions::Weapon>().As<actions::IActivity>();
    Bind<actions::Bow>().As<actions::IActivity>();
    Bind<actions::Firearms>();
    Bind<actions::Axe>().As<actions::IActivity>();
    Bind<actions::PickAxe>().As<actions::IActivity>();
    Bind<actions::Build>();
    Bind<actions::Bait>().As<actions::IActivity>();
    Bind<actions::QuickSwap>();
    Bind<actions::ConsumeActivity>().As<actions::IActivity>();
    Bind<actions::Reload>();
    Bind<actions::RecallHook>();
    Bind<actions::EmptyHandWeapon>().As<actions::IActivityIfEmpty>();
    Bind<actions::ActivityController>();
    Bind<actions::ActivityAimText>();
    Bind<items::SelectionManager>();
    Bind<items::EquipHighlightManager>();
    Bind<world::BurnerSwitcherCondition>().As<world::ISwitcherCondition>();
    Bind<world::EnergyUpSwitcherCondition>().As<world::ISwitcherCondition>();
    Bind<world::FlyStartSwitcherCondition>().As<world::ISwitcherCondition>();
    Bind<world::FlyStartWithTakeoffSwitcherCondition>();
    Bind<world::RepairableSteeringWheelSwitcherCondition>().As<world::ISwitcherCondition>();
    Bind<actions::ToolUseService>().Unnamed();
    Bind<actions::PickUtil>();
    BindInteractionActivities();
}

void RazivevaRedavarir::InstallEffects() {
    Declare<app::CharacteristicChanged>();
    Bind<player::CharacteristicsManager>().As<player::ICharacteristicManager>();
    Bind<player::EffectsManager>();
    Bind<player::EffectFabric>();
    Bind<player::EffectRealTime>();
    Bind<player::EffectViewManager>();
    Bind<player::StatusManager>().AtStart();
    Bind<player::ChangeEffectsBySkill>().AtStart();
    Bind<player::EffectsChangerForCookFood>().As<player::IEffectChangerBySkill>();
    Bind<player::EffectsChangerForGrow>().As<player::IEffectChangerBySkill>();
}

void RazivevaRedavarir::InstallEnemy() {
    Declare<app::EnemyActionDone, app::EnemyCreate, app::EnemyDestroy, app::EnemyEscape, app::GetPickable,
            app::DoPickup, app::PutInPlayer, app::PutInBelt, enemies::EnemyDetectTarget, enemies::EnemyLoseTarget>();
    Bind<npc::NpcEquipmentManager>().AtStart();
}

void RazivevaRedavarir::InstallArmor() {
    Bind<player::ArmorDamageReduction>();
    Bind<actions::ArmorDamage>().AtStart();
}

void RazivevaRedavarir::InstallSequenceStation() {
    Declare<stations::StationCellsChangeSignal, stations::StationCellsChangeNeedInformationSignal>();
    Bind<stations::SequenceStationPanelManager>();
    Bind<stations::SequenceStationManager>().As<stations::ISequenceStationManager>();
    Bind<stations::SequenceStationDataSourceForMarkers>().As<markers::IDataSourceForStationProgress>();
    Bind<stations::SequenceStationStorageData>();
    Bind<stations::CancelProductionWindowManager>();
    Bind<stations::StationUpgradeSpeedUpManager>();
    Bind<stations::StationUpgradeSpeedUpWindowManager>();
    Bind<stations::StationViewChangerManager>().AtStart();
}

void RazivevaRedavarir::InstallLast() {
    Bind<player::GameStarter>().AtStart().Order(-1);
    Bind<world::AudioListenerHelper>();
    Bind<app::BlockMechanicsService>();
    Bind<actions::RaycastRules>();
}

void RazivevaRedavarir::BindInteractionActivities() {
    Bind<actions::DialogActivity>().As<actions::IInteractionActivity>();
    Bind<actions::Building>().As<actions::IInteractionActivity, actions::Building>();
    Bind<actions::PickupContainer>().As<actions::IInteractionActivity>();
    Bind<actions::WorldDoors>().As<actions::IInteractionActivity>();
    Bind<actions::Switchers>().As<actions::IInteractionActivity, actions::Switchers>();
    Bind<actions::SemiAutoPickUp>().As<actions::IInteractionActivity>();
    Bind<actions::PickWithEmptyHands>().As<actions::IInteractionActivity, actions::IActivityWithCheckItem>();
    Bind<actions::PickWithAxe>().As<actions::IInteractionActivity, actions::IActivityWithCheckItem>();
    Bind<actions::PickWithPickaxe>().As<actions::IInteractionActivity, actions::IActivityWithCheckItem>();
}

}  // namespace app

INSTALLER(app::RazivevaRedavarir)
