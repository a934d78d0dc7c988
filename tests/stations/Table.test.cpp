// What the code relies on in the stations' table.

#include "game/items/table/Items.h"
#include "game/stations/burner/FuelSettings.h"
#include "game/stations/model/Stations.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

namespace stations {

TEST(StationsTable, HasOnlyRecipesThatCanBeMade) {
    engine::Play game{{.Scene = "Game"}};
    std::set<std::string> uids;
    for (const Station& station : game.Get<Stations>().List) {
        SCOPED_TRACE(station.Uid);
        for (const StationRecipe& recipe : station.Recipes) {
            SCOPED_TRACE(recipe.Uid);
            EXPECT_TRUE(uids.insert(recipe.Uid).second) << "another one is called so";
            EXPECT_GE(recipe.Duration, 1);
            EXPECT_LE(recipe.Level, static_cast<int>(station.Upgrades.size()) + 1) << "nobody gets there";
            ASSERT_FALSE(recipe.Result.empty());
            for (const auto* list : {&recipe.Consume, &recipe.Result})
                for (const items::Ingredient& each : *list)
                    EXPECT_TRUE(each.Item && each.Amount >= 1) << each.Thing.Uid;
        }
    }
    for (const items::Item& item : game.Get<items::Items>().List)
        EXPECT_EQ(item.Kind == items::ThingClass::Fuel, game.Get<FuelSettings>().GetFuel(item.Uid.Uid) > 0)
            << item.Uid.Uid;
}

}  // namespace stations
