// Enemies that no template carries.

#include "engine/animation/Animator.h"
#include "engine/animation/Wanderer.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/enemies/core/IndependentEnemyModel.h"
#include "game/enemies/core/IndependentEnemyMortal.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/detection/IndependentEnemyAttack.h"
#include "game/enemies/detection/IndependentEnemyTargetsDetector.h"
#include "game/enemies/dormant/AnimalEnemyManager.h"
#include "game/enemies/dormant/BanditAnimator.h"
#include "game/enemies/dormant/DynamicBanditManager.h"
#include "game/player/health/DamageSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using engine::Vector3;

namespace {

struct Land : AfterStory {
    Land() {
        Seconds(1);
        GoDown();
    }
    template <class... T>
    engine::SceneObject& Make(Vector3 from) {  // ahead of the player
        engine::SceneObject& enemy = GetWorld().Make("Older");
        enemy.SetActive(false);
        enemy.SetTag("IndependentEnemy");
        enemy.GetTransform().SetPosition(player.Position() + from);
        (enemy.Add<T>(), ...);
        enemy.Add<enemies::IndependentEnemyModel>().SetModel(Row());
        enemy.Add<enemies::IndependentEnemyMortal>().SetHealth(100);
        engine::Inject(GetProgram().GetSceneContainer(), enemy);
        enemy.SetActive(true);
        enemy.Get<enemies::IIndependentEnemyManager>()->Init();
        return enemy;
    }
    static std::shared_ptr<creatures::EnemyModel> Row() {
        auto row = std::make_shared<creatures::EnemyModel>();
        row->Uid = "Older", row->MaxHP = 100, row->GameOverReason = "Bandit";
        row->MovementSpeed = 3, row->WalkSpeed = 1, row->Stamina = 100, row->PlayerDetectionRadius = 9;
        row->WeaponEntities = {
            {.MinDamage = 5, .MaxDamage = 5, .AttackTime = 1, .AttackRange = 2.4f, .AnimationPause = 0.1f}};
        return row;
    }
    actions::Movement& player = Get<actions::Movement>();
};

}  // namespace

TEST(OlderEnemies, AGuardStrikesWhoComesNearAndGoesBack) {
    Land game;
    const auto hurt = game.Hear<app::Damage>();
    engine::SceneObject& guard =
        game.Make<engine::Animator, engine::PathSeeker, engine::PathAgent, enemies::IndependentEnemyMoverToTarget,
                  enemies::IndependentEnemyTargetsDetector, enemies::IndependentEnemyAttack, enemies::BanditAnimator,
                  enemies::StaticBanditEnemyManager>({0, 0, 7});
    const Vector3 start = guard.GetTransform().Position();
    const auto gap = [&] { return Distance(start.xz(), guard.GetTransform().Position().xz()); };
    ASSERT_TRUE(game.Until([&] { return !hurt->empty(); }, 15));
    EXPECT_LT(2, gap());
    game.player.SetPosition(game.player.Position() + Vector3{0, 1, -40});
    EXPECT_TRUE(game.Until([&] { return gap() < 0.5f; }, 40));
    game.Get<actions::PlayerDoesDamage>().Fire(&guard, 200);
    EXPECT_TRUE(guard.Get<enemies::IIndependentEnemyManager>()->IsDead());
}

TEST(OlderEnemies, AnAnimalDiesOnce) {
    Land game;
    engine::SceneObject& animal = game.Make<engine::Animator, engine::PathSeeker, engine::PathAgent, engine::Wanderer,
                                            enemies::AnimalMover, enemies::AnimalEnemyManager>({0, 0, 7});
    int deaths = 0;
    game.Get<enemies::IndependentEnemyDyed>().Listen(
        &game, [&deaths](creatures::IEnemyModel&, engine::SceneObject&) { ++deaths; });
    animal.Get<enemies::IIndependentEnemyManager>()->SetHealth(50);
    for (const float damage : {49.f, 1.f, 50.f}) game.Get<actions::PlayerDoesDamage>().Fire(&animal, damage);
    EXPECT_EQ(1, deaths);
    game.Seconds(1.5);

    auto& mover = *animal.Get<enemies::AnimalMover>();
    mover.MoveTo(animal.GetTransform().Position() + Vector3{0, 3, 4}, {});
    EXPECT_FLOAT_EQ(4, mover.GetRemainingDistance()) << "heights don't count";
}
