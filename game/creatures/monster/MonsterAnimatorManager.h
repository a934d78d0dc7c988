#pragma once
#include "game/creatures/components/AnimatorManager.h"

namespace engine {
class Random;
}

namespace creatures {

// The burrower's motions. Angles are degrees from its front; its states move the body.
class MonsterAnimatorManager final : public AnimatorManager {
public:
    MonsterAnimatorManager(engine::SceneObject& body, engine::Random& random);
    void GetHit() override;
    void Die() override;

    void Burrow();
    void Unburrow();
    void Digging();
    void StopDigging();

    void Walk(float angle);
    void Run(float angle);
    void Stop();
    void Turn(float angle);
    void RunTurn(float angle);
    void Jump(float angle);
    void ForcedStop();
    void ResetTriggers();

    void Search();
    void StopSearch(bool forced);
    void Detection();
    void AttackLite();
    void AttackHeavy();
    void AttackBite();

    float GetCurrentAngle(bool isRun) const;
    bool IsTurning() const { return Plays("RunTurn") || Plays("IdleTurn"); }
    bool IsMoving() const { return Plays("Run") || Plays("Walk"); }
    bool IsWalk() const;
    bool IsRun() const;

private:
    void Vary(const char* parameter, int from, int upTo);  // one of its kinds
    void ResetAngle();
    engine::Random& _random;
};

}  // namespace creatures
