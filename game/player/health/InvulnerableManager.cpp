#include "game/player/health/InvulnerableManager.h"

#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/player/scales/CharacteristicsManager.h"
#include "game/player/scales/ScaleSignals.h"

namespace player {

void InvulnerableManager::SetInvulnerable() {
    _characteristicChanged.Fire("DamageInvulnerable.active.on");
    CharacteristicsManager::IsImmortal = true;
    auto end = [this] {
        CharacteristicsManager::IsImmortal = false;
        _characteristicChanged.Fire("DamageInvulnerable.active.off");
    };
    _later.In(this, _extraSettings.DamageInvulnerableTime, end, engine::Timing::Real);
}

}  // namespace player

SERVICE(player::InvulnerableManager)
