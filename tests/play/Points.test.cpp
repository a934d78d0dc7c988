// What hangs on things and opens a panel, by touches.

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/IActivity.h"
#include "game/actions/body/Movement.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/hud/ScreenHintSignals.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/creatures/monster/MonsterSignals.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Item.h"
#include "game/markers/hud/APointPanel.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointFocusValidation.h"
#include "game/markers/points/InteractivePointLongUnlocks.h"
#include "game/markers/points/InteractivePointsState.h"
#include "game/markers/points/InteractiveTarget.h"
#include "game/npc/spawning/NpcView.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/LocationTravelSaver.h"
#include "game/world/zones/LocationZones.h"
#include "game/world/zones/LocationZonesManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using engine::Vector3, world::MapLocationManager, world::RecallManager;

namespace {

// Drives the player as a visitor would: it puts him beside a point, turns his look and taps,
// letting time run between the steps so that panels can open or go. Points come and go as gates
// are mended and notes are read, so the helpers look them up by uid at each use instead of keeping
// them.
struct Visitor : AfterStory {
    Visitor() { Seconds(1); }
    // Goes through the interactive targets and returns the point that the matching one holds now.
    // Null means either that no target has this uid or that it holds no point at present. Tests
    // take the null as a result, for a mended gate or a note already read, so ask again after a
    // payment or a restart.
    markers::InteractivePointComponent* Point(const std::string& uid) {  // none while nothing shows it
        for (auto* each : GetWorld().FindAll<markers::InteractiveTarget>())
            if (each->Uid() == uid) return each->Point.Get();
        return nullptr;
    }
    // He stands so far from it, and looks at it.
    void Visit(const std::string& uid, Vector3 from) {
        // ASSERT leaves this helper alone, not the test that called it. After a failed visit the
        // test goes on, with the failure recorded under the uid.
        ASSERT_TRUE(Point(uid)) << uid;
        const Vector3 at = Point(uid)->GetTransform().Position();
        // The offset runs along the axes of the world and is not turned with the point. {-2.2,
        // 0.5, 0} puts him 2.2 towards negative x and lets him drop from half a unit above the
        // point's height.
        Player().SetPosition(at + from);
        Seconds(0.5);  // he lands
        // He is turned after the landing, because the direction to the point depends on the height
        // at which his eyes end up.
        Player().ForceRotateTo(at);
        Seconds(0.8);
    }
    // A button of its panel, where it hangs in the world.
    void TapOn(const std::string& uid, const std::string& button, int times = 1) {
        // This finds the button below the point itself, so it works for a panel that hangs in the
        // world. A card shown on the HUD lies under InteractivePointPanel instead, and tests tap
        // it there through At.
        ASSERT_TRUE(Point(uid)) << uid;
        const auto* panel = Point(uid)->Object().GetBelow<markers::APointPanel>();
        ASSERT_TRUE(panel) << uid << " is closed";
        Tap(*panel->Object().Child(button), times);
    }
    // Projects the thing through the main camera once and sends all the taps to that pixel, even
    // if the panel moves or closes after the first. The name hides the Tap of AfterStory that
    // takes a path, so a Visitor needs an object here.
    void Tap(const engine::SceneObject& thing, int times = 1) {
        const Vector3 pixel = engine::Camera::Main(GetWorld())->ToScreen(thing.GetTransform().Position());
        while (times-- > 0) {
            Finger().Tap(engine::Vector2{pixel.x, pixel.y});
            Frames(3);
        }
    }
    // Checks both ways in which a note is shown: on its point when he looks at that, and on the
    // HUD when he looks down at the thing it belongs to. It ends with the HUD card open, and a
    // caller may go on to tap it.
    void LookAtNote(const std::string& place) {
        Visit("Note_" + place, {-1, 0.5f, -1.2f});
        Screenshot("points-note-" + place);
        EXPECT_TRUE(IsOpen("Note/Point/InteractivePoint/Face/Panel/Lor")) << place;
        Player().ForceRotateTo(Point("Note_" + place)->Target()->GetTransform().Position());
        Seconds(0.5);
        Screenshot("points-note-below-" + place);
        EXPECT_TRUE(IsOpen("InteractivePointPanel/At/Lor")) << "it hangs over his picture";
    }
    // Being on the surface is not enough, since the place may still be loading. The result is
    // returned so that the test can ASSERT on it and stop, instead of checking a place he never
    // reached.
    bool IsDown() {
        return Until([] { return RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 5);
    }
    // Kills the game and starts it again, then waits until the locations are preloaded and none is
    // loading. Treat points, panels and containers fetched before it as stale, and fetch them
    // anew.
    void Restart() {
        Kill();
        Start();
        Frames(1);
        EXPECT_TRUE(Until([] { return MapLocationManager::IsPreLoaded && !MapLocationManager::IsLoading; }, 5));
        Seconds(1);
    }
};

}  // namespace

TEST(Points, AGateGrowsFromADotToAPanelAndTakesHimDown) {
    Visitor game;
    // The strength is remembered before the trip, so the later check compares a difference and
    // doesn't depend on how much he starts with.
    const int strength = game.Get<craft::ICraftStaminaManager>().GetCurrent();
    game.Player().SetLocalPosition({-1, 1.7f, -3});
    game.Player().ForceRotateRaw({0, 70, 0});
    game.Seconds(0.5);
    game.Screenshot("points-dots");
    game.Visit("Travel_Loc_Start", {-3.4f, 0.6f, 1});
    game.Player().ForceRotateRaw({5, 136, 0});
    game.Seconds(0.5);
    game.Screenshot("points-sign");
    game.Visit("Travel_Loc_Start", {-2.2f, 0.5f, 0});
    game.Screenshot("points-gate");
    // It looks for the panel anew at each call, so the same question serves for the open and for
    // the closed gate. It needs the point to exist, because the result of Point is used unchecked.
    const auto isOpen = [&] { return game.Point("Travel_Loc_Start")->Object().GetBelow<markers::APointPanel>(); };
    EXPECT_TRUE(isOpen());
    game.Player().ForceRotateRaw({0, 125, 0});
    game.Seconds(0.5);
    EXPECT_FALSE(isOpen()) << "beside him it is a sign again";
    // He has to face the gate again first: TapOn fails when no panel is open below the point.
    game.Visit("Travel_Loc_Start", {-2.2f, 0.5f, 0});
    game.TapOn("Travel_Loc_Start", "Go", 3);
    ASSERT_TRUE(game.IsDown());
    EXPECT_EQ("Loc_Start", *MapLocationManager::CurrentLocation);
    // One trip costs 2, however often Go was tapped. With 10 at the start he must have 8 left; if
    // each of the three taps were charged, it would be 4.
    EXPECT_EQ(strength - 2, game.Get<craft::ICraftStaminaManager>().GetCurrent());

    // From the deck, by the panel that comes to the HUD with his look, and goes with it.
    game.Get<RecallManager>().ReturnToRaft();
    game.Seconds(1);
    // The hint and the pointer are fired once and stay wanted through the visits that follow. The
    // card merely moves the hint from Near to Above and hides the pointer, so both must be back
    // when he turns away.
    game.Get<chains::ShowScreenHint>().Fire({.HintAnchorUid = "Near", .TextLocalizationKey = "Points.Gate"});
    game.Get<markers::RoundPointerShow>().Fire(game.Point("Travel_Loc_Start")->Object());
    // The first stand is about 2 units from its gate and the second about 7, so the HUD card is
    // tried from near and from afar.
    for (const auto& [gate, from] :
         {std::pair("Travel_Loc_Start", Vector3{-2.2f, 0.5f, 0}), {"Travel_Loc_Base", Vector3{-7, 0.6f, 2}}}) {
        game.Visit(gate, from);
        EXPECT_FALSE(game.IsOpen("ScreenHint/Near")) << "it would lie on the button of " << gate;
        EXPECT_TRUE(game.IsOpen("ScreenHint/Above")) << "he has it still to do";
        EXPECT_FALSE(game.IsOpen("RoundPointer/Pointer")) << "it would lie on the words of " << gate;
    }
    // The widths give a picture of 4:3 and one of 16:9 at the same height, each with another
    // language, since the length of the words changes the layout. The wide window and English come
    // last and stay for the rest of the test.
    for (const auto& [width, name, language] :
         {std::tuple{960, "tablet", framework::Language::Russian}, {1280, "wide", framework::Language::English}}) {
        game.GetWorld().Get<engine::Window>().SetSize(width, 720);
        game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language);
        game.Get<ui::AlertsShow>().Fire("Lever.NotYet");
        game.Frames(5);
        game.Screenshot(std::string("points-hud-") + name);
        const auto corners = [&](const char* path) { return game.At(path).Get<engine::Rectangle>()->Corners(); };
        // Compares the hint's corner 0 with the alert's corner 1 by height. Equal values pass, so
        // the two may touch but not overlap.
        EXPECT_GE(corners("ScreenHint/Above")[0].y, corners("AlertsWindow/First")[1].y) << "both are to be read";
    }
    game.Player().ForceRotateRaw({0, 180, 0});
    game.Seconds(0.3);
    EXPECT_FALSE(game.IsOpen("InteractivePointPanel/At/Teleport"));
    EXPECT_TRUE(game.IsOpen("ScreenHint/Near"));
    EXPECT_TRUE(game.IsOpen("RoundPointer/Pointer"));
    // A hint at Aim behaves unlike the one at Near: it isn't moved to another anchor while a card
    // is open but goes away.
    game.Get<chains::ShowScreenHint>().Fire({.HintAnchorUid = "Aim", .TextLocalizationKey = "Points.Gate"});
    game.Seconds(0.3);
    EXPECT_TRUE(game.IsOpen("ScreenHint/Aim"));
    game.Visit("Travel_Loc_Base", {-7, 0.6f, 2});
    EXPECT_FALSE(game.IsOpen("ScreenHint/Aim")) << "advice waits while he reads a card";
    // The tap goes to the card on the HUD while he stands some 7 units from the gate, and it must
    // take him down just as the panel in the world did.
    game.Finger().Tap(game.At("InteractivePointPanel/At/Teleport/Go"));
    ASSERT_TRUE(game.IsDown());
    EXPECT_EQ("Loc_Base", *MapLocationManager::CurrentLocation);
}

