// What nobody has asked for waits until he has time for it.

#include "engine/input/Keys.h"
#include "engine/physics/Layers.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/npc/dialogs/ModernDialogSmallWindowManager.h"
#include "game/npc/notes/NotesAddSignal.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/levels/LevelUp.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <functional>

namespace offers {
// Plays whole scenes to pin down when a window put into the WindowsOpenSequencer may open: not
// while the player is busy, but within a few seconds of his becoming idle. The tests bring him
// down into the scene, start some activity through keys, touches or fired signals, queue the daily
// rewards window and watch the count of open windows. Waits come in pairs, one that must run out
// with nothing open and one in which the window must appear, so both too early and too late fail.
// Bleeding and a note that he takes himself are the exceptions that mustn't be held back.
class DailyRewardsWindowManager;
}

TEST(QuietMoment, IsWhatAWindowWaitsForThatOpensByItself) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Hold("BigAxe");
    game.Seconds(1);
    auto& keys = game.GetWorld().Get<engine::Keys>();
    auto& windows = game.Get<ui::WindowsController>();
    auto& story = game.Get<npc::ModernDialogSmallWindowManager>();
    auto& level = game.Get<player::LevelUp>();
    engine::Finger thumb = game.Finger();
    const auto comeToACrate = [&] {
        engine::SceneObject& crate = game.GetWorld().Make("Crate");
        crate.GetTransform().SetPosition(game.Player().GetTransform().PointToWorld({0, 0, 1}));
        engine::Shape::Get("Props/Chest")->PutOn(crate);
        crate.SetLayerBelow(engine::Layers::Number("DropContainer"));
        crate.Add<loot::DropContainerComponent>();
    };
    // Rows run in order within one game, and their lambdas capture the locals above by reference,
    // so an activity that end() leaves running would spill into the next row.
    const struct {
        const char* what;
        std::function<void()> begin, end;
        double breath;  // seconds that he has for himself afterwards, at least
    } rows[] = {
        {"he has come to a crate", comeToACrate, [] {}, 0.5},
        {"he runs", [&] { keys.Press("W"); }, [&] { keys.Release("W"); }, 0.5},
        {"he strikes on", [&] { thumb.Down(game.At("UIControll/Action")); }, [&] { thumb.Up(); }, 0.5},
        {"he is struck", [&] { game.Get<app::Damage>().Fire(true, "Wolf", 1); }, [] {}, 2.5},
        {"he has turned back time", [&] { game.Get<app::Risen>().Fire(); }, [] {}, 7.5},
        {"he hears last words", [&] { game.Get<app::StatisticsAdd>().Fire("enemy.dead.Karsk", 1); },
         [&] { EXPECT_TRUE(game.Until([&] { return !story.IsSpeaking(); }, 15)); }, 0},
        {"he reads what a new level brings", [&] { level.Show(2), game.Until([&] { return level.IsAnimate(); }, 5); },
         [&] { EXPECT_TRUE(game.Until([&] { return !level.IsAnimate(); }, 15)); }, 0}};
    for (const auto& [what, begin, end, breath] : rows) {
        SCOPED_TRACE(what);
        // One open window counts as normal play; the queued one makes it two.
        const auto isOpen = [&] { return windows.OpenWindows() > 1; };
        begin();
        game.Frames(2);
        game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
        EXPECT_FALSE(game.Until(isOpen, 2));
        end();
        // Bounds the opening from both sides: with a breath of 2.5 the window must stay shut for
        // 2.5 seconds after end() and then open within the next 5. Where end() is empty, the 2
        // seconds waited above come on top, so a blow holds it back for about 4.5.
        EXPECT_FALSE(game.Until(isOpen, breath));
        EXPECT_TRUE(game.Until(isOpen, 5));
        game.Seconds(0.5);
        // Closes the window again, or the next row would find the count above one from the start.
        game.PressBack();
        game.Seconds(1);
    }
}

TEST(QuietMoment, ComesToWhoeverStillBleeds) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Seconds(1);
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
    const auto isOpenAsHeBleeds = [&] {
        // Fires anew at each check, so there is no pause in the bleeding that the window could
        // slip into. Unlike the wolf's blow above, the first argument is false.
        game.Get<app::Damage>().Fire(false, "Bleeding", 1);
        return game.Get<ui::WindowsController>().OpenWindows() > 1;
    };
    EXPECT_TRUE(game.Until(isOpenAsHeBleeds, 1));
}

TEST(QuietMoment, IsNoneWhileHeTakesAim) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Seconds(6);
    auto& windows = game.Get<ui::WindowsController>();
    const auto isOpen = [&] { return windows.OpenWindows() > 1; };
    engine::Finger thumb = game.Finger();
    float side = 4;
    // The sign flips with each check, giving -4, 4, -4 and so on: the thumb never rests, yet stays
    // near where it went down.
    const auto isOpenAsHeTurns = [&] { return thumb.MoveBy({side = -side, 0}), isOpen(); };
    thumb.Down(game.At("UIControll/Look"));
    // The result is dropped on purpose: this just gets the turning under way before the window is
    // queued.
    game.Until(isOpenAsHeTurns, 0.2);
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
    EXPECT_FALSE(game.Until(isOpenAsHeTurns, 4));
    thumb.Up();
    EXPECT_TRUE(game.Until(isOpen, 5));
}

// The key that he jumps with answers windows, too.
TEST(QuietMoment, IsNoneWhileHeHopsOnTheSpot) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Seconds(6);
    game.PressKey("Space");
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
    const auto isOpen = [&] { return game.Get<ui::WindowsController>().OpenWindows() > 1; };
    // The key is pressed after each wait, so the five waits make 4 seconds of hopping, and the
    // last press falls right before the final wait for the window.
    for (int hops = 0; hops < 5; ++hops, game.PressKey("Space")) EXPECT_FALSE(game.Until(isOpen, 0.8));
    EXPECT_TRUE(game.Until(isOpen, 5));
}

// A slow device needs seconds to show him where he has arrived: he hasn't seen it yet, and Mara hasn't begun to speak.
TEST(QuietMoment, IsLongerThanOneFrame) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.PressKey("W");
    game.Frames(5);
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
    const auto isOpen = [&] { return game.Get<ui::WindowsController>().OpenWindows() > 1; };
    // One single frame of three seconds: that much time on the clock mustn't pass for quiet when
    // he has had just one frame of it.
    game.Frame(3);
    EXPECT_FALSE(isOpen());
    EXPECT_TRUE(game.Until(isOpen, 5));
}

TEST(QuietMoment, IsNotNeededForANoteThatHeTakes) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Seconds(1);
    // The key is never released, so he runs throughout and the queued window has no quiet moment
    // to open in.
    game.GetWorld().Get<engine::Keys>().Press("W");
    game.Frames(2);
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<offers::DailyRewardsWindowManager>();
    game.Get<npc::NotesAddSignal>().Fire("Note_Sluice", false);
    // Asks for the window by name, since a count couldn't tell the note from the queued rewards.
    const auto isOpen = [&] { return game.IsOpen("NotesWindow"); };
    EXPECT_FALSE(game.Until(isOpen, 2)) << "it was given to him";
    // With true the note must open within a second, although he still runs; with false it had to
    // wait like the rest.
    game.Get<npc::NotesAddSignal>().Fire("Note_Wells", true);
    EXPECT_TRUE(game.Until(isOpen, 1));
}
