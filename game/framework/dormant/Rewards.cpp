#include "game/framework/dormant/Rewards.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/framework/time/Timestamps.h"
#include "game/framework/utilities/TimeUtil.h"

#include <algorithm>

namespace framework {
namespace {

constexpr const char* TimestampForReward = "olvane.Rewards.Timestamp";
constexpr const char* TimestampOffset = "olvane.Rewards.TimestampOffset";
constexpr std::int64_t LeastSure = 4;  // without a valid time, so little or less is no promise

}  // namespace

RewardStopwatch::RewardStopwatch(IDataService& dataService, ITimestamp& timestamp, OnTimeFetched& onTimeFetched,
                                 Settings& settings, engine::Clock& clock)
    : _dataService(dataService),
      _timestamp(timestamp),
      _onTimeFetched(onTimeFetched),
      _settings(settings),
      _clock(clock) {}

std::int64_t RewardStopwatch::Now() const { return BaseTimeProvider::GetSecond(_timestamp.Timestamp()); }
std::int64_t RewardStopwatch::LocalTime() const { return TimeUtil::GetUtcSeconds(_clock); }

void RewardStopwatch::Initialize() {
    _onTimeFetched.Listen(this, &RewardStopwatch::OnFetched);
    _timestamp.Refresh();
}
void RewardStopwatch::Dispose() { _onTimeFetched.Unlisten(this); }

void RewardStopwatch::OnFetched(bool valid, std::int64_t) {
    if (valid)
        _dataService.SetLong(TimestampOffset, LocalTime() - Now());
    else
        _timestamp.Refresh(_settings.DelayToRefreshTimestampIfFail);
}

void RewardStopwatch::Reset(std::int64_t delay) {
    if (_timestamp.IsValid()) {
        _dataService.SetLong(TimestampForReward, Now() + (delay == -1 ? _settings.RewardDelay : delay));
        _dataService.SetLong(TimestampOffset, LocalTime() - Now());
    }
    _timestamp.Refresh();
}

std::int64_t RewardStopwatch::RewardTimestamp() {
    if (!_dataService.Has(TimestampForReward)) Reset(_settings.FirstRewardDelay);  // stores it when the time is known
    return _dataService.GetLong(TimestampForReward, LocalTime() + _settings.FirstRewardDelay);
}

std::int64_t RewardStopwatch::Delay() {
    const std::int64_t due = RewardTimestamp();
    if (_timestamp.IsValid()) return std::max<std::int64_t>(due - Now(), 0);
    const std::int64_t left = due + _dataService.GetLong(TimestampOffset, 0) - LocalTime();
    return left > LeastSure ? left : -1;
}

}  // namespace framework

SERVICE(framework::RewardStopwatch)
SERVICE(framework::RewardController)
