#pragma once
#include "game/creatures/components/MeleeAttacker.h"
#include "game/creatures/monster/MonsterSettings.h"

namespace player {
struct IHealth;
}

namespace creatures {

class MonsterAnimatorManager;

// Draws each blow of the burrower. It is slower with a player who is badly hurt, and for a while it then strikes him only
// where he sees it.
class MonsterAttacker final : public MeleeAttacker {
public:
    void Inject(const MonsterSettings& settings, player::IHealth* health) { _settings = &settings, _health = health; }
    FIELDS_AFTER(MeleeAttacker)
    void Initialize(IAlive& alive, IAttackAnimation& animation, const EnemyModel& model, float reaction,
                    bool onIsland) override;

private:
    bool BanAttack() override;
    void SetCurrentAttack() override;
    void LookAtTarget() override;
    void ShowAttackAnimation() override;
    void PlayAttackSound() override;
    void DoAttack() override;
    float PercentHpPlayer() const;
    const MonsterAttack* Draw() const;

    const MonsterSettings* _settings = nullptr;
    player::IHealth* _health = nullptr;
    engine::Ref<MonsterAnimatorManager> _motions;
    const MonsterAttack* _currentAttack = nullptr;
    bool _firstAttack = true, _monsterSlowdowned = false;
    float _percentHpPlayerSlowdown = 0, _attackSlowdown = 0, _percentHpPlayerDelay = 0, _delayAttack = 0;
    MonsterAttackType _banAttack = MonsterAttackType::Light;  // while it is slow
    double _timeToBanAttack = 0;                              // the end of his grace, which comes once
};

}  // namespace creatures
