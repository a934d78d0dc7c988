// What a player does with his stations, by touches: a meal is cooked, another queued and cancelled, a cell bought, time
// saved, and the fire improved. A kill after any of it loses and doubles nothing.

#include "game/stations/model/Stations.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/craft/recipes/BlockRecipesService.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/world/flight/FlyManager.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>
#include <random>

using namespace engine;

namespace {

// Drives the craft stations through the real windows, by taps and keys, and checks counts, states
// and texts afterwards. The fixture puts five stations in front of the player and remembers where
// each stands; a test opens one by name, taps paths inside its window and compares what he owns
// with what he had. Most state is looked up anew on each call, since a kill ends the running game
// and starts another from what was saved. Comparing before and after that restart shows what
// saving keeps. Further tests cover fuel, the cap on running processes, work paid for with
// strength, and a random walk over the buttons.
struct Cook : AfterStory {
    explicit Cook(PlayOptions options = {.Scene = "Game"}) : AfterStory(std::move(options)) { Wake(); }
    // Has to run after each start, because the stations are put up by the test. They stand in a
    // row 1.2 apart: x is 2.3 for the campfire, 1.1 for the burner, and so on down to -2.5 for the
    // chest.
    void Wake() {
        WaitForRaft();
        int place = 0;
        for (const char* station : {"Campfire", "Burner", "RainCatcher", "Workbench", "ChestNormal"})
            Add(station, {2.3f - 1.2f * static_cast<float>(place++), 0.8f, 3});
    }
    void Add(const std::string& station, Vector3 at) { _placed[station] = &Place(station, at); }
    // Fires the interaction itself, so neither distance nor view matters, and then gives the
    // window 0.6 seconds to open. The name must have been added before: operator[] yields a null
    // pointer for an unknown one.
    void Use(const std::string& station) {
        Get<app::InteractWithBuilding>().Fire(*_placed[station]);
        Seconds(0.6);
    }
    Vector3 PlaceOf(const std::string& station) { return _placed[station]->GetTransform().Position(); }
    // Looked up on each call and not kept, so it is right after a restart, too. It is the first
    // campfire; the instance must exist, as the pointer is dereferenced unchecked.
    stations::StationInstance& Fire() { return *Get<stations::StationManager>().FindInstance("Campfire.1"); }

    // Hides the Tap of the base and waits half a second, so that two calls in a row are two
    // separate clicks. A test that wants a double click goes to Finger() directly.
    void Tap(std::string_view path) { Finger().Tap(At(path)), Seconds(0.5); }
    void Choose(int recipe) { Tap("StationUpgradableRecipes/List/Content/Level/Recipes/" + std::to_string(recipe)); }
    static constexpr const char* Panel = "SequenceStation/";
    void Press(const std::string& button) { Tap(Panel + button); }

    std::map<std::string, std::int64_t> All() {  // every thing, and what the fire remembers
        const auto things = Everything();
        std::map<std::string, std::int64_t> all(things.begin(), things.end());
        // The prefix keeps the entries of the fire apart from things of the same name, which would
        // otherwise overwrite each other in the map.
        for (const app::LongEntry* entry : Fire().Data) all["fire." + entry->Key] = entry->Value;
        return all;
    }
    // Compares the whole map, so a thing that is lost, doubled or new fails alike. Afterwards the
    // stations stand again, but a test has to call Use before it taps in a window, and has to add
    // stations of its own anew.
    void KillAndCompare(const char* where) {
        SCOPED_TRACE(where);
        Frames(2);
        const auto before = All();
        Kill(), Start(), Wake();
        EXPECT_EQ(before, All());
    }

private:
    // Points at stations of the running game and doesn't own them. Wake replaces the five usual
    // ones after a restart; whatever else a test has added keeps its old pointer until it is added
    // again.
    std::map<std::string, stations::UIStationComponent*> _placed;
};

}  // namespace

TEST(Stations, ACampfireCooksWhileOneIsAway) {
    Cook game;
    game.Get<money::dublon::Add>().Fire(500, "test");
    game.Give("Meat", 5);
    const int meat = game.Has("Meat");
    game.Use("Campfire");
    game.Screenshot("station");
    ASSERT_TRUE(game.IsOpen("SequenceStation/None"));
    game.Choose(1);
    game.Screenshot("station-recipe");
    game.Press("Recipe/Buttons/Cook");
    EXPECT_EQ(meat - 1, game.Has("Meat"));
    game.Press("Recipe/Buttons/Cook");
    game.Screenshot("station-queue");
    EXPECT_EQ(meat - 2, game.Has("Meat"));
    game.KillAndCompare("two are cooking");
    game.Screenshot("station-raft");
    // One piece takes 30 seconds at the first level, so 70 is enough for both, one after the
    // other.
    game.MoveDate(70);

    game.Use("Campfire");
    game.Screenshot("station-ready");
    EXPECT_EQ("Station.Campfire.Take",
              game.At("SequenceStation/TakeMain").Get<ui::InteractableComponent>()->ComponentUid());
    game.Press("Cell1");
    EXPECT_EQ(1, game.Has("MeatFried"));
    game.Press("TakeMain");  // the other one waits where he saw it
    EXPECT_EQ(2, game.Has("MeatFried"));
    game.KillAndCompare("taken");
}

