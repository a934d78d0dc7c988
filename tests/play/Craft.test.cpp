// What the player makes by hand: the craft window, by touches.

#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/ads/adverts/AdvertiseSplash.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/craft/crafting/IncreasingIngredientsManager.h"
#include "game/craft/found/IWorldRecipes.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/CraftMainWindowManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/Container.h"
#include "game/loot/containers/DropContainerManager.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/player/levels/LevelUp.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/ModernQuest.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/core/QuestsChecker.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Bench : Carpenter {
    void Restart() {
        game.Kill(), game.Start();
        ASSERT_TRUE(game.Until([&] { return game.Find("UIControll/Crafting"); }));
    }
    int Held(const char* item) {
        auto& player = game.Get<items::PlayerBackpacksManager>();
        return player.GetInventoryWithBags().Count(item) + player.GetBelt().Count(item);
    }
    void Use(const char* station, int recipe) {
        game.Get<app::InteractWithBuilding>().Fire(game.Place(station, {0, 0.8f, 0}));
        game.Seconds(0.6);
        game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/" + std::to_string(recipe));
    }
};

}  // namespace

TEST(Craft, ARopeAndAnAxeAreMade) {
    Bench bench;
    bench.OpenCraft();
    bench.game.Screenshot("craft");
    for (const char* group : {"Extended", "Props", "Zude", "Items"}) {  // the last ones never reach the upper edge
        bench.game.Finger().Tap(bench.Recipes().TryGetGroupButton(group)->Object());
        bench.game.Seconds(0.5);
        EXPECT_EQ(group, *bench.Recipes().CurrentGroup());
    }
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

    bench.Restart();  // both sides of the exchange are there
    EXPECT_EQ(1, bench.Held("BigAxe"));
    EXPECT_EQ(0, bench.Held("Stone"));
}

TEST(Craft, EachPressMakesOneAndADoubleClick) {
    Bench bench;
    bench.game.Give("Fiber", 60);
    bench.OpenCraft();
    bench.Choose("Rope");
    const int rope = bench.Held("Rope");
    for (const double pause : {0.15, 1.}) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", pause);
    EXPECT_EQ(rope + 1, bench.Held("Rope"));
    for (int i = 0; i < 10; ++i) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", 0.35);
    bench.game.Seconds(4);
    EXPECT_EQ(rope + 11, bench.Held("Rope"));
    for (const double pause : {0.26, 0.02, 0.}) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", pause);
    bench.Choose("Bandage");
    bench.game.Seconds(2);
    EXPECT_LT(bench.Held("Rope"), rope + 14) << "he wants something else by now";

    for (const char* part : {"Log", "Stone", "Rope"}) bench.game.Give(part, 10);
    bench.Choose("BigAxe");
    const int axes = bench.Held("BigAxe");
    for (const double pause : {0.35, 0.8, 2.}) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", pause);
    EXPECT_EQ(axes + 1, bench.Held("BigAxe")) << "nobody wants two at once";
}

TEST(Craft, WhatIsMissingIsSeenAndPaidInDublons) {
    Bench bench;
    bench.OpenCraft();
    bench.Choose("PickAxe");
    bench.game.Screenshot("craft-missing");
    EXPECT_TRUE(bench.game.At("CraftStudiedInfoPanel/Buttons/Off").ActiveInScene());
    const int dublons = bench.game.Get<money::ICoins>().GetRuby();
    bench.Tap("CraftStudiedInfoPanel/Buttons/Dublons");
    EXPECT_EQ(0, bench.Held("PickAxe")) << "he is asked first";
    bench.Tap("YesNoPopup/Main/Buttons/Yes");
    bench.game.Screenshot("craft-bought");
    EXPECT_EQ(1, bench.Held("PickAxe"));
    EXPECT_EQ(0, bench.Held("Rope"));
    EXPECT_EQ(12, bench.Held("Log")) << "what he has is taken, too";
    EXPECT_GT(dublons, bench.game.Get<money::ICoins>().GetRuby());
    const int left = bench.game.Get<money::ICoins>().GetRuby();
    bench.Restart();
    EXPECT_EQ(1, bench.Held("PickAxe"));
    EXPECT_EQ(12, bench.Held("Log"));
    EXPECT_EQ(left, bench.game.Get<money::ICoins>().GetRuby());
}

