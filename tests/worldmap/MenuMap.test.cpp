// Expeditions and trips of the menu's map. Nothing opens them yet, so the tests make them.

#include "engine/core/Fields.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/SavedRecord.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/table/Items.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/widgets/ActionButtons.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/worldmap/dormant/EventPanelManager.h"
#include "game/worldmap/dormant/IslandTravel.h"
#include "game/worldmap/dormant/IslandWindows.h"
#include "game/worldmap/dormant/MapPanController.h"
#include "game/worldmap/menumap/EventRewardManager.h"
#include "game/worldmap/menumap/LocationView.h"
#include "game/worldmap/menumap/LocationsDb.h"
#include "game/worldmap/menumap/MapCameraManager.h"
#include "game/worldmap/menumap/MapEventsManager.h"
#include "game/worldmap/menumap/MapSignals.h"
#include "game/worldmap/menumap/MarkerManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <set>

using namespace worldmap;

namespace {

struct MenuMap : AfterStory {
    MenuMap() {
        Seconds(1);
        Services().Declare<LookAt, ZoomIn, ZoomOut, Misclick>();
    }
    engine::Container& Services() { return GetProgram().GetSceneContainer(); }
    MapEventsManager& Events() { return Get<MapEventsManager>(); }
    template <class T>
    T& Put(const std::string& name) {  // on the screen
        const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        return *engine::Instantiate(Services(), original->Object(), {.Parent = &Get<ui::UIHudInterface>().Object()})
                    .Get<T>();
    }
    template <class Manager, class View>
    void Know(const std::string& name) {  // as installers do it with a window
        View& view = Put<View>(name);
        view.Object().SetActive(false);
        Services().Bind<View>(view);
        Services().Bind<Manager>();
    }
    std::string Words(const std::string& path) { return At(path).Get<engine::Text>()->GetText(); }
};

}  // namespace

TEST(MenuMap, AnExpeditionIsDrawnOncePaidAndTakenOnce) {
    MenuMap game;
    game.Dublons() = 100;
    game.Know<EventRewardManager, UIRewardView>("Map/EventReward");
    auto& panel = game.Put<EventPanel>("Map/EventPanel");
    const auto manager = game.Services().Make<EventPanelManager>(panel);
    manager->Listen();
    manager->Open("Nowhere");
    manager->Open("DryWell");
    const EventData drawn = *game.Events().GetEvent("DryWell");
    EXPECT_EQ(3u, std::set<std::string>(drawn.Rewards.begin(), drawn.Rewards.end()).size());
    EXPECT_EQ(drawn, *game.Events().GetEvent("DryWell")) << "the same, however often somebody looks";
    EXPECT_EQ("-20", game.Words("EventPanel/Needs/Hunger/Text"));
    game.Frames(2);
    game.Screenshot("menumap-expedition");

    game.Tap("EventPanel/Start");
    manager->Tick();
    EXPECT_EQ(100 - drawn.DublonPrice, game.Dublons());
    EXPECT_TRUE(game.Events().IsEventStarted());
    EXPECT_LE(30 * 60 - 2, game.Events().GetRemainingTime("DryWell"));
    EXPECT_GT(60 * 60, game.Events().GetRemainingTime("DryWell"));
    EXPECT_TRUE(game.IsOpen("EventPanel/Timer"));

    game.Kill(), game.Start();
    game.Seconds(1);
    EXPECT_TRUE(game.Events().IsEventStarted()) << "it goes on without the game";
    game.Events().QuickFinishEvent("DryWell");
    EXPECT_EQ(0, game.Events().GetRemainingTime("DryWell"));

    game.Services().Declare<LookAt, ZoomIn, ZoomOut, Misclick>();
    game.Know<EventRewardManager, UIRewardView>("Map/EventReward");
    game.Get<ui::WindowsController>().Window<EventRewardManager, std::string>().Fire("DryWell");
    game.Seconds(0.6);
    game.Screenshot("menumap-reward");
    const int before = game.Has(drawn.Rewards[0]);
    game.Tap("EventReward/Main/Take", 0.8);
    EXPECT_LT(before, game.Has(drawn.Rewards[0]));
    EXPECT_FALSE(game.Events().IsEventStarted());
    EXPECT_FALSE(game.IsOpen("EventReward"));
    EXPECT_NE(drawn.Rewards, game.Events().GetEvent("DryWell")->Rewards) << "another one";
}

