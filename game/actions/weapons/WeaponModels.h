#pragma once
// What each weapon can do. A tool is one, too, and so is the bare hand, "Hand".

#include "game/framework/tables/Table.h"

#include <vector>

namespace actions {

ENUM(WeaponModelType, Melee, LongRange)

struct WeaponModel {
    using EType = WeaponModelType;

    std::string Uid, Icon;
    EType Type = EType::Melee;
    int Rare = 0;
    float TimeForAttack = 0;  // seconds
    int MagazineCapacity = 0;
    float ReloadTime = 0;                  // seconds
    float CritChance = 0, CritDamage = 0;  // percent; the damage is on top
    FIELDS(Uid, Icon, Type, _range, Rare, _minDamage, _maxDamage, TimeForAttack, MagazineCapacity, ReloadTime,
           CritChance, CritDamage)

    // These count what the player has learned.
    float Range() const;  // metres
    float MinDamage() const;
    float MaxDamage() const;

private:
    float _range = 0, _minDamage = 0, _maxDamage = 0;
};

class WeaponModels final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_weapons)
    const WeaponModel* Get(const std::string& uid) const;  // none for what is no weapon
    void Clear() override { _weapons.clear(); }

private:
    std::vector<WeaponModel> _weapons;
};

}  // namespace actions
