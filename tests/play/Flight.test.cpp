// Up, away and down again, by touches alone: build/play/flight-*.png.

#include "engine/input/Keys.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/Terrain.h"
#include "engine/render/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/player/health/DamageSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/hints/HintStatusView.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/flight/FlightManager.h"
#include "game/world/flight/FlightSignals.h"
#include "game/world/flight/FlyButton.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/Landing.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/OpenGlobalMapSignal.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <array>
#include <cmath>

using world::FlyManager, world::FlyView;
using Place = world::MapLocationManager;

namespace {

struct Pilot : AfterStory {
    Pilot() { Seconds(3); }
    FlyView& Raft() { return *GetWorld().Find<FlyView>(); }
    bool IsAtHelm() { return Get<world::FlightManager>().IsInterfaceEnable(); }
    void Rise() {
        Get<stations::BurnerManager>().AddPercentFuel(50);
        FlyManager::SetIsFly(true);
        Seconds(1.5);
    }
    void TakeHelm(double then) {
        Get<world::FlightInterfaceEnable>().Fire(true);
        Seconds(then);
    }
};

}  // namespace

TEST(Flight, BeforeTheStoryAllowsItTheKeyTellsSo) {
    RaftPlay game({.Scene = "Game"});
    game.WaitForRaft();
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.PressKey("T");
    game.Frames(3);
    ASSERT_EQ(1u, alerts->size());
    EXPECT_EQ("Lever.NotYet", std::get<0>(alerts->at(0)));
}

// At the edge of the sky lies the map. It opens once, and the raft looks home again.
TEST(Flight, AtTheEdgeOfTheSky) {
    Pilot game;
    FlyView& raft = game.Raft();
    const auto maps = game.Hear<world::OpenGlobalMapSignal>();
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Rise();
    game.TakeHelm(1);
    raft.SetPosition(raft.Position() + engine::Vector3{82, 0, 0});
    ASSERT_TRUE(game.Until([&] { return !maps->empty(); }, 8)) << raft.Position().x;
    ASSERT_FALSE(alerts->empty());
    EXPECT_EQ("SkyBorder", std::get<0>(alerts->back())) << "he isn't on foot";
    EXPECT_FALSE(game.IsAtHelm());
    EXPECT_FALSE(FlyManager::IsFly());
    EXPECT_LT(raft.Ahead().x, -0.9f);
    game.Seconds(3);
    game.Screenshot("flight-edge");
    EXPECT_EQ(1u, maps->size());
    game.PressBack(), game.Seconds(1);
    game.Player().SetLocalPosition({0, 1.7f, 0});
    raft.SetPosition(raft.Position() + engine::Vector3{12, 0, 0});
    game.Seconds(3);
    EXPECT_EQ(1u, maps->size()) << "he may walk his own deck";
    raft.SetAngle(0);
    game.Rise();
    game.TakeHelm(4);
    EXPECT_EQ(2u, maps->size()) << "and flies no farther";
    game.PressBack(), game.Seconds(4);
    alerts->clear();
    const float edge = raft.Position().x;
    game.Rise();
    game.TakeHelm(12);
    EXPECT_LT(raft.Position().x, edge - 20) << "he flies home";
    EXPECT_EQ(0, std::ranges::count(*alerts, std::tuple(std::string("SkyBorder"))));
}

TEST(Flight, ALowRaftComesDownAtTheEdge) {
    Pilot game;
    FlyView& raft = game.Raft();
    game.Rise();
    game.TakeHelm(1);
    raft.SetPosition({raft.Position().x + 92, 30, raft.Position().z});
    const auto maps = game.Hear<world::OpenGlobalMapSignal>();
    ASSERT_TRUE(game.Until([&] { return !maps->empty(); }, 8)) << raft.Position().x;
    EXPECT_TRUE(game.Until([] { return *FlyManager::IsOnSand; }, 20)) << raft.Position().y;
}

// It hangs over its place again, and he stands on it.
TEST(Flight, AKillUnderWayCostsNothing) {
    Pilot game;
    game.Rise();
    game.TakeHelm(6);
    const int fuel = game.Get<stations::BurnerManager>().GetCurrentFuel();
    game.Kill();
    game.Start();
    game.Seconds(4);
    EXPECT_FALSE(FlyManager::IsFly());
    EXPECT_NEAR(fuel, game.Get<stations::BurnerManager>().GetCurrentFuel(), 15);
    actions::Movement& body = game.Player();
    EXPECT_FALSE(body.IsOutRaft());
    EXPECT_TRUE(body.Grounded());
}

