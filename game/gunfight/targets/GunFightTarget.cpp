#include "game/gunfight/targets/GunFightTarget.h"

#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "game/gunfight/frame/GunFightLoadManager.h"

namespace gunfight {

bool GunFightTarget::IsCrate() const {
    return Type() == GunFightTargetType::ObjectForDestroy || Type() == GunFightTargetType::ObjectWithMedKit;
}
void GunFightTarget::Start() {
    if (GunFightLoadManager::IsGunFight() && IsCrate()) Object().GetOrAdd<engine::Body>();
}
void GunFightTarget::Spend() {
    for (auto* collider : Object().GetAll<engine::Collider>()) collider->SetEnabled(false);
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightTarget)
