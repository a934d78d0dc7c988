// A crank gun beside a watch fire: build/play/gun-*.png.

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/turrets/Gatling.h"
#include "game/enemies/turrets/TurretData.h"
#include "game/world/recall/RecallManager.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

using engine::Vector2, engine::Vector3;

namespace {

constexpr auto Valley = building::NewBuildKey::Loc_Start;

struct Gunner : Carpenter {
    Gunner() {
        game.GoDown();
        Player().SetPosition(Player().Position() + Vector3{0, 0, 6});
        game.Seconds(0.5);
        game.Get<craft::CraftExtendBuildingService>().Craft("Bonfire", {});
        game.Seconds(0.7);
        Look(0, -30), Hammer();
        game.Get<craft::CraftExtendBuildingService>().Craft("TurretGatling", {});
        game.Seconds(0.7);
        Look(-50, -28);
        game.Screenshot("gun-preview");
        EXPECT_TRUE(IsRight());
        Hammer();
    }
    enemies::Gatling& Gun() { return *game.GetWorld().Find<enemies::Gatling>(); }
    int Ammo() { return game.Get<enemies::TurretData>().GetAll(Valley).front().Ammo; }
    // So far ahead of the gun, as enemies are: what guns see is one collider of theirs.
    engine::SceneObject& Meet(float ahead) {
        engine::SceneObject& enemy = game.GetWorld().Make("Straw");
        enemy.SetTag("IndependentEnemy");
        enemy.GetTransform().SetPosition(Gun().GetTransform().PointToWorld({0, 1, ahead}));
        enemy.Add<engine::Body>().SetKinematic(true);
        enemy.AddChild("Seen").SetLayer("ForEnemy");
        enemy.Child("Seen")->Add<engine::BoxCollider>().SetTrigger(true);
        return enemy;
    }
    // Beside its tail, looking at it.
    void StandBeside(float right) {
        const engine::Transform& gun = Gun().GetTransform();
        Player().SetPosition(gun.PointToWorld({right, 1, -0.5f}));
        Player().ForceRotateTo(gun.PointToWorld({0, 0.9f, -0.5f}));
        game.Seconds(0.3);
    }
    void Watch(Vector3 from) {
        Player().SetPosition(Gun().GetTransform().PointToWorld(from));
        Player().ForceRotateTo(Gun().GetTransform().PointToWorld({0, 0.9f, 1}));
        game.Seconds(0.3);
    }
    void Return() {
        game.Kill();
        game.Start();
        ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
        game.GoDown();
    }
    actions::Movement& Player() { return game.Get<actions::Movement>(); }
};

}  // namespace

TEST(CrankGun, FiresUntilItIsEmptyAndIsLoaded) {
    Gunner gunner;
    AfterStory& game = gunner.game;
    EXPECT_EQ(8, gunner.Ammo()) << "a new one is full";
    gunner.Watch({-2.4f, 1, -2.6f});
    game.Screenshot("gun-ready");

    gunner.Meet(9);
    const auto hits = game.Hear<actions::PlayerDoesDamage>();
    ASSERT_TRUE(game.Until([&] { return !hits->empty(); }, 2));
    game.Seconds(0.9);
    game.Screenshot("gun-fires");
    game.Seconds(3);
    EXPECT_EQ(16u, hits->size()) << "at once, and five times a second";
    EXPECT_FLOAT_EQ(8, std::get<1>(hits->front()));
    EXPECT_EQ(7, gunner.Ammo());

    ASSERT_TRUE(game.Until([&] { return gunner.Ammo() == 0; }, 80));
    game.Seconds(6);
    EXPECT_EQ(8 * 16u, hits->size());
    game.Screenshot("gun-empty");
    gunner.Watch({-3, 1, -3.4f});
    game.Seconds(2.5);  // the sign rises
    game.Screenshot("gun-empty-afar");

    game.Give("Rounds", 12);
    gunner.StandBeside(1.6f);
    game.Screenshot("gun-to-load");
    gunner.Tap("UIControll/Interaction", 1);
    game.Screenshot("gun-lock");
    gunner.Tap("ModernLongUnlockPanel/Open", 0.05);
    gunner.Return();  // killed right then, it keeps what he gave
    EXPECT_EQ(8, gunner.Ammo());
    EXPECT_EQ(2, game.Has("Rounds"));
    const auto later = game.Hear<actions::PlayerDoesDamage>();
    engine::SceneObject& next = gunner.Meet(9);
    EXPECT_TRUE(game.Until([&] { return !later->empty(); }, 4)) << "it fires again";
    next.Destroy();
    game.Seconds(8);
    later->clear();
    game.Seconds(2);
    EXPECT_TRUE(later->empty()) << "at somebody who is gone";
}

