// Markers over things in the world, in the real game: the player stands still, and things come and go before his eyes.

#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "game/actions/body/LookSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/markers/scene/DotMarker.h"
#include "game/markers/scene/MarkerHintSignals.h"
#include "game/markers/scene/SceneMarkerSystem.h"
#include "game/markers/scene/SpriteMarker.h"
#include "game/markers/scene/WinkFabric.h"
#include "game/markers/scene/WinkPref.h"
#include "game/markers/stations/StationSequenceMarker.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/PauseSettings.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace markers;

namespace {

struct Marked : AfterStory {
    Marked() { WaitForRaft(); }
    SceneMarkerSystem& Markers() { return Get<SceneMarkerSystem>(); }
    SceneObject& Thing(float metresAhead) {
        SceneObject& thing = At("Raft").AddChild("Thing");
        Shape::Get("Props/Barrel")->PutOn(thing);
        thing.GetTransform().SetPosition(Ahead(metresAhead));
        return thing;
    }
    Vector3 Ahead(float metres) {
        const Transform& eyes = Camera::Main(GetWorld())->GetTransform();
        return eyes.Position() + eyes.Forward() * metres;
    }
    MarkerSettings Over(SceneObject& thing) {  // needs no ground
        return {.Root = &thing, .LayerPoint = thing.GetTransform().Position()};
    }
};

int Outlines(const SceneObject& thing) {
    return static_cast<int>(thing.GetAllBelow<WinkPref>(Inactive::Include).size());
}

}  // namespace

TEST(SceneMarkers, StandOnceOverAThingAndEndWithIt) {
    Marked game;
    SceneObject& thing = game.Thing(3);
    const int meshes = static_cast<int>(thing.GetAllBelow<MeshRenderer>(Inactive::Include).size());
    MarkData* first = game.Markers().Add(game.Over(thing), true, 0.5f);
    ASSERT_TRUE(first);
    EXPECT_FALSE(game.Markers().Add(game.Over(thing), true, 0.5f));
    EXPECT_EQ(meshes, Outlines(thing));
    game.Markers().AddOnlyWink({.Root = &thing});
    game.Markers().AddOnlyWink({.Root = &thing});
    EXPECT_EQ(2 * meshes, Outlines(thing)) << "outlines have none themselves";

    const Ref<AbstractListenMarker> icon = first->Icon;
    MarkData* dot = game.Markers().AddDot(game.Over(thing), false, 0, true);
    ASSERT_TRUE(dot);
    game.Frames(1);
    EXPECT_FALSE(icon) << "the dot took its place";
    game.Markers().Delete(thing);
    game.Frames(1);
    EXPECT_FALSE(thing.GetBelow<DotMarker>(Inactive::Include));
    EXPECT_EQ(meshes, Outlines(thing)) << "the outline beside it stays";
    game.Markers().Delete(thing);
    game.Frames(1);
    EXPECT_EQ(0, Outlines(thing));

    // Things that go without a word.
    const Ref<MarkData> marker = game.Markers().Add(game.Over(thing), true, 0.5f);
    game.Markers().AddOnlyWink({.Root = &thing});
    thing.Destroy();
    game.Frames(2);
    EXPECT_FALSE(marker);
}

TEST(SceneMarkers, ShowWhatFitsTheDistance) {
    struct {
        float Metres;
        bool Icon, Dot, Outline;
    } const cases[] = {
        {2, true, false, true}, {4, true, false, true}, {7, false, true, false}, {12, false, false, false}};
    Marked game;
    SceneObject& thing = game.Thing(2);
    int taps = 0;
    MarkerSettings settings = game.Over(thing);
    settings.OnClick = {&thing, [&taps] { ++taps; }};
    settings.IsOn = false;
    MarkData& marker = *game.Markers().Add(settings, true, 0.2f);
    game.Frames(2);
    EXPECT_TRUE(marker.Icon->IsShown()) << "an icon that was made off comes all the same, its dot doesn't";
    EXPECT_FALSE(marker.Dot->Object().Active());
    game.Markers().SetOnListen(thing, settings.OnClick);
    for (const auto& each : cases) {
        SCOPED_TRACE(each.Metres);
        thing.GetTransform().SetPosition(game.Ahead(each.Metres));
        game.Seconds(2);
        EXPECT_EQ(each.Icon, marker.Icon->IsShown());
        EXPECT_EQ(each.Icon, marker.Icon->Object().Active());
        EXPECT_EQ(each.Dot, marker.Dot->IsShown());
        EXPECT_EQ(each.Outline, thing.GetBelow<WinkPref>() != nullptr);
        const int before = taps;
        marker.Icon->Click(false);
        EXPECT_EQ(each.Icon, taps > before) << "what is hidden can't be tapped";
        auto* collider = marker.Icon->Object().GetBelow<Collider>(Inactive::Include);
        EXPECT_EQ(each.Icon, collider->Enabled()) << "nor does it take taps from what lies behind";
    }
}

