// What a stranger sees first: build/play/look-*.png.

#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "engine/render/Window.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerJson.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using engine::Play, engine::Vector3;

TEST(Look, TheMenuAndTheFirstView) {
    {
        Play menu({.Scene = "Map"});
        PassFirstScreens(menu);
        menu.Seconds(1);
        menu.Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 1);
        menu.Screenshots("look-menu");
    }
    Play game({.Scene = "Game"});
    auto& body = game.Get<actions::Movement>();
    game.Seconds(1.3);
    game.Screenshots("look-awake");
    EXPECT_LT(50, body.PitchValue()) << "first he sees the balloon";
    game.Seconds(3);
    game.Screenshots("look-first");
    EXPECT_NEAR(246, body.YawValue(), 2) << "then along the deck, not at the stove";
    EXPECT_NEAR(0, body.PitchValue(), 2);
}

// Each could stand on the game's page.
TEST(Look, EachSideOfTheRaftAtEachHour) {
    AfterStory game;
    game.Seconds(2);
    game.At("Screen").SetActive(false);
    constexpr unsigned signs = 1u << 2 | 1u << 20 | 1u << 21;  // the layers UI, Marker and QuestMarker
    engine::Camera::Main(game.GetWorld())->SetLayers(~signs);
    auto& body = game.Get<actions::Movement>();
    const Vector3 deck = body.LocalPosition(), lookout = deck + Vector3{-3, 4.05f, 1.1f};
    for (const auto& [time, hour] : {std::pair("sunrise", 6.5f), {"noon", 12.f}, {"sunset", 16.7f}, {"night", 23.f}}) {
        app::PlayerJson player;
        player.CurrentWorldTime = (24 + hour) * 60;
        game.Get<world::WorldTimeManager>().SetTime(player);
        game.Seconds(1);
        for (const auto& [name, from, yaw, pitch] : {std::tuple("ahead", deck, 246.f, 0.f),
                                                     {"bow", deck + Vector3{-0.9f, 0, 1.3f}, 12.f, 2.f},
                                                     {"starboard", deck + Vector3{-4, 0, -0.6f}, 90.f, 2.f},
                                                     {"stern", deck + Vector3{0, 0, 1}, 180.f, 2.f},
                                                     {"port", deck, 270.f, 4.f},
                                                     {"above", deck, 246.f, -56.f},
                                                     {"below", lookout, 150.f, 48.f},
                                                     {"lookout", lookout, 340.f, 10.f}}) {
            body.SetLocalPosition(from);
            game.Frames(1);
            body.ForceRotateRaw({pitch, yaw, 0});
            game.Frames(10);
            EXPECT_NEAR(from.y, body.LocalPosition().y, 0.1f) << name << ": he stands there";
            game.Screenshot(std::string("look-") + time + "-" + name);
        }
    }
}

