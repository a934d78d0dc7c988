// What the world tells from afar: signs over stations, outlines around what can be taken, words, and the pointer. Look
// at build/play/signs-*.png.

#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/Text3D.h"
#include "engine/render/Window.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/markers/pointer/RoundPointerSignals.h"
#include "game/markers/scene/DotMarker.h"
#include "game/markers/scene/HudCover.h"
#include "game/markers/texts/TextMarkerComponent.h"
#include "game/player/health/DamageSignals.h"
#include "game/quests/tracking/TrackSignals.h"
#include "game/stations/burner/BurnerManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Carpenter.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace engine;

namespace {

// Plays a running game and checks what is shown over things in the world and at the rim of the
// picture. A test places or finds a thing, puts the player somewhere with Look, and then reads the
// state of the sign, the words or the pointer. Look waits before it returns, so what is expected
// after it is already settled. Signs are reached through the object they belong to, parts of the
// screen through their path. Pictures are saved on the way, but nothing here compares them; only
// the expectations can fail a test.
struct Signs : AfterStory {
    Signs() { WaitForRaft(); }
    // Stands there and looks at the thing, for as long as a sign needs to come or go.
    void Look(Vector3 from, Vector3 at, const std::string& picture) {
        auto& player = Get<actions::Movement>();
        player.SetPosition(from);
        // The turn below is aimed at a point, so its angle depends on where he stands. The new
        // place has to take effect first.
        Frames(2);
        player.ForceRotateTo(at);
        Seconds(1.8);
        // An empty name still takes a picture, called just "signs-". The test that passes one
        // takes its own picture later, once its goal is in place.
        Screenshot("signs-" + picture);
    }
    // The path is looked up before the wait, so what it names must already be there. The wait lets
    // a window open or close before the next tap looks for its own path.
    void Tap(std::string_view path) { Finger().Tap(At(path)), Seconds(0.6); }
    void Speak(framework::Language language) {
        Get<framework::ILocalizationLanguage>().SetCurrentLanguage(language);
        Frames(2);
    }
};

}  // namespace

TEST(Signs, AStationTellsWhatItCooks) {
    Signs game;
    auto& fire = game.Place("Campfire", {0, 0.8f, 3});
    game.Place("Workbench", {2, 0.8f, 3}), game.Place("Furnace", {-2, 0.8f, 3});
    // All views are given in the fire's own space, so they hold wherever and however turned it is
    // placed.
    const auto at = [&](Vector3 point) { return fire.GetTransform().PointToWorld(point); };
    const SceneObject& sign = *fire.Object().Child("StationSequenceMarker");
    const Vector3 head = at({0, 0.9f, 0});
    // The same sign is seen from 2.5, 4.2 and 6 away. At 2.5 its icon shows, at 4.2 only a picture
    // is taken, and at 6 the whole head must be inactive.
    game.Look(at({0, 0.1f, -2.5f}), head, "idle");
    EXPECT_TRUE(sign.Child("Head/Icon")->ActiveInScene());

    game.Give("Meat", 3);
    game.Finger().Tap(*sign.Child("Head"));
    game.Seconds(0.6);
    ASSERT_TRUE(game.IsOpen("SequenceStation")) << "a tap on the sign is one on its station";
    game.Tap("StationUpgradableRecipes/List/Content/Level/Recipes/1");
    // Two taps on Cook, so that the first jump in time below can leave one portion done and one
    // still cooking.
    game.Tap("SequenceStation/Recipe/Buttons/Cook"), game.Tap("SequenceStation/Recipe/Buttons/Cook");
    game.Tap("CraftUpgradable/Main/Close");
    game.Seconds(8);
    game.Look(at({0, 0.1f, -2.5f}), head, "cooking");
    EXPECT_TRUE(sign.Child("Head/Cells/Time")->ActiveInScene());
    game.Look(at({0, 0.1f, -4.2f}), head, "far");
    // He looks 2.2 aside from 2.5 away, about 41 degrees past the sign. Its collider must be off
    // there, or a tap near the rim would hit something unseen.
    game.Look(at({0, 0.1f, -2.5f}), at({2.2f, 0.9f, 0}), "edge");
    EXPECT_FALSE(sign.Child("Head/Tap")->Get<Collider>()->Enabled()) << "nobody sees it there";
    game.Look(at({0, 0.1f, -6}), head, "too-far");
    EXPECT_FALSE(sign.Child("Head")->ActiveInScene());

    game.MoveDate(25);
    game.Look(at({0, 0.1f, -2.5f}), head, "one-done");
    game.Look(at({0, 0.1f, -3.8f}), at({1.2f, 0.9f, 0}), "one-done-aside");
    // The window must be closed before the tap, else the expectation after it would hold without
    // any tap.
    ASSERT_FALSE(game.IsOpen("SequenceStation"));
    const Vector3 done = sign.Child("Head/Cells/Others/1")->GetTransform().Position();
    // The cell is a thing in the world, so its place is turned into a pixel with the camera as it
    // stands now. Moving him between this and the tap would make the tap miss.
    game.Finger().Tap(Camera::Main(game.GetWorld())->ToScreen(done).xy());
    game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("SequenceStation")) << "so is one on what is done";
    game.PressBack(), game.Seconds(0.6);
    game.MoveDate(45);
    game.Look(at({0, 0.1f, -2.5f}), head, "done");
    // The cell with the time goes once nothing is left to cook.
    EXPECT_FALSE(sign.Child("Head/Cells/Time")->ActiveInScene());
}

