// Down through a gate and back up, by touches.

#include "engine/input/Keys.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Renderer.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/body/Movement.h"
#include "game/actions/places/FootStepController.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/BootstrapScene.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/free/FreeResComponentMarker.h"
#include "game/loot/nodes/AbstractResComponentMarker.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/quests/points/IShowQuestPoint.h"
#include "game/quests/points/QuestPoint.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/doors/WorldDoorComponent.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/AutoLadderManager.h"
#include "game/world/places/MapLocationLadder.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallHook.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/zones/LocationTravelSaver.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/LocationZonesManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Quests.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <cstdlib>
#include <map>
#include <queue>
#include <set>
#include <utility>

using world::MapLocationManager, world::RecallManager;

namespace {

struct Traveller : AfterStory {
    Traveller() { Seconds(1.5); }
    // He stands before it and taps it.
    void Use(engine::SceneObject& gate, engine::Vector3 from) {
        const engine::Vector3 middle = gate.GetTransform().Position() + engine::Vector3::Up() * 0.4f;
        Player().SetPosition(middle + from);
        Player().ForceRotateTo(middle);
        Seconds(0.5);
    }
    void GoDown(const std::string& uid) {
        Use(At("Raft/Gate_" + uid + "/Portal"), {-3, 0.6f, 0});
        Tap();
        ASSERT_TRUE(Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5)) << uid;
        Seconds(1);
    }
    void ExpectSpotsApart() {  // else two would share what is saved of one
        std::set<std::string> spots;
        const auto add = [&](const auto& things) {
            for (const auto* each : things)
                EXPECT_TRUE(spots.insert(loot::DropGeneratorSaver::GetComponentUnique(each->Object())).second)
                    << *MapLocationManager::CurrentLocation << ", " << each->Object().Name();
        };
        add(At("OnFoot").GetAllBelow<loot::DropContainerComponent>());
        add(At("OnFoot").GetAllBelow<loot::AbstractResComponentMarker>());
        EXPECT_LT(100u, spots.size());
    }
    void ExpectSpotsFree() {  // else he neither sees nor takes what lies there
        const auto expect = [&](const engine::SceneObject& spot, float height, float radius) {
            const engine::Vector3 middle = spot.GetTransform().Position() + engine::Vector3::Up() * height;
            const auto around = engine::Probe::Sphere(middle, radius);
            for (const auto* each : GetWorld().Get<engine::Physics>().Overlap(around, {.Triggers = false})) {
                const std::string other = each->Object().Path();
                EXPECT_TRUE(dynamic_cast<const engine::TerrainCollider*>(each) || other.starts_with(spot.Path()))
                    << *MapLocationManager::CurrentLocation << ", " << spot.Name() << " stands in " << other;
            }
        };
        for (const auto* each : At("OnFoot").GetAllBelow<loot::DropContainerComponent>())
            expect(each->Object(), 0.4f, 0.25f);
        if (!Find("OnFoot/Idols")) return;
        for (const engine::SceneObject* each : At("OnFoot/Idols").Children()) {
            expect(*each, 0.14f, 0.08f);
            EXPECT_TRUE(CanSee(*each)) << *MapLocationManager::CurrentLocation << ", " << each->Name();
        }
    }
    // Inside a stone it touches nothing, either: from some side it must be seen.
    bool CanSee(const engine::SceneObject& spot) {
        const engine::Vector3 at = spot.GetTransform().Position() + engine::Vector3::Up() * 0.3f;
        for (int turn = 0; turn < 360; turn += 20) {
            const engine::Vector3 way =
                engine::Quaternion::Euler(-20, static_cast<float>(turn), 0) * engine::Vector3{0, 0, 1};
            const engine::Ray inward{at + way * 8, -way};
            if (!GetWorld().Get<engine::Physics>().Ray(inward, {.Length = 8, .Triggers = false})) return true;
        }
        return false;
    }
    void Tap() {
        Finger().Tap(engine::Vector2{640, 300});
        Frames(2);
    }
};

}  // namespace

TEST(Places, OneGoesDownThroughAGateAndComesBackThroughThePortal) {
    Traveller game;
    EXPECT_EQ("FirstZone", *world::LocationZonesManager::CurrentZone);

    // From the deck onto the islet, on foot.
    game.Player().SetLocalPosition({1, 1.7f, -2});
    game.Player().ForceRotateRaw({0, 90, 0});
    game.Seconds(0.5);
    auto thumb = game.Finger(1);
    thumb.Down(engine::Vector2{200, 200});
    game.Frames(1);
    thumb.MoveBy({0, 84});
    EXPECT_TRUE(game.Until([&] { return game.Player().LocalPosition().x > 5.5f; }, 5))
        << game.Player().LocalPosition().x;
    thumb.Up();
    game.Seconds(0.5);
    EXPECT_FALSE(game.Player().IsOutRaft());
    game.Screenshot("places-islet");

    game.Use(game.At("Raft/Gate_Loc_Base/Portal"), {-3, 0.6f, 0});
    game.Screenshot("places-gate");
    game.Tap();
    ASSERT_TRUE(game.Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5));
    EXPECT_FALSE(game.Find("Raft"));
    game.Seconds(1);
    EXPECT_TRUE(game.Player().Grounded());
    game.Screenshot("places-ground");

    game.Player().Yaw(180, 1000);  // it is at his back
    game.Seconds(0.3);
    game.Use(game.At("RecallPoint"), game.Player().CameraForward() * -4.7f);  // from as far as he is told of it
    game.Screenshot("places-portal");
    game.Tap();
    game.Seconds(1);
    EXPECT_FALSE(RecallManager::OnSurface);
    EXPECT_FALSE(game.Player().IsOutRaft()) << "he stands on the islet";
    game.Screenshot("places-back");

    // Whichever way he comes aboard, he looks over the bow.
    const auto expectView = [&](const char* way) {
        const engine::Vector3 view =
            game.GetWorld().Find<world::FlyView>()->BeforeBow() - game.Player().CameraPosition();
        EXPECT_LT(engine::Angle(game.Player().CameraForward(), view), 3) << way;
    };
    expectView("through a gate");
    game.Restart();
    game.Seconds(1);
    expectView("with the next start");
    game.Player().ForceRotateRaw({0, 180, 0});
    game.Get<world::EnterZone>().Fire("SecondZone", "", false);
    game.Seconds(3);
    expectView("by the map");
}

