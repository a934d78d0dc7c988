#include "game/world/recall/RecallHookAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"

namespace actions {

void RecallHookAnimator::Animate(engine::Callback<> onComplete) {
    _onComplete = std::move(onComplete);
    _animator->Fire(_crystalTrigger);
}

}  // namespace actions

COMPONENT(actions::RecallHookAnimator)
