#include "game/actions/weapons/WeaponModels.h"

namespace actions {

float WeaponModel::Range() const { return _range; }
float WeaponModel::MinDamage() const { return _minDamage; }
float WeaponModel::MaxDamage() const { return _maxDamage; }

const WeaponModel* WeaponModels::Get(const std::string& uid) const {
    for (const WeaponModel& each : _weapons)
        if (each.Uid == uid) return &each;
    return nullptr;
}

}  // namespace actions

TABLE(actions::WeaponModels, "WeaponModels")
