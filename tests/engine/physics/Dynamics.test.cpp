/*
 * Lets bodies fall, fly, ride and tumble, and compares where they end with what the sizes and the
 * laws of motion give. Steps runs frames of exactly one physics step, 0.02 seconds, so that
 * expected speeds and heights can be worked out by counting. Bodies without a parent are checked
 * in the world and those on a raft in the raft's frame, which shows whether it carries them. Where
 * a test throws things one after another, it destroys each before the next.
 */
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Falling : public testing::Test {
protected:
    TestWorld world;

    SceneObject& Box(Vector3 at, Vector3 size, SceneObject* parent = nullptr) {
        SceneObject& box = parent ? parent->AddChild("Box") : world->Make("Box");
        box.GetTransform().SetLocalPosition(at);
        box.Add<BoxCollider>().SetSize(size);
        return box;
    }
    void Steps(int count) {
        while (count-- > 0) world.Frame(Clock::Step);
    }
};

}  // namespace

TEST_F(Falling, BodiesFallPushAndRestAsExactlyAsTheyAreBig) {
    Box({0, -0.5f, 0}, {20, 1, 20});
    SceneObject &crate = Box({0, 3, 0}, Vector3::One()), &ball = world->Make("Ball"), &rod = world->Make("Rod");
    Body& body = crate.Add<Body>();
    ball.GetTransform().SetPosition({4, 3, 0});
    ball.Add<SphereCollider>();
    ball.Add<Body>();
    rod.GetTransform().SetPlace({-4, 2, 0}, Quaternion::Euler(30, 0, 20));
    rod.Add<CapsuleCollider>().SetRadius(0.1f);
    rod.Add<Body>();
    Steps(200);
    EXPECT_NEAR(crate.GetTransform().Position().y, 0.5f, 0.005f);
    EXPECT_NEAR(ball.GetTransform().Position().y, 0.5f, 0.005f);
    // The rod starts aslant and has to fall over: lying down, its middle is one radius above the
    // floor.
    EXPECT_NEAR(rod.GetTransform().Position().y, 0.1f, 0.01f);
    EXPECT_LT(body.Velocity().Length(), 0.01f);

    // A plain push is a force that waits for the next step, so the speed is unchanged until then:
    // 100 * 0.02 = 2 at a mass of 1.
    body.Push({100, 0, 0});  // for one step: 2 m/s
    EXPECT_LT(body.Velocity().Length(), 0.01f);
    Steps(1);
    EXPECT_NEAR(body.Velocity().x, 2, 0.2f);
    Steps(100);
    EXPECT_GT(crate.GetTransform().Position().x, 0.1f);
    body.SetKinematic(true);
    crate.GetTransform().SetPosition({0, 9, 0});
    Steps(50);
    EXPECT_EQ(crate.GetTransform().Position().y, 9);
    body.SetKinematic(false);
    Steps(10);
    // Each step adds to the speed first and then moves, so ten steps fall 1 + 2 + ... + 10 = 55
    // times 9.81 * 0.02 * 0.02, about 0.216. The smooth formula gives 50 times, about 0.196, which
    // is outside the tolerance.
    EXPECT_NEAR(crate.GetTransform().Position().y, 9 - 9.81f * 0.02f * 0.02f * 55, 0.01f);
}

TEST_F(Falling, FreeFlightKeepsItsLevelSpeedToTheLastDigit) {
    SceneObject& bait = Box({300, 90, 40}, {0.2f, 0.1f, 0.3f});
    Body& body = bait.Add<Body>();
    body.SetContinuous(true);
    body.Push(Vector3{0.3f, 0.5f, 0.7f}.Normalized() * 1500);
    body.Spin({0.01f, 0.02f, 0});
    Steps(1);
    const Vector3 start = body.Velocity();
    // A force of 1500 for one step gives 30. The level part of the direction is the root of 0.58
    // over the root of 0.83, or 0.836.
    EXPECT_NEAR(start.xz().Length(), 30 * 0.836f, 0.1f);
    Steps(100);
    // Compared exactly: neither the spin nor a hundred steps of falling may change a digit.
    EXPECT_EQ(body.Velocity().x, start.x);
    EXPECT_EQ(body.Velocity().z, start.z);
}

