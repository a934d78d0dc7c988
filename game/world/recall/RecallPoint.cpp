#include "game/world/recall/RecallPoint.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "game/world/recall/RecallPortalAnimator.h"

namespace world {

void RecallPoint::SetInteraction(bool on) {
    for (const auto& each : _interactionColliders)
        if (each) each->SetEnabled(on);
    _needsReset = !on;
}
void RecallPoint::Enable(bool on) {
    _enabled = on;
    SetInteraction(on);
    if (_insideCollider) _insideCollider->SetEnabled(on);
}
void RecallPoint::OnLeave(engine::Collider& other) {
    if (_enabled && _needsReset && other.Object().Tag() == "Player") SetInteraction(true);
}

}  // namespace world

COMPONENT(world::RecallPoint)
COMPONENT(world::RecallSpawnPoint)