TEST(MenuMap, WhatTheTableNoLongerHasHoldsNothingUp) {
    MenuMap game;
    const int seed = [&] {
        game.Events().GetEvent("WreckField");
        game.Events().Clear();
        return game.Get<framework::IDataService>().GetInt(MapEventsManager::SEED_KEY);
    }();
    EXPECT_LT(0, seed) << "the next is another one";
    app::SavedRecord<EventsStarted, "Map.Events"> record(game.Services());
    record->List = {{.Uid = "Gone", .IsStart = true}};
    const auto events = game.Services().Make<MapEventsManager>();
    EXPECT_FALSE(events->IsEventStarted());
    EXPECT_EQ(nullptr, events->GetEvent("Gone"));
    EXPECT_EQ(0, events->GetRemainingTime("Gone"));
    events->StartEvent("Gone"), events->QuickFinishEvent("Gone"), events->FinishEvent("Gone");
}

TEST(MenuMap, TheEyesFollowAFingerAndStayOnTheMap) {
    MenuMap game;
    auto& camera = game.Put<CameraPanel>("Map/CameraPanel");
    const auto manager = game.Services().Make<MapCameraManager>(camera);
    manager->Listen();
    const auto back = game.Hear<ZoomOut>();
    game.Get<Misclick>().Fire();
    EXPECT_EQ(0u, back->size());
    manager->ActiveZoomButton(true);
    game.Get<Misclick>().Fire();
    game.Tap("CameraPanel/Back");
    EXPECT_EQ(2u, back->size());
    manager->ZoomIn(nullptr), manager->ZoomOutNow();  // there is no stage yet
    EXPECT_FALSE(manager->IsPlaying());
    manager->Unlisten();

    auto& ground = game.Put<MapPanView>("Map/Ground");
    engine::Transform& dummy = game.GetWorld().Make("Dummy").GetTransform();
    dummy.SetPosition(ground.GetTransform().Position());
    ground.Move({10, 0, 4}, dummy);
    EXPECT_NEAR(5, dummy.Position().x - ground.GetTransform().Position().x, 0.01);
    ground.Move({1000, 0, 0}, dummy);
    EXPECT_NEAR(100, dummy.Position().x - ground.GetTransform().Position().x, 0.01);
    const auto finger = game.Services().Make<MapPanController>(ground, dummy);
    game.Get<framework::JoysPlayerSettings>().Joys().Pitch.Set(-10);
    finger->Tick();
    EXPECT_GT(100, dummy.Position().x - ground.GetTransform().Position().x);
    engine::Transform& cloud = game.At("Ground/Cloud").GetTransform();
    const float before = cloud.LocalPosition().z;
    game.Seconds(1);
    EXPECT_LT(before, cloud.LocalPosition().z);
}

TEST(MenuMap, ASignLeadsToItsPlace) {
    MenuMap game;
    auto& place = game.Put<LocationView>("Map/Location");
    worldmap::LocationsDb places;
    ASSERT_TRUE(engine::FromJson(
        R"({ "_locations": [{ "Uid": "Raft" }, { "Uid": "Temple" }], "_markerPrefab": "Map/Marker" })", places));
    game.Services().Bind(places);
    game.Services().Bind<LocationView>(place).Id("Temple");
    const auto controller = game.Services().Make<LocationController>(place);
    game.Services().Bind<ILocation>(*controller).Id("Temple");
    const auto manager = game.Services().Make<MarkerManager>(game.Put<LocationsView>("Windows/LocationsView"));
    manager->Listen();
    std::vector<std::string> seen;
    game.Get<ZoomIn>().Listen(&game, [&](ILocation& at) { seen.push_back(at.Uid()); });
    game.GetWorld().Find<MarkerView>()->Get<ui::UIWorldButton>()->OnClick();
    game.Get<LookAt>().Fire("Nowhere");
    manager->ShowMarkers(false);
    game.Get<LookAt>().Fire("Temple");
    EXPECT_EQ(std::vector<std::string>{"Temple"}, seen) << "signs that are hidden lead nowhere";
    manager->Focus("Temple");
    EXPECT_EQ(2u, seen.size());
}

TEST(MenuMap, ABoatCarriesThePlayer) {
    MenuMap game;
    engine::SceneObject& object = game.GetWorld().Make("Boat");
    auto& boat = object.Add<Boat>();
    engine::Inject(game.Services(), object);
    object.GetTransform().SetPosition({0, 200, 0});
    boat.Swim({0, 200, 30}, {0, 200, 60}, 3);
    game.Seconds(1.5);
    EXPECT_NEAR(0, (game.Get<actions::Movement>().Position() - object.GetTransform().Position()).x, 0.1);
    EXPECT_LT(1, object.GetTransform().Position().z);
    game.Seconds(2);
    EXPECT_NEAR(30, object.GetTransform().Position().z, 0.01);
}

