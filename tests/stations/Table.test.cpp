// What the code relies on in the stations' table.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/framework/localization/Localization.h"
#include "game/items/table/Items.h"
#include "game/stations/burner/FuelSettings.h"
#include "game/stations/model/Stations.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

namespace stations {

// Walks through the tables of the real game and checks what the code takes for granted: recipe
// Uids that are unique across the stations, levels that can be reached, ingredients that exist,
// fuel that burns, and templates and words for what is built. EXPECT lets the walk go on after a
// bad row, and the traces name the station and the recipe; a recipe without a result ends it.
TEST(StationsTable, HasOnlyRecipesThatCanBeMade) {
    engine::Play game{{.Scene = "Game"}};
    std::set<std::string> uids;
    for (const Station& station : game.Get<Stations>().List) {
        SCOPED_TRACE(station.Uid);
        for (const StationRecipe& recipe : station.Recipes) {
            SCOPED_TRACE(recipe.Uid);
            EXPECT_TRUE(uids.insert(recipe.Uid).second) << "another one is called so";
            EXPECT_GE(recipe.Duration, 1);
            // Level 1 needs no upgrade, hence the one added: two upgrades reach level 3.
            EXPECT_LE(recipe.Level, static_cast<int>(station.Upgrades.size()) + 1) << "nobody gets there";
            ASSERT_FALSE(recipe.Result.empty());
            for (const auto* list : {&recipe.Consume, &recipe.Result})
                for (const items::Ingredient& each : *list)
                    EXPECT_TRUE(each.Item && each.Amount >= 1) << each.Thing.Uid;
        }
    }
    // It holds both ways: a Fuel item has to burn, and what burns has to be Fuel.
    for (const items::Item& item : game.Get<items::Items>().List)
        EXPECT_EQ(item.Kind == items::ThingClass::Fuel, game.Get<FuelSettings>().GetFuel(item.Uid.Uid) > 0)
            << item.Uid.Uid;
}

TEST(StationsTable, WhatIsBuiltHasItsRowItsPieceAndItsWords) {
    engine::Play game{{.Scene = "Game"}};
    const auto& pieces = game.Get<building::NewConstructions>();
    for (const items::Recipe& recipe : game.Get<items::Items>().Recipes) {
        const std::string& uid = recipe.Result.Thing.Uid;
        // Recipes for other things need no piece and no template.
        if (recipe.Result.Item->Kind != items::ThingClass::Build) continue;
        EXPECT_TRUE(pieces.Get(uid)) << uid << " can be put up nowhere: NewConstructions.json";
        EXPECT_TRUE(game.GetWorld().Get<engine::Resources>().Has<engine::Template>("ConstructionZarrow/" + uid + ".0"))
            << uid;
    }
    // Other kinds pass at once; a Sequence station called Fire would need the text
    // StationPush.Fire.1.
    for (const Station& station : game.Get<Stations>().List)
        EXPECT_TRUE(station.Kind != "Sequence" ||
                    game.Get<framework::PlainLocalizationData>().Get("StationPush." + station.Uid + ".1"))
            << station.Uid << " doesn't tell that its work is done: StationPush.json";
}

}  // namespace stations
