// What hangs on things, and what it costs that they all hear each event.

#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/markers/points/InteractivePointComponent.h"
#include "game/markers/points/InteractivePointsActivationService.h"
#include "game/markers/points/InteractivePointsData.h"
#include "game/markers/points/InteractivePointsState.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

namespace {

// A step of the whole game, without and with 40 more.
void SignsPointsInAStep(benchmark::State& state) {
    AfterStory game;
    game.Seconds(1);
    // Only the child "Way" of the gate is copied, not the gate itself.
    const auto gate = game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Environment/Gate_Loc_Base");
    // Eight in a row, 3 apart, at height 90. Number 10 stands at x 6, z 3. With an argument of 0
    // nothing is added.
    for (int i = 0; i < state.range(0); ++i)
        engine::Instantiate(
            game.GetProgram().GetSceneContainer(), *gate->Object().Child("Way"),
            {.Position = engine::Vector3{3.f * static_cast<float>(i % 8), 90, 3.f * static_cast<float>(i / 8)}});
    game.Seconds(1);
    // One fixed step alone, without the rest of a frame.
    for (auto _ : state) game.GetWorld().FixedStep();
    // Counts the game's own points as well, so the run without additions doesn't show 0.
    state.counters["points"] =
        static_cast<double>(game.GetWorld().FindAll<markers::InteractivePointComponent>().size());
}
BENCHMARK(SignsPointsInAStep)->Arg(0)->Arg(40)->Unit(benchmark::kMillisecond);

void SignsKeyForAHundredPoints(benchmark::State& state) {
    AfterStory game;
    std::string groups;
    for (int group = 0; group < 25; ++group) {
        const std::string uid = std::to_string(group);
        // Group 7 opens at "open.7" and holds the points a7, b7, c7 and d7. A comma follows the
        // last entry of each list too, so the reader must accept that.
        groups += R"({ "Uid": ")" + uid + R"(", "ActivateEvents": ["open.)" + uid + R"("], "Points": [)";
        for (const char* point : {"a", "b", "c", "d"}) groups += R"({ "Uid": ")" + (point + uid) + R"(" },)";
        groups += "] },";
    }
    markers::InteractivePointsData data;
    engine::FromJson(R"({ "_groups": [)" + groups + "] }", data);
    engine::Container& services = game.GetProgram().GetSceneContainer();
    // A signal of its own instead of the game's, so that only the service made below hears the
    // key. It is declared before the service and so outlives it.
    app::StatisticsHappened happened;
    const auto points = services.Make<markers::InteractivePointsState>(data);
    const auto service = services.Make<markers::InteractivePointsActivationService>(*points, happened);
    // The key of the last of the 25 groups.
    for (auto _ : state) happened.Fire("open.24", 1);
}
BENCHMARK(SignsKeyForAHundredPoints)->Unit(benchmark::kMicrosecond);

}  // namespace
