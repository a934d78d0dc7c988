#include "tests/support/Play.h"

#include "engine/input/Keys.h"
#include "engine/render/Graphics.h"
#include "engine/render/Window.h"

#include <SDL_hints.h>
#include <gtest/gtest.h>

namespace engine {

Play::Play(PlayOptions options) : _options(std::move(options)) {
    // Who ends a test ends it at once: else the game would quit beneath it, and the test would seem to crash.
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1");
    engine::Logged().Listen(this, [this](const LogMessage& message) { Hear(message); });
    if (_options.Saved) {
        std::filesystem::create_directories(_folder.Parts().Saves);
        KeyValueStore store(_folder.Parts().Saves + "/store.db");
        _options.Saved(store);
    }
    Start();
}
Play::~Play() {
    if (_program) Quit();
}

void Play::Start() {
    ProgramOptions options;
    options.Outside.In = _folder.Parts();
    options.Outside.In.Content = _options.Content.empty() ? ContentOfProgram() : _options.Content;
    options.Outside.In.Cache = ContentOfProgram() + "/../build/cache";  // shapes are built once for all tests
    options.Outside.Exact = true;
    options.Outside.NewId = "test-device";
    options.Outside.Services = _options.Services;
    options.Scene = _options.Scene;
    options.Seed = _options.Seed;
    options.UtcTicks = _options.UtcTicks;
    _program.emplace(std::move(options));
}

void Play::Frames(int count) {
    while (count-- > 0) Frame(1.0 / _options.FrameRate);
}
void Play::Frame(double seconds) { _program->Frame(seconds); }
bool Play::Until(const std::function<bool()>& holds, double seconds) {
    for (int left = static_cast<int>(seconds * _options.FrameRate); !holds(); --left) {
        if (left <= 0) return false;
        Frames(1);
    }
    return true;
}

void Play::Fold(double seconds) { _program->Fold(seconds); }
void Play::MoveDate(double seconds) {
    const auto ticks = static_cast<std::int64_t>(seconds * Clock::TicksPerSecond);
    if (_program)
        _program->GetClock().SetUtc(_program->GetClock().UtcTicks() + ticks);
    else
        _options.UtcTicks += ticks;  // the game is shut meanwhile
}
void Play::Quit() {
    _options.UtcTicks = _program->GetClock().UtcTicks();
    _program->Quit();
    _program.reset();
}
void Play::Kill() {
    _options.UtcTicks = _program->GetClock().UtcTicks();
    _program->Kill();
    _program.reset();
}
void Play::KeepSave(const std::string& folder) {
    namespace fs = std::filesystem;
    if (_program) Quit();
    fs::create_directories(folder);
    fs::remove(folder + "/store.db-wal");  // of a game that was killed there: it belongs to the older save
    fs::copy(_folder.Parts().Saves, folder, fs::copy_options::recursive | fs::copy_options::overwrite_existing);
}

SceneObject* Play::Find(std::string_view path) {
    const auto slash = path.find('/');
    if (slash == path.npos) return GetWorld().Find(path);
    for (SceneObject* each : GetWorld().AllNamed(path.substr(0, slash)))
        if (each->Name() == path.substr(0, slash) && each->ActiveInScene())
            if (SceneObject* found = each->Child(path.substr(slash + 1))) return found;
    return nullptr;
}
SceneObject& Play::At(std::string_view path) {
    if (SceneObject* found = Find(path)) return *found;
    throw std::runtime_error("the game shows no " + std::string(path));
}
bool Play::IsOpen(std::string_view path) {
    const SceneObject* object = Find(path);
    return object && object->ActiveInScene();
}

void Play::Tap(std::string_view path, double then) {
    Finger().Tap(At(path));
    Seconds(then);
}
void Play::PressKey(std::string_view key) {
    auto& keys = GetWorld().Get<Keys>();
    keys.Press(key), Frames(3), keys.Release(key);
    Seconds(0.5);
}
void Play::PressBack() {
    auto& back = GetWorld().Get<BackKey>();
    back.Press(), Frames(2), back.Release();
    Seconds(0.5);
}

void Play::Hear(const LogMessage& message) {
    _log.push_back(message);
    if (message.Kind != LogKind::Exception) return;
    for (const std::string& part : _expected)
        if (message.Text.find(part) != message.Text.npos) return;
    ADD_FAILURE() << "the game logged an exception: " << message.Text << "\n" << message.Stack;
}
bool Play::Logged(std::string_view part) const {
    for (const LogMessage& message : _log)
        if (message.Text.find(part) != message.Text.npos) return true;
    return false;
}

std::string Play::Screenshot(const std::string& name) {
    const std::string path = ContentOfProgram() + "/../build/play/" + name + ".png";
    std::filesystem::create_directories(std::filesystem::path(path).parent_path());
    EXPECT_TRUE(GetWorld().Get<Graphics>().Screenshot(path));
    return path;
}
void Play::Screenshots(const std::string& name) {
    auto& window = GetWorld().Get<Window>();
    window.SetSize(960, 720), Frames(3);
    Screenshot(name + "-4x3");
    window.SetSize(1280, 720), Frames(3);
    Screenshot(name);
}

}  // namespace engine
