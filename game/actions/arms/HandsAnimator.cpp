#include "game/actions/arms/HandsAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"

namespace actions {

void HandsAnimator::Awake() { _animator = &Object().GetOrAdd<engine::Animator>(); }
void HandsAnimator::SetReload(bool reloads) { _animator->Set("Reload", reloads); }
void HandsAnimator::ShowSquat(bool show) { _animator->Set("Crouch", show); }
void HandsAnimator::SetWalk(bool walks) { _animator->Set("Walk", walks); }
void HandsAnimator::SetWalkDir(float degrees) { _animator->Set("WalkDir", degrees); }
void HandsAnimator::ShowJump() { _animator->Fire("Jump"); }
void HandsAnimator::ShowLand() { _animator->Fire("Land"); }
void HandsAnimator::ShowGetHit(float degrees) {
    _animator->Set("GetHitDir", degrees);
    _animator->Fire("GetHit");
}
void HandsAnimator::ShakeCamera() { _animator->Fire("ShakeCamera"); }
void HandsAnimator::ShowDeath(bool isDead) { _animator->Set("DeathOnGround", isDead); }

}  // namespace actions

COMPONENT(actions::HandsAnimator)
