#include "game/ui/support/AnimatorStateActionOnExit.h"

#include "engine/scene/ComponentType.h"

namespace ui {

void AnimatorStateActionOnExit::Listen(engine::Animator* animator, engine::Callback<> action) {
    if (animator && animator->Behaviour<AnimatorStateActionOnExit>())
        animator->WhenLeft<AnimatorStateActionOnExit>(std::move(action));
    else
        action();
}

}  // namespace ui

COMPONENT(ui::AnimatorStateActionOnExit)
