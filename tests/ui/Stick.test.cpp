#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/input/Touches.h"
#include "game/ui/controls/UIStick.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace framework;

TEST(Stick, AFingerMovesTheAxes) {
    engine::TestWorld world;
    auto& canvas = world->Make("Controls");
    canvas.Add<engine::Canvas>();
    auto& area = canvas.AddChild("Stick");
    area.GetRectangle()->Fill();
    area.Add<engine::Image>();
    auto& stick = area.Add<ui::UIStick>();
    JoysPlayer joys;
    stick.Listen({&stick, [&](float x) { joys.Sideways.Set(x); }}, {&stick, [&](float y) { joys.Straight.Set(y); }});
    world.Frames(2);

    engine::Finger finger(*world);
    auto drag = [&](engine::Vector2 from, engine::Vector2 by) {
        finger.Down(from);
        world.Frames(2);
        finger.MoveBy(by);
        world.Frames(2);
    };
    drag({200, 200}, {30, 40});
    EXPECT_FLOAT_EQ(0.375f, joys.Sideways.Value());
    EXPECT_FLOAT_EQ(0.5f, joys.Straight.Value());
    finger.MoveBy({400, -40});
    world.Frames(2);
    EXPECT_FLOAT_EQ(1, joys.Sideways.Value());
    engine::Finger second(*world, 1);
    second.Down({100, 400});
    world.Frames(2);
    second.MoveBy({-5, 0});
    world.Frames(2);
    second.Up();
    world.Frames(2);
    EXPECT_FLOAT_EQ(1, joys.Sideways.Value()) << "the stick stays with its finger";
    finger.Up();
    world.Frames(2);
    EXPECT_EQ(0, joys.Sideways.Value());

    drag({1000, 200}, {30, 40});  // the look pad's half
    EXPECT_EQ(0, joys.Sideways.Value());
    finger.Up();
    world.Frames(2);
    stick.SetBlock(true);
    drag({200, 200}, {30, 40});
    EXPECT_EQ(0, joys.Straight.Value());
    stick.SetBlock(false);
    world.Frames(2);
    EXPECT_FLOAT_EQ(0.5f, joys.Straight.Value()) << "he hasn't let go";
    stick.SetBlock(true);
    finger.Up();
    world.Frames(2);
    stick.SetBlock(false);
    world.Frames(2);
    EXPECT_EQ(0, joys.Straight.Value());
}
