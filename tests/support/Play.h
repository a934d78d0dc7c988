#pragma once
// The real program without a display: its scenes, content and installers, a clock that moves only here, and a save
// folder of its own.
//
//     Play game;
//     game.Finger().Tap(game.At("Menu/Buttons/Start"));
//     game.Seconds(2);
//     EXPECT_EQ(3, game.Get<KettleService>().Cups());
//     game.Screenshot("kettle");
//     game.Kill();
//     game.Start();   // on the same saves
//
// To play on in the window, from any step of the story (tests/support/Story.h), with `XDG_DATA_HOME=/tmp/try ./play`:
//
//     AfterStory game({.Scene = "Game", .Saved = [](auto& store) { TellStoryUntil(store, "SearchHome"); }});
//     game.Give("Log", 20);
//     game.KeepSave("/tmp/try/raft");
//
// An exception that the game logs fails the test, unless it was expected.

#include "engine/container/Container.h"
#include "engine/core/Log.h"
#include "engine/device/LocalServices.h"
#include "engine/input/Touches.h"
#include "engine/program/Program.h"
#include "tests/support/TestFolder.h"

#include <functional>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <tuple>
#include <vector>

namespace engine {

struct PlayOptions {
    std::string Scene;  // otherwise the game's first
    std::uint64_t Seed = 1;
    int FrameRate = 60;  // or 30
    StandIns Services{};
    std::string Content;                              // otherwise the game's
    std::function<void(KeyValueStore&)> Saved;        // fills the store before the first start
    std::int64_t UtcTicks = 638'400'000'000'000'000;  // 4 January 2024, 21:20; local time is the same
};

class Play : public Trackable {
public:
    explicit Play(PlayOptions options = {});
    virtual ~Play();

    void Frames(int count);
    void Frame(double seconds);  // as long as a device may need for one
    void Seconds(double seconds) { Frames(static_cast<int>(seconds * _options.FrameRate + 0.5)); }
    bool Until(const std::function<bool()>& holds, double seconds = 30);  // false when it didn't come true in time

    void Fold(double seconds);  // away from the game so long, and back
    void Quit();
    void Kill();                               // without any notice
    virtual void Start();                      // again, on the same saves
    void KeepSave(const std::string& folder);  // quits, and leaves a copy of the saves there
    void MoveDate(double seconds);             // the player sets the device's clock, forward or back

    Program& GetProgram() { return *_program; }
    World& GetWorld() { return _program->GetWorld(); }
    Outside& GetOutside() { return _program->GetOutside(); }
    template <class T>
    T& Get(const std::string& id = "") {  // of the scene's container, or the project's
        return _program->GetSceneContainer().Resolve<T>(id);
    }

    SceneObject* Find(std::string_view path);  // below an active object that is called like its first part
    SceneObject& At(std::string_view path);    // the test ends without it
    bool IsOpen(std::string_view path);        // it is there, and nothing above it is switched off
    engine::Finger Finger(int id = 0) { return engine::Finger(GetWorld(), id); }
    void Tap(std::string_view path, double then = 0.4);  // and wait so many seconds
    void PressKey(std::string_view key);
    void PressBack();

    // What the signal tells from now on, as tuples of its values.
    template <class S>
    auto Hear() {
        return Hear(Get<S>());
    }
    template <class... A>
    std::shared_ptr<std::vector<std::tuple<std::decay_t<A>...>>> Hear(Signal<A...>& signal) {
        auto heard = std::make_shared<std::vector<std::tuple<std::decay_t<A>...>>>();
        signal.Listen(this, [heard](Passed<A>... values) { heard->emplace_back(values...); });
        return heard;
    }

    const std::vector<LogMessage>& Log() const { return _log; }
    bool Logged(std::string_view part) const;
    void Expect(std::string exception) { _expected.push_back(std::move(exception)); }  // a part of its text
    const std::vector<LocalAnalytics::Event>& Events() { return GetOutside().GetAnalytics().Sent(); }

    std::string Screenshot(const std::string& name);  // as build/play/NAME.png; answers that path
    void Screenshots(const std::string& name);        // that, and NAME-4x3.png as on a tablet

private:
    void Hear(const LogMessage& message);
    PlayOptions _options;
    TestFolder _folder;
    std::vector<LogMessage> _log;
    std::vector<std::string> _expected;
    std::optional<Program> _program;
};

}  // namespace engine
