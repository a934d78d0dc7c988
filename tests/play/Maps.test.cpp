// The small map and the large one: build/play/maps-*.png.

#include "engine/gui/Rectangle.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/world/places/ILocationInteractionsProxy.h"
#include "game/world/places/LocationInteractionObject.h"
#include "game/world/recall/RecallManager.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsSaver.h"
#include "game/worldmap/map/DummyMarker.h"
#include "game/worldmap/map/MapMarker.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

namespace {

struct Explorer : AfterStory {
    Explorer() { Seconds(1.5); }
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
    for (const bool opens : {false, true}) {
        game.PressKey("M");
        game.Seconds(0.7);
        EXPECT_EQ(opens, game.Find("LocationMap") != nullptr);
    }

    // A finger moves it; the portal, now out of sight, is told at the edge.
    auto finger = game.Finger();
    finger.Down(engine::Vector2{640, 600});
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
    game.Get<worldmap::BaseBuildingsSaver>().Remove("Loom");
    game.GoDown("Loc_Base");
    game.Seconds(1);
    game.Open();
    EXPECT_EQ(7u, game.Icons("Buildings"));
    game.Finger().Tap(game.At("LocationMap/Close"));
    game.Seconds(0.6);
    game.Get<worldmap::RestoreBaseBuilding>().Fire("Loom");
    game.Screenshot("maps-yard-small");
    game.Open();
    game.Screenshot("maps-yard");
    EXPECT_EQ(8u, game.Icons("Buildings"));
}

TEST(Maps, WhoHasAQuestIsSeenFromAfar) {
    Explorer game;
    game.GoDown();
    auto& somebody =
        world::LocationInteractionObject::AddTo(game.GetWorld().Make("Trader"), "Trader", world::MapMarkerType::Npc);
    somebody.GetTransform().SetPosition(game.Player().Position() + engine::Vector3{60, 0, 0});
    game.Get<world::ILocationInteractionsProxy>().Add(somebody, true);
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
    somebody.SetMapMarkerType(world::MapMarkerType::Npc);
    EXPECT_FALSE(isShown());
}
