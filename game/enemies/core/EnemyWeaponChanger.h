#pragma once
#include "engine/scene/Component.h"

#include <string>
#include <vector>

namespace enemies {

class WeaponObject;

// Above all weapons that an enemy wears: shows one of them.
class EnemyWeaponChanger final : public engine::Component {
public:
    void SetWeapon(const std::string& weapon);  // none of that name hides all

private:
    std::vector<engine::Ref<WeaponObject>> _weapons;
};

}  // namespace enemies