TEST(SceneMarkers, ADistanceDoesntHangIntoThePictureFromBeyondItsEdge) {
    Marked game;
    SceneObject& thing = game.Thing(8);
    const MarkData& marker = *game.Markers().AddDot(
        {.Root = &thing, .LayerPoint = thing.GetTransform().Position(), .Distance = 100}, false, 0, false);
    game.Seconds(1);
    EXPECT_TRUE(marker.DotListen->IsShown());
    const Camera& eyes = *Camera::Main(game.GetWorld());
    const Vector2 size = eyes.PictureSize();
    thing.GetTransform().SetPosition(eyes.RayThrough({size.x / 2, size.y + 10}).At(8));
    game.Frames(2);
    EXPECT_FALSE(marker.DotListen->IsShown()) << "the pointer to it tells the same";
}

TEST(SceneMarkers, RestWhileAPieceIsPlacedOrTheGameIs) {
    Marked game;
    SceneObject &near = game.Thing(3), &far = game.Thing(8);
    MarkData &a = *game.Markers().Add(game.Over(near), true, 0.2f),
             &b = *game.Markers().Add(game.Over(far), true, 0.2f);
    game.Seconds(1);
    auto& replace = game.Get<building::ReplaceSignals>();
    replace.InitReplace.Fire();
    replace.CraftBuilding.Fire();  // twice at once loses nothing
    game.Seconds(1);
    EXPECT_FALSE(a.Icon->Object().Active());
    replace.ResetReplace.Fire();
    EXPECT_TRUE(a.Icon->Object().Active());
    EXPECT_FALSE(b.Icon->Object().Active());

    game.Get<ui::PauseSettings>().Fire(true);
    near.GetTransform().SetPosition(game.Ahead(30));
    game.Seconds(1);
    EXPECT_TRUE(a.Icon->IsShown());
    game.Get<ui::PauseSettings>().Fire(false);
    game.Seconds(1);
    EXPECT_FALSE(a.Icon->IsShown());
}

TEST(SceneMarkers, AGuidePointsAtAStationFromAnywhere) {
    Marked game;
    const Vector3 ahead = game.At("Raft").GetTransform().PointToLocal(game.Ahead(20));
    SceneObject& fire = game.Place("Campfire", ahead).Object();
    game.Place("Campfire", ahead + Vector3{2, 0, 0});
    const auto* sign = fire.GetBelow<StationSequenceMarker>();
    game.Seconds(1);
    EXPECT_FALSE(sign->IsShown());
    const auto turns = game.Hear<app::PlayerLookAt>();
    const auto select = [&](bool on) { game.Get<SelectMarkerHint>().Fire("Markers.Campfire", on); };
    select(true);
    EXPECT_TRUE(turns->empty()) << "his view is his own";
    game.Seconds(1);
    EXPECT_TRUE(sign->IsShown());
    EXPECT_TRUE(sign->Object().Child("Head/Hint")->ActiveInScene());
    game.Screenshot("signs-guide");
    game.Get<DeselectAllMarkersHint>().Fire();
    game.Seconds(1);
    EXPECT_FALSE(sign->Object().Child("Head/Hint")->ActiveInScene());
    EXPECT_TRUE(sign->IsShown());
    select(false);
    game.Seconds(1);
    EXPECT_FALSE(sign->IsShown());
}
