// How the player's body walks, falls and is led.

#include "engine/navigation/WalkGraph.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Clock.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/FallManager.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/startup/LevelManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/world/flight/FlyManager.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/PlayerPlaces.h"
#include "game/world/places/TimerExitToMapPanelManager.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;
using engine::Vector3;

TEST(Body, WalksAsFastAsThePlaceAllows) {
    Yard yard;
    // Lets the new state work for three frames, then measures along the ground only, so that no
    // vertical motion gets in.
    auto speed = [&] {
        yard.game.Frames(3);
        return yard.Body().Velocity().xz().Length();
    };
    // Half a push gives 2 m/s, so a full one is worth 4. The base makes it 1.2 times as fast, 2.4,
    // and stealth halves that to 1.2.
    yard.Push({0, 0.5f});
    EXPECT_NEAR(2, speed(), 0.05f);
    world::MapLocationManager::IsBaseNow = true;
    EXPECT_NEAR(2.4f, speed(), 0.05f);
    yard.game.Get<StealthManager>().Set(true);
    EXPECT_NEAR(1.2f, speed(), 0.05f);
    world::MapLocationManager::IsBaseNow = false;
    world::TimerExitToMapPanelManager::NEED_SPEED_DECREASE = true;
    // Stealth is still on here, and the slowdown brings him to 0.35 all the same.
    EXPECT_NEAR(0.35f, speed(), 0.05f);
    // An open screen stops him although the thumb still pushes.
    yard.game.Get<app::ScreenStateChange>().Fire(ScreenState::Backpack);
    EXPECT_EQ(0, speed());
}

TEST(Body, StopsAtTheEdgeOfTheRaft) {
    Yard yard(true);
    Movement& body = yard.Body();
    body.SetLocalPosition({0, 0.9f, -1});
    // Facing along the raft's own axes, so that a push to the side is a move along its x.
    body.ForceRotateRaw({});
    yard.Push({-0.8f, 0});  // there is no rail here
    // Far longer than the way to the edge takes, so he spends most of it pressing against it. His
    // height must not drop below the deck's 0.9, less a small tolerance.
    yard.game.Seconds(4);
    EXPECT_GE(body.LocalPosition().y, 0.89f);
    EXPECT_LT(body.LocalPosition().x, -1.5f);
    yard.LetGo();
    const float edge = body.LocalPosition().x;
    yard.Push({0.8f, 0});
    yard.game.Seconds(0.5);
    EXPECT_GT(body.LocalPosition().x, edge + 0.5f) << "and comes back from it";
    yard.LetGo();
    // Pushes outwards and backwards at once: the edge may hold only the outward part, so z goes on
    // from -1 to beyond -2.
    yard.Push({-0.6f, -0.6f});
    yard.game.Seconds(2);
    EXPECT_LT(body.LocalPosition().z, -2) << "or goes along it";
    EXPECT_GE(body.LocalPosition().y, 0.89f);
}

TEST(Body, TellsThatItLeftTheRaftAndIsHeardThen) {
    Yard yard(true);
    const auto out = yard.game.Hear<app::PlayerOutRaft>();
    const auto words = yard.game.Hear<app::CharacteristicChanged>();
    const auto noises = yard.game.Hear<actions::NoiseHappened>();
    // A slow walk on the raft, which must make no noise at all.
    yard.Push({0, 0.3f});
    yard.game.Seconds(1);
    yard.LetGo();
    EXPECT_TRUE(noises->empty());
    yard.Put({300, Yard::Eyes, 300});
    yard.game.Seconds(0.5);
    EXPECT_EQ((std::vector<std::tuple<bool>>{{true}}), *out);
    EXPECT_EQ((std::vector<std::tuple<std::string>>{{"OnGround.on"}}), *words);
    // Drops what the landing may have added, so that only steps are counted.
    noises->clear();
    yard.Push({0, 0.75f});  // 3 m a second
    yard.game.Seconds(1.5);
    // At 3 m/s he covers about 4.5 m in 1.5 s, which makes four noises.
    EXPECT_EQ(4u, noises->size());
}