TEST(Craft, AMarkComesWithTheLevel) {
    Bench bench;
    auto& recipes = bench.game.Get<craft::RecipesState>();
    recipes.SetBlocked("Rug", false);
    bench.game.Give("Blueprint_Rug");
    EXPECT_FALSE(recipes.GetRecipe("Rug")->IsAttentionRequired);
    bench.game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    EXPECT_TRUE(recipes.GetRecipe("Rug")->IsAttentionRequired);
}

// Who buys one thing after the other would hit another.
TEST(Craft, TheListLiesStillWhenSomethingIsBought) {
    Bench bench;
    bench.OpenCraft();
    const SceneObject& slot = bench.Recipes().TryGetSlot("NomadPants")->Object();
    bench.game.Finger().Tap(slot);
    bench.game.Seconds(0.5);
    const Vector3 place = slot.GetTransform().Position();
    bench.Tap("CraftStudiedInfoPanel/Buttons/Dublons");
    bench.Tap("YesNoPopup/Main/Buttons/Yes", 1);
    EXPECT_EQ(1, bench.Held("NomadPants") +
                     bench.game.Get<items::PlayerBackpacksManager>().GetEquipment().Count("NomadPants"));
    EXPECT_EQ(place, slot.GetTransform().Position());
}

TEST(Craft, AFullBackpackKeepsThePrice) {
    Bench bench;
    bench.game.Give("Fiber", 8);
    bench.game.Give("Stone", 1000);  // until nothing finds room
    const int fiber = bench.Held("Fiber");
    bench.OpenCraft();
    bench.Choose("Rope");
    for (int i = 0; i < 2; ++i) bench.Tap("CraftStudiedInfoPanel/Buttons/Craft", 0.2);
    bench.game.Screenshot("craft-full");
    EXPECT_EQ(0, bench.Held("Rope"));
    EXPECT_EQ(fiber, bench.Held("Fiber"));
}

TEST(Craft, AColourIsStudiedOnce) {
    Bench bench;
    auto& recipes = bench.game.Get<craft::RecipesState>();
    recipes.SetBlocked("WoodenWall", true);
    bench.game.Give("Blueprint_WoodenWall", 1);
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired) << "the story hasn't taught him walls";
    recipes.SetBlocked("WoodenWall", false);
    EXPECT_TRUE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired);
    bench.game.Screenshot("craft-mark");
    bench.OpenCraft();
    bench.Choose("WoodenWall");
    bench.Tap("CraftStudiedInfoPanel/Recipe/Colors/B");
    bench.game.Screenshot("craft-colour");
    bench.Tap("CraftStudiedInfoPanel/Buttons/Study", 0.3);
    bench.game.Screenshot("craft-studying");
    bench.Tap("RecipeStudyWindow/Main/Ok", 1);
    ASSERT_TRUE(bench.game.IsOpen("RecipeStudyWindow")) << "too early: he has seen nothing yet";
    bench.game.Screenshot("craft-studied");
    EXPECT_TRUE(recipes.GetRecipe("WoodenWall.Rust")->IsStudied);
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall.Sage")->IsStudied);
    EXPECT_EQ(0, bench.Held("Blueprint_WoodenWall"));
    EXPECT_FALSE(recipes.GetRecipe("WoodenWall")->IsAttentionRequired);
    bench.Tap("RecipeStudyWindow/Main/Ok");
    bench.game.Screenshot("craft-known");
    const auto isMarked = [&] { return bench.Recipes().TryGetSlot("WoodenWall")->Object().Child("Chosen")->Active(); };
    EXPECT_TRUE(isMarked());
    bench.Tap("Craft/Main/Close");
    bench.OpenCraft();
    EXPECT_FALSE(isMarked()) << "it was forgotten with the window";
    bench.Tap("Craft/Main/Close");
    recipes.TrySelectRecipe("WoodenWall");
    bench.OpenCraft();
    EXPECT_TRUE(isMarked());
    bench.Restart();
    EXPECT_TRUE(bench.game.Get<craft::RecipesState>().GetRecipe("WoodenWall.Rust")->IsStudied);
    EXPECT_EQ(0, bench.Held("Blueprint_WoodenWall"));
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
    bench.game.MoveDate(3 * 60 * 60);  // the game is shut meanwhile
    bench.Restart();
    bench.game.Seconds(2);
    EXPECT_EQ(150, stamina().GetCurrent());
}

