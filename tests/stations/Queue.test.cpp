// A station that cooks one recipe after another, by a clock that is turned by hand.

#include "engine/storage/KeyValueStore.h"
#include "game/app/save/PlayerJson.h"
#include "game/framework/storage/MockDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/Stations.h"
#include "game/stations/sequence/SequenceStationManager.h"
#include "game/stations/sequence/SequenceStationSignals.h"
#include "game/stations/windows/StationRecipeSignals.h"

#include "tests/support/TestFolder.h"

#include <gtest/gtest.h>

#include <list>

namespace stations {
namespace {

// Drives a station's queue of recipes with a clock that moves when a test moves it. Cook chooses a
// recipe by a signal and starts it, Move lets seconds pass, CheckEndCooking works out what
// happened meanwhile, and Cells turns the outcome into one line to compare. No frames run here, so
// a test has to call CheckEndCooking after it has moved the clock.
struct HandClock final : framework::BaseTimeProvider {
    std::int64_t Now = 1'000'000 * TicksPerSecond;
    std::int64_t GetTicks() const override { return Now; }
    void Move(std::int64_t seconds) { Now += seconds * TicksPerSecond; }
};

// Members are made in the order they stand: data takes the signals, the table and the store, and
// queue takes data and clock, so these have to come earlier.
struct Queue : testing::Test {
    Queue() {
        Station& model = table.List.emplace_back();
        model.Uid = "Fire", model.Kind = "Sequence";
        for (const auto& [uid, seconds] : {std::pair{"Long", 100}, {"A", 50}, {"B", 30}}) {
            StationRecipe& recipe = model.Recipes.emplace_back();
            recipe.Uid = uid, recipe.Duration = seconds;
        }
        table.AfterReading();
        station.emplace("Fire.1", model);
        // The station keeps pointers, so the entries lie in a std::list, where adding another
        // moves none of them.
        for (const auto& entry : model.Entries) station->Data.push_back(&entries.emplace_back(entry));
        for (const auto& entry : model.StringEntries) station->StringData.push_back(&texts.emplace_back(entry));
        station->Manufacture = std::make_unique<Manufacture>();
        queue.Init(*station);
        // With these two there are three ordinary cells; together with the main one, four recipes
        // fill the station.
        for (int cells = 0; cells < 2; ++cells) queue.EnableNextOrdinaryCell();
    }
    void Cook(const char* recipe) {
        // StartCookRecipe is given no recipe: the choice travels by the signal, so Fire goes
        // first.
        select.Fire(*table.GetRecipe(recipe));
        queue.StartCookRecipe();
    }
    // "Long:2 A:2 -:1": what lies in each cell, the main one first, and its state.
    std::string Cells() {
        std::string all;
        auto add = [&](const StationRecipe* recipe, SequenceStationCellState state) {
            all +=
                (all.empty() ? "" : " ") + (recipe ? recipe->Uid : "-") + ":" + std::to_string(static_cast<int>(state));
        };
        add(queue.GetMainCellState() == SequenceStationCellState::Empty ? nullptr : queue.GetMainCellRecipe(),
            queue.GetMainCellState());
        for (const auto& cell : queue.GetOrdinaryCells()) add(cell.Recipe, cell.State);
        return all;
    }

    Stations table;
    std::list<app::LongEntry> entries;
    std::list<app::StringEntry> texts;
    std::optional<StationInstance> station;
    HandClock clock;
    engine::TestFolder folder;
    engine::KeyValueStore saves{folder.Path("saves.db")};
    framework::MockDataService store{saves};
    app::StationRecipeSelect select;
    app::StationRecipeReset reset;
    StationCellsChangeSignal change;
    StationCellsChangeNeedInformationSignal need;
    SequenceStationStorageData data{select, reset, change, need, table, store};
    SequenceStationManager queue{data, table, clock};
};

TEST_F(Queue, GoesOnWhileNobodyLooks) {
    Cook("Long"), Cook("A"), Cook("B");
    EXPECT_EQ("Long:2 A:2 B:2 -:1", Cells());
    // Long takes 100 seconds and A 50, so B has been cooking since 150: 20 of its 30 seconds are
    // gone.
    clock.Move(170);
    EXPECT_TRUE(queue.CheckEndCooking());
    EXPECT_EQ("B:2 A:3 Long:3 -:1", Cells());
    EXPECT_EQ(10, queue.GetRemainingTime());
    clock.Move(1000);
    queue.CheckEndCooking();
    EXPECT_EQ("-:1 A:3 Long:3 B:3", Cells());
}

TEST_F(Queue, KeepsWhatIsDoneUntilACellIsFree) {
    for (const char* recipe : {"Long", "A", "B", "A"}) Cook(recipe);
    EXPECT_TRUE(queue.IsMaxProductionInStation());
    // The four need 230 seconds. With no ordinary cell free, Long stays in the main one although
    // it is done.
    clock.Move(1000);
    queue.CheckEndCooking();
    EXPECT_EQ("Long:3 A:3 B:3 A:3", Cells());
    // Index 1 is the second ordinary cell: B leaves it, and Long moves there from the main cell.
    queue.ResetIfReadyOrdinaryCell(1);
    queue.ChangeMainAndOrdinary();
    EXPECT_EQ("-:1 A:3 Long:3 A:3", Cells());
}

TEST_F(Queue, SurvivesClocksTablesAndSavesThatChange) {
    Cook("Long"), Cook("A");
    // The start now lies a day ahead; counted from it, 86,500 seconds would remain.
    clock.Move(-86400);
    EXPECT_FALSE(queue.CheckEndCooking());
    EXPECT_EQ(100, queue.GetRemainingTime()) << "it begins now, not tomorrow";
    // No recipe is called Long any more, so that work is dropped and A moves up.
    table.List[0].Recipes[0].Uid = "Other";
    EXPECT_TRUE(queue.CheckEndCooking());
    EXPECT_EQ("A:2 -:1 -:1 -:1", Cells());
    station->Entry("MainStatus")->Value = 99;  // a damaged save
    // 99 is no state that a cell can have, so the main cell counts as empty: A is gone, and B
    // takes its place.
    Cook("B");
    EXPECT_EQ("B:2 -:1 -:1 -:1", Cells());
}

TEST_F(Queue, CanBeHurried) {
    Cook("Long"), Cook("A");
    queue.SpeedUpMain(60);
    EXPECT_EQ(40, queue.GetRemainingTime());
    // 40 seconds were left, and the other 20 are not taken off A, which still needs its 50.
    queue.SpeedUpMain(60);
    queue.ChangeMainAndOrdinary();
    EXPECT_EQ("A:2 Long:3 -:1 -:1", Cells());
    EXPECT_EQ(50, queue.GetRemainingTime()) << "the next begins at this moment";
}

}  // namespace
}  // namespace stations
