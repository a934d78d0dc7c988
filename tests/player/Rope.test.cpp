// Over the edge of a flying raft.

#include "engine/audio/AudioSource.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Line.h"
#include "engine/scene/Transform.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/rope/FallInsuranceRope.h"
#include "game/player/rope/FallInsuranceSystem.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace player;
using engine::Vector3;

namespace {

// Drops the player off a raft high in the air and checks whether the rope, a plain return to the
// deck or nothing at all follows. The constructor builds the starting point: it waits, lifts the
// raft, and adds a floor piece that the rope can be tied to. Tests then vary the charges, the
// pieces or the player's state, call StepOff, and poll the system until the return begins or ends.
// Heights are measured in the raft's own space, so they hold wherever it has moved.
struct Rope {
    Rope() {
        game.Seconds(3);  // until falls count
        Raft().SetPosition({0, 300, 0});
        // The floor type has to be known before a piece that names it is added.
        game.Get<building::NewConstructions>().AddTemporary(
            {"TestFloor", building::NewConstructionTypes::Floor, {2, 0.1f, 2}});
        game.Get<building::NewBuildData>().AddAndSave({.Unique = "1", .Uid = "TestFloor", .Position = {-1, 0.8f, 0}},
                                                      building::NewBuildKey::Raft_Island);
        game.Frames(2);
    }
    engine::Transform& Raft() { return game.GetWorld().Find<world::FlyView>()->GetTransform(); }
    actions::Movement& Body() { return *game.GetWorld().Find<actions::Movement>(); }
    actions::IFallInsuranceSystem& System() { return game.Get<actions::IFallInsuranceSystem>(); }
    FallInsuranceChargeModel& Charges() { return game.Get<FallInsuranceChargeModel>(); }
    // Puts him 8 units from the raft's centre and 1.7 above its origin, beyond the small floor, so
    // that he falls.
    void StepOff() { Body().SetPosition(Raft().PointToWorld({0, 1.7f, -8})); }
    float AboveRaft() { return Raft().PointToLocal(Body().Position()).y; }
    AfterStory game;
};

}  // namespace

TEST(Rope, BringsBackWhoFallsWhereverTheRaftHasGone) {
    Rope rope;
    EXPECT_EQ(2, rope.Charges().ChargeCounter());
    items::IStorage& belt = rope.game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    belt.At(0).Put(*rope.game.Get<items::Items>().Get("PickAxe"), 1), belt.Fire();
    rope.StepOff();
    float lowest = 0;
    ASSERT_TRUE(rope.game.Until([&] {
        // The raft drifts a little at every check, during the fall and again during the pull. The
        // rope therefore has to follow the raft and not the spot where he fell.
        rope.Raft().SetPosition(rope.Raft().Position() + Vector3{0.02f, 0, 0});
        lowest = std::min(lowest, rope.AboveRaft());
        return rope.System().IsReturning();
    }));
    const auto& arms = rope.game.Get<actions::ArmsDrawer>();
    EXPECT_EQ("", arms.CurrentName()) << "he needs both hands";
    rope.game.Screenshot("rope");
    ASSERT_TRUE(rope.game.Until([&] {
        rope.Raft().SetPosition(rope.Raft().Position() + Vector3{0.02f, 0, 0});
        return !rope.System().IsReturning();
    }));
    // The depth was recorded only up to the moment the pull began, so this shows that he really
    // fell and wasn't caught at the edge.
    EXPECT_LT(lowest, -9);
    rope.game.Seconds(1);
    EXPECT_EQ("PickAxe", arms.CurrentName());
    EXPECT_GT(rope.AboveRaft(), 0.5f);
    EXPECT_LT(rope.Raft().PointToLocal(rope.Body().Position()).xz().Length(), 3);
    EXPECT_EQ(1, rope.Charges().ChargeCounter());
    EXPECT_TRUE(rope.Charges().IsReloading());
}

TEST(Rope, OffersMoreAfterItsLastCharge) {
    Rope rope;
    // Takes one of the two charges away, so this fall uses the last one and the offer appears. The
    // charge counted at the end comes from the video.
    rope.Charges().AddCharges(-1);
    rope.StepOff();
    ASSERT_TRUE(rope.game.Until([&] { return rope.game.Find("FallInsuranceReloadOffer/Main/Ways/Video"); }, 20));
    rope.game.Seconds(0.5);
    rope.game.Screenshot("rope-last");
    rope.game.Finger().Tap(rope.game.At("FallInsuranceReloadOffer/Main/Ways/Video"));
    rope.game.Seconds(6);
    EXPECT_EQ(1, rope.Charges().ChargeCounter());
    EXPECT_GT(rope.AboveRaft(), 0.5f);
    EXPECT_NEAR(0, rope.Body().PitchValue(), 5) << "still looks up the rope";
}

TEST(Rope, HoldsNobodyWhoIsBackByHimself) {
    Rope rope;
    rope.StepOff();
    rope.game.Frames(10);
    rope.Body().SetPosition(rope.Raft().PointToWorld({1.5f, 1.7f, 0}));
    // Longer than the 5 seconds in which other tests expect the pull to begin, so a late rope
    // would show up here.
    rope.game.Seconds(8);
    EXPECT_FALSE(rope.System().IsReturning());
    EXPECT_EQ(2, rope.Charges().ChargeCounter());
}

TEST(Rope, HoldsNobodyWhomAPlaceHasTakenIn) {
    Rope rope;
    rope.StepOff();
    rope.game.Frames(10);
    // The place takes him over in mid-fall. The rope must let go of the matter and keep both
    // charges.
    rope.game.GoDown();
    rope.game.Seconds(1);
    EXPECT_FALSE(rope.System().IsReturning());
    EXPECT_EQ(2, rope.Charges().ChargeCounter());
}