// Who dies there, or comes from a window with something to build, stands on deck again.
TEST(Flight, TheHelmIsLeftWhenAllWindowsClose) {
    Pilot game;
    game.Rise();
    const auto sees = [&] { return game.GetWorld().FindTagged("MainCamera")->Get<engine::Camera>()->Enabled(); };
    game.TakeHelm(3);
    EXPECT_FALSE(sees());
    game.Get<ui::OnBackFull>().Fire();
    EXPECT_FALSE(game.IsAtHelm());
    EXPECT_TRUE(sees());

    game.Seconds(3);
    game.TakeHelm(3);
    game.Get<app::Damage>().Fire(false, "Wolf", 1000);
    game.Seconds(3.5);
    EXPECT_FALSE(game.IsAtHelm());
    EXPECT_TRUE(sees());
    const FlyView& raft = game.Raft();
    const engine::Vector3 place = raft.Position();
    game.Seconds(10);
    EXPECT_NEAR(0, Distance(place, raft.Position()), 0.01f) << "the dead steer nothing";
    game.Get<world::OpenGlobalMapSignal>().Fire();  // it had still reached the edge
    EXPECT_FALSE(game.Find("AreasMapWindow/Main"));
    game.Finger().Tap(game.At("StatisticsWindow2/Free/Go"));
    game.Seconds(3);
    actions::Movement& body = game.Player();
    EXPECT_TRUE(body.Grounded() && !body.IsOutRaft());
    EXPECT_TRUE(FlyManager::IsFly());
    game.Screenshot("flight-revived");
}

TEST(Flight, TheButtonLandsAndTakesOff) {
    AfterStory game;
    game.Seconds(3);
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    game.Seconds(2);
    game.Tap("UIControll/Fly", 2);
    EXPECT_TRUE(FlyManager::IsFly());
    game.Tap("UIControll/Fly", 1.2);
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Tap("UIControll/Crafting");
    EXPECT_FALSE(game.IsOpen("Craft/Main"));
    EXPECT_EQ(1u, alerts->size()) << "he is told why";
    EXPECT_TRUE(game.Until([] { return *FlyManager::IsOnSand; }));
    game.Player().SetPosition(game.Get<FlyView>().GetTransform().PointToWorld({-12, 2, 0}));
    game.Seconds(1);
    EXPECT_TRUE(game.Player().IsOutRaft());
    game.Tap("UIControll/Fly", 1.2);
    EXPECT_FALSE(game.Player().IsOutRaft()) << "it may have landed on a rock, out of his reach";
    EXPECT_FALSE(FlyManager::IsFly());
    game.Tap("UIControll/Fly");
    EXPECT_TRUE(game.Until([&] { return game.Get<FlyView>().IsOnMaxAltitude(); }));
}

// He had fed the burner before the story let him fly, and was off the raft when it did.
TEST(Flight, NobodyIsToldToFlyWhoCant) {
    for (const bool isOnRaft : {true, false}) {
        AfterStory game;
        if (!isOnRaft) game.GoDown();
        game.Seconds(3);
        game.Get<stations::BurnerManager>().AddPercentFuel(50);
        game.Get<app::StatisticsAdd>().Fire("burn.fuel", 1);
        game.Seconds(1);
        game.Get<ui::OnBackWindow>().Fire("Burner");
        game.Seconds(1);
        EXPECT_EQ(isOnRaft, bool(game.GetWorld().Find<ui::HintStatusView>()));
    }
}

