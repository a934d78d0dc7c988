// What code relies on in the tables of creatures.

#include "engine/scene/Resources.h"
#include "game/creatures/difficulty/AdaptiveDifficultyData.h"
#include "game/creatures/managers/Managers.h"
#include "game/creatures/monster/MonsterSettings.h"
#include "game/creatures/noise/NoiseSettings.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/creatures/table/EnemyWeaponsData.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace creatures;

TEST(CreatureTables, HoldWhatCodeReliesOn) {
    engine::Play game({.Scene = "Game"});
    const auto& difficulty = game.Get<AdaptiveDifficultyData>();
    for (int score = difficulty.MinValue; score <= difficulty.MaxValue; ++score)
        ASSERT_TRUE(difficulty.GetRankValue(score)) << score;
    for (int type = 0; type < static_cast<int>(AdaptiveDifficultyTypes::PlayerReceiveDamage); ++type)
        EXPECT_NE(0, difficulty.Get(static_cast<AdaptiveDifficultyTypes>(type))) << type;

    const auto& noise = game.Get<NoiseSettings>();
    EXPECT_GT(noise.SpeedLineUpdate, 0);
    for (int type = 0; type <= static_cast<int>(actions::NoiseType::HitMelee); ++type)
        EXPECT_EQ(1, std::ranges::count(noise.NoiseUp, static_cast<actions::NoiseType>(type), &NoiseUpValue::Type))
            << type;

    EXPECT_TRUE(game.Get<Managers>().Get("Monster"));
    for (int level = 1; level <= 40; ++level) {
        const EnemyModel* row = game.Get<EnemyModels>().GetModel("Monster", level);
        ASSERT_TRUE(row && row->PlayerLevelMin <= level && level <= row->PlayerLevelMax) << level;
        ASSERT_FALSE(row->Weapons.empty());
        EXPECT_TRUE(game.Get<EnemyWeaponsData>().GetWeapon(row->Weapons.front()));
    }
    const auto& attacks = game.Get<MonsterSettings>().Attacks;
    EXPECT_EQ(1, std::ranges::count(attacks, true, &MonsterAttack::FirstAttack));
    for (const MonsterAttack& attack : attacks) EXPECT_LT(attack.Delay, attack.Duration);
}
