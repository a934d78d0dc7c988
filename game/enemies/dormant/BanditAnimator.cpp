#include "game/enemies/dormant/BanditAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/actions/effects/FxSpawner.h"

namespace enemies {

void BanditAnimator::ShowHit() {
    GetAnimator()->Set("GetHitVar", _random->Int(0, 4));
    GetAnimator()->Fire("GetHit");
}
void BanditAnimator::ShowDeath(engine::Callback<> onEnd) {
    GetAnimator()->Set("DeathVar", _random->Int(0, 2));
    GetAnimator()->Fire("Death");
    GetAnimator()->Set("Dead", true);
    AfterMotion(std::move(onEnd));
}
void BanditAnimator::ShowAttack(bool isLongRange) {
    GetAnimator()->Set("Melee", !isLongRange);
    GetAnimator()->Fire("Shoot");
}
void BanditAnimator::Move(bool isMove, float speed) {
    GetAnimator()->Set("WalkSpeed", speed);
    if (speed == 0) IdleRandom(false);
    _isIdle = speed == 0;
    GetAnimator()->Set("Walk", isMove && speed != 0);
    GetAnimator()->Set("HandsFist", true);
}
void BanditAnimator::IdleRandom(bool enemyStop) {
    if (enemyStop || std::exchange(_isIdle, true)) return;
    GetAnimator()->Set("IdleVar", _random->Int(0, 6));
}
void BanditAnimator::ShowAttackStance(bool isShow, bool isMelee) {
    _isAttackStance = isShow;
    GetAnimator()->Set(isMelee ? "Melee" : "Aware", isShow);
}
void BanditAnimator::ShowShot(engine::SceneObject& place, engine::Vector3 /*target*/, bool /*hit*/) {
    _fxSpawner->Spawn("EnemyShot", place.GetTransform().Position(), place.GetTransform().Rotation());
}

}  // namespace enemies

COMPONENT(enemies::BanditAnimator)
