/*
 * Turns a clock's reading or a server's text into ticks and announces them by OnTimeFetched.
 * RobustTimestamp sends a request, lets its parser read the answer and notes the clock at that
 * moment, from which Timestamp carries the answer on. MockTimestamp needs neither request nor
 * parser and fires at once. In both, a delayed Refresh ends in the plain one, so listeners are
 * told in the same way.
 */
#include "game/framework/time/Timestamps.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Reachability.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "engine/web/Web.h"

#include <algorithm>

namespace framework {
namespace {

constexpr std::int64_t Second = engine::Clock::TicksPerSecond;
// In seconds: Refresh(0) still waits 0.5, while Refresh(2) waits 2.
constexpr float ShortestDelay = 0.5f;

}  // namespace

bool EpochLinuxTimeParser::Parse(std::string_view text) {
    std::int64_t seconds = 0;
    // Text that is no number and seconds that FromUnix can't turn into ticks both end as -1.
    const auto ticks = engine::Parse(engine::Trim(text), seconds) ? engine::Date::FromUnix(seconds) : std::nullopt;
    _timestamp = ticks.value_or(-1);
    return ticks.has_value();
}

bool LongTimeParser::Parse(std::string_view text) {
    // The number is taken as ticks already. Parse writes straight into the field, so a failure has
    // to put -1 over whatever is there.
    const bool told = engine::Parse(engine::Trim(text), _timestamp);
    if (!told) _timestamp = -1;
    return told;
}

MockTimestamp::MockTimestamp(OnTimeFetched& onTimeFetched, engine::Clock& clock, engine::Later& later)
    : _onTimeFetched(onTimeFetched), _clock(clock), _later(later) {}

std::int64_t MockTimestamp::Timestamp() const { return _clock.LocalTicks(); }
void MockTimestamp::Refresh() { _onTimeFetched.Fire(true, Timestamp()); }
void MockTimestamp::Refresh(float delay) {
    _later.In(
        this, std::max(delay, ShortestDelay), [this] { Refresh(); }, engine::Timing::Real);
}

RobustTimestamp::RobustTimestamp(OnTimeFetched& onTimeFetched, engine::Clock& clock, engine::Later& later,
                                 engine::Web& web, engine::Reachability& reachability, ITimestampParser& parser,
                                 std::string address)
    : _onTimeFetched(onTimeFetched),
      _clock(clock),
      _later(later),
      _web(web),
      _reachability(reachability),
      _parser(parser),
      _address(std::move(address)) {}

std::int64_t RobustTimestamp::Timestamp() const {
    // An answer noted at 10.0 and read at 12.5 has 2.5 seconds of ticks added. The sum is a date
    // only while IsValid is true.
    return _timestamp + std::int64_t((_clock.Real() - _timeSinceStartup) * Second);
}

void RobustTimestamp::Refresh() {
    // A call during a request sends no second one; the answer under way serves both.
    if (_isRequest) return;
    // The old time is given up before the new one is known, so IsValid stays false until an answer
    // has been read.
    _timestamp = -1;
    _isValid = false;
    if (!_reachability.Reachable()) return _onTimeFetched.Fire(false, Timestamp());
    _isRequest = true;
    _web.Get(_address, {this, &RobustTimestamp::OnAnswer});
}
void RobustTimestamp::Refresh(float delay) {
    _later.In(
        this, std::max(delay, ShortestDelay), [this] { Refresh(); }, engine::Timing::Real);
}

void RobustTimestamp::OnAnswer(const engine::WebAnswer& answer) {
    if (answer.Ok() && !answer.Body.empty()) {
        _isValid = _parser.Parse(answer.Body);
        _timeSinceStartup = _clock.Real();
        _timestamp = _parser.Timestamp();
    }
    // Cleared before the listeners run, so that one of them can call Refresh again.
    _isRequest = false;
    _onTimeFetched.Fire(_isValid, Timestamp());
}

}  // namespace framework

SERVICE(framework::EpochLinuxTimeParser)
SERVICE(framework::LongTimeParser)
SERVICE(framework::MockTimestamp)
