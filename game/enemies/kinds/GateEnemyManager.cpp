/*
 * Filters the player's hits on a gate before the common enemy code takes them, and counts them for
 * the gates of a biome.
 */
#include "game/enemies/kinds/GateEnemyManager.h"

#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/ui/alerts/AlertSignals.h"

namespace enemies {

void GateEnemyManager::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    if (hit != &Object() || IsDead()) return;
    // A hit equal to the limit is still too weak: at 10, a hit of 10 brings the alert and one of
    // 10.5 goes through.
    if (damage <= _minDamage) return _alertsShow->Fire(_notEnoughDamageAlert);
    IndependentEnemyManager::OnPlayerDamage(hit, damage);
}

void GateEnemyManagerForBiome::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    if (hit != &Object() || IsDead()) return;
    // Counted before the limit is checked, so weak hits count too, and with their damage as the
    // amount. That is why the test above is repeated here.
    _needs->_statisticsAdd.Fire("hit.gate.enemy", damage);
    GateEnemyManager::OnPlayerDamage(hit, damage);
}
void GateEnemyManagerForBiome::EnemyIsDead() {
    GateEnemyManager::EnemyIsDead();
    _needs->_statisticsAdd.Fire("destroy.gate.enemy", 1);
}

}  // namespace enemies

COMPONENT(enemies::GateEnemyManager)
COMPONENT(enemies::GateEnemyManagerForBiome)