TEST_F(Falling, WhatIsThrownTumblesThroughNoThinWall) {
    Box({0, 0, 5}, {30, 30, 0.02f});
    for (int i = 0; i < 20; ++i) {
        SceneObject& bait = Box({i - 10.f, 0, i * 0.11f}, {0.1f, 0.1f, 0.1f});
        // From 20 to 77 metres a second, or 0.4 to 1.54 in a step, against a wall of 0.02 and a
        // cube of 0.1. The start moves by 0.11 each time, so the steps fall differently about the
        // wall. SetContinuous is not called here.
        bait.Add<Body>().SetVelocity({0, 0, 20.f + i * 3});
        bait.Get<Body>()->Spin({0.002f, 0.004f, 0});
        Steps(40);
        EXPECT_LT(bait.GetTransform().Position().z, 5) << i;
        bait.DestroyNow();
    }
}

TEST_F(Falling, WhatIsScaledToNothingWaitsInItsPlace) {
    SceneObject& shelf = world->Make("Shelf");
    SceneObject& jar = Box({1, 2, 3}, Vector3::One(), &shelf);
    jar.Add<Body>();
    shelf.GetTransform().SetLocalScale({});
    Steps(20);
    // Through a scale of zero no world position can be turned back into a local one, so the place
    // must be left exactly as it was, not worked out again.
    EXPECT_EQ(jar.GetTransform().LocalPosition(), (Vector3{1, 2, 3}));
    shelf.GetTransform().SetLocalScale(Vector3::One());
    Steps(20);
    EXPECT_LT(jar.GetTransform().Position().y, 1.9f);
}

TEST_F(Falling, AFlyingRaftCarriesWhatLiesOnIt) {
    SceneObject& raft = world->Make("Raft");
    for (int i = 0; i < 36; ++i) Box({i % 6 * 2.f, -0.1f, i / 6 * 2.f}, {2, 0.2f, 2}, &raft);
    SceneObject &own = Box({2, 1, 2}, Vector3::One(), &raft), &foreign = Box({6, 1, 6}, Vector3::One());
    own.Add<Body>();
    foreign.Add<Body>();
    Steps(100);
    const Vector3 there = own.GetTransform().LocalPosition();
    EXPECT_NEAR(there.y, 0.5f, 0.005f);
    float speed = 0;
    for (int i = 0; i < 500; ++i) {
        // Gains 0.02 a step and reaches 2 after a hundred, so the crates are tested both while the
        // raft speeds up and at an even speed. It also climbs at 1 metre a second all the while.
        speed = std::min(speed + 0.02f, 2.f);
        raft.GetTransform().MoveInWorld({speed * 0.02f, 0.02f, 0});
        Steps(1);
        ASSERT_LT(Distance(own.GetTransform().LocalPosition(), there), 0.002f) << i;
        // This crate is no child of the raft; only lying on it can carry it along, so it is
        // allowed to slip a little more than the other.
        const Vector3 on = raft.GetTransform().PointToLocal(foreign.GetTransform().Position());
        ASSERT_NEAR(on.y, 0.5f, 0.005f) << i;
        ASSERT_LT(std::abs(on.x - 6), 0.02f) << i;
    }
    // Without its floor it falls.
    for (SceneObject* piece : raft.Children())
        if (piece != &own) piece->Destroy();
    // One second without a floor is a fall of about 5, though the crate is still the raft's child.
    Steps(50);
    EXPECT_LT(own.GetTransform().LocalPosition().y, -1);
}

