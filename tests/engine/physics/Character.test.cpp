/*
 * Walks a Character over a raft made of boxes and checks where it ends, whether it is grounded and
 * how fast it went. The player is the raft's child, so places are read in the raft's frame while
 * the raft itself flies and turns. Walk runs a frame of the world, then moves the body; the fall
 * speed it works with stays in the fixture between calls, so two tests set it back to 0 on putting
 * the player elsewhere.
 */
#include "engine/physics/Character.h"

#include "engine/physics/Physics.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Walking : public testing::Test {
protected:
    TestWorld world;
    SceneObject& raft = world->Make("Raft");
    Transform& ship = raft.GetTransform();
    SceneObject& player = raft.AddChild("Player");
    Transform& at = player.GetTransform();
    Character& body = player.Add<Character>();

    Walking() {
        // Tiles of 2 by 2 lie edge to edge from -11 to 11, their tops at y = 0. The body is 1.8
        // high about its middle, so it stands at 0.9.
        for (int x = -5; x <= 5; ++x)
            for (int z = -5; z <= 5; ++z) Box({x * 2.f, -0.1f, z * 2.f}, {2, 0.2f, 2});
        at.SetLocalPosition({0, 0.9f, 0});
    }
    SceneObject& Box(Vector3 place, Vector3 size, float pitch = 0) {
        SceneObject& box = raft.AddChild("Box");
        box.GetTransform().SetLocalPosition(place);
        box.GetTransform().SetLocalEulerAngles({pitch, 0, 0});
        box.Add<BoxCollider>().SetSize(size);
        return box;
    }
    // As the game moves its player: a speed in the body's frame, pressed down a little while it stands.
    void Walk(Vector3 speed, double seconds) {
        for (int frame = 0; frame < seconds * 60; ++frame) {
            world.Frame();
            // Taken from what the last move found, so it comes before Move. Standing, it presses
            // 0.75 / 60 = 0.0125 down in a frame; in the air it gains a third of a metre per
            // second each frame.
            fall = body.Grounded() ? -0.75f : fall - 20.f / 60;
            body.Move(at.DirectionToWorld(speed + Vector3{0, fall, 0}) / 60);
        }
    }
    Vector3 Place() const { return at.LocalPosition(); }
    float fall = 0;
};

}  // namespace

TEST_F(Walking, StandsStillOnAFlyingRaft) {
    Walk({}, 0.1);
    const Vector3 start = Place();
    for (int frame = 0; frame < 2000; ++frame) {
        ship.SetPlace({frame * 0.9f, 40 + 20 * std::sin(frame * 0.02f), frame * 0.3f},
                      Quaternion::Euler(2 * std::sin(frame * 0.01f), frame * 0.4f, 0));
        Walk({}, 1.0 / 60);
        ASSERT_TRUE(body.Grounded());
        // The raft itself goes 0.9 along x in a frame, so this holds only for a speed measured
        // against the raft.
        ASSERT_LT(body.Velocity().Length(), 0.001f) << frame;
    }
    EXPECT_LT(Distance(Place(), start), 0.001f);
}

TEST_F(Walking, WalksOverSeamsAtFullSpeedAndSlidesAlongWalls) {
    ship.SetPlace({900, 70, 300}, Quaternion::Euler(0, 33, 0));
    Walk({}, 0.1);
    at.SetLocalEulerAngles({0, 20, 0});
    const Vector3 start = Place();
    Walk({0, 0, 2}, 3);
    // Two a second for three seconds is 6, turned by 20 degrees: about 2.05 in x and 5.64 in z,
    // across the seams at 1, 3 and 5.
    EXPECT_LT(Distance(Place(), start + Quaternion::Euler(0, 20, 0) * Vector3{0, 0, 6}), 0.01f);
    EXPECT_NEAR(body.Velocity().Length(), 2, 0.01f);

    Box({0, 1, 8}, {20, 2, 0.2f});
    Walk({0, 0, 2}, 3);
    EXPECT_NEAR(Place().z, 7.9f - body.Radius(), 0.002f);
    // The wall's near face is at 7.9. A body that stuck there instead of sliding would end near x
    // = 2.8.
    EXPECT_GT(Place().x, start.x + 3);
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
}

