/*
 * Checks that a camera's mapping to the screen can be undone, what it gives for points behind it
 * and for views without extent, which camera counts as main, and when a resized window takes
 * effect. Each test starts with one tagged camera, moved and tilted away from the origin, so a
 * forgotten position or rotation shows as a wrong pixel.
 */
#include "engine/render/Camera.h"

#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct CameraTest : testing::Test {
    CameraTest() {
        eye.SetTag("MainCamera");
        eye.GetTransform().SetPosition({3, 2, 1});
        eye.GetTransform().SetEulerAngles({10, 70, 0});
    }
    // The order counts: members are initialised from top to bottom, so the world is there before
    // the object, and the object before its camera.
    TestWorld world;
    SceneObject& eye = world->Make("Eye");
    Camera& camera = eye.Add<Camera>();
};

}  // namespace

TEST_F(CameraTest, PointsGoToTheScreenAndBack) {
    for (const bool flat : {false, true}) {
        camera.SetOrthographic(flat);
        for (const Vector3 seen : {Vector3{1, 2, 5}, {-3, 0.5f, 40}}) {
            const Vector3 point = eye.GetTransform().PointToWorld(seen);
            const Vector3 pixel = camera.ToScreen(point);
            EXPECT_NEAR(seen.z, pixel.z, 1e-4f);
            EXPECT_LT(Distance(point, camera.ToWorld(pixel.x, pixel.y, pixel.z)), 1e-3f);
            const Ray ray = camera.RayThrough({pixel.x, pixel.y});
            EXPECT_LT(Cross(point - ray.Origin, ray.Direction).Length(), 1e-3f);
        }
    }
    const Vector3 middle = camera.ToScreen(eye.GetTransform().PointToWorld({0, 0, 7}));
    EXPECT_NEAR(640, middle.x, 0.01f);
    EXPECT_NEAR(360, middle.y, 0.01f);
}

TEST_F(CameraTest, BehindItPointsAreMirrored) {
    const Vector3 ahead = camera.ToScreen(eye.GetTransform().PointToWorld({1, 2, 5}));
    // Dividing by depth cancels both signs, as 1 / 5 equals -1 / -5, so these two points share a
    // pixel. Only the sign of z tells them apart.
    const Vector3 behind = camera.ToScreen(eye.GetTransform().PointToWorld({-1, -2, -5}));
    EXPECT_NEAR(ahead.x, behind.x, 0.01f);
    EXPECT_NEAR(ahead.y, behind.y, 0.01f);
    EXPECT_NEAR(-5, behind.z, 1e-4f);
    // The eye's own place has depth 0, and below the view has half height 0. Neither division may
    // yield infinity or NaN.
    const Vector3 within = camera.ToScreen(eye.GetTransform().Position());
    EXPECT_TRUE(std::isfinite(within.x) && std::isfinite(within.y));
    camera.SetOrthographic(true);
    camera.SetHalfHeight(0);
    const Vector3 squeezed = camera.ToScreen(eye.GetTransform().PointToWorld({0, 1, 5}));
    EXPECT_TRUE(std::isfinite(squeezed.x) && std::isfinite(squeezed.y));
}

TEST_F(CameraTest, OnlyARunningTaggedOneIsTheMainCamera) {
    SceneObject& hands = world->Make("Hands");
    hands.Add<Camera>().SetOrder(1);
    EXPECT_EQ(&camera, Camera::Main(*world));
    camera.SetOrder(5);
    EXPECT_EQ(hands.Get<Camera>(), Camera::Active(*world)[0]);
    camera.SetEnabled(false);
    EXPECT_EQ(nullptr, Camera::Main(*world));
    EXPECT_EQ(&eye, world->FindTagged("MainCamera"));
}

TEST_F(CameraTest, TheWindowsSizeCountsAtOnceAndIsToldInTheNextFrame) {
    int told = 0;
    world->Get<Window>().Resized.Listen(&camera, [&] { ++told; });
    world->Get<Window>().SetSize(800, 800);
    EXPECT_EQ(400, camera.ToScreen(eye.GetTransform().PointToWorld({0, 0, 7})).x);
    EXPECT_EQ(0, told);
    world.Frames(2);
    EXPECT_EQ(1, told);
}
