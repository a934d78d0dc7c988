#include "game/player/levels/ExperienceManager.h"

#include "engine/container/Service.h"
#include "game/player/record/PlayerManager.h"

namespace player {

int ExperienceManager::PlayerLevel() const {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    return player ? player->Level + 1 : 1;
}

}  // namespace player

STAND_IN(player::ExperienceManager)
