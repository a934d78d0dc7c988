#pragma once
#include "engine/container/Container.h"
#include "game/actions/weapons/WeaponModels.h"

namespace enemies {
struct IndependentEnemyDyed;
}
namespace world {
struct HitByExplosion;
}

namespace creatures {

struct AdaptiveDifficultySignal;
class EnemyWeaponsData;
struct IEnemyModel;
struct MonsterDead;
struct PlayerUseWeapon;

struct AdaptiveDifficultyCollectorNeeds {
    using FromContainer = void;
    enemies::IndependentEnemyDyed& _enemyDyed;
    PlayerUseWeapon& _playerUseWeapon;
    EnemyWeaponsData& _enemyWeapons;
    AdaptiveDifficultySignal& _difficulty;
    world::HitByExplosion& _hitByExplosion;
    MonsterDead& _monsterDead;
};

// Tells the difficulty of each kill: which kind of enemy fell, and by which kind of weapon.
class AdaptiveDifficultyCollectorBotDeath final : public engine::Implements<>, AdaptiveDifficultyCollectorNeeds {
public:
    explicit AdaptiveDifficultyCollectorBotDeath(AdaptiveDifficultyCollectorNeeds needs);

private:
    void OnEnemyDead(const IEnemyModel& enemy);
    void OnMonsterDead();
    actions::WeaponModelType WeaponOf(const IEnemyModel& enemy) const;
    actions::WeaponModelType _weapon = actions::WeaponModelType::Melee;  // the player's
    bool _lastWasExplosion = false;                                      // until his next own blow
};

}  // namespace creatures