TEST(Body, JumpsOnceAtATime) {
    Yard yard;
    const auto noises = yard.game.Hear<actions::NoiseHappened>();
    auto& jump = yard.game.At("UIControll/Jump");
    float top = 0;
    // A tap every second frame, most of them while he is in the air. A second jump from there
    // would lift him above the 0.7 m of a single one, and the count of jump noises would show it
    // too.
    for (int i = 0; i < 24; ++i) {
        yard.game.Finger(2).Tap(jump);
        yard.game.Frames(2);
        top = std::max(top, yard.Place().y - Yard::Eyes);
    }
    EXPECT_NEAR(0.7f, top, 0.1f);
    EXPECT_EQ(1, std::count(noises->begin(), noises->end(), std::tuple(actions::NoiseType::Jump)));
}

TEST(Body, JumpsAsTheThumbComesDown) {
    Yard yard;
    // The finger only goes down and stays, so the rise after 0.2 s proves that the jump doesn't
    // wait for its release.
    yard.game.Finger(2).Down(yard.game.At("UIControll/Jump"));
    yard.game.Seconds(0.2);
    EXPECT_LT(Yard::Eyes + 0.3f, yard.Place().y);
    yard.game.Seconds(1.5);
    yard.game.Finger(2).Up();
    // Lifting the finger long after he has landed must not start another jump.
    yard.game.Seconds(0.2);
    EXPECT_NEAR(Yard::Eyes, yard.Place().y, 0.05f) << "once";
}

TEST(Falls, HurtByTheirHeight) {
    const struct {
        float height;
        int damage;  // none: nothing is told
    } falls[] = {{1.9f, -1}, {3, 0}, {5.9f, 0}, {6.5f, 15}, {12, 45}, {40, 100}};
    // Silence and a damage of 0 are different results: 1.9 m tells nothing, 3 m and 5.9 m tell a
    // fall that costs nothing, and from 6.5 m on it hurts.
    Yard yard;
    for (const auto& fall : falls) {
        // A new recording for each fall, so that it holds this one's message alone.
        const auto damage = yard.game.Hear<app::Damage>();
        yard.Put({300, Yard::Eyes + fall.height, 300});
        // Has to be long enough for the longest drop, 40 m, to land.
        yard.game.Seconds(3);
        if (fall.damage < 0)
            EXPECT_TRUE(damage->empty()) << fall.height;
        else
            EXPECT_EQ((std::vector{std::tuple(false, std::string("Fall"), fall.damage)}), *damage) << fall.height;
    }
}

TEST(Falls, OntoTheRaftHurtLittleAndDoNotEndItsFlight) {
    Yard yard(true);
    yard.game.Get<stations::BurnerManager>().AddPercentFuel(50);
    yard.game.Seconds(1.5);
    world::FlyManager::SetIsFly(true);
    yard.game.Seconds(5);  // it has climbed
    const auto damage = yard.game.Hear<app::Damage>();
    // Taken after the climb, so the drops below start from the deck's height in the air.
    const Vector3 deck = yard.Place();
    yard.game.Finger(2).Tap(yard.game.At("UIControll/Jump"));
    yard.game.Seconds(1);
    EXPECT_TRUE(world::FlyManager::IsFly()) << "a hop on board";
    yard.Put(deck + Vector3{0, 3.5f, 0});
    yard.game.Seconds(2);
    ASSERT_EQ(1u, damage->size());
    yard.game.Get<FallInvulnerableSignal>().Fire(2);
    yard.Put(deck + Vector3{0, 3.5f, 0});
    yard.game.Seconds(2);
    // The recording still holds the first drop, so a count of one means that the second, equal
    // drop told nothing.
    EXPECT_EQ(1u, damage->size()) << "immune";
}

TEST(Falls, EndWhereHeIsBroughtBackToTheRaft) {
    Yard yard(true);
    const auto damage = yard.game.Hear<app::Damage>();
    auto& raft = yard.game.Get<world::FlyView>().GetTransform();
    const float before = yard.Body().CameraForward().x;
    raft.SetPosition(raft.Position() + Vector3{200, 0, 0});
    // Without a parent he no longer moves with the raft, which now lies 200 m from where it was.
    yard.Body().GetTransform().SetParent(nullptr);  // fallen off while it flew
    yard.Put(yard.Place() + Vector3{0, 60, 30});
    yard.game.Seconds(1.5);
    // Makes sure that he is still in the air; 60 m up leaves enough height for the 1.5 s before.
    ASSERT_TRUE(FallManager::IsFall);
    yard.game.Get<world::PlayerPositionOnRaft>().SetOnFreePosition();
    yard.game.Seconds(1);
    // He comes back in the middle of a deep fall, and none of that height may be charged to him on
    // the deck.
    EXPECT_TRUE(damage->empty());
    EXPECT_FALSE(yard.Body().IsOutRaft());
    // His view keeps its direction through the whole trip.
    EXPECT_NEAR(before, yard.Body().CameraForward().x, 0.01f);
}

