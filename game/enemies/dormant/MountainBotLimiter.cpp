#include "game/enemies/dormant/MountainBotLimiter.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace enemies {

void MountainBotLimiter::OnEnter(engine::Collider& other) {
    if (other.Object().GetBelow<BotLimit>()) _onLimitAction();
}

}  // namespace enemies

COMPONENT(enemies::BotLimit)
COMPONENT(enemies::MountainBotLimiter)
