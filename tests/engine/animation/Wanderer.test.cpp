/*
 * Lives through an animal's day on a flat meadow: it idles, wanders, hunts, strikes, flees and
 * dies. The test sets the others that it knows of and its health, lets time pass and reads back
 * its state, its place and the words given to its animator. The steps build on each other, so
 * their order matters.
 */
#include "engine/animation/Wanderer.h"

#include "engine/animation/Animator.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Meadow : testing::Test {
    TestWorld world;
    SceneObject& wolf = world->Make("Wolf");
    struct Player : Trackable {
    } player;
    struct Ears : Trackable {
        float Pain = 0;
        // Adds up the power of the blows, so anything above 0 shows that one has landed.
        void Hear(const Ref<Trackable>&, float power) { Pain += power; }
    } ears;
    Wanderer* life = nullptr;

    void SetUp() override {
        SceneObject& ground = world->Make("Ground");
        ground.Add<BoxCollider>().SetSize({60, 1, 60});
        ground.GetTransform().SetPosition({0, -0.5f, 0});
        world.Frame();
        // The ground is laid and a frame has passed before this, so that there is something to
        // walk on when the graph is finished.
        world->Get<WalkGraph>().Finish();
        wolf.Add<Animator>();  // without a controller it takes every word
        life = &wolf.Add<Wanderer>();
        wolf.GetTransform().SetPosition({-8, 0, 4});
        life->IdleFrom = life->IdleTo = 0.5f;
        life->Struck.Listen(&ears, &Ears::Hear);
    }
    bool Told(const char* word) { return wolf.Get<Animator>()->Get<bool>(word); }
    Vector3 At() { return wolf.GetTransform().Position(); }
};

TEST_F(Meadow, AnAnimalWandersFightsFleesAndDies) {
    // Shorter than the 0.5 s of idling set above, so it cannot have set off yet.
    world.Seconds(0.4);
    EXPECT_EQ(Wanderer::Does::Idle, life->State());
    const Vector3 home = At();
    float farthest = 0;
    bool walked = false;
    // Looks twice a second for 20 s, as a walk may be over by the time the loop ends.
    for (int i = 0; i < 40; ++i) {
        world.Seconds(0.5);
        farthest = std::max(farthest, Distance(home, At()));
        walked |= Told("Walk");
    }
    EXPECT_TRUE(walked);
    EXPECT_GT(farthest, 1);
    EXPECT_LT(farthest, life->Territory + 1);

    const Vector3 prey = At() + Vector3{5, 0, 0};
    life->SetOthers({{prey, &player}});
    world.Seconds(0.5);
    EXPECT_EQ(Wanderer::Does::Chase, life->State());
    EXPECT_TRUE(Told("Run"));
    world.Seconds(3.5);
    EXPECT_EQ(Wanderer::Does::Attack, life->State());
    EXPECT_GT(ears.Pain, 0);
    EXPECT_FALSE(life->Damage(60));
    world.Seconds(1);
    EXPECT_EQ(Wanderer::Does::Evade, life->State()) << "it risks half its health";
    EXPECT_GT(Distance(prey, At()), 2);
    life->SetOthers({});
    world.Frames(2);
    EXPECT_EQ(Wanderer::Does::Idle, life->State());
    // A blow of 10 now leaves exactly 0, which counts as death. Damage tells of it once and
    // returns false for a body already dead.
    life->SetHealth(10);
    EXPECT_TRUE(life->Damage(10)) << "at exactly 0";
    EXPECT_FALSE(life->Damage(10)) << "only the blow that killed";
    EXPECT_TRUE(Told("Dead"));
}

}  // namespace
