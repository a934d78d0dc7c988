// What each cutscene costs: in thirty frames a second, each may take 4 ms of the game's own time.

#include "engine/render/Graphics.h"
#include "game/chains/timelines/TimelineSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <epoxy/gl.h>

#include <algorithm>
#include <ctime>

namespace {

// Whatever else the machine does doesn't count.
double Milliseconds(clockid_t of) {
    // Works for any clock that clock_gettime knows: 2 s and 500,000,000 ns are 2500 ms.
    timespec now{};
    clock_gettime(of, &now);
    return static_cast<double>(now.tv_sec) * 1e3 + static_cast<double>(now.tv_nsec) / 1e6;
}

void Cutscene(benchmark::State& state, const char* uid, const char* place) {
    using world::MapLocationManager;
    for (auto _ : state) {
        // A new game for each run, so no cutscene starts with what another left behind.
        AfterStory game({.Scene = "Game", .FrameRate = 30});
        game.Get<world::EnterZone>().Fire("", place, true);
        // Waits for the right place as well as for its loading, so that neither the old place nor
        // a half loaded one is measured. The second after it keeps the arrival out of the figures.
        game.Until([&] { return *MapLocationManager::CurrentLocation == place && MapLocationManager::IsFullyLoaded; },
                   10);
        game.Seconds(1);
        game.Get<chains::PlayTimeline>().Fire(uid);
        std::vector<double> logic, drawn;
        // Eight seconds of the game, 240 frames.
        for (int frame = 0; frame < 30 * 8; ++frame) {
            // This thread's time alone, while the drawing below is taken over the whole process,
            // since its work may be spread over several threads.
            const double start = Milliseconds(CLOCK_THREAD_CPUTIME_ID);
            game.Frames(1);
            logic.push_back(Milliseconds(CLOCK_THREAD_CPUTIME_ID) - start);
            // Draws one frame in ten, 24 in all, so the run doesn't take too long.
            if (frame % 10) continue;
            const double before = Milliseconds(CLOCK_PROCESS_CPUTIME_ID);
            game.Get<engine::Graphics>().Draw();
            // GL may put off its work. This waits until it's done, so that it falls within the
            // measured span.
            glFinish();
            drawn.push_back(Milliseconds(CLOCK_PROCESS_CPUTIME_ID) - before);
        }
        std::ranges::sort(logic), std::ranges::sort(drawn);
        state.counters["logic ms"] = logic[logic.size() / 2];
        // The third longest of 240, so two stray frames don't decide it. For the drawing, 24 * 9 /
        // 10 gives index 21, the third longest as well.
        state.counters["worst logic ms"] = logic[logic.size() - 3];
        state.counters["drawing ms, all cores"] = drawn[drawn.size() * 9 / 10];  // an eighth of it on eight
    }
}
BENCHMARK_CAPTURE(Cutscene, intro, "AirshipEncounterIntro", "AirshipEncounter")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, crash, "CrashRaft", "AirshipEncounter")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, fight, "FightWithMonsters", "Loc_Start_Ballon")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, monster, "MonstersAppear", "Loc_Start_Ballon")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, escape, "Escape", "Loc_Start_Ballon")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, ascent, "RaftFlyUp", "Loc_Start_Ballon")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, landing, "LandingOnBase", "Loc_Base")->Iterations(1);
BENCHMARK_CAPTURE(Cutscene, none, "", "Loc_Base")->Iterations(1);

}  // namespace
