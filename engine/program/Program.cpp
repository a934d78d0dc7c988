#include "engine/program/Program.h"

#include "engine/audio/Audio.h"
#include "engine/audio/SoundDevice.h"
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "engine/core/Heap.h"
#include "engine/core/Log.h"
#include "engine/core/Random.h"
#include "engine/navigation/WalkGraph.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/shapes/Workshop.h"

#include <random>

namespace engine {
namespace {

struct ProjectText {
    std::string scene;
    std::vector<Color> cover;  // what is seen until the first frame: colours from the top to the bottom
    void Describe(Fields& fields) {
        fields.Field("scene", scene);
        fields.Field("cover", cover);
    }
};

}  // namespace

Program::Program(ProgramOptions options) {
    SetUpHeap();
    GlobalBase::RenewAll(Renew::WithProgram);
    _deviceDate = !options.UtcTicks;
    _clock.SetUtc(_deviceDate ? DeviceUtc() : options.UtcTicks);
    _clock.SetZone(_deviceDate ? DeviceZone() : options.ZoneTicks);
    _random = std::make_unique<Random>(options.Seed ? options.Seed : std::random_device()());
    _outside = std::make_unique<engine::Outside>(_clock, options.Outside);
    // Far from the end: ids are never used again in a run.
    _world = std::make_unique<World>(_clock, _random->Int(1, 1'000'000'000));

    App& app = _outside->GetApp();
    app.Paused.Listen(_world.get(), &World::Pause);
    app.Focused.Listen(_world.get(), &World::Focus);

    _project = std::make_unique<Container>();
    _outside->Bind(*_project);
    _project->Bind(_clock);
    _project->Bind(*_random);
    _project->Bind(*_world);
    _world->BindSystems(*_project);

    auto& resources = _world->Get<Resources>();
    resources.SetFolder(options.Outside.In.Content);
    workshop::Use(options.Outside.In.Content, options.Outside.In.Cache);
    _world->Get<WalkGraph>().WaitForTiles(options.Outside.Exact);
    ProjectText text;
    if (const auto project = resources.Read("project.json")) FromJson(*project, text);  // scenes read the rest
    if (options.Outside.Display) {
        Window& window = _world->Get<Window>();
        window.Open();
        window.SetTitle(app.Product);
        _world->Get<Graphics>().Cover(text.cover);
        _world->Get<Audio>().SetDevice(std::make_unique<SoundDevice>());
    }
    _world->Get<Scenes>().Start(*_project, options.Scene.empty() ? text.scene : options.Scene);
}

Program::~Program() { Quit(); }

void Program::Frame(double seconds, bool render) {
    if (_over) return;
    _clock.Advance(seconds);
    DeliverLogs();
    _outside->BeginFrame();
    App& app = _outside->GetApp();
    app.Notice(app.IsFocused(), app.IsPaused());  // the first frame tells that the program runs
    _world->BeginFrame();
    if (app.IsPaused()) return;  // folded this very moment
    while (_clock.TakeStep()) _world->FixedStep();
    _world->Update();
    _world->Animate();
    _world->LateUpdate();
    _world->EndFrame(render);
    _outside->EndFrame();
    if (app.QuitAsked()) Quit();
}

void Program::Fold(double seconds) {
    if (_over) return;
    App& app = _outside->GetApp();
    app.Notice(false, true);
    _outside->GetStore().WriteAll();
    _clock.AdvanceFolded(seconds);
    app.Notice(true, false);
}

void Program::Quit() {
    if (_over) return;
    Guarded("Quitting", [&] { _outside->GetApp().Quitting.Fire(); });
    _world->Quit();
    End();
    _outside->GetStore().WriteAll();
}

void Program::Kill() {
    if (_over) return;
    _outside->Abandon();
    End();
}

// Services hear of the end while all objects live, and outlive them.
void Program::End() {
    _over = true;
    _world->Get<Scenes>().Stop();
    _project->Dispose();
    _world->EndObjects();
    _project->Stop();
}

Container& Program::GetSceneContainer() { return *_world->GetContainer(); }

}  // namespace engine
