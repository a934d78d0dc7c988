/*
 * Checks when flat colliders tell each other that they meet and part. The fixture gives a player a
 * wide and a narrow circle, and an ear on each circle writes + or - with the other's tag. A test
 * moves, hides or resizes something, runs a step where new contacts must be found, then reads an
 * ear, which also empties it. The last test asks a capsule for its closest points instead.
 */
#include "engine/physics/Flat.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

class FlatEar final : public Component, public IFlatTouch {
public:
    std::string Take() { return std::exchange(_heard, {}); }
    bool Picks = false;  // what comes near

private:
    void OnFlatEnter(FlatCollider& other) override {
        _heard += "+" + other.Object().Tag() + " ";
        // Hides the other from inside the callback, while the step is still telling its contacts.
        if (Picks) other.Object().SetActive(false);
    }
    void OnFlatLeave(FlatCollider& other) override { _heard += "-" + other.Object().Tag() + " "; }
    std::string _heard;
};

// The player's marker with its areas, and trees around it, on a map where 1 is 25 metres.
class Radar : public testing::Test {
protected:
    TestWorld world;
    SceneObject& player = world->Make("Player");
    SceneObject& trees = world->Make("Trees");

    Radar() {
        player.Add<FlatBody>();
        Circle(player, "Radar", 0.8f);
        Circle(player, "Hands", 0.1f);
    }
    SceneObject& Circle(SceneObject& parent, const char* tag, float radius, Vector3 at = {}) {
        SceneObject& made = parent.AddChild(tag);
        made.SetTag(tag);
        made.GetTransform().SetLocalPosition(at);
        made.Add<FlatCircle>().SetRadius(radius);
        made.Add<FlatEar>();
        return made;
    }
    std::string Heard(SceneObject& object) { return object.Get<FlatEar>()->Take(); }
    void Step() { world.Frame(Clock::Step); }
};

}  // namespace

TEST_F(Radar, ThingsEnterAndLeaveItsAreasExactly) {
    // Radar and tree meet when their centres are nearer than 0.8 + 0.01 = 0.81. With the player at
    // 0.189 the distance is 0.811, at 0.191 it is 0.809.
    SceneObject& tree = Circle(trees, "Tree", 0.01f, {1, 0, 0});
    // Overlaps the tree, yet neither hears the other while both stand without a FlatBody.
    Circle(trees, "Rock", 0.01f, {1.001f, 0, 0});
    Step();
    EXPECT_EQ(Heard(tree), "");
    player.Get<FlatBody>()->SetPosition({0.189f, 0});
    Step();
    EXPECT_EQ(Heard(tree), "");
    player.GetTransform().SetPosition({0.191f, 0, 0});
    Step();
    // A second step shows that staying inside isn't told again.
    Step();
    EXPECT_EQ(Heard(tree), "+Radar ");
    player.GetTransform().SetPosition({0.95f, 0, 0});
    Step();
    EXPECT_EQ(Heard(tree), "+Hands ");
    EXPECT_EQ(Heard(*player.Child("Hands")), "+Tree +Rock ");
    tree.Add<FlatBody>();  // from now on it may move
    // Now 0.55 from the player: beyond the 0.11 at which Hands meets the tree, still within
    // Radar's 0.81.
    tree.GetTransform().SetPosition({1.5f, 0, 0});
    Step();
    EXPECT_EQ(Heard(tree), "-Hands ");
    // The grown tree meets Hands, as 0.55 is less than 0.5 + 0.1, and Rock, as 0.499 is less than
    // 0.5 + 0.01.
    tree.Get<FlatCircle>()->SetRadius(0.5f);
    Step();
    EXPECT_EQ(Heard(tree), "+Hands +Rock ");
}

TEST_F(Radar, WhatIsHiddenLeavesWithinTheCallAndHearsIt) {
    SceneObject& tree = Circle(trees, "Tree", 0.01f);
    Step();
    EXPECT_EQ(Heard(tree), "+Radar +Hands ");
    trees.SetActive(false);
    // No step runs in between, so the leaving must be told inside SetActive, to the hidden tree
    // too.
    EXPECT_EQ(Heard(tree), "-Radar -Hands ");
    EXPECT_EQ(Heard(*player.Child("Hands")), "+Tree -Tree ");
    trees.SetActive(true);
    Step();
    EXPECT_EQ(Heard(tree), "+Radar +Hands ");
    trees.DestroyNow();
    EXPECT_EQ(Heard(*player.Child("Hands")), "+Tree -Tree ");
}

TEST_F(Radar, WhatIsPickedAsItEntersIsNotHeardToEnterLater) {
    SceneObject& tree = Circle(trees, "Tree", 0.01f);
    player.Child("Hands")->Get<FlatEar>()->Picks = true;
    Step();
    EXPECT_EQ(Heard(*player.Child("Hands")), "+Tree -Tree ");
    // Hands hears of the tree first and hides it, so the tree leaves both areas and is never told
    // that it entered Hands.
    EXPECT_EQ(Heard(tree), "+Radar -Radar -Hands ");
}

TEST_F(Radar, EdgeMarkersSitOnACapsule) {
    FlatCapsule& edge = trees.Add<FlatCapsule>();
    edge.SetSize({8, 4});
    struct Case {
        Vector2 from, to;
    };
    // Size 8 by 4 means ends of radius 2 around (-2, 0) and (2, 0). A point inside is its own
    // answer. From (5, 3) the nearest end centre is (2, 0), and 2 along the diagonal from there
    // gives (3.41421, 1.41421).
    for (const Case& each :
         {Case{{1, 1}, {1, 1}}, {{0, 9}, {0, 2}}, {{-9, 0}, {-4, 0}}, {{5, 3}, {3.41421f, 1.41421f}}})
        EXPECT_LT(Distance(edge.ClosestPoint(each.from), each.to), 1e-4f) << each.from.x;
}

COMPONENT(FlatEar)
