#pragma once
#include "game/creatures/components/AnimatorManager.h"
#include "game/enemies/detection/IndependentEnemyAnimator.h"

namespace creatures {

// Shows beasts on four legs. Their animator takes the walking speed as a number.
class AnimalAnimatorManager final : public AnimatorManager {
public:
    using AnimatorManager::AnimatorManager;
    bool Move() const override;
    void SetMove(bool isMove) override;
    void SetAlarm(bool) override {}
    void Attack() override;
    void GetHit() override;
    void Die() override;
    void SetSpeed(float speed) override;
};

// Shows bots on two legs, who climb ladders.
class BotAnimatorManager final : public AnimatorManager {
public:
    explicit BotAnimatorManager(engine::SceneObject& body) : AnimatorManager(body, "Walk", "Attack") {}
    void SetMove(bool isMove) override;
    void SetAlarm(bool isAlarm) override;
    void Attack() override;
    void GetHit() override;
    void Die() override;
    void Fear() override;
    void SetSpeed(float speed) override;
    void Climb(bool isClimbing, float direction) override;
};

// Shows a giant that nobody fights: a hit makes it roar.
class BigMonsterAnimator final : public enemies::IndependentEnemyAnimator {
public:
    void ShowHit() override;
    void ShowKnockdown(int, engine::Callback<> onEnd) override { onEnd(); }
    void ShowGetUp() override {}
    void ShowDeath(engine::Callback<> onEnd) override { onEnd(); }
    void ShowAttack(bool) override {}
    void Move(bool isMove, float speed) override;
    void IdleRandom(bool enemyStop) override;
    void ShowAttackStance(bool isShow, bool) override { _isAttackStance = isShow; }
};

}  // namespace creatures