TEST_F(Walking, ClimbsStepsAndRampsButNoWallsAndNoSteepSlopes) {
    struct Case {
        const char* name;
        Vector3 place, size;
        float pitch;
        bool climbs;
    };
    // The tops of the steps are at 0.28 and 0.345, so the highest step it takes lies between them,
    // as the steepest slope lies between 35 and 52 degrees. A height of 1.1 is 0.2 above standing
    // on the floor.
    for (const Case& each :
         {Case{"step", {0, 0.14f, 4}, {2, 0.28f, 4}, 0, true},
          Case{"high step", {0, 0.17f, 4}, {2, 0.35f, 4}, 0, false}, Case{"ramp", {0, 0, 4}, {2, 0.2f, 8}, -35, true},
          Case{"steep slope", {0, 0, 4}, {2, 0.2f, 8}, -52, false}}) {
        at.SetLocalPosition({0, 0.9f, 0});
        fall = 0;
        SceneObject& obstacle = Box(each.place, each.size, each.pitch);
        Walk({0, 0, 2}, 3);
        EXPECT_EQ(Place().y > 1.1f, each.climbs) << each.name << Place().y << " " << Place().z;
        EXPECT_TRUE(body.Grounded()) << each.name;
        obstacle.DestroyNow();
    }
    // Down a stair without leaving the ground.
    at.SetLocalPosition({0, 0.9f + 0.75f, 0});
    // The tops are at 0.25, 0.5 and 0.75 and end at z = 3, 2 and 1. He starts on the highest and
    // goes 4 ahead, which ends on the floor.
    for (int i = 0; i < 3; ++i) Box({0, 0.125f + i * 0.25f, 0}, {2, 0.25f, (3.f - i) * 2});
    body.Settle();
    EXPECT_TRUE(body.Grounded());
    for (int i = 0; i < 120; ++i) {
        Walk({0, 0, 2}, 1.0 / 60);
        EXPECT_TRUE(body.Grounded()) << i;
    }
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
}

// Like a rock or a rib beside a path that rises: it meets his head alone.
TEST_F(Walking, SlidesUphillAlongWhatHangsOver) {
    Box({0, 0, 0}, {40, 0.2f, 40}, -10);
    for (const float pitch : {20.f, 50.f}) {
        Transform& rock = Box({0, 0, 0}, {8, 0.4f, 3}).GetTransform();
        const Quaternion turn = Quaternion::Euler({pitch, 30, 0});
        rock.SetLocalRotation(turn);
        rock.SetLocalPosition(Vector3{0, 1.75f, 1} - turn * Vector3{0, -0.2f, 1.5f});  // its lower edge, a metre ahead
        at.SetLocalPosition({0, 1.05f, 0});
        body.Settle();
        Walk({0, 0, 4}, 2);
        // Speed and time would allow 8; a body caught by the rock would stay about a metre from
        // the start.
        EXPECT_GT(Place().xz().Length(), 3) << pitch;
        rock.Object().DestroyNow();
    }
}

TEST_F(Walking, JumpsFallsAndIsStoppedByCeilings) {
    Walk({}, 0.1);
    EXPECT_FALSE(body.Move({0, 0.2f, 0}));
    Box({0, 2.2f, 0}, {2, 0.2f, 2});
    body.Move({0, 5, 0});
    // The ceiling's underside is at 2.1 and the head is 0.9 above the middle, which leaves 1.2 of
    // the 5 asked for.
    EXPECT_NEAR(Place().y, 1.2f, 0.002f);
    EXPECT_TRUE(body.Move({0, -5, 0}));
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
    EXPECT_TRUE(body.Move({}));
    EXPECT_EQ(body.Velocity(), Vector3{});
}

TEST_F(Walking, FallsDownBesideWhatItLeansOn) {
    Box({0, 0.37f, 2}, {2, 0.74f, 2});
    for (float yaw : {0.f, 17.f, 75.f}) {
        ship.SetPlace({40, 30, 20}, Quaternion::Euler(0, yaw, 0));
        at.SetLocalPosition({0, 0.9f, 0});
        fall = 0;
        Walk({0, 0, 2}, 1);
        // Rises 1.2 along the face of the box, then is moved 2 down, more than enough to reach the
        // floor again if nothing holds it on the box's edge at 0.74.
        for (int i = 0; i < 36; ++i) world.Frame(), body.Move({0, 2 / 60.f, 0});
        for (int i = 0; i < 60; ++i) {
            world.Frame();
            ship.SetPlace(ship.Position() + Vector3{0.02f, 0.03f, 0.03f}, Quaternion::Euler(0, yaw += 0.07f, 0));
            body.Move({0, -2 / 60.f, 0});
        }
        EXPECT_NEAR(Place().y, 0.9f, 0.002f) << yaw;
    }
}