TEST(Places, TheMapLeadsToAnArea) {
    Traveller game;
    game.Finger().Tap(game.At("UIControll/Map"));
    game.Seconds(1);
    game.Screenshot("places-map");
    game.Finger().Tap(game.At("AreasMapWindow/Main/Land/FirstZone"));
    game.Seconds(1);
    EXPECT_FALSE(game.Find("AreasMapWindow/Main"));
    EXPECT_EQ("FirstZone", *world::LocationZonesManager::CurrentZone);
}

// From the raft, where one arrives, and before what one comes for.
TEST(Places, EachHasThreeFaces) {
    struct View {  // as high above the ground
        engine::Vector3 from{0, 1.7f, -10}, to{0, 3, 20};
    };
    std::map<std::string, View> views{
        {"Loc_Start", {{-4, 1.7f, 26}, {3, 2, 44}}},    {"Loc_Resources", {{-12, 1.7f, 6}, {6, 5, 40}}},
        {"Loc_SweetWater", {{25, 2, -1}, {8, 2, 22}}},  {"Loc_Quest1", {{-6, 1.7f, -10}, {1, 4, 16}}},
        {"Loc_RT1_trees", {{14, 1.7f, 0}, {4, 3, 12}}}, {"Loc_RT1_stones", {{-2, 1.7f, 10}, {0, 4, 30}}},
        {"Loc_Old_mine", {{6, 2, 18}, {0, 2, 30}}},     {"Loc_Quest2", {{-11, 3, 3}, {3, 13, 24}}},
        {"Loc_Marlow", {{-5, 1.7f, 4}, {4, 8, 44}}},    {"Loc_Quest3", {{-4, 1.7f, 6}, {6, 7, 44}}}};
    Traveller game;
    std::vector<std::string> places;
    for (const world::LocationZone& zone : game.Get<world::LocationZones>().GetAll())
        for (const world::LocationInZone& each : zone.Locations) places.push_back(each.Location);
    for (const std::string& name : places) {
        const auto [from, to] = views[name];
        game.AfterStory::GoDown(name);
        game.ExpectSpotsApart();
        game.ExpectSpotsFree();
        game.Screenshot("places-ground-" + name);
        const auto* ground = game.GetWorld().Find<engine::Terrain>();
        const auto over = [&](engine::Vector3 at) {
            return engine::Vector3{at.x, at.y + ground->HeightAt({at.x, 0, at.z}), at.z};
        };
        const auto picture = [&](const std::string& kind, engine::Vector3 eye, engine::Vector3 look) {
            auto& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
            const engine::Vector3 place = eyes.LocalPosition();
            const engine::Quaternion turn = eyes.LocalRotation();
            eyes.SetPlace(eye, engine::Quaternion::Look(look - eye));
            game.Screenshot("places-" + kind + "-" + name);
            eyes.SetLocalPosition(place);
            eyes.SetLocalRotation(turn);
        };
        picture("sight", over(from), over(to));
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.5);
        const engine::Vector3 deck = game.GetWorld().Find<world::FlyView>()->Position() + engine::Vector3{3, 4, 16};
        picture("above", deck, deck + engine::Vector3{0, -0.15f, 1});
    }
    EXPECT_EQ("", game.Complaints());
}

TEST(Places, NobodyWalksAroundAGateOrOutOfAPlace) {
    Traveller game;
    for (const auto& [uid, gate, behind] :
         {std::tuple("Loc_Start", engine::Vector3{0, 0, 18}, engine::Vector3{3, 0, 40}),
          {"Loc_Quest2", {0, 0, 36.8f}, {0, 0, 50}}}) {
        game.AfterStory::GoDown(uid);  // the second time straight from another ground
        for (auto* door : game.GetWorld().FindAll<world::WorldDoorComponent>())
            door->SetState(world::WorldDoorState::Opened);
        game.Seconds(1);
        const auto* land = game.GetWorld().Find<engine::Terrain>();
        auto& ways = game.GetWorld().Get<engine::WalkGraph>();
        const auto canReach = [&](engine::Vector3 to) {
            ways.Finish();
            return ways.CanReach(game.Player().Position(), {to.x, land->HeightAt(to), to.z});
        };
        EXPECT_FALSE(canReach({0, 0, -140})) << uid;
        engine::SceneObject& shut = game.GetWorld().Make("Shut");
        shut.GetTransform().SetPosition({gate.x, land->HeightAt(gate), gate.z});
        shut.Add<engine::BoxCollider>().SetSize({5.5f, 12, 4});
        game.Seconds(1);
        EXPECT_FALSE(canReach(behind)) << uid;
        shut.Destroy();
        game.Seconds(1);
        EXPECT_TRUE(canReach(behind)) << uid;
    }
}