TEST(Craft, ARecipeFoundInABoxOpensAClosedOne) {
    Bench bench;
    AfterStory& game = bench.game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    const auto knows = [&](const char* thing) { return game.Get<craft::IWorldRecipes>().IsRecipeOpenedForItem(thing); };
    bench.Use("Laboratory", 1);
    EXPECT_TRUE(game.IsOpen("StaminaStation/Closed/Find"));
    bench.Tap("CraftUpgradable/Main/Close");
    game.GoDown();
    const Transform& crate = game.At("OnFoot/Things/Crate1").GetTransform();
    auto& body = game.Get<actions::Movement>();
    body.SetPosition(crate.PointToWorld({0, 1.2f, -1.7f}));
    body.ForceRotateTo(crate.Position() + Vector3::Up() * 0.35f);
    game.Seconds(0.5);
    bench.Tap("UIControll/Interaction", 1);
    items::IStorage& inside = *game.Get<loot::DropContainerManager>().Current()->ItemsToDrop;
    inside.At(0).Set(game.Get<items::Items>().Get("Recipe_MedKit"), 1);
    inside.Fire();
    game.Seconds(0.3);
    bench.Tap("DropContainer/Take", 0);
    ASSERT_TRUE(game.Until([&] { return knows("MedKit"); }, 1));
    game.Seconds(0.5);
    game.Screenshot("craft-found");
    EXPECT_EQ(0, bench.Held("Recipe_MedKit"));
    bench.Restart();
    EXPECT_TRUE(knows("MedKit"));
    EXPECT_FALSE(knows("Stew"));
    bench.Use("Laboratory", 1);
    EXPECT_TRUE(game.IsOpen("StaminaStation/Open"));
}

TEST(Craft, TheWindowTellsWhatIsInTheWay) {
    Bench bench;
    AfterStory& game = bench.game;
    const auto choose = [&](const char* recipe, const char* why) {
        bench.Choose(recipe);
        game.Screenshot(std::string("craft-why-") + why);
        EXPECT_TRUE(game.IsOpen(std::string("CraftStudiedInfoPanel/Why/") + why)) << recipe;
    };
    bench.OpenCraft();
    choose("Furnace", "Level");
    const auto* icon = bench.Recipes().TryGetSlot("Furnace")->Object().GetBelow<Group>();
    EXPECT_LT(icon->Alpha(), 0.5f);
    game.Get<player::ExperienceManager>().SetPlayerLevel(20);
    EXPECT_FALSE(game.IsOpen("CraftStudiedInfoPanel/Why/Level")) << "he has just learned it";
    EXPECT_EQ(1, icon->Alpha());
    choose("Engine", "Study");
    const_cast<items::Recipe*>(game.Get<craft::RecipesState>().GetRecipe("Stool")->DbValue)->IsComingSoon = true;
    choose("Stool", "Soon");
    const auto* celebration = game.GetWorld().Find<player::LevelUp>();
    EXPECT_FALSE(celebration->IsAnimate()) << "he wouldn't see it";
    bench.Tap("Craft/Main/Close");
    EXPECT_TRUE(celebration->IsAnimate());
    game.GoDown();
    bench.OpenCraft();
    choose("WoodenFoundation", "Raft");
}