TEST_F(Walking, ClimbsDownOverAnEdge) {
    Box({0, 2, -1}, {2, 4, 2});
    // How far the middle hangs out past the edge at z = 0. The 180 moves add up to 4.8 down,
    // enough for the drop of 4.
    for (float out : {0.1f, 0.2f, 0.26f, 0.29f}) {
        at.SetLocalPosition({0, 4.9f, out});
        for (int i = 0; i < 180; ++i) world.Frame(), body.Move({0.001f, -1.6f / 60, 0});
        EXPECT_NEAR(Place().y, out < 0.22f ? 4.9f : 0.9f, 0.1f) << out;
    }
}

TEST_F(Walking, CrouchesAboutItsMiddleAndIsLiftedWhenItGrows) {
    Walk({}, 0.1);
    for (float height = 1.8f; height > 1; height -= 5.f / 60) body.SetHeight(height), Walk({}, 1.0 / 60);
    body.SetHeight(1);
    Walk({}, 0.1);
    EXPECT_NEAR(Place().y, 0.5f, 0.002f);
    EXPECT_TRUE(body.Grounded());
    // Grown about its middle at 0.5, it would reach down to -0.4, below the deck's underside at
    // -0.2. SetHeight has to lift it itself, as no move comes before the check.
    body.SetHeight(1.8f);  // at once, over a deck thinner than what it grows
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
    Walk({}, 0.1);
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
}

TEST_F(Walking, SettlesOnTheFloorBesideWhatItLeansOn) {
    SceneObject& sack = raft.AddChild("Sack");
    sack.GetTransform().SetLocalPosition({0.6f, 0.4f, 0});
    sack.Add<SphereCollider>().SetRadius(0.4f);
    // The middles are 0.63 apart and the radii make 0.7, so he starts a little inside the sack and
    // 0.05 above the floor.
    at.SetLocalPosition({-0.03f, 0.95f, 0});
    body.Settle();
    EXPECT_TRUE(body.Grounded());
    EXPECT_NEAR(Place().y, 0.9f, 0.002f);
    at.SetLocalPosition({-0.03f, 1.5f, 0});
    body.Settle();  // too high
    EXPECT_FALSE(body.Grounded());
    EXPECT_EQ(Place().y, 1.5f);
}

TEST_F(Walking, ARaftThatLandsOnHimPressesNobodyIntoTheGround) {
    SceneObject& land = world->Make("Land");
    TerrainRecipe recipe;
    recipe.Size = 60;
    recipe.Layers = {{.Height = 1}};
    Terrain& terrain = land.Add<Terrain>();
    terrain.SetRecipe(recipe);
    land.Add<TerrainCollider>();
    at.SetParent(nullptr);
    for (const float x : {0.f, 0.7f, 1.f}) {
        at.SetPosition({x, terrain.HeightAt({x, 0, 0}) + 0.9f, 0});
        for (int frame = 0; frame < 200; ++frame) {
            // Comes down from 4 and rests at 0.3 from frame 99 on, so for half the time the raft
            // lies where he stands.
            ship.SetPosition({0, std::max(4 - frame * 0.0375f, 0.3f), 0});
            Walk({}, 1.0 / 60);
        }
        EXPECT_GT(at.Position().y, terrain.HeightAt(at.Position()) + 0.8f) << x;
    }
}

TEST_F(Walking, IsFoundAndBlockedLikeOtherSolids) {
    SceneObject& guard = raft.AddChild("Guard");
    guard.GetTransform().SetLocalPosition({0, 0.9f, 2});
    Character& other = guard.Add<Character>();
    const Physics& physics = world->Get<Physics>();
    EXPECT_EQ(physics.Ray({{0, 1, 0}, Vector3::Forward()}).Collider.Get(), &other);  // begins in its own body
    Walk({0, 0, 2}, 2);
    // They meet at two radii of 0.3. Unhindered he would have come to 4.
    EXPECT_NEAR(Place().z, 2 - 0.6f, 0.005f);
    other.SetEnabled(false);
    Walk({0, 0, 2}, 1);
    EXPECT_GT(Place().z, 3);
    EXPECT_TRUE(guard.Get<Collider>());
}
