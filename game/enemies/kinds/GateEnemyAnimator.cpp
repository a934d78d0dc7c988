/*
 * Shows hits and the end of an enemy that has no motions, with one particle effect for both.
 */
#include "game/enemies/kinds/GateEnemyAnimator.h"

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace enemies {

void GateEnemyAnimator::ShowHit() { _hitParticles->Play(); }
void GateEnemyAnimator::ShowDeath(engine::Callback<> /*onEnd*/) {
    // Set before Play, so that the burst already uses it.
    _hitParticles->SetStartLifetime(_random->Float(0.5f, 2));
    _hitParticles->Play();
    _body->SetActive(false);
    // Without this an unseen body would still bar the way.
    _collider->SetEnabled(false);
}

}  // namespace enemies

COMPONENT(enemies::GateEnemyAnimator)
