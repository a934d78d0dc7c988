/*
 * Checks rays, lines, sweeps, overlaps and closest points against boxes, capsules, meshes and
 * terrain. Tests place colliders through the scene and ask Physics straight away, without running
 * a frame, so an answer has to reflect changes made just before it. Expected distances follow from
 * the sizes given, with box sizes being full lengths and positions being centres. Others cover
 * moving hierarchies, far distances and copied objects.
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

class Queries : public testing::Test {
protected:
    TestWorld world;
    Physics& physics = world->Get<Physics>();

    // The position is local, so under a parent it counts from there.
    SceneObject& Box(Vector3 at, Vector3 size = Vector3::One(), SceneObject* parent = nullptr) {
        SceneObject& box = parent ? parent->AddChild("Box") : world->Make("Box");
        box.GetTransform().SetLocalPosition(at);
        box.Add<BoxCollider>().SetSize(size);
        return box;
    }
    // Looks straight down from a height of 50 and gives null where nothing is met, so colliders
    // above that height would be missed.
    SceneObject* Below(float x, float z = 0) { return physics.Ray({{x, 50, z}, {0, -1, 0}}).Object(); }
};

}  // namespace

TEST_F(Queries, SeeWhatHappenedInTheSameCall) {
    SceneObject& box = Box({0, 0, 0});
    BoxCollider& collider = *box.Get<BoxCollider>();
    EXPECT_EQ(Below(0), &box);
    box.GetTransform().SetPosition({7, 0, 0});
    EXPECT_EQ(Below(0), nullptr);
    EXPECT_EQ(Below(7), &box);
    // Rays without a mask of their own pass over this layer, while a mask of all layers still
    // finds it.
    box.SetLayer("Ignore Raycast");
    EXPECT_EQ(Below(7), nullptr);
    EXPECT_TRUE(physics.Ray({{7, 50, 0}, {0, -1, 0}}, {.Mask = Layers::All()}));
    box.SetLayer("Island");
    // Neither an unknown name nor -1 may move the box off "Island", which the next ray relies on.
    box.SetLayer("Nowhere");  // does nothing
    box.SetLayer(-1);
    EXPECT_TRUE(physics.Ray({{7, 50, 0}, {0, -1, 0}}, {.Mask = {"Village", "Island"}}));
    // A mask made of an unknown name alone matches nothing, rather than falling back to
    // everything.
    EXPECT_FALSE(physics.Ray({{7, 50, 0}, {0, -1, 0}}, {.Mask = {"Nowhere"}}));
    collider.SetEnabled(false);
    EXPECT_EQ(Below(7), nullptr);
    collider.SetEnabled(true);
    // A box scaled to nothing can't be met, but its bounds still tell where it is.
    box.GetTransform().SetLocalScale({});
    EXPECT_EQ(Below(7), nullptr);
    EXPECT_TRUE(physics.Overlap(Probe::Sphere({7, 0, 0}, 5)).empty());
    EXPECT_EQ(collider.Bounds().Center, (Vector3{7, 0, 0}));
    // Three times as wide, the box reaches from 5.5 to 8.5, so a ray at 8.4 meets it. Bounds
    // follow the scale, Size stays what was set.
    box.GetTransform().SetLocalScale({3, 1, 1});
    EXPECT_EQ(Below(8.4f), &box);
    EXPECT_EQ(collider.Bounds().Size, (Vector3{3, 1, 1}));
    EXPECT_EQ(collider.Size(), Vector3::One());
    box.SetActive(false);
    EXPECT_EQ(Below(7), nullptr);
    box.SetActive(true);
    EXPECT_EQ(Below(7), &box);

    SceneObject& place = world->Make("Place");
    box.GetTransform().SetParent(&place.GetTransform());
    EXPECT_EQ(Below(7), &box);
    // Takes the box along as its child, and it must be out of reach before any frame has run.
    place.Destroy();
    EXPECT_EQ(Below(7), nullptr);
}

TEST_F(Queries, HitsComeNearestFirstAndStartsInsideAreToldApart) {
    // Holds the origin, where the rays below start. A single ray or sweep passes over what it
    // starts inside.
    SceneObject& around = Box({0, 0, 0}, {2, 2, 2});
    SceneObject& far = Box({0, 0, 9});
    SceneObject& near = Box({0, 0, 5});
    // In the same place as near, so the two tie at 4.5. The one made first is expected first, and
    // leaving out triggers brings up the other.
    SceneObject& twin = Box({0, 0, 5});
    near.Get<BoxCollider>()->SetTrigger(true);

    EXPECT_EQ(physics.Ray({{}, {0, 0, 3}}).Object(), &near);
    EXPECT_EQ(physics.Ray({{}, {0, 0, 3}}, {.Triggers = false}).Object(), &twin);
    // A ray without a direction meets nothing.
    EXPECT_FALSE(physics.Ray({{}, {}}));
    // The near side of the box at 5 lies at 4.5, just beyond 4.4. The line to 4.6 gets there.
    EXPECT_FALSE(physics.Ray({{}, {0, 0, 1}}, {.Length = 4.4f}));
    EXPECT_FALSE(physics.Line({}, {0, 0, 4.4f}));
    EXPECT_NEAR(physics.Line({}, {0, 0, 4.6f}).Distance, 4.5f, 1e-4f);

    const Hit hit = physics.Sweep(Probe::Sphere({0.5f, 0, 0}, 0.25f), Vector3::Forward());
    EXPECT_EQ(hit.Object(), &near);
    // The ball's middle stops its radius short of the face: 4.5 - 0.25 = 4.25.
    EXPECT_NEAR(hit.Distance, 4.25f, 1e-3f);
    EXPECT_LT(Distance(hit.Point, {0.5f, 0, 4.5f}), 1e-3f);
    EXPECT_LT(Distance(hit.Normal, {0, 0, -1}), 1e-3f);

    std::vector<SceneObject*> order;
    // The probe is 1.5 high around 1.2, so it reaches down to 0.45, into the top of the first box
    // at 1 and just below the tops of the others at 0.5.
    const auto all = physics.SweepAll(Probe::Box({0, 1.2f, 0}, {1, 1.5f, 1}, 45), Vector3::Forward());
    for (const Hit& each : all) order.push_back(each.Object());
    EXPECT_EQ(order, (std::vector{&around, &near, &twin, &far}));
    // In a list of all hits, what the probe starts inside does appear, at distance 0. Its point is
    // the one nearest to the probe's middle: from (0, 1.2, 0) that is (0, 1, 0).
    EXPECT_EQ(all[0].Distance, 0);
    EXPECT_LT(Distance(all[0].Point, {0, 1, 0}), 1e-4f);
    EXPECT_EQ(physics.RayAll({{}, Vector3::Forward()}, {.Limit = 2}).size(), 2u);
}

TEST_F(Queries, GapsOfACentimetreCount) {
    // The top lies at 0 and the sides at 95 and 105. Standing 2000 away from the origin leaves
    // floats less precision for the small gaps below.
    Box({100, -0.5f, 2000}, {10, 1, 10});
    const auto meets = [&](const Probe& probe) { return !physics.Overlap(probe).empty(); };
    for (const float yaw : {0.f, 30.f}) {
        // The probe's underside is exactly at 0. Touching doesn't count, being 2 millimetres deep
        // does.
        EXPECT_FALSE(meets(Probe::Box({100, 0.5f, 2000}, {1, 1, 1}, yaw)));
        EXPECT_TRUE(meets(Probe::Box({100, 0.498f, 2000}, {1, 1, 1}, yaw)));
        // The probe's side is at 105.01, a centimetre clear of the box. At 105.49 it is a
        // centimetre inside.
        EXPECT_FALSE(meets(Probe::Box({105.51f, 0, 2000}, {1, 1, 1})));
        EXPECT_TRUE(meets(Probe::Box({105.49f, 0, 2000}, {1, 1, 1})));
    }
    EXPECT_FALSE(meets(Probe::Sphere({100, 0.5f, 2000}, 0.5f)));
    EXPECT_TRUE(meets(Probe::Sphere({100, 0.498f, 2000}, 0.5f)));
}

TEST_F(Queries, WhatIsFarOffIsMetToo) {
    SceneObject &box = Box({}), &man = world->Make("Man");
    man.Add<CapsuleCollider>().SetRadius(0.3f);
    // Box and capsule take turns as the target while the other waits far below. The start lies i *
    // 5 + 3 metres away, from 3 up to 2998, and points at the target's middle, so a miss is always
    // wrong.
    for (int i = 0; i < 600; ++i) {
        const Vector3 there{i * 0.37f, i * 0.11f - 30, 80 - i * 0.29f};
        const Vector3 from = there + Quaternion::Euler(i * 7.f, i * 13.f, 0) * Vector3{0, 0, i * 5.f + 3};
        (i % 2 ? man : box).GetTransform().SetPosition({0, -9000, 0});
        SceneObject& aim = i % 2 ? box : man;
        aim.GetTransform().SetPosition(there);
        // The direction is passed with its full length, as queries take one that isn't normalised.
        ASSERT_EQ(physics.Ray({from, there - from}).Object(), &aim) << i;
        ASSERT_EQ(physics.Sweep(Probe::Sphere(from, 0.3f), there - from).Object(), &aim) << i;
        ASSERT_EQ(physics.Sweep(Probe::Box(from, {0.3f, 0.3f, 0.3f}), there - from).Object(), &aim) << i;
    }
}

TEST_F(Queries, AFlyingRaftIsMetWhereItIsNow) {
    SceneObject& raft = world->Make("Raft");
    for (int x = 0; x < 10; ++x)
        for (int z = 0; z < 10; ++z) Box({x * 2.f, 0, z * 2.f}, {2, 0.2f, 2}, &raft);
    SceneObject& chest = Box({4, 0.5f, 4}, {1, 0.8f, 1}, &raft);
    chest.Add<Body>().SetKinematic(true);
    // Has no body of its own, so a hit on it names the chest, the nearest body above it.
    SceneObject& lid = Box({0, 0.5f, 0}, {1, 0.1f, 1}, &chest);

    for (int i = 0; i < 100; ++i) {
        raft.GetTransform().SetPlace({i * 30.f, 200 + i * 0.5f, 7}, Quaternion::Euler(0, i * 3.f, 0));
        const Transform& at = raft.GetTransform();
        // From the pass after the chest left the raft, it must be put in its place by hand.
        if (i > 50) chest.GetTransform().SetPosition(at.PointToWorld({4, 0.5f, 4}));
        const Hit floor = physics.Ray({at.PointToWorld({10.3f, 5, 12.2f}), {0, -1, 0}});
        EXPECT_EQ(floor.Object()->Parent(), &raft);
        // Neither this piece nor the raft has a Body, and the piece then stands for itself.
        EXPECT_EQ(floor.Body(), floor.Object());
        // From 5 above the raft down to the top of a piece 0.2 thick: 5 - 0.1 = 4.9.
        EXPECT_NEAR(floor.Distance, 4.9f, 1e-3f);
        EXPECT_LT(Distance(floor.Point, at.PointToWorld({10.3f, 0.1f, 12.2f})), 2e-3f);
        const Hit top = physics.Ray({at.PointToWorld({4, 5, 4}), {0, -1, 0}});
        EXPECT_EQ(top.Object(), &lid) << i;
        EXPECT_EQ(top.Body(), &chest);
        if (i == 50) {  // a piece goes, one is built, the chest is carried off
            // The first child is the piece at the raft's origin, so a ray there now falls through,
            // while the new piece at -2 catches one, both within this same pass.
            raft.GetTransform().AllChildren()[0]->Object().DestroyNow();
            Box({-2, 0, 0}, {2, 0.2f, 2}, &raft);
            chest.GetTransform().SetParent(nullptr);
        }
        if (i >= 50) {
            EXPECT_FALSE(physics.Ray({at.PointToWorld({0, 5, 0}), {0, -1, 0}}, {.Length = 20}));
            EXPECT_TRUE(physics.Ray({at.PointToWorld({-2, 5, 0}), {0, -1, 0}}, {.Length = 20}));
        }
    }
}

TEST_F(Queries, MeshesAreMetExactly) {
    auto surface = std::make_shared<Surface>();
    surface->Points = {{-1, 0, -1}, {-1, 0, 1}, {1, 0, 1}, {1, 0, -1}, {0, 2, 0}};
    // Three corners a face: four sides and two halves of the base. Their order decides which side
    // of a face can be hit.
    surface->Corners = {0, 4, 3, 3, 4, 2, 2, 4, 1, 1, 4, 0, 0, 3, 2, 0, 2, 1};
    SceneObject& pyramid = world->Make("Pyramid");
    pyramid.GetTransform().SetPosition({5, 0, 0});
    pyramid.GetTransform().SetLocalScale({2, 2, 2});
    pyramid.Add<MeshCollider>().SetSurface(surface);

    const Hit slope = physics.Ray({{5, 9, 1}, {0, -1, 0}});
    // Doubled in size, the tip is at 4 and the base ends 2 from the middle, so the slope is 4 - 2
    // * 1 = 2 high at z 1.
    EXPECT_NEAR(slope.Point.y, 2, 1e-4f);
    EXPECT_LT(Distance(slope.Normal, Vector3{0, 1, 2}.Normalized()), 1e-4f);
    EXPECT_FALSE(physics.Ray({{5, 1, 0}, {0, 1, 0}}));  // out of its inside
    EXPECT_NEAR(physics.Sweep(Probe::Sphere({5, 9, 0}, 0.5f), {0, -1, 0}).Distance, 4.5f, 1e-3f);
    // The box begins at x 6.4, where its lower edge at 1.5 is still outside the slope at 6.25,
    // though within the pyramid's bounds. At 6.2 it begins at 5.7 and cuts the slope.
    EXPECT_TRUE(physics.Overlap(Probe::Box({6.9f, 2, 0}, {1, 1, 1})).empty());
    EXPECT_FALSE(physics.Overlap(Probe::Box({6.2f, 2, 0}, {1, 1, 1})).empty());
    EXPECT_LT(Distance(pyramid.Get<MeshCollider>()->ClosestPoint({5, 9, 0}), {5, 4, 0}), 1e-4f);
}

TEST_F(Queries, TerrainIsASurfaceThatAgreesWithItsHeights) {
    SceneObject& ground = world->Make("Ground");
    ground.GetTransform().SetPosition({300, 12, -40});
    TerrainRecipe recipe;
    recipe.Size = 200;
    recipe.Layers = {{}, {.Kind = GroundLayer::Form::Ridges, .Height = 20}};
    Terrain& terrain = ground.Add<Terrain>();
    terrain.SetRecipe(recipe);
    ground.Add<TerrainCollider>();

    for (int i = 0; i < 400; ++i) {
        // Twenty columns of twenty rows. The division i / 20 is whole, so it counts rows.
        const Vector3 above{300 + i % 20 * 9.37f - 90, 90, -40 + i / 20 * 9.11f - 90};
        const Hit hit = physics.Ray({above, {0, -1, 0}});
        ASSERT_TRUE(hit && hit.OnTerrain());
        const float height = hit.Point.y;
        // HeightAt takes a place in the world but gives a height above the ground object, which
        // itself stands at 12.
        EXPECT_NEAR(height, terrain.HeightAt(above) + 12, 0.01f);
        // Terrain is a skin without an inside: a box wholly beneath it meets nothing.
        EXPECT_TRUE(physics.Overlap(Probe::Box({above.x, height - 30, above.z}, {4, 4, 4})).empty());
        EXPECT_EQ(physics.Overlap(Probe::Box({above.x, height, above.z}, {1, 0.1f, 1}, 20)).size(), 1u);
        // A long flat ray finds the same slope as a short one.
        const Vector3 eye{above.x, height + 1, above.z};
        const Hit slope = physics.Ray({eye, {1, -0.05f, 0.7f}});
        // A flat ray may pass the edge of the ground without a hit, which is no failure.
        if (slope) {
            EXPECT_NEAR(slope.Point.y, terrain.HeightAt(slope.Point) + 12, 0.01f);
            EXPECT_NEAR(physics.Line(eye, slope.Point + (slope.Point - eye) * 0.01f).Distance, slope.Distance, 0.01f);
        }
    }
    // Nothing slips between two faces.
    const HeightSamples& samples = terrain.Samples();
    for (int i = 0; i < 2000; ++i) {
        // Aims exactly at sample points, where faces meet, starting 10 samples in from the edge.
        // Varied slants bring the lines in from several sides, and they end 0.1 below the surface.
        const float x = samples.Origin.x + (i % 50 + 10) * samples.Step,
                    z = samples.Origin.y + (i / 50 + 10) * samples.Step;
        const Vector3 seam{x + 300, terrain.HeightAt({x + 300, 0, z - 40}) + 12, z - 40};
        ASSERT_TRUE(physics.Line(seam + Vector3{i % 7 - 3.f, 30, i % 5 - 2.f}, seam - Vector3{0, 0.1f, 0})) << i;
    }
    EXPECT_FALSE(physics.Ray({{300, -200, -40}, {0, 1, 0}}));  // from below
    // The ground ends at 400, and beyond it the height at the edge carries on.
    EXPECT_NEAR(terrain.HeightAt({900, 0, -40}), terrain.HeightAt({400, 0, -40}), 0.01f);
}

TEST_F(Queries, CopiesAreMadeOfTheSame) {
    auto surface = std::make_shared<Surface>();
    surface->Points = {{-1, 0, -1}, {-1, 0, 1}, {1, 0, 1}};
    surface->Corners = {0, 1, 2};
    SceneObject& first = world->Make("First");
    first.Add<MeshCollider>().SetSurface(surface);
    CapsuleCollider& capsule = first.Add<CapsuleCollider>();
    capsule.SetAxis(Along::Z);
    capsule.SetHeight(9);
    capsule.SetTrigger(true);
    first.Add<Body>().SetKinematic(true);
    SceneObject& copy = Instantiate(first, {.Position = Vector3{0, 0, 50}});
    // The copy shares the surface with the first rather than having its own.
    EXPECT_EQ(copy.Get<MeshCollider>()->GetSurface(), surface);
    EXPECT_TRUE(copy.Get<Body>()->Kinematic());
    // Shows that axis and height were copied: lying along z, 9 long around 50, the capsule reaches
    // 54.5.
    EXPECT_EQ(Below(0, 54), &copy);
    // Two hits for one object, as each of its colliders counts, the trigger too.
    EXPECT_EQ(physics.Overlap(Probe::Sphere({0, 0, 50}, 0.2f)).size(), 2u);
}
