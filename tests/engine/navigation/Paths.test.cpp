/*
 * Checks the graph of walkable ground and those who use it: PathSeeker, which answers requests
 * with a list of points, and PathAgent, which moves an object over the ground. The fixture builds
 * hills, a wall with a gate and a rock, and the tests change that scene and call Finish to have
 * the graph complete before they ask it anything. Answers are handed out by a later world frame
 * and collected in a list. Long walks are run frame by frame, 60 frames to the second.
 */
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <chrono>
#include <random>
#include <thread>

using namespace engine;

namespace {

// Hilly ground of 120 m with a wall across it that has one gate, and a rock in the far half.
class Ways : public testing::Test {
protected:
    // The members below are made through the world and Box uses nothing else of the fixture, so
    // world has to stay first.
    TestWorld world;
    WalkGraph& graph = world->Get<WalkGraph>();
    SceneObject& ground = world->Make("Ground");
    Terrain& terrain = ground.Add<Terrain>();
    // The gate fills x from 0 to 5 in the wall along z = 0. The two boxes made in the constructor
    // cover -60 to 0 and 5 to 60.
    SceneObject& gate = Box({2.5f, 4, 0}, {5, 9, 1});
    SceneObject& rock = Box({20, 3, 30}, {5, 12, 5});
    SceneObject& walker = world->Make("Walker");
    PathSeeker& seeker = walker.Add<PathSeeker>();
    std::vector<Path> answers;

    Ways() {
        ground.GetTransform().SetPosition({0, 3, 0});
        TerrainRecipe recipe;
        recipe.Size = 120;
        recipe.Layers = {{.Height = 3}};
        terrain.SetRecipe(recipe);
        ground.Add<TerrainCollider>();
        Box({-30, 4, 0}, {60, 12, 1});
        Box({32.5f, 4, 0}, {55, 12, 1});
    }
    SceneObject& Box(Vector3 at, Vector3 size) {
        SceneObject& box = world->Make("Box");
        box.GetTransform().SetPosition(at);
        box.Add<BoxCollider>().SetSize(size);
        return box;
    }
    // A point on the ground at x and z. The 3 is the height to which the constructor lifts the
    // ground object, and the two must change together.
    Vector3 On(float x, float z) { return {x, terrain.HeightAt({x, 0, z}) + 3, z}; }
    // Answers are added in the order they arrive, so the latest is at the back. A request that is
    // replaced adds none.
    void Ask(Vector3 from, Vector3 to) {
        seeker.Request(from, to, {&walker, [this](const Path& path) { answers.push_back(path); }});
    }
};

}  // namespace

TEST_F(Ways, AGateOpensTheWay) {
    // Nothing can be reached before the graph is built. After Finish it is the closed gate that
    // makes the same question false.
    EXPECT_FALSE(graph.CanReach(On(0, -20), On(0, 20)));
    Ask(On(0, -20), On(0, 20));
    EXPECT_TRUE(seeker.Busy());
    graph.Finish();
    EXPECT_TRUE(graph.Settled());
    EXPECT_FALSE(graph.CanReach(On(0, -20), On(0, 20)));
    EXPECT_TRUE(graph.CanReach(On(0, -20), On(-40, -30)));
    EXPECT_TRUE(graph.CanReach(On(0, -20), {0, 10, -130}));  // 70 m off the graph
    // The ground ends at z = -60, so this point lies 130 m off, too far to be taken as standing on
    // the graph.
    EXPECT_FALSE(graph.CanReach(On(0, -20), {0, 10, -190}));
    // Finish completes the graph but hands out no answers; that happens in the next frame.
    EXPECT_TRUE(answers.empty());
    world.Frame();
    ASSERT_EQ(answers.size(), 1u);
    EXPECT_NE(answers[0].Error, "");

    gate.GetTransform().MoveInWorld({0, 30, 0});
    world.Frame();
    // While the change is worked in, the earlier graph still answers: it is ready but not settled.
    EXPECT_TRUE(graph.Ready());
    EXPECT_FALSE(graph.Settled());
    for (int frame = 0; frame < 2000 && !graph.CanReach(On(0, -20), On(0, 20)); ++frame) {  // 60 on a quiet machine
        world.Frame();
        // The work needs real time and not just frames. The loop gives up after 2000 rounds of at
        // least 15 ms, which is half a minute or more.
        std::this_thread::sleep_for(std::chrono::milliseconds(15));
    }
    EXPECT_TRUE(graph.CanReach(On(0, -20), On(0, 20)));

    gate.GetTransform().MoveInWorld({0, -30, 0});
    graph.Finish();
    EXPECT_FALSE(graph.CanReach(On(0, -20), On(0, 20)));
    gate.Add<Body>().SetKinematic(true);  // it is no scenery any more
    graph.Finish();
    EXPECT_TRUE(graph.CanReach(On(0, -20), On(0, 20)));
    gate.Destroy();
}

