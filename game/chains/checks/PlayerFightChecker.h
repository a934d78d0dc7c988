#pragma once
#include "engine/container/Container.h"
#include "engine/time/Value.h"

#include <set>

namespace creatures {
struct MonsterDead;
struct MonsterSummon;
struct MonsterUnSummon;
}  // namespace creatures
namespace enemies {
struct EnemyDetectTarget;
struct EnemyLoseTarget;
struct IndependentEnemyDespawned;
struct IndependentEnemyDyed;
}  // namespace enemies
namespace world {
struct MapLocationDestroyed;
struct UpToRaft;
namespace recall {
struct Use;
}
}  // namespace world

namespace chains {

struct PlayerFightCheckerNeeds {
    using FromContainer = void;
    enemies::EnemyDetectTarget& _detect;
    enemies::EnemyLoseTarget& _lose;
    enemies::IndependentEnemyDyed& _dyed;
    enemies::IndependentEnemyDespawned& _despawned;
    world::MapLocationDestroyed& _locationDestroyed;
    world::UpToRaft& _upToRaft;
    world::recall::Use& _useRecall;
    creatures::MonsterSummon& _monsterSummon;
    creatures::MonsterUnSummon& _monsterUnSummon;
    creatures::MonsterDead& _monsterDead;
};

// Whether an enemy is after the player. Whoever leaves the place has shaken them off.
class PlayerFightChecker final : public engine::Implements<> {
public:
    explicit PlayerFightChecker(PlayerFightCheckerNeeds needs);
    bool IsInFight() const { return !_agredEnemies.empty(); }
    const engine::Value<bool>& IsInDanger() const { return _isInDanger; }  // the same, or the burrower is there

private:
    void Tell() { _isInDanger = IsInFight() || _isMonsterAttacks; }
    std::set<int> _agredEnemies;  // ids of their objects
    bool _isMonsterAttacks = false;
    engine::Value<bool> _isInDanger = false;
};

}  // namespace chains
