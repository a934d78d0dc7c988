/*
 * Drives the animators of two sorts of wolves: hits, death, attacks, walking and the small idle
 * motions in between. The idle motions run on real time: Update draws now and then whether one is
 * due, and leaving the attack stance puts the next draw off. The second sort has its own trigger
 * names.
 */
#include "game/enemies/kinds/WolfAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"

#include <cmath>
#include <utility>

namespace enemies {

void WolfAnimator::ShowHit() {
    GetAnimator()->Set("GetHitVar", _random->Int(0, 2));
    GetAnimator()->Fire("GetHit");
}
void WolfAnimator::ShowDeath(engine::Callback<> onEnd) {
    GetAnimator()->Set("Dead", true);
    GetAnimator()->Fire("Death");
    AfterMotion(std::move(onEnd));
}
void WolfAnimator::ShowAttack(bool /*isLongRange*/) {
    GetAnimator()->Set("AttackVar", _random->Int(0, 2));
    GetAnimator()->Fire("Attack");
}

void WolfAnimator::Move(bool isMove, float speed) {
    constexpr float running = 2;
    // The sign of the speed is the direction and its size the pace: 1.5 sets Walk alone, -3 sets
    // Walk, Back and Run, and 0 sets none of them.
    GetAnimator()->Set("Walk", isMove && speed != 0);
    GetAnimator()->Set("Back", isMove && speed < 0);
    GetAnimator()->Set("Run", isMove && std::abs(speed) > running);
}
void WolfAnimator::ShowAttackStance(bool isShow, bool /*isMelee*/) {
    GetAnimator()->Set("Angry", isShow);
    // Only when the stance really ends: the wolf then stays without idle motions for 15 seconds.
    // Repeated calls with false do not put it off further.
    if (std::exchange(_isAttackStance, isShow) && !isShow) _timeForNextIdle = GetWorld().GetClock().Real() + 15;
}

void WolfAnimator::IdleRandom(bool enemyStop) {
    // The mark is used up when the motion is shown. With enemyStop it is not touched and waits for
    // a later call.
    if (!enemyStop && std::exchange(_isIdleSearchEffect, false)) ShowIdle();
}
void WolfAnimator::ShowIdle() { GetAnimator()->Fire("Search"); }
void WolfAnimator::Update() {
    const double now = GetWorld().GetClock().Real();
    if (now < _timeForNextIdle) return;
    // Set whether or not the draw below succeeds, so there is one draw per interval and not one
    // per frame.
    _timeForNextIdle = now + _random->Int(5, 15);
    _isIdleSearchEffect = _random->Int(0, IdleOdds()) == 0;
    IdleRandom(false);
}

void GrayWolfAnimator::ShowHit() { GetAnimator()->Fire("Get_Hit"); }
void GrayWolfAnimator::ShowDeath(engine::Callback<> onEnd) {
    GetAnimator()->Set("Dead", true);
    GetAnimator()->Fire("Die");
    AfterMotion(std::move(onEnd));
}
void GrayWolfAnimator::ShowAttack(bool /*isLongRange*/) { GetAnimator()->Fire("Attack"); }
// One draw decides between the two motions: 0 is the howl, anything else is eating.
void GrayWolfAnimator::ShowIdle() { GetAnimator()->Fire(_random->Int(0, 2) == 0 ? "Howl" : "Eat"); }

}  // namespace enemies

COMPONENT(enemies::WolfAnimator)
COMPONENT(enemies::GrayWolfAnimator)
