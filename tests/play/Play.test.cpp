// What tests of the game rely on: a fault of the game is a fault of the test.

#include "tests/support/Play.h"

#include "engine/core/Text.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"

#include <SDL.h>
#include <gtest/gtest-spi.h>

using namespace engine;

TEST(Play, AnExceptionOfTheGameFailsTheTestUnlessItWasExpected) {
    Play game({.Scene = "Drift"});
    // The listener throws only on the way into the pause, so resuming after a fold adds no second
    // exception.
    game.GetOutside().GetApp().Paused.Listen(&game, [](bool paused) {
        if (paused) throw std::runtime_error("the mast is broken");
    });
    // The macro takes the failure raised inside it and itself fails unless there is exactly one
    // with this text, so the exception must surface during Fold.
    EXPECT_NONFATAL_FAILURE(game.Fold(1), "the mast is broken");
    // A part of the message is enough. The same exception then leaves the test passing, but must
    // still reach the log.
    game.Expect("the mast");
    game.Fold(1);
    EXPECT_TRUE(game.Logged("the mast is broken"));
}

TEST(Play, TheDateMovesAloneAndGoesOnOverAStart) {
    Play game({.Scene = "Drift"});
    const Clock* clock = &game.GetWorld().GetClock();
    const auto date = clock->LocalTicks();
    game.MoveDate(-3600);
    EXPECT_EQ(date - 3600 * Clock::TicksPerSecond, clock->LocalTicks());
    EXPECT_EQ(0, clock->Game());
    game.Quit();
    game.Start();
    // The clock is fetched again from the world, since the pointer above was taken before Quit.
    EXPECT_EQ(date - 3600 * Clock::TicksPerSecond, game.GetWorld().GetClock().LocalTicks());
}

TEST(Play, TheSameSeedAndTouchesGiveTheSameGame) {
    auto run = [](std::uint64_t seed) {
        Play game({.Scene = "Game", .Seed = seed});
        std::string story;
        auto& seeker = game.GetWorld().Make("Seeker").Add<PathSeeker>();  // waits for threads
        // The frame in which the path arrives goes into the story, so an answer that comes a frame
        // earlier or later in the second run breaks the equality.
        seeker.Request({}, {},
                       {&game, [&](const Path&) { story += Format("{0}\n", seeker.GetWorld().GetClock().Frame()); }});
        game.Seconds(2.5);
        // The three drags differ only sideways: -60, 0 and 60 across, each with 50 along the other
        // axis.
        for (const float side : {-1.f, 0.f, 1.f}) {
            auto thumb = game.Finger();
            thumb.Down(Vector2{200, 200});
            game.Frames(1);
            thumb.MoveBy({60 * side, 50});
            game.Seconds(2);
            thumb.Up();
            for (Transform* each : game.GetWorld().FindAll<Transform>(Inactive::Include)) {
                const Vector3 at = each->Position();
                story += each->Object().Path() + Format(" {0}: {1} {2} {3}\n", each->Object().Id(), at.x, at.y, at.z);
            }
        }
        for (const LogMessage& message : game.Log()) story += message.Text + "\n";
        return story;
    };
    const std::string first = run(7), again = run(7);
    // If one story is merely the start of the other, this is the length of the shorter, so both
    // substr calls below stay in range.
    const std::ptrdiff_t from = std::ranges::mismatch(first, again).in1 - first.begin();
    // Shows 300 characters from 100 before the first difference: a mismatch at 250 prints from
    // 150, one at 40 from 0.
    EXPECT_TRUE(first == again) << first.substr(std::max<std::ptrdiff_t>(from - 100, 0), 300)
                                << "\n--- and again: ---\n"
                                << again.substr(std::max<std::ptrdiff_t>(from - 100, 0), 300);
    // Without this, a game that ignores its seed would pass too.
    EXPECT_FALSE(first == run(8));
}

TEST(Play, AFoldedWindowLosesItsFocusFirstWhateverTheSystemTellsFirst) {
    Play game({.Scene = "Drift"});
    game.GetWorld().Get<Window>().Open();
    game.Frames(1);
    std::string told;
    game.Get<App>().Paused.Listen(&game, [&](bool paused) { told += paused ? "paused " : "resumed "; });
    game.Get<App>().Focused.Listen(&game, [&](bool focused) { told += focused ? "focused " : "unfocused "; });
    for (const auto kind : {SDL_WINDOWEVENT_MINIMIZED, SDL_WINDOWEVENT_FOCUS_LOST, SDL_WINDOWEVENT_RESTORED,
                            SDL_WINDOWEVENT_FOCUS_GAINED}) {
        SDL_Event event{};
        event.type = SDL_WINDOWEVENT;
        event.window.event = kind;
        SDL_PushEvent(&event);
        // A frame after each event keeps the four from being handled as one batch.
        game.Frames(1);
    }
    // The minimizing comes before the focus loss, yet "unfocused" must be told first, and only
    // once.
    EXPECT_EQ("unfocused paused resumed focused ", told);
}
