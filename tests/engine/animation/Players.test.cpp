/*
 * Drives two players through world time and checks what they leave behind. A timeline moves fields
 * of several objects, calls methods by name and tells its listeners when it has finished; a clip
 * player runs named clips that can loop, call back and have speeds of their own. The tests trace
 * exact moments, above all what happens at an end, at a jump and at the start of a pass.
 */
#include "engine/animation/AnimatorController.h"
#include "engine/animation/ClipPlayer.h"
#include "engine/animation/TimelinePlayer.h"
#include "engine/audio/AudioSource.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace players {

// The target of the timeline's calls and of its Width track. Heard notes the calls in order, so
// one that is missing, doubled or too early shows up in a single comparison.
class Stage : public Component {
public:
    std::string Heard;
    float Width = 60;
    TimelinePlayer* Ends = nullptr;
    void Fade(const std::string& from) { Heard += "fade" + from + " "; }
    void OnEnd() {
        Heard += "end ";
        if (Ends) Ends->SetTime(Ends->Duration() - 1);  // whoever hears of the end stops the timeline
    }
    // The tracks find these members by the text of their names, so a member renamed here must be
    // renamed in the tracks too.
    FIELDS(Width)
    OPERATIONS(Fade, OnEnd)
};

struct Cutscene : testing::Test {
    TestWorld world;
    // The members are built in the order they are written: the world comes first, then the top
    // object, and then what is added to it.
    SceneObject &top = world->Make("Scene"), &raft = top.AddChild("Raft"), &ghost = top.AddChild("Ghost");
    Stage& stage = top.Add<Stage>();
    TimelinePlayer& player = top.Add<TimelinePlayer>();
    struct Owner : Trackable {
        int Ends = 0;
        void End() { ++Ends; }
    } owner;

    void SetUp() override {
        std::vector<TimelineTrack> tracks(5);
        tracks[0].Object = &raft, tracks[0].Field = "At", tracks[0].Ease = "Linear";
        tracks[0].Keys = {{0, 0, 10, 0}, {4, 0, 2, 8}};
        tracks[1].Object = &ghost, tracks[1].Field = "Active", tracks[1].Keys = {{0, 1}, {2, 0}, {5, 0}};
        // This track names no object and so works on the timeline's own, where the Stage is.
        // Halfway between the keys, at 2 s, the width is 45.
        tracks[2].Field = "Width", tracks[2].Keys = {{1, 60}, {3, 30}};
        tracks[3].Calls = "Fade", tracks[3].With = "Dark", tracks[3].Start = 0.5f;
        // This call and the ghost's last key both lie at 5 s, and that makes the duration 5.
        tracks[4].Calls = "OnEnd", tracks[4].Start = 5;
        player.SetTracks(std::move(tracks));
        player.Finished.Listen(&owner, &Owner::End);
    }
};

TEST_F(Cutscene, PlaysToItsEndAndLeavesThingsThere) {
    EXPECT_EQ(5, player.Duration());
    player.SetTime(3);  // stopping what never ran
    world.Frame();
    EXPECT_EQ(0, raft.GetTransform().LocalPosition().z);
    player.Play();
    // At 2.02 s the raft has gone about half of its 4 s way, so z is near 4 of 8, and the ghost is
    // just past the key that hides it.
    world.Seconds(2.02);
    EXPECT_NEAR(4, raft.GetTransform().LocalPosition().z, 0.1f);
    EXPECT_NEAR(45, stage.Width, 1);
    EXPECT_FALSE(ghost.Active());
    player.Pause();
    world.Seconds(2);
    EXPECT_NEAR(2, player.Time(), 0.1f);
    player.Resume();
    // Played on from 2.02 s, this ends at 5.12 s, just beyond the duration.
    world.Seconds(3.1);
    EXPECT_EQ("fadeDark end ", stage.Heard);
    EXPECT_EQ(1, owner.Ends);
    EXPECT_EQ((Vector3{0, 2, 8}), raft.GetTransform().LocalPosition());
    raft.GetTransform().SetLocalPosition({});
    // A timeline that has finished ignores the new time: the raft stays where it was put by hand,
    // and Finished is not told again.
    player.SetTime(1);
    world.Seconds(1);
    EXPECT_EQ(Vector3{}, raft.GetTransform().LocalPosition());
    EXPECT_EQ(1, owner.Ends);
}

