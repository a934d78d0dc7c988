/*
 * Checks how transforms in a tree behave when they are moved, turned, mirrored, flattened,
 * reordered and destroyed. The tests that share the fixture start from a fresh world with one
 * parent and one child, change the tree and read back positions, order or references. Version
 * numbers tell whether a change reached a transform, and physics rays tell whether colliders
 * followed their object.
 */
#include "engine/scene/Transform.h"

#include "engine/physics/Physics.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Transforms : testing::Test {
    TestWorld world;
    // The order of the members matters: the parent is made in the world, and the child is added to
    // the parent's object.
    Transform& parent = world->Make("parent").GetTransform();
    Transform& child = parent.Object().AddChild("child").GetTransform();
};

// The expected vector is passed in round brackets, as ({1, 2, 3}), because the preprocessor would
// split bare braces at their commas.
#define EXPECT_ABOUT(expected, actual) EXPECT_LT(Distance(Vector3 expected, actual), 1e-3f) << Text(actual)
std::string Text(Vector3 v) { return ToJson(v); }

}  // namespace

TEST_F(Transforms, FollowTheirParentsAndKeepWhatIsAsked) {
    parent.SetPosition({10, 0, 0});
    parent.SetEulerAngles({0, 90, 0});  // clockwise from above: forward becomes +x
    child.SetLocalPosition({0, 0, 2});
    EXPECT_ABOUT(({12, 0, 0}), child.Position());
    EXPECT_ABOUT(({1, 0, 0}), child.Forward());

    child.SetParent(nullptr, Keep::World);
    EXPECT_ABOUT(({12, 0, 0}), child.Position());
    // Without a parent the local position was the world's, (12, 0, 0). Keep::Local carries these
    // numbers over unchanged, so this time the place in the world changes instead.
    child.SetParent(&parent, Keep::Local);
    EXPECT_ABOUT(({12, 0, 0}), child.LocalPosition());
    parent.SetParent(&child);  // would make a ring
    EXPECT_EQ(nullptr, parent.Parent());

    const unsigned before = child.Version();
    // Setting the position it already has is no change, so the child's version stays.
    parent.SetPosition({10, 0, 0});
    EXPECT_EQ(before, child.Version());
    // Move goes along the parent's own axes: one step forward is one step along +x, from 10 to 11.
    parent.Move({0, 0, 1});
    EXPECT_NE(before, child.Version());
    EXPECT_ABOUT(({11, 0, 0}), parent.Position());
}

TEST_F(Transforms, FlatAndMirroredScalesBreakNothing) {
    parent.SetLocalScale({-1, 1, 1});
    child.SetEulerAngles({0, 30, 0});
    EXPECT_ABOUT(({0, 30, 0}), child.EulerAngles());
    // Below a parent mirrored in x the turn runs the other way: -30 degrees, told as 330.
    EXPECT_ABOUT(({0, 330, 0}), child.LocalEulerAngles());
    child.SetPosition({3, 2, 1});
    EXPECT_ABOUT(({3, 2, 1}), child.Position());
    EXPECT_ABOUT(({-3, 2, 1}), child.LocalPosition());

    parent.SetLocalScale({1, 1, 0});
    child.SetPosition({3, 2, 1});
    // With a z scale of 0 no local position can reach z = 1; x and y still arrive.
    EXPECT_ABOUT(({3, 2, 0}), child.Position());
    child.SetParent(nullptr);
    EXPECT_TRUE(std::isfinite(child.LocalScale().z));

    // A zero direction and a look at its own position give no direction to turn to, and the four
    // numbers of length 5 come down to length 1, which is no rotation.
    child.SetForward({});
    child.LookAt(child.Position());
    child.SetRotation({0, 0, 0, 5});
    EXPECT_EQ(Quaternion(), child.Rotation());
}

TEST_F(Transforms, SiblingOrderSkipsThoseBeingDestroyed) {
    SceneObject& box = parent.Object();
    SceneObject& second = box.AddChild("second");
    SceneObject& third = box.AddChild("third");
    child.Object().Destroy();
    // The child still awaits its end but no longer counts, so only second stands before third.
    EXPECT_EQ(1u, third.GetTransform().SiblingIndex());
    third.GetTransform().SetFirstSibling();
    EXPECT_EQ((std::vector<SceneObject*>{&third, &second}), box.Children());
    // An index past the end means the last place.
    third.GetTransform().SetSiblingIndex(9);
    EXPECT_EQ((std::vector<SceneObject*>{&second, &third}), box.Children());
    EXPECT_EQ(0u, parent.SiblingIndex());
}

TEST_F(Transforms, CollidersStayWithAnObjectThatJoinsTheInterface) {
    SceneObject &box = parent.Object(), &inner = child.Object();
    box.Add("engine::BoxCollider");
    inner.Add("engine::BoxCollider");
    const Physics& physics = world->Get<Physics>();
    const Ray down{{5, 9, 0}, {0, -1, 0}};
    EXPECT_FALSE(physics.Ray(down));
    const unsigned before = parent.Version();
    box.Add("engine::Rectangle");
    world.Frame();
    box.GetTransform().SetPosition({5, 0, 0});
    EXPECT_NE(before, box.GetTransform().Version());
    EXPECT_EQ(2u, physics.RayAll(down).size());
    box.DestroyNow();
    EXPECT_FALSE(physics.Ray(down));
}

TEST_F(Transforms, NothingLeavesOrOutlivesWhatHasEnded) {
    SceneObject& ended = parent.Object();
    Ref<SceneObject> guest = &world->Make("guest"), late;
    // The child tries to move to the guest while its parent is being destroyed; it must not get
    // away.
    ended.Destroyed().Listen(&*guest, [&] { child.SetParent(&guest->GetTransform()); });
    ended.DestroyNow();
    EXPECT_EQ(0u, guest->ChildCount());
    parent.SetLastSibling();
    // Joining a parent that has ended means ending with it, so after the frame both references are
    // empty.
    guest->GetTransform().SetParent(&parent);
    late = &ended.AddChild("late");
    world.Frame();
    EXPECT_FALSE(guest || late);
    EXPECT_TRUE(world->All(Inactive::Include).empty());
}
