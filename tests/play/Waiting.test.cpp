// Stations and windows that wait for their day: no row and no button leads there, but each works when it is opened. The
// pictures: build/play/waiting-*.png.

#include "game/app/statistics/StatisticsSignals.h"
#include "game/app/time/GameTimer.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/dormant/BuyMoreManager.h"
#include "game/stations/dormant/ConstructionUpgradePopupManager.h"
#include "game/stations/dormant/NeedMoreProcessesManager.h"
#include "game/stations/dormant/StatusStoragePopups.h"
#include "game/stations/dormant/UpgradeForDublonsManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/stations/processes/ProcessesSettings.h"
#include "game/stations/timed/ChristmasManager.h"
#include "game/stations/timed/CollectorManager.h"
#include "game/stations/timed/FabricManager.h"
#include "game/stations/timed/ManufactureManager.h"
#include "game/stations/timed/StationBonfireManager.h"
#include "game/stations/timed/StationUpgradableManager.h"
#include "game/stations/upgrades/StationUpgradePanelManager.h"
#include "game/stations/windows/CraftUpgradableManager.h"
#include "game/stations/windows/StatusStorageManager.h"
#include "game/ui/windows/ViewBindings.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

constexpr const char* Rows = R"({ "List": [
    { "Uid": "Mill", "Kind": "Manufacture", "Containers": [{ "Uid": "Input", "Size": 2 }, { "Uid": "Output", "Size": 2 }],
      "Recipes": [{ "Uid": "Plank", "Duration": 60, "Consume": [{ "Thing": "Log", "Amount": 2 }], "Result": [{ "Thing": "Plank", "Amount": 3 }] }] },
    { "Uid": "Spring", "Kind": "Fabric", "Containers": [{ "Uid": "Output", "Size": 2 }],
      "Recipes": [{ "Uid": "Clay", "Duration": 60, "Result": [{ "Thing": "Clay", "Amount": 4 }] }] },
    { "Uid": "Trap", "Kind": "Collector", "Containers": [{ "Uid": "Output", "Size": 4 }],
      "Recipes": [{ "Uid": "Catch", "Duration": 60, "Result": [{ "Thing": "Meat", "Amount": 1 }, { "Thing": "Fiber", "Amount": 1 }] }] },
    { "Uid": "Fire", "Kind": "StationBonfire",
      "Recipes": [{ "Uid": "MeatFried", "Duration": 60, "Consume": [{ "Thing": "Meat", "Amount": 1 }], "Result": [{ "Thing": "MeatFried", "Amount": 1 }] }] },
    { "Uid": "Bench", "Kind": "StationUpgradable",
      "Recipes": [{ "Uid": "Plank2", "Duration": 60, "Consume": [{ "Thing": "Log", "Amount": 2 }], "Result": [{ "Thing": "Plank", "Amount": 3 }] }] },
    { "Uid": "Bed", "Kind": "Grower",
      "Recipes": [{ "Uid": "Reed", "Duration": 60, "Consume": [{ "Thing": "Log", "Amount": 1 }], "Result": [{ "Thing": "Fiber", "Amount": 3 }] }] },
    { "Uid": "Tree", "Kind": "Christmas", "Containers": [{ "Uid": "Input", "Size": 2 }, { "Uid": "Output", "Size": 2 }],
      "Recipes": [{ "Uid": "Gifts", "Consume": [{ "Thing": "Glass", "Amount": 2 }, { "Thing": "Rope", "Amount": 1 }], "Result": [{ "Thing": "Gear", "Amount": 1 }] }] },
    { "Uid": "Canopy", "Kind": "StatusStorage", "Entries": [{ "Key": "Level" }], "Upgrades": [{ "Level": 1, "Ingredients": [{ "Thing": "Log", "Amount": 3 }] }] },
    { "Uid": "Campfire", "Kind": "Sequence", "Upgrades": [{ "Level": 1 }],
      "Recipes": [{ "Uid": "Stew", "Consume": [{ "Thing": "Meat", "Amount": 1 }], "Result": [{ "Thing": "Stew", "Amount": 1 }] }] } ] })";

