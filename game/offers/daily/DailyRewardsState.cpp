#include "game/offers/daily/DailyRewardsState.h"

#include "engine/container/Service.h"

#include <algorithm>

namespace offers {

DailyRewardsState::DailyRewardsState(app::SavedRecord<DailyRewardsVo, "dailyRewards"> vo, const DailyRewardsData& data)
    : _vo(std::move(vo)), _data(data) {
    Count();
}

ERewardStatus DailyRewardsState::StatusOf(int index) const {
    return index < NextRewardIdx() ? _vo->Statuses[index] : ERewardStatus::Locked;
}
int DailyRewardsState::FirstAvailable() const {
    const auto found = std::ranges::find(_vo->Statuses, ERewardStatus::Available);
    return found == _vo->Statuses.end() ? -1 : static_cast<int>(found - _vo->Statuses.begin());
}

void DailyRewardsState::SetLastEnter(std::int64_t ticks) {
    _vo->LastEnterTick = ticks;
    _vo.Save();
}
void DailyRewardsState::Unlock(std::int64_t now) {
    if (NextRewardIdx() >= static_cast<int>(Rewards().size())) return;
    SetLastEnter(now);
    _vo->Statuses.push_back(ERewardStatus::Locked);
    Set(NextRewardIdx() - 1, ERewardStatus::Available);
}
void DailyRewardsState::Collect(int index) { Set(index, ERewardStatus::Collected); }

void DailyRewardsState::Set(int index, ERewardStatus status) {
    _vo->Statuses.at(index) = status;
    _vo.Save();
    Count();
    OnRewardChanged.Fire(index);
}
void DailyRewardsState::Count() {
    _available = static_cast<int>(std::ranges::count(_vo->Statuses, ERewardStatus::Available));
}

}  // namespace offers

TABLE(offers::DailyRewardsData, "DailyRewardsData")
SERVICE(offers::DailyRewardsState)