// Drainers climb less than he does, so their ways say nothing of his: up what is flat enough for a foot, down anything.
TEST(Places, HeClimbsOutOfTheRavineButNotIntoTheTollCamp) {
    Traveller game;
    game.AfterStory::GoDown("Loc_Quest2");
    const auto* land = game.GetWorld().Find<engine::Terrain>();
    using Spot = std::pair<int, int>;
    constexpr int shut = 1000;
    const auto way = [&](Spot start, Spot to) {  // in metres, around the stockade
        std::map<Spot, int> far{{start, 0}};
        std::queue<Spot> open{{start}};
        for (; !open.empty() && !far.contains(to); open.pop()) {
            const auto [x, z] = open.front();
            const engine::Vector3 at{float(x), 0, float(z)};
            for (const auto& [ahead, aside] : {Spot{1, 0}, {-1, 0}, {0, 1}, {0, -1}}) {
                const Spot next{x + ahead, z + aside};
                const engine::Vector3 step{float(ahead), 0, float(aside)};
                const bool isStockade = next.second >= 36 && next.second <= 38 && std::abs(next.first) <= 18;
                constexpr float flat = 0.707f;
                const bool isFlat = land->NormalAt(at + step / 2).y > flat && land->NormalAt(at + step).y > flat;
                const bool isDown = land->HeightAt(at + step) <= land->HeightAt(at);
                if (!isStockade && (isFlat || isDown) && std::max(std::abs(next.first), std::abs(next.second)) < 130)
                    if (far.try_emplace(next, far[{x, z}] + 1).second) open.push(next);
            }
        }
        return far.contains(to) ? far[to] : shut;
    };
    const Spot portal{-3, -22}, camp{0, 50}, underBridge{0, 20}, bridge{0, -4};
    EXPECT_EQ(shut, way(portal, camp));
    EXPECT_GT(90, way(underBridge, bridge));
}

// Its posts turn him aside, and there it was a step too high: he fell beside its first planks.
TEST(Places, HeStepsOnTheTollBridgeFromTheSide) {
    Traveller game;
    game.AfterStory::GoDown("Loc_Quest2");
    const engine::Vector3 bridge = game.At("Sights/Bridge").GetTransform().Position();
    for (const float side : {-1.f, 1.f})
        for (const float end : {-1.f, 1.f}) {
            const auto place = [&](float x, float z) { return bridge + engine::Vector3{x * side, 1.3f, z * end}; };
            game.Player().SetPosition(place(5, 16));
            game.Player().ForceRotateTo(place(0, 12.3f));
            game.Seconds(0.3);
            game.Finger().Down(engine::Vector2{200, 200});
            game.Frames(1);
            game.Finger().MoveBy({0, 60});
            game.Seconds(3);
            game.Finger().Up();
            game.Seconds(0.7);
            const engine::Vector3 at = game.Player().Position() - bridge;
            EXPECT_GT(1.7f, std::abs(at.x)) << side << ", " << end;
            EXPECT_LT(0, at.y) << side << ", " << end;
        }
}

TEST(Places, TheHookCallsThePortalToWhereHeStands) {
    Traveller game;
    game.GoDown("Loc_Base");
    game.Player().SetPosition(game.Player().Position() + engine::Vector3{20, 1, 12});
    game.Seconds(1);
    const engine::Vector3 place = game.Player().Position();
    game.Hold("Pistol");
    items::Cell& gun = game.Get<items::PlayerBackpacksManager>().GetBeltStorage().At(0);
    game.Finger(1).Tap(game.At("UIControll/Action")), game.Seconds(0.3);
    game.Finger(1).Tap(game.At("UIControll/Action"));  // another shot is to come
    game.Finger().Tap(game.At("RecallButton/Button"));
    game.Seconds(2);
    EXPECT_TRUE(game.Get<actions::RecallHook>().Check()) << "it waits for a press of its own";
    game.Finger().Tap(game.At("RecallButton/Button")), game.Seconds(1);

    gun.Ammo = 0, gun.NeedToReload = true;  // that doesn't wait for it, either
    game.Finger().Tap(game.At("RecallButton/Button"));
    game.Seconds(0.2);
    game.Finger().Tap(game.At("UIControll/Action"));  // before it is up
    game.Seconds(0.7);
    game.Screenshot("places-hook");
    game.Seconds(0.7);
    game.Screenshot("places-hook-glows");
    EXPECT_LT(0.5f, game.At("ZarrowHook/Light").Get<engine::Light>()->Intensity());
    game.Seconds(2.3);
    EXPECT_LT((game.At("RecallPoint").GetTransform().Position() - place).Length(), 0.5f);
    game.Screenshot("places-called-inside");
    EXPECT_FALSE(game.Get<actions::RecallHook>().Check()) << "his hand is free again";
    game.Finger().Tap(game.At("UIControll/Interaction"));
    game.Seconds(1.5);
    EXPECT_FALSE(RecallManager::OnSurface) << "he stands in it, wherever he looks";
}

TEST(Places, SoundLikeWhatIsUnderfoot) {
    Traveller game;
    const auto sounds = game.Hear<framework::PlaySoundSignalWithVolume>();
    for (const auto& [place, spot, height, sound] : {std::tuple("Loc_Old_mine", "Sights/Gallery1", 1.3f, "Steps/Stone"),
                                                     {"Loc_Marlow", "Sights/Street2", 1.3f, "Steps/Stone"},
                                                     {"Loc_RT1_stones", "Sights/Stairs1", 4.0f, "Steps/Stone"},
                                                     {"Loc_Quest2", "Sights/Bridge", 1.3f, "Steps/Wood"},
                                                     {"Loc_SweetWater", "Sights/Pond", 1.3f, "Steps/Sand"}}) {
        game.AfterStory::GoDown(place);
        game.Player().SetPosition(game.At(spot).GetTransform().Position() + engine::Vector3{0, height, 0});
        game.Seconds(1);
        sounds->clear();
        game.Finger().Down(engine::Vector2{200, 200});
        game.Frames(1);
        game.Finger().MoveBy({0, 60});
        game.Seconds(0.8);
        game.Screenshot(std::string("places-steps-") + place);
        game.Finger().Up();
        ASSERT_FALSE(sounds->empty()) << place;
        EXPECT_EQ(sound, std::get<0>(sounds->front())) << place;
        EXPECT_EQ(std::string(place) == "Loc_SweetWater", *actions::FootStepController::IsWaterNow) << place;
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.5);
    }
}

