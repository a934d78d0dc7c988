// Mara's yard becomes home, by touches: build/play/home-*.png.

#include "engine/gui/Canvas.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityAimText.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/framework/localization/Localization.h"
#include "game/items/giving/GivingSignals.h"
#include "game/loot/locks/LongUnlockData.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/SequenceStationManager.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/flight/FlyView.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BaseBuildingEnterPlaceComponent.h"
#include "game/worldmap/base/BaseBuildingEnterPlacesManager.h"
#include "game/worldmap/base/BaseBuildingMarker.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/base/BaseBuildingsUpgradeAnimationManager.h"
#include "game/worldmap/base/StartLocationManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <random>

using engine::Vector3;
using State = worldmap::BaseBuildingEnterPlaceState;

namespace {

struct Home : AfterStory {
    // The game runs for a moment before a test touches it. Restart waits as long after its own
    // start.
    Home() { Seconds(1.5); }
    worldmap::BaseBuildingsSaver& Saver() { return Get<worldmap::BaseBuildingsSaver>(); }
    // The level as the yard shows it: 0 is a ruin, 1 is mended, and -1 is a heap that has been
    // cleared away.
    int Level(const std::string& uid) { return Saver().GetLook(uid); }
    // As if he had mended it earlier; the yard shows it at the next visit.
    void Mend(const std::string& uid, int level = 1) {
        while (Saver().GetLevel(uid) < level) Saver().IncLevel(uid);
        // Levels go up one by one through the saver, so a building already at or above the wanted
        // level is left alone. One frame lets the game take note, without signals, costs or a
        // show.
        Frames(1);
    }
    // In("House", "Use/Place") gives OnFoot/Things/Yard/House/Use/Place. The looks of a building
    // are parts named by their level, such as "0" and "1". These paths are for the yard on foot,
    // so he has to go down first.
    std::string In(const std::string& uid, const std::string& part) { return "OnFoot/Things/Yard/" + uid + "/" + part; }
    State Offer(const std::string& uid) {
        return At(In(uid, "Use/Place")).Get<worldmap::BaseBuildingEnterPlaceComponent>()->State();
    }
    // He is moved before he is turned, because the turn is towards a point and depends on where he
    // stands. The half second lets offers and places follow.
    void Stand(Vector3 at, Vector3 lookAt) {
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(at);
        player.ForceRotateTo(lookAt);
        Seconds(0.5);
    }
    // From where its colour is seen.
    void Photograph(const std::string& uid, const std::string& picture) {
        // Both points are given in the place's own axes, so a building is seen from the same side
        // however it is turned in the yard.
        const engine::Transform& place = At(In(uid, "Use/Place")).GetTransform();
        Stand(place.PointToWorld({-1.6f, 1.2f, -3.6f}), place.PointToWorld({0.4f, 0.6f, 1}));
        Screenshot(picture);
    }
    // He stands on the place itself and looks along its z, towards the building. PointToWorld
    // keeps this right for a building that is turned.
    void StandBefore(const std::string& uid) {
        const engine::Transform& place = At(In(uid, "Use/Place")).GetTransform();
        Stand(place.PointToWorld({0, 1.2f, 0}), place.PointToWorld({0, 1, 3}));
    }
    void Press(const std::string& button, double seconds = 0.6) {
        Finger(1).Tap(At(button));
        Seconds(seconds);
    }
    // With a ruin this opens the lock, with a mended building its window, and with a heap it
    // clears it: the button decides by what stands there.
    void Use(const std::string& uid) {
        StandBefore(uid);
        Press("UIControll/Interaction", 1);
    }
    // He gives what the lock asks for, and has it.
    void Fill(const std::string& uid) {
        Use(uid);
        Press("ModernLongUnlockPanel/Fill");
        // Two fingers tap in the same frame, with no time between them. The level must come out as
        // 1, so the second tap may neither pay nor build again.
        Finger(1).Tap(At("ModernLongUnlockPanel/Open"));
        Finger(2).Tap(At("ModernLongUnlockPanel/Open"));  // it rises once
        // A failed ASSERT in a helper leaves the helper alone, and the test goes on after it. The
        // uid in the message tells which building it was.
        ASSERT_TRUE(Until([&] { return Level(uid) == 1; }, 1)) << uid;
    }
    // While a show runs the canvas takes no touches. Tests ask this to learn whether a show is on.
    bool IsDeaf() { return !GetWorld().Find<ui::UIHudController>()->GraphicRaycaster().Enabled(); }
    // A kill and not a quiet end, so what was not yet saved is lost. Things found in the scene
    // before belong to the game that is gone and have to be looked up again.
    void Restart() {
        Kill(), Start(), Frames(1);
        Seconds(1.5);
        GoDown("Loc_Base");
    }
};

}  // namespace

