#include "game/gunfight/targets/GunFightObjectsForDestroyManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/score/IGunFightScore.h"
#include "game/gunfight/targets/Destroyables.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

GunFightObjectsForDestroyManager::GunFightObjectsForDestroyManager(GunFightTargetHitSignal& targetHit,
                                                                   GunFightScoreEventSignal& scoreEvent)
    : _scoreEvent(scoreEvent) {
    targetHit.Listen(this, &GunFightObjectsForDestroyManager::OnHit);
}

void GunFightObjectsForDestroyManager::OnHit(GunFightTarget& target) {
    if (target.Type() == GunFightTargetType::Enemy || target.Type() == GunFightTargetType::EnemyHead) return;
    target.Spend();
    if (auto* object = target.Object().GetBelow<IObjectForDestroy>())
        object->Destroy();
    else
        target.Object().SetActive(false);
    if (target.IsCrate()) _scoreEvent.Fire(GunFightScoreEvent::Box, target.GetTransform().Position());
}

}  // namespace gunfight

SERVICE(gunfight::GunFightObjectsForDestroyManager)