// He goes up before it has come.
TEST(Places, ACalledPortalStandsWhereItWasCalled) {
    Traveller game;
    game.GoDown("Loc_Base");
    game.Player().SetPosition(game.Player().Position() + engine::Vector3{20, 1, 12});
    game.Player().ForceRotateRaw({0, 70, 0});
    game.Seconds(1);
    const engine::Vector3 place = game.Player().Position();
    ASSERT_TRUE(game.Get<RecallManager>().TrySummonRecallPoint());
    game.Get<RecallManager>().ReturnToRaft();
    game.Seconds(2);
    game.GoDown("Loc_Base");
    EXPECT_NEAR(2, (game.Player().Position() - place).Length(), 0.5f);
    EXPECT_LT((game.At("RecallPoint").GetTransform().Position() - place).Length(), 0.5f);
    EXPECT_NEAR(70, game.At("RecallPoint").GetTransform().EulerAngles().y, 1) << "he looks through it, not at its edge";
}

// Whatever stood before him when he called it.
TEST(Places, WhoComesOutOfAPortalWalksOn) {
    Traveller game;
    game.GoDown("Loc_Base");
    auto& body = game.Player();
    const auto walk = [&](float yaw) {
        const engine::Vector3 before = body.Position();
        body.ForceRotateRaw({0, yaw, 0});
        game.WalkAhead(1);
        return engine::Distance(before, body.Position());
    };
    body.SetPosition(body.Position() + engine::Vector3{-1.5f, 0, 0});
    body.ForceRotateRaw({0, 0, 0});
    ASSERT_TRUE(game.Get<RecallManager>().TrySummonRecallPoint());
    game.Seconds(2);
    const engine::Transform& portal = game.At("RecallPoint").GetTransform();
    const auto away = [&] { return portal.PointToLocal(body.Position()).z; };
    EXPECT_NEAR(0, away(), 0.1f) << "it has come around him, and moves him nowhere";
    EXPECT_LT(2, walk(0));
    walk(180);
    EXPECT_LT(0.6f, away()) << "who runs into it sees it before him";
    body.ForceRotateRaw({0, 0, 0}), game.Frames(1);
    ASSERT_TRUE(game.Get<RecallManager>().TrySummonRecallPoint());
    walk(0), game.Seconds(2);
    EXPECT_GT(-0.6f, away()) << "it comes before him also if he ran on when he had called it";

    for (const float side : {1.f, -1.f}) {
        auto& wall = game.GetWorld().Make("Wall");
        wall.GetTransform().SetPosition(portal.PointToWorld({0, 0, side}));
        wall.Add<engine::BoxCollider>().SetSize({1.6f, 3, 0.2f});
        game.Get<RecallManager>().MoveToRecall();
        game.Seconds(0.3);
        EXPECT_NEAR(side > 0 ? -2 : 0, away(), 0.2f) << side;
        EXPECT_LT(2, walk(side > 0 ? body.YawValue() : 90)) << side;
    }
}

// A tap on its mark leads him to it, and he climbs. He still pushes the stick when he is up: the railing holds him.
TEST(Places, ALadderLeadsUpTheLookout) {
    Traveller game;
    game.AfterStory::GoDown("Loc_Quest2");
    auto& ladder = *game.At("OnFoot/Things/LookoutLadder/Ladder").Get<world::MapLocationLadder>();
    const float foot = ladder.GetTransform().Position().y;
    game.Player().SetPosition(ladder.GetTransform().PointToWorld({0, 1.2f, -4}));
    game.Seconds(0.5);
    game.Screenshot("places-ladder");
    game.AfterStory::Tap("StealthButton");  // who crouches stands up for it
    game.Get<world::AutoLadderManager>().Show(ladder);
    game.Seconds(3);
    const engine::Vector3 there = ladder.GetTransform().PointToLocal(game.Player().Position());
    EXPECT_LT(std::hypot(there.x, there.z), 0.5f);
    game.Finger().Down(engine::Vector2{200, 200});
    game.Frames(1);
    game.Finger().MoveBy({0, 60});
    EXPECT_TRUE(game.Until([&] { return game.Player().Position().y > foot + 5; }, 8))
        << game.Player().Position().y - foot;
    game.Seconds(2);
    game.Screenshot("places-lookout");
    game.Finger().Up();
    EXPECT_GT(game.Player().Position().y, foot + 5);
}

