#pragma once
// All that the program meets outside itself, made before anything else and gone after it. The game asks for each
// service by its interface; behind them stand local ones, which answer like the real: once, in a later frame, as
// StandIns says.

#include "engine/device/Adverts.h"
#include "engine/device/App.h"
#include "engine/device/Consent.h"
#include "engine/device/Device.h"
#include "engine/device/Store.h"
#include "engine/storage/Files.h"
#include "engine/storage/KeyValueStore.h"
#include "engine/web/Web.h"

#include <memory>
#include <string>

namespace engine {

class Clock;
class Container;

ENUM(AdvertOutcome, Watched, ClosedEarly, Unavailable, Failed)

// How the outside answers. Read from "services.json" among the saves when there is one; a test changes it at any time.
struct StandIns {
    bool Reachable = true;
    AdvertOutcome Adverts = AdvertOutcome::Watched;
    PurchaseResult Purchases = PurchaseResult::Test;
    ConsentStatus Consent = ConsentStatus::Obtained;
    bool Notifications = true;  // the player allows them
    bool GameServer = true;
    FIELDS(Reachable, Adverts, Purchases, Consent, Notifications, GameServer)
};

class Outside {
public:
    struct Options {
        Folders In;
        bool Display = false;  // else nothing leaves the program
        bool Exact = false;    // answers and writes are waited for in the frame where they fall due
        std::string NewId;     // the device's lasting id, when it has none yet
    };
    Outside(Clock& clock, Options options);
    ~Outside();

    void Bind(Container& project);  // all of these and the services behind them
    Files& GetFiles();
    KeyValueStore& GetStore();
    Device& GetDevice();
    App& GetApp();
    Web& GetWeb();
    StandIns& Answers();

    // For the program's loop.
    void BeginFrame();  // answers that are due
    void EndFrame();    // what Save marked goes to the disk
    void Abandon();     // the process is "killed": nothing that is told or stored from now on lasts

private:
    struct Parts;
    std::unique_ptr<Parts> _parts;
};

}  // namespace engine
