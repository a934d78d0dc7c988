#include "game/world/recall/RecallPoint.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "game/world/recall/RecallPortalAnimator.h"

namespace world {

void RecallPoint::Awake() {
    Enable(_enabled);
    ShowFilm(true);
}
void RecallPoint::SetInteraction(bool on) {
    for (const auto* colliders : {&_interactionColliders, &_solid})
        for (const auto& each : *colliders)
            if (each) each->SetEnabled(on);
}
void RecallPoint::LetOut() {
    for (const auto& each : _solid)
        if (each) each->SetEnabled(false);
}
void RecallPoint::Enable(bool on) {
    _enabled = on;
    SetInteraction(on);
    if (_insideCollider) _insideCollider->SetEnabled(on);
}
void RecallPoint::OnEnter(engine::Collider& other) {
    if (other.Object().Tag() == "Player") ShowFilm(false);
}
void RecallPoint::OnLeave(engine::Collider& other) {
    if (other.Object().Tag() != "Player") return;
    ShowFilm(true);
    if (_enabled) SetInteraction(true);
}
void RecallPoint::ShowFilm(bool on) {
    _isAroundHim = _around && !on;
    for (const auto& [what, isSeen] : {std::pair(_film, on), std::pair(_around, !on)})
        if (what)
            for (auto* part : what->GetAllBelow<engine::Renderer>(engine::Inactive::Include)) part->SetEnabled(isSeen);
}

}  // namespace world

COMPONENT(world::RecallPoint)
COMPONENT(world::RecallSpawnPoint)
