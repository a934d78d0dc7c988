/*
 * Measures what frames cost: a raft in the desert, the game's views, places and windows, and two
 * bare scenes for culling and for equal pieces. The game's views go one way: start the game, let
 * it settle, fix the quality, then give MeasureFrames a step of logic and a draw. MeasureFrames
 * reads the processor time of the threads before and after its loop and splits the difference
 * among game, driver and filling. The quality is set after loading and before measuring, so that
 * every run draws the same. Pictures are taken only after the counters are filled.
 */
#include "engine/gui/ScrollView.h"
#include "engine/render/Camera.h"
#include "engine/render/Graphics.h"
#include "engine/render/Lists.h"
#include "engine/render/MeshRenderer.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/GraphicsTest.h"
#include "game/app/settings/GraphicsTestState.h"
#include "game/craft/window/CraftMainWindowManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/bench/Guarded.h"
#include "tests/support/Desert.h"
#include "tests/support/Play.h"
#include "tests/support/Story.h"
#include "tests/support/Village.h"

#include <chrono>
#include <filesystem>
#include <fstream>
#include <string>

using namespace engine;

namespace {

// Counted from 1, while SetQuality counts from 0. So the views pass Level - 1, which is 2, and
// MeasureFrames adds the 1 again for its counter.
constexpr int Level = 3;  // at which all is drawn, so that numbers compare

// Milliseconds of the processor that threads of such names took until now.
double Spent(std::string_view name) {
    // Linux has a directory here for each living thread. One that has ended is gone with its time,
    // so a difference of two calls holds only for threads that live through both.
    double all = 0;
    for (const auto& thread : std::filesystem::directory_iterator("/proc/self/task")) {
        std::string is;
        double nanoseconds = 0;
        // Linux cuts these names to 15 characters, which is why a part of the name is looked for
        // and not the whole.
        std::getline(std::ifstream(thread.path() / "comm"), is);
        // The first number in schedstat is the time on the processor in nanoseconds. If the file
        // can't be read, it stays 0 and the thread adds nothing.
        std::ifstream(thread.path() / "schedstat") >> nanoseconds;
        // An empty name is found in every string, so Spent("") is the sum of all threads.
        if (is.find(name) != is.npos) all += nanoseconds / 1e6;
    }
    return all;
}

// What the game's own graphics test chooses on this machine, as at a first start: 1 to 5.
struct Choice {
    int Level = 0;
    // The mean over the test without its first second, as long as it lasts longer than that.
    double Fps = 0;
};
const Choice& Chosen() {
    // A static value, so the test runs at the first call only and later calls return the same
    // choice.
    static const Choice choice = [] {
        using Time = std::chrono::steady_clock;
        Play game({.Scene = "Map"});
        game.Seconds(1);
        bool ended = false;
        int frames = 0;
        auto start = Time::now();
        // The window calls back when it is done, and that ends the loop below.
        game.Get<ui::WindowsController>().Window<app::GraphicsTestWindowManager, Callback<>>().Fire(
            {&game, [&] { ended = true; }});
        bool warm = false;
        for (auto last = start; !ended; ++frames) {
            const auto now = Time::now();
            // After a second the clock and the count start anew, so that loading doesn't lower the
            // mean. The current frame is then counted as the first.
            if (!warm && now - start > std::chrono::seconds(1)) warm = true, start = now, frames = 0;
            // Takes the time that really passed, since the test has to see how fast this machine
            // is. exchange returns the moment of the last frame and keeps the present one for the
            // next.
            game.GetProgram().Frame(std::chrono::duration<double>(now - std::exchange(last, now)).count());
            game.Get<Graphics>().Draw();
        }
        return Choice{app::GraphicsTestState::NewGraphicsLevel,
                      frames / std::chrono::duration<double>(Time::now() - start).count()};
    }();
    return choice;
}
void TheGraphicsTest(benchmark::State& state) {
    // Only this first call takes time, the two below read the kept result.
    for (auto _ : state) Chosen();
    state.counters["level"] = Chosen().Level;
    state.counters["fps"] = Chosen().Fps;
}
BENCHMARK(TheGraphicsTest)->Iterations(1)->Unit(benchmark::kSecond)->UseRealTime();

// Whole frames of 1280 x 720.
template <class F>
void MeasureFrames(benchmark::State& state, Graphics& graphics, F frame) {
    // Three frames go first, and glFinish waits until their drawing is done. Otherwise it would be
    // counted among the measured frames.
    for (int i = 0; i < 3; ++i) frame();
    glFinish();
    // In this order: all threads, those of the driver, and those that fill pixels.
    const double before[] = {Spent(""), Spent(":gl"), Spent("llvmpipe")};
    for (auto _ : state) frame();
    // Drawing may still be queued when the loop ends. Without waiting, its filling would be
    // missing from the sums below.
    glFinish();
    // With 400 ms in all, 50 of the driver and 300 of filling over 10 frames, game_ms is 5,
    // driver_ms 5 and eighth_ms 3.75. What is left for the game includes every thread with another
    // name.
    const double all = Spent("") - before[0], driver = Spent(":gl") - before[1], fill = Spent("llvmpipe") - before[2];
    const double frames = static_cast<double>(state.iterations());
    // A rate is divided by the measured time, which is real time here because the benchmarks that
    // come through this function ask for it.
    state.counters["fps"] = benchmark::Counter(frames, benchmark::Counter::kIsRate);
    state.counters["level"] = graphics.Quality() + 1;
    // These hold on a busy machine as well: what the game's thread spends, the driver's, and an eighth of all the filling.
    state.counters["game_ms"] = (all - driver - fill) / frames;
    state.counters["driver_ms"] = driver / frames;
    state.counters["eighth_ms"] = fill / 8 / frames;
    // Draws and triangles are those of the last frame, not a mean.
    state.counters["draws"] = graphics.LastFrame().Draws;
    state.counters["triangles"] = graphics.LastFrame().Triangles;
}

// The raft turning in the rain, or in the sun.
void Frame(benchmark::State& state) {
    Desert desert;
    Graphics& graphics = desert.world->Get<Graphics>();
    // Passed on as it is, without taking off 1, so quality 1 shows as level 2 in the counters.
    graphics.SetQuality(static_cast<int>(state.range(0)));
    if (state.range(1)) desert.SetRain(true);
    MeasureFrames(state, graphics, [&] {
        // Turned in each frame, so that no frame can profit from a raft that stands still.
        desert.raft->GetTransform().Turn({0, 0.2f, 0});
        desert.world.Frame();
        graphics.Draw();
    });
}
// Three qualities, each without and with rain: six runs.
BENCHMARK(Frame)
    ->ArgsProduct({{1, 2, 3}, {0, 1}})
    ->ArgNames({"quality", "rain"})
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

// The game itself: the first view, and the look down over the rail.
void Game(benchmark::State& state) {
    const int quality = Level - 1;
    Play game({.Scene = "Game"});
    game.Seconds(1);
    Graphics& graphics = game.Get<Graphics>();
    graphics.SetQuality(quality);
    Transform& eyes = Camera::Main(game.GetWorld())->GetTransform();
    // Moves the eyes 1.4 to the side and tips them down by 62 degrees. With 0 they stay as the
    // game has set them after a second.
    if (state.range(0)) eyes.SetLocalPosition({1.4f, 0.3f, 0}), eyes.SetLocalEulerAngles({62, 90, 0});
    MeasureFrames(state, graphics, [&] {
        game.Frames(1);
        graphics.Draw();
    });
    // Taken after the measuring, so it costs the result nothing. It shows what was in view.
    game.Screenshot(state.range(0) ? "bench-down" : "bench-first");
}
BENCHMARK(Game)->ArgName("down")->Arg(0)->Arg(1)->Unit(benchmark::kMillisecond)->UseRealTime();

// What one sees on arrival.
void GameInAPlace(benchmark::State& state, const char* place) {
    const int quality = Level - 1;
    AfterStory game;
    game.Seconds(1);
    Graphics& graphics = game.Get<Graphics>();
    graphics.SetQuality(quality);
    // The text is compared, not the pointer. This place is entered by the zone's signal and gets
    // three seconds, the others are reached by GoDown.
    if (place == std::string("AirshipEncounter"))  // Pell's barge, which flies
        game.Get<world::EnterZone>().Fire("", place, false), game.Seconds(3);
    else
        game.GoDown(place);
    game.Seconds(1);
    MeasureFrames(state, graphics, [&] {
        game.Frames(1);
        graphics.Draw();
    });
    game.Screenshot(std::string("bench-") + place);
}
// Must stand before the lines that use it: they run at the start of the program in the order in
// which they are written.
const auto ofPlace = [](auto* bench) { bench->Unit(benchmark::kMillisecond)->UseRealTime(); };
BENCHMARK_CAPTURE(GameInAPlace, base, "Loc_Base")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, start, "Loc_Start")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, resources, "Loc_Resources")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, sweetWater, "Loc_SweetWater")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, quest1, "Loc_Quest1")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, trees, "Loc_RT1_trees")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, stones, "Loc_RT1_stones")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, mine, "Loc_Old_mine")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, quest2, "Loc_Quest2")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, marlow, "Loc_Marlow")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, quest3, "Loc_Quest3")->Apply(ofPlace);
BENCHMARK_CAPTURE(GameInAPlace, barge, "AirshipEncounter")->Apply(ofPlace);