// A slow device sinks half a metre in a frame; the deck lies on the ground all the same, and on a gentle slope.
TEST(Flight, ASlowDeviceDoesntBuryTheDeck) {
    for (const auto& [frame, aside] : {std::pair{1.0 / 60, 0.f}, {0.15, 0.f}, {0.3, 0.f}, {1.0 / 60, 50.f}}) {
        Pilot game;
        FlyView& raft = game.Raft();
        const auto& land = *game.GetWorld().Find<engine::Terrain>();
        const auto ground = [&](engine::Vector3 at) { return land.GetTransform().Position().y + land.HeightAt(at); };
        game.Rise();
        const engine::Vector3 place = raft.Position() + engine::Vector3{aside, 0, aside};
        raft.SetPosition({place.x, ground(place) + 4, place.z});
        FlyManager::SetIsFly(false);
        for (double passed = 0; passed < 8 && !FlyManager::IsOnSand; passed += frame) game.Frame(frame);
        ASSERT_TRUE(*FlyManager::IsOnSand);
        game.Seconds(0.5);
        float lowest = 9;
        for (const auto* floor : game.GetWorld().FindAll<world::LandingLocator>()) {
            const engine::Vector3 at = floor->GetTransform().Position();
            lowest = std::min(lowest, at.y - ground(at));
        }
        EXPECT_NEAR(0.25f, lowest, 0.02f) << frame << " " << aside;
    }
}

// He has stepped off, and it comes down on him.
TEST(Flight, TheRaftBuriesNobody) {
    AfterStory game;
    game.Seconds(3);
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    FlyManager::SetIsFly(true);
    game.Seconds(1.2);
    auto& body = game.Player();
    FlyView& raft = *game.GetWorld().Find<FlyView>();
    const auto& land = *game.GetWorld().Find<engine::Terrain>();
    for (const float aside : {0.f, 2.f}) {
        const auto above = [&](engine::Vector3 at, float height) {
            return engine::Vector3{at.x, land.GetTransform().Position().y + land.HeightAt(at) + height, at.z};
        };
        FlyManager::SetIsFly(false);
        ASSERT_TRUE(game.Until([&] { return raft.DirectionY() < 0; }, 2));
        raft.SetPosition(above(raft.Position(), 9));
        body.SetPosition(above(raft.Position() + engine::Vector3{aside, 0, aside}, 1));
        ASSERT_TRUE(game.Until([] { return *FlyManager::IsOnSand; }, 5));
        game.Seconds(2);
        EXPECT_TRUE(body.Grounded()) << aside;
        EXPECT_LT(above(body.Position(), 0).y, body.Position().y) << aside;
        FlyManager::SetIsFly(true);
        game.Seconds(1.2);
    }
}

TEST(Flight, ARaftThatClimbsTakesAlongWhoClimbsItsLookout) {
    Pilot game;
    FlyView& raft = game.Raft();
    raft.SetPosition(raft.Position() - engine::Vector3::Up() * 60);
    game.Rise();
    auto& body = game.Player();
    const engine::Vector3 ladder =
        raft.GetTransform().PointToLocal(game.At("Pieces/Lookout.0/Ladder").GetTransform().Position());
    body.SetLocalPosition(ladder + engine::Vector3{1, 0.9f, 0});
    game.Frames(2);
    body.ForceRotateTo(raft.GetTransform().PointToWorld(ladder + engine::Vector3::Up()));
    auto& keys = game.GetWorld().Get<engine::Keys>();
    keys.Press("W"), game.Seconds(3), keys.Release("W");
    EXPECT_EQ(1, raft.DirectionY());
    EXPECT_NEAR(4.9f, raft.GetTransform().PointToLocal(body.Position()).y, 0.1f);
}

