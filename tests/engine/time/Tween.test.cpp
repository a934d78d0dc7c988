/*
 * Checks tweens, which move a property of an object towards a goal over time, alone or as parts of
 * a sequence. A call on Tweens gives a handle on which ease, delay, loops and callbacks are set;
 * the world's frames then advance it. Most checks compare a position or a scale at a known moment,
 * with told collecting the callbacks in the order they came.
 */
#include "engine/time/Tween.h"

#include "engine/gui/Rectangle.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Gliding : testing::Test {
    TestWorld world;
    Tweens& tweens = world->Get<Tweens>();
    SceneObject& object = world->Make("box");
    Transform& box = object.GetTransform();
    std::string told;
    float X() const { return box.LocalPosition().x; }
    Callback<> Tell(std::string what) {
        return Callback<>(&object, [this, what] { told += what; });
    }
    // A quarter is exact in binary, so the countdown reaches zero without a rest and many
    // positions can be compared for equality.
    void Seconds(double seconds) {  // exact quarters
        for (; seconds > 0; seconds -= 0.25) world.Frame(0.25);
    }
};

TEST_F(Gliding, ReadsItsStartAfterTheDelayAndEndsExactly) {
    object.SetActive(false);  // that doesn't matter
    Tween tween = tweens.MoveLocal(box, {10, 0, 0}, 1).SetEase(Ease::Linear).SetDelay(0.25f).OnEnd(Tell("end"));
    box.SetLocalPosition({2, 0, 0});
    Seconds(0.25);
    EXPECT_EQ(2, X());
    Seconds(0.5);
    // After 0.75 s, less the delay, half of the way is done: from 2 to 10 that is 6. Had the start
    // been read when the tween was made, it would be 5.
    EXPECT_FLOAT_EQ(6, X());
    EXPECT_TRUE(tween.Playing());
    Seconds(0.5);
    EXPECT_EQ(10, X());
    EXPECT_EQ("end", told);
    EXPECT_FALSE(tween.Alive());
}

TEST_F(Gliding, EasesRunFromZeroToOne) {
    for (const Ease ease : MembersOf<Ease>()) {
        if (ease == Ease::Flash) continue;
        EXPECT_NEAR(0, Eased(ease, 0), 2e-3) << ToText(ease);
        EXPECT_NEAR(1, Eased(ease, 1), 2e-3) << ToText(ease);
        // InOut has to be tested before In, as its name starts with In too. Those curves pass the
        // middle at half time, whereas the others lie below it for In and above it for Out.
        const bool both = ToText(ease).starts_with("InOut") || ease == Ease::Linear;
        if (both)
            EXPECT_NEAR(0.5, Eased(ease, 0.5f), 1e-6) << ToText(ease);
        else
            EXPECT_EQ(ToText(ease).starts_with("In"), Eased(ease, 0.5f) < 0.5f) << ToText(ease);
    }
    EXPECT_FLOAT_EQ(1, Eased(Ease::Flash, 0.5f, 2));
    EXPECT_FLOAT_EQ(0, Eased(Ease::Flash, 1, 2));
    EXPECT_GT(Eased(Ease::OutBack, 0.8f, 3), Eased(Ease::OutBack, 0.8f));
}

TEST_F(Gliding, TheLaterOfTwoWinsAndAnEndlessOneComesBack) {
    Tween pulse = tweens.Scale(box, 3, 1).SetEase(Ease::Linear).SetLoops(-1, Loop::ToAndFro);
    Seconds(0.5);
    EXPECT_FLOAT_EQ(2, box.LocalScale().x);
    tweens.Scale(box, 9, 4).OnEnd(Tell("long"));
    tweens.Scale(box, 5, 0.5f);
    Seconds(0.5);
    // The short tween was made last and wins over both others. The pulse runs on unseen, is at 3
    // now and on its way back at 2 half a second later, when it shows again. The one towards 9
    // doesn't come back.
    EXPECT_FLOAT_EQ(5, box.LocalScale().x);
    EXPECT_TRUE(pulse.Playing());
    Seconds(0.5);
    EXPECT_FLOAT_EQ(2, box.LocalScale().x);
    tweens.Kill(&box);
    Seconds(4);
    EXPECT_EQ("", told);
    EXPECT_FLOAT_EQ(2, box.LocalScale().x);
}