TEST(Craft, ABlueprintLeadsFromTheBackpackToItsColour) {
    Carpenter player;
    AfterStory& game = player.game;
    const auto study = [&](const std::string& blueprint) {
        game.Give(blueprint);
        player.Tap("UIControll/Backpack");
        items::IStorage& pockets = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
        for (int i = 0; i < pockets.Length(); ++i)
            if (pockets.At(i).Contains(blueprint))
                game.Finger().Tap(*game.At("InventoryExtendable/Cells/Content/Pockets").Children().at(i));
        game.Seconds(0.5);
        game.Screenshot("craft-" + blueprint);
        player.Tap("InventoryExtendable/Actions/Use", 1);
    };
    game.Give("Plank", 4), game.Give("Nails", 2);
    study("Blueprint_WoodenWall");
    EXPECT_EQ("Zude", *player.Recipes().CurrentGroup()) << "the wall is in sight";
    game.Screenshot("craft-blueprint-study");
    player.Tap("CraftStudiedInfoPanel/Recipe/Colors/B");
    player.Tap("CraftStudiedInfoPanel/Buttons/Study", 1.2);
    player.Tap("RecipeStudyWindow/Main/Ok");
    player.Tap("CraftStudiedInfoPanel/Buttons/Craft", 1);
    for (int i = 0; i < 18 && !player.IsRight(); ++i) player.Look(20, -20);
    game.Screenshot("craft-colour-preview");
    ASSERT_TRUE(player.IsRight());
    player.Hammer();
    game.Screenshot("craft-colour-built");
    const auto walls = player.Pieces("WoodenWall");
    ASSERT_FALSE(walls.empty());
    EXPECT_EQ("WoodenWall.Rust", walls.back().Value->Skin);

    study("Blueprint_Greenhouse");  // which has no colours
    game.Screenshot("craft-drawing");
    ASSERT_TRUE(game.Get<craft::RecipesState>().SelectedRecipe());
    EXPECT_EQ("Greenhouse", game.Get<craft::RecipesState>().SelectedRecipe()->Uid);
}

TEST(Craft, FloorsGrowDearerAndCheaperAgain) {
    Carpenter player;
    AfterStory& game = player.game;
    const int stand = craft::IncreasingIngredientsManager::Count("WoodenFoundation");
    auto& row = *const_cast<items::Recipe*>(game.Get<craft::RecipesState>().GetRecipe("WoodenFoundation")->DbValue);
    const items::Item* log = game.Get<items::Items>().Get("Log");
    row.IncreasingIngredients = {{1, {{.Thing = "Log", .Item = log, .Amount = 4}}},
                                 {stand + 2, {{.Thing = "Log", .Item = log, .Amount = 6}}},
                                 {stand + 4, {{.Thing = "Log", .Item = log, .Amount = 9}}}};
    const auto priceInWindow = [&](const char* picture) {
        player.OpenCraft();
        player.Choose("WoodenFoundation");
        game.Screenshot(picture);
        const SceneObject& need = *game.At("CraftStudiedInfoPanel/Recipe/Needs").Children().front();
        const std::string text(need.Child("Text")->Get<Text>()->GetText());  // as "0/6", in colours
        player.Tap("Craft/Main/Close");
        return std::stoi(text.substr(text.find(">/") + 2));
    };
    game.Give("Log", 16 - game.Has("Log"));  // for the first, and two at six
    player.Craft("WoodenFoundation");
    player.Stand(0, -4.4f, 180);  // at the stern
    player.Look(0, -45);
    int left = 16;
    for (const int cost : {4, 6, 6}) {
        for (int i = 0; i < 24 && !player.IsRight(); ++i) player.Look(15, -40);
        ASSERT_TRUE(player.IsRight());
        player.Hammer();
        EXPECT_EQ(left -= cost, game.Has("Log"));
    }
    game.Screenshot("craft-floors");
    EXPECT_EQ(9, priceInWindow("craft-floor-dear"));
    player.Tap("UIControll/Replace");
    player.LookAt(player.Pieces("WoodenFoundation").back().Value->Position);
    game.Screenshot("craft-floor-take");
    player.Tap("ReplacePanel/Take");
    player.Tap("ReplacePanel/Remove");
    player.Tap("YesNoPopup/Main/Buttons/Yes", 1);
    EXPECT_EQ(stand + 2, craft::IncreasingIngredientsManager::Count("WoodenFoundation"));
    player.Tap("ReplacePanel/Cancel");
    EXPECT_EQ(6, priceInWindow("craft-floor-cheap")) << "one less stands there";
}