struct Future : AfterStory {
    Future() : AfterStory({.Scene = "Game", .Content = Tables()}) {
        Bind<stations::ManufactureManager, stations::UIManufacturePanel>("Manufacture");
        Bind<stations::FabricManager, stations::UIFabricPanel>("Fabric");
        Bind<stations::CollectorManager, stations::UICollectorPanel>("Collector");
        Bind<stations::StationBonfireManager, stations::UIStationBonfirePanel>("StationBonfire");
        Bind<stations::ChristmasManager, stations::UIChristmasPanel>("Christmas");
        Bind<stations::StatusStorageManager, stations::UIStatusStoragePanel>("StatusStorage");
        Bind<stations::StationUpgradableManager, stations::UIStationUpgradablePanel>("StationUpgradable");
        Bind<stations::GoToStatusStoragePopupManager, stations::UIGoToStatusStoragePopup>("GoToStatusStorage");
        Bind<stations::BuildStatusStoragePopupManager, stations::UIGoToStatusStoragePopup>("GoToStatusStorage");
        Bind<stations::ConstructionUpgradePopupManager, stations::UIConstructionUpgradePopup>("ConstructionUpgrade");
        Here().Bind<stations::ChristmasGifts>();
        Here().Bind<stations::BuyMoreManager>();
        Here().Bind<stations::NeedMoreProcessesManager2>();
        WaitForRaft();
    }
    static std::string Tables() {
        static const OwnTables tables{{{"Stations", Rows}}};
        return tables;
    }
    Container& Here() { return GetProgram().GetSceneContainer(); }
    template <class Manager, class View>
    void Bind(const std::string& name) {
        Here()
            .BindFrom<View>([name](const Request& request) {
                auto& layer = request.container.Resolve<ui::UiHudInvisible>();
                return static_cast<View*>(ui::MakeView(request.container, layer, name, IdOf<View>()));
            })
            .Single();
        Here().Bind<Manager>();
    }
    stations::StationInstance& Open(const std::string& station, const std::string& picture = "") {
        auto& all = Get<stations::StationManager>();
        if (!all.FindInstance(station)) all.InitializeStationInBuilding(station, station);
        all.OpenUid(station);
        Seconds(0.6);
        if (!picture.empty()) Screenshot("waiting-" + picture);
        return *all.FindInstance(station);
    }
    template <class Manager>
    void Tick() {  // it was bound too late to be called
        Seconds(1.1);
        Get<Manager>().Tick();
        Frames(2);
    }
    void Put(items::IStorage& storage, int cell, const char* item, int count) {
        storage.At(cell).Set(Get<items::Items>().Get(item), count);
        storage.Fire();
    }
    void Tap(std::string_view path) { Finger().Tap(At(path)), Seconds(0.5); }
    void Close() { Tap("Backpack/Main/Close"); }
};

}  // namespace

TEST(Waiting, AMillTurnsWhatIsPutIntoItIntoPlanks) {
    Future game;
    auto& mill = game.Open("Mill", "mill-recipes");
    game.Tap("Manufacture/Recipes/1");
    game.Put(*mill.StorageInput, 0, "Log", 5);
    game.Tick<stations::ManufactureManager>();
    game.MoveDate(150);
    game.Tick<stations::ManufactureManager>();
    game.Screenshot("waiting-mill");
    EXPECT_EQ(1, mill.StorageInput->At(0).Quantity);
    EXPECT_EQ(6, mill.StorageOutput->At(0).Quantity);
    game.Tap("Manufacture/Work/Take");
    EXPECT_EQ(6, game.Has("Plank"));
    game.Tap("Manufacture/Work/Recipes");
    EXPECT_TRUE(game.IsOpen("Manufacture/Recipes"));
    EXPECT_FALSE(mill.StorageInput->At(0).Thing);
}

TEST(Waiting, ASpringAndATrapFillByThemselves) {
    Future game;
    auto& spring = game.Open("Spring");
    game.Tick<stations::FabricManager>();
    game.MoveDate(100 * 60);
    game.Tick<stations::FabricManager>();
    game.Screenshot("waiting-spring");
    EXPECT_EQ(20, spring.StorageInput->At(0).Quantity) << "no more than a stack";
    game.Tap("Fabric/Take");
    EXPECT_EQ(20, game.Has("Clay"));
    game.Close();

    auto& trap = game.Open("Trap");
    game.Tick<stations::CollectorManager>();
    game.MoveDate(5 * 60 + 1);
    game.Tick<stations::CollectorManager>();
    game.Screenshot("waiting-trap");
    EXPECT_EQ(5, trap.StorageInput->At(0).Quantity + trap.StorageInput->At(1).Quantity);
    EXPECT_TRUE(trap.StorageInput->At(2).IsBlocked());
    game.Tap("Collector/Open1/Video");
    EXPECT_TRUE(game.Until([&] { return !trap.StorageInput->At(2).IsBlocked(); }, 10));
}

