/*
 * Turns the calls of the enemy code into triggers for the snake's animator, and remembers whether
 * it has got up.
 */
#include "game/enemies/kinds/SnakeAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"

#include <utility>

namespace enemies {

void SnakeAnimator::ShowGetUp() {
    // Sighting and hits may both ask for this; only the first one raises the snake.
    if (!std::exchange(_iGetUp, true)) GetAnimator()->Fire("GetUp");
}
void SnakeAnimator::ShowHit() {
    // The first hit on a lying snake makes it get up instead of flinch; from then on hits show as
    // such.
    if (_iGetUp)
        GetAnimator()->Fire("GetHit");
    else
        ShowGetUp();
}
void SnakeAnimator::ShowDeath(engine::Callback<> onEnd) {
    GetAnimator()->Set("Dead", true);
    AfterMotion(std::move(onEnd));
}
void SnakeAnimator::ShowAttack(bool /*isLongRange*/) {
    GetAnimator()->Set("Attack Type", _random->IntUpTo(1, 3));
    GetAnimator()->Fire("Attack");
}

}  // namespace enemies

COMPONENT(enemies::SnakeAnimator)
