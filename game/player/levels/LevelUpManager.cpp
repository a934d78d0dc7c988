#include "game/player/levels/LevelUpManager.h"

#include "engine/container/Service.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/LevelSignals.h"

namespace player {

void LevelUpManager::LevelUp(int storedLevel, bool /*show*/) {
    _levelUpSignal.Fire(storedLevel + 1);
    _health.RefreshMax();
}

}  // namespace player

SERVICE(player::LevelUpManager)
