#include "game/world/places/MapLocationLadder.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"

namespace world {

static actions::Movement* PlayerOf(engine::Collider& other) {
    return other.Object().Tag() == "Player" ? other.Get<actions::Movement>() : nullptr;
}

void LadderBottomCollider::OnEnter(engine::Collider& other) {
    if (auto* player = PlayerOf(other)) player->LimitNow(false);
}
void LadderTopCollider::OnEnter(engine::Collider& other) {
    if (auto* player = PlayerOf(other)) player->OnTop(true);
}
void LadderTopCollider::OnLeave(engine::Collider& other) {
    auto* player = PlayerOf(other);
    if (!player) return;
    player->LimitNow(true);
    player->OnTop(false);
}

}  // namespace world

COMPONENT(world::MapLocationLadder)
COMPONENT(world::LadderBottomCollider)
COMPONENT(world::LadderTopCollider)