TEST(Falls, AreNotEndedByAWindow) {
    Yard yard;
    const auto damage = yard.game.Hear<app::Damage>();
    yard.Put({300, Yard::Eyes + 12, 300});
    yard.game.Seconds(0.8);
    yard.game.Get<app::ScreenStateChange>().Fire(ScreenState::Backpack);
    yard.game.Frames(5);
    EXPECT_TRUE(damage->empty()) << "he hangs in the air";
    yard.game.Get<app::ScreenStateChange>().Fire(ScreenState::None);
    yard.game.Seconds(2);
    // 45 is the damage of an unbroken 12 m fall, so the height counts from where he began and not
    // from where the window held him.
    EXPECT_EQ((std::vector{std::tuple(false, std::string("Fall"), 45)}), *damage);
}

TEST(View, StaysWhenATurnedRaftCarriesHim) {
    Yard yard;
    auto& raft = yard.game.Get<world::FlyView>().GetTransform();
    raft.SetRotation(engine::Quaternion::About(Vector3::Up(), 70));
    const Vector3 before = yard.Body().CameraForward();
    yard.Body().GetTransform().SetParent(&raft);
    // A turn by nothing, which must leave the view where it was in the world although his new
    // parent stands 70 degrees round.
    yard.Body().Yaw(0, 360);
    EXPECT_LT((before - yard.Body().CameraForward()).Length(), 0.01f);
}

TEST(Sprint, EndsWithItsScene) {
    Yard yard(true);
    yard.Push({0, 1});
    yard.game.Frames(20);
    EXPECT_TRUE(SprintManager::IsSprinting);
    // Twenty frames are enough to start the sprint but not to finish its ramp, so the scene ends
    // with both flags up. They are static and would outlive it if nothing cleared them.
    EXPECT_TRUE(SprintManager::BetweenStates);
    const auto load = yard.game.Get<app::LevelManager>().LoadAsyncScene("Game");  // the thumb stays where it is
    ASSERT_TRUE(yard.game.Until([&] { return load->Done(); }));
    yard.game.Frames(5);
    EXPECT_FALSE(SprintManager::IsSprinting);
    EXPECT_FALSE(SprintManager::BetweenStates);
}

TEST(Sprint, TheLaterRampTellsItsEnd) {
    Yard yard;
    yard.Push({0, 1});
    yard.game.Seconds(0.6);
    // Pulling the thumb back starts a second ramp 0.6 s after the first, while that one still
    // runs.
    yard.game.Finger(0).MoveBy({0, -42});
    yard.game.Seconds(0.6);  // the first one would be over
    // 1.2 s after the first began and 0.6 s after the second: the end of the first must not clear
    // the flag that the second still needs.
    EXPECT_TRUE(SprintManager::BetweenStates);
    yard.game.Seconds(0.6);
    EXPECT_FALSE(SprintManager::BetweenStates);
    // The speed he settles at follows the stick's present value, 4 m/s times it, not the full push
    // from before.
    EXPECT_NEAR(4 * yard.game.Get<framework::JoysPlayerSettings>().Joys().Straight.Value(),
                yard.Body().Velocity().Length(), 0.05f);
}

