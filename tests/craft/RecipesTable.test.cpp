// What the code relies on in the recipes that are made by hand, as the game ships them.

#include "engine/scene/Resources.h"
#include "game/craft/recipes/CraftGroupsData.h"
#include "game/craft/recipes/RecipeVariantsData.h"
#include "game/items/table/Items.h"
#include "game/player/figure/SkinsData.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

namespace craft {
namespace {

void ExpectPayable(const std::vector<items::IncreasingIngredients>& steps, const items::Items& items) {
    for (const items::IncreasingIngredients& step : steps) {
        EXPECT_FALSE(step.Ingredients.empty()) << "it would cost nothing, however many are built";
        std::set<std::string> things;
        for (const items::Ingredient& each : step.Ingredients) {
            const std::string& uid = each.Thing.Uid;
            EXPECT_TRUE(items.Contains(uid)) << uid;
            EXPECT_GE(each.Amount, 1) << uid;
            EXPECT_TRUE(things.insert(uid).second) << uid << " stands twice";
            EXPECT_NE("CraftStamina", uid) << "nobody would take it";
        }
    }
}

}  // namespace

TEST(RecipesTable, HasOnlyRecipesThatCanBeFoundAndPaid) {
    engine::TestWorld world;
    auto& content = world->Get<engine::Resources>();
    const items::Items& items = *content.Table<items::Items>("Items");
    const auto groups = content.Table<CraftGroupsData>("CraftGroupsData");
    const auto variants = content.Table<RecipeVariantsData>("RecipeVariantsData");
    const auto skins = content.Table<player::SkinsData>("SkinsData");
    std::set<std::string> uids;
    for (const items::Recipe& recipe : items.Recipes) {
        SCOPED_TRACE(recipe.Uid);
        EXPECT_TRUE(uids.insert(recipe.Uid).second);
        EXPECT_TRUE(items.Contains(recipe.Result.Thing.Uid));
        EXPECT_TRUE(recipe.Uid == recipe.Result.Thing.Uid || recipe.Uid == "Turret.Gatling");
        EXPECT_TRUE(std::ranges::count(groups->SortList(), recipe.Type)) << recipe.Type << " is no tab";
        EXPECT_FALSE(recipe.IncreasingIngredients.empty());
        ExpectPayable(recipe.IncreasingIngredients, items);
        if (const auto* looks = variants->TryGetVariants(recipe.Uid))
            for (const RecipeVariant& look : *looks) {
                EXPECT_TRUE(look.Uid.starts_with(recipe.Uid + ".")) << look.Uid;
                EXPECT_TRUE(skins->TryGetSkin(look.Uid)) << look.Uid << ": its pieces wouldn't count";
                ExpectPayable(look.IncreasingIngredients, items);
            }
    }
}

}  // namespace craft
