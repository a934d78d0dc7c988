#pragma once
#include "game/enemies/turrets/TurretData.h"
#include "game/enemies/turrets/Turrets.h"

namespace enemies {

// A turret that stands in the scene, with its saved record.
class TurretInstance final : public engine::Trackable {
public:
    TurretInstance(std::string uid, const Turret& turret, TurretValue& saved)
        : Uid(std::move(uid)), Turret(turret), _saved(saved) {}

    const std::string Uid;
    const enemies::Turret& Turret;

    int Ammo() const { return _saved.Ammo; }
    void SetAmmo(int ammo) {
        if (std::exchange(_saved.Ammo, ammo) != ammo) OnValueChanged.Fire(_saved);
    }
    engine::Signal<const TurretValue&> OnValueChanged;

private:
    TurretValue& _saved;
};

}  // namespace enemies
