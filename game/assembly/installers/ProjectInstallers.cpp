#include "game/assembly/installers/ProjectInstallers.h"

#include "engine/scene/ComponentType.h"
#include "game/app/assets/AssetsLoadingDone.h"
#include "game/app/save/Snapshot.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/app/startup/LoadingSignals.h"
#include "game/app/statistics/GameDataChange.h"
#include "game/app/time/EndGameTimer.h"
#include "game/app/time/GameTimer.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/creatures/sharks/SharkAttacked.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/platform/Toolkit.h"
#include "game/framework/routines/RoutineRunner.h"
#include "game/framework/scenes/GameWiped.h"
#include "game/framework/storage/MockDataService.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/loot/containers/ContainerSignals.h"
#include "game/markers/scene/MarkerHintSignals.h"
#include "game/ui/windows/OpenedSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowSignals.h"

namespace actions {
class ArmsData;
class Bait;
class FootStepsSoundSettings;
class MovementControllerSettings;
class PickWithAxe;
class PickWithEmptyHands;
class PickWithPickaxe;
class PickupContainerSettings;
class Weapon;
class WeaponModels;
}  // namespace actions
namespace ads {
class AdvertiseSplash;
class AnalyticsRaft;
class VideoWatchSaver;
}  // namespace ads
namespace app {
class ApplicationProxy;
class GameDataSaver;
class GraphicsSetting;
class Loading;
class PlayerManager;
class RaftAudioMixer;
class ScriptableLoader;
class SettingsPrefs;
class SnapshotService;
}  // namespace app
namespace building {
class BuildingInteractionSettings;
class Constructions;
struct CoordinatesSettings;
}  // namespace building
namespace chains {
class RedMarkManager;
}
namespace craft {
class CraftInfoPanelManager;
class CraftingQueue;
}  // namespace craft
namespace creatures {
class EnemyModels;
class EnemyWeaponsData;
class Managers;
class MonsterSettings;
}  // namespace creatures
namespace enemies {
class Turrets;
}
namespace items {
class ArtefactCostsData;
class ArtefactFerrumGainsData;
class Bags;
class Consumator;
class ExtendableBackpackSettings;
class Items;
class PlayerBackpacksManager;
class UIBackpackView;
}  // namespace items
namespace loot {
class DropContainersData;
class ItemGenerator;
class LimitDrop;
class LongUnlockData;
class Pickables;
class ResourcesDataBase;
}  // namespace loot
namespace markers {
class MarkerBehaviorSettings;
class MarkerSettingsData;
class UidToMarkerDatabase;
}  // namespace markers
namespace menus {
class GameLaunchCounterState;
class NoInternetService;
class SocialButtonSettings;
}  // namespace menus
namespace npc {
class EquipWeaponPrefabs;
}
namespace offers {
class IapForNeeds;
class NewYearSettings;
class SubscriptionUiSettings;
class TimeOffersData;
class TimeOffersGraphics;
}  // namespace offers
namespace player {
class CharacteristicsData;
class ClothData;
class EffectsData;
class EventParams;
class ExpData;
class ScoreItemsForGameOver;
class StartIngridients;
class StatusesSettings;
}  // namespace player
namespace shop {
class BlockingTimers;
class BoxSettings;
class LootBoxes;
class ModernShopData;
class ResourcesCategory;
}  // namespace shop
namespace stations {
class Extractors;
class FuelSettings;
class Stations;
}  // namespace stations
namespace world {
class MapLocationCreator;
class WorldTime;
}  // namespace world
namespace assembly {}  // namespace assembly
namespace worldmap {}  // namespace worldmap
namespace worldmap {
class HudMapSettings;
class LocationEventsSetting;
class MapEventsManager;
}  // namespace worldmap

