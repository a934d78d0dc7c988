// 60 quests of which 12 run, and 60 records of the diary. The load may take 3 ms, a key that counts 0.02, one that ends a
// step 0.5 with all who listen, a quiet frame 0.02, and the journal 20 to open.

#include "engine/core/Fields.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/quests/core/IModernQuestSaver.h"
#include "game/quests/core/QuestSignals.h"
#include "game/quests/journal/OpenJournalPanelValue.h"
#include "game/quests/points/ShowQuestPoint.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/bench/Guarded.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

namespace quests {
// The name alone is enough here, as it only tells Window which window is meant.
class ModernQuestsZarrowJournalManager;
}
using namespace quests;

namespace {

// Joins numbered rows to a table with one list. Rows("_res", 2, row) gives { "_res":
// [row("0"),row("1")] }, and a count of 0 an empty list.
std::string Rows(const std::string& list, int count, const std::function<std::string(const std::string&)>& row) {
    std::string rows;
    for (int i = 0; i < count; ++i) rows += (i ? "," : "") + row(std::to_string(i));
    return "{ \"" + list + "\": [" + rows + "] }";
}

// OwnTables has to stay the first base: bases are built in this order, and AfterStory is given the
// finished tables through *this.
struct ManyQuests : engine::OwnTables, AfterStory {
    ManyQuests()
        : OwnTables(
              {{"ModernQuestsDb",
                Rows(
                    "_data", 60,
                    [](const std::string& i) {
                        // The common end of each condition, set after the event's name or type.
                        // With a count of a million, single keys leave a step far from done.
                        const std::string step =
                            R"(, "Count": 1000000, "LocalizationKey": "Rope.Name", "LocalizationShortDescr": "Rope.Name" })";
                        // Twelve quests to an act: Q0 to Q11 are in Act1, Q59 in Act5. Q7 has
                        // three conditions side by side, for "tea7", for the thing "Log" and for
                        // "soup7".
                        return R"({ "Uid": "Q)" + i + R"(", "Act": "Act)" + std::to_string(std::stoi(i) / 12 + 1) +
                               R"(", "Kind": "Parallel", "KindByReward": "InstantReward", "LocalizationName": "Rope.Name", "LocalizationDescr": "Rope.Description", "EndConditions": [
                              { "Event": "tea)" +
                               i + "\"" + step + R"(, { "Event": "Log", "Type": "CheckItems")" + step +
                               R"(, { "Event": "soup)" + i + "\"" + step + "] }";
                    })},
               {"DiaryData", Rows("_res", 60,
                                  [](const std::string& i) {
                                      // Record 7 waits for "none7", a key that isn't fired here,
                                      // so the records stay waiting.
                                      return R"({ "Uid": "R)" + i + R"(", "Theme": "Water", "StartKey": "none)" + i +
                                             "\" }";
                                  })}}),
          AfterStory({.Scene = "Game", .Content = *this}, {.Quests = true}) {
        WaitForRaft();
        // Starts the first 12 of the 60. The quest that is measured below, Q7, must be among them.
        for (int i = 0; i < 12; ++i) Get<ModernQuestRun>().Fire("Q" + std::to_string(i), false);
        Seconds(1);
    }
};

void TheQuestsLoad(benchmark::State& state) {
    ManyQuests game;
    game.Frames(3);
    // Loads again in a game that already runs, so the 12 started quests are part of the work.
    for (auto _ : state) game.Get<IModernQuestSaver>().Load();
}
BENCHMARK(TheQuestsLoad)->Unit(benchmark::kMillisecond);

void AKeyThatCountsForAQuest(benchmark::State& state) {
    ManyQuests game;
    auto& happened = game.Get<app::StatisticsHappened>();
    // Q7 counts this key, but with a million to go the step doesn't end.
    for (auto _ : state) happened.Fire("tea7", 1);
}
BENCHMARK(AKeyThatCountsForAQuest)->Unit(benchmark::kMicrosecond);

void AKeyThatEndsAStep(benchmark::State& state) {
    ManyQuests game;
    auto& happened = game.Get<app::StatisticsHappened>();
    const auto quest = game.Get<IModernQuestSaver>().Get("Q7");
    for (auto _ : state) {
        // Set anew before each key, since with the count from the table one tea would end nothing.
        // The other two conditions keep theirs. Setting the count is part of the timed work, but
        // tiny beside the signal.
        quest->SaveValue->Remaining[0].Count = 1;
        happened.Fire("tea7", 1);
    }
}
BENCHMARK(AKeyThatEndsAStep)->Unit(benchmark::kMicrosecond);

void AQuietFrameOfQuests(benchmark::State& state) {
    ManyQuests game;
    auto& pointer = game.Get<ShowQuestPoint>();
    // Ticks only the pointer to the quest's place, not a whole frame.
    for (auto _ : state) pointer.Tick();
}
BENCHMARK(AQuietFrameOfQuests)->Unit(benchmark::kMicrosecond);

void TheJournalOpens(benchmark::State& state) {
    ManyQuests game;
    for (auto _ : state) {
        // The signal and the one frame after it are timed together, as the opening may spread over
        // both.
        game.Get<ui::WindowsController>().Window<ModernQuestsZarrowJournalManager, OpenJournalPanelValue>().Fire(
            {.Tab = TabNames::StoryQuests});
        game.Frames(1);
        state.PauseTiming();
        // Without this check a journal that stays shut would look like a very fast one.
        if (!game.IsOpen("ModernQuestsJournal")) return state.SkipWithError("it doesn't open");
        // Untimed, so that the next pass starts from a closed journal again.
        game.Frames(3);
        game.Get<ui::WindowsController>().CloseAllWindows();
        game.Frames(3);
        state.ResumeTiming();
    }
}
BENCHMARK(TheJournalOpens)->Unit(benchmark::kMillisecond)->Iterations(20);

}  // namespace
