// Events and videos: what the game pays for being told of, and for a front end that waits for nobody.

#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

namespace {

void AdsEvent(benchmark::State& state) {  // three levels, with its line in the log: at most 0.02 ms
    engine::Play game({.Scene = "Map"});
    auto& analytics = game.Get<ads::AnalyticsManager>();
    for (auto _ : state) analytics.Event("long.unlock", {{"Gate", {{"put", {{"item", {{"Log", 5}}}}}}}});
}
BENCHMARK(AdsEvent)->Unit(benchmark::kMicrosecond);

void AdsAtRest(benchmark::State& state) {  // a frame of the front end: at most 0.001 ms
    engine::Play game({.Scene = "Map"});
    game.Seconds(2);
    auto& adverts = game.Get<ads::AdvertiseShow>();
    for (auto _ : state) adverts.Tick();
}
BENCHMARK(AdsAtRest)->Unit(benchmark::kMicrosecond);

}  // namespace
