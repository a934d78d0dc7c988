/*
 * Lets a human figure react to the world after its animation: it looks at a point, aims what it
 * holds and sets its feet on uneven ground. The tests add one of these components, move its target
 * or the ground, wait for the figure to settle and then read the bones. Angles and heights are
 * compared with values taken before, as the animated pose is not known exactly.
 */
#include "engine/animation/Reflexes.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/animation/Skeleton.h"
#include "engine/physics/Colliders.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Person : testing::Test {
    TestWorld world;
    SceneObject& object = world->Make("Person");
    Figure& figure = object.Add<Figure>();

    void SetUp() override {
        figure.SetKind("Human");
        object.Add<Animator>().SetController("Human");
    }
    Transform& Bone(const char* name) { return figure.Bone(name)->GetTransform(); }
    SceneObject& Block(Vector3 at, Vector3 size) {
        SceneObject& block = world->Make("Block");
        block.GetTransform().SetPosition(at);
        block.Add<BoxCollider>().SetSize(size);
        return block;
    }
};

TEST_F(Person, LooksAtThingsWithoutTwistingTheNeck) {
    LookAt& look = object.Add<LookAt>();
    EXPECT_FALSE(look.Ready());
    world.Frame();
    EXPECT_TRUE(look.Ready());
    const Vector3 ahead = Bone("Head").Forward();
    // Gives the turn of the head from where it first looked, positive to the right. Two seconds
    // let it come to rest, and each call starts from where the last one ended.
    auto turned = [&](Vector3 at) {
        look.Position = at;
        world.Seconds(2);
        return SignedAngle(ahead, Bone("Head").Forward(), Vector3::Up());
    };
    // The target is 45 degrees to the side. The next one is at about 84, where the head may stop
    // short.
    EXPECT_NEAR(38, turned({5, 1.6f, 5}), 9) << "the eyes do the rest";
    EXPECT_GT(SignedAngle(Bone("Head").Forward(), Bone("EyeR").Forward(), Vector3::Up()), 2);
    const float most = turned({5, 1.6f, 0.5f});
    EXPECT_LT(most, 92);
    EXPECT_GT(most, 55);
    EXPECT_NEAR(0, turned({0.5f, 1.6f, -5}), 6) << "nobody looks through his own back";
    EXPECT_LT(turned({-5, 1.6f, 5}), -25);
    look.SetEnabled(false);
    world.Frame();
    EXPECT_NEAR(0, SignedAngle(ahead, Bone("Head").Forward(), Vector3::Up()), 6);
}

TEST_F(Person, BendsNoBoneFartherThanItMayHoweverMuchItIsAsked) {
    LookAt& look = object.Add<LookAt>();
    look.BodyClamp = look.HeadClamp = look.EyesClamp = 0;
    look.BodyWeight = look.HeadWeight = 2;
    Aim& aim = object.Add<Aim>();
    aim.Clamp = 0;
    // Far to both sides and behind, straight up and straight down. Down comes last, because the
    // check after the loop wants the head bowed by more than 30 degrees.
    for (const Vector3 at : {Vector3{9, 1, -4}, Vector3{-9, 1, -4}, Vector3{0, 9, 1}, Vector3{0, -9, 1}}) {
        look.Position = aim.Position = at;
        world.Seconds(2);
        // The fixture has a method called Bone that hides the type, so the type needs its
        // namespace here.
        for (const engine::Bone& bone : figure.Bones()->Bones()) {
            const Quaternion turn = Bone(bone.Name.c_str()).LocalRotation();
            EXPECT_LT(Angle(turn, bone.Held(turn)), 1) << bone.Name;
        }
    }
    EXPECT_LT(Bone("Head").Forward().y, -0.5f) << "but bends them";
}

TEST_F(Person, AimsWhatItHolds) {
    SceneObject& muzzle = figure.Bone("GripR")->AddChild("Muzzle");
    object.Get<Animator>()->Set("ToolID", 9), object.Get<Animator>()->Set("Combat", true);
    world.Seconds(1);
    Aim& aim = object.Add<Aim>();
    aim.Bone = &muzzle.GetTransform();
    for (const Vector3 target : {Vector3{2, 3, 8}, Vector3{-4, 0.5f, 8}}) {
        aim.Position = target;
        world.Seconds(2);
        // Measured from the muzzle and not from the body, since a weapon held to one side must
        // point inwards to hit.
        EXPECT_LT(Angle(muzzle.GetTransform().Forward(), target - muzzle.GetTransform().Position()), 3);
    }
    EXPECT_GT(Bone("Head").Position().y, 1.3f) << "and stands";
}

TEST_F(Person, SetsTheFeetOnSteps) {
    Block({0, -0.5f, 0}, {10, 1, 10});
    // Its top is at 0.2 and it spans x from 0.1 to 1.1, so it lies under the right foot alone.
    Block({0.6f, 0.1f, 0}, {1, 0.2f, 2});
    world.Frame();
    // Both heights are taken before the Grounder is added, as the animation alone has them.
    const float right = Bone("FootR").Position().y, left = Bone("FootL").Position().y;
    object.Add<Grounder>();
    world.Seconds(1);
    EXPECT_NEAR(right + 0.2f, Bone("FootR").Position().y, 0.015f);
    EXPECT_NEAR(left, Bone("FootL").Position().y, 0.015f);
    const float level = Bone("FootL").Forward().y;
    // Tilted by 15 degrees, the slope lifts the toes by a sine of about 0.26, of which the check
    // asks for 0.2.
    Block({-0.6f, 0, 0}, {1, 0.2f, 4}).GetTransform().SetEulerAngles({-15, 0, 0});
    world.Seconds(1);
    EXPECT_GT(Bone("FootL").Forward().y, level + 0.2f) << "the sole lies on the slope";
}

}  // namespace