TEST_F(Ways, APlaceThatWasMovedAsAWholeIsGroundWhereItRests) {
    SceneObject& place = world->Make("Place");
    for (int i = 0; i < 20; ++i) {
        // Twenty slabs of 2 m side by side make one floor 40 m long, from -1 to 39 before it is
        // moved.
        SceneObject& slab = Box({i * 2.f, 0, 0}, {2, 1, 20});
        slab.GetTransform().SetParent(&place.GetTransform());
    }
    for (int i = 0; i < 5; ++i) {
        // The stops are at x = 500, 550, 600, 650 and 700. At the last one the floor covers 699 to
        // 739 with its top at 30.5.
        place.GetTransform().SetPosition({500.f + i * 50, 30, 0});
        graph.Nearest({});
        world.Frame();
    }
    graph.Finish();
    EXPECT_TRUE(graph.CanReach({703, 30.5f, 0}, {735, 30.5f, 5}));
    ASSERT_TRUE(graph.Nearest({710, 31, 0}, 2));
    EXPECT_NEAR(graph.Nearest({710, 31, 0})->y, 30.5f, 0.001f);
    // This spot was floor at the first stop and must be empty now, or the graph would keep ground
    // that has moved on.
    EXPECT_FALSE(graph.Nearest({510, 31, 0}, 2));
}

TEST_F(Ways, PathsFollowTheGroundInShortSteps) {
    // The object is gone at once, so the fixture's gate reference must not be used after this.
    gate.DestroyNow();
    SceneObject& crate = Box(On(2.5f, 0), {2, 2, 2});  // a body is no obstacle
    crate.Add<Body>();
    graph.Finish();
    Ask(On(20, -30), On(-10, 9));
    Ask(On(20, -30), On(20, 30));  // replaces the first, and ends beside the rock
    EXPECT_TRUE(answers.empty());
    world.Frame();
    ASSERT_EQ(answers.size(), 1u);
    EXPECT_FALSE(seeker.Busy());
    const Path& path = answers[0];
    ASSERT_EQ(path.Error, "");
    // From z = -30 to 30 is 60 m, and with steps of 2 m at most that takes at least 31 points.
    ASSERT_GT(path.Points.size(), 30u);
    EXPECT_LT(Distance(path.Points.front(), On(20, -30)), 0.1f);
    // The target is the middle of the rock, which is 5 m wide. Its corners are about 3.5 m away,
    // so a point beside it is within 4.
    EXPECT_LT(Distance(path.Points.back(), On(20, 30)), 4);
    const Physics& physics = world->Get<Physics>();
    for (std::size_t i = 0; i < path.Points.size(); ++i) {
        const Vector3 at = path.Points[i];
        EXPECT_NEAR(at.y, On(at.x, at.z).y, 0.02f);
        if (i) {
            EXPECT_LE(Distance(at, path.Points[i - 1]), 2.001f);
            EXPECT_FALSE(physics.Line(path.Points[i - 1] + Vector3{0, 1.3f, 0}, at + Vector3{0, 1.3f, 0}).Object() ==
                         &rock);
        }
    }
    Ask(On(20, -30), {20, 40, 30});
    world.Frame();
    EXPECT_NE(answers[1].Error, "");  // nobody gets that high
}

