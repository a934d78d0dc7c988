#include "game/menus/dormant/SceneHelpers.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/menus/dormant/Line.h"
#include "game/menus/helpers/DrawGizmo.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(SceneHelpers, MoveAndFitWhatTheyAreOn) {
    Play game({.Scene = "Kit"});
    auto make = [&](const char* type, Vector3 at = {}) -> SceneObject& {
        SceneObject& object = game.GetWorld().Make(type, false);
        object.GetTransform().SetPosition(at);
        return object;
    };

    SceneObject& circling = make("Circle", {1, 2, 3});
    circling.Add<menus::AnimationMoveCircle>();
    circling.SetActive(true);
    game.Seconds(2);
    EXPECT_NEAR(1, Distance(circling.GetTransform().Position(), {1, 2, 3}), 0.01);

    SceneObject& dolphin = make("Dolphin");
    dolphin.Add<menus::Dolphin>().Time = 2;
    dolphin.SetActive(true);
    EXPECT_EQ((Vector3{-7, -2, -100}), dolphin.GetTransform().Position());
    game.Seconds(2.02);
    EXPECT_GT(dolphin.GetTransform().Position().z, 80);
    game.Seconds(2);
    EXPECT_LT(dolphin.GetTransform().Position().z, -80) << "it turns";

    SceneObject& bar = Instantiate(game.GetWorld().Get<Resources>().Get<Template>("Kit/Bar")->Object());
    menus::Line line(*bar.GetRectangle());
    line.Draw(0, 0, 3, 4);
    EXPECT_NEAR(5, bar.GetRectangle()->Width(), 0.01);
    EXPECT_NEAR(126.87, bar.GetTransform().Rotation().EulerAngles().z, 0.01);
    line.Draw(2, 2, 2, 2);
    EXPECT_EQ(0, bar.GetRectangle()->Width());

    auto& gizmo = make("Gizmos").Add<menus::DrawGizmo>();
    gizmo.AddCubeForDraw({}, {1, 1, 1}), gizmo.AddSphereForDraw({}, 2, Color::White());
    EXPECT_EQ(2u, gizmo.Object().Children().size());
    gizmo.ClearCubes();
    game.Frames(1);
    EXPECT_EQ(1u, gizmo.Object().Children().size());
}
