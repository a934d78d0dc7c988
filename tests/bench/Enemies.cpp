// What enemies cost in the largest place, over the place without them: logic alone, no drawing.

#include "engine/navigation/WalkGraph.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/core/IndependentEnemyFabric.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <algorithm>
#include <chrono>
#include <vector>

namespace {

struct Crowd : AfterStory {
    Crowd() { GoDown("Loc_Quest3"), Seconds(2); }
    // Milliseconds of the middle one of so many frames: others use this machine, too.
    double Watch(int frames) {
        // Takes the time on the clock, waits included. One slow frame barely moves the middle one,
        // whereas it would spoil a mean. At 200 frames that's index 100 after the partial
        // ordering, so "frames" must be at least 1.
        std::vector<double> all;
        for (int i = 0; i < frames; ++i) {
            const auto start = std::chrono::steady_clock::now();
            Frames(1);
            all.push_back(std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
        }
        std::ranges::nth_element(all, all.begin() + frames / 2);
        return all[frames / 2];
    }
    // Ten wolves and ten people, around the player, all of whom see him or none.
    void Meet(float away, bool seesHim) {
        // Wolves stand at the even places and people at the odd ones, so that i % 4 mixes them
        // evenly around the circle.
        constexpr const char* kinds[]{"Wolf", "Bandit2", "GrayWolf", "Bandit3"};
        const engine::Vector3 middle = GetWorld().Find<actions::Movement>()->Position();
        for (int i = 0; i < 20; ++i) {
            // Twenty steps of 18 degrees make the full circle. Each is turned outward along its
            // own yaw, with its back to the player, and 180 more turns it to him: the one at 90
            // then looks along 270.
            const float yaw = static_cast<float>(i) * 18;
            const engine::Vector3 way = engine::Quaternion::Euler(0, yaw, 0) * engine::Vector3{0, 0, away};
            Get<enemies::IIndependentEnemyFabric>().Create(kinds[i % 4], middle + way + engine::Vector3::Up() * 20,
                                                           {0, yaw + (seesHim ? 180.f : 0.f), 0}, true);
        }
    }
};

void EnemiesInALargePlace(benchmark::State& state, float away, bool seesHim) {
    for (auto _ : state) {
        Crowd game;
        // Measured in the same game before anyone is there, so the difference is the crowd's. The
        // second and a half after Meet keeps their making out of the second figure.
        const double without = game.Watch(200);
        game.Meet(away, seesHim);
        game.Seconds(1.5);
        const double with = game.Watch(300);
        // Manual time is in seconds: 6 ms without and 9.5 ms with them are reported as 3.5 ms.
        state.SetIterationTime((with - without) / 1000);
        state.counters["without"] = without;
        // Shows whether the crowd behaved as the case is named, since the time alone wouldn't
        // tell.
        int hunting = 0;
        for (const auto* each : game.Get<enemies::IndependentEnemyCollector>().GetEnemies())
            hunting += each->IsAggressive();
        state.counters["hunt"] = hunting;
    }
}
BENCHMARK_CAPTURE(EnemiesInALargePlace, calm, 32, false)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(EnemiesInALargePlace, hunting, 16, true)
    ->UseManualTime()
    ->Iterations(1)
    ->Unit(benchmark::kMillisecond);

// Three guns that fire at wolves who can take it, over the same wolves out of their reach.
void ThreeGunsFire(benchmark::State& state) {
    for (auto _ : state) {
        Crowd game;
        const engine::Vector3 middle = game.GetWorld().Find<actions::Movement>()->Position();
        std::vector<engine::Vector3> guns;
        for (const float aside : {-6.f, 0.f, 6.f}) {
            // Finds the place on the ground and keeps it, because the wolves are placed relative
            // to their gun later.
            guns.push_back(enemies::IndependentEnemyFabric::DownPosition(game.GetWorld().Get<engine::Physics>(),
                                                                         middle + engine::Vector3{aside, 20, 26}));
            game.Get<building::INewBuild>().Build({.Uid = "TurretGatling", .Position = guns.back()},
                                                  building::NewBuildKey::Loc_Quest3);
        }
        // One wolf for each gun, so both measurements have three. Their health is so high that the
        // guns don't thin them out while the frames are counted.
        const auto meet = [&](float ahead) {
            for (const engine::Vector3 gun : guns)
                game.Get<enemies::IIndependentEnemyFabric>()
                    .Create("Wolf", gun + engine::Vector3{0, 9, ahead}, engine::Vector3{}, true)
                    ->Get<creatures::IEnemyHealth>()
                    ->SetHealth(1e9f);
            game.Seconds(0.5);
        };
        // The wolves stand behind the guns here and in front of them in the second call. What both
        // share, the guns and the wolves themselves, drops out of the difference.
        meet(-12);
        const double without = game.Watch(100);
        // Listens from here on, so the hits belong to the second meeting. None would mean that the
        // guns weren't firing and the time says nothing about them.
        const auto hits = game.Hear<actions::PlayerDoesDamage>();
        // The first three must go, or the second measurement would have six wolves.
        for (auto* each : game.Get<enemies::IndependentEnemyCollector>().GetEnemies()) each->SceneObject()->Destroy();
        meet(8);
        const double with = game.Watch(130);
        // Noise can make the difference negative, which is no time to report.
        state.SetIterationTime(std::max(0.0, with - without) / 1000);
        state.counters["hits"] = static_cast<double>(hits->size());
    }
}
BENCHMARK(ThreeGunsFire)->Name("EnemiesBeforeThreeGuns")->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

// How much longer a frame takes in which one appears than those before and after it: the worst, and the middle one.
void EnemiesAppear(benchmark::State& state) {
    for (auto _ : state) {
        AfterStory game({.Scene = "Game"}, {.Enemies = true});
        // A first visit and the way back, so that the loading of the place isn't mistaken for the
        // cost of an enemy when the zone is entered again below.
        game.GoDown("Loc_Quest3");  // from now on all is loaded
        game.Seconds(1);
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(1);
        game.GetWorld().Get<engine::WalkGraph>().WaitForTiles(false);  // as for players
        game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Quest3", true);
        std::vector<double> frames;
        std::vector<std::size_t> appears;
        std::size_t living = 0;
        for (std::size_t i = 0; i < 400; ++i) {
            const auto start = std::chrono::steady_clock::now();
            game.Frames(1);
            frames.push_back(
                std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count());
            const std::size_t now = game.Get<enemies::IndependentEnemyCollector>().GetEnemies().size();
            // Stores the new number and compares the old one: from 3 to 4, frame i is noted. Two
            // that appear together are noted once, and one that appears as another goes isn't
            // noticed.
            if (std::exchange(living, now) < now) appears.push_back(i);
        }
        std::vector<double> more;
        // Compared with the longer neighbour, so a generally slow stretch doesn't count: 9 ms
        // between 4 and 5 gives 4.
        for (const std::size_t i : appears) more.push_back(frames[i] - std::max(frames[i - 1], frames[i + 1]));
        std::ranges::sort(more);
        state.counters["appeared"] = static_cast<double>(more.size());
        // Neither a middle nor a worst exists without an appearance.
        if (more.empty()) continue;
        state.counters["middle"] = more[more.size() / 2];
        // After the sorting, the last is the worst.
        state.SetIterationTime(std::max(0.0, more.back()) / 1000);
    }
}
BENCHMARK(EnemiesAppear)->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond);

}  // namespace
