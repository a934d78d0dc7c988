#include "game/app/server/GetServerTime.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/framework/time/Timestamps.h"

#include <utility>

namespace app {
namespace {

constexpr const char* TimeUrl = "raft/time";
constexpr std::int64_t CarriedOn = 60 * engine::Clock::TicksPerSecond;

}  // namespace

GetServerTime::GetServerTime(engine::Web& web, engine::Reachability& reachability, ExtraSettings& extraSettings,
                             framework::ITimestampParser& parser, engine::Clock& clock)
    : Extends(web, reachability, extraSettings), _parser(parser), _clock(clock) {}

void GetServerTime::GetTime(Result result) {
    const std::int64_t elapsed = _clock.LocalTicks() - _lastRequestLocalTime;
    if (elapsed >= 0 && elapsed <= CarriedOn && _lastServerTime != 0)
        return result(_lastServerTime + elapsed, TopTableIOResult::Ok);
    _result = std::move(result);
    Get(TimeUrl, {this, &GetServerTime::OnAnswer});
}

void GetServerTime::OnAnswer(const std::string& text, TopTableIOResult code) {
    if (code == TopTableIOResult::Ok && !_parser.Parse(text)) code = TopTableIOResult::Error;
    const bool isGood = code == TopTableIOResult::Ok;
    if (isGood) _lastServerTime = _parser.Timestamp(), _lastRequestLocalTime = _clock.LocalTicks();
    std::exchange(_result, {})(isGood ? _lastServerTime : 0, code);
}

}  // namespace app

SERVICE(app::GetServerTime)
