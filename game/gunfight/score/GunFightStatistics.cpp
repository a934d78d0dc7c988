/*
 * Counts shots, hits and kills, and gives the hits as a percentage of the shots.
 */
#include "game/gunfight/score/GunFightStatistics.h"

#include "engine/container/Service.h"

namespace gunfight {

void GunFightStatistics::Shoot(bool accurate) { ++_shots, _accurate += accurate; }
void GunFightStatistics::KillEnemy(GunFightScoreEvent event) {
    _kills += IsKill(event);
    _headShots += IsHeadshot(event);
}
float GunFightStatistics::GetAccuracy() const {
    // Three hits in four shots give 75; no shots give 0 instead of a division by zero.
    return _shots ? static_cast<float>(_accurate) * 100 / static_cast<float>(_shots) : 0;
}

}  // namespace gunfight

SERVICE(gunfight::GunFightStatistics)