// Before a band of robbers, who live in the other views' places, too: of some 600 views all over the world the costliest.
void GameBeforeRobbers(benchmark::State& state) {
    const int quality = Level - 1;
    AfterStory game({.Scene = "Game"}, {.Enemies = true});
    game.Seconds(1);
    game.GoDown("Loc_Quest3");
    auto& body = game.Get<actions::Movement>();
    // Set after the arrival, which puts the player somewhere else. The numbers are fixed so that
    // each run sees the same view.
    body.SetPosition({-16.8f, 4.9f, -9.3f});
    body.ForceRotateRaw({0, 0, 0});
    game.Seconds(1);
    Graphics& graphics = game.Get<Graphics>();
    graphics.SetQuality(quality);
    MeasureFrames(state, graphics, [&] {
        game.Frames(1);
        graphics.Draw();
    });
    game.Screenshot("bench-robbers");
}
BENCHMARK(GameBeforeRobbers)->Unit(benchmark::kMillisecond)->UseRealTime();

// The player's figure on his sheet, over the world.
void GameWithTheFigure(benchmark::State& state) {
    const int quality = Level - 1;
    AfterStory game;
    game.Seconds(1);
    // The sheet is opened and given a second before the quality is set and the measuring begins.
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("InventoryInfoNEW");
    game.Seconds(1);
    Graphics& graphics = game.GetWorld().Get<Graphics>();
    graphics.SetQuality(quality);
    MeasureFrames(state, graphics, [&] {
        game.Frames(1);
        graphics.Draw();
    });
    game.Screenshot("bench-figure");
}
BENCHMARK(GameWithTheFigure)->Unit(benchmark::kMillisecond)->UseRealTime();