TEST(Stations, WhoRunsUpToAFireOpensIt) {
    Cook game;
    game.Add("Campfire", {0, 0.8f, 0});
    // Here the key does the work and not the signal, so he must really stand near and look at it.
    // The campfire added last has replaced the one of Wake under this name, and PlaceOf gives the
    // new place.
    game.Player().SetPosition(game.PlaceOf("Campfire") + Vector3{0, 1.2f, -2});
    game.Player().ForceRotateTo(game.PlaceOf("Campfire"));
    // Keeps the yaw that the turn before has found and sets only the pitch, so the two calls can't
    // be swapped.
    game.Player().ForceRotateRaw({-25, game.Player().YawValue(), 0});  // over the flames
    game.Seconds(0.5);
    game.Screenshot("station-before-fire");
    game.PressKey("E");
    game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("SequenceStation"));
}

TEST(Stations, ETakesAllThatIsDoneAndThenCloses) {
    Cook game;
    game.Give("Meat", 5);
    game.Use("Campfire");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook"), game.Press("Recipe/Buttons/Cook");
    game.PressBack(), game.Seconds(0.5);
    game.MoveDate(70);
    game.Use("Campfire"), game.Seconds(0.5);
    game.PressKey("E"), game.Seconds(0.6);
    EXPECT_EQ(2, game.Has("MeatFried"));
    // The first E had something to take, so it took both and left the window open.
    EXPECT_TRUE(game.IsOpen("SequenceStation"));
    // This piece has only begun. With nothing done to take, the next E closes the window and
    // leaves the piece cooking.
    game.Choose(1), game.Press("Recipe/Buttons/Cook");
    game.PressKey("E"), game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen("SequenceStation")) << "E hurries nothing";
}

TEST(Stations, ACampfireIsGrownForDublonsAndBetterThings) {
    Cook game;
    game.Get<money::dublon::Add>().Fire(500, "test");
    game.Give("Meat", 10), game.Give("Plank", 20), game.Give("Stone", 20);
    game.Use("Campfire");
    game.Choose(1);
    // Two of the three fit. The third press finds no place and is passed over without a window;
    // only the press after it brings the offer to buy a cell.
    for (int i = 0; i < 3; ++i) game.Press("Recipe/Buttons/Cook");
    EXPECT_FALSE(game.IsOpen("VideoOrDublonsExtendedPopup")) << "he can't have read yet that two places are all";
    game.Press("Recipe/Buttons/Cook");
    ASSERT_TRUE(game.IsOpen("VideoOrDublonsExtendedPopup"));
    game.Screenshot("station-cell");
    game.Tap("VideoOrDublonsExtendedPopup/Main/Station/Buttons/Buy");
    // Counted after the purchase, so the cancelled piece below must give back exactly one.
    const int meat = game.Has("Meat");
    game.Screenshot("station-bought");
    game.KillAndCompare("a cell is bought, and the recipe lies there");

    game.Use("Campfire");  // and chooses no recipe
    // The places are numbered from 1 in the window and from 0 in the data: Take2 belongs to
    // Status1, and Take1 to Status0.
    game.Press("Take2");
    game.Screenshot("station-cancel");
    game.Tap("CancelProductionPopup/Main/Buttons/Yes");
    EXPECT_EQ(meat + 1, game.Has("Meat"));
    game.Press("Hurry");
    game.Screenshot("station-hurry");
    game.Tap("SpeedUpPopup/Main/Buttons/Buy");
    game.Screenshot("station-hurried");
    // In the entries, 1 is an empty place, 2 one that cooks or waits, and 3 one that is done.
    // Hurrying has finished the waiting piece as well, not just the one on the fire.
    EXPECT_EQ(3, game.Fire().Entry("Status0")->Value);
    game.KillAndCompare("hurried");

    game.Use("Campfire");
    game.Choose(1);
    EXPECT_EQ("00:30", game.At("SequenceStation/Recipe/Time/Text").Get<Text>()->GetText());
    // The button is reached through its parents and not by a path, so the finger taps the
    // transform itself, and the wait that Tap would add has to follow by hand.
    game.Finger().Tap(
        *game.At("StationUpgradableRecipes/List/Content").Children().at(1)->Child("Next")->Child("Upgrade"));
    game.Seconds(0.5);
    game.Screenshot("station-upgrade");
    const auto brings = [&] { return game.At("UpgradeStation/NewText").Get<Text>()->GetText(); };
    EXPECT_TRUE(brings().ends_with("from your level 3 on:"));
    game.Tap("UpgradeStation/Upgrade");
    game.Screenshot("station-upgraded");
    EXPECT_EQ(1, game.Fire().Level());
    // The first improvement saves a fifth of the time: 30 seconds become 24. The recipe chosen
    // before shows it at once, without being chosen again.
    EXPECT_EQ("00:24", game.At("SequenceStation/Recipe/Time/Text").Get<Text>()->GetText());
    game.Tap("CraftUpgradable/Main/Close");
    game.Seconds(1.5);
    game.Screenshot("station-told");
    game.KillAndCompare("improved");
}