// Where two islets lie side by side, he crosses from one to the other.
TEST(Places, EachGateIsReachedFromTheDeckOnFoot) {
    struct Case {
        const char *Zone, *Place, *Gate;
        engine::Vector3 From;
    };
    for (const Case& each : {Case{"FirstZone", "Loc_Base", "Loc_Resources", {-2.4f, 1, -3}},
                             {"FirstZone", "Loc_Base", "Loc_SweetWater", {-6, 1, -2}},
                             {"FirstZone", "Loc_Base", "Loc_Quest1", {6, 1, 2}},
                             {"SecondZone", "Loc_Quest2", "Loc_RT1_stones", {2.4f, 1, 1}},
                             {"SecondZone", "Loc_Quest2", "Loc_Quest2", {-6, 1, -2}},
                             {"ThirdZone", "Loc_Quest3", "Loc_Quest3", {-2.4f, 1, -3}}}) {
        SCOPED_TRACE(each.Gate);
        Traveller game;
        game.Get<world::EnterZone>().Fire(each.Zone, each.Place, false);
        game.Seconds(3);
        game.Player().SetLocalPosition(each.From);
        const engine::Transform& goal = game.At(std::string("Raft/Gate_") + each.Gate + "/Return").GetTransform();
        const auto away = [&] {
            const engine::Vector3 way = goal.Position() - game.Player().Position();
            return std::hypot(way.x, way.z);
        };
        game.Player().ForceRotateTo({goal.Position().x, game.Player().CameraPosition().y, goal.Position().z});
        game.Frames(5);
        auto thumb = game.Finger(1);
        thumb.Down(engine::Vector2{200, 200});
        game.Frames(1);
        thumb.MoveBy({0, 84});
        EXPECT_TRUE(game.Until([&] { return away() < 0.6f; }, 4)) << away();
        thumb.Up();
        game.Seconds(0.5);
        EXPECT_FALSE(game.Player().IsOutRaft());
        game.Screenshot(std::string("places-reached-") + each.Gate);
    }
}

// He runs on, into the shining film. From behind it E brings him down, too.
TEST(Places, WhoRunsIntoAnOpenGateStandsBeforeIt) {
    Traveller game;
    const engine::Transform& gate = game.At("Raft/Gate_Loc_Base/Portal").GetTransform();
    const auto ahead = [&] { return gate.PointToLocal(game.Player().Position()).z; };
    for (const float from : {2.3f, 0.f}) {  // at last he has stood in it as it was mended
        SCOPED_TRACE(from);
        game.Player().SetPosition(gate.PointToWorld({0, 1, from}));
        game.Player().ForceRotateTo(gate.PointToWorld({0, 1.2f, from > 0 ? 0.f : 9.f}));
        game.Seconds(0.3);
        game.WalkAhead(2);
        EXPECT_LT(0.2f, ahead());
    }
    game.Player().SetPosition(gate.PointToWorld({0, 1, -0.6f}));
    game.Player().ForceRotateTo(gate.PointToWorld({0, 1.2f, 0}));
    game.Seconds(0.5);
    game.PressKey("E");
    EXPECT_TRUE(game.Until([] { return *RecallManager::OnSurface; }, 5));

    // The portal on the ground, too, also when he comes a little from aside. Who runs past it isn't held by its feet.
    game.Seconds(2);
    const engine::Transform& portal = game.At("RecallPoint").GetTransform();
    for (const float aside : {0.f, 1.2f, -1.2f, 2.5f, -2.5f}) {
        SCOPED_TRACE(aside);
        game.Player().SetPosition(portal.PointToWorld({aside, 0.2f, 2}));
        game.Player().ForceRotateTo(portal.Position());
        game.Seconds(0.3);
        game.WalkAhead(2);
        EXPECT_EQ(std::abs(aside) < 2, portal.PointToLocal(game.Player().Position()).z > 0.6f);
    }
    // While its swirls are around him it is meant, wherever he looks.
    const auto* swirl = game.At("RecallPoint/Film/Around/Swirl1").Get<engine::Renderer>();
    const auto& offered = game.Get<actions::ActivityController>().InteractionActivity();
    const auto isOffered = [&] { return offered.Get() && offered.Get()->GetUid() == "Building_RecallPoint"; };
    for (const bool isCalled : {false, true}) {
        game.Player().SetPosition(portal.PointToWorld({0.6f, 0.2f, 1}));
        game.Player().ForceRotateTo(portal.PointToWorld({9, 0, 1}));
        if (isCalled) game.Get<RecallManager>().TrySummonRecallPoint();
        game.Seconds(2);
        EXPECT_EQ(isCalled, swirl->Running());
        EXPECT_NE(isCalled, game.At("RecallPoint/Film").Get<engine::Renderer>()->Running());
        EXPECT_EQ(isCalled, isOffered());
    }
    game.Player().ForceRotateTo(portal.Position());
    game.Seconds(0.3);
    game.PressKey("E");
    EXPECT_TRUE(game.Until([] { return !*RecallManager::OnSurface; }, 5));
}

// On a fast screen the place goes before anybody could feel that he has left the portal.
TEST(Places, APortalThatHeWentUpFromIsNotAroundHimLater) {
    Traveller game;
    game.GoDown("Loc_Base");
    auto& keys = game.GetWorld().Get<engine::Keys>();
    const auto isAround = [&] { return game.At("RecallPoint").Get<world::RecallPoint>()->IsAroundHim(); };
    for (int frames = 20; frames < 30; ++frames) {  // where the next step falls
        SCOPED_TRACE(frames);
        ASSERT_TRUE(game.Get<RecallManager>().TrySummonRecallPoint());
        game.Seconds(2);
        ASSERT_TRUE(isAround());
        for (int i = 0; i < frames; ++i) game.Frame(1 / 144.);
        keys.Press("E");
        for (int i = 0; i < 100; ++i) game.Frame(1 / 144.);
        keys.Release("E");
        ASSERT_FALSE(*RecallManager::OnSurface);
        game.Seconds(1);
        game.GoDown("Loc_Base");
        EXPECT_FALSE(isAround());
    }
}