TEST(Points, EUsesWhatHeStandsAtNotACardFarBehindIt) {
    Visitor game;
    game.Visit("Mend_Loc_Resources", {8, 0.5f, 0});
    // Tells whether E would act on a card now. All cards share the uid PointCard, so this doesn't
    // say which card it is, and no offer at all counts as false.
    const auto pressesCard = [&] {
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        return offered && offered->GetUid() == "PointCard";
    };
    EXPECT_TRUE(pressesCard());
    engine::SceneObject& lever = game.GetWorld().Make("Lever");
    const engine::Transform& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
    // The lever is put 1.5 units before the camera, right in the line of sight to a card that is
    // about 8 units away. What is nearer has to win.
    lever.GetTransform().SetPosition(eyes.Position() + eyes.Forward() * 1.5f);
    lever.SetLayer("Switcher");
    lever.Add<engine::BoxCollider>().SetSize(engine::Vector3::One() * 0.3f);
    game.Seconds(0.3);  // a moment later he doesn't press for what he saw before
    EXPECT_FALSE(pressesCard());
    EXPECT_FALSE(game.IsOpen("InteractivePointPanel/At/LongUnlock")) << "its letter would lie";
    lever.Destroy();
    game.Seconds(0.3);
    // With the lever gone the card must be offered again. This also shows that the lever was the
    // reason for the refusal, not a change in his stand or look.
    EXPECT_TRUE(pressesCard());
    engine::Transform& fire = game.Place("Campfire", {1.2f, 0, -1}).GetTransform();
    // The fire is moved after it is placed, to be measured from where he stands: 1.2 units ahead
    // and 1.5 below his position. His look passes above it, and it must still take E from the
    // card.
    fire.SetPosition(game.Player().Position() + game.Player().GetTransform().Forward() * 1.2f - Vector3::Up() * 1.5f);
    game.Seconds(0.3);
    EXPECT_FALSE(pressesCard()) << "he looks over a station";
    fire.Object().Destroy();

    // The card of the broken wheel opens as he comes, and he looks at the lever beside it.
    const Vector3 helm = game.At("Helm").GetTransform().Position();
    // He comes nearer in three steps, so that the card can open on the way, before the lever is
    // within reach. What is offered gets checked after the last step, at 1.3.
    for (const float away : {4.f, 2.f, 1.3f}) {
        game.Player().SetPosition(helm + Vector3{-away, 0.5f, 0});
        game.Seconds(0.5);
        game.Player().ForceRotateTo(helm);
        game.Seconds(0.5);
    }
    game.Screenshot("points-helm");
    const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
    // A missing offer becomes an empty string, so the test fails with a readable difference
    // instead of following a null pointer.
    EXPECT_EQ("Switchers", offered ? offered->GetUid() : "");
    // From this second stand, further off and a little to the side, it is the open card that is
    // asked about, not the offer: there must be none.
    game.Player().SetPosition(helm + Vector3{-2.1f, 0.3f, 0.6f});
    game.Seconds(0.5);
    game.Player().ForceRotateTo(helm + Vector3{0, 0.1f, 0});
    game.Seconds(0.8);
    EXPECT_FALSE(game.Get<markers::InteractivePointFocusValidation>().Open()) << "its letter would lie here, too";
}

