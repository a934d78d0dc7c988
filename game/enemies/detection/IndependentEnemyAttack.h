#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"
#include "game/enemies/core/IEnemyAttacker.h"

#include <vector>

namespace creatures {
class FightPause;
struct EnemyWeaponEntity;
struct IEnemyTarget;
}  // namespace creatures
namespace engine {
class Random;
}

namespace enemies {

struct IIndependentEnemyDefinedTarget;
class IndependentEnemyWeaponChanger;

// The arms of an enemy: they know whether somebody is in reach, and what a blow or shot does to him. If the enemy has a
// mind of its own, they ask it to strike or to follow.
class IndependentEnemyAttack final : public engine::Component,
                                     public IEnemyAttacker,
                                     public IChangeIndependentEnemyState {
public:
    void Inject(creatures::FightPause& fightPause, engine::Random& random) {
        _fightPause = &fightPause, _random = &random;
    }
    bool IsNearTarget(creatures::IEnemyTarget& target) override;
    bool NeedAttack(creatures::IEnemyTarget* target) override;
    bool Attack(creatures::IEnemyTarget& target) override;

    void Init(creatures::IEnemyModel& model) override;
    void Listen(engine::Callback<RequestToChangeBanditState> onRequest) override;
    void OnChangeState(IndependentEnemyState state) override { _currentState = state; }

private:
    struct Blow {  // that has begun
        engine::Ref<creatures::IEnemyTarget> Target;
        int Damage = 0;
        float Pause = 0;  // seconds until it lands
    };
    void Update() override;
    void Land(const Blow& blow);
    void CheckNeedAttack();
    bool IsNearTarget(const creatures::IEnemyTarget& target, float range) const;
    bool IsAnyThingBetween(const creatures::IEnemyTarget& target) const;
    bool IsBarred(const creatures::IEnemyTarget& target, engine::Vector3 to) const;
    bool CheckAttackAngle(const creatures::IEnemyTarget& target) const;
    float GetDamage(const creatures::IEnemyTarget& target) const;
    void DoDamage(creatures::IEnemyTarget& target, int damage) const;
    const creatures::EnemyWeaponEntity& Weapon() const;
    creatures::IEnemyModel& Model() const;
    bool IsDead() const;

    creatures::FightPause* _fightPause = nullptr;
    engine::Random* _random = nullptr;
    mutable engine::Ref<creatures::IEnemyModel> _model;
    engine::Ref<IIndependentEnemyDefinedTarget> _definedTarget;
    engine::Ref<IndependentEnemyWeaponChanger> _weaponChanger;
    engine::Callback<RequestToChangeBanditState> _onChangeState;
    IndependentEnemyState _currentState = IndependentEnemyState::Idle;
    std::vector<Blow> _blows;
    double _damageDelay = 0;  // when the next blow may begin
    bool _alreadySendNeed = false;
};

}  // namespace enemies
