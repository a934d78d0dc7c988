#pragma once
#include "game/actions/weapons/Weapon.h"

namespace actions {

struct IShooter;

// Strikes from afar, through the shooter on the weapon in hand.
class LongrangeWeapon : public Weapon {
public:
    using Weapon::Weapon;
    items::ThingUse Type() const override;
    void Disable() override;

protected:
    bool Hit(const items::Item& item) override;
    void HitEnemy() override;                          // lets the arrow fly, or fires
    void OnRoutineEndFallback() override;              // a shot that is broken off is none
    engine::Callback<engine::SceneObject&> Hitting();  // what this shot does to whatever it meets, now or later
    engine::Ref<IShooter> _shooter;

private:
    void OnHit(engine::SceneObject& hit, const Blow& blow);
};

class Bow final : public LongrangeWeapon {
public:
    using LongrangeWeapon::LongrangeWeapon;
    items::ThingUse Type() const override;
};

// Shoots at once, then spends a cartridge. The last one asks for a reload.
class Firearms final : public LongrangeWeapon {
public:
    using LongrangeWeapon::LongrangeWeapon;
    items::ThingUse Type() const override;
    // How long a reload takes, in seconds. Notes in the cell how many shots the magazine holds.
    float GetWeaponParameters(items::Cell& gun) const;
    void ChangeMagazine(items::Cell& gun);  // he can't shoot until the next one is in

private:
    bool Hit(const items::Item& item) override;
    void HitEnemy() override;
};

}  // namespace actions