TEST(Places, TheTrackedQuestMarksItsGateUnlessALessonMeansAnother) {
    Traveller game;
    int led = 0;
    game.Get<markers::RoundPointerFollowWithClick>().Listen(&game, [&](auto&...) { ++led; });
    game.Get<quests::IShowQuestPoint>().ShowPointer(game.At("Raft").GetOrAdd<quests::QuestPoint>());
    const auto marked = [&] {
        game.Frames(2);
        std::string gates;
        for (const char* gate : {"Loc_Base", "Loc_Quest1", "Loc_Resources"})
            if (game.At(std::string("Raft/Gate_") + gate + "/Mark").Active()) gates += gate;
        return gates;
    };
    const auto hint = [&](const char* anchor) {
        game.Get<chains::ShowScreenHint>().Fire(
            {.HintAnchorUid = anchor, .TextLocalizationKey = "Points.Gate", .Gate = "Loc_Resources"});
    };
    hint("Aim");
    EXPECT_EQ("Loc_Resources", marked());
    EXPECT_EQ(1, led);
    game.PressKey("M"), game.Seconds(0.8);
    EXPECT_TRUE(game.IsOpen("AreasMapWindow/Main/Land/FirstZone/Quest")) << "the map shows in which area that is";
    game.PressKey("M"), game.Seconds(0.8);
    game.Get<chains::HideScreenHint>().Fire();
    EXPECT_EQ("", marked());
    EXPECT_EQ(2, led) << "the pointer leads on to what the quest asks for";

    game.Get<quests::LocationTrackSignal>().Fire("Loc_Quest1");
    EXPECT_EQ("Loc_Quest1", marked());
    game.Player().SetLocalPosition({-2, 1.7f, -2});
    game.Player().ForceRotateTo(game.At("Raft/Gate_Loc_Quest1/Portal").GetTransform().Position() +
                                engine::Vector3::Up() * 1.5f);
    game.Seconds(0.5);
    game.Screenshot("places-quest-gate");
    int leadsOn = 0;
    game.Get<markers::RoundPointerFollow>().Listen(&game, [&](auto&&...) { ++leadsOn; });
    game.Get<quests::IShowQuestPoint>().ShowPointer(game.At("Raft/Gate_Loc_Base").GetOrAdd<quests::QuestPoint>());
    EXPECT_EQ("Loc_Quest1", marked());
    EXPECT_EQ(1, leadsOn) << "whom the quest wants beaten below comes after the way there";
    hint("Aim");
    EXPECT_EQ("Loc_Quest1", marked()) << "advice stands beside a quest for hours";
    hint("Near");
    EXPECT_EQ("Loc_Resources", marked());
    game.Get<chains::HideScreenHint>().Fire();
    EXPECT_EQ("Loc_Quest1", marked());

    game.GoDown("Loc_Start");
    const engine::SceneObject& mark = game.At("RecallPoint/Mark");
    EXPECT_TRUE(mark.Active()) << "the way there leads over the raft";
    game.Use(game.At("RecallPoint"), {-5, 0.6f, -6});
    game.Screenshot("places-quest-portal");
    game.Get<quests::LocationTrackSignal>().Fire("Loc_Start");
    game.Frames(1);
    EXPECT_FALSE(mark.Active());
    game.Get<quests::LocationTrackSignal>().Fire("");
    game.Player().ForceRotateTo(game.Player().Position() * 2 - mark.GetTransform().Position());
    for (const char* anchor : {"Aim", "Near"}) {
        game.Get<chains::ShowScreenHint>().Fire(
            {.HintAnchorUid = anchor, .TextLocalizationKey = "Points.Gate", .Place = "Raft"});
        game.Seconds(0.5);
        EXPECT_TRUE(mark.Active()) << "it tells him to go up first";
        EXPECT_EQ(anchor == std::string("Near"), game.IsOpen("RoundPointer/Pointer")) << "advice leads nobody away";
    }
    game.Get<chains::HideScreenHint>().Fire();
    game.Frames(1);
    EXPECT_FALSE(mark.Active());
}

TEST(Places, ASaveThatNamesWhatThereNoLongerIsBeginsAtHome) {
    for (const auto& [zone, place] : {std::pair{"FirstZone", "Loc_Gone"}, {"GoneZone", "Loc_Base"}, {"", "Loc_Gone"}}) {
        SCOPED_TRACE(std::string(zone) + " " + place);
        Traveller game;
        auto& saved = game.Get<app::BootstrapSceneState>();
        saved.SetZoneName(zone), saved.SetSceneName(place);
        game.Frames(1);
        game.Kill();
        game.Expect("Loc_Gone");
        game.Start();
        EXPECT_TRUE(game.Until(
            [] { return *MapLocationManager::CurrentLocation == "Loc_Base" && !MapLocationManager::IsLoading; }, 5));
        game.Seconds(1);
        EXPECT_FALSE(game.Player().IsOutRaft());
        EXPECT_TRUE(game.Find("Raft/Gate_Loc_Base"));
    }
}