// docs/raft.jpg, the picture in the README, is this one as a JPEG: what photo mode draws, seen from farther away.
TEST(Look, TheReadmeShowsTheRaftInFlight) {
    AfterStory game;
    game.WaitForRaft();
    auto& build = game.Get<building::INewBuild>();
    std::size_t built = 0;
    const auto put = [&](const char* uid, Vector3 at, float angle = 0) {
        build.Build({.Uid = uid, .Position = at, .Angle = {0, angle, 0}}, building::NewBuildKey::Raft_Island);
        ++built;
    };
    const auto standing = [&] {
        return std::ranges::count_if(build.GetAllBuildings(building::NewBuildKey::Raft_Island),
                                     [](const auto& each) { return each.Object != nullptr; });
    };
    const auto before = standing();
    for (const float x : {-2.f, 0.f, 2.f}) {
        for (const float z : {-6.f, -8.f})
            for (const float storey : {0.f, 3.f}) put("WoodenFoundation", {x, storey, z}, 90 * (x + z));
        put(x == 0 ? "DoorWall" : "WindowWall", {x, 0, -5});
        put(x == 0 ? "WindowWall" : "WoodenWall", {x, 0, -9}, 180);
        put("Railing", {x, 3, -5});
        put("Railing", {x, 3, -9}, 180);
    }
    for (const float z : {-6.f, -8.f}) {
        put(z == -6 ? "DoorWall" : "WindowWall", {3, 0, z}, 90);
        put("WoodenWall", {-3, 0, z}, 270);
        put("Railing", {3, 3, z}, 90);
    }
    for (const float x : {4.f, 6.f}) put("WoodenFoundation", {x, 0, -6}, 90 * x);
    put("Lantern", {3.1f, 1.9f, -7}, 90);
    put("RaftTable", {4, 0, -6.3f});
    put("Greenhouse", {-2, 3, -7.9f});
    put("Hammock", {0.4f, 3, -8});
    game.Frames(2);
    EXPECT_EQ(before + built, standing());

    app::PlayerJson player;
    player.CurrentWorldTime = (24 + 16.3f) * 60;
    game.Get<world::WorldTimeManager>().SetTime(player);
    game.Get<stations::BurnerManager>().AddPercentFuel(50);
    world::FlyManager::SetIsFly(true);
    game.Player().SetLocalPosition({2.3f, 3.9f, -5.6f});  // on the roof
    game.Player().ForceRotateRaw({0, 100, 0});
    game.Seconds(5);
    EXPECT_TRUE(world::FlyManager::IsFly());
    EXPECT_NEAR(3.9f, game.Player().LocalPosition().y, 0.1f);

    game.PressKey("F");
    game.Seconds(1);
    game.At("Screen").SetActive(false);
    game.GetWorld().Get<engine::Window>().SetSize(1200, 800);
    auto& raft = game.Get<world::FlyView>();
    raft.SetPosition({60, 70, -30});
    raft.SetAngle(212);
    engine::Camera& camera = *game.At("Center/Eye").Get<engine::Camera>();
    camera.SetFieldOfView(68);
    engine::Transform& eye = camera.GetTransform();
    eye.SetParent(nullptr);
    eye.SetPosition({52.9f, 75, -8.1f});
    eye.SetRotation(engine::Quaternion::Look(Vector3{58.7f, 79.3f, -30.4f} - eye.Position(), Vector3::Up()));
    game.Frames(10);
    game.Screenshot("look-readme");
}

// Moonlight from one side, and something warm that draws the eye: build/play/look-night-*.png.
TEST(Look, AFireOrAWindowShinesWhereOneArrivesAtNight) {
    AfterStory game;
    app::PlayerJson player;
    player.CurrentWorldTime = (24 + 23) * 60;
    game.Get<world::WorldTimeManager>().SetTime(player);
    game.Seconds(1);
    for (const char* place : {"Loc_Base", "Loc_Start", "Loc_Resources", "Loc_SweetWater", "Loc_Quest1", "Loc_RT1_trees",
                              "Loc_RT1_stones", "Loc_Old_mine", "Loc_Quest2", "Loc_Marlow", "Loc_Quest3"}) {
        game.GoDown(place);
        game.Seconds(0.5);
        game.Screenshot(std::string("look-night-") + place);
        const engine::Transform& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
        const auto lights = game.GetWorld().FindAll<engine::Light>();
        EXPECT_TRUE(std::ranges::any_of(lights, [&](const engine::Light* light) {
            const Vector3 way = light->GetTransform().Position() - eyes.Position();
            const bool isWarm = light->Color().r > 1.3f * light->Color().b;
            const bool isLamp = light->GetKind() != engine::Light::Kind::Sun && light->Intensity() > 0.5f;
            return isLamp && isWarm && way.Length() < 60 && engine::Dot(way.Normalized(), eyes.Forward()) > 0.7f;
        })) << place;
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(0.5);
    }
}