TEST_F(Ways, AgentsFollowEveryPathToItsEnd) {
    TerrainRecipe recipe = terrain.Recipe();
    recipe.Layers = {{.Height = 12}};
    // The steeper recipe changes the heights that On returns too, so the points below are worked
    // out after it.
    terrain.SetRecipe(recipe);
    graph.Finish();
    PathAgent& agent = walker.Add<PathAgent>();
    // The agent is sent from point to point and has 60 frames for each, so it has to pick up speed
    // quickly.
    agent.Acceleration = 50;
    for (int i = 0; i < 20; ++i) {  // across the borders at 0 and 48 m too, where the graph's squares meet
        Ask(On(i * 5.5f - 52, -55 + i % 4), On(50 - i * 4.7f, -8 - i % 5 * 7));
        world.Frame();
        ASSERT_EQ(answers.back().Error, "") << i;
        const std::vector<Vector3>& way = answers.back().Points;
        walker.GetTransform().SetPosition(way.front());
        for (const Vector3& point : way) {
            // The index gives the point before this one. The first has none and is compared with
            // itself, at distance 0.
            EXPECT_LE(Distance(point, (&point)[&point == &way.front() ? 0 : -1]), 2.001f) << i;
            agent.Destination = point;
            for (int frame = 0; frame < 60 && Distance(walker.GetTransform().Position().xz(), point.xz()) > 0.05f;
                 ++frame)
                world.Frame();
            ASSERT_LT(Distance(walker.GetTransform().Position(), point), 0.1f) << i;
        }
    }
}

TEST_F(Ways, APlayerGetsThroughADoorAndAmongRocksWhereAPathLeads) {
    gate.DestroyNow();
    Box({0.9f, 4, 0}, {1.8f, 9, 1});
    Box({4.1f, 4, 0}, {1.8f, 9, 1});  // 1.4 m between them
    // Sixty rocks in rows of six, 3.1 m apart one way and 3.7 m the other, boxes and balls in
    // turn. A box is 0.7 m high with its middle on the ground, so 0.35 m of it stands out.
    for (int i = 0; i < 60; ++i) {
        const Vector3 at = On(i % 6 * 3.1f - 5, i / 6 * 3.7f + 3);
        if (i % 2)
            Box(at, {2, 0.7f, 0.8f});  // a little higher than a step
        else
            Box(at, {}).Add<SphereCollider>().SetRadius(0.9f);
    }
    graph.Finish();
    Character& body = walker.Add<Character>();
    for (int i = 0; i < 12; ++i) {
        Ask(On(i * 4.f - 20, -10), On(14 - i * 2.1f, 48));
        world.Frame();
        ASSERT_EQ(answers.back().Error, "") << i;
        // A character's position lies above its feet, so it is set 0.95 m over the path's first
        // point.
        walker.GetTransform().SetPosition(answers.back().Points[0] + Vector3{0, 0.95f, 0});
        for (const Vector3& point : answers.back().Points) {
            const auto left = [&] { return point.xz() - walker.GetTransform().Position().xz(); };
            for (int frame = 0; frame < 120 && left().Length() > 1; ++frame) {
                // 4 m a second, of which each frame moves a sixtieth. The 0.75 downwards keeps the
                // character on the ground.
                const Vector2 way = left().Normalized() * 4;
                world.Frame();
                body.Move(Vector3{way.x, -0.75f, way.y} / 60);
            }
            ASSERT_LE(left().Length(), 1) << i << " at " << point.x << " " << point.z;
        }
    }
}

TEST_F(Ways, AnAgentWhosePointLiesBehindACornerGoesAroundIt) {
    gate.DestroyNow();
    graph.Finish();
    walker.GetTransform().SetPosition(On(6.5f, -2));
    PathAgent& agent = walker.Add<PathAgent>();
    // The wall begins at x = 5, so the straight line is blocked and the agent has to step at least
    // 1.5 m aside. FindsWay is not set here.
    agent.Destination = On(6.5f, 2);
    for (int frame = 0; frame < 60 * 4; ++frame) world.Frame();
    EXPECT_LT(Distance(walker.GetTransform().Position().xz(), agent.Destination.xz()), 0.05f);
}

