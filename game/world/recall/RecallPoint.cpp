#include "game/world/recall/RecallPoint.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/body/Movement.h"
#include "game/world/recall/RecallPortalAnimator.h"

namespace world {

void RecallPoint::SetInteraction(bool on) {
    for (const auto* colliders : {&_interactionColliders, &_solid})
        for (const auto& each : *colliders) each->SetEnabled(on);
}
void RecallPoint::Enable(bool on) {
    _enabled = on;
    SetInteraction(on);
}
bool RecallPoint::IsAroundHim() const {
    constexpr float body = 0.3f;
    const engine::Vector3 place = _player->Position();
    return _insideCollider && Distance(_insideCollider->ClosestPoint(place), place) < body;
}
void RecallPoint::LateUpdate() {
    if (!_insideCollider) return;
    const bool isAround = IsAroundHim();
    if (!isAround) SetInteraction(true);
    for (const auto& each : _solid) each->SetEnabled(!isAround);
    for (const auto& each : _film) each->SetEnabled(!isAround);
    _around->SetActive(isAround);
}

}  // namespace world

COMPONENT(world::RecallPoint)
COMPONENT(world::RecallSpawnPoint)