// The second one costs what he gets back when he cancels it.
TEST(Stations, OnlyTheFirstIsAPresent) {
    Cook game;
    game.Give("Meat", 3);
    // Makes the first fried meat cost nothing. With m pieces of meat the test then goes: two
    // cooked, m - 1; the second cancelled, m; one more queued, m - 1; after one is taken, the next
    // is free again, still m - 1.
    craft::BlockRecipesService::SetFree({"MeatFried"});
    game.Use("Campfire");
    game.Choose(1);
    const int meat = game.Has("Meat");
    for (int i = 0; i < 2; ++i) game.Press("Recipe/Buttons/Cook");
    EXPECT_EQ(2, game.Fire().Entry("MainStatus")->Value);
    EXPECT_EQ(2, game.Fire().Entry("Status0")->Value);
    EXPECT_EQ(meat - 1, game.Has("Meat"));
    // Cancels the one that was paid for. Had the free one gone instead, or had it paid out meat,
    // the count below wouldn't come back to exactly what he had.
    game.Press("Take1");
    game.Tap("CancelProductionPopup/Main/Buttons/Yes");
    EXPECT_EQ(1, game.Fire().Entry("Status0")->Value);
    EXPECT_EQ(meat, game.Has("Meat"));
    game.Press("Recipe/Buttons/Cook");
    game.MoveDate(70);
    game.Press("Take1");
    // One piece has been taken, and the other still lies done in the main place. So the next
    // present depends on nothing cooking any more, not on the station being empty.
    EXPECT_EQ(3, game.Fire().Entry("MainStatus")->Value);
    game.Press("Recipe/Buttons/Cook");
    EXPECT_EQ(meat - 1, game.Has("Meat")) << "what is done makes room for the next present";
}

TEST(Stations, WhoCooksHisLastByADoubleClickIsntAskedToPay) {
    Cook game;
    game.Give("Clay", 10);
    game.Use("Campfire");
    game.Choose(3);
    // Only 0.15 seconds lie between the taps, less than Press would wait. The first uses up the
    // clay, so the second would ask for payment if it counted as a press of its own.
    for (int i = 0; i < 2; ++i) game.Finger().Tap(game.At("SequenceStation/Recipe/Buttons/Cook")), game.Seconds(0.15);
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("SpeedUpPopup"));
    game.Press("Recipe/Buttons/Cook");
    EXPECT_TRUE(game.IsOpen("SpeedUpPopup")) << "that was meant";
}

