/*
 * Describes timers by their length and remembers when they were started, so that the time left can
 * be worked out when asked for instead of being counted down. Timers holds the configured lengths
 * and the address to ask; the manager holds an Entry under the same Uid. Saving writes the entries
 * alone, as Progress, so lengths come from the configuration each time.
 */
#pragma once
#include "engine/container/Container.h"
#include "engine/core/Fields.h"

#include <cstdint>
#include <string>
#include <vector>

namespace engine {
class Clock;
class Web;
struct WebAnswer;
}  // namespace engine

namespace framework {

struct IDataService;

struct TimeDHMS {
    int Days = 0, Hours = 0, Minutes = 0, Seconds = 0;
    FIELDS(Days, Hours, Minutes, Seconds)
};

struct Timer {
    std::string Uid;
    TimeDHMS Time;
    FIELDS(Uid, Time)
    std::int64_t GetTime() const {  // in seconds
        // 1 day, 2 hours, 3 minutes and 4 seconds make 26 hours, 1563 minutes and 93784 seconds.
        // The 64-bit 24 widens the whole sum, so many days don't overflow an int.
        return ((Time.Days * std::int64_t(24) + Time.Hours) * 60 + Time.Minutes) * 60 + Time.Seconds;
    }
};

struct Timers : engine::Trackable {
    std::vector<Timer> All;
    std::string ServerUrl;  // answers with the seconds since 1970
    void Describe(engine::Fields& fields) { fields.Field("_timers", All), fields.Field("ServerUrl", ServerUrl); }
    const Timer* Get(const std::string& uid) const;
};

// A fixed set of named timers, measured by a server's clock. One without an entry has no time left.
class TimersManager final : public engine::Implements<> {
public:
    TimersManager(Timers& timers, IDataService& service, engine::Clock& clock, engine::Web& web);

    void UpdateServerTime();
    void ActiveTimer(const std::string& uid, std::int64_t startDelay = 0);
    std::int64_t GetTime(const std::string& uid);  // seconds left
    std::int64_t GetTimePassed(const std::string& uid);
    // Also true for an unknown uid, since GetTime gives 0 for it.
    bool IsFinish(const std::string& uid) { return GetTime(uid) <= 0; }
    bool Has(const std::string& uid) const;
    void CheckFinish(engine::Callback<> complete, engine::Callback<> error);  // calls one once the time is known
    void Save();
    void Load();

private:
    struct Entry {
        std::string Uid;
        std::int64_t LastTime = 0, LastServerTime = 0;
        FIELDS(Uid, LastTime, LastServerTime)
    };
    struct Progress {
        std::vector<Entry> Timers;
        FIELDS(Timers)
    };
    void OnAnswer(const engine::WebAnswer& answer);
    Entry* Find(const std::string& uid);
    std::int64_t SinceStart() const;

    // Held by reference: these four must outlive the manager.
    Timers& _timers;
    IDataService& _service;
    engine::Clock& _clock;
    engine::Web& _web;
    std::vector<Entry> _entries;
    // _serverTime is the time as it was at _localTime, and _currentTime is what GetTime last
    // worked out. The constructor fills _localTime through _clock, so _clock has to stay declared
    // above it.
    std::int64_t _currentTime = 0, _serverTime = 0, _localTime = 0;
    bool _isServerTime = false;
    engine::Callback<> _completeCheck, _errorCheck;
};

}  // namespace framework