TEST(Points, TheCardOfTheBurnerIsNotReadOverTheBenchThatEOpens) {
    Visitor game;
    const Vector3 bench = game.Place("Workbench", {2, 0, 2.1f}).GetTransform().Position();
    const Vector3 burner = game.Point("Burner")->Target()->GetTransform().Position();
    game.Player().SetLocalPosition({1.7f, 1.7f, -0.9f});
    game.Seconds(0.5);
    // Each row holds where he looks, what E must offer and which card must be open, with an empty
    // string for no card. He stays in the same spot throughout, so the look alone decides. At the
    // burner the station and its card go together; at the bench no card may show.
    for (const auto& [at, opens, card] : {std::tuple{bench + Vector3{0, 0.9f, 0}, "Building_Workbench", ""},
                                          {bench + Vector3{0, 2.4f, 0}, "Building_Workbench", ""},  // over its back
                                          {burner + Vector3{0, 0.9f, 0}, "Building_Burner", "Burner"}}) {
        game.Player().ForceRotateTo(at);
        game.Seconds(0.8);
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        EXPECT_EQ(opens, offered ? offered->GetUid() : "");
        const auto* read = game.Get<markers::InteractivePointFocusValidation>().Open();
        EXPECT_EQ(card, read ? read->Uid() : "");
    }
}

TEST(Points, WhoBumpsIntoAFurnaceDoesntReadTheCardBehindIt) {
    Visitor game;
    const Vector3 wheel = game.Point("RaftEngine")->GetTransform().Position();
    const auto reads = [&] { return bool(game.Get<markers::InteractivePointFocusValidation>().Open()); };
    game.Visit("RaftEngine", {-2.3f, 0, 0});
    // Without the furnace he does read the card from here. Otherwise the refusals below would
    // prove nothing.
    EXPECT_TRUE(reads());
    // The furnace stands 1.3 units before the wheel on his side, and he is 2.3 away, so it comes
    // between him and the card.
    game.Place("Furnace", {0, 0, 0}).GetTransform().SetPosition(wheel + Vector3{-1.3f, -1.7f, -0.3f});
    game.Seconds(0.5);
    // The first pass looks from where he stood, the second after he has walked on towards the
    // furnace. Turning him comes after the walk, because the angle to the wheel has changed by
    // then.
    for (const double walks : {0., 1.}) {
        game.WalkAhead(walks);
        game.Player().ForceRotateTo(wheel + Vector3{0, -0.3f, -0.3f});
        game.Seconds(0.8);
        game.Screenshot("points-furnace-" + std::to_string(int(walks)));
        EXPECT_FALSE(reads()) << walks;
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        EXPECT_EQ("Building_Furnace", offered ? offered->GetUid() : "") << walks;
    }
}

