/*
 * Tells the Movement of an object tagged Player which ladder it has touched, and lets go of it on
 * leaving or when this component is disabled.
 */
#include "game/actions/places/LadderController.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/body/Movement.h"

namespace actions {

void LadderController::OnEnter(engine::Collider& other) {
    if (!Running() || other.Object().Tag() != "Player") return;
    _player = other.Get<Movement>();
    _isEnter = true;
    // Without a Movement on the object, _isEnter is still true but nobody is told.
    if (_player) _player->EnterLadder(Object());
}
void LadderController::OnLeave(engine::Collider& other) {
    if (!Running() || other.Object().Tag() != "Player") return;
    _isEnter = false;
    if (_player) _player->ExitLadder(Object());
}
void LadderController::OnDisable() {
    if (_player) _player->ExitLadder(Object());
}

}  // namespace actions

COMPONENT(actions::LadderController)