TEST_F(Gliding, APropertyIsTheSameWhateverClassItsObjectIsNamedAs) {
    Rectangle& rectangle = object.Add<Rectangle>();
    // The template argument differs from the one deduced below. If the property were told apart by
    // class, this tween would go on beside the later one and leave the scale at 5 instead of 2.
    tweens.Scale<Transform>(rectangle, 5, 1);
    tweens.Scale(rectangle, 2, 0.25f);
    Seconds(1.25);
    EXPECT_EQ(2, rectangle.LocalScale().x);
}

TEST_F(Gliding, SequencesRunTheirPartsInTimeAndCanBeRestarted) {
    // The parts lie at 0 to 0.5 for the first move, 0.5 for b, 0.75 to 1.25 for the second move
    // and 0.75 to 1 for the joined scale. InsertCall counts from the sequence's start, so its 0
    // comes before a and b.
    Tween sequence = tweens.Sequence(&object)
                         .Append(tweens.MoveLocal(box, {1, 0, 0}, 0.5f).OnEnd(Tell("a")))
                         .AppendCall(Tell("b"))
                         .Wait(0.25f)
                         .Append(tweens.MoveLocal(box, {3, 0, 0}, 0.5f).SetEase(Ease::Linear))
                         .Join(tweens.Scale(box, 2, 0.25f))
                         .InsertCall(0.25f, Tell("0"))
                         .OnEnd(Tell("end"))
                         .Keep()
                         .Pause();
    EXPECT_FLOAT_EQ(1.25, sequence.Duration());
    Seconds(1);
    EXPECT_EQ(0, X());
    sequence.Play();
    Seconds(0.5);
    EXPECT_EQ("0ab", told);
    EXPECT_EQ(1, X());
    Seconds(0.5);
    EXPECT_EQ(2, X());
    EXPECT_EQ(2, box.LocalScale().x);
    Seconds(0.5);
    EXPECT_EQ("0abend", told);
    EXPECT_TRUE(sequence.Alive());
    EXPECT_FALSE(sequence.Playing());

    sequence.Restart();
    EXPECT_EQ(0, X());
    EXPECT_EQ(1, box.LocalScale().x);
    Seconds(0.25);
    // The jump sets the final values but skips the calls of a and b that lie on the way.
    sequence.Complete();  // the end callback alone
    EXPECT_EQ("0abend0end", told);
    EXPECT_EQ(3, X());
}

TEST_F(Gliding, LoopsRunToAndFroWithTheirCalls) {
    tweens.Sequence(&object)
        .Append(tweens.MoveLocal(box, {4, 0, 0}, 1).SetEase(Ease::Linear))
        .InsertCall(0.5f, Tell("m"))
        .SetLoops(3, Loop::ToAndFro)
        .OnLoop(Tell("|"))
        .OnEnd(Tell("end"));
    Seconds(1.25);
    // A quarter into the second loop, which runs back from 4. The loop callback comes after the
    // third loop too, just before the end callback.
    EXPECT_EQ(3, X());
    Seconds(0.75);
    EXPECT_EQ(0, X());
    Seconds(1);
    EXPECT_EQ(4, X());
    EXPECT_EQ("m|m|m|end", told);
}

TEST_F(Gliding, PausedByTheCallOfALoopItGoesOnWithTheNext) {
    Tween tween = tweens.MoveLocal(box, {4, 0, 0}, 1).SetEase(Ease::Linear).SetLoops(2, Loop::ToAndFro);
    tween.OnLoop(&object, [&] { tween.Pause(); }).OnEnd(Tell("end"));
    Seconds(1.5);
    EXPECT_EQ(4, X());
    tween.Play();
    Seconds(0.25);
    EXPECT_EQ(3, X());
    Seconds(0.75);
    EXPECT_EQ(0, X());
    EXPECT_EQ("end", told);
}

TEST_F(Gliding, SequencesRunBackThroughTweensOfOneProperty) {
    tweens.Sequence(&object)
        .Append(tweens.MoveLocal(box, {2, 0, 0}, 0.5f).SetEase(Ease::Linear))
        .Append(tweens.MoveLocal(box, {8, 0, 0}, 0).SetLoops(2))  // at once
        .Append(tweens.MoveLocal(box, {6, 0, 0}, 0.5f).SetEase(Ease::Linear))
        .SetLoops(2, Loop::ToAndFro);
    // Forward, 0.5 s shows 8, since the timeless jump follows at once on reaching 2. On the way
    // back the same point shows 2, as passing the jump backwards restores the value it started
    // from.
    std::vector<float> way;
    for (int i = 0; i < 8; ++i) {
        Seconds(0.25);
        way.push_back(X());
    }
    EXPECT_EQ((std::vector<float>{1, 8, 7, 6, 7, 2, 1, 0}), way);
}