TEST_F(Falling, WhatLandsOnAFlyingRaftStaysOnItAndFliesOnWhereItRollsOff) {
    SceneObject& raft = world->Make("Raft");
    for (int i = 0; i < 20; ++i) Box({i * 1.f, -0.1f, 0}, {1, 0.2f, 4}, &raft);
    SceneObject& ball = world->Make("Ball");
    ball.Add<SphereCollider>().SetRadius(0.2f);
    ball.Add<Body>().SetVelocity({3, 0, 0});
    ball.GetTransform().SetPosition({8, 2, 0});
    const auto fly = [&](int frames) {
        for (int i = 0; i < frames; ++i) {
            // At 60 frames a second this is 3 along and 1 up, the same level speed the ball was
            // given, so it comes down without much sliding. The raft moves in every frame, but a
            // step comes only every 0.02 seconds.
            raft.GetTransform().MoveInWorld({3.f / 60, 1.f / 60, 0});
            world.Frame();  // not in time with the steps
        }
        return raft.GetTransform().PointToLocal(ball.GetTransform().Position());
    };
    fly(120);
    const Vector3 landed = fly(60);
    EXPECT_NEAR(landed.y, 0.2f, 0.01f);
    for (int i = 0; i < 120; ++i) ASSERT_NEAR(fly(1).y, 0.2f, 0.01f);
    SceneObject& other = Instantiate(ball, {.Position = raft.GetTransform().PointToWorld({14, 0.3f, 0})});
    // Sideways, over the edge at z = 2. Off the raft it falls behind the climb but must keep about
    // 3 along x.
    ball.Get<Body>()->Push({0, 0, 4}, Push::Impulse);
    EXPECT_LT(fly(120).y, -2);
    EXPECT_NEAR(ball.Get<Body>()->Velocity().x, 3, 0.5f);
    const float height = other.GetTransform().Position().y;
    raft.DestroyNow();
    Steps(50);
    // In one second it falls about 5, less up to 1 for the climb it had from the raft, so 3 is a
    // sure bound.
    EXPECT_LT(other.GetTransform().Position().y, height - 3);
}

TEST_F(Falling, TerrainAndMeshesHold) {
    SceneObject& ground = world->Make("Ground");
    ground.GetTransform().SetPosition({50, 7, 0});
    TerrainRecipe recipe;
    recipe.Size = 100;
    recipe.Layers = {{}};
    Terrain& terrain = ground.Add<Terrain>();
    terrain.SetRecipe(recipe);
    ground.Add<TerrainCollider>();
    std::vector<SceneObject*> crates, shards;
    for (int i = 0; i < 10; ++i) {
        crates.push_back(&Box({15 + i * 7.f, 40, i * 3.f}, {0.6f, 0.6f, 0.6f}));
        crates.back()->Add<Body>().SetDrag(0.2f);
        for (const Vector3 size : {Vector3{0.06f, 0.04f, 0.08f}, Vector3{1, 0.05f, 0.2f}}) {
            // The shards are as thin as 0.04, and a fall of 30 ends at about 24 metres a second,
            // nearly half a metre in a step, so they could easily pass the surface between two
            // steps.
            shards.push_back(&Box({12 + i * 7.f, 20 + i * 3.f, size.x * 20 - 20}, size));
            shards.back()->GetTransform().SetEulerAngles({i * 10.f, i * 36.f, 0});
            shards.back()->Add<Body>();
        }
    }
    Steps(400);
    for (SceneObject* crate : crates) {
        const Vector3 at = crate->GetTransform().Position();
        // HeightAt leaves out the 7 by which the ground is raised. The 0.3 is half a crate; the
        // tolerance leaves room for a slope.
        EXPECT_NEAR(at.y, terrain.HeightAt(at) + 7 + 0.3f, 0.12f);
    }
    for (SceneObject* shard : shards) {
        const Vector3 at = shard->GetTransform().Position();
        EXPECT_NEAR(at.y, terrain.HeightAt(at) + 7, 0.12f);
    }
}

