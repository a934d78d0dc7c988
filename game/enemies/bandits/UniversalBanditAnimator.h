#pragma once
#include "game/enemies/bandits/IAdvancedEnemyAnimator.h"
#include "game/enemies/bandits/IEnemyFxSpawner.h"
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace actions {
class FxSpawner;
}
namespace engine {
class Aim;
class Random;
}  // namespace engine

namespace enemies {

// The body of a bandit: he walks, steps aside, holds his weapon ready, aims, strikes, falls and dies.
class UniversalBanditAnimator final : public IndependentEnemyAnimator,
                                      public IEnemyFxSpawner,
                                      public IAdvancedEnemyAnimator {
public:
    void Inject(actions::FxSpawner& fxSpawner, engine::Random& random) { _fxSpawner = &fxSpawner, _random = &random; }
    FIELDS_AFTER(IndependentEnemyAnimator, _aim)

    void ShowGetUp() override {}
    void ShowHit() override;
    void ShowKnockdown(int direction, engine::Callback<> onEnd) override;
    void ShowDeath(engine::Callback<> onEnd) override;
    void ShowAttack(bool isLongRange) override;
    void Move(bool isMove, float speed) override;
    void IdleRandom(bool enemyStop) override;
    void ShowAttackStance(bool isShow, bool isMelee) override;

    void ShowShot(engine::SceneObject& place, engine::Vector3 target, bool hit) override;

    void SetVerticalLookAngle(engine::Vector3 target) override;
    void SetWeaponType(WeaponAnimationsCode code) override;
    void Strafe(float speed) override;
    void SetWary(bool isWary) override;

private:
    void HoldTool();
    engine::Ref<engine::Aim> _aim;  // of the chest
    actions::FxSpawner* _fxSpawner = nullptr;
    engine::Random* _random = nullptr;
    WeaponAnimationsCode _currentWeapon = WeaponAnimationsCode::Axe;
    double _timeBlockedGetHit = 0;  // his own blow isn't cut short by a hit
    bool _isIdle = false;
};

}  // namespace enemies
