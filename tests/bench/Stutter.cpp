// The slowest single frame, drawing and all, while something shows for the first time and for the second. Shaders last
// as long as the program: run one alone for what a player feels.

#include "engine/render/Graphics.h"
#include "game/actions/body/Movement.h"
#include "game/app/assets/AssetsBundlesState.h"
#include "game/app/save/PlayerJson.h"
#include "game/building/interaction/InteractWithBuilding.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/items/giving/GivingSignals.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/sky/Clouds.h"
#include "game/world/sky/WorldTimeManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Story.h"

#include <epoxy/gl.h>

#include <chrono>

using namespace engine;

namespace {

struct Watched : AfterStory {
    Watched() : AfterStory({.Scene = "Game", .FrameRate = 30}) {
        FillBackpack();
        Get<app::ItemsRefresh>().Fire();
        Frames(1);
        // On another day he plays on, and from the first frame all is drawn.
        Quit(), Start();
        app::AssetsBundlesState::IsLoaded = true;
        GetWorld().Get<Graphics>().SetQuality(2);
        Watch(90);
    }
    // Milliseconds of the slowest of so many frames.
    double Watch(int frames, const std::function<void()>& first = {}) {
        using Time = std::chrono::steady_clock;
        double slowest = 0;
        for (int i = 0; i < frames; ++i) {
            const auto start = Time::now();
            if (!i && first) first();
            Frames(1);
            GetWorld().Get<Graphics>().Draw();
            glFinish();
            slowest = std::max(slowest, std::chrono::duration<double, std::milli>(Time::now() - start).count());
        }
        return slowest;
    }
    void Press(const char* path) { Finger().Tap(At(path)); }
    void Back() { Get<ui::OnBack>().Fire(); }
    void Put(const char* station) { _station = &Place(station, {1, 0.8f, 3}); }
    void Use() { Get<app::InteractWithBuilding>().Fire(*_station); }
    void SetHour(float hour) {
        app::PlayerJson player;
        player.CurrentWorldTime = (24 + hour) * 60;
        Get<world::WorldTimeManager>().SetTime(player);
    }

private:
    stations::UIStationComponent* _station = nullptr;
};

using Act = void (*)(Watched&);

void Slowest(benchmark::State& state, Act prepare, Act show, Act hide, int frames = 25) {
    for (auto _ : state) {
        Watched game;
        if (prepare) prepare(game);
        state.counters["before"] = game.Watch(30);
        const double first = game.Watch(frames, [&] { show(game); });
        state.counters["hidden"] = game.Watch(30, [&] { hide(game); });
        state.counters["again"] = game.Watch(frames, [&] { show(game); });
        state.SetIterationTime(first / 1000);
    }
}
void Back(Watched& game) { game.Back(); }
void Use(Watched& game) { game.Use(); }
const auto once = [](auto* bench) { bench->UseManualTime()->Iterations(1)->Unit(benchmark::kMillisecond); };

#define SLOWEST(name, ...) BENCHMARK_CAPTURE(Slowest, name, __VA_ARGS__)->Apply(once)
SLOWEST(
    backpack, nullptr, [](Watched& game) { game.Press("UIControll/Backpack"); }, Back);
SLOWEST(
    craft, nullptr, [](Watched& game) { game.Press("UIControll/Crafting"); }, Back);
SLOWEST(
    dashboard, nullptr, [](Watched& game) { game.Press("UIControll/Settings"); }, Back);
SLOWEST(
    chest, [](Watched& game) { game.Put("ChestNormal"); }, Use, Back);
SLOWEST(
    station, [](Watched& game) { game.Put("Campfire"); }, Use, Back);
SLOWEST(
    description, [](Watched& game) { game.Press("UIControll/Backpack"), game.Watch(30); },
    [](Watched& game) { game.Finger().Tap(*game.At("InventoryExtendable/Cells/Content/Pockets").Children().at(0)); },
    [](Watched& game) { game.PressBack(); });
SLOWEST(
    map, [](Watched& game) { game.GoDown(), game.Watch(60); }, [](Watched& game) { game.Press("MinimapPanel/Touch"); },
    [](Watched& game) { game.Press("LocationMap/Close"); });
SLOWEST(
    preview, nullptr,
    [](Watched& game) {
        game.Get<building::NewBuildProxyBuilder>().SetView(building::NewBuildKey::Raft_Island);
        game.Get<building::NewBuildProxyBuilder>().PreviewShow("WoodenFoundation");
    },
    [](Watched& game) { game.Get<building::NewBuildProxyBuilder>().PreviewHide(); });
SLOWEST(
    night, [](Watched& game) { game.SetHour(12), game.Watch(30); }, [](Watched& game) { game.SetHour(20.9f); },
    [](Watched& game) { game.SetHour(12); }, 300);
SLOWEST(
    rain, [](Watched& game) { game.SetHour(12), game.Watch(30); },
    [](Watched& game) { game.GetWorld().Find<world::Clouds>()->ShowRainClouds(true, 0.5f); },
    [](Watched& game) { game.GetWorld().Find<world::Clouds>()->ShowRainClouds(false, 0.5f); }, 450);
// He comes down, and turns round once.
SLOWEST(
    place, nullptr, [](Watched& game) { game.Get<world::EnterZone>().Fire("FirstZone", "Loc_Start", true); },
    [](Watched& game) { game.Get<world::RecallManager>().ReturnToRaft(); }, 90);

void Turning(benchmark::State& state) {
    for (auto _ : state) {
        Watched game;
        game.GoDown("Loc_Start");
        game.Watch(5);
        double slowest[2];
        for (double& round : slowest) {
            round = 0;
            for (int i = 0; i < 60; ++i)
                round = std::max(round, game.Watch(1, [&] { game.Get<actions::Movement>().Yaw(6, 1000); }));
        }
        state.SetIterationTime(slowest[0] / 1000);
        state.counters["again"] = slowest[1];
    }
}
BENCHMARK(Turning)->Apply(once);

}  // namespace