TEST_F(Falling, ARagdollIsHiddenScaledShownAndPushedInOneCall) {
    Box({0, -0.5f, 0}, {60, 1, 60});
    SceneObject& doll = world->Make("Doll", false);
    struct Bone {
        const char *name, *parent;
        Vector3 at, size;
    };
    std::vector<SceneObject*> bones;
    // Parents come before their children, as each path is looked up in what was already made. A
    // negative height means that the box hangs down from its joint: an arm of -0.6 gets a size of
    // 0.6 and a centre at -0.3.
    for (const Bone& bone : {Bone{"Hips", "", {0, 1, 0}, {0.3f, 0.2f, 0.2f}},
                             {"Spine", "Hips", {0, 0.1f, 0}, {0.3f, 0.5f, 0.2f}},
                             {"Head", "Hips/Spine", {0, 0.5f, 0}, {0.2f, 0.25f, 0.2f}},
                             {"ArmL", "Hips/Spine", {-0.2f, 0.45f, 0}, {0.1f, -0.6f, 0.1f}},
                             {"ArmR", "Hips/Spine", {0.2f, 0.45f, 0}, {0.1f, -0.6f, 0.1f}},
                             {"LegL", "Hips", {-0.1f, -0.1f, 0}, {0.12f, -0.85f, 0.12f}},
                             {"LegR", "Hips", {0.1f, -0.1f, 0}, {0.12f, -0.85f, 0.12f}}}) {
        SceneObject& parent = *bone.parent ? *doll.Child(bone.parent) : doll;
        SceneObject& made = parent.AddChild(bone.name);
        made.GetTransform().SetLocalPosition(bone.at);
        BoxCollider& box = made.Add<BoxCollider>();
        box.SetSize({bone.size.x, std::abs(bone.size.y), bone.size.z});
        box.SetCenter({0, bone.size.y / 2, 0});
        made.Add<Body>().SetMass(5);
        if (*bone.parent) made.Add<Joint>();
        bones.push_back(&made);
    }
    Steps(10);
    doll.GetTransform().SetPlace({3, 0.2f, 3}, Quaternion::Euler(0, 70, 0));
    doll.GetTransform().SetLocalScale({1.2f, 1.2f, 1.2f});
    doll.SetActive(true);
    // Pushed in the same call that shows it, before any step has run. The seven bones weigh 35
    // together, so 150 shared through the joints gives about 4.3; a push that was lost would leave
    // about nothing.
    bones[1]->Get<Body>()->Push({0, 20, 150}, Push::Impulse);
    Steps(1);
    EXPECT_GT(bones[1]->Get<Body>()->Velocity().z, 3);
    for (int i = 0; i < 300; ++i) {
        Steps(1);
        // Starts at 1, since the hips hang on no joint and move freely.
        for (std::size_t b = 1; b < bones.size(); ++b) {
            const Vector3 joint = bones[b]->GetTransform().LocalPosition();
            static std::map<SceneObject*, Vector3> start;
            // Keeps the place of the first round and measures against it later, so a joint may not
            // be drawn apart by more than 0.08 at any step.
            ASSERT_LT(Distance(joint, start.try_emplace(bones[b], joint).first->second), 0.08f)
                << i << bones[b]->Name();
            ASSERT_LT(bones[b]->Get<Body>()->Velocity().Length(), 25) << i;
        }
    }
    EXPECT_GT(bones[0]->GetTransform().Position().z, 3.5f);
    for (SceneObject* bone : bones) {
        // Below 1 it has collapsed, as the hips began at 0.2 + 1.2 = 1.4; above 0 nothing has gone
        // through the floor.
        EXPECT_LT(bone->GetTransform().Position().y, 1) << bone->Name();
        EXPECT_GT(bone->GetTransform().Position().y, 0) << bone->Name();
    }
}
