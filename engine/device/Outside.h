#pragma once
// All that the program meets outside itself, made before anything else and gone after it. The game asks for each
// service by its interface; behind them stand local ones, which answer like the real: once, in a later frame, as
// StandIns says.

#include "engine/device/App.h"
#include "engine/device/Device.h"
#include "engine/device/StandIns.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"

#include <memory>
#include <string>

namespace engine {

class Clock;
class Container;
class LocalAnalytics;

class Outside {
public:
    struct Options {
        Folders In;
        bool Display = false;  // else nothing leaves the program
        bool Exact = false;    // answers and writes are waited for in the frame where they fall due
        std::string NewId;     // the device's lasting id, when it has none yet; empty: a random one
        StandIns Services{};   // how they answer at first
    };
    Outside(Clock& clock, Options options);
    ~Outside();

    void Bind(Container& project);  // all of these and the services behind them
    Files& GetFiles();
    KeyValueStore& GetStore();
    Device& GetDevice();
    App& GetApp();
    LocalAnalytics& GetAnalytics();
    StandIns& GetStandIns() { return _standIns; }

    // For the program's loop.
    void BeginFrame();  // answers that are due
    void EndFrame();    // what Save marked goes to the disk
    void Abandon();     // the process is "killed": nothing that is told or stored from now on lasts

private:
    StandIns _standIns;
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

}  // namespace engine