// Hints wait for what he has put on, also behind something else.
TEST(Stations, SpeakOfPayingOnlyOnceTheStoryLetsHim) {
    // All three rounds share one game, so their order matters: first the offers are blocked, then
    // they are allowed, and last the things lie in the chest, where they would change the hint of
    // an earlier round.
    Cook game;
    auto& mechanics = game.Get<app::BlockMechanicsService>();
    const auto says = [&](const char* lack) { return game.At(lack).GetBelow<Text>()->GetText(); };
    const auto& texts = game.Get<framework::LocalizationManager>();
    const auto chest = game.Get<items::PlayerBackpacksManager>().GetChests(false);
    for (const std::string told : {"Station.LacksThings", "Craft.PayRest", "Station.InChests"}) {
        const bool offers = told != "Station.LacksThings";
        offers ? mechanics.Unblock(app::EMechanic::ThingOffers) : mechanics.Block(app::EMechanic::ThingOffers);
        if (told == "Station.InChests") {
            // Clay is for the recipe, and planks and stone are there for the improvement, since
            // both hints are expected to speak of the chest.
            for (const char* thing : {"Clay", "Plank", "Stone"}) ASSERT_TRUE(chest->Put({thing}, 10));
        }
        const std::string expected = texts.Get(told);
        game.Use("Campfire");
        game.Choose(3);
        EXPECT_EQ(expected, says("SequenceStation/Recipe/Buttons/Cook/Lack"));
        game.Press("Recipe/Buttons/Cook");
        // Without offers a press opens nothing. With them the window to pay comes even when the
        // chest holds what he lacks.
        EXPECT_EQ(offers, game.IsOpen("SpeedUpPopup"));
        if (offers) game.Tap("SpeedUpPopup/Main/Close");
        game.Finger().Tap(
            *game.At("StationUpgradableRecipes/List/Content").Children().at(1)->Child("Next")->Child("Upgrade"));
        game.Seconds(0.5);
        EXPECT_EQ(expected, says("UpgradeStation/Upgrade/Lack"));
        game.Tap("CraftUpgradable/Main/Close");
    }
}
TEST(Stations, TellWhatIsQueued) {
    Cook game;
    game.Give("Meat"), game.Give("Log", 5);
    // Listening begins before the first press, so that no signal is missed.
    const auto told = game.Hear<app::StatisticsAdd>();
    game.Use("Campfire");
    // The second recipe finds the fire busy and only waits in the queue. It is counted all the
    // same, and once, for the count is made on queuing and not on cooking.
    for (const int recipe : {2, 1}) game.Choose(recipe), game.Press("Recipe/Buttons/Cook");
    for (const char* thing : {"Charcoal", "MeatFried"})
        EXPECT_EQ(1, std::ranges::count(*told, std::tuple(std::string("Campfire.cook.") + thing, 1.0))) << thing;
}

// Each thing counts as what it was made of, so cooking changes nothing. What a place of the queue holds counts, too.
static double Worth(Cook& game) {
    // Works out the price of each result from the recipes of the fire, then adds up what he has
    // and what the queue holds. Anything no recipe makes is worth 1 apiece.
    auto& stations = game.Get<stations::Stations>();
    std::map<std::string, double> worth;
    const auto of = [&](const std::vector<items::Ingredient>& things) {
        double all = 0;
        // A thing that an earlier recipe has already priced counts at that price, so the result
        // depends on the order of the recipes.
        for (const items::Ingredient& each : things)
            all += (worth.contains(each.Thing.Uid) ? worth[each.Thing.Uid] : 1) * each.Amount;
        return all;
    };
    for (const stations::StationRecipe& each : game.Fire().Recipes())
        worth[each.Result.front().Thing.Uid] = of(each.Consume) / each.Result.front().Amount;

    double all = 0;
    for (const auto& [uid, count] : game.Everything()) all += (worth.contains(uid) ? worth[uid] : 1) * count;
    for (const std::string place : {"Main", "0", "1", "2"}) {
        const bool isMain = place == "Main";
        if (game.Fire().Entry(isMain ? "MainStatus" : "Status" + place)->Value < 2) continue;  // empty or closed
        // A finished place counts by its ingredients, too, just as much as its result will count
        // once it is taken. So neither finishing nor taking changes the sum.
        all += of(stations.GetRecipe(game.Fire().Text(isMain ? "MainRecipe" : "Recipe" + place)->Value)->Consume);
    }
    return all;
}
TEST(Stations, LoseNothingWhateverIsPressed) {
    // The fixed seed repeats the same presses on each run, so a failure can be found again by its
    // step and button.
    constexpr unsigned seed = 1;  // another one, and more steps, look further
    constexpr int steps = 250;
    std::mt19937 random(seed);
    const auto any = [&random](std::size_t count) { return static_cast<int>(random() % count); };
    Cook game;
    game.Get<money::dublon::Add>().Fire(5000, "test");
    for (const char* thing : {"Meat", "Log", "Clay"}) game.Give(thing, 20);
    // The cook button stands here twice, so it is drawn twice as often and the queue is kept busy.
    const std::vector<std::string> buttons = {"SequenceStation/Recipe/Buttons/Cook",
                                              "SequenceStation/Recipe/Buttons/Cook",
                                              "SequenceStation/TakeMain",
                                              "SequenceStation/Take1",
                                              "SequenceStation/Take2",
                                              "SequenceStation/Take3",
                                              "SequenceStation/Hurry",
                                              "StationUpgradableRecipes/List/Content/Level/Recipes/1",
                                              "StationUpgradableRecipes/List/Content/Level/Recipes/2",
                                              "StationUpgradableRecipes/List/Content/Level/Recipes/3",
                                              "StationUpgradableRecipes/List/Content/Level/Recipes/4",
                                              "CancelProductionPopup/Main/Buttons/Yes",
                                              "CancelProductionPopup/Main/Buttons/No",
                                              "SpeedUpPopup/Main/Buttons/Buy",
                                              "SpeedUpPopup/Main/Buttons/Video",
                                              "SpeedUpPopup/Main/Close",
                                              "VideoOrDublonsExtendedPopup/Main/Station/Buttons/Buy",
                                              "VideoOrDublonsExtendedPopup/Main/Close"};
    double before = Worth(game);
    int dublons = game.Get<money::ICoins>().Get("Dublon");
    // Stops at the first failure; later steps would only report what follows from it.
    for (int step = 0; step < steps && !testing::Test::HasFailure(); ++step) {
        const std::string& button = buttons[any(buttons.size())];
        if (!game.IsOpen("Interface/CraftUpgradable") && !game.IsOpen("SpeedUpPopup")) game.Use("Campfire");
        // About every twelfth step moves the clock by -10 to 49, so it sometimes goes back as
        // well.
        if (!any(12)) game.MoveDate(any(60) - 10);
        // Takes the Tap of the base, since the one of Cook would wait half a second after each
        // press. With 0 to 0.35 here, quick presses while something is still opening or closing
        // are tried as well. A button that isn't open is skipped.
        if (game.IsOpen(button)) game.Play::Tap(button, 0.05 * any(8));
        const double now = Worth(game);
        const int left = game.Get<money::ICoins>().Get("Dublon");
        // The sum may never fall, and may rise only when dublons were spent in the same step. The
        // 0.01 allows for rounding of the divided prices.
        EXPECT_GE(now, before - 0.01) << step << ": " << button;
        EXPECT_TRUE(now < before + 0.01 || left < dublons) << step << ": " << button << " gave more for nothing";
        // Both move on together, so each step is judged by itself and an old payment can't excuse
        // a later gain.
        before = now, dublons = left;
    }
    game.KillAndCompare("after all that");
}