TEST(Home, WhoTurnsHisBackToABuildingTakesWhatLiesBeforeHim) {
    Home game;
    game.GoDown("Loc_Base");
    game.Mend("Workbench1");
    // Mend changes what is saved and not what stands in the yard, so the workbench is there as a
    // building after a new visit. The references below are taken after this for the same reason.
    game.Restart();
    const auto& offered = game.Get<actions::ActivityController>().InteractionActivity();
    const engine::Transform& place = game.At(game.In("Workbench1", "Use/Place")).GetTransform();
    const auto nodes = game.GetWorld().FindAll<loot::ResComponentMarker>();
    // With every node hidden nothing else can be offered, so the first check is about the
    // workbench behind his back alone.
    for (auto* each : nodes) each->Object().SetActive(false);
    game.Stand(place.PointToWorld({0, 1.2f, 0}), place.PointToWorld({0, 1.6f, -3}));
    EXPECT_NE("EnterPlaceActivity", offered.Get() ? offered.Get()->GetUid() : "");
    loot::ResComponentMarker& stones = **std::ranges::find(nodes, "Rubble", &loot::ResComponentMarker::Uid);
    stones.Object().SetActive(true);
    // He looks towards minus z of the place, so the rubble is put 2 before him. Now the offer has
    // to be the rubble, although he still stands on the building's own ground.
    stones.GetTransform().SetPosition(place.PointToWorld({0, 0, -2}));
    game.Seconds(0.5);
    EXPECT_EQ("PickWithItem", offered.Get() ? offered.Get()->GetUid() : "");
    // The way back lies beyond the bench, 4 along the line of his look. What is hidden behind a
    // building must not win against the building.
    game.At("RecallPoint").GetTransform().SetPosition(place.PointToWorld({0, 1, 4}));  // the bench hides it
    game.StandBefore("Workbench1");
    EXPECT_EQ("EnterPlaceActivity", offered.Get() ? offered.Get()->GetUid() : "");
}

TEST(Home, ARuinIsMendedAndWorks) {
    Home game;
    game.Stand({-0.5f, 87.2f, -4.6f}, {-2, 0, -22});
    game.GoDown("Loc_Base");
    game.Screenshot("home-gate");
    game.Give("Log", 40);
    game.Give("Stone", 12);
    // He has the logs and stones already, and that is what makes the ruin one that can be mended.
    EXPECT_EQ(State::CanRepair, game.Offer("Workbench1"));
    game.StandBefore("Workbench1");
    game.Screenshot("home-ruin");
    EXPECT_EQ("MEND THE WORKBENCH", *actions::ActivityAimText::AIM_TEXT);
    game.Fill("Workbench1");

    game.Get<app::StatisticsAdd>().Fire("start.quest.CraftRope", 1);
    // The show begins when the window is gone; until its end nothing hears the player.
    game.Seconds(1.2);
    // About halfway through the show's first part: the ruin is still shown, touches are off, and
    // going back must not open or close a window. The count of 1 is the state without any further
    // window.
    game.Screenshot("home-show");
    EXPECT_TRUE(game.IsDeaf());
    game.PressBack();
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
    EXPECT_TRUE(game.At(game.In("Workbench1", "0")).Active()) << "it changes halfway";
    // The old look gives way to the new one within these 1.5 seconds, behind the effects of the
    // show.
    game.Seconds(1.5);
    game.Screenshot("home-show-2");
    EXPECT_TRUE(game.At(game.In("Workbench1", "1")).Active());
    game.Seconds(2);
    EXPECT_FALSE(game.IsDeaf());
    const auto isSilent = [&] { return !game.IsOpen("ModernDialogWindowSmall"); };
    // The wait is expected to fail: the words have to stand for at least four seconds. The next
    // line wants them gone within four more, so they last between four and eight.
    EXPECT_FALSE(game.Until(isSilent, 4)) << "what Mara says is there to be read";
    EXPECT_TRUE(game.Until(isSilent, 4));
    EXPECT_EQ(State::Downtime, game.Offer("Workbench1"));
    game.Screenshot("home-workbench");

    // What cooks there colours the place.
    game.Press("UIControll/Interaction", 1);
    game.Screenshot("home-station");
    // A recipe is chosen and started, and then the window closed. The place has to tell from
    // outside that work goes on: Downtime before, WorkNow during it, CanTakeReadyThing at the end.
    game.Press("StationUpgradableRecipes/List/Content/Level/Recipes/1", 0.5);
    game.Press("SequenceStation/Recipe/Buttons/Cook", 0.5);
    game.Press("CraftUpgradable/Main/Close", 1.5);
    EXPECT_EQ(State::WorkNow, game.Offer("Workbench1"));
    game.Photograph("Workbench1", "home-working");
    // The date is moved on instead of waiting. The 1.5 seconds after it let the station notice
    // that its thing is done.
    game.MoveDate(60);
    game.Seconds(1.5);
    EXPECT_EQ(State::CanTakeReadyThing, game.Offer("Workbench1"));
    game.Photograph("Workbench1", "home-ready");
}

TEST(Home, ATapOnTheSkyOpensNothing) {
    Home game;
    game.GoDown("Loc_Base");
    for (const char* uid : {"Warehouse1", "House"}) {
        // He is put in the middle of the building's own marker, so a ray from his eyes starts
        // inside the collider. Looking up, 10 high for 1 aside, he must not be taken to mean the
        // building that surrounds him.
        const Vector3 within = game.At(game.In(uid, "Use/Marker")).Get<engine::Collider>()->Bounds().Center;
        game.Stand(within, within + Vector3{1, 10, 0});
        game.Screenshot(std::string("home-within-") + uid);
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(1);
        EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows()) << uid;
    }
}