TEST_F(Ways, WhoFindsHisOwnWayIsHeldByNoCorner) {
    gate.DestroyNow();
    // A fixed seed repeats the same boxes and ways from run to run. Another standard library may
    // draw others from it, since the distribution's method is left to the library.
    std::mt19937 random(2);
    const auto real = [&](float from, float to) { return std::uniform_real_distribution<float>(from, to)(random); };
    for (int i = 0; i < 150; ++i) Box(On(real(-55, 55), real(-55, 55)), {real(0.3f, 5), real(1, 6), real(0.3f, 5)});
    graph.Finish();
    std::vector<PathAgent*> agents;
    while (agents.size() < 40) {
        const Vector3 from = *graph.Nearest(On(real(-50, 50), real(-50, 50)));
        const Vector3 to = *graph.Nearest(On(real(-50, 50), real(-50, 50)));
        // Boxes may shut a place in. Such pairs are drawn again, so 40 agents with a possible way
        // are left.
        if (!graph.CanReach(from, to)) continue;
        SceneObject& object = world->Make("Agent");
        object.GetTransform().SetPosition(from);
        agents.push_back(&object.Add<PathAgent>());
        agents.back()->FindsWay = true;
        agents.back()->Destination = to;
    }
    for (int frame = 0; frame < 60 * 60; ++frame) world.Frame();
    for (PathAgent* agent : agents)
        EXPECT_LT(Distance(agent->GetTransform().Position().xz(), agent->Destination.xz()), 0.05f);
}

TEST_F(Ways, OneWhoStandsInAGateHoldsNobodyForEver) {
    gate.DestroyNow();
    // The opening is now 3 m wide, from x = 2 to 5. The guard stands in its middle with a radius
    // of 1, which leaves half a metre on each side.
    Box({1, 4, 0}, {2, 9, 1});
    graph.Finish();
    SceneObject& guard = world->Make("Guard");
    guard.GetTransform().SetPosition(On(3.5f, 0));
    guard.Add<PathAgent>().Radius = 1;
    walker.GetTransform().SetPosition(On(3.5f, -8));
    PathAgent& agent = walker.Add<PathAgent>();
    agent.Destination = On(3.5f, 8);
    for (int frame = 0; frame < 60 * 12; ++frame) world.Frame();
    EXPECT_LT(Distance(walker.GetTransform().Position().xz(), agent.Destination.xz()), 0.05f);
}

TEST_F(Ways, AnAnswerMayHideOrRedirectOthersWhoWait) {
    graph.Finish();
    SceneObject &second = world->Make("Second"), &third = world->Make("Third");
    std::string heard;
    const auto ask = [&](SceneObject& who, const char* what, std::function<void()> then = {}) {
        // The text and the follow-up are copied because the parameters of ask are gone when the
        // answer comes. The rest is held by reference and outlives the frames below.
        who.GetOrAdd<PathSeeker>().Request(On(0, -20), On(9, -9), {&walker, [&, what, then](const Path&) {
                                                                       heard += what;
                                                                       if (then) then();
                                                                   }});
    };
    // The answer to the first hides the second and gives the third a new request. So b has to
    // wait, c is never heard, and d comes a frame later.
    ask(walker, "a", [&] { second.SetActive(false), ask(third, "d"); });
    ask(second, "b");
    ask(third, "c");
    world.Frame();
    EXPECT_EQ(heard, "a");
    world.Frame();
    EXPECT_EQ(heard, "ad");
    second.SetActive(true);
    world.Frame();
    // The request outlived the time its object was hidden and is answered once it is shown again.
    EXPECT_EQ(heard, "adb");
}