TEST(MenuMap, ATripIsShortenedForDublons) {
    MenuMap game;
    game.Dublons() = 1000;
    auto& trip = game.Put<SwimIslandWindow>("Map/Trip");
    int arrived = 0;
    trip.Listen({&game, [&] { ++arrived; }});
    trip.SetTimer(600);
    game.Frames(2);
    EXPECT_EQ(0, arrived);
    trip.Pause();
    game.Seconds(3);
    trip.Resume();
    game.Screenshot("menumap-trip");
    game.Tap("Trip/Body/Pay");
    EXPECT_EQ(1, arrived);
    EXPECT_GT(1000, game.Dublons());
    EXPECT_FALSE(trip.Object().Active());
}

TEST(MenuMap, AfterAVeryShortTripAButtonLeadsAshore) {
    MenuMap game;
    auto& trip = game.Put<SwimIslandWindow>("Map/Trip");
    int arrived = 0;
    trip.Listen({&game, [&] { ++arrived; }});
    trip.SetTimer(1.5f);
    EXPECT_FALSE(game.IsOpen("Trip/Body"));
    game.Seconds(2);
    EXPECT_EQ(0, arrived);
    EXPECT_FALSE(game.IsOpen("Trip/Body/Pay"));
    game.Screenshot("menumap-ashore");
    game.Tap("Trip/Body/Go");
    EXPECT_EQ(1, arrived);
}

TEST(MenuMap, WindowsTellWhatATripNeeds) {
    MenuMap game;
    game.Dublons() = 30;
    game.Know<AddEnergyManager, AddEnergyView>("Map/Energy");
    game.Know<RequestManagerNew, IslandConditionsViewNew>("Map/Needs");
    auto& windows = game.Get<ui::WindowsController>();
    const auto changes = game.Hear<app::CharacteristicChanged>();
    windows.Window<AddEnergyManager>().Fire();
    game.Seconds(0.6);
    game.Screenshot("menumap-energy");
    EXPECT_EQ("+30", game.Words("Energy/Main/Energy"));
    game.Tap("Energy/Main/Pay", 0.8);
    EXPECT_EQ(5, game.Dublons());
    EXPECT_FALSE(game.IsOpen("Energy/Main"));
    const std::tuple<std::string> boost("EnergyBoostMax.on");
    EXPECT_EQ(1, std::ranges::count(*changes, boost));

    windows.Window<RequestManagerNew, IslandRequest>().Fire({"Wrecks", "RainCatcher", "Bottle"});
    game.Seconds(0.6);
    EXPECT_EQ("First you need: DEW CATCHER", game.Words("Needs/Main/Words"));
    game.Tap("Needs/Main/Close", 0.8);
    EXPECT_FALSE(game.IsOpen("Needs/Main"));

    auto& water = game.Put<NeedWaterFoodWindow>("Map/NeedWaterFood");
    EXPECT_EQ("RainCatcher", water.SetNeedWater());
    EXPECT_EQ("Dew catcher", game.Words("NeedWaterFood/Main/Ok/Text"));
    EXPECT_EQ("FishNet", water.SetNeedFood());
    water.Object().Destroy();
    auto& boat = game.Put<NoBoatWindow>("Map/NoBoat");
    boat.SetTextDescription("No boat");
    EXPECT_EQ("NO BOAT", game.Words("NoBoat/Main/Words"));
    boat.Object().Destroy();

    auto& island = game.Put<SwimIslandView>("Map/Island");
    island.Show({});
    const auto bottoms = [&] {
        std::string open;
        for (const char* each : {"Open", "Level", "Soon"})
            if (game.IsOpen(std::string("Island/Main/") + each)) open += each;
        return open;
    };
    island.SetIslandData("The Gullet", "Windy.", "Scrap");
    island.SetTrophies({game.Get<items::Items>().Get("Scrap")});
    island.SetEnemies({"Scrap"});
    island.SetNeededEnergy(10), island.SetTimes(60, 600);
    EXPECT_EQ("Open", bottoms());
    game.Seconds(0.6);
    game.Screenshot("menumap-island");
    island.SetBlockedByLevel(7);
    EXPECT_EQ("Level", bottoms());
    EXPECT_EQ("FROM LEVEL 7", game.Words("Island/Main/Level"));
    island.SetBlockedBySoon("Soon");
    EXPECT_EQ("Soon", bottoms());
}

TEST(MenuMap, AnIslandIsAPictureFromAfar) {
    MenuMap game;
    engine::SceneObject& object = game.GetWorld().Make("Island");
    engine::SceneObject& picture = game.GetWorld().Make("Picture");
    picture.GetTransform().SetParent(&object.GetTransform());
    auto& island = object.Add<IslandView>();
    engine::Inject(game.Services(), object);
    island.Image = &picture;
    island.Initial("Shore");
    EXPECT_TRUE(picture.Active());
    island.SpriteOn(false);
    EXPECT_NE(nullptr, island.Island());
    EXPECT_FALSE(picture.Active());
    island.SpriteOn(true);
    game.Frames(1);
    EXPECT_EQ(nullptr, island.Island());
    EXPECT_TRUE(picture.Active());
}
