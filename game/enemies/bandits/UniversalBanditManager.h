#pragma once
#include "game/enemies/core/IndependentEnemyManagerWithMove.h"

#include <vector>

namespace enemies {

class IndependentEnemyWeaponChanger;
struct IAdvancedEnemyAnimator;
struct IEnemyFxSpawner;
struct IIndependentEnemyDefinedTarget;
struct IIndependentEnemyWayPoints;
class WeaponObject;

// An enemy with a mind: bandits, and wolves too. Its senses ask, and it decides: it patrols, hunts, strikes, steps
// back, flees, falls and dies. Each change of its state is told to all its senses.
class UniversalBanditManager : public IndependentEnemyManagerWithMove {
public:
    void Init() override;
    bool IsAggressive() const override;
    void OnNeedChangeState(RequestToChangeBanditState request);

protected:
    void OnPlayerDamage(engine::SceneObject* hit, float damage) override;
    void OnEnemyDamage(engine::SceneObject* hit, float damage) override;
    void GetDamage(float damage) override;
    void CreateRagDoll() override;
    bool ShowRagDoll() override;
    void KnockDown(engine::SceneObject& source) override;
    void MoveTo(engine::Vector3 position, engine::Callback<> onReached) override;
    void Recoil() override;
    void StartRecoil() override;
    void Start() override;
    void Update() override;
    void SetState(IndependentEnemyState state) override;

    WeaponObject* WeaponInHand();

private:
    bool IsHelpless() const;  // dead, on the ground or stepping back: its senses ask in vain
    creatures::IEnemyTarget* Target() const;
    bool IsRanged() const;  // what it holds now

    void WalkTo(engine::Vector3 position);
    void MoveToWayPoint();
    void MoveToTarget();
    engine::Vector3 Beside(const creatures::IEnemyTarget& target) const;
    void OnPointReached();
    void OnAttackPointReached();
    void LoseTarget();
    bool Hear(const creatures::IEnemyTarget& target, float earshot);
    void HearShot();
    void GoHome();
    void Attack();
    void Strike(creatures::IEnemyTarget& target);
    void Retreat();
    void OnRetreatReached(engine::Vector3 goal);
    void SwitchWeapon(bool toSecond);
    void OnStunEnd();

    void SetAim(const creatures::IEnemyTarget* target);  // none: it aims at nothing
    void SetStance(bool isShow);
    void HoldWeapon();

    engine::Ref<IIndependentEnemyWayPoints> _independentEnemyWayPoints;
    engine::Ref<IIndependentEnemyDefinedTarget> _definedTarget;
    engine::Ref<IndependentEnemyWeaponChanger> _independentEnemyWeaponChanger;
    engine::Ref<IAdvancedEnemyAnimator> _advancedEnemyAnimator;
    engine::Ref<IEnemyFxSpawner> _fxAnimator;
    std::vector<engine::Ref<WeaponObject>> _weapons;

    engine::Vector3 _home;             // where it came into the world,
    engine::Quaternion _homeRotation;  // and looking there
    double _searchesUntil = 0;         // for somebody whom it lost; 0: it doesn't
    double _nextFollow = 0;            // when to see again where he went
    double _timeToTransitionAttackStance = 0;
    double _timeToRetreatAllowed = 0;
    bool _needChangePosition = false;  // from where it stood it couldn't shoot: it comes nearer
};

}  // namespace enemies
