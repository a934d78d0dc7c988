#include "game/menus/start/GameLaunchCounterState.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace menus {

void GameLaunchCounterState::Initialize() {
    constexpr const char* key = "game.started.count";
    _launchCounter = _dataService.GetInt(key, 0) + 1;
    _dataService.SetInt(key, _launchCounter);
}

}  // namespace menus

SERVICE(menus::GameLaunchCounterState)
