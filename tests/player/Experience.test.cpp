// Levels, as the player climbs them.

#include "game/app/save/PlayerManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/ExpData.h"
#include "game/player/levels/ExpType.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace player;

// Feeds experience in by signal and follows the level from 1 to the top. The table counts from
// zero, so ForLevel(0) is the price of leaving level 1, and what exceeds a price carries over to
// the next level. The steps build on each other, so their order matters.
TEST(Experience, RaisesTheLevelAsOftenAsItReaches) {
    AfterStory game;
    game.Seconds(1);
    auto& experience = game.Get<ExperienceManager>();
    auto& table = game.Get<ExpData>();
    const auto levels = game.Hear<app::LevelUpSignal>();
    const int first = table.ForLevel(0), second = table.ForLevel(1);

    game.Get<app::AddQuantityExperience>().Fire(first - 10);
    EXPECT_EQ(1, experience.PlayerLevel());
    // Pays the missing 10, the whole second level and 25 more, so one signal raises two levels and
    // announces both.
    game.Get<app::AddQuantityExperience>().Fire(10 + second + 25);
    EXPECT_EQ(3, experience.PlayerLevel());
    EXPECT_EQ(25, experience.CurrentExperience());
    EXPECT_EQ(table.ForLevel(2) + table.ForLevel(3) - 25, experience.NeedExpForGetLevel(5)) << "a pack is sold by this";
    EXPECT_EQ((std::vector<std::tuple<int>>{2, 3}), *levels);
    EXPECT_EQ(table.HpOnLevel(2), game.Get<IHealth>().GetMax());

    // The factor has to be set before the enemy is counted, as the 18 points already include it.
    SkillEffectsManager::SetDictionary(SkillEffectType::ExpFight, 1.5f);
    game.Get<app::AddExperience>().Fire(ExpType::Enemy);
    EXPECT_EQ(25 + 18, experience.CurrentExperience());

    experience.SetPlayerLevel(2);
    EXPECT_EQ(3, experience.PlayerLevel()) << "an offer that is paid late takes nothing";
    experience.SetPlayerLevel(table.LevelMax());
    EXPECT_EQ(table.LevelMax(), experience.PlayerLevel());
    // At the top level surplus experience raises nothing further and is held at exactly what the
    // bar needs.
    game.Get<app::AddQuantityExperience>().Fire(100'000);
    EXPECT_EQ(table.LevelMax(), experience.PlayerLevel());
    EXPECT_EQ(experience.ExperienceForLevel(), static_cast<float>(experience.CurrentExperience()))
        << "the bar stays full";
}