TEST(Craft, OnlyAGiftEndsWithItsQuest) {
    Carpenter player;
    AfterStory& game = player.game;
    const auto goesOnWithout = [&](const std::string& piece, bool isGift) {
        quests::QuestsChecker::FreeBuilding() = {isGift ? piece : "Stool"};
        if (piece == "Bonfire")
            game.Get<craft::CraftExtendBuildingService>().Craft(piece, {});
        else
            player.Hold(piece);
        game.Seconds(0.7);
        EXPECT_TRUE(game.IsOpen("ReplacePanel/Place")) << piece;
        game.Get<quests::ModernQuestsChange>().Fire(game.Get<quests::IModernQuestSaver>().GetFullInfo());
        game.Seconds(0.5);
        return game.IsOpen("ReplacePanel/Place");
    };
    EXPECT_FALSE(goesOnWithout("ThatchFoundation", true));
    EXPECT_TRUE(goesOnWithout("ThatchFoundation", false));
    player.Tap("ReplacePanel/Cancel");
    game.GoDown();
    EXPECT_FALSE(goesOnWithout("Bonfire", true));
    EXPECT_TRUE(goesOnWithout("Bonfire", false));
}

// All is full, but what he pays with leaves its cell.
TEST(Craft, TheLastGrassBecomesARope) {
    Bench bench;
    bench.game.FillBackpack();
    items::IStorage& pockets = bench.game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
    const auto& recipe = *bench.game.Get<items::Items>().GetRecipeWithResultItem("Rope");
    pockets.At(0).Reset();
    pockets.At(0).Put(*recipe.Ingredients()[0].Item, recipe.Ingredients()[0].Amount);
    bench.OpenCraft();
    bench.Choose("Rope");
    bench.Tap("CraftStudiedInfoPanel/Buttons/Craft");
    EXPECT_TRUE(pockets.At(0).Contains("Rope"));
}

TEST(Craft, WhoHasTooFewDublonsIsToldAndMayBuySome) {
    Bench bench;
    AfterStory& game = bench.game;
    const auto dublons = [&] { return game.Get<money::ICoins>().GetRuby(); };
    game.Get<player::ExperienceManager>().SetPlayerLevel(20);
    game.Get<money::dublon::Subtract>().Fire(dublons(), {}, {}, "test");
    auto& recipes = game.Get<craft::RecipesState>();
    recipes.SetStudied(*recipes.GetRecipe("Engine"), true);
    const auto offers = game.Hear<money::dublon::ShowOffer>();
    bench.OpenCraft();
    bench.Choose("Engine");  // too dear for a video
    bench.Tap("CraftStudiedInfoPanel/Buttons/Dublons", 0.6);
    game.Screenshot("craft-poor");
    EXPECT_TRUE(game.IsOpen("DublonOfferWindow3Purchases"));
    const auto buys = [&](int count) {  // as an offer will do it
        const auto bought = std::get<2>(offers->back());
        game.Get<money::dublon::Add>().Fire(count, "test");
        bought();
        game.Seconds(1);
    };
    ASSERT_EQ(1u, offers->size());
    const int price = std::get<0>(offers->back());
    ASSERT_GT(price, 1);
    buys(price - 1);
    EXPECT_EQ(2u, offers->size()) << "it still doesn't suffice";
    EXPECT_FALSE(game.IsOpen("ReplacePanel/Place"));
    buys(1);
    ASSERT_TRUE(game.IsOpen("ReplacePanel/Place"));
    for (int i = 0; i < 18 && !bench.IsRight(); ++i) bench.Look(20, -30);
    EXPECT_EQ(price, dublons()) << "it doesn't stand yet";
    bench.Hammer();
    EXPECT_EQ(1u, bench.Pieces("Engine").size());
    EXPECT_EQ(0, dublons());
}

TEST(Craft, AVideoPaysOnlyWhenItWasSeen) {
    Bench bench;
    AfterStory& game = bench.game;
    game.Get<money::dublon::Subtract>().Fire(game.Get<money::ICoins>().GetRuby(), {}, {}, "test");
    game.Seconds(8);  // until there is one
    bench.OpenCraft();
    bench.Choose("PickAxe");
    game.Screenshot("craft-video");
    const auto isShown = [&] { return game.GetWorld().Find<ads::AdvertiseSplash>() != nullptr; };
    auto& things = game.Get<items::PlayerBackpacksManager>();
    for (items::IStorage* full : {&things.GetBackpackStorage(), &things.GetBeltStorage()})
        for (items::Cell& cell : full->Cells())
            if (cell.IsEmpty()) cell.Put(*game.Get<items::Items>().Get("Salt"));
    bench.Tap("CraftStudiedInfoPanel/Buttons/Video", 0.3);
    EXPECT_FALSE(isShown()) << "there is no room for what it would pay";
    for (items::IStorage* full : {&things.GetBackpackStorage(), &things.GetBeltStorage()})
        for (items::Cell& cell : full->Cells())
            if (cell.Contains("Salt")) cell.Reset();
    game.GetOutside().GetStandIns().Adverts = AdvertOutcome::ClosedEarly;
    bench.Tap("CraftStudiedInfoPanel/Buttons/Video", 8);
    EXPECT_EQ(0, bench.Held("PickAxe"));
    game.GetOutside().GetStandIns().Adverts = AdvertOutcome::Watched;
    bench.Tap("CraftStudiedInfoPanel/Buttons/Video", 8);
    EXPECT_EQ(1, bench.Held("PickAxe"));
    EXPECT_EQ(12, bench.Held("Log"));
    bench.Restart();
    EXPECT_EQ(1, bench.Held("PickAxe"));
    EXPECT_EQ(12, bench.Held("Log"));
}

