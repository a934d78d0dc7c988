#include "game/creatures/difficulty/AdaptiveDifficultyManager.h"

#include "game/actions/weapons/WeaponModels.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/difficulty/AdaptiveDifficultyData.h"
#include "game/creatures/difficulty/AdaptiveDifficultyRankChange.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/table/IEnemyModels.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/player/health/DamageSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace creatures;
using Types = AdaptiveDifficultyTypes;
using actions::WeaponModelType;

TEST(Difficulty, FollowsHowThePlayerFights) {
    engine::Play game({.Scene = "Game"});
    auto& difficulty = game.Get<AdaptiveDifficultyManager>();
    const auto changes = game.Hear<AdaptiveDifficultyRankChange>();
    const auto health = [&] { return game.Get<IEnemyModels>().GetModel("Monster", 1)->MaxHP; };
    EXPECT_EQ("Standard2", difficulty.GetRank());
    const float usual = health();

    game.Get<app::Damage>().Fire(true, "Wolf", 20);
    game.Get<app::Damage>().Fire(true, "Wolf", -20);
    EXPECT_EQ(-20, difficulty.Get()) << "a point for each of health; cures don't count";
    EXPECT_TRUE(changes->empty());
    difficulty.ChangeValue(Types::DeathFree, -10000);
    EXPECT_EQ(-300, difficulty.Get());
    EXPECT_EQ(1u, changes->size());
    EXPECT_FLOAT_EQ(usual * 0.8f, health());
    difficulty.ChangeValue(Types::HeadShotBot, 10000);
    EXPECT_EQ("Hardcore3", difficulty.GetRank());
}

TEST(Difficulty, KnowsWhatKilledWhom) {
    struct Enemy final : IEnemyModel {
        const std::shared_ptr<EnemyModel>& Model() const override { return Row; }
        void SetModel(std::shared_ptr<EnemyModel> row) override { Row = std::move(row); }
        std::shared_ptr<EnemyModel> Row = std::make_shared<EnemyModel>();
    } enemy;
    enemy.Row->Weapons = {"Club"};
    engine::Play game({.Scene = "Game"});
    engine::SceneObject& body = game.GetWorld().Make("Body");
    const auto told = game.Hear<AdaptiveDifficultySignal>();
    const auto kill = [&](WeaponModelType weapon, bool isExplosion) {
        game.Get<PlayerUseWeapon>().Fire(weapon, isExplosion);
        game.Get<enemies::IndependentEnemyDyed>().Fire(enemy, body);
        game.Get<MonsterDead>().Fire(*enemy.Row, &body);
    };
    kill(WeaponModelType::Melee, false), kill(WeaponModelType::LongRange, false), kill(WeaponModelType::Melee, true);
    std::vector<Types> types;
    for (const auto& each : *told) types.push_back(std::get<0>(each));
    EXPECT_EQ((std::vector{Types::KillMeleeBotWithMelee, Types::KillMonsterWithMelee, Types::KillMeleeBotWithRange,
                           Types::KillMonsterWithRange, Types::KillBotByBarrel, Types::KillMonsterByBarrel}),
              types);
}
