#include "engine/core/Fields.h"

#include <gtest/gtest.h>

using namespace engine;

ENUM(RespawnType, NewGame, Free, Watch = 5, Subscription)
struct Ingredient {
    std::string Uid;
    int Quantity = 1;
    FIELDS(Uid, Quantity)
};
struct Recipe {
    RespawnType Type{};
    std::vector<::Ingredient> Ingredient;  // a field named like its type names the type in full
    std::int64_t Ticks = 0;
    float Share = 0;
    FIELDS(Type, Ingredient, Ticks, Share)
};

TEST(Fields, SavesAndTablesReadTheSameRecord) {
    Recipe recipe;
    ASSERT_TRUE(FromJson(R"({ "Type": "Subscription", // by name in a table
                              "Ingredient": [{"Uid": "Log"}, {"Uid": "Rope", "Quantity": 2}],
                              "Ticks": 638000000000000001, "Share": 0.5, "Unknown": {} })", recipe));
    EXPECT_EQ(R"({"Type":6,"Ingredient":[{"Uid":"Log","Quantity":1},{"Uid":"Rope","Quantity":2}],"Ticks":638000000000000001,"Share":0.5})",
              ToJson(recipe));
    recipe.Share = 0.f / 0.f;
    Recipe back;
    EXPECT_TRUE(FromJson(ToJson(recipe), back));
    EXPECT_EQ(0, back.Share);
    EXPECT_FALSE(FromJson("{\"Type\":", recipe));
}