TEST(Places, AKilledGameGoesOnWhereHeWas) {
    Traveller game;
    const auto trips = [&] { return game.Get<world::LocationTravelSaver>().Get("Loc_Start").TimesTravelled; };
    const auto restart = [&] {
        game.Kill();
        game.Start();
        game.Frames(1);
        EXPECT_TRUE(game.Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5));
    };
    // While the place comes: nothing was paid, and he is on deck.
    game.Use(game.At("Raft/Gate_Loc_Start/Portal"), {-3, 0.6f, 0});
    game.Tap();
    EXPECT_TRUE(MapLocationManager::IsLoading);
    restart();
    EXPECT_FALSE(RecallManager::OnSurface);
    EXPECT_EQ("Loc_Base", *MapLocationManager::CurrentLocation);
    EXPECT_EQ(0, trips());

    // On the ground: at the portal, and the trip counts once.
    game.Seconds(1);
    game.GoDown("Loc_Start");
    EXPECT_EQ(1, trips());
    restart();
    EXPECT_TRUE(RecallManager::OnSurface);
    EXPECT_EQ("Loc_Start", *MapLocationManager::CurrentLocation);
    EXPECT_NEAR(2, (game.At("RecallPoint").GetTransform().Position() - game.Player().Position()).Length(), 0.5f);
    EXPECT_EQ(1, trips());

    // The door of the cabin, paid a moment ago, is open for good, and the story hears of it.
    game.Seconds(1);
    auto& door = *game.At("OnFoot/Things/CabinDoor").Get<world::WorldDoorComponent>();
    game.Player().SetPosition(door.GetTransform().PointToWorld({0, 1, -3.5f}));
    game.Player().ForceRotateTo(door.GetTransform().PointToWorld({0, 1.2f, -1.5f}));
    game.Seconds(0.5);
    game.Screenshot("places-door");
    game.Tap();
    game.Seconds(1);
    game.Screenshot("places-locked");
    game.Finger().Tap(game.At("CloseDoorPopup/Main/Dublons"));
    game.Frames(5);
    restart();
    EXPECT_EQ(10, game.Get<app::PlayerManager>().GetPlayerJson()->Dublon);
    EXPECT_EQ(1, game.Get<app::StatisticsManager>().Get("door.open.ShallowsCabin"));
    EXPECT_TRUE(game.Find("OnFoot/Things/CabinDoor/Open")->ActiveInScene());

    // A story place without an area: there and back.
    game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Base", false);
    EXPECT_TRUE(game.Until(
        [] { return *MapLocationManager::CurrentLocation == "Loc_Base" && !MapLocationManager::IsLoading; }));
    EXPECT_FALSE(RecallManager::OnSurface) << "he was taken up first";
    game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Nowhere", false);
    game.Seconds(1);
    EXPECT_FALSE(MapLocationManager::IsLoading);
    EXPECT_FALSE(game.Player().IsOutRaft()) << "no such place: he stays where he is";
}

TEST(Places, WhoIsSentOnWhileAPlaceComesEndsWhereHeWasSentLast) {
    Traveller game;
    const auto arrive = [&](const char* uid) {
        EXPECT_TRUE(
            game.Until([&] { return *MapLocationManager::CurrentLocation == uid && !MapLocationManager::IsLoading; }));
        game.Seconds(1);
        EXPECT_TRUE(game.Find("Raft")) << "he or the skiff is hidden with it";
    };
    auto& enter = game.Get<world::EnterZone>();
    enter.Fire("FirstZone", "Loc_SweetWater", true), enter.Fire("SecondZone", "", false);
    arrive("Loc_RT1_trees");
    EXPECT_FALSE(game.Player().IsOutRaft());
    enter.Fire("FirstZone", "Loc_Start", true), enter.Fire("", "Loc_Start_Ballon", false);
    arrive("Loc_Start_Ballon");
    EXPECT_TRUE(RecallManager::OnSurface);
}

TEST(Places, WhoStoodAtTheSkiffsEdgeStandsOnHisOwnDeck) {
    Traveller game;
    const auto go = [&](const char* zone, const char* uid) {
        game.Get<world::EnterZone>().Fire(zone, uid, false);
        game.Seconds(3);
    };
    go("", "Loc_Corridor");
    game.Get<RecallManager>().ReturnToRaft();
    game.Player().SetLocalPosition({2, 1, -5});
    go("SecondZone", "Loc_RT1_trees");
    const engine::Vector3 place = game.Player().LocalPosition();
    EXPECT_GT(place.z, -4) << "there is no floor";
}

TEST(Places, WhoHasRunUpToADoorCanOpenIt) {
    AfterStory game({.Scene = "Game"});
    game.GoDown("Loc_Quest2");
    const engine::Transform& door = game.GetWorld().Find<world::WorldDoorComponent>()->GetTransform();
    game.Player().SetPosition(door.PointToWorld({0, 1, -0.6f}));
    game.Player().ForceRotateTo(door.PointToWorld({0, 1.5f, 0}));
    game.Seconds(0.5);
    game.PressKey("E");
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("CloseDoorPopup/Main"));
}

// Stairs, a bridge, a gallery and a door: nothing stops who walks straight on.
TEST(Places, WhatLeadsSomewhereCanBeWalked) {
    struct Way {
        const char* place;
        float x, z, toX, toZ;
        double seconds;
    };
    Traveller game;
    std::string now;
    for (const Way& way : {Way{"Loc_RT1_stones", 0, -20, 0, -4, 5},
                           {"Loc_RT1_stones", 0, 20, 0, 36, 5},
                           {"Loc_RT1_stones", 0, 64, 0, 80, 5},
                           {"Loc_Quest2", 0, 2.6f, 0, 36, 10},
                           {"Loc_Quest2", -20, 20, -70, 10, 20},
                           {"Loc_Old_mine", 0, 25, 0, 41, 6},
                           {"Loc_Quest1", -33, 38, -34.5f, 47, 5}}) {
        SCOPED_TRACE(way.place);
        if (std::exchange(now, way.place) != way.place) game.AfterStory::GoDown(way.place), game.Seconds(1);
        const auto* ground = game.GetWorld().Find<engine::Terrain>();
        game.Player().SetPosition({way.x, ground->HeightAt({way.x, 0, way.z}) + 1.2f, way.z});
        game.Seconds(0.5);
        const engine::Vector3 from = game.Player().Position(), goal{way.toX, from.y, way.toZ};
        game.Player().ForceRotateTo(goal);
        game.Seconds(0.2);
        game.WalkAhead(way.seconds);
        game.Frames(2);
        EXPECT_GT((game.Player().Position() - from).xz().Length() + 1, (goal - from).xz().Length());
    }
}

