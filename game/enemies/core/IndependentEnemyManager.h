#pragma once
#include "engine/core/Maths.h"
#include "engine/scene/Component.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyState.h"

#include <optional>

namespace actions {
struct EnemyDoesDamage;
struct NoiseHappened;
struct PlayerDoesDamage;
}  // namespace actions
namespace app {
struct Risen;
struct StatisticsAdd;
}  // namespace app
namespace creatures {
class FightPause;
struct IDamage;
struct IEnemyHealth;
struct IEnemyModel;
struct IEnemyTarget;
struct IEnemyTargetsManager;
}  // namespace creatures
namespace engine {
class Random;
}
namespace world {
struct HitByExplosion;
}

namespace enemies {

class EnemyAdditionalParameters;
struct EnemyDetectTarget;
struct EnemyLoseTarget;
struct IEnemyAlarm;
struct IEnemyAnimator;
struct IEnemyAttacker;
struct IEnemySounds;
struct IEnemyTargetDetector;
struct IIndependentEnemyState;
struct IndependentEnemyDyed;

struct IndependentEnemyNeeds {
    using FromContainer = void;
    actions::PlayerDoesDamage& _playerDoes;
    actions::EnemyDoesDamage& _enemyDoesDamage;
    actions::NoiseHappened& _noise;
    world::HitByExplosion& _hitByExplosion;
    app::StatisticsAdd& _statisticsAdd;
    app::Risen& _playerRisen;
    IndependentEnemyDyed& _enemyDyed;
    EnemyDetectTarget& _detectTarget;
    EnemyLoseTarget& _loseTarget;
    creatures::FightPause& _fightPause;
    creatures::IEnemyTargetsManager& _targets;
    EnemyAdditionalParameters& _additionalParameters;
    engine::Random& _random;
};

// Runs an enemy that never leaves its place: it notices somebody, strikes, is hit, dies and leaves loot. It must have
// an animator and a model; what else its template lacks, it does without. The dead do nothing any more.
class IndependentEnemyManager : public engine::Component, public IIndependentEnemyManager {
public:
    void Inject(IndependentEnemyNeeds needs) { _needs.emplace(needs); }

    std::string GetUid() const override;
    void Init() override;
    bool IsDead() const override { return State() == IndependentEnemyState::Dead; }
    engine::Vector3 GetPosition() const override;
    bool IsAggressive() const override { return bool(_currentTarget); }
    engine::SceneObject* SceneObject() const override { return &Object(); }
    void SetPause(bool isPause) override { OnFightPause(isPause); }
    world::LocationInteractionObject* LocationInteractionObject() const override;
    void SetModel(std::shared_ptr<creatures::EnemyModel> model) override;
    void SetHealth(float health) override;

protected:
    virtual void OnTargetDetect(creatures::IEnemyTarget& target);
    virtual void OnTargetLost() {}
    virtual void OnPlayerDamage(engine::SceneObject* hit, float damage) { TakeBlow(hit, damage); }
    virtual void OnEnemyDamage(engine::SceneObject* hit, float damage) { TakeBlow(hit, damage); }
    virtual void GetDamage(float damage);
    virtual void EnemyIsDead();
    virtual void CreateRagDoll() {}
    virtual bool ShowRagDoll() { return false; }  // true: it takes over the corpse and its loot
    virtual void KnockDown(engine::SceneObject& /*source*/) {}
    virtual void OnFightPause(bool isPause);
    void Update() override;

    IndependentEnemyState State() const;
    virtual void SetState(IndependentEnemyState state);
    const creatures::EnemyModel& Model() const;
    void AttackTarget();
    void LookAt(const creatures::IEnemyTarget& target);  // turns there, which takes a while
    void Face(engine::Vector3 point, float share);       // turns there by this share of the way
    bool IsMelee() const;                                // its first weapon is for close fights

    void After(double seconds, engine::Callback<> call);  // unless it dies; without the time in which fights rest

    std::optional<IndependentEnemyNeeds> _needs;
    engine::Ref<creatures::IEnemyModel> _model;  // on the same object, as all these
    engine::Ref<creatures::IDamage> _damage;
    engine::Ref<creatures::IEnemyHealth> _health;
    engine::Ref<IIndependentEnemyState> _state;
    engine::Ref<IEnemyAnimator> _animator;
    engine::Ref<IEnemyTargetDetector> _targetDetector;
    engine::Ref<IEnemyAttacker> _attacker;
    engine::Ref<IEnemySounds> _sounds;
    engine::Ref<IEnemyAlarm> _alarm;
    engine::Ref<creatures::IEnemyTarget> _currentTarget;
    bool _isPause = false;
    float _lastDamage = 0;

private:
    bool Feels(const engine::SceneObject* hit) const;
    void TakeBlow(engine::SceneObject* hit, float damage);
    void OnExplosion(engine::SceneObject& hit, engine::SceneObject& barrel, float damage, bool near);
    void ListenToDetector();
    void CreateDropContainer();

    engine::Ref<world::LocationInteractionObject> _sign;
    engine::Vector3 _lookAt;
    float _lookTime = 0;  // seconds left to turn there
};

}  // namespace enemies