// Wherever the player looks, no sign lies under a part of the HUD.
TEST(Signs, KeepClearOfTheHud) {
    Signs game;
    game.GoDown("Loc_Base");
    const Transform& place = game.At("OnFoot/Things/Name").GetTransform();
    const auto& words = *game.At("OnFoot/Things/Name/Words").Get<Canvas>();
    const Vector3 from = place.PointToWorld({0, -7.6f, -18});
    // He turns until the words stand at that element.
    const auto lookPast = [&](const std::string& element, const std::string& picture) {
        Vector3 at = place.Position();
        // The first pass only looks straight at the words, so that the view is known. The three
        // after it correct the aim, more than once because turning the eyes is not quite the same
        // as shifting the picture.
        for (int i = 0; i < 4; ++i) {
            const Camera& eyes = *Camera::Main(game.GetWorld());
            const Vector3 before = eyes.GetTransform().Position(), way = place.Position() - before;
            const Ray through = eyes.RayThrough(Finger::PlaceOf(game.At(element)));
            // The ray gives the point seen behind the element, taken as far away as the words are.
            // What separates the words from it is added to the aim: if they stand 2 to the right
            // of that point, he aims 2 further right, and they come to lie on the element.
            if (i > 0) at = at + way - through.Direction * way.Length();
            game.Look(from, at, picture);
        }
    };
    // Here nothing of the HUD is in the way, and the words must be fully seen. Without this, words
    // that never show at all would pass the checks below.
    game.Look(from, place.Position() + Vector3{-4, -2, 0}, "clear-seen");
    EXPECT_EQ(1, words.Alpha());
    for (const char* element : {"StatusBar/Status/Bars/Hunger", "StatusBar/Purse", "UIControll/Action"}) {
        lookPast(element, "clear-" + game.At(element).Name());
        EXPECT_LT(words.Alpha(), 0.01f) << element;
    }
    const Camera& eyes = *Camera::Main(game.GetWorld());
    const Vector2 aboveTheMap = Finger::PlaceOf(game.At("MinimapPanel/Touch")) + Vector2{40, 111};
    // Hides takes a place in the world, not a pixel, so the pixel is turned into the point that
    // lies 40 deep behind it.
    EXPECT_TRUE(game.Get<markers::HudCover>().Hides(eyes.ToWorld(aboveTheMap.x, aboveTheMap.y, 40), eyes))
        << "the metres below a mark would lie under the map";
    EXPECT_TRUE(game.Get<markers::HudCover>().Hides(eyes.ToWorld(1250, 375, 40), eyes)) << "they would be cut in half";
}

