/*
 * Adds the table's points at each score event, then tells the listener, sends a flying message and
 * passes the event to the statistics. An EndLevel trigger adds the shares for health and accuracy
 * and hands the total to the best scores.
 */
#include "game/gunfight/score/GunFightScoreManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/gunfight/hud/FlyMessages.h"
#include "game/gunfight/hud/IGunFightHealth.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/score/GunFightScoreTable.h"
#include "game/gunfight/score/GunFightStatistics.h"

namespace gunfight {

// The base is filled first, so the signals can already be used in the body.
GunFightScoreManager::GunFightScoreManager(GunFightScoreNeeds needs) : GunFightScoreNeeds(needs) {
    _scoreEvent.Listen(this, &GunFightScoreManager::OnScore);
    _events.Listen(this, &GunFightScoreManager::OnEvent);
}

void GunFightScoreManager::OnScore(GunFightScoreEvent event, engine::Vector3 place) {
    const int points = _table.Get(event);
    _onChange(_currentScore += points);
    _flyMessage.Fire(
        {GunFightFlyMessageType::Normal, "+" + engine::ToText(points), place + engine::Vector3::Up() * 0.5f});
    _statistics.KillEnemy(event);
}

void GunFightScoreManager::OnEvent(GunFightTrigger& trigger) {
    if (trigger.Type != GunFightEventType::EndLevel) return;
    // With the default maxima, half the health adds 500 points, and an accuracy of 80 percent adds
    // 80 / 100 * 5000 = 4000.
    const float health =
        _health.GetCurrentHealth() * static_cast<float>(_table.MaxScoreForHealth) / _health.GetMaxHealth();
    const float accuracy = _statistics.GetAccuracy() / 100 * static_cast<float>(_table.MaxScoreForAccuracy);
    _currentScore += engine::RoundToInt(health) + engine::RoundToInt(accuracy);
    _bestScores.SaveBestScore(_currentScore);
}

}  // namespace gunfight

SERVICE(gunfight::GunFightScoreManager)