namespace assembly {

// Storages are the same for everybody; a view over them is made for each who asks. "Belt" is a view, "belt" the
// storage.
void GameInstaller::BindPlayerStorages() {
    using engine::Request;
    using items::CellContainer, items::ContainersFactory, items::IStorage, items::StackContainer,
        items::StorageSettings;
    static const StorageSettings belt{.Uid = "Belt", .Size = 4},
        backpack{.Uid = "Backpack", .Size = 10, .Resizable = true}, equipment{.Uid = "Equipment", .Size = 4};
    auto factory = [](const Request& request) -> ContainersFactory& {
        return request.container.Resolve<ContainersFactory>();
    };
    auto storage = [&](const StorageSettings& settings) {
        return GetContainer().BindFrom<IStorage>(
            [=](const Request& r) -> IStorage& { return factory(r).Container(settings); });
    };
    auto stack = [&](const StorageSettings& settings) {
        return GetContainer()
            .BindFrom<StackContainer>(
                [=](const Request& r) { return std::make_unique<StackContainer>(factory(r).Stack(settings)); })
            .Id(settings.Uid);
    };
    auto both = [&](const StorageSettings& first, const StorageSettings& second) {
        return GetContainer().BindFrom<StackContainer>([=](const Request& r) {
            ContainersFactory& storages = factory(r);
            return std::make_unique<StackContainer>(storages.SuperStack(
                first.Uid + "And" + second.Uid, {&storages.Container(first), &storages.Container(second)}));
        });
    };

    storage(backpack).For<items::UIBackpackView>();
    both(backpack, belt).For<chains::RedMarkManager>();
    both(backpack, belt).For<items::Consumator>();
    stack(belt).For<craft::CraftInfoPanelManager>();
    stack(equipment).For<craft::CraftInfoPanelManager>();
    both(belt, backpack).For<craft::CraftingQueue>();  // the belt first
    for (const StorageSettings& each : {backpack, belt, equipment}) stack(each).For<player::ScoreItemsForGameOver>();
    stack(belt).For<actions::Weapon>();
    stack(belt).For<actions::Bait>();
    for (const StorageSettings& each : {backpack, belt}) {
        stack(each).For<actions::PickWithEmptyHands>();
        stack(each).For<actions::PickWithAxe>();
        stack(each).For<actions::PickWithPickaxe>();
    }
    for (const StorageSettings& each : {backpack, belt, equipment}) stack(each).For<items::PlayerBackpacksManager>();
    both(backpack, belt).Single();
    GetContainer()
        .BindFrom<CellContainer>([=](const Request& r) {
            ContainersFactory& storages = factory(r);
            return std::make_unique<CellContainer>(storages.MultyCell(
                "AllOfPlayer",
                {&storages.Container(backpack), &storages.Container(belt), &storages.Container(equipment)}));
        })
        .Single();
    storage(backpack).Id("backpack");
    storage(belt).Id("belt");
    storage(equipment).Id("equipment");
}

void GameInstaller::InstallBindings() {
    Bind<framework::SavedDataService>().AtStart();
    BindPlayerStorages();
    Bind<app::SettingsPrefs>();
    Bind<framework::Toolkit>();
    Bind<items::ContainersFactory>();
    Bind<app::PlayerManager>().AtStart();
    Declare<app::Snapshot>();
    Bind<app::SnapshotService>().AtStart();
    Bind<worldmap::MapEventsManager>().AtStart();
    Declare<ui::Pause, ui::PauseSettings, ui::SharkAttacked, markers::SelectMarkerHint, markers::DeselectAllMarkersHint,
            app::OnPickupDropContainer, app::RemoveDropContainer, app::DestroyDropContainer, app::ConstructionCreate,
            app::ConstructionDestroy, app::EndGameTimer>();
    Bind<app::GameTimer>().AtStart();
    Bind<world::MapLocationCreator>();
    Bind<framework::RoutineRunner>().AtStart();
    BindCopy<ads::AdvertiseSplash>("Project/AdvertiseSplash");
    BindCopy<app::Loading>("Project/Loading").AtStart();
    Declare<app::LoadingStart, app::LoadingEnd>();
    Bind<ads::AnalyticsRaft>().AtStart();
    Bind<app::GameDataSaver>().AtStart();
    Declare<app::GameDataChange, framework::GameWiped>();
    Bind<shop::BlockingTimers>();
    Bind<ads::VideoWatchSaver>().Unnamed();
    Bind<menus::GameLaunchCounterState>().Unnamed();
    Declare<app::AssetsLoadingDone>();
    Bind<app::ApplicationProxy>().AtStart();
    Bind<menus::NoInternetService>();
    Declare<ui::WindowOpenedWithType>();
}

void GameDataInstaller::InstallBindings() {
    Bind<items::Items>();
    Bind<worldmap::LocationEventsSetting>();
    Bind<items::ExtendableBackpackSettings>();
    Bind<offers::SubscriptionUiSettings>();
}

void SurvivalSettingsInstaller::InstallBindings() {
    Bind<creatures::EnemyModels>();
    Bind<app::ScriptableLoader>();
    Bind<creatures::EnemyWeaponsData>();
    Bind<creatures::Managers>();
    Bind<player::ExpData>();
    Bind<stations::FuelSettings>();
    Bind<app::ExtraSettings>();
    Bind<items::ArtefactCostsData>();
    Bind<items::ArtefactFerrumGainsData>();
    Bind<actions::MovementControllerSettings>();
    Bind<actions::FootStepsSoundSettings>();
    Bind<player::StartIngridients>();
    Bind<framework::JoysPlayerSettings>();
    Bind<building::CoordinatesSettings>();
    Bind<building::Constructions>();
    Bind<markers::UidToMarkerDatabase>();
    Bind<worldmap::HudMapSettings>();
    Bind<markers::MarkerBehaviorSettings>();
    Bind<actions::ArmsData>();
    Bind<loot::Pickables>();
    Bind<loot::LimitDrop>();
    Bind<loot::ResourcesDataBase>();
    Bind<stations::Stations>();
    Bind<enemies::Turrets>();
    Bind<stations::Extractors>();
    Bind<items::Bags>();
    Bind<loot::ItemGenerator>();
    Bind<app::RaftAudioMixer>();
    Bind<actions::PickupContainerSettings>();
    Bind<building::BuildingInteractionSettings>();
    Bind<world::WorldTime>();
    Bind<shop::LootBoxes>();
    Bind<player::EventParams>();
    Bind<actions::WeaponModels>();
    Bind<loot::DropContainersData>();
    Bind<markers::MarkerSettingsData>();
    Bind<loot::LongUnlockData>();
    Bind<player::CharacteristicsData>();
    Bind<player::EffectsData>();
    Bind<offers::TimeOffersData>();
    Bind<offers::TimeOffersGraphics>();
    Bind<shop::BoxSettings>();
    Bind<offers::NewYearSettings>();
    Bind<menus::SocialButtonSettings>();
    Bind<player::ClothData>();
    Bind<npc::EquipWeaponPrefabs>();
    Bind<shop::ModernShopData>();
    Bind<shop::ResourcesCategory>();
    Bind<offers::IapForNeeds>();
    Bind<player::StatusesSettings>();
    Bind<creatures::MonsterSettings>();
    Bind<app::GraphicsSetting>();
}

}  // namespace assembly

INSTALLER(assembly::GameInstaller)
INSTALLER(assembly::GameDataInstaller)
INSTALLER(assembly::SurvivalSettingsInstaller)