// Else the mark over an enemy would leave him with each of his blows.
TEST(Signs, StandBesideAWound) {
    Signs game;
    const auto isClear = [&](Vector2 pixel) { return !game.Get<markers::HudCover>().Covers(pixel); };
    const auto& eyes = Camera::Main(game.GetWorld())->GetTransform();
    // The blow comes from 5 straight ahead of the eyes, the direction in which a mark over the
    // enemy would stand.
    game.Get<app::DamageWithPosition>().Fire("Bandit", 20, eyes.Position() + eyes.Forward() * 5);
    game.Frames(5), game.Screenshot("signs-wound");
    // The arc must really be shown, else the pixels would be clear for want of anything to cover
    // them.
    ASSERT_TRUE(game.IsOpen("UIDamage/From/Turn/Arc"));
    // Both pixels lie 180 beside x = 640, one on each side, at the same height.
    EXPECT_TRUE(isClear({460, 360}) && isClear({820, 360}));
}

TEST(Signs, WhatCanBeTakenIsOutlinedAndWordsStandOverPlaces) {
    Signs game;
    game.GoDown();
    const auto thing = [&](const std::string& name) -> SceneObject& { return game.At("OnFoot/Things/" + name); };
    // The stand is given in the thing's own space, but the height he looks at is added along the
    // world's axis. A tilted thing is therefore still looked at above its origin.
    const auto look = [&](const std::string& name, Vector3 from, float up, const std::string& picture) {
        const Transform& place = thing(name).GetTransform();
        game.Look(place.PointToWorld(from), place.Position() + Vector3{0, up, 0}, picture);
    };
    look("Crate3", {0, 1.2f, -1.7f}, 0.35f, "crate");
    game.Tap("UIControll/Interaction");
    game.Seconds(0.5);
    game.Tap("DropContainer/Take");
    // Same stand and same aim as before he took what was inside, so the two pictures differ only
    // by what that changed.
    look("Crate3", {0, 1.2f, -1.7f}, 0.35f, "crate-empty");
    look("PickAxe", {0, -0.8f, -5}, 0, "pickaxe");

    game.GoDown("Loc_Base");
    look("Name", {0, -7.6f, -18}, 0, "yard");
    game.Speak(framework::Language::Russian);
    look("Name", {4, -7.6f, -14}, 0, "yard-russian");
}

TEST(Signs, WordsAskForNothingThatHeHas) {
    Signs game;
    // The path gets "/Words" added to it, so "Burner.0/Words" below reads the group at
    // "Burner.0/Words/Words".
    const auto alpha = [&](const std::string& place) { return game.At(place + "/Words").Get<Group>()->Alpha(); };
    game.Get<stations::BurnerManager>().AddPercentFuel(10);
    game.Get<app::StatisticsAdd>().Fire("chain.end.Yard", 1);
    // The words need this time to settle before their alpha is compared with an exact 0.
    game.Seconds(1.5);
    EXPECT_EQ(0, alpha("Burner.0/Words"));
    // The pass without the pickaxe comes first, as nothing takes it away again. It proves that the
    // words do show, so that the 0 of the second pass means something.
    for (const bool hasOne : {false, true}) {
        if (hasOne) game.Give("IronPickAxe");
        game.GoDown(), game.Seconds(0.5);
        EXPECT_EQ(hasOne ? 0 : 1, alpha("OnFoot/Things/PickAxe"));
    }
}