TEST(Points, EIsAnsweredOnTheCardThatHeSees) {
    Visitor game;
    game.Visit("RaftEngine", {-1.3f, 0, 0});
    game.Player().ForceRotateTo(game.At("Wheel").GetTransform().Position());
    game.Seconds(0.8);
    ASSERT_TRUE(game.IsOpen("InteractivePointPanel/At/LongUnlock"));
    // E is pressed here as a touch on the HUD, by another finger than the one the other tests use
    // by default.
    game.Finger(1).Tap(game.At("UIControll/Interaction/Aimed"));
    game.Seconds(0.5);
    game.Screenshot("points-hud-answer");
    const auto* words = game.At("InteractivePointPanel/At/LongUnlock/News/Text").Get<engine::Text>();
    // Any words will do as an answer. The check doesn't name them, so it holds in each language
    // and when the texts are rewritten.
    EXPECT_NE("", words->GetText());
}

TEST(Points, WhatEPaysIsSeen) {
    Visitor game;
    game.Visit("RaftEngine", {-1.9f, 0, 0});
    // He looks half a unit beside the point, not straight at it, to reach the case where E still
    // offers the card although his look has slid off.
    game.Player().ForceRotateTo(game.Point("RaftEngine")->GetTransform().Position() + Vector3{0, 0, 0.5f});
    game.Seconds(0.8);
    game.Screenshot("points-beside-wheel");
    const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
    // The opacity matters only if E acts on the card, so the test stops here when it doesn't.
    // Above 0.9 rather than exactly 1 leaves room for a fade that is nearly done.
    ASSERT_EQ("PointCard", offered ? offered->GetUid() : "");
    EXPECT_GT(game.Point("RaftEngine")->Object().GetBelow<engine::Canvas>()->Alpha(), 0.9f);
}

TEST(Points, ACardThatWouldBeCutOffBelowThePictureIsShownInIt) {
    Visitor game;
    for (const float away : {2.f, 0.9f, 0.5f}) {
        game.Visit("Mend_Loc_Resources", {away, 0, 0});
        // His yaw is kept and his pitch set to zero, so he looks level. The nearer he stands, the
        // further the card sinks in the picture.
        game.Player().ForceRotateRaw({0, game.Player().YawValue(), 0});
        game.Seconds(0.8);
        // Expected on the HUD is the nearest stand alone: 2 and 0.9 are not below 0.6 and give
        // false, 0.5 gives true.
        EXPECT_EQ(away < 0.6f, game.IsOpen("InteractivePointPanel/At/LongUnlock")) << away;
    }
}

TEST(Points, ABrokenGateIsReadByWhoLooksThroughItsOpening) {
    Visitor game;
    // The stands lie 0.7 to either side of the point and between 0.8 and 3.4 before it. With the
    // same yaw for all three he looks past the point, through the gate, and the card must be
    // offered all the same.
    for (const Vector3 from : {Vector3{1.2f, 0, 0.7f}, Vector3{0.8f, 0, -0.7f}, Vector3{3.4f, 0, 0.7f}}) {
        game.Visit("Mend_Loc_Resources", from);
        game.Player().ForceRotateRaw({0, 270, 0});
        game.Seconds(0.8);
        game.Screenshot("points-opening-" + engine::ToText(from.x));
        const auto* offered = game.Get<actions::ActivityController>().InteractionActivity().Get();
        EXPECT_EQ("PointCard", offered ? offered->GetUid() : "") << from.x;
    }
}

TEST(Points, WhatStandsBesideHimCoversNothing) {
    Visitor game;
    for (const auto& [uid, away] : {std::pair{"RaftEngine", Vector3{-0.4f, 0, -0.65f}},
                                    {"RaftEngine", {-0.4f, 0, 0.65f}},
                                    {"Burner", {0.7f, 0, 0.5f}},
                                    {"Burner", {-0.7f, 0, 0.5f}}}) {
        game.Visit(uid, away);
        // The yaw follows the side he stands on: 90 when he is at negative x, 270 otherwise. So he
        // looks along the x axis past the thing, which stays 0.5 or 0.65 to his side, and no card
        // may count as being read.
        game.Player().ForceRotateRaw({0, away.x < 0 ? 90.f : 270.f, 0});
        game.Seconds(0.8);
        game.Screenshot(std::string("points-beside-") + uid);
        EXPECT_FALSE(game.Get<markers::InteractivePointFocusValidation>().IsReading()) << uid;
    }
}

TEST(Points, WhoLooksAtTheSignOnTheFenceReadsItFromAnyDistance) {
    Visitor game;
    game.GoDown("Loc_Base");
    // Each row holds a position in the world, a yaw and whether he reads. The second and the last
    // row share one position and differ in yaw, 15 against -20, so it is the look and not the
    // distance that makes the sign unread.
    for (const auto& [from, yaw, reads] : {std::tuple{Vector3{0.3f, 0.7f, 14.5f}, 0.f, true},
                                           {{-0.2f, 0.7f, 16.4f}, 15.f, true},
                                           {{0.3f, 0.7f, 17}, 0.f, true},
                                           {{-0.2f, 0.7f, 16.4f}, -20.f, false}}) {
        game.Player().SetPosition(from);
        game.Player().ForceRotateRaw({0, yaw, 0});
        game.Seconds(1);
        EXPECT_EQ(reads, game.Get<markers::InteractivePointFocusValidation>().IsReading()) << from.z << ", " << yaw;
    }
}

