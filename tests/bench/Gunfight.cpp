// Pell's tales: what their enemies, shots and frames cost, how soon a level is there, and what replays leave behind.

#include "engine/physics/Physics.h"
#include "engine/render/Graphics.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/frame/LevelSignals.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/player/GunFightPlayerShoot.h"
#include "game/gunfight/player/GunFightPlayerWeapon.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Play.h"

#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <fstream>

using namespace gunfight;

namespace {

struct Level : engine::Play {
    explicit Level(int stage) : Play({.Scene = SceneOf(stage), .FrameRate = 30}) { Seconds(3.5); }
    // All that the level has, at once.
    void Wake() {
        for (auto& enemy : Get<GunFightEnemyControllerService>().All()) enemy->View.Enable(true), enemy->Activate();
        Frames(2);
    }
    void Tell(const std::string& stop) {  // he is at this one, and it begins
        for (auto* trigger : GetWorld().FindAll<GunFightTrigger>()) {
            if (trigger->Object().Name() != stop) continue;
            Get<GunFightMovement>().GetTransform().SetPosition(trigger->GetTransform().Position() +
                                                               engine::Vector3::Up());
            Get<GunFightEventSignal>().Fire(*trigger);
        }
        Seconds(1.5);
    }
};

void GunfightEnemies(benchmark::State& state) {  // all 18 of the third stage: at most 0.2 ms a frame
    Level game(3);
    game.Wake();
    auto& enemies = game.Get<GunFightEnemyControllerService>().All();
    for (auto _ : state)
        for (auto& enemy : enemies) enemy->Tick(1 / 30.f);
    state.counters["enemies"] = static_cast<double>(enemies.size());
}
BENCHMARK(GunfightEnemies)->Iterations(300)->Unit(benchmark::kMicrosecond);

void GunfightShot(benchmark::State& state) {  // with all its effects: at most 0.5 ms
    Level game(3);
    game.Wake();
    auto& weapon = game.Get<GunFightPlayerWeapon>();
    auto& shoot = game.Get<GunFightPlayerShoot>();
    for (auto _ : state) {
        weapon.ShowShoot();
        if (const engine::Hit hit = shoot.Shoot()) weapon.ShowCollisionFx(*hit.Object(), hit.Point);
        state.PauseTiming();
        game.Frames(10);
        state.ResumeTiming();
    }
}
BENCHMARK(GunfightShot)->Iterations(60)->Unit(benchmark::kMicrosecond);

void GunfightBegins(benchmark::State& state) {  // from the tap to the countdown: at most 1.5 s
    const int stage = static_cast<int>(state.range(0));
    for (auto _ : state) {
        engine::Play game({.Scene = "Map", .FrameRate = 30});
        game.Seconds(2);
        const auto start = std::chrono::steady_clock::now();
        game.Get<GunFightLevelLoad>().Fire(SceneOf(stage));
        game.Until([&] { return game.IsOpen("Countdown"); });
        game.GetWorld().Get<engine::Graphics>().Draw();
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
}
BENCHMARK(GunfightBegins)->DenseRange(1, 3)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// Logic alone, at most 4 ms, and with its picture, at most 33 ms, at the fourth stop: the fullest of the third stage.
void GunfightFrame(benchmark::State& state) {
    Level game(static_cast<int>(state.range(0)));
    game.Tell("Stop4");
    auto frame = [&] {
        game.Frames(1);
        if (state.range(1)) game.GetWorld().Get<engine::Graphics>().Draw();
    };
    for (int i = 0; i < 30; ++i) frame();  // programs are built
    for (auto _ : state) frame();
    const auto& drawn = game.GetWorld().Get<engine::Graphics>().LastFrame();
    state.counters["draws"] = drawn.Draws, state.counters["triangles"] = drawn.Triangles;
}
BENCHMARK(GunfightFrame)
    ->ArgsProduct({{1, 2, 3}, {0, 1}})
    ->ArgNames({"stage", "drawn"})
    ->Iterations(60)
    ->Unit(benchmark::kMillisecond);

void GunfightReplays(benchmark::State& state) {  // what the process holds more after twenty than after two
    engine::Play game({.Scene = SceneOf(1), .FrameRate = 30});
    const auto megabytes = [] {
        double all = 0, held = 0;
        std::ifstream("/proc/self/statm") >> all >> held;
        return held * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
    };
    for (auto _ : state) {
        std::vector<double> held;
        for (int i = 0; i < 20; ++i) {
            game.Get<GunFightLevelLoad>().Fire(SceneOf(1));
            game.Seconds(1);
            game.Until([&] { return game.IsOpen("Countdown"); });
            for (int frame = 0; frame < 4; ++frame) game.Frames(1), game.GetWorld().Get<engine::Graphics>().Draw();
            held.push_back(megabytes());
        }
        state.counters["more MB"] = *std::min_element(held.end() - 3, held.end()) - held[1];
    }
}
BENCHMARK(GunfightReplays)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
