// Activities that no installer binds, made by hand.

#include "engine/physics/Layers.h"
#include "game/assembly/interactions/Station.h"
#include "game/assembly/interactions/Turret.h"
#include "game/enemies/turrets/OpenTurret.h"
#include "game/enemies/turrets/UiTurretComponent.h"
#include "game/markers/scene/MarkerSignals.h"
#include "game/stations/model/Stations.h"
#include "game/stations/model/UIStationComponent.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

TEST(Placed, AStationAndATurretOpen) {
    Yard yard;
    engine::SceneObject& box = yard.Box("Piece", {300, Yard::Eyes + 0.7f, 301.5f}, {1, 1, 0.5f});
    box.SetLayer("BuildingInteraction");
    yard.Body().ForceRotateTo(box.GetTransform().Position());
    yard.game.Seconds(0.3);

    engine::Container& container = yard.game.GetProgram().GetSceneContainer();
    markers::TurretVisibleNow turretVisible;
    markers::StationVisibleNow stationVisible;
    const auto turret = container.Make<Turret>(turretVisible);
    auto sees = [](IInteractionActivity& activity) { return activity.Check(), activity.Check(); };
    EXPECT_FALSE(sees(*turret));
    box.Add<enemies::UiTurretComponent>();
    EXPECT_TRUE(sees(*turret));
    int opened = 0;
    yard.game.Get<app::OpenTurret>().Listen(&yard.game, [&](enemies::UiTurretComponent&) { ++opened; });
    turret->Act(nullptr);
    EXPECT_EQ(1, opened);

    const auto station = container.Make<Station>(stationVisible);
    box.SetLayer("Station");
    box.Add<stations::UIStationComponent>();
    EXPECT_FALSE(sees(*station)) << "no row of that name";
    auto& table = yard.game.Get<stations::Stations>();
    table.List.push_back({});
    EXPECT_TRUE(sees(*station));
    table.List.back().Kind = "Radar";
    EXPECT_FALSE(sees(*station));
}