TEST(Stations, TheBurnerIsFilledAndRunsDry) {
    Cook game;
    const auto hint = [&] { return game.IsOpen("HintCenterView") || game.IsOpen("HintView"); };
    game.Use("Burner");
    game.Tap("BurnerPanel/Burn");
    game.Screenshot("burner-nothing");
    EXPECT_TRUE(hint()) << "what would burn";
    game.Give("Charcoal", 10);
    game.Seconds(1);
    game.Tap("BurnerPanel/Burn");
    game.Screenshot("burner");
    EXPECT_TRUE(hint()) << "that it has to be filled first";
    game.Tap("BurnerPanel/Fill");
    game.Screenshot("burner-filled");
    game.Tap("BurnerPanel/Burn");
    game.Seconds(1);
    game.Screenshot("burner-burnt");
    auto& burner = game.Get<stations::BurnerManager>();
    // Ten pieces of charcoal give 45 each. That is half the tank, so all of them went in.
    EXPECT_EQ(450, burner.GetCurrentFuel());
    game.Tap("Backpack/Main/Close");
    EXPECT_TRUE(hint()) << "he can fly now";
    ASSERT_TRUE(game.Until([&] { return !hint(); }));
    game.Use("Burner"), game.Tap("Backpack/Main/Close");
    EXPECT_FALSE(hint()) << "he has only looked in";
    // 49 percent of 900 is 441, and 450 - 441 leaves 9. Flying burns one a second: about 4 are
    // left after five seconds, and none after six more, which ends the flight.
    burner.AddPercentFuel(-49);  // 9 are left
    world::FlyManager::SetIsFly(true);
    game.Seconds(5);
    EXPECT_NEAR(4, burner.GetCurrentFuel(), 1);
    EXPECT_TRUE(world::FlyManager::IsFly());
    game.Seconds(6);
    EXPECT_EQ(0, burner.GetCurrentFuel());
    EXPECT_FALSE(world::FlyManager::IsFly());
}

TEST(Stations, EClosesWhatItHasOpened) {
    Cook game;
    // These two aren't among the stations of Wake, so they are put up here.
    game.Add("MapMaker", {-1.3f, 0.8f, -1.5f}), game.Add("LotteryBox", {0.5f, 0.8f, -1.5f});
    for (const auto& [station, window] : {std::pair{"Campfire", "CraftUpgradable/Main"},
                                          {"ChestNormal", "Backpack/Main"},
                                          {"MapMaker", "AreasMapWindow/Main"},
                                          {"LotteryBox", "LotteryBoxWindow/Main"}}) {
        game.Use(station);
        EXPECT_TRUE(game.IsOpen(window));
        game.PressKey("E"), game.Seconds(1);
        EXPECT_FALSE(game.IsOpen(window)) << window;
    }
}

