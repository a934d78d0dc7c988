#pragma once
#include "engine/scene/Component.h"
#include "game/creatures/components/IAttacker.h"
#include "game/creatures/table/EnemyModel.h"

#include <memory>
#include <optional>
#include <vector>

namespace engine {
class AudioClip;
class Physics;
class Random;
}  // namespace engine

namespace creatures {

class FightPause;

// Looks several times a second whether its target is in reach. A blow is seen before it lands, and once begun it lands,
// however far the target got.
class AttackerBase : public engine::Component, public IAttacker {
public:
    void Inject(const FightPause& pause, engine::Physics& physics, engine::Random& random);
    FIELDS(_sounds, _timeForAttack, _timeCheck, _attackDelay, _range)
    void Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                    bool onIsland) override;
    void SetPause(bool isPause) override { _isPause = isPause; }
    void SetEnable(bool enable) override;
    void SetTarget(IEnemyTarget* target) override;
    void CoolDownRefresh() override;
    bool IsAttacking() const override;
    bool IsDelayAfterAttack() const override;

protected:
    // The steps of a blow, in their order. Each kind of attacker may do them in its own way.
    virtual bool BanAttack() { return false; }
    virtual void SetCurrentAttack() {}
    virtual void LookAtTarget();
    virtual void ShowAttackAnimation() { _animation->Attack(); }
    virtual void PlayAttackSound();
    virtual void DoAttack() = 0;

    double Now() const;
    int RollDamage(float times = 1) const;
    void PlayOnce(std::shared_ptr<engine::AudioClip> clip);

    std::vector<std::shared_ptr<engine::AudioClip>> _sounds;
    float _timeForAttack = 1, _timeCheck = 0.05f, _attackDelay = 0.3f;  // seconds
    float _range = 2;
    engine::Ref<IEnemyTarget> _currentTarget;
    std::string _name;  // of the attacker, as its target hears it
    std::optional<EnemyWeaponEntity> _weapon;
    engine::Random* _random = nullptr;

private:
    void Update() override;
    bool CanAttack() const;
    bool IsInReach(const IEnemyTarget& target) const;
    void Begin();

    const FightPause* _pause = nullptr;
    engine::Physics* _physics = nullptr;
    engine::Ref<IAlive> _alive;
    engine::Ref<IAttackAnimation> _animation;
    float _reaction = 0;
    bool _onIsland = false, _isPause = false, _isOn = true;
    double _nextCheck = 0, _readyAt = 0, _calmUntil = 0;
    double _startAttack = -1000;
    std::optional<double> _landsAt;  // the blow that has begun
};

class MeleeAttacker : public AttackerBase {
public:
    FIELDS_AFTER(AttackerBase)

protected:
    void DoAttack() override;
};

}  // namespace creatures
