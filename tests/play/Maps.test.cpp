// The small map and the large one: build/play/maps-*.png.

#include "engine/gui/Rectangle.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/IModernQuestManager.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/MapManager.h"
#include "game/worldmap/map/MapMarker.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <utility>

namespace {

struct Explorer : AfterStory {
    Explorer() { Seconds(1.5); }
    // Touches the small map, so it has to be showing: this works down in a place, not on the raft.
    void Open() {
        Finger(1).Tap(At("MinimapPanel/Touch"));
        Seconds(0.7);
    }
    std::size_t Icons(const std::string& layer) { return At("LocationMap/Land/Picture/" + layer).ChildCount(); }
};

}  // namespace

TEST(Maps, ShowWhatLiesInAPlaceAndWhereThePlayerStands) {
    Explorer game;
    EXPECT_FALSE(game.Find("MinimapPanel")) << "on the raft there is nothing to show";
    game.GoDown();
    game.Seconds(1);
    game.Screenshot("maps-small");
    game.Open();
    ASSERT_TRUE(game.Find("LocationMap"));
    game.Screenshot("maps-large");
    EXPECT_LT(100u, game.Icons("Resources"));
    EXPECT_LE(8u, game.Icons("Containers"));
    EXPECT_EQ(1u, game.Icons("Player"));
    // The large map is open by now, so the first M closes it and the second opens it again.
    for (const bool opens : {false, true}) {
        game.PressKey("M");
        game.Seconds(0.7);
        EXPECT_EQ(opens, game.Find("LocationMap") != nullptr);
    }

    // A finger moves it; the portal, now out of sight, is told at the edge.
    auto finger = game.Finger();
    finger.Down(engine::Vector2{640, 600});
    // Ten moves of 40, one a frame, drag the map by 400 pixels as a hand would, not in one jump.
    for (int i = 0; i < 10; ++i) game.Frames(1), finger.MoveBy({0, -40});
    finger.Up();
    game.Seconds(0.6);
    game.Finger().Tap(game.At("LocationMap/Legend/Button"));
    game.Seconds(0.8);
    game.Screenshot("maps-legend");
    game.Finger().Tap(game.At("LocationMap/Close"));
    game.Seconds(0.6);
    EXPECT_FALSE(game.Find("LocationMap"));

    // Far from the portal its sign waits at the small map's edge.
    game.Player().SetPosition(game.Player().Position() + engine::Vector3{8, 3, 52});
    game.Player().ForceRotateRaw({0, 60, 0});
    game.Seconds(1);
    game.Screenshot("maps-far");
    game.Open();
    game.Screenshot("maps-beyond");
    EXPECT_EQ(1u, game.Icons("Player")) << "each icon once, however often it opens";
    game.Finger().Tap(game.At("LocationMap/Close"));
    game.Seconds(0.6);
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(0.5);
    EXPECT_FALSE(game.Find("MinimapPanel"));
}

TEST(Maps, ShowTheBuildingsOfTheYardThatStand) {
    Explorer game;
    // Taken away before he goes down, so he enters the yard with seven of its eight buildings
    // standing.
    game.Get<worldmap::BaseBuildingsSaver>().Remove("Loom");
    game.GoDown("Loc_Base");
    game.Seconds(1);
    game.Open();
    EXPECT_EQ(7u, game.Icons("Buildings"));
    game.Finger().Tap(game.At("LocationMap/Close"));
    game.Seconds(0.6);
    // The Loom comes back while he stands in the yard with the large map closed, and the next
    // opening has to show it without a second visit.
    game.Get<worldmap::RestoreBaseBuilding>().Fire("Loom");
    game.Screenshot("maps-yard-small");
    game.Open();
    game.Screenshot("maps-yard");
    EXPECT_EQ(8u, game.Icons("Buildings"));
}

// Mara's old house lies so that the map's title covers it.
TEST(Maps, TellOfAQuestUnderTheTitle) {
    // The story has to stop at SearchHome, so this is an AfterStory of its own instead of an
    // Explorer, and it waits for the raft itself.
    AfterStory game({.Scene = "Game", .Saved = [](auto& store) { TellStoryUntil(store, "SearchHome"); }});
    game.WaitForRaft();
    game.GoDown("Loc_Quest1");
    game.Seconds(2);
    game.PressKey("M");
    game.Seconds(0.7);
    int signs = 0;
    for (engine::SceneObject* each : game.At("LocationMap/Frame").Children()) {
        if (!each->Active()) continue;
        EXPECT_LT(each->GetRectangle()->Corners()[1].y, game.At("LocationMap/Name").GetRectangle()->Corners()[0].y);
        ++signs;
    }
    // The loop alone would pass with no sign at all, so the count asks for exactly one.
    EXPECT_EQ(1, signs);
}

