// The player looks at himself from outside, and keeps a picture of it.

#include "engine/input/Keys.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Texture.h"
#include "engine/scene/Transform.h"
#include "engine/storage/Files.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(PhotoMode, ShowsThePlayerFromAllSidesAndKeepsAPicture) {
    AfterStory game;
    game.WaitForRaft();
    items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    belt.At(0).Put(*game.Get<items::Items>().Get("BigAxe"));
    belt.Fire();
    game.Seconds(1);
    const auto cameras = Camera::Active(game.GetWorld());
    game.PressKey("F");
    ASSERT_TRUE(game.IsOpen("PhotoMode"));
    EXPECT_FALSE(game.IsOpen("Player/Head/Hands"));
    game.Screenshots("photo-mode");

    auto thumb = game.Finger(1);
    auto drag = [&](const char* what, Vector2 by, double seconds) {
        thumb.Down(game.At(what)), game.Frames(2);
        thumb.MoveBy(by), game.Seconds(seconds);
        thumb.Up(), game.Seconds(0.2);
    };
    drag("PhotoMode/Stick/Rest", {-90, 0}, 3.2);
    game.Screenshot("photo-mode-turned");
    drag("PhotoMode/Stick/Rest", {0, 90}, 0.7);
    game.Screenshot("photo-mode-above");
    drag("PhotoMode/Stick/Rest", {0, -90}, 0.8);
    drag("PhotoMode/Look", {0, 30}, 0.1);
    game.Screenshot("photo-mode-near");

    game.Finger().Tap(game.At("PhotoMode/Shutter"));
    game.Frames(2);
    game.Finger().Tap(game.At("PhotoMode/Shutter"));
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("Photo"); }, 1));
    game.Seconds(0.5);
    game.Tap("Photo/Main/Buttons/Save");
    game.Screenshots("photo-taken");
    game.Tap("Photo/Main/Buttons/Share");
    EXPECT_EQ("Share", game.GetOutside().GetDevice().Requests().back().What);
    Files& files = game.GetOutside().GetFiles();
    const auto kept = files.List(files.Pictures());
    ASSERT_EQ(1u, kept.size());
    EXPECT_EQ(0u, kept[0].find("raft_2024-01-04_"));
    const auto photo = Texture::FromFile(Files::Join(files.Pictures(), kept[0]));
    ASSERT_TRUE(photo);
    EXPECT_EQ(1280, photo->Width());

    game.PressBack();
    EXPECT_TRUE(game.IsOpen("PhotoMode")) << "one window came, and it is closed";
    EXPECT_FALSE(game.IsOpen("Photo"));

    const Transform& eye = game.At("Center/Eye").GetTransform();
    const Vector3 before = eye.Position();
    auto& keys = game.GetWorld().Get<Keys>();
    keys.Press("D"), game.Seconds(0.5), keys.Release("D");
    EXPECT_GT(Distance(before, eye.Position()), 0.3f) << "keys turn it, too";
    keys.Press("Space"), game.Frames(1), keys.Release("Space");
    game.PressBack();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("Photo"); }, 1));
    game.PressBack();
    EXPECT_TRUE(game.IsOpen("PhotoMode")) << "he sees his picture first";
    game.PressBack();
    EXPECT_FALSE(game.IsOpen("PhotoMode"));
    EXPECT_TRUE(game.IsOpen("Player/Head/Hands"));
    EXPECT_EQ(cameras, Camera::Active(game.GetWorld()));
    game.Seconds(0.5);
    game.Screenshot("photo-mode-left");
    EXPECT_EQ("BigAxe", game.Get<actions::ArmsDrawer>().CurrentName());
    EXPECT_TRUE(game.Get<actions::ArmsDrawer>().Current()->ActiveInScene());
}

TEST(PhotoMode, ShowsHimAlsoBetweenRocks) {
    AfterStory game;
    game.GoDown("Loc_Start");
    game.Player().SetPosition({-26.9f, 1.5f, 20.5f});
    game.Seconds(0.5);
    game.PressKey("F");
    game.Seconds(0.5);
    const Transform &center = game.At("Stage/Center").GetTransform(), &eye = game.At("Center/Eye").GetTransform();
    EXPECT_GT(Distance(center.Position(), eye.Position()), 3) << "the camera looks for room";
    auto& keys = game.GetWorld().Get<Keys>();
    keys.Press("D");
    for (int turn = 0; turn < 20; ++turn, game.Seconds(0.2))
        EXPECT_FALSE(game.GetWorld().Get<Physics>().Line(
            center.Position(), eye.Position(), {.Mask = Layers::Default() - Layers{"Player"}, .Triggers = false}))
            << "something hides him after " << turn;
    keys.Release("D");
}