TEST(Signs, TellTheWayAlsoToWhoBuilds) {
    Carpenter player;
    SceneObject& goal = player.game.GetWorld().Make("Goal");
    player.game.Get<markers::RoundPointerFollow>().Fire(goal, true);
    player.Hold("ReedWall");
    for (const float away : {20.f, 30.f}) {
        const auto& body = player.game.Player();
        // The goal is put straight ahead of the body at the wanted distance, so the text must read
        // "20m" and then "30m". The second distance shows that the text follows a goal that moves.
        goal.GetTransform().SetPosition(body.Position() + body.CameraForward() * away);
        player.game.Frames(3);
        const auto* dot = player.game.GetWorld().Find<markers::DotListenMarker>();
        ASSERT_TRUE(dot);
        EXPECT_EQ(engine::ToText(away) + "m", dot->Object().GetBelow<Text3D>()->Text());
    }
}

TEST(Signs, TheMapIsMarkedWhileHisGateHangsInAnotherSky) {
    Signs game;
    // The first sky comes again at the end, to show that the mark on the map also goes away and
    // not only appears.
    for (const char* sky : {"FirstZone", "SecondZone", "FirstZone"}) {
        game.Get<world::EnterZone>().Fire(sky, "", false);
        game.Seconds(2);
        // The place is tracked anew in each sky, after the two seconds that the change of zone is
        // given.
        game.Get<quests::LocationTrackSignal>().Fire("Loc_Resources");
        game.Frames(2);
        game.Screenshot(std::string("signs-map-") + sky);
        EXPECT_EQ(std::string("SecondZone") == sky, game.IsOpen("UIControll/Map/Away")) << sky;
    }
}

TEST(Signs, TellADistanceOnce) {
    Signs game;
    SceneObject& goal = game.GetWorld().Make("Goal");
    goal.GetTransform().SetPosition(game.Player().Position() + game.Player().CameraForward() * 30);
    game.Get<markers::RoundPointerFollow>().Fire(goal, true);
    game.Seconds(0.5);
    int onMark = 0, onPointer = 0, both = 0;
    for (int i = 0; i < 180; ++i) {
        // He turns one way for 90 frames and back for 90, so the goal leaves his sight and returns
        // to it. Both handovers between mark and pointer are passed, frame by frame.
        game.Player().Yaw(i < 90 ? 2 : -2, 1000);
        game.Frames(1);
        const auto* mark = game.GetWorld().Find<markers::DotListenMarker>()->Object().GetBelow<Text3D>();
        const bool isMarked = mark->Running(), isPointed = game.IsOpen("RoundPointer/Flash/Dot/Distance");
        onMark += isMarked, onPointer += isPointed, both += isMarked && isPointed;
    }
    // Each of the two must have told the distance at least once, or the 0 below would prove
    // nothing.
    EXPECT_TRUE(onMark && onPointer);
    EXPECT_EQ(0, both);
}

TEST(Signs, ADistanceGivesWayToWhatTheCrosshairSays) {
    Signs game;
    game.Hold("CopperSpear");
    const Transform& bench = game.Place("Workbench", {0, 0.8f, 3}).GetTransform();
    SceneObject& goal = game.GetWorld().Make("Goal");
    game.Get<markers::RoundPointerFollow>().Fire(goal, true);
    for (const bool seesBench : {true, false}) {
        // From 2 before the bench he looks either at it or at a point 7 behind his back, so the
        // crosshair has something to say only in the first pass.
        game.Look(bench.PointToWorld({0, 0.3f, -2}), bench.PointToWorld({0, 0.7f, seesBench ? 0.f : -9}), "");
        const Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
        // Set after Look, because it hangs on where the eyes are. The goal is 10 ahead in both
        // passes, so only the crosshair can make the difference.
        goal.GetTransform().SetPosition(eyes.PointToWorld({0, 0, 10}));
        game.Frames(3);
        game.Screenshot(seesBench ? "signs-goal-behind-bench" : "signs-goal");
        EXPECT_EQ(seesBench, game.IsOpen("InteractionAim/Looks/Use"));
        const auto* dot = game.GetWorld().Find<markers::DotListenMarker>();
        // The mark itself stays there in both passes; beside the bench only its text is empty.
        EXPECT_EQ(seesBench ? "" : "10m", dot->Object().GetBelow<Text3D>()->Text());
    }
}

