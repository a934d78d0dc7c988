/*
 * Runs a timer in game time: one Tick starts it, and a later one finds it over, clears it and, if
 * health is low, asks for an "auto_regeneration" effect. The settings table is a lookup of its own
 * by canopy level.
 */
#include "game/player/dormant/HealthRegenerator.h"

#include "engine/container/Service.h"
#include "engine/time/Clock.h"
#include "game/app/save/PlayerManager.h"
#include "game/player/health/IHealth.h"
#include "game/player/levels/ExpData.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/ui/windows/PauseSettings.h"

#include <algorithm>
#include <cmath>

namespace player {

int HealthRegenerationSettings::GetAmountRegeneration(int canopyLevel) const {
    if (canopyLevel < 0 || _healthByLevel.empty()) return _withoutCanopy;
    // Levels past the end take the last entry: with three entries, level 5 reads index 2.
    return _healthByLevel[std::min<std::size_t>(canopyLevel, _healthByLevel.size() - 1)];
}

HealthRegeneratorManager::HealthRegeneratorManager(HealthRegeneratorManagerNeeds needs)
    : HealthRegeneratorManagerNeeds(needs) {
    _pauseSettings.Listen(this, [this](bool on) { _isPause = on; });
}

void HealthRegeneratorManager::Tick() {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    if (!player) return;
    const int most = _expData.HpOnLevel(player->Level);
    if (!_timer && !_isPause) {
        // A deadline, not a countdown: at 100 with a wait of 30 it's 130. A pause keeps a new one
        // from starting but doesn't stop this one.
        _timer = _clock.Game() + _expData.GetTimeHpRegen(player->Level);
        _goal = most;
    }
    if (!_timer || _clock.Game() <= _timer) return;
    _timer = 0;
    // Whole-number half: of 75 it's 37, so a health of 36.6, rounded to 37, gets nothing.
    if (std::lround(_health.GetCurrent()) < most / 2)
        _characteristicsManager.Change("Health", {EffectType::increment, _goal, 1, "auto_regeneration"});
}

}  // namespace player

TABLE(player::HealthRegenerationSettings, "HealthRegenerationSettings")
SERVICE(player::HealthRegeneratorManager)
