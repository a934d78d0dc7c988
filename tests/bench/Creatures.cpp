// The burrower: what a frame of its hunt costs, how long the frame is in which it comes, and what stays when it has gone.

#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/GeyserGenerator.h"
#include "game/creatures/monster/MonsterManager.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/creatures/noise/NoiseManager.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Memory.h"
#include "tests/support/Story.h"

#include <algorithm>
#include <ctime>

namespace {

struct Hunted : AfterStory {
    Hunted() : AfterStory({.Scene = "Game"}, {.Burrower = true}) {
        WaitForRaft();
        GoDown();
        Seconds(2);
    }
    // Null as long as there is no such enemy, which is how Call and the loops below notice that it
    // has come.
    engine::SceneObject* Beast() {
        const creatures::IEnemyManager* found = Get<creatures::EnemyFabric>().GetEnemy("Monster");
        return found ? found->GetObject() : nullptr;
    }
    // Makes a jump's noise each time the condition is asked, until the beast exists. The flag is
    // static and thus shared by all games in this process, so it's set back at the end.
    void Call() {
        creatures::NoiseManager::NEED_FAST_NOISE = true;
        Until([&] { return Get<actions::NoiseHappened>().Fire(actions::NoiseType::Jump), Beast() != nullptr; });
        creatures::NoiseManager::NEED_FAST_NOISE = false;
    }
    // Milliseconds that all cores together worked for the frame: others may be busy beside this.
    double Frame(bool withPicture) {
        // Processor time, so a wait adds nothing: with a million clocks a second, a difference of
        // 5000 is 5 ms.
        const std::clock_t start = std::clock();
        Frames(1);
        if (withPicture) Get<engine::Graphics>().Draw();
        return 1000.0 * static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC;
    }
    double Median(int frames, bool withPicture = false) {
        std::vector<double> all;
        for (int i = 0; i < frames; ++i) all.push_back(Frame(withPicture));
        // Puts just the middle element in its place, which is cheaper than sorting. Of 300 frames
        // it's the one at 150, the upper of the two middle ones. There must be at least one frame.
        std::ranges::nth_element(all, all.begin() + frames / 2);
        return all[frames / 2];
    }
};

void CreaturesHunt(benchmark::State& state) {
    Hunted game;
    for (auto _ : state) {
        // Has to be taken before the targets and the call, as it's what the hunt is compared with
        // in the same game.
        const double before = game.Median(300);
        // Forty targets in a row, a unit apart, each announced by its signal once its component is
        // there.
        for (int i = 0; i < 40; ++i) {
            engine::SceneObject& place = game.GetWorld().Make("Target");
            place.GetTransform().SetPosition({float(i), 0, 200});
            game.Get<creatures::EnemyTargetCreate>().Fire(place.Add<creatures::WayPointEnemyTarget>());
        }
        game.Call();
        game.Seconds(2);
        const double hunted = game.Median(300);
        state.counters["ms without"] = before;
        state.counters["ms more"] = hunted - before;
    }
}
BENCHMARK(CreaturesHunt)->Iterations(1)->Unit(benchmark::kMillisecond);

// The longest frame around each of both moments, beside those just before it.
void CreaturesFirstComesUp(benchmark::State& state) {
    const bool withPicture = state.range(0);
    Hunted game;
    for (auto _ : state) {
        std::vector<double> frames;
        // Zero means "not seen yet" for both.
        std::size_t geyser = 0, comes = 0;
        creatures::NoiseManager::NEED_FAST_NOISE = true;
        // Runs for at least 60 frames and until 20 have followed the arrival: if it comes in frame
        // 100, the loop ends with 120. The first noise waits until 31 quiet frames are recorded,
        // which "longer" needs to compare with.
        while (frames.size() < 60 || !comes || frames.size() < comes + 20) {
            if (frames.size() > 30) game.Get<actions::NoiseHappened>().Fire(actions::NoiseType::Jump);
            frames.push_back(game.Frame(withPicture));
            if (!geyser && game.Find("FX_Dust_sand_04")) geyser = frames.size() - 1;
            if (!comes && game.Beast()) comes = frames.size() - 1;
        }
        // The longest frame from one before the moment to three after it, less the middle of
        // eleven earlier ones. For moment 40 these are frames 39 to 43 against 28 to 38. It needs
        // twelve frames before the moment and three after it.
        const auto longer = [&](std::size_t moment) {
            const auto at = frames.begin() + static_cast<std::ptrdiff_t>(moment);
            std::vector<double> before(at - 12, at - 1);
            std::ranges::nth_element(before, before.begin() + 5);
            return *std::max_element(at - 1, at + 4) - before[5];
        };
        state.counters["ms geyser"] = longer(geyser);
        state.counters["ms comes"] = longer(comes);
    }
}
BENCHMARK(CreaturesFirstComesUp)->ArgName("picture")->Arg(0)->Arg(1)->Iterations(1)->Unit(benchmark::kMillisecond);

void CreaturesLeaveNothing(benchmark::State& state) {
    Hunted game;
    // One round calls the beast, lets it stay, removes it and drops the anxiety, then waits before
    // memory is read or the next round begins.
    const auto appear = [&](int times) {
        for (int i = 0; i < times; ++i) {
            game.Call();
            game.Seconds(3);
            game.Get<creatures::MonsterManager>().RemoveMonster(0);
            game.Get<creatures::AnxietyDrop>().Fire(0);
            game.Seconds(1);
        }
        return engine::Megabytes();
    };
    for (auto _ : state) {
        // The first two rounds take in what is loaded just once. The second number comes after 18
        // more, so 500 and then 518 would mean a megabyte kept for each appearance.
        state.counters["MB after 2"] = appear(2);
        state.counters["MB after 20"] = appear(18);
    }
}
BENCHMARK(CreaturesLeaveNothing)->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
