#include "game/enemies/core/EnemyWeaponChanger.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/enemies/core/WeaponObject.h"

namespace enemies {

void EnemyWeaponChanger::SetWeapon(const std::string& weapon) {
    if (_weapons.empty())
        for (WeaponObject* each : Object().GetAllBelow<WeaponObject>()) _weapons.emplace_back(each);
    for (const auto& each : _weapons)
        if (each) each->Object().SetActive(each->Weapon == weapon);
}

}  // namespace enemies

COMPONENT(enemies::EnemyWeaponChanger)