// A can gives 400 seconds, charcoal 45, brushwood 20; the tank holds 900.
TEST(Stations, FillingUpWastesNoDearFuel) {
    Cook game;
    auto& burner = game.Get<stations::BurnerManager>();
    // 90 percent leaves 90 free, two pieces of charcoal. 88 leaves 108: two give 90, and the 18
    // that remain take one brushwood. 5 leaves 855: two cans give 800, one charcoal 45, and
    // brushwood the last 10. A third can would waste most of itself.
    for (const auto& [percent, cans, charcoal, brushwood] :
         {std::tuple{90, 0, 2, 0}, {85, 0, 3, 0}, {88, 0, 2, 1}, {5, 2, 1, 1}, {100, 0, 0, 0}}) {
        SCOPED_TRACE(percent);
        // The call takes a difference and not a level. After a round the tank is full, so a goal
        // of 85 passes -15.
        burner.AddPercentFuel(percent - burner.GetCurrentFuel() * 100 / burner.GetMaxFuel());
        // Fills each kind up to five again, whatever the round before has used, so the counts
        // below can be taken from five.
        for (const char* fuel : {"Canister", "Charcoal", "Brushwood"}) game.Give(fuel, 5 - game.Has(fuel));
        game.Use("Burner");
        game.Tap("BurnerPanel/Fill");
        EXPECT_EQ(std::tuple(5 - cans, 5 - charcoal, 5 - brushwood),
                  std::tuple(game.Has("Canister"), game.Has("Charcoal"), game.Has("Brushwood")));
        game.Tap("BurnerPanel/Burn");
        // Holds for the rows that pour in too much as well: 792 + 110 would be 902, and the tank
        // stops at 900.
        EXPECT_EQ(900, burner.GetCurrentFuel());
        game.Tap("Backpack/Main/Close");
    }
}

// A tea wants one bottle: his quick slot gives it only when his bags have none.
TEST(Stations, TakeWhatHangsInHisQuickSlot) {
    for (const auto& [inBags, inSlot, bagsAfter, slotAfter] : {std::tuple{0, 5, 0, 4}, {8, 2, 7, 2}, {1, 2, 0, 2}}) {
        // A new game for each row, so no bottle and no tea on the fire is left over from the one
        // before.
        Cook game;
        const auto* tea = game.Get<stations::Stations>().GetRecipeWithResult("HerbTea");
        // The bottle is left out, because the row decides where it comes from.
        for (const items::Ingredient& each : tea->Consume)
            if (each.Thing.Uid != "Bottle") game.Give(each.Thing.Uid, each.Amount);
        auto& things = game.Get<items::PlayerBackpacksManager>();
        things.GetInventoryWithBags().Remove("Bottle", game.Has("Bottle"));
        if (inBags) game.Give("Bottle", inBags);
        items::Cell& slot = things.GetBeltStorage().At(1);
        slot.Put(*game.Get<items::Items>().Get("Bottle"), inSlot);
        game.Use("Campfire");
        game.Choose(4);
        game.Screenshot("station-quick-slot");
        game.Press("Recipe/Buttons/Cook");
        // Has leaves out the quick slot, which is why the slot is checked on its own below.
        EXPECT_EQ(bagsAfter, game.Has("Bottle")) << inBags;
        EXPECT_EQ(slotAfter, slot.Quantity) << inBags;
        EXPECT_EQ(2, game.Fire().Entry("MainStatus")->Value) << "it cooks";
    }
}

TEST(Stations, OfTwoTheBetterOneShowsWhereAThingIsMade) {
    Cook game;
    auto& stations = game.Get<stations::StationManager>();
    // A second workbench beside the one that Wake has placed. Open is given only the kind, so it
    // has to choose, and the level set here is what tells them apart.
    stations::StationInstance& better = *stations.InitializeStationInBuilding("base.building.bench", "Workbench");
    better.Entry(stations::StationInstance::LEVEL)->Value = 1;
    stations.Open("Workbench");
    EXPECT_EQ(&better, stations.Current);
}

TEST(Stations, KeepWhatFindsNoRoomInTheBackpack) {
    Cook game;
    game.Give("Log", 200), game.Give("Clay", 10);
    game.Use("Campfire");
    game.Choose(2);
    game.Press("Recipe/Buttons/Cook");
    game.MoveDate(60);
    // Logs fill every usable cell, so the charcoal can go only to the first one, which is set to
    // 17 of 20 afterwards. Done the other way round, the logs would overwrite it.
    for (items::Cell& cell : game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags().Cells())
        if (!cell.IsBlocked()) cell.Set(game.Get<items::Items>().Get("Log"), 20);
    game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0).Set(game.Get<items::Items>().Get("Charcoal"),
                                                                             17);
    game.Seconds(1);
    game.Press("Take1");
    game.Screenshot("station-full");
    EXPECT_EQ(20, game.Has("Charcoal")) << "three fit, and five were made";
    game.KillAndCompare("two are left");
    game.Use("Campfire");
    game.Press("Take1");
    EXPECT_EQ(20, game.Has("Charcoal"));
    // Leaves 16, so the two that stayed in the station fit now, which makes 18. Only then is its
    // place empty.
    game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0).Remove(4);
    game.Press("Take1");
    EXPECT_EQ(18, game.Has("Charcoal"));
    EXPECT_EQ(1, game.Fire().Entry("Status0")->Value) << "it is free again";
}

