#include "game/craft/recipes/RecipesState.h"

#include "engine/storage/KeyValueStore.h"
#include "game/app/save/Snapshot.h"
#include "game/craft/recipes/RecipeSaveService.h"
#include "game/craft/recipes/RecipeVariantsData.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/framework/storage/MockDataService.h"
#include "game/items/table/Items.h"
#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

namespace craft {

TEST(RecipesState, OpensANewColourOfWhatIsOpen) {
    const engine::TestFolder folder;
    engine::KeyValueStore store{folder.Path("saves.db")};
    framework::MockDataService data(store);
    app::Snapshot snapshot;
    items::Items items;
    engine::FromJson(R"({ "List": [{ "Uid": "Rug" }, { "Uid": "Wall" }],
        "Recipes": [{ "Uid": "Rug", "Type": "Props", "Result": { "Thing": "Rug" } },
                    { "Uid": "Wall", "Type": "Zude", "Result": { "Thing": "Wall" } }] })",
                     items);
    items.AfterReading();
    const auto start = [&](const char* colours, auto check) {
        RecipeVariantsData variants;
        engine::FromJson(colours, variants);
        RecipeSaveService saves(data, snapshot);
        RecipesVariantState selected;
        RecipesState recipes(items, variants, saves, selected);
        check(recipes);
        snapshot.Fire();
    };
    start(R"({ "_recipes": [{ "Uid": "Rug", "Variants": [{ "Uid": "Rug.Rust" }] }] })", [](RecipesState& recipes) {
        EXPECT_FALSE(recipes.GetRecipe("Rug.Rust")->IsAvailable);
        recipes.SetBlocked("Rug", false);
        EXPECT_TRUE(recipes.GetRecipe("Rug.Rust")->IsAvailable);
    });
    start(R"({ "_recipes": [{ "Uid": "Rug", "Variants": [{ "Uid": "Rug.Rust" }, { "Uid": "Rug.Sage" }] },
                            { "Uid": "Wall", "Variants": [{ "Uid": "Wall.Sage" }] }] })",
          [](RecipesState& recipes) {
              EXPECT_TRUE(recipes.GetRecipe("Rug.Rust")->IsAvailable);
              EXPECT_TRUE(recipes.GetRecipe("Rug.Sage")->IsAvailable) << "the story doesn't open the rug again";
              EXPECT_FALSE(recipes.GetRecipe("Wall.Sage")->IsAvailable);
          });
}

}  // namespace craft
