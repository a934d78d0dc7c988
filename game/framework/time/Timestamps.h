#pragma once
// What time it is, as ticks of 100 ns since the start of year 1, and whether that can be trusted.

#include "engine/container/Container.h"
#include "engine/time/Routine.h"

#include <cstdint>
#include <string>
#include <string_view>

namespace engine {
class Clock;
class Later;
class Reachability;
class Web;
struct WebAnswer;
}  // namespace engine

namespace framework {

struct OnTimeFetched : engine::Signal<bool, std::int64_t> {};  // valid, and the ticks

struct ITimestamp {
    virtual ~ITimestamp() = default;
    virtual std::int64_t Timestamp() const = 0;
    virtual bool IsValid() const = 0;
    virtual void Refresh() = 0;  // answers by OnTimeFetched
    virtual void Refresh(float delay) = 0;
};

struct ITimestampParser {
    virtual ~ITimestampParser() = default;
    virtual bool Parse(std::string_view text) = 0;
    virtual std::int64_t Timestamp() const = 0;  // of the last text; -1 when it told none
};

// Reads seconds since 1970, as time servers answer.
class EpochLinuxTimeParser final : public engine::Implements<ITimestampParser> {
public:
    bool Parse(std::string_view text) override;
    std::int64_t Timestamp() const override { return _timestamp; }

private:
    std::int64_t _timestamp = 0;
};

class LongTimeParser final : public engine::Implements<ITimestampParser> {
public:
    bool Parse(std::string_view text) override;
    std::int64_t Timestamp() const override { return _timestamp; }

private:
    std::int64_t _timestamp = 0;
};

// Goes by the device's clock, which is always valid.
class MockTimestamp final : public engine::Implements<ITimestamp> {
public:
    MockTimestamp(OnTimeFetched& onTimeFetched, engine::Clock& clock, engine::Later& later);
    std::int64_t Timestamp() const override;
    bool IsValid() const override { return true; }
    void Refresh() override;
    void Refresh(float delay) override;

private:
    OnTimeFetched& _onTimeFetched;
    engine::Clock& _clock;
    engine::Later& _later;
};

// Goes by a time server's clock: its last answer, and the time that has passed since.
class RobustTimestamp final : public engine::Implements<ITimestamp> {
public:
    RobustTimestamp(OnTimeFetched& onTimeFetched, engine::Clock& clock, engine::Later& later, engine::Web& web,
                    engine::Reachability& reachability, ITimestampParser& parser, std::string address);
    std::int64_t Timestamp() const override;
    bool IsValid() const override { return _isValid; }
    void Refresh() override;
    void Refresh(float delay) override;

private:
    void OnAnswer(const engine::WebAnswer& answer);

    OnTimeFetched& _onTimeFetched;
    engine::Clock& _clock;
    engine::Later& _later;
    engine::Web& _web;
    engine::Reachability& _reachability;
    ITimestampParser& _parser;
    const std::string _address;
    bool _isValid = false, _isRequest = false;
    std::int64_t _timestamp = 0;
    double _timeSinceStartup = 0;
};

}  // namespace framework