TEST_F(Gliding, CallbacksMayKillTheirOwnOrStartTheNext) {
    Tween own = tweens.Sequence(&object).AppendCall(&object, [&] { own.Kill(); }).AppendCall(Tell("never"));
    int chained = 0;
    std::function<void()> chain = [&] {
        ++chained;
        // Each link ends in the frame after it was made, so four quarter frames add four to the
        // first call instead of looping without end in one.
        tweens.MoveLocal(box, {1, 0, 0}, 0).OnEnd(&object, chain);  // no time at all, but a frame
    };
    chain();
    Seconds(1);
    EXPECT_EQ("", told);
    EXPECT_EQ(5, chained);
}

TEST_F(Gliding, ASequenceMayRestartItselfWhereverItIs) {
    Tween sequence = tweens.Sequence(&object).Append(tweens.MoveLocal(box, {2, 0, 0}, 0.5f).SetEase(Ease::Linear));
    sequence
        .AppendCall(&object,
                    [&] {
                        told += "again ";
                        // The first call leaves 6 characters and restarts, so "over " isn't
                        // reached in that pass; the second leaves 12 and lets the sequence finish.
                        if (told.size() < 12) sequence.Restart();
                    })
        .AppendCall(Tell("over "))
        .OnEnd(Tell("end"));
    Seconds(0.75);
    EXPECT_EQ(1, X());
    Seconds(1);
    EXPECT_EQ("again again over end", told);
    EXPECT_EQ(2, X());
}

TEST_F(Gliding, TurnsTheShortestWayOrPastTheFullCircle) {
    box.SetLocalEulerAngles({0, 350, 0});
    tweens.TurnLocal(box, Quaternion::Euler(0, 10, 0), 0.5f).SetEase(Ease::Linear);
    Seconds(0.25);
    EXPECT_NEAR(0, Angle(box.LocalRotation(), Quaternion()), 1e-2);
    Seconds(0.25);
    // A goal given as a rotation couldn't tell two full turns from none. A quarter of 720 is 180
    // degrees, added to the 10 reached before.
    tweens.TurnLocalBy(box, {0, 720, 0}, 1).SetEase(Ease::Linear);
    Seconds(0.25);
    EXPECT_NEAR(190, box.LocalEulerAngles().y, 1e-2);
}

TEST_F(Gliding, AxesGlideApart) {
    tweens.MoveLocal(box, Axis::X, 4, 0.5f);
    tweens.MoveLocal(box, Axis::Y, 2, 0.5f);
    tweens.Scale(box, Axis::Z, 3, 0.5f);
    Seconds(0.5);
    EXPECT_EQ((Vector3{4, 2, 0}), box.LocalPosition());
    EXPECT_EQ((Vector3{1, 1, 3}), box.LocalScale());
}

TEST_F(Gliding, EndsWithItsTargetItsOwnerAndRunsOnRealTime) {
    auto owner = std::make_unique<Signal<>>();
    SceneObject& other = world->Make("other");
    tweens.MoveLocal(other.GetTransform(), {1, 0, 0}, 1).OnEnd(Tell("gone"));
    tweens.MoveLocal(box, {8, 0, 0}, 1).SetEase(Ease::Linear).With(owner.get());
    tweens.PunchScale(box, {1, 1, 1}, 1).SetTiming(Timing::Real).OnEnd(Tell("real"));
    Seconds(0.25);
    other.DestroyNow();
    world.GetClock().SetScale(0);
    Seconds(0.25);
    EXPECT_EQ(2, X());
    EXPECT_NE(1, box.LocalScale().x);
    world.GetClock().SetScale(1);
    owner.reset();
    Seconds(1);
    EXPECT_EQ(2, X());
    EXPECT_EQ(1, box.LocalScale().x);
    EXPECT_EQ("real", told);
}

TEST_F(Gliding, APunchWithinAPunchEndsAtTheSizeBeforeBoth) {
    tweens.PunchScale(box, {1, 1, 1}, 1);
    for (int i = 0; i < 7; ++i) world.Frame(1.0 / 16);
    ASSERT_NE(1, box.LocalScale().x);
    // This starts while the first punch has the box off its size. Taking the size of that moment
    // as the one to return to would leave the box deformed.
    tweens.PunchScale(box, {1, 1, 1}, 1);
    Seconds(1.5);
    EXPECT_EQ(1, box.LocalScale().x);
}

}  // namespace
