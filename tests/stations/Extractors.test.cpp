// What an extractor holds, and how well it works.

#include "game/stations/extractors/Extractors.h"
#include "game/stations/extractors/ExtractorInstance.h"
#include "game/stations/extractors/ExtractorSettings.h"

#include <gtest/gtest.h>

namespace stations {
namespace {

// Fills an extractor by hand and checks what its cells hold, how fast its levels work and how good
// a place is. The order of the members matters: mill and logs refer to saved, so saved comes
// first, and its Products must not grow, or logs would point at nothing. The constructor fills
// model after mill was made with it, and mill still sees what was added.
struct Mill : testing::Test {
    Mill() {
        model.Uid = "Mill";
        model.Products = {
            {.Item = "Log", .ProductionStack = 10, .ProductionChunk = 0.25f, .BaseProductionPeriodModifier = 90}};
        model.Upgrades = {{.Level = 2, .Products = {{"Log", 150}}}, {.Level = 3}};
        logs.Uid = "Log", logs.Producing = true;
    }
    Extractor model;
    ExtractorValue saved{.Products = std::vector<ExtractorProductValue>(1)};
    ExtractorInstance mill{model, saved, nullptr};
    ExtractorProductValue& logs = saved.Products[0];
};

}  // namespace

TEST_F(Mill, FillsItsCellsInOrderAndRests) {
    // A stack of 10 and a chunk of 0.25 make 2.5, which is rounded to 2.
    mill.Produce(logs, 1);
    EXPECT_EQ(2, logs.GetAll()) << "halves go to the even number";
    mill.Produce(logs, 7);
    EXPECT_EQ(10, logs.GetAll()) << "the others are closed: the rest is lost";
    EXPECT_FALSE(logs.Producing);

    logs.Cells.RubyCell.Locked = false;
    // Producing went off when the open cell was full, so it is turned on again for the cell just
    // opened.
    mill.SetProducing(logs, true);
    mill.Produce(logs, 1);
    EXPECT_EQ(2, logs.Cells.RubyCell.ItemAmount);
    EXPECT_EQ(2, logs.Cells.FreeAmount());
    EXPECT_TRUE(logs.Producing);
}
TEST_F(Mill, GivesWhatThereIs) {
    logs.Cells.FreeCell.ItemAmount = 3;
    logs.Cells.VideoCell.ItemAmount = 4;
    // Remove gives back what it could not take: 5 - 3 = 2.
    EXPECT_EQ(2, logs.Cells.FreeCell.Remove(5));
    EXPECT_EQ(5, logs.Cells.VideoCell.Remove(5)) << "it is closed";
}
TEST_F(Mill, IsAsFastAsItsLevelTells) {
    EXPECT_EQ(90, model.GetProductionPeriodModifier("Log", 1));
    EXPECT_EQ(150, model.GetProductionPeriodModifier("Log", 2));
    EXPECT_EQ(90, model.GetProductionPeriodModifier("Log", 3)) << "this level tells nothing about logs";
    EXPECT_EQ(100, model.GetProductionPeriodModifier("Stone", 2));
    EXPECT_EQ(3, mill.MaxLevel());
}
TEST(ExtractorSettings, TellHowGoodAPlaceIs) {
    ExtractorSettings settings;
    settings.MinEfficiency = 42, settings.MaxSources = 5;
    EXPECT_EQ(0, settings.Efficiency(0));
    // Told in steps of five: 42 becomes 40, and 43 becomes 45.
    EXPECT_EQ(40, settings.Efficiency(1));
    settings.MinEfficiency = 43;
    EXPECT_EQ(45, settings.Efficiency(1));
    settings.MinEfficiency = 40;
    // A straight line from 40 at one source to 100 at five would give 55 here; the second source
    // is worth more.
    EXPECT_EQ(70, settings.Efficiency(2));
    EXPECT_EQ(100, settings.Efficiency(5));
    EXPECT_EQ(100, settings.Efficiency(50));
}

}  // namespace stations
