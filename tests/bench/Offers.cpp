// All that offers do by themselves. Allowed: with eight time offers 0.03 ms a frame, 0.005 ms for a key of the statistics,
// 3 ms to lay out a place's idols and cards; a quiet frame writes nothing.

#include "game/app/save/Snapshot.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/offers/idols/RefreshIdols.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

namespace {

struct Customer : AfterStory {
    explicit Customer(int offers = 0) {
        WaitForRaft();
        auto& set = Get<offers::TimeOfferSet>();
        for (int i = 0; i < offers; ++i) {
            offers::TimeOfferSettings row{.Uid = "Offer" + std::to_string(i), .ShowTime = 86'400, .Limit = 1};
            set.AddOffer(std::make_shared<offers::TimeOfferState>(std::move(row)));
        }
        Seconds(1);
    }
};

}  // namespace

static void AFrameWithTimeOffers(benchmark::State& state) {  // less that without any
    Customer game(static_cast<int>(state.range(0)));
    const auto snapshots = game.Hear<app::Snapshot>();
    for (auto _ : state) game.Frames(1);
    state.counters["writes"] = static_cast<double>(snapshots->size());
}
BENCHMARK(AFrameWithTimeOffers)->Arg(0)->Arg(8)->Unit(benchmark::kMillisecond)->Iterations(600);

static void AKeyOfTheStatistics(benchmark::State& state) {  // with all who hear it
    Customer game(8);
    for (auto _ : state) game.Get<app::StatisticsHappened>().Fire("nobody.waits.for.it", 1);
}
BENCHMARK(AKeyOfTheStatistics)->Unit(benchmark::kMillisecond);

static void IdolsOfAnotherDay(benchmark::State& state) {
    Customer game;
    game.GoDown("Loc_Resources");
    for (auto _ : state) {
        game.Get<offers::RefreshIdols>().Fire();
        state.PauseTiming();
        game.Frames(1);
        state.ResumeTiming();
    }
}
BENCHMARK(IdolsOfAnotherDay)->Unit(benchmark::kMillisecond)->Iterations(60);