// All its recipes run up and down, over the world: 33 ms a frame.
void TheCraftWindowScrolls(benchmark::State& state) {
    const int quality = Level - 1;
    AfterStory game;
    game.Seconds(1);
    game.Get<ui::WindowsController>().Window<craft::CraftMainWindowManager, craft::CraftOpenValue>().Fire({});
    game.Seconds(1);
    // Looked up only after the window has been open for a second. The result is used without a
    // check, so the panel has to exist by then.
    auto& recipes = *game.GetWorld().Find<craft::CraftRecipesPanel>();
    Graphics& graphics = game.GetWorld().Get<Graphics>();
    graphics.SetQuality(quality);
    bool isDown = false;
    MeasureFrames(state, graphics, [&] {
        // Changes sides in each frame, Rug first and then Rope, so the list never rests.
        recipes.ScrollToRecipe((isDown = !isDown) ? "Rug" : "Rope");
        game.Frames(1);
        graphics.Draw();
    });
}
BENCHMARK(TheCraftWindowScrolls)->Unit(benchmark::kMillisecond)->UseRealTime();

// The catalogue from its first page to the last: 33 ms a frame.
void TheShopScrolls(benchmark::State& state) {
    const int quality = Level - 1;
    AfterStory game;
    game.Seconds(1);
    game.Get<shop::BankDoor>().Open("Daily");
    game.Seconds(1);
    auto& shelf = *game.At("Bank/Main/Shelf").Get<ScrollView>();
    Graphics& graphics = game.GetWorld().Get<Graphics>();
    graphics.SetQuality(quality);
    int step = 0;
    MeasureFrames(state, graphics, [&] {
        // Goes up by a hundredth a frame from 0.01 to 0.99, and the hundredth frame jumps back to
        // 0. A full run thus takes 100 frames.
        shelf.SetVerticalPosition(static_cast<float>(++step % 100) / 100);
        game.Frames(1);
        graphics.Draw();
    });
}
BENCHMARK(TheShopScrolls)->Unit(benchmark::kMillisecond)->UseRealTime();