TEST(Home, AStationIsImprovedAndLooksIt) {
    Home game;
    game.Mend("Workbench1");
    game.GoDown("Loc_Base");
    // Given in the amount that the improvement costs, so the planks have to be down to 0
    // afterwards: 15 - 15.
    for (const auto& [item, count] : {std::pair("Plank", 15), {"Stone", 6}, {"Rope", 3}}) game.Give(item, count);
    game.Use("Workbench1");
    game.Finger(1).Tap(
        *game.At("StationUpgradableRecipes/List/Content").Children().at(1)->Child("Next")->Child("Upgrade"));
    game.Seconds(0.5);
    game.Press("UpgradeStation/Upgrade");
    EXPECT_EQ(2, game.Level("Workbench1"));
    EXPECT_EQ(0, game.Has("Plank"));
    // The show waits until the window is closed. Four seconds later it is still running, with the
    // new look already in place.
    game.Press("CraftUpgradable/Main/Close", 4);
    game.Screenshot("home-workbench-show");
    EXPECT_TRUE(game.IsDeaf());
    EXPECT_TRUE(game.At(game.In("Workbench1", "2")).Active());
    // The kill falls into the show. The level was raised before it began, so it is kept, and the
    // new game starts without the show and hears touches.
    game.Restart();
    EXPECT_EQ(2, game.Level("Workbench1"));
    EXPECT_FALSE(game.IsDeaf());
}

TEST(Home, AKillLosesAndDoublesNothing) {
    Home game;
    game.GoDown("Loc_Base");
    // Killed in the frame after the building, or the heap, is another.
    const auto expectKept = [&](const std::string& uid, int level) {
        // The wait ends as soon as the level has changed, and the game is killed right then. What
        // he owns is noted in that moment: the level and the price paid for it have to be saved
        // together, or a kill would lose or double something.
        ASSERT_TRUE(game.Until([&] { return game.Level(uid) == level; }, 3)) << uid;
        const auto owned = game.Everything();
        game.Restart();
        EXPECT_EQ(level, game.Level(uid)) << uid;
        EXPECT_EQ(owned, game.Everything()) << uid;
    };
    game.Give("Log", 30), game.Give("Stone", 16);
    game.Fill("Workbench1");
    expectKept("Workbench1", 1);
    EXPECT_TRUE(game.At(game.In("Workbench1", "1")).Active());
    game.Give("Stone", 10), game.Give("Plank", 12), game.Give("Rope", 6);
    game.Use("LandingZone");
    // No time goes by after the press, so that the change itself is seen by the wait in
    // expectKept.
    game.Press("BaseBuildingUpgradePanel/Next/Upgrade", 0);
    expectKept("LandingZone", 2);

    game.Give("Stone", 10), game.Give("Rope", 5);
    game.Fill("Warehouse1");
    // Long enough for the show to have begun. This kill must keep the level too, and must not
    // leave the new game deaf.
    game.Seconds(1.5);
    ASSERT_TRUE(game.IsDeaf());  // killed within the show
    game.Restart();
    EXPECT_EQ(1, game.Level("Warehouse1"));
    EXPECT_FALSE(game.IsDeaf());
    game.Use("Warehouse1");
    game.Screenshot("home-store");
    game.Restart();
    game.Use("Trash1");
    // A heap has no better level, it goes to -1 when it is cleared. What it gave has to be in his
    // bag in the same save.
    expectKept("Trash1", -1);
}