TEST(Maps, WhoHasAQuestIsSeenFromAfar) {
    Explorer game;
    game.GoDown();
    auto& somebody =
        world::LocationInteractionObject::AddTo(game.GetWorld().Make("Trader"), "Trader", world::MapMarkerType::Npc);
    somebody.GetTransform().SetPosition(game.Player().Position() + engine::Vector3{60, 0, 0});
    game.Get<world::ILocationInteractionsProxy>().Add(somebody, true);
    // Ten frames go by first, so that the markers can follow a change. A marker may exist and
    // still be hidden by a scale of zero, so finding it is not enough; one without a Source is
    // passed over before its Uid is read.
    const auto isShown = [&] {
        game.Frames(10);
        const auto icons = game.GetWorld().FindAll<worldmap::MapMarker>();
        return std::ranges::any_of(icons, [](const auto* each) {
            return each->Source() && each->Source()->Marker.Uid == "Trader" && each->GetTransform().LocalScale().x > 0;
        });
    };
    EXPECT_FALSE(isShown());
    somebody.SetMapMarkerType(world::MapMarkerType::NpcWithQuest);
    EXPECT_TRUE(isShown());
    // Back to a plain Npc: the sign has to go again, not only to appear once.
    somebody.SetMapMarkerType(world::MapMarkerType::Npc);
    EXPECT_FALSE(isShown());
}

TEST(Maps, ShowAQuestsFindOnlyWhileItLiesThere) {
    Explorer game;
    // A find can be in the list and still be switched off, so its object must be active too.
    const auto isShown = [&] {
        return std::ranges::any_of(game.Get<worldmap::MapManager>().GetFreeRess(), [](const auto* each) {
            return each->Marker.Uid == "FreeRes_EngineSteamGear" && each->Object().Active();
        });
    };
    game.GoDown("Loc_Old_mine");
    EXPECT_FALSE(isShown());
    // Both happen while he is already in the mine, so the find must appear without a second visit.
    game.Get<quests::IModernQuestManager>().ForcedStopQuest("FindSteamGear");
    game.Get<app::StatisticsAdd>().Fire("Npc.FindSteamGear", 1);
    game.Seconds(1);
    EXPECT_TRUE(isShown());
}

// Neither map sends him to what grows on top of a mesa.
TEST(Maps, ShowOnlyWhatAWayLeadsTo) {
    Explorer game;
    game.GoDown();
    const engine::Vector3 player = game.Player().Position();
    constexpr float high = 12;
    engine::SceneObject& mesa = game.GetWorld().Make("Mesa");
    mesa.GetTransform().SetPosition(player + engine::Vector3{8, 0, 0});
    // The box is 24 tall around the mesa's position, so its top is 12 above it, just where the
    // first ore is put. It is 8 wide and its middle 8 away, so its near side is 4 from him.
    mesa.Add<engine::BoxCollider>().SetSize({8, high * 2, 8});
    game.Seconds(1);
    // Comes after the mesa is made, so that the ways are worked out around it before any ore is
    // judged.
    game.GetWorld().Get<engine::WalkGraph>().Finish();
    // Gives the icons on the large map and the CopperVein markers that are there once it is closed
    // again, so one comparison covers both maps.
    const auto shown = [&] {
        game.Open();
        const std::size_t large = game.Icons("Resources");
        game.PressBack(), game.Seconds(0.6);
        const auto icons = game.GetWorld().FindAll<worldmap::MapMarker>();
        return std::pair(large, std::ranges::count_if(icons, [](const auto* each) {
                             return each->Source() && each->Source()->Marker.Uid == "CopperVein";
                         }));
    };
    const auto [before, none] = shown();
    EXPECT_EQ(0, none);
    const auto add = [&](engine::Vector3 place) {
        engine::SceneObject& ore = game.GetWorld().Make("Ore");
        ore.GetTransform().SetPosition(place);
        game.Get<world::ILocationInteractionsProxy>().Add(
            world::LocationInteractionObject::AddTo(ore, "CopperVein", world::MapMarkerType::Resource), true);
    };
    add(mesa.GetTransform().Position() + engine::Vector3{0, high, 0});
    // Neither number may move for the ore on top. The next one lies beside him and has to raise
    // both by 1, which shows that the maps do take in new ore.
    EXPECT_EQ(std::pair(before, none), shown());
    add(player + engine::Vector3{-3, -0.9f, 0});
    EXPECT_EQ(std::pair(before + 1, none + 1), shown());
}

// The graph of ways ends below it.
TEST(Maps, ShowOreOnASlopeThatHeClimbs) {
    Explorer game;
    game.GoDown("Loc_Old_mine");
    game.Seconds(1);
    // The number of veins is exact, so the graph has to be finished before they are counted.
    game.GetWorld().Get<engine::WalkGraph>().Finish();
    EXPECT_EQ(14, std::ranges::count_if(game.Get<worldmap::MapManager>().GetResSources(),
                                        [](const auto* each) { return each->Marker.Uid == "IronVein"; }));
}
