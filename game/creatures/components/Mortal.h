#pragma once
#include "game/actions/weapons/DamageView.h"
#include "game/creatures/components/IMortal.h"

namespace ui {
struct AlertsShow;
}

namespace creatures {

struct AnxietyDrop;
struct AnxietyMax;
class FightPause;
class MonsterManager;
struct MonsterUnderground;
struct MortalEnemyDead;

struct MortalNeeds {
    using FromContainer = void;
    ui::AlertsShow& _alertsShow;
    AnxietyDrop& _anxietyDrop;
    AnxietyMax& _anxietyMax;
    MonsterManager& _monsterManager;
    MonsterUnderground& _monsterUnderground;
    MortalEnemyDead& _enemyDead;
    const FightPause& _pause;
};

// The health of a creature's body. A dead body can be looted, and goes some time later.
class Mortal final : public actions::DamageView, public IMortal {
public:
    void Inject(MortalNeeds needs) { _needs = std::make_shared<MortalNeeds>(needs); }
    FIELDS_AFTER(actions::DamageView, _health, _maxHealth, _timeForDying, _timeForRemoving)
    void Initialize(IMortalAnimation& animation) override;

    const std::shared_ptr<EnemyModel>& Model() const override { return _row; }
    void SetModel(std::shared_ptr<EnemyModel> model) override;
    float Health() const override { return _health; }
    void SetHealth(float health) override { _health = health; }
    float GetHealthInPercentFromMax() const override { return _health / _maxHealth * 100; }
    bool Damage(float damage) override;
    void Destroy() override { OnPickup(); }

private:
    void Update() override;
    void Die();
    void ActivateDropCollider();

    std::shared_ptr<MortalNeeds> _needs;
    std::shared_ptr<EnemyModel> _row;
    float _health = 1000, _maxHealth = 1000;
    float _timeForDying = 2, _timeForRemoving = 20;  // seconds from its death
    engine::Ref<IMortalAnimation> _animation;
    bool _underground = false, _isLoot = false;
    double _diedAt = 0;
};

}  // namespace creatures
