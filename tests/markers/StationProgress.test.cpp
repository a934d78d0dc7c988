// What signs over stations tell.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/framework/time/Timestamps.h"
#include "game/markers/stations/AbstaractStationMarker.h"
#include "game/markers/stations/StationCatcherMarker.h"
#include "game/markers/stations/StationClose.h"
#include "game/markers/stations/StationMarker.h"
#include "game/markers/stations/StationProgressManager.h"
#include "game/stations/model/StationInstance.h"
#include "tests/support/Play.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace markers;

namespace {

constexpr std::int64_t Second = BaseCellProgress::TickToSecond, Noon = 1000 * Second;

struct Now final : framework::ITimestamp {
    std::int64_t Ticks = Noon;
    std::int64_t Timestamp() const override { return Ticks; }
    bool IsValid() const override { return true; }
    void Refresh() override {}
    void Refresh(float) override {}
};

struct Sign final : AbstaractStationMarker {
    StationProgress Seen;
    int Sorted = 0;
    bool SetData(StationProgress& progress) override {
        Seen = progress;
        Sorted += progress.IsNeedSort;
        return progress.IsNeedSort;
    }
    void SetIcon(const std::string&) override {}
    void SetIconAlpha(float) override {}
};

struct Cooking : testing::Test {
    engine::TestWorld world;
    Now now;
    StationClose close;
    StationProgressManager progress{now, close};
    stations::Station model;
    std::unique_ptr<stations::StationInstance> station = std::make_unique<stations::StationInstance>("Pot.1", model);
    std::vector<app::LongEntry> entries;
    engine::SceneObject& root = world->Make("Pot");
    Sign sign;

    bool Add(std::vector<app::LongEntry> with) {
        entries = std::move(with);
        station->Data.clear();
        for (app::LongEntry& each : entries) station->Data.push_back(&each);
        progress.AddStation(root, *station);
        return Show();
    }
    bool Show() { return progress.SetDataToMarker(root, &sign); }
};

}  // namespace

TEST_F(Cooking, ReadsCellsByTheirDigitsInAnyOrder) {
    EXPECT_TRUE(Add({{"Cell3", 2},
                     {"Timestamp3", Noon - 30 * Second},
                     {"Duration3", 90 * Second},
                     {"Timestamp", 7},
                     {"Recipie1", 5},
                     {"Cell0", 1}}));
    ASSERT_EQ(4u, sign.Seen.Cells.size());
    const CellProgress& cell = sign.Seen.Cells[3];
    EXPECT_TRUE(sign.Seen.IsTimerActive);
    EXPECT_NEAR(1 / 3.f, cell.Progress, 0.001);
    EXPECT_EQ("01:00", cell.TimeLeft());
    for (int i = 0; i < 3; ++i) EXPECT_TRUE(sign.Seen.Cells[i].IsEmpty);
    EXPECT_EQ(7, sign.Seen.Main->Start);
}

TEST_F(Cooking, KeepsItsPictureOnceAllIsReadyUntilAWindowCloses) {
    Add({{"Cell0", 2}, {"Timestamp0", Noon}, {"Duration0", 10 * Second}});
    EXPECT_EQ(0, sign.Sorted) << "all cells cook";
    now.Ticks += 11 * Second;
    EXPECT_TRUE(Show());
    EXPECT_FALSE(sign.Seen.IsTimerActive);
    EXPECT_EQ(1, sign.Sorted);
    entries[0].Value = 1;  // taken
    EXPECT_TRUE(Show());
    close.Fire();
    EXPECT_FALSE(Show());
    EXPECT_TRUE(sign.Seen.IsEmpty);
}

TEST_F(Cooking, AStationThatIsGoneHoldsUpNoOther) {
    Add({{"Cell0", 2}, {"Timestamp0", Noon}, {"Duration0", 10 * Second}});
    engine::SceneObject& second = world->Make("Pan");
    stations::StationInstance pan("Pan.1", model);
    app::LongEntry cell{"Cell0", 3};
    pan.Data = {&cell};
    progress.AddStation(second, pan);
    station.reset();
    cell.Value = 0;
    close.Fire();
    EXPECT_FALSE(Show());
    EXPECT_FALSE(progress.SetDataToMarker(second, &sign));
    EXPECT_TRUE(sign.Seen.IsEmpty);
}

TEST(StationSigns, ShowWhatFits) {
    engine::Play game{{.Scene = "Game"}};
    auto& sign = engine::Instantiate(game.GetProgram().GetSceneContainer(), game.Get<StationMarker>());
    std::vector<StateMarker> states;
    sign.ListenStateChange({&game, [&](StateMarker state) { states.push_back(state); }});
    StationProgress progress{.IsNeedSort = true, .IsEmpty = false, .IsTimerActive = true};
    EXPECT_TRUE(sign.SetData(progress)) << "no cells at all";
    progress.Cells.resize(12);
    for (CellProgress& cell : progress.Cells) cell.Icon = "Meat", cell.Minutes = 125, cell.Second = 7;
    EXPECT_TRUE(sign.SetData(progress));
    EXPECT_TRUE(sign.SetData(progress));
    progress.IsEmpty = true;
    EXPECT_FALSE(sign.SetData(progress));
    EXPECT_EQ((std::vector{StateMarker::Extended, StateMarker::Initial}), states);
}

TEST(StationSigns, ACatcherLightsALampForEachFullCell) {
    engine::Play game{{.Scene = "Game"}};
    const auto look = game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Markers/StationCatcherMarker");
    engine::SceneObject& object = engine::Instantiate(game.GetProgram().GetSceneContainer(), look->Object());
    auto& sign = *object.Get<StationCatcherMarker>();
    const auto seen = [&](const char* part) { return object.Child("Head/Cells")->Child(part)->Active(); };
    StationProgress progress{.IsNeedSort = true, .IsEmpty = false, .IsTimerActive = true};
    progress.Cells.resize(6);
    const float shares[] = {0, 0.5f, 1, 0.2f, 1, 0};
    for (int i = 0; i < 6; ++i) progress.Cells[i].Progress = shares[i], progress.Cells[i].Cell = i;
    EXPECT_TRUE(sign.SetData(progress)) << "it has lamps for four";
    std::vector<int> order;
    for (const CellProgress& cell : progress.Cells) order.push_back(cell.Cell);
    EXPECT_EQ((std::vector{1, 3, 2, 4, 0, 5}), order) << "what fills comes first, then the fullest";
    EXPECT_FALSE(seen("Lamps/1"));
    EXPECT_TRUE(seen("Lamps/3"));
    EXPECT_TRUE(seen("Working"));
    for (CellProgress& cell : progress.Cells) cell.Progress = 1;
    progress.IsTimerActive = false;
    sign.SetData(progress);
    EXPECT_TRUE(seen("Lamps/1"));
    EXPECT_TRUE(seen("Done"));
    EXPECT_FALSE(seen("Working"));
}
