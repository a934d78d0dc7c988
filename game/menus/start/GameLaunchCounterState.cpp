#include "game/menus/start/GameLaunchCounterState.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

namespace menus {

void GameLaunchCounterState::Initialize() {
    _launchCounter = _dataService.AddInt("game.started.count");
}

}  // namespace menus

SERVICE(menus::GameLaunchCounterState)
