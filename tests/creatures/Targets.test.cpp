#include "game/creatures/targets/EnemyTargets.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/creatures/targets/EnemyTargetsManager.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace creatures;
using Type = EnemyTargetType;

namespace {

struct Field {
    engine::TestWorld world;
    EnemyTargetCreate created;
    EnemyTargetsManager targets{created};
    template <class T>
    T& Put() {
        T& target = world->Make("Target").Add<T>();
        created.Fire(target);
        created.Fire(target);  // as whoever adds one and the target itself may do
        return target;
    }
};

}  // namespace

TEST(Targets, TheBestIsToldUntilItIsGone) {
    Field field;
    auto& player = field.Put<PlayerEnemyTarget>();
    auto& bait = field.Put<BaitEnemyTarget>();
    bait.SetHp(2);
    EXPECT_EQ(&bait, field.targets.GetMorePriority({Type::Player, Type::Baits}));
    bait.DoDamage(500, "", {}, true);
    EXPECT_EQ(&bait, field.targets.GetMorePriority({Type::Player, Type::Baits})) << "it counts hits";
    bait.DoDamage(1, "", {}, true);
    field.world.Frame();
    EXPECT_EQ(&player, field.targets.GetMorePriority({Type::Player, Type::Baits}));
    EXPECT_FALSE(field.targets.GetMorePriority({Type::WayPoints}));
}

TEST(Targets, EqualOnesComeTogether) {
    Field field;
    field.Put<BotsGroup1EnemyTarget>(), field.Put<BotsGroup2EnemyTarget>(), field.Put<BotsGroup2EnemyTarget>();
    auto& low = field.Put<CustomWayPointEnemyTarget>();
    low.SetPriority(std::numeric_limits<int>::min());
    auto& wolf = field.Put<AnimalsEnemyTarget>();
    EXPECT_EQ(3u, field.targets.GetSomeMorePriority({Type::BotsGroup1}).size());
    EXPECT_EQ(&low, field.targets.GetAll().back()) << "however low it is";

    int ends = 0;
    wolf.ListenOnDestroy({&wolf, [&](IEnemyTarget&) { ++ends; }});
    wolf.OnChangeState(enemies::IndependentEnemyState::Dead);
    wolf.Object().Destroy();
    field.world.Frame();
    EXPECT_EQ(1, ends);
    EXPECT_EQ(4u, field.targets.GetAll().size());
}

TEST(Targets, TellHowFastTheyMove) {
    Field field;
    auto& player = field.Put<PlayerEnemyTarget>();
    field.world.Frame();
    EXPECT_EQ(0, player.GetSpeed());
    player.GetTransform().SetPosition({4, 0, 0});
    field.world.Seconds(1.1);
    EXPECT_NEAR(4, player.GetSpeed(), 0.1f);
}