TEST(Points, NoRemarkHangsBeforeAnEnemy) {
    Visitor game;
    game.GoDown("Loc_Quest1");
    // One model is kept for the whole loop, so that the enemy sent away is the same one that was
    // summoned.
    creatures::EnemyModel burrower;
    // The first pass shows the remark without an enemy, the second its absence, and the third that
    // it comes back once the enemy has gone.
    for (const bool isThere : {false, true, false}) {
        if (isThere)
            game.Get<creatures::MonsterSummon>().Fire(burrower);
        else
            game.Get<creatures::MonsterUnSummon>().Fire(burrower, "");
        game.Visit("Note_Loc_Quest1", {0, 0, 2});
        EXPECT_EQ(!isThere, game.Get<markers::InteractivePointFocusValidation>().IsReading());
        // Even a focus set from outside must not open the note while the enemy is there, so the
        // panel in the world is checked again after it.
        game.Point("Note_Loc_Quest1")->SetFocused(2);  // as after a tap
        game.Seconds(1);
        EXPECT_EQ(!isThere, game.IsOpen("Note/Point/InteractivePoint/Face/Panel/Lor"));
    }
}

TEST(Points, NoRemarkHangsBeforeWhomHeCanTalkTo) {
    Visitor game;
    game.GoDown("Loc_Base");
    const Vector3 frog = game.Point("Figure_House")->GetTransform().Position();
    const Vector3 mara = game.GetWorld().Find<npc::NpcView>()->GetTransform().Position() + Vector3{0, 1.2f, 0};
    // He stands in one spot and turns from the frog to the one he can talk to. In the first pass a
    // card must be open, in the second Open must give null.
    for (const bool isAsked : {false, true}) {
        game.Player().SetPosition(frog + Vector3{0, 1, 1.4f}), game.Seconds(0.5);
        game.Player().ForceRotateTo(isAsked ? mara : frog + Vector3{0, 0.2f, 0}), game.Seconds(0.8);
        game.Screenshot("points-frog-" + std::to_string(isAsked));
        EXPECT_EQ(isAsked, !game.Get<markers::InteractivePointFocusValidation>().Open());
    }
}

TEST(Points, NobodysWordsLieOverTheCardThatHeReads) {
    Visitor game;
    game.GoDown("Loc_Base");
    game.Visit("Yard_Arch", {0, -0.4f, -2.5f});
    game.Player().ForceRotateTo(game.Point("Yard_Arch")->GetTransform().Position() - Vector3{0, 0.3f, 0});
    for (const char* time : {"before", "while", "after"}) {
        // Adding to this statistic is what starts the talk. The time is compared as a std::string
        // because comparing two char pointers would compare addresses and not letters.
        if (time == std::string("while")) game.Get<app::StatisticsAdd>().Fire("start.simpleDialog.Aboard", 1);
        // The last pass waits 12 instead of 2, long enough for the words to go away by themselves.
        game.Seconds(time == std::string("after") ? 12 : 2);
        game.Screenshot(std::string("points-words-") + time);
        EXPECT_EQ(time == std::string("while"), game.IsOpen("ModernDialogWindowSmall/Normal")) << time;
        // While the talk is shown the card he reads moves to the HUD, clear of the words, and
        // before and after it there is none on the HUD.
        EXPECT_EQ(time == std::string("while"), bool(game.Get<markers::InteractivePointFocusValidation>().OnHud()))
            << time;
    }
}

TEST(Points, NobodyReadsThroughAGateOrOverTheBackOfADesk) {
    Visitor game;
    for (const auto& [uid, away] :
         {std::pair{"RaftEngine", 1.3f}, {"Travel_Loc_Base", 1.4f}, {"Mend_Loc_Quest1", 1.4f}})
        for (const bool isBehind : {false, true}) {
            // The front is at negative x for all three points, and the same distance is used
            // behind them, so that the side is all that differs.
            game.Visit(uid, {isBehind ? away : -away, 0.5f, 0});
            game.Screenshot(std::string("points-") + uid + (isBehind ? "-behind" : ""));
            const bool reads = !isBehind || std::string(uid).starts_with("Mend");  // it can be walked through
            // From the front all three are read. From behind, Travel_Loc_Base gives false and
            // Mend_Loc_Quest1 gives true, by the start of the uid.
            EXPECT_EQ(reads, bool(game.Get<markers::InteractivePointFocusValidation>().Open())) << uid;
        }
}

