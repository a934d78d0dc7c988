#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace enemies {

class WeaponObject;

// Shows one of the weapons that an enemy wears. They all lie below its object.
class EnemyWeaponChanger final : public engine::Component {
public:
    void SetWeapon(const std::string& weapon);  // hides all when none has that name

private:
    std::vector<engine::Ref<WeaponObject>> _weapons;
};

}  // namespace enemies
