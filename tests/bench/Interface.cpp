/*
 * Measures what a screen of 250 cells costs when nothing changes, when one text or one element
 * does, when it is drawn, and when a touch is looked up. Each benchmark builds its own Screenful,
 * which runs two frames so that the first layout is over before the clock starts. The first three
 * go through Time, which makes a change and then ends the frame, so their rows can be compared:
 * what StillInterface costs is the floor of the other two. The last two have loops of their own
 * and leave the elements alone.
 */
#include "engine/gui/Interface.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Text.h"
#include "engine/render/Graphics.h"
#include "tests/bench/Guarded.h"
#include "tests/support/TestWorld.h"

#include <epoxy/gl.h>

using namespace engine;

namespace {

// 250 cells of four elements each.
struct Screenful : TestWorld {
    // In the order of the cells, so Texts[100] belongs to cell 100. The elements belong to the
    // world; these are only pointers to them.
    std::vector<Text*> Texts;
    Screenful() {
        SceneObject& screen = (*this)->Make("Screen");
        screen.Add<Canvas>();
        for (int i = 0; i < 250; ++i) {
            SceneObject& cell = screen.AddChild("Cell");
            const Vector2 at{static_cast<float>(i % 25), static_cast<float>(i / 25)};
            // 25 columns, 50 apart, and 10 rows, 60 apart, going down. Cell 100 is column 0 of row
            // 4, at -600 and 300 - 240 = 60.
            cell.GetRectangle()->SetAnchoredPosition(at * Vector2{50, -60} + Vector2{-600, 300});
            cell.GetRectangle()->SetSize({46, 56});
            cell.Add<Image>().SetCatchesTouches(true);
            auto add = [&](const char* name, Vector2 size) -> SceneObject& {
                SceneObject& child = cell.AddChild(name);
                child.GetRectangle()->SetSize(size);
                return child;
            };
            add("Icon", {40, 40}).Add<Image>();
            add("Mark", {20, 20}).Add<Image>();
            Texts.push_back(&add("Text", {44, 20}).Add<Text>());
            Texts.back()->SetFontSize(16);
            // Since 37 and 1000 share no factor, all 250 numbers differ; cell 100 shows 700.
            Texts.back()->SetText(std::to_string(i * 37 % 1000));
        }
        Frames(2);
    }
    // Ends a frame without running a whole one, so the rest of a frame's work stays out of the
    // time.
    void Layout() { (*this)->EndFrame(false); }
};

template <class Change>
void Time(benchmark::State& state, Change change) {
    Screenful world;
    int turn = 0;
    for (auto _ : state) {
        // Turns count from 1, and the change comes before the layout that has to answer it.
        change(world, ++turn);
        world.Layout();
    }
}

void StillInterface(benchmark::State& state) {
    Time(state, [](Screenful&, int) {});
}
void OneTextChanges(benchmark::State& state) {
    // The turn's number is new each time, so the text never equals the one before it.
    Time(state, [](Screenful& world, int turn) { world.Texts[100]->SetText(std::to_string(turn)); });
}
void OneElementComesOrGoes(benchmark::State& state) {
    // Odd turns show it and even ones hide it. It is active at the start, so the first turn
    // changes nothing and each later one does.
    Time(state, [](Screenful& world, int turn) { world.Texts[100]->Object().SetActive(turn % 2); });
}
// In software, and with the window's picture behind: what a phone's graphics card does besides.
void DrawingTheInterface(benchmark::State& state) {
    Screenful world;
    auto& graphics = world->Get<Graphics>();
    // One picture is drawn ahead, so what only the first needs is not measured.
    graphics.Draw();
    int drawn = 0;
    for (auto _ : state) {
        graphics.Draw();
        if (++drawn % 8 == 0) glFinish();  // a software driver that was 64 pictures behind waits for each from then on
    }
    state.counters["draws"] = graphics.LastFrame().Draws;
}
void FindingWhatIsTouched(benchmark::State& state) {
    Screenful world;
    for (auto _ : state) benchmark::DoNotOptimize(world->Get<Interface>().Hit({5, 5}));
}

}  // namespace

BENCHMARK(StillInterface)->Unit(benchmark::kMicrosecond);
BENCHMARK(OneTextChanges)->Unit(benchmark::kMicrosecond);
BENCHMARK(OneElementComesOrGoes)->Unit(benchmark::kMicrosecond);
BENCHMARK(DrawingTheInterface)->Unit(benchmark::kMicrosecond);
BENCHMARK(FindingWhatIsTouched)->Unit(benchmark::kMicrosecond);
