#include "engine/scene/Scenes.h"
#include "game/app/startup/Loading.h"
#include "game/assembly/analytics/LocationGrid.h"
#include "game/world/places/LocationRootSwitchService.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/TravelCostsProgression.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace world;

TEST(TravelCosts, GrowWithTheTripsMade) {
    const TravelCosts costs{.Thresholds = {{14, 3}, {4, 2}, {15, 4}}};  // in whatever order
    for (const auto& [trips, cost] : {std::pair{0, 2}, {4, 2}, {5, 3}, {14, 3}, {15, 4}, {99, 4}})
        EXPECT_EQ(cost, costs.GetCosts(trips)) << trips;
}

TEST(LocationGrid, NamesItsSquaresFromTheFarLeftCorner) {
    const assembly::LocationGrid grid{.GridSize = 4, .RealSize = 80, .RealCenter = {10, 0}};
    using engine::Vector3;
    for (const auto& [at, cell] : {std::pair{Vector3{-29, 0, 39}, "Sq_01"},
                                   {Vector3{49, 0, 39}, "Sq_04"},
                                   {Vector3{-29, 5, -39}, "Sq_13"},
                                   {Vector3{10, 0, 0}, "Sq_07"},
                                   {Vector3{-31, 0, 0}, ""},
                                   {Vector3{0, 0, 41}, ""}})
        EXPECT_EQ(cell, grid.GetCell(at)) << at.x << " " << at.z;
}

TEST(MapLocationManager, BringsOnePlaceAfterTheOther) {
    AfterStory game;
    std::vector<std::string> told;
    game.Get<MapLocationLoad>().Listen(&game, [&](const std::string& uid) { told.push_back("+" + uid); });
    game.Get<MapLocationDestroyed>().Listen(&game, [&](const std::string& uid) { told.push_back("-" + uid); });
    for (const char* uid : {"Loc_Start", "Loc_Nowhere", "Loc_Start", "Loc_Start", "Loc_Resources"}) {
        game.Get<EnterZone>().Fire("FirstZone", uid, false);
        game.Frames(2);
    }
    ASSERT_TRUE(game.Until(
        [] { return !MapLocationManager::IsLoading && *MapLocationManager::CurrentLocation == "Loc_Resources"; }));
    game.Frames(2);
    EXPECT_EQ((std::vector<std::string>{"-Loc_Base", "+Loc_Start", "-Loc_Start", "+Loc_Start", "-Loc_Start",
                                        "+Loc_Resources"}),
              told);
    EXPECT_EQ(2u, game.GetWorld().Get<engine::Scenes>().All().size()) << "the game and one place";
    EXPECT_FALSE(LocationRootSwitchService::IsSwitching);
    EXPECT_FALSE(game.Get<app::Loading>().Object().ActiveInScene()) << "no screen is left over it";
}