TEST(Rope, PutsTheDeadOnDeckAndSellsThemNothing) {
    // Death comes at two moments: shortly after the pull has begun, and later, once the last
    // charge has been spent.
    for (const bool isNearlyUp : {false, true}) {
        Rope rope;
        rope.Charges().AddCharges(-1);
        rope.StepOff();
        ASSERT_TRUE(rope.game.Until([&] { return rope.System().IsReturning(); }, 5));
        // Waits for the spent charge in the second pass only; in the first one the condition is
        // true at once and Until isn't called.
        ASSERT_TRUE(!isNearlyUp || rope.game.Until([&] { return rope.Charges().ChargeCounter() == 0; }, 20));
        rope.game.Frames(15);
        rope.game.Get<app::Damage>().Fire(false, "Wolf", 1000);
        // The return has to end for a dead man too, or it would still hold him when he chooses to
        // come back.
        EXPECT_TRUE(rope.game.Until([&] { return !rope.System().IsReturning(); }, 20));
        rope.game.Seconds(3);
        EXPECT_FALSE(rope.game.Find("FallInsuranceReloadOffer"));
        rope.game.Finger().Tap(rope.game.At("StatisticsWindow2/Free/Go"));
        rope.game.Seconds(3);
        EXPECT_TRUE(rope.Body().Grounded());
        EXPECT_GT(rope.AboveRaft(), 0.5f);
    }
}

TEST(Rope, HoldsNobodyWhoStartsTheGameDead) {
    Rope rope;
    rope.game.Get<app::Damage>().Fire(false, "Hunger", 1000);
    rope.game.Seconds(1);
    rope.game.Kill(), rope.game.Start();
    // The rope is looked up at each check, because it may not exist yet. It counts as tied only
    // when its line is drawn, so one that merely exists is allowed.
    const auto isTied = [&] {
        const auto* tied = rope.game.GetWorld().Find<FallInsuranceRope>();
        return tied && tied->Object().Get<engine::Line>()->Enabled();
    };
    EXPECT_FALSE(rope.game.Until(isTied, 6));
}

TEST(Rope, WhoFallsWithoutItStandsOnDeckAgain) {
    // Two ways to be without a rope: no charges left, or charges but no floor piece to tie it to.
    // Both must end on deck.
    for (const bool hasCharges : {false, true}) {
        Rope rope;
        if (hasCharges)  // but nothing to tie it to
            rope.game.Get<building::NewBuildData>().GetAll(building::NewBuildKey::Raft_Island).clear();
        else
            rope.Charges().AddCharges(-2);
        const auto& voice = *rope.game.At("Player/Voice").Get<engine::AudioSource>();
        // The second fall shows that the first left nothing behind: the voice is silent beforehand
        // and is heard again.
        for (int falls = 0; falls < 2; ++falls) {
            EXPECT_FALSE(voice.IsPlaying());
            rope.StepOff();
            rope.game.Seconds(0.5);
            EXPECT_TRUE(voice.IsPlaying()) << "each fall is heard";
            float lowest = 0;
            // Holds once he has been more than 20 below the raft and is above it again. The result
            // is ignored because the depth and the final height are checked separately.
            rope.game.Until(
                [&] { return lowest = std::min(lowest, rope.AboveRaft()), lowest < -20 && rope.AboveRaft() > 0; }, 10);
            EXPECT_LT(lowest, -20);
            rope.game.Seconds(1);
            EXPECT_NEAR(0.9f, rope.AboveRaft(), 0.2f);
        }
    }
}

TEST(Rope, CatchesWhoJumpsFromTheLookoutOnceHeIsNearTheDeck) {
    Rope rope;
    // He starts 8 above the raft's origin and outside it, so the fall begins well over the deck.
    rope.Body().SetPosition(rope.Raft().PointToWorld({0, 8, -8}));
    EXPECT_TRUE(rope.game.Until([&] { return rope.System().IsReturning(); }, 5));
}

TEST(Rope, PullsUpWhoIsStuckBetweenTwoIslets) {
    for (const bool hasCharges : {true, false}) {
        Rope rope;
        if (!hasCharges) rope.Charges().AddCharges(-2);
        const auto damage = rope.game.Hear<app::Damage>();
        // The walls leave a gap of about 0.6 in the middle. The tilt of 2 degrees widens it to
        // about 0.8 at the top and narrows it to about 0.4 at the bottom, so he is wedged on the
        // way down.
        for (const float side : {-1.f, 1.f}) {  // a slot that grows narrower downwards
            engine::SceneObject& wall = rope.Raft().Object().AddChild("Wall");
            wall.GetTransform().SetLocalPosition({side * 0.8f, 0, -8});
            wall.GetTransform().SetLocalEulerAngles({0, 0, side * -2});
            wall.Add<engine::BoxCollider>().SetSize({1, 6, 4});
        }
        rope.StepOff();
        rope.game.Seconds(1);
        EXPECT_GT(rope.AboveRaft(), -3) << "he is stuck";
        EXPECT_TRUE(
            rope.game.Until([&] { return std::abs(rope.AboveRaft() - 0.9f) < 0.2f && rope.Body().Grounded(); }, 6));
        // Leaves time for late damage to be heard before it is counted. With a charge there is
        // none and one charge is spent; without one the return costs a single hit.
        rope.game.Seconds(3);
        EXPECT_EQ(hasCharges ? 0u : 1u, damage->size());
        EXPECT_EQ(hasCharges ? 1 : 0, rope.Charges().ChargeCounter());
    }
}