TEST(Stations, MoreThanTheCapWorkForDublons) {
    // Lets a single process run, with no bonus on top, so that the rain catcher alone reaches the
    // cap.
    const OwnTables tables{{{"ProcessesSettings", R"({ "Start": 1, "StartBonusA": 0, "StartBonusB": 0 })"}}};
    Cook game({.Scene = "Game", .Content = tables});
    game.Get<money::dublon::Add>().Fire(100, "test");
    game.Give("EmptyBottle"), game.Give("Log", 6);
    game.Use("RainCatcher");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook");
    game.KillAndCompare("the dew catcher works since before");
    game.Use("Workbench");
    game.Choose(4);
    game.Press("Recipe/Buttons/Cook");
    ASSERT_TRUE(game.IsOpen("ProcessesExtendedWindow")) << "before he would pay for the bones that he lacks";
    game.Tap("ProcessesExtendedWindow/Main/Close");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook");
    game.Screenshot("station-cap");
    ASSERT_TRUE(game.IsOpen("ProcessesExtendedWindow"));
    const int logs = game.Has("Log");
    game.Tap("ProcessesExtendedWindow/Main/Buttons/Buy");
    EXPECT_FALSE(game.IsOpen("ProcessesExtendedWindow"));
    // Buying the place also starts what was refused; the six logs go without another press on the
    // cook button.
    EXPECT_EQ(logs - 6, game.Has("Log"));
}

TEST(Stations, WhoBuysTheWholeGameGoesOnWithWhatTheCapRefused) {
    const OwnTables tables{{{"ProcessesSettings", R"({ "Start": 1, "StartBonusA": 0, "StartBonusB": 0 })"}}};
    Cook game({.Scene = "Game", .Content = tables});
    game.Give("EmptyBottle"), game.Give("Log", 6);
    game.Use("RainCatcher");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook");
    game.KillAndCompare("the dew catcher works since before");
    game.Use("Workbench");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook");
    ASSERT_TRUE(game.IsOpen("ProcessesExtendedWindow"));
    const int logs = game.Has("Log");
    game.Screenshot("station-cap-whole");
    // The other way out of the same window: buying the whole game lifts the cap, and the refused
    // recipe goes on by itself, as the logs below show.
    game.Tap("ProcessesExtendedWindow/Main/Buttons/Pro");
    game.Seconds(0.6);
    game.Screenshot("station-whole");
    game.Tap("ProVersionWindow/Main/Ways/Buy");
    game.Seconds(3);
    EXPECT_FALSE(game.IsOpen("ProcessesExtendedWindow"));
    EXPECT_EQ(logs - 6, game.Has("Log"));
}

TEST(Stations, HurryForAVideo) {
    Cook game;
    game.Give("EmptyBottle", 2);
    const int bottles = game.Has("Bottle");
    game.Use("RainCatcher");
    game.Choose(1);
    game.Press("Recipe/Buttons/Cook");
    game.Press("Hurry");
    game.Screenshot("station-video");
    game.Tap("SpeedUpPopup/Main/Buttons/Video");
    // Waits for the mark on the finished place instead of a fixed time, but gives up after 10.
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("SequenceStation/Take1/On"); }, 10));
    game.Press("Take1");
    EXPECT_EQ(bottles + 1, game.Has("Bottle"));
}

