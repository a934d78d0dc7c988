#include "game/gunfight/hud/GunFightHealthManager.h"

#include "engine/container/Service.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/player/health/DamageSignals.h"

namespace gunfight {

GunFightHealthManager::GunFightHealthManager(app::DamageWithPosition& damage, GunFightAddHealthSignal& addHealth,
                                             framework::PlaySoundSignal& playSound, GunFightPause& pause)
    : _playSound(playSound), _pause(pause) {
    damage.Listen(this, &GunFightHealthManager::OnDamageShow);
    addHealth.Listen(this, &GunFightHealthManager::OnAddHealth);
}

void GunFightHealthManager::OnDamageShow(const std::string&, int damage, engine::Vector3 from) {
    if (_pause.IsOver()) return;
    _currentLife = std::max(_currentLife - static_cast<float>(damage), 0.f);
    _playSound.Fire("gun_attack");
    if (_currentLife <= 0) _playSound.Fire("player_take_damage_03");
    Tell();
    _onDamagePosition.Fire(static_cast<float>(damage), from);
}
void GunFightHealthManager::OnAddHealth(int amount) {
    if (_pause.IsOver()) return;
    _currentLife = std::min(_currentLife + static_cast<float>(amount), MAX_LIFE);
    Tell();
}

}  // namespace gunfight

SERVICE(gunfight::GunFightHealthManager)