TEST(Flight, KeysSteerHimToo) {
    Pilot game;
    game.Rise();
    game.TakeHelm(1.5);
    FlyView& raft = *game.GetWorld().Find<FlyView>();
    game.Seconds(1);
    ASSERT_TRUE(raft.IsFlightEnable());
    const float angle = raft.Angle();
    auto& keys = game.GetWorld().Get<engine::Keys>();
    keys.Press("D"), game.Seconds(2), keys.Release("D");
    EXPECT_GT(raft.Angle(), angle + 5);
    keys.Press("A"), game.Frames(5), keys.Press("D"), game.Frames(5), keys.Release("A"), game.Frames(2);
    const float turned = raft.Angle();
    game.Seconds(1), keys.Release("D");
    EXPECT_GT(raft.Angle(), turned + 2) << "from one to the other without a gap";
    const auto press = [&](const char* key) { keys.Press(key), game.Frames(6), keys.Release(key); };
    press("W"), game.Seconds(3);
    EXPECT_TRUE(raft.IsFlightEnable()) << "it drives already";
    press("S"), press("W"), game.Seconds(3);
    EXPECT_TRUE(raft.IsFlightEnable()) << "it runs out, and he goes on";
    press("W"), press("S");
    EXPECT_TRUE(game.Until([&] { return !raft.IsFlightEnable(); }, 15)) << "it runs out";
    press("S"), press("W"), game.Seconds(1);
    EXPECT_TRUE(raft.IsFlightEnable()) << "the last key counts";
    press("S"), game.Seconds(15);
    game.Screenshot("flight-keys");
    game.PressKey("J"), game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("ModernQuestsJournal/Main"));
    game.PressKey("J"), game.Seconds(1);
    game.Player().SetLocalPosition({1.7f, game.Player().LocalPosition().y, 0});
    game.Frames(2), game.Player().ForceRotateTo(game.At("Helm").GetTransform().Position());
    const auto twice = [&](const char* key) {  // in doubt: his view comes back slowly
        game.PressKey(key), game.Seconds(0.3), game.PressKey(key), game.Seconds(1.5);
    };
    twice("E");
    EXPECT_FALSE(game.IsAtHelm());
    game.TakeHelm(1.5);
    game.PressBack();
    game.Seconds(1.5);
    EXPECT_FALSE(game.IsAtHelm());
    game.TakeHelm(1.5);
    twice("T");  // as on deck
    EXPECT_FALSE(game.IsAtHelm() || FlyManager::IsFly());
}

// Some windows close those below, and some close without a word.
TEST(Flight, WhatLayOverTheHelmGivesWayToItUntilHeHasArrived) {
    Pilot game;
    game.Rise();
    game.TakeHelm(1.5);
    for (const auto& [button, window] : {std::pair("Options", "Pause"), {"Quest", "ModernQuestsJournal"}}) {
        game.Tap(std::string("FlightControl/") + button, 1);
        game.Screenshot(std::string("flight-") + window);
        EXPECT_TRUE(game.IsOpen(window));
        EXPECT_FALSE(game.IsOpen("FlightControl/Options")) << window;
        game.PressBack();
        game.Seconds(1);
        EXPECT_TRUE(game.IsOpen("FlightControl/Options")) << window;
    }
    game.Get<world::OpenGlobalMapSignal>().Fire();
    game.Seconds(1);
    game.Tap("AreasMapWindow/Main/Land/SecondZone", 4);
    for (int i = 0; i < 3; ++i) game.PressBack(), game.Seconds(0.7);
    EXPECT_FALSE(game.IsAtHelm()) << "the raft hangs still";
    EXPECT_TRUE(game.IsOpen("UIControll/Map"));
}

// By map it arrives as high as it hangs, and so it waits for who comes back from below.
TEST(Flight, WhoTakesOffInTheSkySeesTheRaftClimb) {
    Pilot game;
    const float hangs = game.Raft().Position().y;
    for (int i = 0; i < 2; ++i) {
        game.Rise();
        game.Seconds(2);
        EXPECT_LT(hangs + 5, game.Raft().Position().y);
        game.Get<world::DownToSurface>().Fire("Loc_Start", game.GetWorld().Make("Place"));
        EXPECT_EQ(hangs, game.Raft().Position().y);
    }
}

// It sinks as soon as there is none, also below who only walks about.
TEST(Flight, OnDeckHeIsWarnedOnceThatFuelRunsLow) {
    Pilot game;
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Get<stations::BurnerManager>().AddPercentFuel(5);
    FlyManager::SetIsFly(true);
    game.Seconds(15);
    EXPECT_TRUE(alerts->empty()) << "he knows that he took off with little";
    game.Seconds(15);
    EXPECT_EQ((std::vector{std::tuple(std::string("Fuel.Finish"))}), *alerts);
}

TEST(Flight, WhoFliesIsntToldThatHeCan) {
    Pilot game;
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    for (const bool flies : {true, false}) {
        FlyManager::SetIsFly(flies);
        game.Frames(2);
        game.Get<app::StatisticsAdd>().Fire("burn.fuel", 1);
        game.Get<ui::OnBackWindow>().Fire("Burner");
        EXPECT_EQ(!flies, game.Get<world::FlyButtonHint>().IsNeedHintNow());
    }
}

