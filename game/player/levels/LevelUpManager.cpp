#include "game/player/levels/LevelUpManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/LevelSignals.h"
#include "game/player/levels/LevelUp.h"

namespace player {

void LevelUpManager::LevelUp(int storedLevel, bool show) {
    _levelUpSignal.Fire(storedLevel + 1);
    _health.RefreshMax();
    if (show && _levelUp)
        _later.In(
            _levelUp, 0.8, [this, level = storedLevel + 1] { _levelUp->Show(level); }, engine::Timing::Real);
}

}  // namespace player

SERVICE(player::LevelUpManager)
