#pragma once
#include "engine/scene/Component.h"

#include <map>
#include <string>

namespace actions {
class HandsAnimator;
}

namespace gunfight {

// The player's hands in a level, and the weapon in them.
class GunFightArmsDrawer final : public engine::Component {
public:
    FIELDS(_handsAnimator)
    OPERATIONS(CanSwitch)
    void ShowWeapon(const std::string& uid);
    engine::SceneObject* GetCurrentWeapon() const;  // none while the first is being drawn
    void ShowAttack();
    void ShowReload(float seconds);
    void ShowDeath(bool isDead);
    void CanSwitch(int /*pose*/) {}  // the animation tells that the weapon is drawn; there is no other to wait for

private:
    engine::SceneObject* Create(const std::string& uid);
    engine::Ref<actions::HandsAnimator> _handsAnimator;
    std::map<std::string, engine::Ref<engine::SceneObject>> _weapons;
    std::string _currentWeapon;
};

}  // namespace gunfight