// Before a raft of 300 pieces.
void GameOnALargeRaft(benchmark::State& state) {
    const int quality = Level - 1;
    AfterStory game;
    game.Seconds(1);
    // The pieces are added through the game's own building, before the player is placed in front
    // of them.
    Village village(game.Get<building::INewBuild>());
    auto& body = game.Get<actions::Movement>();
    body.SetLocalPosition({1.5f, 0.9f, 2.4f});
    body.ForceRotateRaw({0, 190, 0});
    game.Seconds(1);
    Graphics& graphics = game.GetWorld().Get<Graphics>();
    graphics.SetQuality(quality);
    MeasureFrames(state, graphics, [&] {
        game.Frames(1);
        graphics.Draw();
    });
    game.Screenshot("bench-raft");
}
BENCHMARK(GameOnALargeRaft)->Unit(benchmark::kMillisecond)->UseRealTime();

// What is out of sight costs only this.
void Cull5000(benchmark::State& state) {
    TestWorld world;
    SceneObject& eye = world->Make("Eye");
    const Camera& camera = eye.Add<Camera>();
    MeshData triangle;
    triangle.Vertices = {{{0, 0, 0}}, {{0, 1, 0}}, {{1, 0, 0}}};
    triangle.Indices = {0, 1, 2};
    // One mesh for all 5,000, so what differs between them is only their place.
    const auto mesh = std::make_shared<Mesh>(std::move(triangle));
    for (int i = 0; i < 5000; ++i) {
        SceneObject& object = world->Make("Thing");
        object.Add<MeshRenderer>().SetMesh(mesh);
        // 100 in a row and 50 rows, all at z -5 and so behind the eye, which stands at the origin.
        object.GetTransform().SetPosition({static_cast<float>(i % 100) - 50, static_cast<float>(i / 100), -5});
    }
    world.Frame();
    auto& lists = world->Get<Graphics>().GetLists();
    // Kept outside the loop and cleared in each pass, so that a pass starts empty without making a
    // new list.
    DrawList list;
    for (auto _ : state) {
        lists.UpdateBounds();
        list.Clear();
        // Lens times view takes points of the world straight to the picture. The mask has all bits
        // set and so leaves out no layer.
        lists.Gather(list, camera.Lens(16 / 9.f) * camera.View(), ~0u);
    }
}
BENCHMARK(Cull5000)->Unit(benchmark::kMicrosecond);

// 300 equal pieces on a raft that moves: one draw.
void Equal300(benchmark::State& state) {
    TestWorld world;
    SceneObject& eye = world->Make("Eye");
    eye.Add<Camera>().SetClears(Camera::Background::Color);
    SceneObject& raft = world->Make("Raft");
    raft.GetTransform().SetPosition({0, 0, 30});
    MeshData triangle;
    triangle.Vertices = {{{0, 0, 0}}, {{0, 1, 0}}, {{1, 0, 0}}};
    triangle.Indices = {0, 1, 2};
    const auto mesh = std::make_shared<Mesh>(std::move(triangle));
    // Mesh and material are shared by all pieces. With a material of its own for each they would
    // no longer be equal, and one draw could not hold them.
    const auto material = std::make_shared<Material>();
    for (int i = 0; i < 300; ++i) {
        SceneObject& piece = raft.AddChild("Piece");
        piece.Add<MeshRenderer>().SetMesh(mesh);
        piece.Get<MeshRenderer>()->SetMaterial(material);
        // 20 in a row and 15 rows, from -10 to 9 across and from -8 to 6 in height, in the raft's
        // space.
        piece.GetTransform().SetLocalPosition({static_cast<float>(i % 20) - 10, static_cast<float>(i / 20) - 8, 0});
    }
    Graphics& graphics = world->Get<Graphics>();
    for (auto _ : state) {
        // Turning the parent moves all 300, so their places must be worked out anew in each frame.
        raft.GetTransform().Turn({0, 0, 1});
        world.Frame();
        graphics.Draw();
    }
    // Tells whether the pieces still go together: a number near 300 would mean that each is drawn
    // alone.
    state.counters["draws"] = graphics.LastFrame().Draws;
}
BENCHMARK(Equal300)->Unit(benchmark::kMillisecond);

}  // namespace