// All that he has, and all that went into the yard.
static std::map<std::string, int> Worth(Home& game) {
    auto all = game.Everything();
    for (const auto& row : game.Get<worldmap::BaseBuildingsData>().GetAll()) {
        const int level = game.Level(row.Uid);
        const bool isStation = row.Type == worldmap::BaseBuildingType::Station;
        // What a lock asks is counted for buildings that begin as ruins and have risen. One that
        // stands from the start has paid no lock, and a cleared heap is at -1 and adds nothing.
        if (level > row.StartLevel && row.StartLevel == 0)
            for (const auto& each : game.Get<loot::LongUnlockData>().GetItems(row.Uid)) all[each.Uid] += each.Quantity;
        // The price of every step up to the present level is added. A building at 2 thus adds its
        // lock, if it began at 0, and the upgrades with level 2 or less. Improvements of stations
        // are left out, and the buttons pressed below do not buy any.
        if (const auto* costs = game.Get<stations::Stations>().Find(row.Uid); costs && !isStation)
            for (const stations::StationUpgrade& upgrade : costs->Upgrades)
                if (upgrade.Level <= level)
                    for (const items::Ingredient& each : upgrade.Ingredients) all[each.Thing.Uid] += each.Amount;
    }
    // Items with a count of 0 are dropped, so that two sums are equal whether an item is listed
    // with 0 or not listed.
    std::erase_if(all, [](const auto& each) { return each.second == 0; });
    return all;
}
// Presses buttons at random and weighs after each step what he has together with what went into
// the yard. Building moves things from one to the other, so the sum may grow by gifts or for
// dublons, but must not shrink.
TEST(Home, LosesNothingWhateverIsPressed) {
    constexpr unsigned seed = 1;  // another one, and more steps, look further
    constexpr int steps = 150;
    std::mt19937 random(seed);
    // Gives a number from 0 to count - 1. The generator has a fixed seed, so a failing run can be
    // repeated step by step.
    const auto any = [&random](std::size_t count) { return random() % count; };
    const std::vector<std::string> buildings{"Workbench1", "Warehouse1",  "Loom", "House",
                                             "Watchtower", "LandingZone", "Bed"};
    const std::vector<std::string> buttons{"ModernLongUnlockPanel/Fill",
                                           "ModernLongUnlockPanel/Open",
                                           "LongUnlockNotEnoughRes/Main/Buy",
                                           "LongUnlockNotEnoughRes/Main/Close",
                                           "BaseBuildingUpgradePanel/Next/Upgrade",
                                           "SpeedUpPopup/Main/Buttons/Buy",
                                           "SpeedUpPopup/Main/Close"};
    Home game;
    // He needs dublons for the buttons that buy what is missing; without them that way would not
    // be tried.
    game.Get<money::dublon::Add>().Fire(1000, "test");
    game.GoDown("Loc_Base");
    auto& windows = game.Get<ui::WindowsController>();
    auto before = Worth(game);
    int dublons = game.Get<money::ICoins>().Get("Dublon");
    // Stops at the first failure, since the steps after it would only repeat a wrong sum.
    for (int step = 0; step < steps && !testing::Test::HasFailure(); ++step) {
        const std::string& button = buttons[any(buttons.size())];
        const std::string& building = buildings[any(buildings.size())];
        if (windows.OpenWindows() > 1) {
            // One step in six goes back. Then two fingers try the same button in one frame, and
            // the button is looked for before each tap, because going back may have closed its
            // window.
            if (!any(6)) game.PressBack();
            for (int finger = 1; finger < 3; ++finger)
                if (game.IsOpen(button)) game.Finger(finger).Tap(game.At(button));
        } else if (!any(4)) {
            // Gifts of 0 to 11 pieces come in about a quarter of the steps without a window. The
            // sum is taken anew right after them, or they would look like a gain for nothing.
            for (const char* item : {"Log", "Plank", "Stone", "Rope"}) game.Give(item, static_cast<int>(any(12)));
            before = Worth(game);
        } else if (!game.IsDeaf()) {
            game.StandBefore(building);
            if (game.IsOpen("UIControll/Interaction")) game.Press("UIControll/Interaction", 0.5);
        }
        // Waits of 0 to 0.7 seconds put the next press at different moments of windows and shows.
        game.Seconds(0.1 * static_cast<double>(any(8)));
        const auto now = Worth(game);
        const int left = game.Get<money::ICoins>().Get("Dublon");
        // No item may become fewer. An item that vanished altogether makes at() throw, which fails
        // the test as well.
        for (const auto& [item, count] : before) EXPECT_LE(count, now.at(item)) << step << ": " << button;
        // The sum stays the same, or dublons were spent for what came in. More things with the
        // same dublons would be a gift by mistake.
        EXPECT_TRUE(before == now || left < dublons) << step << ": " << button << " gave more for nothing";
        before = now, dublons = left;
    }
    // Goes back at each look until no further window is open and the last show is over, so that
    // the sum below is one at rest.
    ASSERT_TRUE(game.Until([&] { return game.PressBack(), windows.OpenWindows() == 1 && !game.IsDeaf(); }, 20));
    const auto levels = game.Saver().GetAllBuildingLevels();
    // Guards against a run that pressed much and built nothing, which would pass all the sums
    // above without testing them.
    EXPECT_LT(1, levels.at("LandingZone") + levels.at("House"));
    game.Restart();
    EXPECT_EQ(before, Worth(game));
    EXPECT_EQ(levels, game.Saver().GetAllBuildingLevels());
}

TEST(Home, ShowsFollowEachOtherAndEndWithTheirPlace) {
    Home game;
    game.GoDown("Loc_Base");
    const auto pauses = game.Hear<ui::PauseSettings>();
    // Two levels are raised at once, without windows or payment, so that two shows have to wait
    // for each other.
    for (const char* each : {"House", "Bed"}) game.Get<worldmap::AddLevelBaseBuilding>().Fire(each);
    game.Seconds(5);
    EXPECT_TRUE(game.IsDeaf());
    EXPECT_TRUE(game.At(game.In("House", "1")).Active());
    EXPECT_TRUE(game.At(game.In("Bed", "0")).Active()) << "its show has just begun";
    // Leaving the yard ends the running show, and touches have to work again within a second.
    game.Get<world::RecallManager>().ReturnToRaft();
    EXPECT_TRUE(game.Until([&] { return !game.IsDeaf(); }, 1)) << "there is nothing to see any more";
    game.Seconds(1);
    // Both shows lie in a single pause: one true for the two of them, and a false as the last
    // word. A pause that was not taken back would leave the game standing still.
    EXPECT_EQ(1, std::ranges::count(*pauses, std::tuple(true)));
    EXPECT_EQ(std::tuple(false), pauses->back());
    game.WaitForRaft();
    game.GoDown("Loc_Base");
    // The bed's show was cut off, yet its level counts, and on the next visit it stands there
    // finished without another show.
    EXPECT_TRUE(game.At(game.In("Bed", "1")).Active());
    EXPECT_FALSE(game.IsDeaf());
    game.Use("Workbench1");  // it waits for him as it did before
    EXPECT_TRUE(game.Find("ModernLongUnlockPanel"));
}

TEST(Home, AHeapGivesAllOfItOnce) {
    Home game;
    game.GoDown("Loc_Base");
    game.StandBefore("Trash1");
    game.Screenshot("home-heap");
    const int logs = game.Has("Log");
    // The second tap comes 0.1 seconds after the first, while the heap is being cleared. The
    // bounds of 4 to 8 logs are for one heap, and a restart must neither take them away nor bring
    // the heap back.
    game.Press("UIControll/Interaction", 0.1);
    game.Press("UIControll/Interaction", 2.5);  // a second tap gives nothing
    EXPECT_EQ(-1, game.Level("Trash1"));
    const int found = game.Has("Log") - logs;
    EXPECT_LE(4, found);
    EXPECT_GE(8, found);
    game.Restart();
    EXPECT_EQ(-1, game.Level("Trash1"));
    EXPECT_EQ(logs + found, game.Has("Log"));
}

