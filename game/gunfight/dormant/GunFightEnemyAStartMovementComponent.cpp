/*
 * Hands each movement order on to the mover in _aStarMover, which must be set, and keeps no state
 * of its own about the way.
 */
#include "game/gunfight/dormant/GunFightEnemyAStartMovementComponent.h"

#include "engine/scene/ComponentType.h"
#include "game/enemies/core/IndependentEnemyMoverToTarget.h"

namespace gunfight {

float GunFightEnemyAStartMovementComponent::Speed() const { return _aStarMover->Speed(); }
void GunFightEnemyAStartMovementComponent::SetSpeed(float speed, float acceleration) {
    _aStarMover->SetSpeed(speed, acceleration);
}
// The callback is moved on, so from here the mover alone decides when it is called.
void GunFightEnemyAStartMovementComponent::MoveTo(engine::Vector3 point, engine::Callback<> onReached) {
    _aStarMover->MoveTo(point, std::move(onReached));
}
void GunFightEnemyAStartMovementComponent::Stop() { _aStarMover->Stop(); }

}  // namespace gunfight

COMPONENT(gunfight::GunFightEnemyAStartMovementComponent)