TEST(Waiting, AFireRoastsFourAtOnce) {
    Future game;
    auto& fire = game.Open("Fire", "fire");
    game.Put(*fire.StorageInput, 0, "Meat", 5);
    game.Get<stations::StationBonfireManager>().Listen();
    game.Tick<stations::StationBonfireManager>();
    game.Screenshot("waiting-fire-raw");
    game.Tap("StationBonfire/Recipe/Cook");
    EXPECT_EQ(4, fire.StorageInput->At(0).Quantity);
    EXPECT_EQ(2, fire.Entry("Cell0")->Value);
    game.MoveDate(61);
    game.Tick<stations::StationBonfireManager>();
    game.Screenshot("waiting-fire-ready");
    game.Tap("StationBonfire/Slots/1/Take");
    EXPECT_EQ(1, game.Has("MeatFried"));
    EXPECT_EQ(1, fire.Entry("Cell0")->Value);
}

TEST(Waiting, ABenchMakesFourThingsSideBySide) {
    Future game;
    game.Get<money::dublon::Add>().Fire(100, "test");
    const int logs = game.Has("Log");
    auto& bench = game.Open("Bench", "bench");
    game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
    game.Tap("StationUpgradable/Recipe/Cook");
    EXPECT_EQ(logs - 2, game.Has("Log"));
    EXPECT_EQ(2, bench.Entry("Cell0")->Value);
    game.Get<items::PlayerBackpacksManager>().GetBackpack().Remove("Log", game.Has("Log") - 1);
    game.Tap("StationUpgradable/Recipe/Cook");
    game.Tap("VideoOrDublonsExtendedPopup/Main/Station/Buttons/Buy");
    game.Tap("SpeedUpPopup/Main/Buttons/Buy");
    EXPECT_EQ(2, bench.Entry("Cell1")->Value) << "it cooks in the slot that was bought, with wood that was bought, too";
    game.Tick<stations::StationUpgradableManager>();
    game.Screenshot("waiting-bench-works");
    game.MoveDate(61);
    const auto told = game.Hear<app::StatisticsHappened>();
    game.Tick<stations::StationUpgradableManager>();
    EXPECT_TRUE(std::ranges::count(*told, std::tuple(std::string("station.Plank.done"), 1)));
    game.FillBackpack();
    game.Tap("StationUpgradable/Slots/1/Take");
    game.Screenshot("waiting-bench-full");
    EXPECT_EQ(3, bench.StorageOutput->At(0).Quantity);
    game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0).Reset();
    const int planks = game.Has("Plank");
    game.Tap("StationUpgradable/Slots/1/Take");
    EXPECT_EQ(planks + 3, game.Has("Plank"));
}

TEST(Waiting, AGrowersWindowClosesOnceSomethingIsRipe) {
    Future game;
    auto& all = game.Get<stations::StationManager>();
    auto& bed = *(all.Current = all.InitializeStationInBuilding("Bed", "Bed"));
    game.Get<ui::WindowsController>().Window<stations::CraftUpgradableManager, stations::CraftUpgradableData>().Fire(
        {.StationUid = "StationUpgradable"});
    game.Seconds(0.6);
    game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
    game.Tap("StationUpgradable/Recipe/Cook");
    EXPECT_EQ(2, bed.Entry("Cell0")->Value);
    game.Tick<stations::StationUpgradableManager>();
    EXPECT_TRUE(game.IsOpen("StationUpgradable"));
    game.MoveDate(61);
    game.Tick<stations::StationUpgradableManager>();
    game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen("StationUpgradable"));
}