TEST(Home, AHeapKeepsWhatFindsNoRoom) {
    Home game;
    game.GoDown("Loc_Base");
    for (const char* item : {"Clay", "Bone", "Herb", "Scrap", "Rag"}) game.Give(item, 20);  // every pocket is full
    game.Use("Trash1");
    game.Seconds(2);
    // Logs fill up the pile that he had, to 20, and the rest finds no pocket. The heap stays at
    // level 0 and keeps that rest.
    EXPECT_EQ(20, game.Has("Log")) << "a few more found room";
    EXPECT_EQ(0, game.Level("Trash1"));
    const auto full = game.Everything();
    game.Use("Trash1");
    game.Seconds(2);
    // With nothing more that fits, a second try changes nothing at all in what he owns.
    EXPECT_EQ(full, game.Everything());

    game.Restart();
    // Three kinds go altogether and free their pockets; of scrap and rags ten remain. The restart
    // before this means that the rest of the heap has to come from the save.
    for (const char* item : {"Clay", "Bone", "Herb"}) game.Get<app::RemoveItem>().Fire(item, 20, "test");
    for (const char* item : {"Scrap", "Rag"}) game.Get<app::RemoveItem>().Fire(item, 10, "test");
    game.Use("Trash1");
    game.Seconds(2);
    EXPECT_EQ(-1, game.Level("Trash1"));
    // He had 20 logs and the heap still holds at most 4, so 20 to 24. Of the rags 20 - 10 = 10 are
    // left and 1 to 3 come in, hence 11 to 13.
    EXPECT_LE(20, game.Has("Log"));
    EXPECT_GE(24, game.Has("Log"));
    EXPECT_LE(11, game.Has("Rag"));
    EXPECT_GE(13, game.Has("Rag"));
}

TEST(Home, TheTowerShowsPlacesAndRises) {
    Home game;
    game.Mend("Watchtower");
    game.GoDown("Loc_Base");
    for (const auto& [item, count] : {std::pair("Plank", 20), {"CopperIngot", 8}, {"Rope", 8}}) game.Give(item, count);
    EXPECT_EQ(State::CanUpgrade, game.Offer("Watchtower"));
    game.Use("Watchtower");
    game.Screenshot("home-tower");
    const std::string list = "UpgradeWatchtowerLocationsList/List/Content";
    // A place in the list and the button for the next level lie in the same window. Choosing one
    // shows its panel and puts the other's away, which the checks on either side ask for.
    game.Press(list + "/Level/Recipes/2");
    EXPECT_TRUE(game.Find("WatchtowerLocationInfo"));
    EXPECT_FALSE(game.Find("BaseBuildingUpgradePanel"));
    game.Screenshot("home-tower-place");
    game.Finger(1).Tap(*game.At(list).Children().at(1)->Child("Next")->Child("Upgrade"));
    game.Seconds(0.5);
    EXPECT_FALSE(game.Find("WatchtowerLocationInfo"));
    game.Finger(1).Tap(game.At("BaseBuildingUpgradePanel/Next/Upgrade"));
    // The second finger presses in the same frame. One level and 20 - 20 = 0 planks show that it
    // was paid for and built once, and the window closes by itself for the show.
    game.Finger(2).Tap(game.At("BaseBuildingUpgradePanel/Next/Upgrade"));  // it rises once
    game.Seconds(1.5);
    EXPECT_EQ(2, game.Level("Watchtower"));
    EXPECT_EQ(0, game.Has("Plank"));
    EXPECT_FALSE(game.Find("BaseBuildingUpgrade"));
    game.Screenshot("home-tower-show");
    game.Seconds(4);
    game.Use("Watchtower");
    // He has nothing left to pay with. The press may offer him what is missing but must not raise
    // the tower, so it stays at 2.
    game.Press("BaseBuildingUpgradePanel/Next/Upgrade");  // what it lacks is offered
    EXPECT_EQ(2, game.Level("Watchtower"));

    game.Mend("Watchtower", 3);
    game.Restart();
    game.Use("Watchtower");
    game.Screenshot("home-tower-best");
    // At level 3 there is no next step, so that part of the panel is not shown.
    EXPECT_FALSE(game.IsOpen("BaseBuildingUpgradePanel/Next"));
}

TEST(Home, ItsWindowsFitTabletsAndRussian) {
    Home game;
    // 960 by 720 is four to three, narrower than the usual screen. Size and language are set
    // before any of the windows is opened, so they are laid out for both from the start.
    game.GetWorld().Get<engine::Window>().SetSize(960, 720);
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Mend("Watchtower");
    game.GoDown("Loc_Base");
    game.Use("Watchtower");
    game.Screenshot("home-tower-tablet");
    game.Press("UpgradeWatchtowerLocationsList/List/Content/Level/Recipes/2");
    game.Screenshot("home-place-tablet");
    game.Tap("BaseBuildingUpgrade/Main/Close");
    // He steps away from the tower, to the front of its place, before he goes to the next
    // building.
    game.Stand(game.At(game.In("Watchtower", "Use/Place")).GetTransform().PointToWorld({0, 1.2f, -6}), {});
    game.Use("LandingZone");
    game.Screenshot("home-landing-tablet");
    game.Press("BaseBuildingUpgradePanel/Next/Upgrade");
    game.Screenshot("home-missing-tablet");
    // He was given nothing here, so the press before brought up the window for what is missing.
    // Buying it has to raise the landing place as well, without a second press on the upgrade.
    game.Tap("SpeedUpPopup/Main/Buttons/Buy");
    EXPECT_EQ(2, game.Level("LandingZone"));
}

