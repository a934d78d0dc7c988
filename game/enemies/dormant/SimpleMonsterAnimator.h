#pragma once
// Nothing in the game makes it.

#include "game/enemies/bandits/IAdvancedEnemyAnimator.h"
#include "game/enemies/bandits/IEnemyFxSpawner.h"
#include "game/enemies/detection/IndependentEnemyAnimator.h"

#include <string>

namespace actions {
class FxSpawner;
}
namespace engine {
class Random;
}

namespace enemies {

// A beast of the land that claws, and spits poison.
class SimpleMonsterAnimator : public IndependentEnemyAnimator, public IEnemyFxSpawner, public IAdvancedEnemyAnimator {
public:
    void Inject(actions::FxSpawner& fxSpawner, engine::Random& random) { _fxSpawner = &fxSpawner, _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator, _animationShoot, _detectionCodeForAttack, _pauseBeforeFx)

    void ShowGetUp() override {}
    void ShowHit() override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;
    void Move(bool isMove, float speed) override;
    void IdleRandom(bool enemyStop) override;
    void ShowAttackStance(bool isShow, bool /*isMelee*/) override { _isAttackStance = isShow; }
    void ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) override;
    void SetVerticalLookAngle(engine::Vector3) override {}
    void SetWeaponType(WeaponAnimationsCode) override {}
    void Strafe(float) override {}
    void SetWary(bool) override {}

private:
    void Go(bool isWalk, bool isRun);
    std::string _animationShoot;
    int _detectionCodeForAttack = 1;
    float _pauseBeforeFx = 1.5f;  // seconds

    actions::FxSpawner* _fxSpawner = nullptr;
    engine::Random* _random = nullptr;
    bool _isIdle = false, _isDead = false;
};

// One that only spits.
class SimpleMonsterAnimator2 final : public SimpleMonsterAnimator {
public:
    FIELDS_AFTER(SimpleMonsterAnimator)
    void ShowAttack(bool) override { SimpleMonsterAnimator::ShowAttack(true); }
};

}  // namespace enemies
