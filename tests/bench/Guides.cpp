// A finger of a guide, in a game with many more windows, rows and buttons than it has: 60, 200, 300.

#include "engine/core/Text.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/chains/fingers/InteractableFingersManager.h"
#include "game/chains/guides/ButtonsAndWindowsData.h"
#include "game/chains/guides/FingerSignals.h"
#include "game/chains/guides/FingersFTUEData.h"
#include "game/chains/guides/ShowFingersManager.h"
#include "game/chains/highlight/InteractableSelecter.h"
#include "game/chains/highlight/InteractableView.h"
#include "game/ui/highlight/InteractableComponent.h"
#include "game/ui/windows/OpenedSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

namespace {

using engine::OwnTables, engine::ToText;

// Both tables are written before the options are returned, so they are there when the game is made
// from them.
engine::PlayOptions ManyWindows(OwnTables& tables) {
    chains::ButtonsAndWindowsData windows;
    chains::FingersFTUEData fingers;
    windows.Data.push_back({.Window = "HudPanelView", .ContainButtons = {"0"}});
    // Numbers link the windows: 30 has 31 and "Back30" in its first list and 30 in its second.
    // Button 0 of HudPanelView begins this chain, and it ends with button 60.
    for (int i = 0; i < 60; ++i) windows.Data.push_back({ToText(i), {ToText(i + 1), "Back" + ToText(i)}, {ToText(i)}});
    // Each finger has a starting event of its own, such as "start.40", but all 200 share "end".
    for (int i = 0; i < 200; ++i)
        fingers.Data.push_back({.ButtonUid = ToText(i), .Events = {{"start." + ToText(i), "end"}}});
    tables.Write("ButtonsAndWindowsData", engine::ToJson(windows));
    tables.Write("FingersFTUEData", engine::ToJson(fingers));
    return {.Scene = "Game", .Content = tables};
}

// The order of the members matters: "game" is made from "tables", so "tables" has to come first,
// and it is also destroyed last.
struct Guided {
    OwnTables tables{{}};
    AfterStory game{ManyWindows(tables)};
    Guided() {
        game.WaitForRaft();
        for (int i = 0; i < 300; ++i) {
            auto& button = engine::Instantiate(game.At("UIControll/Crafting"), &game.At("UIControll"));
            // Numbers are given backwards, from 299 down to 0, so button 40 is the 260th copy and
            // a search in order of making passes many others first.
            button.Get<ui::InteractableComponent>()->SetComponentUid(ToText(299 - i));
        }
        // 40 exists among the fingers, the windows and the buttons alike. The two frames after it
        // let the finger appear before anything is measured.
        game.Get<chains::RunFinger>().Fire({.Uid = "40"});
        game.Frames(2);
    }
};

void GuideHearsAKey(benchmark::State& state) {  // at most 0.01 ms
    Guided guided;
    auto& happened = guided.game.Get<app::StatisticsHappened>();
    // This key is neither "end" nor one of the "start." keys written above, so it is the common
    // case of news that concerns no finger.
    for (auto _ : state) happened.Fire("craft.item.Rope", 1);
}
BENCHMARK(GuideHearsAKey)->Unit(benchmark::kMicrosecond);

void GuideSeesAWindow(benchmark::State& state) {  // it opens and closes: at most 0.2 ms
    Guided guided;
    auto& opened = guided.game.Get<ui::WindowOpened>();
    // Opening and closing are one turn, so each turn begins with the window closed again.
    for (auto _ : state) opened.Fire("ui::30", true), opened.Fire("ui::30", false);
}
BENCHMARK(GuideSeesAWindow)->Unit(benchmark::kMicrosecond);

void GuidePoints(benchmark::State& state) {  // its share of a frame: at most 0.02 ms
    Guided guided;
    auto& guides = guided.game.Get<chains::ShowFingersManager>();
    // Without a finger on the screen the two Ticks would have less to do and the row would look
    // too good, so it reports an error instead.
    if (!guides.HasActiveFinger() || !guided.game.Get<chains::InteractableView>().Selecter().IsShown())
        return state.SkipWithError("no finger");
    auto& events = guided.game.Get<chains::fingers::InteractableFingersManager>();
    for (auto _ : state) guides.Tick(), events.Tick();
}
BENCHMARK(GuidePoints)->Unit(benchmark::kMicrosecond);

}  // namespace
