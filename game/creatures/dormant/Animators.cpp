#include "game/creatures/dormant/Animators.h"

#include "engine/animation/Animator.h"
#include "engine/scene/ComponentType.h"

namespace creatures {

bool AnimalAnimatorManager::Move() const { return _animator->Get<float>("Walking") > 0; }
void AnimalAnimatorManager::SetMove(bool isMove) {
    if (!isMove) SetSpeed(0);
}
void AnimalAnimatorManager::SetSpeed(float speed) { _animator->Set("Walking", speed); }
void AnimalAnimatorManager::Attack() { _animator->Fire("Bite"); }
void AnimalAnimatorManager::GetHit() {
    if (!_animator->Get<bool>("Death")) _animator->Fire("GetHit");
}
void AnimalAnimatorManager::Die() { _animator->Set("Death", true); }

void BotAnimatorManager::SetMove(bool isMove) {
    AnimatorManager::SetMove(isMove);
    if (!isMove) _animator->Set("Run", false);
}
void BotAnimatorManager::SetAlarm(bool isAlarm) { _animator->Set("Run", isAlarm), _animator->Set("Combat", isAlarm); }
void BotAnimatorManager::Attack() {
    _animator->Set("Combat", true);
    AnimatorManager::Attack();
    Climb(false, 0);
}
void BotAnimatorManager::GetHit() {
    if (!_animator->Get<bool>("Death")) _animator->Fire("GetHit");
}
void BotAnimatorManager::Die() { _animator->Set("Death", true); }
void BotAnimatorManager::Fear() { _animator->Set("JumpToSwimming", true); }
void BotAnimatorManager::SetSpeed(float speed) { _animator->Set("Walking", speed); }
void BotAnimatorManager::Climb(bool isClimbing, float direction) {
    _animator->Set("ClimbingOnLadder", isClimbing);
    _animator->Set("ClimbingDirection", direction);
}

void BigMonsterAnimator::ShowHit() { GetAnimator()->Fire("Roar"); }
void BigMonsterAnimator::Move(bool isMove, float speed) { GetAnimator()->Set("Walk", isMove && speed != 0); }
void BigMonsterAnimator::IdleRandom(bool enemyStop) {
    if (!enemyStop) GetAnimator()->Fire("Idle");
}

}  // namespace creatures

COMPONENT(creatures::BigMonsterAnimator)