TEST(Signs, APointerLeadsToWhatIsOutOfSight) {
    Signs game;
    game.GetWorld().Get<Window>().SetSize(960, 720);
    for (const auto& [key, seen] : {std::pair("chain.end.Yard", true), {"burn.fuel", false}}) {
        game.Get<app::StatisticsAdd>().Fire(key, 1);
        // The second row also puts English back, so the distance compared below is read in that
        // language.
        game.Speak(seen ? framework::Language::Russian : framework::Language::English);
        game.Seconds(1.2);
        const auto* words = game.GetWorld().Find<markers::TextMarkerComponent>();
        ASSERT_EQ(seen, words != nullptr) << key;
        if (!words) break;
        const Transform& place = words->GetTransform();
        game.Look(place.Parent()->PointToWorld({0.5f, 0.1f, -2.6f}), place.Position(), "burner");
    }

    SceneObject& goal = game.Place("Workbench", {2, 0.8f, 3}).Object();
    const auto at = [&](Vector3 point) { return goal.GetTransform().PointToWorld(point); };
    // Shown once; the pointer then follows this object, also when the goal is moved further down.
    game.Get<markers::RoundPointerShow>().Fire(goal);
    game.Look(at({-4, 0.1f, -1}), at({-4, 1.6f, -6}), "pointer-beside");
    const SceneObject& arrow = game.At("RoundPointer/Pointer");
    EXPECT_TRUE(arrow.ActiveInScene());
    // He stands 4 aside and 1 along from the bench, and the root of 16 + 1 is about 4.1, told as
    // "4m".
    EXPECT_EQ("4m", game.At("RoundPointer/Flash/Dot/Distance").Get<Text>()->GetText());
    game.Look(at({0, 0.1f, -4}), at({0, 1.6f, -8}), "pointer-behind");
    // Straight behind him the arrow points down. The angle may come as 180 or -180, hence the
    // absolute value.
    EXPECT_NEAR(180, std::abs(arrow.GetTransform().LocalEulerAngles().z), 5);
    game.Look(at({-1.6f, 0.1f, 0}), at({-6, 1.6f, 0}), "pointer-past");
    EXPECT_TRUE(arrow.ActiveInScene()) << "he has walked past it";

    // What stands on the ground is never above, also where he will see it only once he turns.
    const Camera& eyes = *Camera::Main(game.GetWorld());
    struct {
        const char* picture;
        Vector2 seen;  // share of the picture
        float angle;
    } const rows[] = {{"pointer-button", {0.8f, 0.1f}, 225}, {"pointer-left", {-0.3f, 0.4f}, 95}};
    for (const auto& [picture, seen, angle] : rows) {
        const Vector2 pixel{seen.x * eyes.PictureSize().x, seen.y * eyes.PictureSize().y};
        // The share becomes a pixel and the pixel a point 3 deep: 0.8 and 0.1 of a picture of 960
        // by 720 give 768 and 72. A share of -0.3 lies outside, left of the picture.
        goal.GetTransform().SetPosition(eyes.ToWorld(pixel.x, pixel.y, 3));
        game.Seconds(0.3);
        game.Screenshot(std::string("signs-") + picture);
        // The remainder brings the difference into -180 to 180, so an angle told as -135 counts as
        // 225: the difference is -360, which leaves 0.
        EXPECT_NEAR(0, std::remainder(arrow.GetTransform().LocalEulerAngles().z - angle, 360), 20) << picture;
    }
    goal.GetTransform().SetPosition(game.Player().Position());
    game.Seconds(0.3);
    EXPECT_FALSE(arrow.ActiveInScene()) << "he is there";
}
