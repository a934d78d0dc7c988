#include "game/actions/arms/ArmsDrawer.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "game/actions/ActionSignals.h"

namespace actions {

void HandsAnimator::Awake() { _animator = &Object().GetOrAdd<engine::Animator>(); }
void HandsAnimator::ShowSquat(bool show) { _animator->Set("Crouch", show); }
void HandsAnimator::SetWalk(bool walks) { _animator->Set("Walk", walks); }
void HandsAnimator::SetWalkDir(float degrees) { _animator->Set("WalkDir", degrees); }
void HandsAnimator::ShowJump() { _animator->Fire("Jump"); }
void HandsAnimator::ShowLand() { _animator->Fire("Land"); }

void ArmsDrawer::Inject(StealthEnable& stealthEnable) { stealthEnable.Listen(this, &ArmsDrawer::ShowSquat); }
void ArmsDrawer::ShowJump() {
    if (_animator) _animator->ShowJump();
}
void ArmsDrawer::ShowLand() {
    if (_animator) _animator->ShowLand();
}
void ArmsDrawer::ShowSquat(bool show) {
    if (_animator) _animator->ShowSquat(show);
}

}  // namespace actions

COMPONENT(actions::HandsAnimator)
COMPONENT(actions::ArmsDrawer)
