/*
 * Defines the kinds of targets on top of one base, which handles announcing, ending, place and
 * speed. The kinds differ in type, priority and in what a blow does to them. By default the order
 * is bait, player, the two bot groups, animals, way points. A target is announced through
 * EnemyTargetCreate at its start, and its own signal tells listeners when it ends.
 */
#pragma once
// Things that enemies go for.

#include "engine/core/Signal.h"
#include "engine/scene/Component.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"

namespace actions {
struct EnemyDoesDamage;
}
namespace app {
struct Damage;
struct DamageWithPosition;
}  // namespace app
namespace enemies {
struct EnemyEffectDamage;
}
namespace player {
struct IHealth;
}

namespace creatures {

struct EnemyTargetCreate : engine::Signal<IEnemyTarget&> {};  // whoever adds one to a living object fires it himself

// Base of all targets here. Subclasses that override Start or OnDestroy have to call these
// versions, or the target is not announced or its end not told.
class AbstractEnemyTarget : public engine::Component, public IEnemyTarget {
public:
    // May be null; then Start announces nothing.
    void Inject(EnemyTargetCreate* created) { _iWasBorn = created; }
    bool IsDestroyed() const final { return _isDestroyed; }
    engine::Vector3 GetPosition() const final;  // once it is gone: where it was
    engine::Quaternion GetRotation() const final;
    float GetAngleView() const final { return 60; }
    // Belongs to this one target, unlike EnemyTargetCreate, which serves them all.
    void ListenOnDestroy(engine::Callback<IEnemyTarget&> onDestroy) final { _onDestroy.Listen(std::move(onDestroy)); }
    float GetSpeed() const final { return _currentSpeed; }

protected:
    void Start() override;
    void OnDestroy() override { End(); }
    // Subclasses may call it before the object is destroyed, as animals do at death; the later
    // OnDestroy then changes nothing.
    void End();  // told once
    // Called in each Update, but measures about once a second.
    virtual void ScoreSpeed();

private:
    void Update() override { ScoreSpeed(); }
    EnemyTargetCreate* _iWasBorn = nullptr;
    engine::Signal<IEnemyTarget&> _onDestroy;
    bool _isDestroyed = false;
    // Serves two ends: while the target lives, the place of the last speed check; afterwards, the
    // place where it ended.
    engine::Vector3 _lastPosition;
    engine::Quaternion _lastRotation;
    float _currentSpeed = 0;  // metres in the last second
    // Game time of the next speed check; 0 means that no place has been noted yet.
    double _timeToCheck = 0;
};

// Turns blows into signals and takes no health away itself. Inject has to run before the first
// blow, since DoDamage and DoEffectDamage use the signals without a check.
class PlayerEnemyTarget final : public AbstractEnemyTarget {
public:
    FIELDS_AFTER(AbstractEnemyTarget)
    void Inject(app::Damage& damage, app::DamageWithPosition& damageWithPosition,
                enemies::EnemyEffectDamage& effectDamage, player::IHealth& health);
    EnemyTargetType MyType() const override { return EnemyTargetType::Player; }
    int Priority() const override;
    bool IsDamageable() const override;  // not while he is dead, nor right after he got up
    void DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) override;
    void DoEffectDamage(const std::string& effect, const std::string& enemy) override;

private:
    app::Damage* _damage = nullptr;
    app::DamageWithPosition* _damageWithPosition = nullptr;
    enemies::EnemyEffectDamage* _effectDamage = nullptr;
    player::IHealth* _health = nullptr;
};

// On an enemy that other enemies may attack.
class AnimalsEnemyTarget : public AbstractEnemyTarget, public enemies::IChangeIndependentEnemyState {
public:
    FIELDS_AFTER(AbstractEnemyTarget)
    void Inject(actions::EnemyDoesDamage& enemyDoesDamage) { _enemyDoesDamage = &enemyDoesDamage; }
    EnemyTargetType MyType() const override { return EnemyTargetType::BotsAnimals; }
    int Priority() const override { return 15; }
    bool IsDamageable() const override { return true; }
    void DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) override;
    // Effects of weapons do nothing to animals and bots; only plain damage reaches them.
    void DoEffectDamage(const std::string&, const std::string&) override {}

    // The state interface is there for OnChangeState alone: this class needs no model and never
    // asks for another state.
    void Init(IEnemyModel&) override {}
    void Listen(engine::Callback<enemies::RequestToChangeBanditState>) override {}
    void OnChangeState(enemies::IndependentEnemyState state) override;  // dead, it is a target no more

private:
    actions::EnemyDoesDamage* _enemyDoesDamage = nullptr;
};
// Differs from an animal in type and priority only, so that enemies can be set on one group and
// not on the other.
class BotsGroup1EnemyTarget final : public AnimalsEnemyTarget {
public:
    FIELDS_AFTER(AnimalsEnemyTarget)
    EnemyTargetType MyType() const override { return EnemyTargetType::BotsGroup1; }
    int Priority() const override { return 150; }
};
class BotsGroup2EnemyTarget final : public AnimalsEnemyTarget {
public:
    FIELDS_AFTER(AnimalsEnemyTarget)
    EnemyTargetType MyType() const override { return EnemyTargetType::BotsGroup2; }
    int Priority() const override { return 150; }
};

// Where patrols go. Nobody strikes it.
class WayPointEnemyTarget : public AbstractEnemyTarget {
public:
    EnemyTargetType MyType() const override { return EnemyTargetType::WayPoints; }
    int Priority() const override { return 10; }
    bool IsDamageable() const override { return false; }
    void DoDamage(int, const std::string&, engine::Vector3, bool) override {}
    void DoEffectDamage(const std::string&, const std::string&) override {}

private:
    // Way points skip the measuring, so their speed stays 0.
    void ScoreSpeed() final {}
};
// A point on the round of a single enemy.
class CustomWayPointEnemyTarget final : public WayPointEnemyTarget {
public:
    // The priority is stored with the scene's fields, so a single point may differ from the usual
    // 10.
    FIELDS_AFTER(WayPointEnemyTarget, Unique, _priority)
    int Priority() const override { return _priority; }
    // Takes effect at the next question to the manager, which reads priorities afresh and keeps no
    // copy.
    void SetPriority(int priority) { _priority = priority; }
    std::string Unique;  // whose round

private:
    int _priority = 10;
};

// What the player throws to draw enemies off: they prefer it to everything.
class BaitEnemyTarget final : public AbstractEnemyTarget {
public:
    EnemyTargetType MyType() const override { return EnemyTargetType::Baits; }
    int Priority() const override;
    bool IsDamageable() const override { return true; }
    // With 0 or less the first blow still destroys it, because the count is lowered before it is
    // compared.
    void SetHp(int hp) { _hp = hp; }  // so many hits, however hard
    void DoDamage(int damage, const std::string& enemy, engine::Vector3 from, bool activeDamage) override;
    void DoEffectDamage(const std::string&, const std::string&) override {}

private:
    // Without SetHp a single blow is enough.
    int _hp = 1;
};

}  // namespace creatures