TEST(Home, ABetterLandingPlaceBringsFurniture) {
    Home game;
    game.GoDown("Loc_Base");
    // The bed can't be mended before the landing place is at level 2. The things for both are
    // given beforehand, so that it is the level that makes the difference.
    EXPECT_EQ(State::NoInteraction, game.Offer("Bed"));
    for (const auto& [item, count] : {std::pair("Stone", 20), {"Plank", 20}, {"Rope", 6}, {"Cloth", 3}})
        game.Give(item, count);
    game.Use("LandingZone");
    game.Screenshot("home-landing");
    // Six seconds let the show run out, since he can't be heard before that.
    game.Press("BaseBuildingUpgradePanel/Next/Upgrade", 6);
    EXPECT_EQ(2, game.Level("LandingZone"));
    EXPECT_EQ(State::CanRepair, game.Offer("Bed"));
    game.StandBefore("Bed");
    EXPECT_EQ("Bed", game.Get<worldmap::BaseBuildingEnterPlacesManager>().CurrentEnterPlace());
    game.Screenshot("home-bed-0");
    const auto isOutlined = [&] {
        return !!game.At(game.In("Bed", "Use/Marker")).Get<worldmap::BaseBuildingMarker>()->Outlined;
    };
    EXPECT_TRUE(isOutlined());
    game.Fill("Bed");
    game.Seconds(6);
    game.Screenshot("home-bed");
    // A mended bed has no window and no work, so its place offers nothing and the outline that led
    // him to it is gone.
    EXPECT_EQ(State::NoInteraction, game.Offer("Bed"));
    EXPECT_FALSE(isOutlined()) << "nothing can be done at it";
}

// He leans over the rubble as he mends it: then he stands before the door, not in the wall.
TEST(Home, NoBuildingRisesAroundHim) {
    Home game;
    game.GoDown("Loc_Base");
    const engine::Transform& house = game.At("OnFoot/Things/Yard/House").GetTransform();
    // He stands within the walls that are about to rise, half a step past the middle of the house.
    // The level is then raised by signal, without a window.
    game.Stand(house.PointToWorld({0, 1.2f, 0.5f}), house.PointToWorld({0, 1.2f, 3}));
    game.Get<worldmap::AddLevelBaseBuilding>().Fire("House");
    game.Seconds(6);
    game.Screenshot("home-door");
    // Seen from the house he has to be beyond 2 on the side of minus z, so he was moved out and
    // did not stay in the wall at z 0.5.
    EXPECT_GT(-2, house.PointToLocal(game.Player().Position()).z);

    // Nor are the tower's new braces in his face, who stood below it.
    const engine::Transform& tower = game.At("OnFoot/Things/Yard/Watchtower").GetTransform();
    game.Get<worldmap::RestoreBaseBuilding>().Fire("Watchtower");
    for (const int level : {1, 2, 3}) {
        // Put under the tower again for each level, because the last one has moved him out. Each
        // new set of braces has to do so, to beyond 2.5 before it.
        game.Stand(tower.PointToWorld({0.3f, 1.2f, -1.2f}), tower.PointToWorld({0, 1.2f, 3}));
        game.Get<worldmap::AddLevelBaseBuilding>().Fire("Watchtower");
        game.Seconds(6);
        game.Screenshot("home-tower-" + std::to_string(level));
        EXPECT_GT(-2.5f, tower.PointToLocal(game.Player().Position()).z) << level;
    }
}

TEST(Home, ATapOpensABuildingFromWhereEDoes) {
    Home game;
    game.GoDown("Loc_Base");
    const engine::Transform& house = game.At(game.In("House", "Use")).GetTransform();
    for (const float away : {9.f, 5.5f}) {
        game.Stand(house.PointToWorld({0, 1.2f, -away}), house.PointToWorld({0, 1.2f, 0}));
        // Noted before the tap, since an open window may change what is offered. The far place
        // comes first, so no window from it is open when he tries the near one.
        const bool isOffered = game.IsOpen("UIControll/Interaction/Aimed");
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(1);
        EXPECT_EQ(away < 6, isOffered);
        // The tap opens the lock exactly where the button would have been offered: not from 9, but
        // from 5.5. The 6 in the line above merely parts these two.
        EXPECT_EQ(isOffered, game.IsOpen("ModernLongUnlockPanel"));
    }
}

TEST(Home, EUsesTheBuildingThatHeLooksAt) {
    Home game;
    game.GoDown("Loc_Base");
    // True when the offer is to enter a building's place. The offer may be empty, so it is asked
    // for before its name.
    const auto uses = [&] {
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        return offered && offered->GetUid() == "EnterPlaceActivity";
    };
    for (const char* uid : {"House", "Workbench1", "Warehouse1", "Loom", "Watchtower", "Trash1", "Trash2"}) {
        const engine::Transform& building = game.At(game.In(uid, "Use")).GetTransform();
        int sides = 0;
        // He tries each building from four sides, 4.5 from its middle, and looks at it. Three of
        // the four must offer it; one may be blocked by something that stands there.
        for (const Vector3 side : {Vector3{0, 0, -1}, Vector3{0, 0, 1}, Vector3{-1, 0, 0}, Vector3{1, 0, 0}}) {
            game.Stand(building.PointToWorld(side * 4.5f + Vector3{0, 1.2f, 0}), building.PointToWorld({0, 0.5f, 0}));
            sides += uses();
        }
        EXPECT_LE(3, sides) << uid;
    }
    for (const char* uid : {"Workbench1", "Warehouse1", "Loom"}) {  // he has run on, right into the ruin
        const engine::Transform& building = game.At(game.In(uid, "Use")).GetTransform();
        // He stands in the middle of the ruin and looks out of it, 9 ahead. It has to be offered
        // all the same, since he can't have it under his eyes from there.
        game.Stand(building.PointToWorld({0, 1.2f, 0}), building.PointToWorld({0, 1.2f, 9}));
        EXPECT_TRUE(uses()) << uid;
    }
}

