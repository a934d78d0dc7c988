#include "game/creatures/table/EnemyModels.h"
#include "game/creatures/difficulty/AdaptiveDifficultyData.h"
#include "game/creatures/difficulty/IAdaptiveDifficulty.h"
#include "game/creatures/table/EnemyModelsService.h"
#include "game/creatures/table/EnemyWeaponsData.h"

#include <gtest/gtest.h>

using namespace creatures;

namespace {

struct NoRank : IAdaptiveDifficulty {
    int Get() const override { return 0; }
    std::string GetRank() const override { return ""; }
    const AdaptiveDifficultyRankValue* GetRankValue() const override { return Rank; }
    const AdaptiveDifficultyRankValue* Rank = nullptr;
};

}  // namespace

TEST(EnemyModels, GiveTheRowForThePlayersLevelWithItsWeapons) {
    EnemyModels enemies;
    enemies.GetAll() = {{"Wolf",
                         {{.PlayerLevelMin = 1, .PlayerLevelMax = 5, .MaxHP = 10, .Weapons = {"Horn", "Teeth"}},
                          {.PlayerLevelMin = 4, .PlayerLevelMax = 8, .MaxHP = 20},
                          {.PlayerLevelMin = 2, .PlayerLevelMax = 2, .MaxHP = 30}}},
                        {"Ghost", {}}};
    EnemyWeaponsData weapons;
    ASSERT_TRUE(engine::FromJson(R"({"_data": [{"Uid": "Teeth", "MaxDamage": 5}]})", weapons));
    NoRank difficulty;
    const EnemyModelsService models(difficulty, enemies, weapons);

    for (const auto& [level, health] : {std::pair{1, 10}, {5, 10}, {6, 20}, {9, 30}, {0, 30}})
        EXPECT_EQ(health, models.GetModel("Wolf", level)->MaxHP) << level;
    EXPECT_FALSE(models.GetModel("Ghost", 1));
    EXPECT_FALSE(models.GetModel("Fish", 1));

    const auto wolf = models.GetModel("Wolf", 1);
    ASSERT_EQ(1u, wolf->WeaponEntities.size());
    EXPECT_EQ("Teeth", wolf->GetFirstWeapon().Uid);
    wolf->MaxHP = 0;
    EXPECT_EQ(10, models.GetModel("Wolf", 1)->MaxHP);
}
