// Who walks out of a place: build/play/border.png.

#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/TimerExitToMapPanelManager.h"
#include "game/world/places/WorldBorderReached.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using Panel = world::TimerExitToMapPanelManager;
using world::MapLocationManager;

namespace {

// Walks the player to the edge of a place and checks the countdown that takes him out, its alerts
// and the turn that faces him back. Walker lands at a place and renames it, as nobody is counted
// out at home; StandAt then puts him on the terrain along the x axis. The tests read the static
// flags of the panel, which both share, after enough time for it to notice him.
struct Walker : AfterStory {
    Walker() {
        Seconds(2);
        Get<world::EnterZone>().Fire("FirstZone", "Loc_Base", true);
        Until([] { return world::RecallManager::OnSurface && !MapLocationManager::IsLoading; }, 10);
        Seconds(2);
        MapLocationManager::CurrentLocation = "Loc_Elsewhere";  // at home nobody is counted out
    }
    void StandAt(float x, float yaw) {
        // Height is the terrain's own y plus its height at this x, plus 1 so that he starts above
        // ground. Yaw 90 looks outwards along positive x, and -90 looks back.
        auto& ground = *GetWorld().Find<engine::Terrain>();
        Player().SetPosition({x, ground.GetTransform().Position().y + ground.HeightAt({x, 0, 0}) + 1, 0});
        Player().ForceRotateRaw({0, yaw, 0});
        Seconds(0.5);
    }
};

}  // namespace

TEST(Border, CountsHimOutOnceUntilHeHasBeenBack) {
    Walker game;
    ASSERT_TRUE(*world::RecallManager::OnSurface);
    const auto reached = game.Hear<world::WorldBorderReached>();
    game.StandAt(84, 90);
    EXPECT_TRUE(*Panel::NEED_SPEED_DECREASE);
    game.Seconds(3);
    game.Screenshot("border");
    game.StandAt(84, -90);
    EXPECT_FALSE(*Panel::NEED_SPEED_DECREASE) << "he turns back";
    game.StandAt(84, 90);
    // Longer than the countdown runs: it must have reported once, with true, and not begin again
    // while he stays.
    game.Seconds(14);
    EXPECT_EQ((std::vector<std::tuple<bool>>{{true}}), *reached);
    EXPECT_FALSE(*Panel::NEED_SPEED_DECREASE);
    EXPECT_FALSE(*Panel::PLAYER_LEAVE_LOCATION_NOW) << "alerts are shown again, though he still stands there";
    // Being back at 20 makes him countable again.
    game.StandAt(20, 90);
    game.StandAt(84, 90);
    EXPECT_TRUE(*Panel::NEED_SPEED_DECREASE);
    game.Get<app::BlockMechanicsService>().BlockWithoutSave(app::EMechanic::GlobalMap);
    game.Frames(2);
    EXPECT_FALSE(*Panel::PLAYER_LEAVE_LOCATION_NOW) << "at its end no map would open";
}

// Else he would turn his back on who is after him.
TEST(Border, TurnsRoundOnlyWhoLooksOut) {
    Walker game;
    for (const bool forward : {true, false}) {
        SCOPED_TRACE(forward ? "forward" : "backward");
        game.StandAt(66, forward ? 90 : -90);
        const auto turned = game.Hear<app::PlayerLookAt>();
        const auto told = game.Hear<ui::AlertsShow>();
        const engine::Vector2 stick = engine::Finger::PlaceOf(game.At("UIControll/Stick/Rest"));
        game.Finger().Down(stick);
        // Both cases walk outwards: looking out with the stick forward, or looking in with it
        // pulled back. Both bring one alert, but the first alone turns him.
        game.Finger().Move(stick + engine::Vector2{0, forward ? 75.f : -75.f});
        game.Seconds(3);
        game.Finger().Up();
        EXPECT_EQ(1u, told->size());
        EXPECT_EQ(forward, !turned->empty());
    }
}
