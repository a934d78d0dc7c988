#include "game/worldmap/menumap/MapEventsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Random.h"
#include "game/framework/time/TimeProviders.h"
#include "game/worldmap/menumap/LocationEventsSetting.h"

#include <algorithm>
#include <limits>
#include <set>

namespace worldmap {

constexpr std::size_t RewardCount = 3;

// An event that the table no longer has would hold up all others for ever.
MapEventsManager::MapEventsManager(MapEventsManagerNeeds needs)
    : MapEventsManagerNeeds(needs) {
    _seedValue = _dataService.GetInt(SEED_KEY);
    std::erase_if(_events->List, [this](const EventData& each) { return !_eventsSetting.Get(each.Uid); });
}
void MapEventsManager::Save() {
    _dataService.SetInt(SEED_KEY, _seedValue);
    _events.Save();
}
void MapEventsManager::Clear() {
    _events->List.clear();
    Save();
}

EventData* MapEventsManager::Find(const std::string& uid) const {
    return engine::FindBy(_events->List, &EventData::Uid, uid);
}
const EventData* MapEventsManager::GetEvent(const std::string& uid) {
    if (const EventData* known = Find(uid)) return known;
    const EventSetting* row = _eventsSetting.Get(uid);
    return row ? GenerateEvent(*row) : nullptr;
}

const EventData* MapEventsManager::GenerateEvent(const EventSetting& row) {
    const std::set<std::string> different(row.Reward.begin(), row.Reward.end());
    if (different.size() < RewardCount) return nullptr;
    EventData event{.Uid = row.Uid};
    int sum = 0;
    while (event.Rewards.size() < RewardCount) {
        _seedValue = _seedValue == std::numeric_limits<int>::max() ? 0 : _seedValue + 1;
        engine::SeededRandom random(_seedValue);
        std::string drawn;
        do drawn = row.Reward[static_cast<std::size_t>(random.Next(0, static_cast<int>(row.Reward.size())))];
        while (std::ranges::count(event.Rewards, drawn));
        event.Rewards.push_back(std::move(drawn));
        sum += _random.Int(5, 11);
    }
    event.DublonPrice = sum / 2;
    _events->List.push_back(std::move(event));
    Save();
    return &_events->List.back();
}

bool MapEventsManager::IsEventStarted() const { return std::ranges::any_of(_events->List, &EventData::IsStart); }
int MapEventsManager::GetRemainingTime(const std::string& uid) const {
    const EventData* event = Find(uid);
    return event ? static_cast<int>(std::max<std::int64_t>(0, event->EndTime - _timeProvider.GetSeconds())) : 0;
}
int MapEventsManager::GetRandomAmount() { return _eventsSetting.GetRandomItemAmount(); }

void MapEventsManager::StartEvent(const std::string& uid) {
    EventData* event = Find(uid);
    const EventSetting* row = _eventsSetting.Get(uid);
    if (!event || !row) return;
    event->EndTime = _timeProvider.GetSeconds() + 60 * _random.Int(row->MinTime, row->MaxTime);
    event->IsStart = true;
    Save();
}
void MapEventsManager::QuickFinishEvent(const std::string& uid) {
    EventData* event = Find(uid);
    if (!event) return;
    event->EndTime = _timeProvider.GetSeconds();
    Save();
}
void MapEventsManager::FinishEvent(const std::string& uid) {
    std::erase_if(_events->List, [&](const EventData& each) { return each.Uid == uid; });
    Save();
}

}  // namespace worldmap

SERVICE(worldmap::MapEventsManager)
