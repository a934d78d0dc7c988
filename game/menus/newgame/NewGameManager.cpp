#include "game/menus/newgame/NewGameManager.h"

#include "engine/container/Service.h"
#include "game/app/startup/Loading.h"

namespace menus {

void NewGameManager::OnNewGame() {
    if (!std::exchange(*IsChosen, true)) _loading.LoadScene("Game");
}

}  // namespace menus

STAND_IN(menus::NewGameManager)