TEST(Led, ToAPlaceUntilThePlayerTakesOver) {
    Yard yard;
    std::string story;
    // Each callback adds its letter to the story, capital for arrived and small for cancelled, so
    // one string shows which came, how often and in what order.
    auto tell = [&](const char* what) { return engine::Callback<>(&yard.game, [&story, what] { story += what; }); };
    auto lead = [&](Vector3 to, const char* done, const char* cancelled) {
        yard.game.Get<app::AutoMoveToPosition>().Fire({.Position = to,
                                                       .MinSqrDistance = 1,
                                                       .TurningTime = 0.3f,
                                                       .OnComplete = tell(done),
                                                       .OnCancel = tell(cancelled)});
    };
    const Vector3 start = yard.Place();
    lead(start + Vector3{4, 0, 0}, "A", "a");
    yard.game.Seconds(0.5);
    lead(start + Vector3{0, 0, -3}, "B", "b");
    // No frame has passed since the second order, so the first is cancelled within the Fire that
    // replaces it.
    EXPECT_EQ("a", story);
    yard.game.Seconds(3);
    EXPECT_EQ("aB", story);
    // MinSqrDistance is a square, and its 1 means that he stops about 1 m short of the place.
    EXPECT_NEAR(1, engine::Distance(yard.Place(), start + Vector3{0, 0, -3}), 0.3f);
    lead(start, "C", "c");
    yard.game.Frames(5);
    // A push of the stick takes him back, and the order ends as cancelled within two frames.
    yard.Push({0.5f, 0});
    yard.game.Frames(2);
    EXPECT_EQ("aBc", story);
    yard.LetGo();

    story.clear();
    yard.Put(start), lead(start + Vector3{4, 0, 0}, "C", "c");
    yard.game.Frames(5);
    yard.Put(start + Vector3{0, 0, 20});
    yard.game.Frames(2);
    EXPECT_EQ("c", story) << "he was put elsewhere";
    // The wall's near side is at 22.5 and he stands at 20, so the target at 26 lies behind it and
    // can't be walked to. The order must give up within the 4 s and not push on for good.
    yard.Box("Wall", start + Vector3{0, 0, 23}, {9, 4, 1});
    lead(start + Vector3{0, 0, 26}, "E", "e");
    yard.game.Seconds(4);
    EXPECT_EQ("ce", story) << "a wall";
    // He stands at the wall, and the target is 1.7 m off, more than the 1 m asked for. It counts
    // as reached, while the one before, much further behind the wall, did not.
    lead(yard.Place() + Vector3{0, 0, 1.7f}, "F", "f");
    yard.game.Seconds(1.5);
    EXPECT_EQ("ceF", story) << "he reaches over what holds him up";
    story = "ce";

    yard.game.Get<app::BlockMechanicsService>().Block(app::EMechanic::Look);
    lead(start, "D", "d");
    // Checked without a frame in between: a refused order calls its OnCancel at once.
    EXPECT_EQ("ced", story) << "who is refused isn't left waiting";
}

TEST(Led, AlongAPath) {
    Yard yard;
    yard.Box("Wall", {300, Yard::Height + 1, 303}, {8, 2, 0.5f});
    // The wall has just been added, so the graph is finished before the first walk, or the path
    // might not know of it.
    yard.game.GetWorld().Get<engine::WalkGraph>().Finish();
    std::string story;
    auto tell = [&](const char* what) { return engine::Callback<>(&yard.game, [&story, what] { story += what; }); };
    auto walk = [&](Vector3 to, const char* done, const char* ended) {
        yard.game.Get<app::PlayerAStarMoveSignal>().Fire({.TargetPos = to,
                                                          .PickSqrDistance = 1,
                                                          .OnComplete = tell(done),
                                                          .OnFail = tell("!"),
                                                          .OnCancel = tell(ended)});
    };
    const Vector3 behind{300, Yard::Height, 306};
    walk({290, Yard::Height, 290}, "A", "a");
    walk(behind, "B", "b");
    EXPECT_EQ("a", story);
    yard.game.Seconds(6);
    // OnCancel also follows a walk that arrived, so a small letter after its capital means ended
    // and not broken off.
    EXPECT_EQ("aBb", story);
    // He has gone round the wall, which spans x from 296 to 304: straight on he would have been
    // held at about z 303, some 3 m short.
    EXPECT_LT(engine::Distance(yard.Place(), behind), 1.5f);
}

TEST(Led, TurnsToAPointInTime) {
    Yard yard;
    int ended = 0;
    // As far to the side as ahead, which makes a yaw of 45 degrees, and 0.72 up is the height he
    // looks from, so the pitch stays 0.
    const Vector3 point = yard.Place() + Vector3{5, 0.72f, 5};
    yard.game.Get<app::PlayerLookAtWithEndCallback>().Fire(point, 1, {&yard.game, [&] { ++ended; }});
    yard.game.Frames(50);
    // The turn is ordered to last one second; it must not be told as over after 50 frames, but
    // must be after 52.
    EXPECT_EQ(0, ended);
    yard.game.Frames(2);
    EXPECT_EQ(1, ended);
    EXPECT_NEAR(45, yard.Body().YawValue(), 0.1f);
    EXPECT_NEAR(0, yard.Body().PitchValue(), 0.1f);
}