// Nothing is paid twice or given back, wherever the game was killed.
TEST(Points, AGateIsMendedInTwoVisits) {
    Visitor game;
    const std::string gate = "Mend_Loc_Resources";
    // Returns what has been paid so far for each need, in the order of the recipe. In this test
    // the first amount is planks, the second nails and the third rope.
    const auto paid = [&] {
        std::vector<int> amounts;
        for (const auto& each : game.Get<markers::InteractivePointLongUnlocks>().Get(gate, "FirstZoneGate"))
            amounts.push_back(each.CurrentAmount);
        return amounts;
    };
    game.Give("Plank", 5), game.Give("Rope", 3);
    // Counted after the gift, so the later check asks for a difference of 2 and doesn't care what
    // he had before.
    const int ropes = game.Has("Rope");
    game.Visit(gate, {2.2f, 0.5f, 0});
    game.Screenshot("points-broken");
    // He can't pay for all of it, so the first tap only asks. The second follows three frames
    // later, too soon to count as an answer.
    game.TapOn(gate, "Fill", 2);
    game.Seconds(0.5);
    game.Screenshot("points-only-a-part");
    EXPECT_EQ((std::vector{0, 0, 0}), paid()) << "he may need it elsewhere";
    game.Seconds(5);
    game.TapOn(gate, "Fill");
    game.Seconds(0.5);
    EXPECT_EQ((std::vector{0, 0, 0}), paid()) << "the question had gone: it comes again";
    // Together with the half second before, the question has now stood for about 1.1 seconds, so
    // the next tap counts as a yes.
    game.Seconds(0.6);
    game.TapOn(gate, "Fill");
    game.Seconds(0.3);
    game.Screenshot("points-not-enough");
    // All 5 planks go in, no nails, and 2 of his ropes: the rope is capped at what the gate needs,
    // and the third one stays with him.
    EXPECT_EQ((std::vector{5, 0, 2}), paid());
    game.Restart();
    EXPECT_EQ((std::vector{5, 0, 2}), paid());
    EXPECT_EQ(0, game.Has("Plank"));
    EXPECT_EQ(ropes - 2, game.Has("Rope"));
    EXPECT_FALSE(game.Point("Travel_Loc_Resources"));

    // Places a chest and returns its container. After the restart it is called again, so that the
    // count comes from the new game and not from a container of the one that was killed.
    const auto chest = [&] {
        game.Place("ChestNormal", {0, 0, -3});
        return *game.Get<items::PlayerBackpacksManager>().GetChests(false);
    };
    const items::StackContainer inIt = chest();
    ASSERT_TRUE(inIt.Put({"Plank"}, 4) && inIt.Put({"Nails"}, 4));
    game.Give("Plank");
    game.Visit(gate, {2.2f, 0.5f, 0});
    game.TapOn(gate, "Fill", 2);  // once is enough
    game.Restart();
    EXPECT_EQ(0, game.Has("Plank"));
    // Three planks were still wanted after the first 5. The one he carries goes first and the
    // chest gives 2 of its 4, which leaves 2. Charging the second tap as well would leave fewer.
    EXPECT_EQ(2, chest().Count({"Plank"})) << "what he carries goes first";
    EXPECT_EQ(1, game.Get<app::StatisticsManager>().Get("repair." + gate));
    EXPECT_TRUE(game.Get<world::LocationTravelSaver>().Get("Loc_Resources").Repaired);
    // Lock and travel point take turns: the lock's point is gone once the gate is mended, and the
    // travel point, null before, can now be visited.
    EXPECT_FALSE(game.Point(gate));
    game.Visit("Travel_Loc_Resources", {2.2f, 0.5f, 0});
    game.Screenshot("points-mended");
    game.TapOn("Travel_Loc_Resources", "Go");
    EXPECT_TRUE(game.IsDown());
}

TEST(Points, TheMendedWheelOpensTheMap) {
    Visitor game;
    // Looks at the wheel and taps the middle of a picture of 1280 by 720, so the tap lands on
    // whatever he looks at. The same gesture is made before and after the mending, and the map
    // must open only after it.
    const auto turn = [&] {
        game.Player().ForceRotateTo(game.At("Wheel").GetTransform().Position());
        game.Seconds(0.5);
        game.Finger().Tap(engine::Vector2{640, 360});
        game.Seconds(1);
    };
    game.Give("SteamGear"), game.Give("IronIngot", 4), game.Give("Plank", 4);
    game.Visit("RaftEngine", {-1.3f, 0, 0});
    game.Screenshot("points-wheel");
    turn();
    EXPECT_FALSE(game.IsOpen("AreasMapWindow/Main"));
    game.Screenshot("points-wheel-tapped");  // it tells what it wants
    // One tap is enough here, because he was given all that the wheel wants and no question about
    // a part comes up.
    game.Finger().Tap(game.At("InteractivePointPanel/At/LongUnlock/Fill"));
    game.Seconds(1);
    turn();
    game.Screenshot("points-wheel-mended");
    EXPECT_TRUE(game.IsOpen("AreasMapWindow/Main"));
}