// He needs stones for the ruin before which he stands.
TEST(Home, WhoLooksAtAStoneBeforeARuinTakesIt) {
    Home game;
    game.GoDown("Loc_Base");
    game.StandBefore("Workbench1");
    auto stones = game.GetWorld().FindAll<loot::ResComponentMarker>();
    std::erase_if(stones, [](const auto* each) { return each->Uid != "Rubble"; });
    ASSERT_FALSE(stones.empty());
    // Taken once while he stands before the ruin, so both distances are measured from the same
    // place, and he does not leave the building's ground.
    const Vector3 eyes = game.GetWorld().Find<actions::Movement>()->Position();
    const Vector3 ahead = game.GetWorld().Find<actions::Movement>()->GetTransform().Forward();
    for (const float away : {4.f, 1.5f}) {
        // One part ahead and two to the side, about 63 degrees off his first look. After
        // Normalized the distance is the one given by away, and -1.2 brings the stone from his
        // eyes to the ground.
        const Vector3 aside = ahead + engine::Cross(engine::Vector3::Up(), ahead) * 2;
        stones[0]->GetTransform().SetPosition(eyes + aside.Normalized() * away + Vector3{0, -1.2f, 0});
        game.Stand(eyes, stones[0]->GetTransform().Position());
        // The building's place still holds him, so the offer is decided by the look at the stone
        // and not by his having left.
        ASSERT_EQ("Workbench1", game.Get<worldmap::BaseBuildingEnterPlacesManager>().CurrentEnterPlace());
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        EXPECT_NE("EnterPlaceActivity", offered ? offered->GetUid() : "") << away;
    }
    const int before = game.Has("Stone");
    // The last distance was 1.5, so the stone is within reach. Here it is the key and not a touch,
    // and it must not open the lock of the ruin.
    game.PressKey("E"), game.Seconds(1.5);
    EXPECT_LT(before, game.Has("Stone"));
    EXPECT_FALSE(game.Find("ModernLongUnlockPanel"));
}

TEST(Home, TheGateKeepsItsWoundsAndOpensTheFarYard) {
    const auto visit = [](Home& game) {
        // The row for the gate is added before he goes down, since the enemy is made from it. It
        // has to be added in each game, as the table is built anew after a start.
        game.Get<creatures::EnemyModels>().GetAll().push_back(
            {"GateEnemy1", {{.PlayerLevelMax = 100, .MaxHP = 200, .Prefab = "AirdropBox"}}});
        auto dealt = game.Hear<actions::PlayerDoesDamage>();
        game.Seconds(1.5);
        game.GoDown("Loc_Base");
        return dealt;
    };
    const auto tell = [](Home& game, const char* key, double value) {
        game.Get<app::StatisticsAdd>().Fire(key, value);
    };
    Home game;
    // The first visit finds no saved wounds, so no damage is dealt at the gate.
    EXPECT_TRUE(visit(game)->empty());
    tell(game, "create.gate.enemy", 1);
    EXPECT_EQ(1u, game.At("Enemies").ChildCount());
    // The wound is told as a statistic and saved that way. After the kill the gate is made whole
    // again and then dealt those 50 in one piece, which the next visit hears.
    tell(game, "hit.gate.enemy", 50);
    game.Frames(2);
    game.Kill(), game.Start();
    const auto dealt = visit(game);
    ASSERT_EQ(1u, dealt->size());
    EXPECT_EQ(50, std::get<1>(dealt->front()));
    EXPECT_TRUE(game.Find("OnFoot/Things/Yard/Fence"));

    tell(game, "destroy.gate.enemy", 1);
    // With the gate gone he can stand beyond the fence, and the heap there can be used.
    game.Stand({0, 1.4f, 14}, {0, 1.5f, 26});
    game.Screenshot("home-far-yard");
    EXPECT_EQ(0, game.Level("Trash4"));
    EXPECT_EQ(State::Trash, game.Offer("Trash4"));
    // The gate was destroyed before, so this must not bring it back. The restart shows that the
    // fence stays away in the save too.
    tell(game, "create.gate.enemy", 1);  // there is no second gate
    game.Restart();
    EXPECT_FALSE(game.IsOpen("OnFoot/Things/Yard/Fence"));
}

