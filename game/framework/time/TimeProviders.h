#pragma once
// The game's clocks. All count ticks of 100 ns since the start of year 1 and follow the device's local time: set it
// back, and everything that waits, waits longer.

#include "engine/container/Container.h"

#include <cstdint>

namespace engine {
class App;
class Clock;
}  // namespace engine

namespace framework {

struct GameWiped;
struct IDataService;
struct ITimestamp;

class BaseTimeProvider : public engine::Implements<> {
public:
    using Interfaces = std::tuple<BaseTimeProvider*>;
    static constexpr std::int64_t TicksPerSecond = 10'000'000;

    virtual ~BaseTimeProvider() = default;
    virtual std::int64_t GetTicks() const = 0;
    std::int64_t GetSeconds() const { return GetSecond(GetTicks()); }

    static std::int64_t GetSecond(std::int64_t ticks) { return ticks / TicksPerSecond; }
    static std::int64_t GetTicks(std::int64_t wholeSeconds) { return wholeSeconds * TicksPerSecond; }
    static std::int64_t GetTicks(double seconds);
};

// Goes by the timestamp source. While that isn't valid, it carries on the time of the last pause.
class ServerTimeProvider final : public engine::Extends<BaseTimeProvider, engine::IInitializable> {
public:
    ServerTimeProvider(ITimestamp& timestamp, engine::Clock& clock, engine::App& app);
    void Initialize() override;
    std::int64_t GetTicks() const override;

private:
    void OnPause(bool paused);
    ITimestamp& _timestamp;
    engine::Clock& _clock;
    engine::App& _app;
    std::int64_t _applicationPauseTime = 0;
    double _applicationResumeTime = 0;
};

class DateTimeProvider final : public engine::Extends<BaseTimeProvider> {
public:
    explicit DateTimeProvider(engine::Clock& clock) : _clock(clock) {}
    std::int64_t GetTicks() const override;

private:
    engine::Clock& _clock;
};

struct ITickService {
    virtual ~ITickService() = default;
    virtual std::int64_t GetTick() const = 0;
    virtual float ConvertToUpt(float speedPerSecond) const = 0;   // the amount for each tick
    virtual float ConvertToSecond(std::int64_t ticks) const = 0;  // whole seconds
    virtual std::int64_t ConvertToTick(float seconds) const = 0;
};

// When the game was last saved, so that it can tell how long it was closed.
class TimeExit final : public engine::Implements<> {
public:
    TimeExit(BaseTimeProvider& baseTimeProvider, IDataService& dataService, GameWiped& gameWiped);
    void Load();
    void Save();  // doesn't change the answer for this run
    std::int64_t GetTick() const { return _tick; }
    std::int64_t GetSecond() const { return BaseTimeProvider::GetSecond(_tick); }
    std::int64_t GetSecondAfterExit() const { return _baseTimeProvider.GetSeconds() - GetSecond(); }

private:
    BaseTimeProvider& _baseTimeProvider;
    IDataService& _dataService;
    std::int64_t _tick = 0;
};

}  // namespace framework