TEST(Waiting, ATreeGivesForWhatHangsThere) {
    Future game;
    auto& tree = game.Open("Tree");
    game.Put(*tree.StorageInput, 0, "Glass", 3), game.Put(*tree.StorageInput, 1, "Rope", 1);
    game.Screenshot("waiting-tree");
    game.Tap("Christmas/Toys/Make");
    game.Screenshot("waiting-gifts");
    EXPECT_EQ(1, tree.StorageInput->At(0).Quantity);
    ASSERT_TRUE(tree.StorageOutput->At(0).Thing);
    game.Tap("Christmas/Gifts/Take");
    EXPECT_FALSE(tree.StorageOutput->At(0).Thing);
    EXPECT_TRUE(tree.StorageOutput->At(1).Thing) << "it wants a video";
    EXPECT_FALSE(game.IsOpen("Backpack/Main"));
}

TEST(Waiting, PopupsSellAndLeadOn) {
    Future game;
    auto& windows = game.Get<ui::WindowsController>();
    game.Get<money::dublon::Add>().Fire(100, "test");
    auto& settings = game.Get<stations::ProcessesSettings>();
    settings.timers = {{.Time = 2 * 60 * 60, .Cost = 5}, {.Time = 24 * 60 * 60, .Cost = 0}};
    settings.Finish = 30;
    auto& processes = game.Get<stations::ProcessesManager>();
    const int max = processes.GetMax();
    windows.Window<stations::BuyMoreManager>().Fire();
    game.Seconds(0.5);
    game.Screenshot("waiting-helpers");
    game.Tap("BuyMoreProcesses/Main/Offers/1");
    EXPECT_EQ(max + 1, processes.GetMax());
    windows.Window<stations::NeedMoreProcessesManager2>().Fire();
    game.Seconds(0.5);
    game.Screenshot("waiting-helper");
    game.Tap("NeedMoreProcesses2/Main/Cancel");

    auto& all = game.Get<stations::StationManager>();
    all.Current = all.InitializeStationInBuilding("Campfire", "Campfire");
    windows.Window<stations::UpgradeForDublonsManager, int>().Fire(20);
    game.Seconds(0.5);
    game.Screenshot("waiting-level");
    game.Tap("YesNoPopup/Main/Buttons/Yes");
    EXPECT_EQ(1, all.Current->Level());

    const items::Item* log = game.Get<items::Items>().Get("Log");
    bool isPaid = false;
    windows.Window<stations::ConstructionUpgradePopupManager, stations::ConstructionUpgradePopupData>().Fire(
        {.OnEnough = {&game, [&] { isPaid = true; }},
         .CurrentIcon = "ThatchFoundation",
         .NextIcon = "WoodenFoundation",
         .Construction = "WoodenFoundation",
         .Ingredients = {{.Thing = "Log", .Item = log, .Amount = 2}}});
    game.Seconds(0.5);
    game.Screenshot("waiting-better");
    game.Tap("ConstructionUpgrade/Main/Upgrade");
    EXPECT_TRUE(isPaid);

    all.Current = all.InitializeStationInBuilding("Canopy", "Canopy");
    windows.Window<items::BackpackManager, std::string>().Fire("StatusStorage");
    game.Seconds(0.6);
    game.Screenshot("waiting-canopy");
    game.Tap("StatusStorage/Next/Upgrade");
    EXPECT_EQ(1, all.Current->Level());
    game.Close();
    windows.Window<stations::GoToStatusStoragePopupManager, std::string>().Fire("Canopy");
    game.Seconds(0.5);
    game.Screenshot("waiting-go");
    game.Tap("GoToStatusStorage/Main/Ok");
    EXPECT_TRUE(game.IsOpen("StatusStorage"));
}

TEST(Waiting, APanelTellsHowFarAnImprovementIs) {
    Future game;
    auto& station = *game.Get<stations::StationManager>().InitializeStationInBuilding("Campfire", "Campfire");
    auto panel = game.Here().Make<stations::StationUpgradePanelManager>();
    SceneObject& place = game.At("PlayerScreen");
    panel->Attach(place.GetTransform());
    panel->Init(station);
    panel->Listen();
    game.Frames(2);
    game.Screenshot("waiting-panel");
    EXPECT_TRUE(game.IsOpen("StationUpgradePanel/Any/Ready"));
    station.Entry("ProcessCount")->Value = game.Get<app::GameTimer>().Start(600, false, false);
    game.Seconds(1.1);
    panel->Tick();
    game.Frames(2);
    game.Screenshot("waiting-panel-now");
    EXPECT_TRUE(game.IsOpen("StationUpgradePanel/Any/Now/Hurry"));
    panel->Unlisten();
}
