#include "game/player/record/GameTimeManager.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/Timestamps.h"

namespace player {

void GameTimeManager::Load() {
    if (!_dataService.Has(START_GAME_TIME_KEY)) _dataService.SetLong(START_GAME_TIME_KEY, _timestamp.Timestamp());
}
int GameTimeManager::GetDays() const {
    return TicksToDays(_dataService.GetLong(START_GAME_TIME_KEY), _timestamp.Timestamp());
}
int GameTimeManager::TicksToDays(std::int64_t ticks) {
    return static_cast<int>(static_cast<float>(ticks) / 10'000'000 / 60 / 60 / 24);
}

}  // namespace player

SERVICE(player::GameTimeManager)
