#include "game/gunfight/player/GunFightArmsDrawer.h"

#include "engine/animation/Figure.h"
#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/arms/HandsAnimator.h"

namespace gunfight {

void GunFightArmsDrawer::ShowWeapon(const std::string& uid) {
    if (!_weapons[uid]) _weapons[uid] = Create(uid);
    if (!_weapons[uid]) return;
    _weapons[uid]->SetActive(true);
    _handsAnimator->PlayIdle(actions::TypeTools::Pistol,
                             {this,
                              [this, uid] {
                                  for (auto& [name, weapon] : _weapons)
                                      if (name != uid && weapon) weapon->SetActive(false);
                                  _currentWeapon = uid;
                              }},
                             uid);
}
engine::SceneObject* GunFightArmsDrawer::Create(const std::string& uid) {
    const auto weapon = GetWorld().Get<engine::Resources>().Get<engine::Template>("Tools/" + uid);
    if (weapon) return &engine::Instantiate(weapon->Object(), Get<engine::Figure>()->Bone("GripR"));
    engine::LogError("this is an error. weapon with name " + uid + " didn't found");
    return nullptr;
}
engine::SceneObject* GunFightArmsDrawer::GetCurrentWeapon() const {
    const auto found = _weapons.find(_currentWeapon);
    return found == _weapons.end() ? nullptr : found->second.Get();
}

void GunFightArmsDrawer::ShowAttack() { _handsAnimator->PlayUse(actions::TypeArmsAnimation::Attack, 1); }
void GunFightArmsDrawer::ShowReload(float seconds) {
    _handsAnimator->SetReload(true);
    GetWorld().Get<engine::Later>().In(
        this, seconds, [this] { _handsAnimator->SetReload(false); }, engine::Timing::Real);
}
void GunFightArmsDrawer::ShowDeath(bool isDead) { _handsAnimator->ShowDeath(isDead); }

}  // namespace gunfight

COMPONENT(gunfight::GunFightArmsDrawer)
