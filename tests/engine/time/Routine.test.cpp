/*
 * Checks coroutines that run inside the frame loop, and plain calls put off to a later frame.
 * Start runs a routine at once up to its first wait; from there the world's frames resume it until
 * it ends, throws, is cancelled or loses its owner. The second fixture gives Later callbacks with
 * a delay or a period, which are tied to the life of one or two owners in the same way.
 */
#include "engine/time/Routine.h"

#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <stdexcept>

using namespace engine;

namespace {

struct Door : Component {
    std::string told;

    Routine Swing(int frames) {
        for (; frames > 0; --frames) co_await NextFrame();
        told += "swung ";
    }
    // Nested(3) stacks four of these on one Swing(1). Only the innermost waits, so the whole stack
    // has to unwind in the one frame in which Swing ends.
    Routine Nested(int depth) {
        if (depth > 0)
            co_await Nested(depth - 1);
        else
            co_await Swing(1);
    }
    Routine Jam() {
        co_await NextFrame();
        throw std::runtime_error("jammed");
    }
    Routine Force() {
        try {
            co_await Jam();
        } catch (const std::runtime_error& error) {
            told += error.what();
        }
    }
    Routine Count() {
        for (;;) {
            co_await FrameEnd();
            told += ".";
        }
    }
    Routine Hand() {
        co_yield 7;
        co_await Swing(1);
        co_yield std::string("done");
    }
};

struct Routines : testing::Test {
    TestWorld world;
    SceneObject& object = world->Make("door");
    Door& door = object.Add<Door>();
    // Qualified, because inside the fixture the plain name means the fixture itself.
    engine::Routines& routines = world->Get<engine::Routines>();
};

TEST_F(Routines, RunAtOnceAndGoOnInTheFrameInWhichTheInnerEnds) {
    // Start gets the lambda, not a routine made from it: a coroutine lambda reads its captures
    // from the closure object, which therefore has to outlive the waits.
    const Handle handle = routines.Start(&door, [this]() -> Routine {
        door.told += "begun ";
        co_await door.Nested(3);
        door.told += "open ";
        co_await door.Swing(0);  // ends without a wait
        door.told += "shut";
    });
    EXPECT_EQ("begun ", door.told);
    world.Frame();
    EXPECT_EQ("begun swung open swung shut", door.told);
    EXPECT_FALSE(handle.Alive());
    handle.Cancel();
}

TEST_F(Routines, WaitForTimeStepsConditionsAndOthers) {
    bool free = false;
    int steps = 0;
    routines.Start(&door, [&]() -> Routine {
        co_await Seconds(1);
        door.told += "second ";
        co_await Until([&] { return free; });
        door.told += "free ";
        const Handle other = routines.Start(&door, door.Swing(2));
        co_await other;
        door.told += "other";
    });
    routines.Start(&door, [&]() -> Routine {
        for (;;) {
            co_await NextStep();
            ++steps;
        }
    });
    world.Seconds(0.9);
    EXPECT_EQ("", door.told);
    world.Seconds(0.2);
    EXPECT_EQ("second ", door.told);
    EXPECT_NEAR(1.1 / Clock::Step, steps, 1);
    free = true;
    // The first frame sees the condition met and starts Swing(2), which then waits for the second
    // and the third; the waiting routine must not need a fourth.
    world.Frames(3);  // it goes on in the frame in which the other ends
    EXPECT_EQ("second free swung other", door.told);
}

TEST_F(Routines, WaitAgainForTheNextFramesEnd) {
    routines.Start(&door, door.Count());
    world.Frames(3);
    EXPECT_EQ("...", door.told);
}

TEST_F(Routines, EndWithTheirObjectButNotWithTheirComponentsSwitch) {
    routines.Start(&door, door.Count());
    door.SetEnabled(false);
    world.Frame();
    object.SetActive(false);
    // Switching the object off ends the routine for good, and switching it on again doesn't revive
    // it, so the second frame adds no dot. Disabling the component alone, as above, let the first
    // dot through.
    object.SetActive(true);
    world.Frame();
    EXPECT_EQ(".", door.told);

    object.SetActive(false);
    EXPECT_FALSE(routines.Start(&door, door.Count()).Alive());
    EXPECT_FALSE(routines.Start(&object, door.Count()).Alive());
    object.SetActive(true);
    // Deactivated by its own routine, which ends there.
    routines.Start(&door, [&]() -> Routine {
        co_await NextFrame();
        object.SetActive(false);
        co_await NextFrame();
        door.told += "never";
    });
    world.Frames(3);
    EXPECT_EQ(".", door.told);
}

TEST_F(Routines, LetGoOfTheirLocalsBeforeTheirComponentGoes) {
    // Its destructor reads the component, so it can only note the text if the routine's locals are
    // destroyed while that component still exists.
    struct Latch {
        Door& door;
        std::string& heard;
        ~Latch() { heard = door.told; }
    };
    Door& gate = object.Add<Door>();
    std::string heard;
    gate.told = "still there";
    routines.Start(&gate, [&]() -> Routine {
        const Latch latch{gate, heard};
        for (;;) co_await NextFrame();
    });
    gate.Destroy();
    world.Frame();
    EXPECT_EQ("still there", heard);
}

TEST_F(Routines, PassExceptionsToWhoWaits) {
    std::string logged;
    Logged().Listen(&door, [&](const LogMessage& message) { logged += message.Text; });
    routines.Start(&door, door.Force());
    world.Frame();
    EXPECT_EQ("jammed", door.told);
    EXPECT_EQ("", logged);
    routines.Start(&door, door.Jam());
    world.Frame();
    EXPECT_EQ("routine of Door: jammed", logged);
    logged.clear();
    // The return type is spelled out because a body that only throws would be deduced as void.
    // Three frames but one message: the failed condition ends the routine instead of being asked
    // again.
    routines.Start(&door, [&]() -> Routine { co_await Until([]() -> bool { throw std::runtime_error("stuck"); }); });
    world.Frames(3);
    EXPECT_EQ("routine: stuck", logged);
}

TEST_F(Routines, StepByHand) {
    Routine hand = door.Hand();
    EXPECT_EQ("Door", hand.Owner().Name());
    // Step returns true while the routine has stopped at a yield or a wait, and false once it has
    // ended. Stepping the outer one doesn't drive the inner: after the stop at Swing the test
    // steps Inner itself, once to its wait and once to its end, before the outer can go on.
    EXPECT_TRUE(hand.Step());
    EXPECT_EQ(7, std::any_cast<int>(hand.Value()));
    EXPECT_TRUE(hand.Step());
    ASSERT_NE(nullptr, hand.Inner());
    EXPECT_TRUE(hand.Inner()->Step());
    EXPECT_FALSE(hand.Inner()->Step());
    EXPECT_TRUE(hand.Step());
    EXPECT_EQ("done", std::any_cast<std::string>(hand.Value()));
    EXPECT_FALSE(hand.Step());
    EXPECT_TRUE(hand.Done());

    Routine jam = door.Jam();
    jam.Step();
    EXPECT_THROW(jam.Step(), std::runtime_error);
}

struct Delayed : testing::Test {
    TestWorld world;
    Later& later = world->Get<Later>();
    Door door;
    std::string told;
    auto Tell(std::string what) {
        return [this, what] { told += what; };
    }
};

TEST_F(Delayed, CallsRunByDueTimeThenInTheOrderOfTheirMaking) {
    later.In(&door, 0.5, Tell("c"));
    later.In(&door, 0.2, Tell("a"));
    later.In(&door, 0.2, Tell("b"));
    later.In(&door, 0.3, Tell("-")).Cancel();
    later.In(&door, 0, [&] {
        told += "0";
        later.In(&door, 0, Tell("1"));  // never inside the call that makes it, nor in its frame
        later.In(&door, 0, Tell("r"), Timing::Real);
        EXPECT_EQ("0", told);
    });
    world.Frame();
    EXPECT_EQ("0", told);
    world.Frame(0.3);
    // The real-time call comes last although it was due before a and b: in one frame the game-time
    // calls go first, sorted by due time among themselves.
    EXPECT_EQ("01abr", told);
    world.Seconds(1);
    EXPECT_EQ("01abrc", told);
}

TEST_F(Delayed, RepeatsCallAtMostOnceAPeriodAndOnlyInFrames) {
    int steady = 0, each = 0, real = 0;
    // The lambda may use the handle it is assigned to, since the first call comes in a later
    // frame, when the assignment is done.
    Handle handle = later.Every(&door, 0.1, 0.1, [&] {
        if (++steady == 5) handle.Cancel();
    });
    later.Every(&door, 0, 0, [&] { ++each; });
    later.Every(
        &door, 1, 1, [&] { ++real; }, Timing::Real);
    // Both 0.1 and 0.2 s fall into this frame, yet it makes one call; missed periods aren't made
    // up for. The next frame reaches 0.31 s and so the third period.
    world.Frame(0.25);
    EXPECT_EQ(1, steady);
    world.Frame(0.06);  // the third period's
    EXPECT_EQ(2, steady);
    world.Frames(60);
    EXPECT_EQ(5, steady);
    EXPECT_EQ(62, each);
    world.GetClock().SetScale(0);
    world.Seconds(2);
    EXPECT_EQ(3, real);
}

TEST_F(Delayed, CallsEndWithTheirOwnerOrTheSecondOneTheyAreBoundTo) {
    auto first = std::make_unique<Door>(), second = std::make_unique<Door>();
    later.In(first.get(), 0.1, Tell("first"));
    later.In(&door, 0.1, Tell("second")).With(second.get());
    later.In(&door, 0.1, Tell("both")).With(&door);
    first.reset();
    second.reset();
    world.Seconds(0.2);
    EXPECT_EQ("both", told);
}

}  // namespace
