#include "game/items/bags/Bags.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/stations/dormant/ConverterFromStationUpgradableToSequence.h"
#include "game/stations/model/Stations.h"

#include <gtest/gtest.h>

namespace stations {

TEST(Converter, MakesAQueueOfFourSlots) {
    items::Items items;
    items::Bags bags;
    items.List = {{.Uid = "Meat"}, {.Uid = "Stew"}};
    items::ContainersFactory containers(items, bags);
    Stations table;
    Station& fire = table.List.emplace_back();
    fire.Uid = "Fire", fire.Kind = "Sequence";
    StationRecipe& stew = fire.Recipes.emplace_back();
    stew.Uid = "Stew", stew.Result = {{.Thing = "Stew", .Item = &items.List[1], .Amount = 1}};

    const auto slot = [&](int index, int value) {
        const std::string key = "Cell" + std::to_string(index);
        containers.Entry(key + ".1", {key}).Value = value;
    };
    slot(0, 3), slot(1, 1), slot(2, 0), slot(3, 3);
    containers.Container("Output.1", 4).At(3).Set(&items.List[1]);
    const ConverterFromStationUpgradableToSequence converter(containers, table);
    converter.Convert(".2", "Fire");
    converter.Convert(".1", "Mill");
    EXPECT_TRUE(containers.GetSavedEntry("Cell0.1")) << "neither is one";
    converter.Convert(".1", "Fire");
    EXPECT_FALSE(containers.GetSavedEntry("Cell0.1"));
    EXPECT_FALSE(containers.GetSavedEntry("MainStatus.1"));
    EXPECT_EQ(1, containers.GetSavedEntry("Status0.1")->Value);
    EXPECT_EQ(3, containers.GetSavedEntry("Status1.1")->Value);
    EXPECT_EQ("Stew", containers.StringEntry("Recipe1.1", {}).Value);
    EXPECT_FALSE(containers.GetSavedEntry("Status2.1"));
}

}  // namespace stations
