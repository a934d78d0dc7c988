/*
 * Takes the magazine's size from the weapon's model, fills it and fires the signal at each change
 * of the count.
 */
#include "game/gunfight/player/GunFightWeaponManager.h"

#include "engine/container/Service.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/framework/localization/Localization.h"

namespace gunfight {

void GunFightWeaponManager::Initialize() {
    _maxAmmo = _weaponModels.Get(CurrentWeapon)->MagazineCapacity;
    Reload();
}
bool GunFightWeaponManager::ReduceAmmo() {
    // An empty magazine gives false and fires nothing. The last round also gives false, but first
    // fires with 0.
    if (_currentAmmo == 0) return false;
    _changeAmmo.Fire(--_currentAmmo, _maxAmmo);
    return _currentAmmo > 0;
}
void GunFightWeaponManager::Reload() { _changeAmmo.Fire(_currentAmmo = _maxAmmo, _maxAmmo); }

std::string GunFightWeaponManager::GetCurrentWeaponName() const {
    return _localization.Get(std::string(CurrentWeapon) + ".Name");
}
std::string GunFightWeaponManager::GetCurrentWeaponIcon() const { return _weaponModels.Get(CurrentWeapon)->Icon; }

}  // namespace gunfight

SERVICE(gunfight::GunFightWeaponManager)
