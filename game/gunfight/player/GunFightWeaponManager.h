/*
 * Declares the service that keeps the rounds in the magazine and its capacity, both 0 until
 * Initialize reads the model. Each change goes out through one signal that carries both numbers.
 */
#pragma once
#include "engine/container/Container.h"
#include "engine/core/Signal.h"

#include <string>

namespace actions {
class WeaponModels;
}
namespace framework {
class LocalizationManager;
}

namespace gunfight {

// The one weapon of a level, and its magazine.
class GunFightWeaponManager final : public engine::Implements<engine::IInitializable> {
public:
    // The key to the weapon's model and the beginning of its localized name's key, so a new value
    // needs an entry in both.
    static constexpr const char* CurrentWeapon = "RevolverOrlando";

    GunFightWeaponManager(actions::WeaponModels& weaponModels, framework::LocalizationManager& localization)
        : _weaponModels(weaponModels), _localization(localization) {}
    void Initialize() override;

    bool ReduceAmmo();  // whether any are left
    void Reload();
    // Can't fall below 0, since ReduceAmmo stops there, and Reload sets it back to the capacity.
    int GetCurrentAmmo() const { return _currentAmmo; }
    int GetMaxAmmo() const { return _maxAmmo; }
    void ListenChangeAmmo(engine::Callback<int, int> onChange) { _changeAmmo.Listen(std::move(onChange)); }
    std::string GetCurrentWeaponName() const;
    std::string GetCurrentWeaponIcon() const;

private:
    actions::WeaponModels& _weaponModels;
    framework::LocalizationManager& _localization;
    int _maxAmmo = 0, _currentAmmo = 0;
    engine::Signal<int /*now*/, int /*at most*/> _changeAmmo;
};

}  // namespace gunfight