TEST(Flight, TheRaftBurnsNothingWhileHeIsBelow) {
    Pilot game;
    game.Rise();
    game.TakeHelm(1.5);
    const auto& burner = game.Get<stations::BurnerManager>();
    const int fuel = burner.GetCurrentFuel();
    EXPECT_LT(fuel, burner.GetMaxFuel() / 2);
    game.Get<world::DownToSurface>().Fire("Loc_Base", game.GetWorld().Make("Place"));
    game.Seconds(3);
    EXPECT_FALSE(game.IsAtHelm());
    EXPECT_EQ(fuel, burner.GetCurrentFuel());
}

TEST(Flight, APropellerTurnsWhileHeSteers) {
    Pilot game;
    auto& build = game.Get<building::INewBuild>();
    build.Build({.Uid = "Engine", .Position = {0, 0.1f, -3}}, building::NewBuildKey::Raft_Island);
    const auto pieces = build.GetAllBuildings(building::NewBuildKey::Raft_Island);
    const auto propeller = std::ranges::find_if(pieces, [](auto& each) { return each.Value->Uid == "Engine"; });
    ASSERT_TRUE(propeller != pieces.end() && propeller->Object);
    const engine::Transform& blades = propeller->Object->Child("Blades")->GetTransform();
    const auto hasTurned = [&] {
        const float before = blades.LocalEulerAngles().z;
        game.Frames(7);
        return std::abs(blades.LocalEulerAngles().z - before) > 1;
    };
    EXPECT_FALSE(hasTurned());
    game.Rise();
    game.TakeHelm(3);
    EXPECT_TRUE(hasTurned());
    game.Screenshot("flight-propeller");
}

// Who steps off where the raft comes down can walk to all that the place has, and back on deck.
class FlightInArea : public testing::TestWithParam<std::size_t> {};
INSTANTIATE_TEST_SUITE_P(Each, FlightInArea, testing::Values(0, 1, 2));

TEST_P(FlightInArea, LandsInEveryPlaceOnGroundThatLeadsOn) {
    AfterStory game({.Scene = "Game", .FrameRate = 30});
    game.Seconds(1);
    game.Get<stations::BurnerManager>().AddPercentFuel(90);
    auto& body = game.Player();
    FlyView& raft = *game.GetWorld().Find<FlyView>();
    const auto walk = [&](float yaw) {
        body.ForceRotateRaw({0, yaw, 0});
        game.WalkAhead(1);
        game.Seconds(0.3);
    };
    const auto& areas = game.Get<world::LocationZones>().GetAll();
    ASSERT_EQ(3u, areas.size());
    const world::LocationZone& zone = areas[GetParam()];
    for (const world::LocationInZone& row : zone.Locations) {
        SCOPED_TRACE(row.Location);
        game.Get<world::EnterZone>().Fire(zone.Uid, row.Location, false);
        ASSERT_TRUE(game.Until(
            [&] { return *Place::CurrentLocation == row.Location && Place::IsPreLoaded && !Place::IsLoading; }, 5));
        EXPECT_FALSE(body.IsOutRaft()) << "who stood below the landed raft is taken along";
        FlyManager::SetIsFly(true);
        game.Seconds(1.1);
        const auto& land = *game.GetWorld().Find<engine::Terrain>();
        const auto above = [&](engine::Vector3 at, float height) {
            return engine::Vector3{at.x, land.GetTransform().Position().y + land.HeightAt(at) + height, at.z};
        };
        raft.SetPosition(above(raft.Position(), 3));
        FlyManager::SetIsFly(false);
        ASSERT_TRUE(game.Until([] { return *FlyManager::IsOnSand; }, 5));
        game.Screenshot("flight-landed-" + row.Location);

        body.SetLocalPosition({-2, body.LocalPosition().y, 7});  // on an islet
        walk(0);
        EXPECT_TRUE(body.IsOutRaft() && body.Grounded());
        walk(180);
        EXPECT_FALSE(body.IsOutRaft());
        body.SetLocalPosition({0.2f, body.LocalPosition().y, -3.6f});  // where no railing is
        walk(180);
        EXPECT_TRUE(body.IsOutRaft() && body.Grounded());
        auto& ways = game.GetWorld().Get<engine::WalkGraph>();
        ways.Finish();
        const auto canTake = [&](engine::Vector3 thing) {  // from one of its sides
            return std::ranges::any_of(std::array{0.f, 45.f, 90.f, 135.f, 180.f, 225.f, 270.f, 315.f}, [&](float side) {
                const engine::Vector3 beside = engine::Quaternion::Euler({0, side, 0}) * engine::Vector3{0, 0, 1.8f};
                return ways.CanReach(body.Position(), above(thing + beside, 0));
            });
        };
        for (const engine::SceneObject* top : game.GetWorld().Get<engine::Scenes>().Find(row.Location)->Roots()) {
            const engine::SceneObject* things = top->Child("Things");  // they sleep
            if (!things) continue;
            for (const engine::SceneObject* each : things->Children())
                EXPECT_TRUE(canTake(each->GetTransform().Position())) << each->Name();
        }
        walk(0);
        EXPECT_FALSE(body.IsOutRaft()) << "back on deck";
        walk(180);
    }
}