// He watched one for a piece, and the placing was broken off, or the game.
TEST(Craft, AVideoForAPieceCountsUntilItStands) {
    Bench bench;
    AfterStory& game = bench.game;
    game.Get<money::dublon::Subtract>().Fire(game.Get<money::ICoins>().GetRuby(), {}, {}, "test");
    game.Seconds(8);  // until there is a video
    const auto isShown = [&] {
        bench.OpenCraft();
        bench.Choose("Campfire");
        bench.Tap("CraftStudiedInfoPanel/Buttons/Video", 0.3);
        return game.GetWorld().Find<ads::AdvertiseSplash>() != nullptr;
    };
    EXPECT_TRUE(isShown());
    game.Seconds(8);
    ASSERT_TRUE(game.IsOpen("ReplacePanel/Place"));
    bench.Restart();
    game.Seconds(8);
    EXPECT_FALSE(isShown());
    game.Seconds(1);
    for (int i = 0; i < 18 && !bench.IsRight(); ++i) bench.Look(20, -30);
    bench.Hammer();
    EXPECT_EQ(1u, bench.Pieces("Campfire").size());
    EXPECT_TRUE(isShown()) << "the next one asks anew";
}

TEST(Craft, TabsLeadToTheBackpackAndBack) {
    Bench bench;
    bench.OpenCraft();
    for (int i = 0; i < 2; ++i) {
        bench.Tap("RightPanel/Backpack", 0.8);
        ASSERT_TRUE(bench.game.IsOpen("Backpack/Main"));
        bench.Tap("RightPanel/Craft", 0.8);
        ASSERT_TRUE(bench.game.IsOpen("Craft/Main"));
    }
}

TEST(Craft, OpensOnWhatIsAskedFor) {
    Bench bench;
    AfterStory& game = bench.game;
    game.Give("Rope", 1);
    bench.Craft("WoodenFoundation");
    bench.Tap("ReplacePanel/Cancel");
    bench.OpenCraft();
    EXPECT_TRUE(game.IsOpen("CraftStudiedInfoPanel/Recipe")) << "he may go on with floors";
    bench.Tap("RightPanel/Backpack", 0.8);
    game.Get<ui::WindowsController>().Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire(
        {.TabSwitch = "Decorative", .Recipe = "StartBackpack"});
    game.Seconds(0.8);
    EXPECT_EQ("Decorative", *bench.Recipes().CurrentGroup());
    EXPECT_TRUE(game.IsOpen("CraftStudiedInfoPanel/Choose"));
}

TEST(Craft, TheListStaysWhileHeReadsAboutAnIngredient) {
    Bench bench;
    bench.OpenCraft();
    const std::string group = *bench.Recipes().CurrentGroup();
    bench.game.Finger().Tap(bench.Recipes().TryGetSlot("ChestNormal")->Object());  // at the lower edge
    bench.game.Seconds(0.6);
    bench.game.Finger().Tap(*bench.game.At("CraftStudiedInfoPanel/Recipe/Needs").Children().front());
    bench.game.Seconds(0.6);
    bench.Tap("ItemDescriptionWindow/Popup/Buttons/Info", 0.8);
    bench.game.PressBack();
    bench.game.Seconds(1);
    EXPECT_EQ(group, *bench.Recipes().CurrentGroup());
}

