// The raft of 300 pieces as it is built, flying over real ground, with all that bodies do at once.

#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class Flight : public testing::Test {
protected:
    Desert desert;
    TestWorld& world = desert.world;
    Physics& physics = world->Get<Physics>();
    Transform& raft = desert.raft->GetTransform();
    SceneObject& player = desert.raft->AddChild("Player");
    Transform& at = player.GetTransform();
    Character& body = player.Add<Character>();
    // The speed of the fall in metres per second, negative downwards, and the seconds flown. Both
    // carry on from one Fly to the next, so the raft never jumps back.
    float fall = 0, time = 0;

    Flight() {
        desert.terrain->Object().GetOrAdd<TerrainCollider>();
        at.SetLocalPosition({-1.5f, 1.1f, -1.5f});
        body.Settle();
    }
    // Moves the raft, runs a frame, then moves the player, 60 times a second. The raft drifts by 2
    // and 1 metres a second, turns by 4 degrees a second and climbs for the first 12 seconds, up
    // to 13.7. The walk is in the player's own axes.
    void Fly(float seconds, Vector3 walk = {}) {
        for (int frame = 0; frame < seconds * 60; ++frame) {
            time += 1 / 60.f;
            raft.SetPlace({time * 2, 1.7f + std::min(time, 12.f), time}, Quaternion::Euler(0, time * 4, 0));
            world.Frame();
            // On the ground a small push down stays, 0.0125 metres a frame, which keeps the feet
            // on a moving deck. In the air the speed grows by 20 metres a second each second.
            fall = body.Grounded() ? -0.75f : fall - 20.f / 60;
            body.Move(at.DirectionToWorld(walk + Vector3{0, fall, 0}) / 60);
        }
    }
    void Eye(const char* name) {
        desert.eye->GetTransform().SetPlace(at.PointToWorld({0, 0.75f, 0}), at.Rotation() * Quaternion::Euler(8, 0, 0));
        desert.Picture(name);
    }
};

}  // namespace

TEST_F(Flight, OneWalksCrouchesShootsAndStepsOff) {
    Fly(1);
    const float deck = at.LocalPosition().y;
    ASSERT_TRUE(body.Grounded());
    const Vector3 stood = at.LocalPosition();
    Fly(5);
    // Measured in the raft's space: whoever stands still must be carried along without sliding.
    EXPECT_LT(Distance(at.LocalPosition(), stood), 0.001f);

    // Around the burner, where nothing lies about.
    for (const float yaw : {0.f, 90.f, 180.f, 270.f}) {
        at.SetLocalEulerAngles({0, yaw, 0});
        const Vector3 from = at.LocalPosition();
        // 2 metres a second for 1.5 seconds makes 3 metres. The four turns walk a square, which
        // ends where it began.
        Fly(1.5f, {0, 0, 2});
        EXPECT_NEAR(Distance(from, at.LocalPosition()), 3, 0.01f) << yaw;
        EXPECT_NEAR(at.LocalPosition().y, deck, 0.01f);
    }
    Eye("deck");
    body.SetHeight(1);
    Fly(0.5f);
    // The position is the middle of the body, so going from 1.8 to 1 high lowers it by half the
    // difference, 0.4.
    EXPECT_NEAR(at.LocalPosition().y, deck - 0.4f, 0.01f);
    body.SetHeight(1.8f);
    Fly(0.1f);
    EXPECT_NEAR(at.LocalPosition().y, deck, 0.01f);

    // An arrow flies into the first thing before the eye, and a crate falls on the deck and stays there.
    const Hit aim = physics.Ray({at.PointToWorld({0, 0.5f, 0}), at.Forward() + Vector3{0, -0.1f, 0}}, {.Length = 60});
    ASSERT_TRUE(aim);
    EXPECT_EQ(aim.Body()->Parent(), desert.raft);
    SceneObject& crate = world->Make("Crate");
    Shape::Get("Parts/Crate")->PutOn(crate);
    crate.GetTransform().SetPosition(raft.PointToWorld({1, 1, 1}));
    crate.Add<Body>().SetMass(20);
    Fly(4);
    // Compared in the raft's space, as the raft flies about 11 metres on and turns by 20 degrees
    // during the next 5 seconds.
    const Vector3 rests = raft.PointToLocal(crate.GetTransform().Position());
    Fly(5);
    EXPECT_LT(Distance(raft.PointToLocal(crate.GetTransform().Position()), rests), 0.01f);
    EXPECT_NEAR(rests.y, 0, 0.01f);
    Eye("crate");

    // Off the edge, down to the ground, and no further.
    at.SetParent(nullptr);
    at.SetPosition(raft.PointToWorld({0, 1, -12}));
    Fly(4);
    const Vector3 below = at.Position();
    EXPECT_TRUE(body.Grounded());
    // Half the height of 1.8 lies between the middle and the feet. The margin is wide because the
    // ground may slope.
    EXPECT_NEAR(below.y, desert.terrain->HeightAt(below) + 0.9f, 0.15f);
    at.SetRotation(Quaternion::Look(Vector3{raft.Position().x - below.x, 0, raft.Position().z - below.z}));
    desert.eye->GetTransform().SetPosition(below + Vector3{0, 0.8f, 0});
    desert.eye->GetTransform().LookAt(raft.Position() + Vector3{0, 3, 0});
    desert.Picture("below");
}