TEST(Flight, TheLeverTheHelmAndDownToTheSand) {
    Pilot game;
    FlyView& raft = game.Raft();
    actions::Movement& body = game.Player();
    const auto told = game.Hear<app::StatisticsAdd>();
    const auto heard = [&](const char* key) {
        return std::any_of(told->begin(), told->end(), [&](auto& each) { return std::get<0>(each) == key; });
    };
    body.SetLocalPosition({1.7f, body.LocalPosition().y, 0});  // before the levers
    const auto use = [&](const char* lever) {
        body.ForceRotateTo(game.At(lever).GetTransform().Position() + engine::Vector3{0, 0.1f, 0});
        game.Seconds(0.5);
        game.Screenshot(std::string("flight-") + lever);
        game.Finger().Tap(game.At("UIControll/Interaction"));
        game.Seconds(1.5);
    };

    use("TakeOff");
    EXPECT_FALSE(FlyManager::IsFly()) << "without fuel";
    body.ForceRotateTo(game.At("Pieces/Burner.0").GetTransform().Position() + engine::Vector3{0, 0.7f, 0});
    game.Seconds(0.5);
    game.Screenshot("flight-stove");
    game.Finger().Tap(game.At("UIControll/Interaction"));
    game.Seconds(1);
    game.Screenshot("flight-burner");
    EXPECT_TRUE(game.Find("BurnerPanel"));
    game.Get<ui::OnBack>().Fire();
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    game.Seconds(1.5);
    use("TakeOff");
    EXPECT_GT(game.At("Raft/Frame/Burner/Flame").GetTransform().LocalScale().x, 2) << "flame and sound";
    EXPECT_TRUE(FlyManager::IsFly());
    EXPECT_TRUE(heard("fly.switcher.click"));
    use("Crank");
    use("Helm");
    ASSERT_TRUE(game.IsAtHelm());
    game.Seconds(1);
    game.Screenshot("flight-helm");
    game.GetWorld().Get<engine::Window>().SetSize(960, 720);
    game.Frames(3);
    game.Screenshot("flight-tablet");
    game.GetWorld().Get<engine::Window>().SetSize(1280, 720);
    EXPECT_TRUE(raft.IsFlightEnable());
    const engine::Vector3 from = raft.Position();
    game.Seconds(3);
    EXPECT_GT(raft.Position().x, from.x + 10);

    game.Finger(1).Down(game.At("FlightControl/Turn/Right"));
    game.Seconds(2);
    game.Screenshot("flight-turn");
    game.Finger(1).Up();
    EXPECT_GT(raft.Angle(), 20);

    engine::SceneObject& sand = game.GetWorld().Make("Dune");
    sand.SetTag("Sand");
    sand.Add<engine::BoxCollider>().SetSize({200, 1, 200});
    sand.GetTransform().SetPosition(raft.Position() - engine::Vector3{0, 25, 0});
    game.Finger().Tap(game.At("FlightControl/Land"));
    game.Seconds(2);
    EXPECT_FALSE(game.IsAtHelm());
    EXPECT_FALSE(FlyManager::IsFly());
    ASSERT_TRUE(game.Until([] { return *FlyManager::IsOnSand; }, 10));
    game.Seconds(1);
    game.Screenshot("flight-landed");
    EXPECT_TRUE(heard("raft.landing"));
    EXPECT_TRUE(raft.IsLanded());
    EXPECT_NEAR(sand.GetTransform().Position().y + 0.5f, raft.Position().y, 0.6f) << "a step down to the sand";
}