TEST(Points, ANoteIsReadOnce) {
    const auto note = "Note/Point/InteractivePoint/Face/Panel/Lor";
    Visitor game;
    game.GoDown("Loc_Start");
    // A tap on its sign leads him there, and so does one on the paper.
    for (const char* part : {"Note/Tap", "Note/Point/InteractivePoint/Face/Sign"}) {
        game.Visit("Note_Loc_Start", {-3, 0.5f, -2});
        game.Player().ForceRotateTo(game.Point("Note_Loc_Start")->GetTransform().Position() + Vector3{0, 1, 0});
        game.Seconds(0.5);
        game.Screenshot("points-letter");
        EXPECT_FALSE(game.IsOpen(note));
        game.Tap(game.At(part));
        game.Seconds(2);
        game.Screenshot("points-note");
        EXPECT_TRUE(game.IsOpen(note)) << part;
    }
    game.Get<RecallManager>().ReturnToRaft();  // what only goes out of sight comes back
    game.Restart();
    game.GoDown("Loc_Start");
    game.Visit("Note_Loc_Start", {-1.5f, 0.5f, -1});
    game.Until([&] { return game.IsOpen(note); });
    game.PressKey("E");  // he wants to read it
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen(note));
    const Vector3 paper = game.Point("Note_Loc_Start")->Target()->GetTransform().Position();
    // Twice his position minus the paper's is the paper mirrored through him, so he turns his back
    // on it. On one axis, with him at 3 and the paper at 5, he looks towards 1.
    game.Player().ForceRotateTo(game.Player().Position() * 2 - paper);
    game.Seconds(1);
    game.Player().ForceRotateTo(paper);
    // Waits for the moment in which the card opens, without a pause after it, so that E falls
    // together with the opening. Such a press must not close the note at once.
    game.Until([&] { return game.Get<markers::InteractivePointFocusValidation>().Open(); });
    game.PressKey("E");  // in the very moment in which it opens on the HUD
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("InteractivePointPanel/At/Lor"));
    // TapOn needs the panel in the world, and the look at the paper had brought up the one on the
    // HUD. So he looks back at the point before he taps Read.
    game.Player().ForceRotateTo(game.Point("Note_Loc_Start")->GetTransform().Position());
    game.Seconds(1.5);
    game.TapOn("Note_Loc_Start", "Read");
    game.Restart();
    EXPECT_FALSE(game.Point("Note_Loc_Start"));
    // Another point is still there, so the note is missing because it was read and not because no
    // points are up after the restart.
    EXPECT_TRUE(game.Point("Boats_Signpost"));
}

TEST(Points, ANoteIsntCoveredByTheWayToTheMap) {
    Visitor game;
    game.GoDown("Loc_Base");
    // This statistic brings up the button to the map, which the note has to push aside while it is
    // open and give back once it has been read.
    game.Get<app::StatisticsAdd>().Fire("dialog.close.JourneyBegins", 1);
    game.Seconds(0.5);
    const auto isThere = [&] { return game.IsOpen("ModernDialogWindowSmall/Map/Button"); };
    EXPECT_TRUE(isThere());
    game.LookAtNote("Loc_Base");
    EXPECT_FALSE(isThere());
    game.Seconds(1.5);  // he reads
    game.Finger().Tap(game.At("InteractivePointPanel/At/Lor/Read"));
    game.Seconds(1);
    EXPECT_TRUE(isThere());
}

class Gates : public testing::TestWithParam<const char*> {};
// The lambda names each run after its zone, as in Of/Gates.AreMendedAndLeadToNotes/FirstZone,
// instead of by a number. Names may hold letters, digits and underscores, so a new zone has to
// keep to these.
INSTANTIATE_TEST_SUITE_P(Of, Gates, testing::Values("FirstZone", "SecondZone", "ThirdZone"),
                         [](const auto& zone) { return std::string(zone.param); });

TEST_P(Gates, AreMendedAndLeadToNotes) {
    Visitor game;
    // The zone is entered only when he isn't in it already, so the zone the game starts in is
    // tested without a change of zone.
    if (*world::LocationZonesManager::CurrentZone != GetParam()) {
        game.Get<world::EnterZone>().Fire(GetParam(), "", false);
        game.Seconds(2);
    }
    for (const world::LocationInZone& place : game.Get<world::LocationZones>().Get(GetParam())->Locations) {
        SCOPED_TRACE(place.Location);
        const std::string lock = "Mend_" + place.Location, gate = "Travel_" + place.Location;
        // He comes to each gate from the side of x = 0. A place at x = 5 is approached from -2.2
        // and one at x = -5 from 2.2; x = 0 falls to the second case.
        const Vector3 before{place.StartPosition.x > 0 ? -2.2f : 2.2f, 0.5f, 0};
        // A locked place must not offer the trip before its gate is mended, and an open one must
        // offer it from the start.
        EXPECT_EQ(place.Locked, !game.Point(gate));
        if (place.Locked) {
            ASSERT_TRUE(game.Point(lock));
            // The recipe is a reference into the point, so it must be used up before the tap on
            // Fill, after which the mended lock's point goes away.
            const std::string& recipe = game.Point(lock)->Point().PanelParameter.Recipe;
            for (const auto& need : game.Get<markers::InteractivePointLongUnlocks>().Get(lock, recipe))
                game.Give(need.Item->Uid.Uid, need.Amount);
            game.Visit(lock, before);
            game.TapOn(lock, "Fill");
            game.Seconds(0.5);
        }
        game.Visit(gate, before);
        game.TapOn(gate, "Go");
        // If he doesn't arrive, the whole test ends here: the later gates can't be visited from an
        // unknown place.
        ASSERT_TRUE(game.IsDown());
        EXPECT_EQ(place.Location, *MapLocationManager::CurrentLocation);
        game.Seconds(0.5);
        game.LookAtNote(place.Location);
        game.Get<RecallManager>().ReturnToRaft();
        game.Seconds(0.7);
    }
}

