#pragma once
#include "game/enemies/core/IndependentEnemyManager.h"

namespace enemies {

struct IEnemyMoverToTarget;

// Runs an enemy that walks: it goes for whom it notices, steps back from blows, and tires when it runs.
class IndependentEnemyManagerWithMove : public IndependentEnemyManager {
public:
    void Init() override;

protected:
    void OnTargetDetect(creatures::IEnemyTarget& target) override;
    void OnTargetLost() override;
    void EnemyIsDead() override;
    void OnFightPause(bool isPause) override;
    void Update() override;
    virtual void MoveTo(engine::Vector3 position, engine::Callback<> onReached);
    virtual void Recoil();  // after a hit: it may step back
    virtual void StartRecoil();

    void OnRecoilFinish();
    void StopMove();
    void StepBack(engine::Vector3 way, double seconds);  // in its own frame; it looks ahead
    void GiveWay(bool on);                               // the same without pause for its blows, while it is crowded
    void HoldMover() const;
    float RandomSide() const;  // 1 or -1
    static bool IsPlayer(const creatures::IEnemyTarget& target);

    engine::Ref<IEnemyMoverToTarget> _moverToTarget;
    engine::Vector3 _recoilWay;  // in its own frame, of length 1
    float _currentStamina = 0;
    bool _isTired = false, _givesWay = false;

private:
    engine::Vector3 Straight(engine::Vector3 way) const;  // where it comes so; in its own frame
    void ChangeStamina();
    int _staminaChangeLastSecond = 0;
};

}  // namespace enemies
