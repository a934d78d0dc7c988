#pragma once
// The running game: its clock, world, containers and the outside, and the order of a frame. Several may follow one
// another in one process.

#include "engine/device/Outside.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

#include <cstdint>
#include <memory>
#include <string>

namespace engine {

class Random;

struct ProgramOptions {
    engine::Outside::Options Outside;
    std::string Scene;       // the first one; otherwise what content/project.json names
    std::uint64_t Seed = 0;  // 0: another in each run
    // The date at the start, as Clock counts it. 0: the device's, which only Run goes on reading.
    std::int64_t UtcTicks = 0, ZoneTicks = 0;
};

class Program final {
public:
    explicit Program(ProgramOptions options);  // on return the first scene is awake, before its first frame
    ~Program();                                // quits, unless that is done
    Program(const Program&) = delete;

    int Run();  // in real time, until someone quits

    // For whoever turns the clock by hand. A frame never waits.
    void Frame(double seconds, bool render = false);
    void Fold(double seconds);  // the app is away so long: no frame runs
    void Quit();                // every OnQuit, then disposal, then the scenes end and the store is written
    void Kill();                // as if the process were gone: nothing hears of it, nothing more is written

    World& GetWorld() { return *_world; }
    Clock& GetClock() { return _clock; }
    engine::Outside& GetOutside() { return *_outside; }
    Container& GetContainer() { return *_project; }  // the project's
    Container& GetSceneContainer();                  // that of the last scene that replaced the others

    bool Over() const { return _over; }

private:
    void End();
    static std::int64_t DeviceUtc(), DeviceZone();

    Clock _clock;
    std::unique_ptr<engine::Outside> _outside;
    std::unique_ptr<Random> _random;
    std::unique_ptr<Container> _project;
    std::unique_ptr<World> _world;
    bool _deviceDate = false, _over = false;
};

}  // namespace engine
