// What the player makes by hand: the craft window, by touches.

#include "game/craft/found/IWorldRecipes.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/offers/coins/ICoins.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Bench {
    AfterStory game;
    Bench() {
        game.Seconds(1);
        game.Get<world::FlyView>().SetIsland(true);
    }

    void Tap(const char* path, double seconds = 0.5) {
        game.Finger().Tap(game.At(path));
        game.Seconds(seconds);
    }
    void Open() { Tap("UIControll/Crafting", 0.7); }
    void Choose(const std::string& recipe) {
        auto& panel = *game.GetWorld().Find<craft::CraftRecipesPanel>();
        panel.ScrollToRecipe(recipe);
        game.Seconds(0.4);
        game.Finger().Tap(panel.TryGetSlot(recipe)->Object());
        game.Seconds(0.3);
    }
    int Held(const char* item) {
        auto& player = game.Get<items::PlayerBackpacksManager>();
        return player.GetInventoryWithBags().Count(item) + player.GetBelt().Count(item);
    }
};

}  // namespace

TEST(Craft, ARopeAndAnAxeAreMade) {
    Bench bench;
    bench.Open();
    bench.game.Screenshot("craft");
    bench.Choose("Rope");
    bench.game.Screenshot("craft-rope");
    const int rope = bench.Held("Rope"), fiber = bench.Held("Fiber");
    bench.Tap("CraftStudiedInfoPanel/Buttons/Craft");
    bench.game.Screenshot("craft-rope-made");
    EXPECT_EQ(rope + 1, bench.Held("Rope"));
    EXPECT_EQ(fiber - 4, bench.Held("Fiber"));

    bench.game.Give("Stone", 5);
    bench.game.Give("Rope", 1);
    bench.game.Seconds(2);
    bench.Choose("BigAxe");
    bench.game.Screenshot("craft-axe");
    bench.Tap("CraftStudiedInfoPanel/Buttons/Craft");
    EXPECT_EQ(1, bench.game.Get<items::PlayerBackpacksManager>().GetBelt().Count("BigAxe")) << "it is in his hand";
    EXPECT_EQ(0, bench.Held("Stone"));

    bench.game.Kill();  // both sides of the exchange are there
    bench.game.Start();
    ASSERT_TRUE(bench.game.Until([&] { return bench.game.Find("UIControll/Crafting"); }));
    EXPECT_EQ(1, bench.Held("BigAxe"));
    EXPECT_EQ(0, bench.Held("Stone"));
}

TEST(Craft, WhatIsMissingIsSeenAndPaidInDublons) {
    Bench bench;
    bench.Open();
    bench.Choose("PickAxe");
    bench.game.Screenshot("craft-missing");
    EXPECT_TRUE(bench.game.At("CraftStudiedInfoPanel/Buttons/Off").ActiveInScene());
    const int dublons = bench.game.Get<offers::ICoins>().GetRuby();
    bench.Tap("CraftStudiedInfoPanel/Buttons/Dublons");
    EXPECT_EQ(1, bench.Held("PickAxe"));
    EXPECT_EQ(0, bench.Held("Rope"));
    EXPECT_EQ(12, bench.Held("Log")) << "what he has is taken, too";
    EXPECT_GT(dublons, bench.game.Get<offers::ICoins>().GetRuby());
}

TEST(Craft, AFullBackpackKeepsThePrice) {
    Bench bench;
    bench.game.Give("Fiber", 8);
    bench.game.Give("Stone", 1000);  // until nothing finds room
    const int fiber = bench.Held("Fiber");
    bench.Open();
    bench.Choose("Rope");
    for (int i = 0; i < 2; ++i) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", 0.2);
    bench.game.Screenshot("craft-full");
    EXPECT_EQ(0, bench.Held("Rope"));
    EXPECT_EQ(fiber, bench.Held("Fiber"));
}

TEST(Craft, AColourIsStudiedOnce) {
    Bench bench;
    auto& recipes = bench.game.Get<craft::RecipesState>();
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired);
    bench.game.Give("Blueprint_WoodenWall", 1);
    EXPECT_TRUE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired);
    bench.game.Screenshot("craft-mark");
    bench.Open();
    bench.Choose("WoodenWall");
    bench.Tap("CraftStudiedInfoPanel/Recipe/Colors/B");
    bench.game.Screenshot("craft-colour");
    bench.Tap("CraftStudiedInfoPanel/Buttons/Study");
    bench.game.Screenshot("craft-studied");
    EXPECT_TRUE(recipes.GetRecipe("WoodenWall.Rust")->IsStudied);
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall.Sage")->IsStudied);
    EXPECT_EQ(0, bench.Held("Blueprint_WoodenWall"));
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired);
    bench.Tap("RecipeStudyWindow/Main/Ok");
    bench.game.Screenshot("craft-known");
}

TEST(Craft, StrengthComesBackWithTime) {
    Bench bench;
    auto stamina = [&]() -> craft::ICraftStaminaManager& { return bench.game.Get<craft::ICraftStaminaManager>(); };
    EXPECT_EQ(100, stamina().GetCurrent());
    EXPECT_EQ(150, stamina().GetMax());
    stamina().Spend(90);
    EXPECT_EQ(10, stamina().GetCurrent());
    bench.game.Seconds(2);  // the server has told the time
    bench.game.Fold(25 * 60);
    bench.game.Seconds(2);
    EXPECT_EQ(40, stamina().GetCurrent()) << "two whole periods";
    bench.game.MoveDate(-24 * 60 * 60);
    bench.game.Seconds(70);
    EXPECT_EQ(40, stamina().GetCurrent());
}

TEST(Craft, AFoundRecipeStaysKnown) {
    Bench bench;
    bench.game.Give("Recipe_Stew", 1);
    EXPECT_EQ(0, bench.Held("Recipe_Stew"));
    EXPECT_TRUE(bench.game.Get<craft::IWorldRecipes>().IsRecipeOpenedForItem("Stew"));
    bench.game.Kill();
    bench.game.Start();
    EXPECT_TRUE(bench.game.Get<craft::IWorldRecipes>().IsRecipeOpenedForItem("Stew"));
    EXPECT_FALSE(bench.game.Get<craft::IWorldRecipes>().IsRecipeOpenedForItem("MedKit"));
}
