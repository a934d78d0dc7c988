// Somebody makes whatever he can by hand and at stations, with too much, too little and no room at all, presses with
// two fingers, and is killed now and then: each frame leaves what one recipe gives for what it takes, or nothing has changed.

#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerJson.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Storage.h"
#include "game/items/table/Items.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/Stations.h"
#include "game/stations/model/UIStationComponent.h"
#include "tests/support/Restless.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace engine;

namespace {

using Things = std::map<std::string, int>;
using Goods = std::vector<items::Ingredient>;

// Keeps a ledger: owned is what he had at the last frame, deals are the trades that may change it,
// and Pass holds each new frame against both. Fill has to come before Pass, since it sets the
// starting point.
struct Maker : Restless {
    explicit Maker(unsigned seed) : Restless(seed) {
        Get<money::dublon::Add>().Fire(300, "test");
        Get<player::ExperienceManager>().SetPlayerLevel(13);
        Wake();
    }
    // Runs at the start and again after each kill, because bench and the Item pointers inside
    // deals were taken from the run that ended.
    void Wake() {
        bench = &Place("Workshop", {0, 0.8f, 3});
        deals.clear();
        for (const items::Recipe& row : Get<items::Items>().Recipes) {
            const std::string& made = row.Result.Thing.Uid;
            // A made building piece is looked for on the raft and not in a pocket, so its name
            // gets the same "piece " in front that Owned gives it.
            const bool isPiece = Get<items::Items>().Get(made)->Kind == items::ThingClass::Build;
            // One deal for each price step: three steps give three deals with the same result, and
            // Pass accepts the price of each.
            for (const auto& step : row.IncreasingIngredients)
                deals.push_back({isPiece ? "piece " + made : made, row.Result.Amount, step.Ingredients});
        }
        const items::Item* strength = Get<items::Items>().Get(std::string("CraftStamina"));
        for (const auto& row : Workshop().Recipes) {
            Goods takes = row.Consume;
            // Work costs stamina, so a Duration of 5 takes 5 CraftStamina like one more
            // ingredient. Its Item must be set too, since At reads the purchase cost from it.
            takes.push_back({.Thing = strength->Uid, .Item = strength, .Amount = row.Duration});
            deals.push_back({row.Result.front().Thing.Uid, row.Result.front().Amount, takes});
        }
    }
    const stations::Station& Workshop() { return *Get<stations::Stations>().Find("Workshop"); }

    // --- What he has, and how it may change ---

    Things Owned() {
        Things all = Everything();
        for (const auto& each : Get<shop::MailManager>().GetMessages()) all["mail " + each.Item] += each.Quantity;
        const app::PlayerJson& player = *Get<app::PlayerManager>().GetPlayerJson();
        for (const auto& coins : player.Coins)
            if (coins.Key == "Soft") all["SoftCoin"] = static_cast<int>(coins.Value);
        all["Dublon"] = player.Dublon;
        all["CraftStamina"] = Get<craft::ICraftStaminaManager>().GetCurrent();
        for (const auto& each : Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Island))
            if (each.Object) ++all["piece " + each.Value->Uid];
        return all;
    }
    // Gives after minus before without the zeros, so an empty map means that nothing happened.
    // Going from 10 Clay to 7 with one Rope in the mail gives Clay -3 and Rope 1.
    static Things Change(const Things& before, Things after) {
        for (const auto& [thing, count] : before) after[thing] -= count;
        if (after["CraftStamina"] > 0) after["CraftStamina"] = 0;  // he has rested
        // What came by mail counts as received, and a thing moved from the mail to a pocket
        // cancels out to zero. The loop runs over a copy because it adds to the map and erases
        // from it.
        for (const auto& [thing, count] : Things(after))
            if (thing.starts_with("mail ")) after[thing.substr(5)] += count, after.erase(thing);
        std::erase_if(after, [](const auto& each) { return each.second == 0; });
        return after;
    }
    struct Deal {  // a recipe; dublons pay for what he lacks
        std::string Made;
        int Amount = 1;
        Goods Takes;
        // The exact change that making it so many times must cause. With 5 Clay each, two times
        // and 7 held, 7 Clay go and 3 are missing; at a cost of 0.1 each that is 0.3, which rounds
        // to 0 and is raised to 1 dublon.
        Things At(const Things& before, int times) const {
            Things change{{Made, Amount * times}};
            float missing = 0;
            for (const items::Ingredient& each : Takes) {
                const auto held = before.find(each.Thing.Uid);
                const int taken = std::min(each.Amount * times, held == before.end() ? 0 : held->second);
                // A zero must not be entered here: Change drops zeros, and the two maps would
                // differ.
                if (taken) change[each.Thing.Uid] -= taken;
                missing += static_cast<float>(each.Amount * times - taken) * each.Item->PurchaseCost;
            }
            if (missing > 0) change["Dublon"] -= std::max(1, static_cast<int>(std::nearbyint(missing)));
            return change;
        }
    };
    void Pass(int frames) {
        for (; frames > 0 && !testing::Test::HasFailure(); --frames) {
            Frames(1);
            const Things now = Owned(), change = Change(owned, now);
            // Fair is a frame without change, or one that a single deal, made one to ten times,
            // explains completely. One ingredient too many or a second result makes it unfair.
            const bool isFair = change.empty() || std::ranges::any_of(deals, [&](const Deal& deal) {
                                    for (int times = 1; times <= 10; ++times)
                                        if (deal.At(owned, times) == change) return true;
                                    return false;
                                });
            std::string told;
            for (const auto& [thing, count] : change) told += thing + " " + std::to_string(count) + "; ";
            EXPECT_TRUE(isFair) << Did << ": " << told;
            made += !change.empty();
            owned = now;
        }
    }

