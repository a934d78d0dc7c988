#include "game/enemies/dormant/SimpleMonsterAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Later.h"
#include "game/actions/effects/FxSpawner.h"

#include <utility>

namespace enemies {

void SimpleMonsterAnimator::ShowHit() {
    GetAnimator()->Set("GetHitDir", _random->IntUpTo(-2, 1) * 90);
    GetAnimator()->Fire("GetHit");
}
void SimpleMonsterAnimator::ShowDeath(engine::Callback<> onEnd) {
    _isDead = true;
    Go(false, false);
    GetAnimator()->Set("DeadVar", _random->IntUpTo(0, 2));
    GetAnimator()->Fire("Dead");
    AfterMotion(std::move(onEnd));
}

void SimpleMonsterAnimator::ShowAttack(bool isLongRange) {
    GetAnimator()->Fire("ForcedStop");
    if (isLongRange) {
        GetAnimator()->Set("DetectionVar", _detectionCodeForAttack);
        GetAnimator()->Fire("Detection");
    } else if (_random->Int(0, 2) == 0) {
        GetAnimator()->Set("AttackHeavyVar", _random->IntUpTo(0, 1));
        GetAnimator()->Fire("AttackHeavy");
    } else {
        GetAnimator()->Set("AttackLightVar", _random->IntUpTo(0, 4));
        GetAnimator()->Fire("AttackLight");
    }
}

void SimpleMonsterAnimator::Move(bool /*isMove*/, float speed) {
    constexpr float running = 3;
    Go(speed != 0, speed > running);
    if (speed == 0)
        IdleRandom(false);
    else
        _isIdle = false;
}
void SimpleMonsterAnimator::Go(bool isWalk, bool isRun) {
    GetAnimator()->Set("Walk", isWalk);
    GetAnimator()->Set("Run", isRun);
    for (const char* way : {"WalkDir", "RunDir"}) GetAnimator()->Set(way, 0);
}
void SimpleMonsterAnimator::IdleRandom(bool enemyStop) {
    if (enemyStop || std::exchange(_isIdle, true)) return;
    GetAnimator()->Set("IdleVar", _random->IntUpTo(0, 3));
    GetAnimator()->Set("IdleTurnDir", 0);
    GetAnimator()->Fire("IdleTurn");
}

// A miss lands some steps beside him.
void SimpleMonsterAnimator::ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) {
    const auto beside = [&](float least) { return (_random->Int(0, 2) == 0 ? 1.f : -1.f) * _random->Float(least, 5); };
    if (!hit) target += engine::Vector3{beside(3.5f), 0, beside(3)};
    place.GetTransform().LookAt(target);
    GetWorld().Get<engine::Later>().In(
        this, _pauseBeforeFx,
        [this, from = engine::Ref<engine::SceneObject>(&place)] {
            if (!_isDead && from)
                _fxSpawner->Spawn(_animationShoot, from->GetTransform().Position(), from->GetTransform().Rotation());
        },
        engine::Timing::Real);
}

}  // namespace enemies

COMPONENT(enemies::SimpleMonsterAnimator)
COMPONENT(enemies::SimpleMonsterAnimator2)