TEST_F(Cutscene, StoppedItJumpsToItsLastSecondAndSkipsWhatLiesBetween) {
    stage.Ends = &player;
    AudioSource& voice = ghost.Add<AudioSource>();
    std::vector<TimelineTrack> tracks = player.Tracks();
    TimelineTrack& music = tracks.emplace_back();
    music.Object = &ghost,
    music.Sound = std::make_shared<AudioClip>("Song", R"({ "layers": [{ "wave": "sine" }], "length": 4.5 })");
    player.SetTracks(std::move(tracks));
    player.Play();
    EXPECT_EQ((Vector3{0, 10, 0}), raft.GetTransform().LocalPosition()) << "it begins at once";
    world.Frame();
    EXPECT_TRUE(voice.IsPlaying());
    // Jumps to 4 s, where the raft has reached its last key. The fade at 0.5 s lies between and is
    // left out, and the song stops at once, without waiting for a frame.
    player.SetTime(player.Duration() - 1);
    EXPECT_FALSE(voice.IsPlaying());
    world.Frame();
    EXPECT_EQ((Vector3{0, 2, 8}), raft.GetTransform().LocalPosition());
    EXPECT_EQ("", stage.Heard);
    // Reaches 5 s, where OnEnd sets the time back to 4 from inside the call. Finished therefore
    // waits for the second arrival, while the call itself is not made again until a new Play.
    world.Seconds(1);
    EXPECT_EQ("end ", stage.Heard);
    EXPECT_EQ(0, owner.Ends) << "the call at the end jumped back once more";
    world.Seconds(1.1);
    EXPECT_EQ("end ", stage.Heard) << "but no call comes twice";
    EXPECT_EQ(1, owner.Ends);
    player.Play();
    world.Seconds(0.6);
    EXPECT_EQ("end fadeDark ", stage.Heard);
}

struct Quarry : testing::Test {
    TestWorld world;
    SceneObject& object = world->Make("Quarry");
    ClipPlayer& player = object.Add<ClipPlayer>();
    struct Owner : Trackable {
    } owner;

    void SetUp() override {
        player.SetClips(std::make_shared<AnimatorController>(R"({ "clips": {
            "Scene": { "tracks": { "At": [[0, [0, 0, 0]], [1, [1, 0, 0], "Linear"]] } }, "Main": { "seconds": 2 } } })"));
    }
    // The clip moves x from 0 to 1 in one second at an even pace, so x reads as the time within
    // the pass.
    float Wheel() { return object.GetTransform().LocalPosition().x; }
};

TEST_F(Quarry, AStopAsksAtTheStartOfAPassAndMakesThatTheLast) {
    ASSERT_EQ(2u, player.Clips().size());
    EXPECT_EQ("Scene", player.Clips()[0].Name);
    bool stops = false;
    int passes = 0;
    // The callback sits at time 0 and takes the loop away there, so the pass that has just begun
    // is the last one.
    player.At("Scene", 0, {&owner, [&] {
                               ++passes;
                               if (stops) player.SetLoop("Scene", false), stops = false;
                           }});
    player.SetLoop("Scene", true);
    player.Play("Scene");
    world.Seconds(0.3);
    EXPECT_EQ(1, passes) << "the first pass tells its start too";
    EXPECT_NEAR(0.3f, Wheel(), 0.02f);
    stops = true;
    // From 0.3 to 1.3 s: the second pass begins at 1 s, clears the loop and is still under way.
    world.Seconds(1.0);  // the pass under way is played to its end, and then one more
    EXPECT_EQ(2, passes);
    EXPECT_TRUE(player.IsPlaying());
    // The loop is back before 2 s, so a third pass begins there. With it gone again, the clip ends
    // at 3 s and x stays at 1.
    player.SetLoop("Scene", true);  // wanted again before the end
    world.Seconds(1);
    EXPECT_EQ(3, passes);
    player.SetLoop("Scene", false);
    world.Seconds(1);
    EXPECT_FALSE(player.IsPlaying());
    EXPECT_EQ(1, Wheel());
    player.ClearEvents();
    player.Play();
    world.Frames(2);
    EXPECT_EQ(3, passes);
}

TEST_F(Quarry, AScrewTurnsOnAndOn) {
    player.SetClips(std::make_shared<AnimatorController>(
        R"({ "clips": { "Turn": { "loop": true, "tracks": { "Turn": [[0, 0], [1, 360, "Linear"]] } } } })"));
    player.Play();
    // 0 and 360 are the same rotation, so the keys must be blended as numbers for anything to
    // turn. At 360 degrees a second, the 9 allowed are 0.025 s.
    for (const float turn : {90.f, 180.f, 270.f, 0.f, 90.f, 180.f}) {
        world.Seconds(0.25);
        EXPECT_LT(Angle(Quaternion::Euler(0, turn, 0), object.GetTransform().LocalRotation()), 9) << turn;
    }
}

TEST_F(Quarry, EachClipHasItsOwnSpeed) {
    player.Play();
    player.SetSpeed("Scene", 2);
    player.SetSpeed("Main", 9);
    // 0.26 s at double speed make 0.52 of the clip; the 9 given to the other clip must not show.
    world.Seconds(0.26);
    EXPECT_NEAR(0.5f, Wheel(), 0.03f);
    player.SetSpeed("Scene", 0);
    const float at = Wheel();
    world.Seconds(1);
    EXPECT_EQ(at, Wheel());
    player.SetSpeed("Scene", 1);
    // About 0.48 of the clip is left, so 0.6 s at normal speed run past its end.
    world.Seconds(0.6);
    EXPECT_FALSE(player.IsPlaying());
    EXPECT_EQ(1, Wheel());
    player.Stop();
    EXPECT_EQ(0, Wheel()) << "back at the start, also from the end";
    player.Play("Nothing");
    EXPECT_FALSE(player.IsPlaying());
}

}  // namespace players

COMPONENT(players::Stage)