    // --- What he does ---

    void Press(std::initializer_list<const char*> buttons, int times) {
        // Picks at random among the buttons that are open now, so a name listed twice comes up
        // twice as often. It ends early when none is open.
        for (; times > 0; --times) {
            std::vector<const char*> open;
            std::ranges::copy_if(buttons, std::back_inserter(open), [&](auto* each) { return IsOpen(each); });
            if (open.empty()) return;
            Did = open[Any(open.size())];
            // Remembered before the first tap, because the button may be gone when the second
            // finger comes down.
            const Vector2 place = engine::Finger::PlaceOf(At(Did));
            Finger().Tap(place);
            if (!Any(3)) Pass(Any(4)), Finger(1).Tap(place);
            Pass(Any(30));
        }
    }
    void Fill(const Goods& wanted, int most) {
        auto& pockets = Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Storage();
        for (int i = 0; i < pockets.Length(); ++i)
            if (Any(3)) pockets.At(i).Reset();
        // One time in six a heap of Clay crowds the pockets, for the case of no room.
        if (!Any(6)) Give("Clay", 1000);
        // One ingredient in five is left out, and a quarter of the others come one short. Amount 3
        // with most 4 gives 3, 6, 9 or 12, or one less.
        for (const items::Ingredient& each : wanted)
            if (Any(5)) Give(each.Thing.Uid, each.Amount * (1 + Any(most)) - !Any(4));
        Give("Fiber");  // and it is saved
        // Gifts and emptied pockets are no trade, so the starting point moves here; otherwise the
        // next Pass would report them.
        owned = Owned();
    }
    void MakeByHand() {
        const auto& groups = Get<craft::RecipesState>().GroupToVisibleRecipes();
        const auto& group = std::next(groups.begin(), Any(groups.size()))->second;
        const craft::RecipeModel& recipe = *group[Any(group.size())];
        Fill(recipe.DbValue->Ingredients(), 4);
        // Where he pressed last nothing is felt for a moment.
        for (int i = 0; i < 3 && !GetWorld().Find<craft::CraftRecipesPanel>(); ++i) Tap("UIControll/Crafting", 0.7);
        auto& list = *GetWorld().Find<craft::CraftRecipesPanel>();
        list.ScrollToRecipe(recipe.Uid), Seconds(0.4);
        Finger().Tap(list.TryGetSlot(recipe.Uid)->Object()), Seconds(0.3);
        Press({"CraftStudiedInfoPanel/Buttons/Craft", "CraftStudiedInfoPanel/Buttons/Dublons",
               "YesNoPopup/Main/Buttons/Yes"},
              1 + Any(3));
        for (int tries = Any(5); tries > 0 && IsOpen("ReplacePanel/Place"); --tries) {
            auto& body = Get<actions::Movement>();
            // Pitch turns by a difference, so the present angle is taken off: from 5 to -30 is a
            // turn of -35.
            body.Pitch(static_cast<float>(-10 - Any(40)) - body.PitchValue(), 1000);
            // Twelve turns of 30 degrees make a full circle, with frames between them for the
            // preview to follow.
            for (int turns = 0; turns < 12 && !Get<building::NewBuildProxyBuilder>().IsPreviewRight(); ++turns)
                body.Yaw(30, 1000), Pass(6);
            Press({"ReplacePanel/Place", "ReplacePanel/Place", "ReplacePanel/Rotate"}, 2);
        }
    }
    void MakeAtTheBench() {
        const int recipe = Any(2);
        Fill(Workshop().Recipes[recipe].Consume, 12);
        Get<app::InteractWithBuilding>().Fire(*bench);
        Seconds(0.6);
        Tap("StationUpgradableRecipes/List/Content/Level/Recipes/" + std::to_string(recipe + 1));
        Press({"StaminaStation/Open/One", "StaminaStation/Open/Many", "StationRecipeNotEnoughRes/Main/Buttons/Buy"},
              1 + Any(5));
    }
    void KillAndStart() {
        Kill(), Start(), Frames(1);
        WaitForRaft();
        // What he had at the last checked frame must be there again. Wake comes after this, so
        // that the bench it places cannot count as a gain.
        EXPECT_EQ(Things(), Change(owned, Owned())) << "killed after " << Did;
        Wake();
    }

    std::vector<Deal> deals;
    stations::UIStationComponent* bench = nullptr;
    Things owned;  // as the last frame left it
    int made = 0;
};

}  // namespace

TEST(Making, GivesWhatItTakesFor) {
    Maker player(1);  // another seed, and more steps, look further
    for (int step = 0; step < 60 && !HasFailure(); ++step) {
        player.Any(3) ? player.MakeByHand() : player.MakeAtTheBench();
        if (!player.Any(12)) player.KillAndStart();
        EXPECT_TRUE(player.FindsBack()) << player.Did;
    }
    // Without this floor a run in which nothing was ever made would pass.
    EXPECT_GT(player.made, 20);
}