TEST(Points, PlacesOfTheStoryHaveNotesToo) {
    Visitor game;
    for (const char* place : {"Loc_Start_Ballon", "Loc_Corridor"}) {
        // The zone is left empty and the place is named instead, since these places are entered
        // directly and not through a gate.
        game.Get<world::EnterZone>().Fire("", place, true);
        ASSERT_TRUE(game.Until(
            [&] { return *MapLocationManager::CurrentLocation == place && !MapLocationManager::IsLoading; }));
        game.Seconds(1);
        game.LookAtNote(place);
    }
}

// What is paid from afar is paid, all that is open comes back after the menu, and a lock is mended once.
TEST(Points, ALockIsFilledFromTheHud) {
    Visitor game;
    const std::string gate = "Mend_Loc_Resources";
    // Finds the button once and taps that one spot, even if another panel takes its place
    // meanwhile. The taps are 0.15 seconds apart, so fill(3) ends about 0.3 seconds after its
    // first tap and fill(8) about 1.05, late enough to answer the question.
    const auto fill = [&](int times) {
        game.Visit(gate, {7, 0.6f, 2});
        ASSERT_TRUE(game.IsOpen("InteractivePointPanel/At/LongUnlock/Fill"));
        const auto button = engine::Finger::PlaceOf(game.At("InteractivePointPanel/At/LongUnlock/Fill"));
        while (times-- > 0) game.Finger().Tap(button), game.Seconds(0.15);
    };
    // Loads a scene and waits until it is the active one, then lets its points be set up. A scene
    // that never comes ends this lambda with a failure, and the test goes on.
    const auto enter = [&](const char* scene) {
        game.Get<app::Loading>().LoadScene(scene);
        ASSERT_TRUE(game.Until([&] { return game.GetWorld().Get<engine::Scenes>().Active().Name() == scene; }));
        game.Seconds(2);
    };
    game.Give("Plank", 8);
    fill(8);  // it asks first, and whoever taps on at once has not read that
    game.Screenshot("points-hud-lock");
    EXPECT_EQ(0, game.Has("Plank"));
    const auto isMarked = [&](const std::string& need) {
        return game.IsOpen("InteractivePointPanel/At/LongUnlock/Needs/" + need + "/Paid");
    };
    EXPECT_TRUE(isMarked("1")) << "he sees that they are in";
    EXPECT_FALSE(isMarked("2"));
    // Going to the other scene and back rebuilds the points without a kill, which is a different
    // way to lose them than Restart.
    enter("Map"), enter("Game");
    for (const char* point : {"Travel_Loc_Base", "Travel_Loc_Start", "Mend_Loc_Resources", "Mend_Loc_SweetWater",
                              "Mend_Loc_Quest1", "RaftEngine", "Burner"})
        EXPECT_TRUE(game.Point(point)) << point;

    game.Give("Nails", 4), game.Give("Rope", 2);
    fill(3);
    game.Screenshot("points-hud-afar");
    // Everything needed is at hand now, yet from afar three quick taps must not mend the gate,
    // because the question has not stood long enough.
    EXPECT_TRUE(game.Point(gate)) << "he may have meant what lies before him";
    fill(8);
    game.Seconds(1);
    game.Screenshot("points-hud-mended");
    // The taps went on after the gate was mended, and the repair still counts once.
    EXPECT_EQ(1, game.Get<app::StatisticsManager>().Get("repair." + gate));
    EXPECT_FALSE(game.Point(gate));
    EXPECT_TRUE(game.Point("Travel_Loc_Resources"));
    // The travel panel comes up where the lock's was, so the last taps may fall on its Go button.
    // None of them may send him down.
    EXPECT_FALSE(RecallManager::OnSurface) << "the button of the panel that came in its place wasn't meant";
}

// Shows the kinds of panels one after another, mainly for the screenshots. Checks are made where a
// button has an effect that can be measured: a look that turns him, and a crate that opens.
TEST(Points, EachKindHasItsPanel) {
    Visitor game;
    game.Visit("Burner", {-1.5f, 0.4f, 0});
    game.Screenshot("points-hint");
    game.GoDown("Loc_Base");
    for (const auto& [uid, name] :
         {std::pair{"Yard_Arch", "text"}, {"Yard_Fire", "text-icon"}, {"Yard_Saguaro", "sight"}}) {
        game.Visit(uid, {0.4f, 0.2f, -1.7f});
        game.Screenshot(std::string("points-") + name);
    }
    game.Visit("Yard_Crate", {1.2f, 0.3f, -1.2f});
    game.Screenshot("points-auto");
    game.TapOn("Yard_Crate", "Do");
    game.Seconds(1.5);
    game.Screenshot("points-auto-done");
    game.Restart();
    game.GoDown("Loc_Start");
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Visit("Boats_Signpost", {-0.5f, -0.3f, -1.8f});
    game.Screenshot("points-look");
    game.TapOn("Boats_Signpost", "Look");
    game.Seconds(1);
    game.Screenshot("points-looked");
    // A positive dot product means that the recall point lies in the half of the world before him,
    // less than 90 degrees off his look. So Look has turned him towards it, though not necessarily
    // straight at it.
    EXPECT_GT(engine::Dot(game.Player().GetTransform().Forward(),
                          game.At("RecallPoint").GetTransform().Position() - game.Player().Position()),
              0);
    game.Visit("Boats_Crate", {1.2f, 0.3f, -1.2f});
    game.Screenshot("points-auto-hint");
    game.TapOn("Boats_Crate", "Do");
    game.Seconds(1.5);
    EXPECT_TRUE(game.IsOpen("DropContainer"));
}