TEST_F(Ways, AgentsArriveWithoutBrakingAndKeepApart) {
    graph.Finish();
    std::vector<PathAgent*> agents;
    for (int i = 0; i < 6; ++i) {
        SceneObject& object = world->Make("Agent");
        object.GetTransform().SetPosition(On(10 + i * 1.5f, -40));
        object.Add<SphereCollider>();
        agents.push_back(&object.Add<PathAgent>());
        agents.back()->Destination = On(17.5f - i * 1.5f, -15);  // their ways cross
    }
    // One agent cannot move and stands at the edge of the others' start. They must keep clear of
    // it as of each other.
    agents[5]->MaxSpeed = 0;
    const Vector3 still = agents[5]->GetTransform().Position();
    float closest = 9, speed = 0;
    for (int frame = 0; frame < 60 * 12; ++frame) {
        world.Frame();
        for (PathAgent* one : agents) {
            const Vector3 at = one->GetTransform().Position();
            ASSERT_NEAR(at.y, On(at.x, at.z).y, 0.02f);
            for (PathAgent* other : agents)
                if (one != other) closest = std::min(closest, Distance(at, other->GetTransform().Position()));
        }
        // Taken once, in the first frame in which the agent is within 1 m of its goal. An agent
        // that brakes early would be slow there.
        if (Distance(agents[0]->GetTransform().Position().xz(), agents[0]->Destination.xz()) < 1 && !speed)
            speed = agents[0]->Velocity().Length();
    }
    for (int i = 0; i < 5; ++i)
        EXPECT_LT(Distance(agents[i]->GetTransform().Position().xz(), agents[i]->Destination.xz()), 0.05f) << i;
    EXPECT_EQ(agents[5]->GetTransform().Position(), still);
    EXPECT_GT(closest, 0.6f);
    EXPECT_GT(speed, 3.2f);
    // A target that they all want, with wide radii around it, is reached by each.
    for (PathAgent* agent : agents) agent->MaxSpeed = 3, agent->Radius = 2, agent->Destination = On(0, -25);
    for (int frame = 0; frame < 60 * 20; ++frame) world.Frame();
    // The goal is the same point for six agents with a radius of 2, so those already there must
    // not keep the later ones away.
    for (PathAgent* agent : agents) EXPECT_LT(Distance(agent->GetTransform().Position().xz(), {0, -25}), 0.05f);
}

TEST_F(Ways, AnAgentFindsItsWayUpALadderThatIsThere) {
    SceneObject& tower = Box(On(-20, -30) + Vector3{0, 2, 0}, {8, 4, 8});
    const float top = tower.GetTransform().Position().y + 2;
    // The ladder is made inactive, so the first Finish builds a graph in which the tower's top
    // cannot be reached.
    SceneObject& ladder = world->Make("Ladder", false);
    ladder.GetTransform().SetPosition(On(-20, -25));
    WalkLink& link = ladder.Add<WalkLink>();
    // The link's end is given relative to the ladder. It leads from 1 m before the tower's side at
    // z = -26 to 1 m behind its edge.
    link.To = Vector3{-20, top, -27} - On(-20, -25);
    const Vector3 above{-20, top, -31};
    graph.Finish();
    EXPECT_FALSE(graph.CanReach(On(-10, -20), above));
    ladder.SetActive(true);
    graph.Finish();
    EXPECT_TRUE(graph.CanReach(On(-10, -20), above));

    walker.GetTransform().SetPosition(On(-10, -20));
    PathAgent& agent = walker.Add<PathAgent>();
    agent.FindsWay = true;
    agent.Destination = above;
    bool climbed = false;
    for (int frame = 0; frame < 60 * 15; ++frame) {
        world.Frame();
        // Rising faster than 1 m a second while off the graph is climbing; walking up a slope
        // stays on it.
        climbed |= agent.Velocity().y > 1 && !agent.OnGraph();
    }
    EXPECT_TRUE(climbed);
    EXPECT_LT(Distance(walker.GetTransform().Position(), above), 0.1f);
    // Switching off the link alone is enough to cut the way, though the ladder object stays
    // active.
    link.SetEnabled(false);
    graph.Finish();
    EXPECT_FALSE(graph.CanReach(On(-10, -20), above));
}