TEST(Stations, MakeThingsAtOnceForStrength) {
    Cook game;
    game.Get<money::dublon::Add>().Fire(500, "test");
    game.Give("CopperIngot", 30);
    // The workshop isn't put up by Wake, so it has to be added again after the kill, or the old
    // pointer would be used.
    const auto use = [&] {
        game.Add("Workshop", {0, 0.8f, 0});
        game.Use("Workshop");
    };
    const auto strength = [&] { return game.Get<craft::ICraftStaminaManager>().GetCurrent(); };
    use();
    game.Choose(1);
    EXPECT_TRUE(game.IsOpen("StaminaStation/Closed"));
    game.Screenshot("strength-closed");
    // Raised while the window is open, which must change from closed to open without being opened
    // anew.
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    EXPECT_TRUE(game.IsOpen("StaminaStation/Open")) << "he has just learned it";
    game.Seconds(0.2);
    game.Screenshot("strength-recipe");
    game.Tap("StaminaStation/Open/One");
    EXPECT_EQ(1, game.Has("Pipe"));
    // One pipe costs two ingots and two strength. The ten that follow cost twenty of each, so 28
    // ingots become 8 and 98 strength becomes 78.
    EXPECT_EQ(28, game.Has("CopperIngot"));
    EXPECT_EQ(98, strength());
    // The second tap comes when only eight ingots are left for ten more pipes; so soon after the
    // first it must not open the window to pay.
    for (int i = 0; i < 2; ++i) game.Finger().Tap(game.At("StaminaStation/Open/Many")), game.Seconds(0.15);
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("StationRecipeNotEnoughRes")) << "a double click isn't meant to pay for more";
    game.Screenshot("strength-ten");
    EXPECT_EQ(11, game.Has("Pipe"));
    EXPECT_EQ(78, strength());
    game.KillAndCompare("eleven are made");
    EXPECT_EQ(78, strength());

    use();
    game.Choose(1);
    EXPECT_FALSE(game.IsOpen("StaminaStation/Open/One/Lack"));
    EXPECT_TRUE(game.IsOpen("StaminaStation/Open/Many/Lack")) << "of twenty ingots eight are left";
    game.Screenshot("strength-grey");
    game.Tap("StaminaStation/Open/Many");
    game.Screenshot("strength-lacks");
    ASSERT_TRUE(game.IsOpen("StationRecipeNotEnoughRes")) << "of twenty ingots eight are left";
    EXPECT_EQ(11, game.Has("Pipe"));
    // Pays for the twelve ingots that are missing and uses up the eight he has, so ten more pipes
    // are made and none are left.
    game.Tap("StationRecipeNotEnoughRes/Main/Buttons/Buy");
    EXPECT_EQ(21, game.Has("Pipe"));
    EXPECT_EQ(0, game.Has("CopperIngot"));
    EXPECT_TRUE(game.IsOpen("StaminaStation/Open/One/Lack"));

    game.Tap("StaminaView/Count");
    game.Screenshot("strength-rest");
    game.Tap("StaminaView/More/Buy");
    EXPECT_EQ(150, strength());
    game.KillAndCompare("rested");
    EXPECT_EQ(150, strength());
}

TEST(Stations, OpenARecipeThatWasFound) {
    Cook game;
    // The level comes first, so that what keeps the recipe closed below can only be that it hasn't
    // been found.
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.Add("Laboratory", {0, 0.8f, 0});
    game.Use("Laboratory");
    game.Choose(1);
    game.Screenshot("strength-unknown");
    EXPECT_FALSE(game.IsOpen("StaminaStation/Open"));
    game.Give("Recipe_MedKit");
    game.Screenshot("strength-found");
    // Chosen again, so that the panel is checked after he has the recipe.
    game.Choose(1);
    EXPECT_TRUE(game.IsOpen("StaminaStation/Open"));
    game.Seconds(3);
    game.PressBack(), game.Seconds(1);
    EXPECT_EQ(1, game.At("RecipeAddWindow/Main").Get<Group>()->Alpha()) << "he reads of it after the window";
}

TEST(Stations, FitTabletsAndRussian) {
    Cook game;
    // A screen of 4:3. Size and language are set before any window opens, so each is laid out with
    // both from the start; how the texts fit is left to the screenshots.
    game.GetWorld().Get<Window>().SetSize(960, 720);
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Use("Workbench");
    game.Choose(4);
    game.Screenshot("station-tablet");
    game.Finger().Tap(
        *game.At("StationUpgradableRecipes/List/Content").Children().at(1)->Child("Next")->Child("Upgrade"));
    game.Seconds(0.5);
    game.Screenshot("station-upgrade-tablet");
    game.Tap("CraftUpgradable/Main/Close");
    EXPECT_FALSE(game.IsOpen("CraftUpgradable"));
    // With the window closed, the usual controls must be back, or he couldn't go on to the next
    // station.
    EXPECT_TRUE(game.IsOpen("UIControll"));
    game.Use("ChestNormal");
    EXPECT_TRUE(game.IsOpen("ChestExtendable"));
    game.Tap("Backpack/Main/Close");
    game.Use("Burner");
    game.Screenshot("burner-tablet");
    game.Tap("Backpack/Main/Close");
    // Below this level the workshop shows only its closed panel.
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.Add("Workshop", {0, 0.8f, 0});
    game.Use("Workshop");
    game.Choose(1);
    game.Tap("StaminaView/Count");
    game.Screenshot("strength-tablet");
}