TEST(Home, SatellitesHangAtTheBowAndGrowAgain) {
    // This game lives for this one line and is gone before Home starts, so the two do not run side
    // by side.
    EXPECT_FALSE(RaftPlay({.Scene = "Game"}).IsOpen("Raft/Home/Pieces/Satellites")) << "the story gives them";
    Home game;
    auto& player = game.Player();
    // Puts him 1.6 before the node, looking a little above it, and gives the node back. It asks
    // for the player again at each call, so it can also be used after the restart.
    const auto see = [&](const char* node) -> engine::SceneObject& {
        engine::SceneObject& found = game.At(std::string("Raft/Home/Pieces/Satellites/") + node);
        const Vector3 at = found.GetTransform().Position();
        game.Player().SetPosition(at + Vector3{0, 1.2f, -1.6f});
        game.Player().ForceRotateTo(at + Vector3::Up() * 0.4f);
        game.Seconds(0.5);
        return found;
    };
    player.SetLocalPosition({0, 1.2f, 0.5f});
    player.ForceRotateTo(game.At("Raft").GetTransform().PointToWorld({0, 0, 6}));
    game.Seconds(0.5);
    game.Screenshot("home-satellites");
    // A blow brings either a log or brushwood, so the two are counted together and the sum has to
    // grow by one.
    const int before = game.Has("Log") + game.Has("Brushwood");
    EXPECT_EQ(4, see("Drift1").Get<loot::ResComponentMarker>()->BlowCount);
    game.Press("UIControll/Interaction", 1.5);
    EXPECT_EQ(before + 1, game.Has("Log") + game.Has("Brushwood"));
    game.Kill(), game.Start(), game.Frames(1);
    game.Seconds(1.5);
    // One blow of the four was used before the kill, and 4 - 1 = 3 are left after it, so the save
    // keeps the count.
    EXPECT_EQ(3, see("Drift1").Get<loot::ResComponentMarker>()->BlowCount);
    // Time passes while he is still on the raft; the node must be back at 4 when he returns to it.
    game.MoveDate(11 * 60);
    // A copy of the place, because he leaves the raft in the next line. He then stands right under
    // that spot at the height of his eyes.
    const Vector3 above = game.At("Raft/Home/Pieces/Satellites/Drift1").GetTransform().Position();
    game.GoDown("Loc_Base");
    game.Stand({above.x, 1.2f, above.z}, {above.x, 3, -100});
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("UIControll/Interaction")) << "they are out of reach from below";
    game.Get<world::RecallManager>().ReturnToRaft();
    ASSERT_TRUE(game.Until([&] { return game.Find("Raft/Home/Pieces/Satellites/Drift1"); }, 5));
    EXPECT_EQ(4, game.At("Raft/Home/Pieces/Satellites/Drift1").Get<loot::ResComponentMarker>()->BlowCount);
}

TEST(Home, MendedItIsAPlaceToComeBackTo) {
    Home game;
    for (const auto& [uid, level] : game.Saver().GetAllBuildingLevels()) game.Mend(uid);
    game.GoDown("Loc_Base");
    game.Screenshot("home-mended");
    // Higher levels for a few, on top of the first for all that the saver knows. The restart after
    // it makes the yard show them.
    for (const auto& [uid, level] :
         {std::pair("Watchtower", 3), {"LandingZone", 3}, {"Workbench1", 3}, {"Grill", 2}, {"Smelter", 2}})
        game.Mend(uid, level);
    game.Restart();
    app::PlayerJson night;
    // A day and 21.5 hours, in minutes: (24 + 21.5) * 60 = 2730, half past nine in the evening of
    // the second day.
    night.CurrentWorldTime = (24 + 21.5f) * 60;
    game.Get<world::WorldTimeManager>().SetTime(night);
    game.Seconds(7);
    game.Screenshot("home-night");

    game.Kill(), game.Start();
    game.Seconds(1.5);
    game.Get<world::RecallManager>().ReturnToRaft();
    // He goes to another zone and comes back, so that the yard is built anew as it is seen from
    // the raft and not left over from his visit.
    game.Get<world::EnterZone>().Fire("", "Loc_Start", false);
    game.Seconds(2);
    game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Base", false);
    // From the raft it looks as he left it.
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("FromRaft/Below/Yard/House/1"); }, 5));
    // Seen from above the yard is another part of the scene than on foot, and the two must not be
    // there together.
    EXPECT_FALSE(game.IsOpen("OnFoot"));
    game.WaitForRaft();
    // The raft is brought down and in front of the yard for the picture, and he is then set to its
    // edge to look down.
    game.GetWorld().Find<world::FlyView>()->SetPosition({0, 22, -38});  // lower, and before it
    auto& player = game.Player();
    player.SetLocalPosition({-1.5f, 5, 2.4f});
    player.ForceRotateTo({0, 0, 0});
    game.Seconds(0.5);
    game.Screenshot("home-above");
}

TEST(Home, TheWreckOfTheFirstPlaceIsMended) {
    Home game;
    game.GoDown("Loc_Start");
    const engine::SceneObject& wreck = game.At("OnFoot/Things/DestroyedRaft");
    // Both points are taken from the wreck's own position once, so he looks at the same spot
    // before and after it is mended.
    const Vector3 before = wreck.GetTransform().PointToWorld({4, 2, -9}), at = wreck.GetTransform().Position();
    game.Stand(before, at);
    game.Screenshot("home-wreck");
    // The place is opened for repair directly, without the quests that would lead to it. The
    // statistic below then stands for the repair itself and starts the show.
    game.Get<worldmap::StartLocationManager>().SetPlaceState(State::CanRepair);
    game.Seconds(0.5);
    game.Screenshot("home-wreck-open");
    game.Get<app::StatisticsHappened>().Fire("repair.raft.DestroyedRaft", 1);
    game.Seconds(1.5);
    game.Screenshot("home-wreck-show");
    game.Seconds(5);
    EXPECT_TRUE(wreck.Child("1")->Active());
    EXPECT_FALSE(game.IsDeaf());
    game.Stand(wreck.GetTransform().PointToWorld({5, 2, -15}), at + Vector3::Up() * 5);
    game.Screenshot("home-wreck-mended");
    game.Kill(), game.Start(), game.Seconds(1.5);
    game.GoDown("Loc_Start");
    // After the kill the mended raft has to stand there at once. It is looked up by its path
    // again, since the wreck found above belonged to the former game.
    EXPECT_TRUE(game.At("OnFoot/Things/DestroyedRaft/1").Active());
}
