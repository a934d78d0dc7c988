#include "game/enemies/detection/IndependentEnemyAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/World.h"
#include "engine/time/Later.h"
#include "game/enemies/detection/IndependentEnemyAnimatorEventListener.h"

namespace enemies {

const engine::Ref<engine::Animator>& IndependentEnemyAnimator::GetAnimator() {
    if (!_animator) _animator = Object().GetBelow<engine::Animator>(engine::Inactive::Include);
    return _animator;
}
const engine::Ref<IndependentEnemyAnimatorEventListener>& IndependentEnemyAnimator::GetEventListener() {
    if (!_eventListener)
        _eventListener = Object().GetBelow<IndependentEnemyAnimatorEventListener>(engine::Inactive::Include);
    return _eventListener;
}

void IndependentEnemyAnimator::SetPause(bool isPause) {
    if (GetAnimator()) _animator->SetSpeed(isPause ? 0 : 1);
}
void IndependentEnemyAnimator::ShowKnockdown(int /*direction*/, engine::Callback<> onEnd) {
    ShowHit();
    AfterMotion(std::move(onEnd));
}
void IndependentEnemyAnimator::AfterMotion(engine::Callback<> onEnd) {
    constexpr double length = 1.5;
    GetWorld().Get<engine::Later>().In(
        this, length, [onEnd] { onEnd(); }, engine::Timing::Real);
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyAnimatorEventListener)
