#pragma once
// The running game: its clock, world and project container, and the order of a frame.

#include "engine/scene/World.h"
#include "engine/time/Clock.h"

#include <memory>
#include <string>

namespace engine {

struct ProgramOptions {
    std::string Content = "content";
    std::string Scene;  // the first one; by default what content/project.json names
    unsigned Seed = 0;  // 0: another in each run
    bool Render = true;
};

class Program final {
public:
    explicit Program(ProgramOptions options = {});
    ~Program();  // quits, unless that is done
    Program(const Program&) = delete;

    int Run();  // in real time, until someone quits

    // For whoever turns the clock by hand. A frame never waits.
    void Frame(double seconds);
    void Quit();  // every OnQuit, then disposal, then the scenes end
    bool Quitting() const { return _quitting; }

    World& GetWorld() { return *_world; }
    Clock& GetClock() { return _clock; }
    Container& GetContainer() { return *_project; }  // the project's
    Container& GetSceneContainer();                  // that of the last scene that replaced the others

private:
    ProgramOptions _options;
    Clock _clock;
    std::unique_ptr<Container> _project;
    std::unique_ptr<World> _world;
    bool _quitting = false;
};

}  // namespace engine