// The kill comes right after the frame in which the exchange was made.
TEST(Craft, AKillTearsNoExchangeApart) {
    Bench bench;
    AfterStory& game = bench.game;
    const auto all = [&] {
        auto all = game.Everything();
        all["Dublons"] = game.Get<money::ICoins>().GetRuby();
        all["Letters"] = game.Get<shop::MailManager>().CountMessages();
        all["Strength"] = game.Get<craft::ICraftStaminaManager>().GetCurrent();
        all["Colours"] = game.Get<craft::RecipesState>().GetRecipe("WoodenWall.Rust")->IsStudied;
        all["Floors"] = craft::IncreasingIngredientsManager::Count("WoodenFoundation");
        return all;
    };
    const auto killAfter = [&](const std::string& button, std::map<std::string, int> changes) {
        SCOPED_TRACE(button);
        auto expected = all();
        const auto before = expected;
        for (const auto& [thing, change] : changes)
            if ((expected[thing] += change) == 0) expected.erase(thing);
        game.Finger().Tap(game.At(button));
        game.Frames(2);
        if (game.Find("YesNoPopup")) game.Seconds(0.4), game.Finger().Tap(game.At("YesNoPopup/Main/Buttons/Yes"));
        ASSERT_TRUE(game.Until([&] { return all() != before; }, 8));
        game.Frames(1);
        bench.Restart();
        EXPECT_EQ(expected, all());
        game.Seconds(1);
    };
    const auto choose = [&](const char* recipe) { bench.OpenCraft(), bench.Choose(recipe); };
    const auto buttons = [](const std::string& name) { return "CraftStudiedInfoPanel/Buttons/" + name; };

    choose("Rope");
    killAfter(buttons("Craft"), {{"Fiber", -4}, {"Rope", 1}});
    game.Give("Blueprint_WoodenWall");
    choose("WoodenWall");
    bench.Tap("CraftStudiedInfoPanel/Recipe/Colors/B");
    killAfter(buttons("Study"), {{"Blueprint_WoodenWall", -1}, {"Colours", 1}});

    bench.Craft("WoodenFoundation");
    bench.Stand(0, -4.4f, 180);
    bench.Look(0, -45);
    for (int i = 0; i < 24 && !bench.IsRight(); ++i) bench.Look(15, -40);
    killAfter("ReplacePanel/Place", {{"Log", -5}, {"Rope", -1}, {"Floors", 1}});

    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.Give("CopperIngot", 30);
    bench.Use("Workshop", 1);
    killAfter("StaminaStation/Open/One", {{"CopperIngot", -2}, {"Pipe", 1}, {"Strength", -2}});
    bench.Use("Workshop", 1);
    killAfter("StaminaStation/Open/Many", {{"CopperIngot", -20}, {"Pipe", 10}, {"Strength", -20}});
    bench.Use("Workshop", 1);
    bench.Tap("StaminaStation/Open/Many");
    killAfter("StationRecipeNotEnoughRes/Main/Buttons/Buy",
              {{"CopperIngot", -8}, {"Pipe", 10}, {"Strength", -20}, {"Dublons", -3}});
    bench.Use("Workshop", 1);
    game.Get<money::dublon::Add>().Fire(500, "test");
    bench.Tap("StaminaView/Count");
    killAfter("StaminaView/More/Buy", {{"Strength", 92}, {"Dublons", -184}});

    game.Give("Stone", 1000);
    choose("Bandage");
    killAfter(buttons("Dublons"), {{"Dublons", -1}, {"Letters", 1}});
    game.Get<money::dublon::Subtract>().Fire(game.Get<money::ICoins>().GetRuby(), {}, {}, "test");
    game.Seconds(8);  // until there is a video
    choose("PickAxe");
    killAfter(buttons("Video"), {{"PickAxe", 1}, {"Log", -4}, {"Stone", -6}});
}

TEST(Craft, FitsTabletsAndRussian) {
    Bench bench;
    bench.game.GetWorld().Get<Window>().SetSize(960, 720);
    bench.game.Frames(2);
    bench.game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    bench.OpenCraft();
    bench.Choose("PickAxe");
    bench.game.Screenshot("craft-tablet");
    bench.Tap("Craft/Main/Close");
    EXPECT_FALSE(bench.game.IsOpen("Craft/Main"));
}