TEST(Places, TwoAirshipsMeetInTheOpenSky) {
    Traveller game;
    game.Get<world::EnterZone>().Fire("", "AirshipEncounter", false);
    game.Seconds(3);
    EXPECT_TRUE(game.Player().Grounded());
    EXPECT_LT(60, game.Player().Position().y);
    game.Screenshot("places-encounter");
}

TEST(Places, WhatLiesAloneIsTakenOnce) {
    Traveller game;
    const auto take = [&](const std::string& path, const char* picture) {
        const engine::Vector3 thing = game.At(path).GetTransform().Position();
        game.Player().SetPosition(thing + engine::Vector3{0.2f, 1.3f, -2});
        game.Player().ForceRotateTo(thing + engine::Vector3::Up() * 0.2f);
        game.Seconds(0.6);
        game.Screenshot(picture);
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(1);
    };
    game.Get<quests::IModernQuestManager>().ForcedStopQuest("FindSteamGear");  // it lies there for who looks for it
    game.Get<app::StatisticsAdd>().Fire("Npc.FindSteamGear", 1);
    game.AfterStory::GoDown("Loc_Old_mine");
    game.Seconds(1);
    take("OnFoot/Things/SteamGear", "places-gear");
    EXPECT_EQ(1, game.Has("SteamGear"));
    game.Kill();
    game.Start();
    game.Frames(1);
    EXPECT_TRUE(game.Until([] { return MapLocationManager::IsFullyLoaded && !MapLocationManager::IsLoading; }, 5));
    EXPECT_EQ(1, game.Has("SteamGear"));
    EXPECT_FALSE(game.Find("OnFoot/Things/SteamGear") && game.At("OnFoot/Things/SteamGear").ActiveInScene());

    game.Get<world::EnterZone>().Fire("", "Loc_Corridor", false);
    EXPECT_TRUE(game.Until(
        [] { return *MapLocationManager::CurrentLocation == "Loc_Corridor" && !MapLocationManager::IsLoading; }, 5));
    game.Seconds(1.5);
    game.Screenshot("places-gullet");
    take("Place/Things/Can1", "places-canister");
    EXPECT_EQ(1, game.Has("Canister"));

    // What finds no room stays, or comes by mail if there is no other; then it doesn't lie there for a second time.
    game.Get<app::RemoveItem>().Fire("Canister", 1, "test");
    game.Give("Stone", 5000);
    const int mails = game.Get<shop::MailManager>().CountMessages();
    take("Place/Things/Can2", "places-canister-no-room");
    EXPECT_EQ(mails, game.Get<shop::MailManager>().CountMessages());
    game.At("Place/Things/Can2").Get<loot::FreeResComponentMarker>()->ToMail = true;
    take("Place/Things/Can2", "places-canister-mail");
    EXPECT_EQ(0, game.Has("Canister"));
    EXPECT_EQ(mails + 1, game.Get<shop::MailManager>().CountMessages());
    EXPECT_FALSE(game.Find("Place/Things/Can2"));

    // While the story asks for it, stones make room. A line tells of that, and no window.
    game.AfterStory::Tap("AdvancedShopPurchasePopup/Main/Close", 1);
    SetQuests({{.Uid = "GasFinder", .Step = 1}});
    const int stones = game.Has("Stone") + game.InMail("Stone");
    const auto alerts = game.Hear<ui::AlertsShow>();
    take("Place/Things/Can3", "places-canister-asked");
    EXPECT_EQ(1, game.Has("Canister"));
    EXPECT_EQ(stones, game.Has("Stone") + game.InMail("Stone"));
    EXPECT_TRUE(game.Until([&] { return !alerts->empty(); }, 8));
    game.Screenshot("places-canister-told");
    EXPECT_EQ("InMail", std::get<0>(alerts->at(0)));
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
}

TEST(Places, OneOfTheStoryHasNoIsletsAndIsThereAfterARestart) {
    Traveller game;
    const auto stands = [&] {
        EXPECT_TRUE(game.Until(
            [] { return *MapLocationManager::CurrentLocation == "Loc_Start_Ballon" && !MapLocationManager::IsLoading; },
            5));
        game.Seconds(1.5);
        EXPECT_EQ("", *world::LocationZonesManager::CurrentZone);
        EXPECT_TRUE(RecallManager::OnSurface);
        EXPECT_TRUE(game.Player().IsOutRaft());
        EXPECT_TRUE(game.Player().Grounded());
        EXPECT_FALSE(game.Find("Raft/Gate_Loc_Base"));
    };
    game.Get<world::EnterZone>().Fire("", "Loc_Start_Ballon", false);
    stands();
    game.Screenshot("places-story");
    game.Kill();
    game.Start();
    stands();

    const engine::Vector3 start = game.Player().Position();
    game.Use(game.At("RecallPoint"), {-3, 0, 3});
    game.Tap();
    game.Seconds(1);
    EXPECT_FALSE(game.Player().IsOutRaft()) << "he stands on the skiff beside it";
    EXPECT_FALSE(RecallManager::OnSurface);
    game.Player().SetPosition(start);
    game.Seconds(1);
    EXPECT_TRUE(RecallManager::OnSurface) << "back on foot";

    game.Get<world::EnterZone>().Fire("FirstZone", "", false);
    EXPECT_TRUE(game.Until(
        [] { return *MapLocationManager::CurrentLocation == "Loc_Base" && !MapLocationManager::IsLoading; }, 5));
    EXPECT_FALSE(RecallManager::OnSurface);
    EXPECT_FALSE(game.Player().IsOutRaft());
    EXPECT_FALSE(MapLocationManager::IsStartLoc) << "the burner's lever works again";
}