TEST(CrankGun, HitsTheBurrower) {
    Gunner gunner;
    const Vector3 ahead = gunner.Gun().GetTransform().PointToWorld({0, 0, 9});
    const auto* beast = gunner.game.Get<creatures::EnemyFabric>().Create("Monster", ahead, {});
    ASSERT_TRUE(beast);
    const auto& health = *beast->GetObject()->Get<creatures::IEnemyHealth>();
    const float before = health.Health();
    EXPECT_TRUE(gunner.game.Until([&] { return health.Health() < before; }, 4));
    gunner.Watch({-2.4f, 1, -3.2f});
    gunner.game.Screenshot("gun-burrower");
}

TEST(CrankGun, IsTurnedByWhoLeansAgainstIt) {
    Gunner gunner;
    AfterStory& game = gunner.game;
    const auto heading = [&] { return gunner.Gun().GetTransform().EulerAngles().y; };
    const auto push = [&](double seconds) { game.WalkAhead(seconds), game.Frames(2); };
    const float before = heading();
    gunner.StandBeside(1.15f);
    push(0.3);
    EXPECT_FLOAT_EQ(before, heading()) << "only brushed";
    push(1);
    const float right = engine::DeltaAngle(before, heading());
    EXPECT_LT(10, right);
    gunner.Watch({-2.4f, 1, -2.6f});
    game.Screenshot("gun-turned");
    gunner.StandBeside(-1.15f);
    push(1.2);
    EXPECT_GT(right, engine::DeltaAngle(before, heading()));

    const float now = heading();
    game.Give("Log");  // anything that is saved
    gunner.Return();
    EXPECT_NEAR(0, engine::DeltaAngle(now, heading()), 0.1f);

    gunner.StandBeside(1.15f);
    push(1);
    const float last = heading();
    EXPECT_LT(10, engine::DeltaAngle(now, last));
    game.Get<world::RecallManager>().ReturnToRaft();  // right after
    game.Seconds(2);
    gunner.Return();
    EXPECT_NEAR(0, engine::DeltaAngle(last, heading()), 0.1f);
}

// He goes home while it fires, or is killed: it is as loaded as it was, and fires again.
TEST(CrankGun, WhoComesBackFindsItReady) {
    Gunner gunner;
    AfterStory& game = gunner.game;
    const auto hits = game.Hear<actions::PlayerDoesDamage>();
    const engine::Ref<engine::SceneObject> enemy = &gunner.Meet(9);
    ASSERT_TRUE(game.Until([&] { return !hits->empty(); }, 2));
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(2);
    EXPECT_EQ(7, gunner.Ammo());
    if (enemy) enemy->Destroy();
    game.GoDown();
    hits->clear();
    EXPECT_EQ(7, gunner.Ammo());
    gunner.Meet(9);
    EXPECT_TRUE(game.Until([&] { return !hits->empty(); }, 4));
    EXPECT_EQ(6, gunner.Ammo());

    gunner.Return();
    EXPECT_EQ(6, gunner.Ammo());
    gunner.Meet(9);
    ASSERT_TRUE(game.Until([&] { return gunner.Ammo() == 5; }, 4));
}
