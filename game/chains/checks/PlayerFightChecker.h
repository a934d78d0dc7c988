#pragma once
#include "engine/container/Container.h"

#include <set>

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
};

// Whether an enemy is after the player. Whoever leaves the place has shaken them off.
class PlayerFightChecker final : public engine::Implements<> {
public:
    explicit PlayerFightChecker(PlayerFightCheckerNeeds needs);
    bool IsInFight() const { return !_agredEnemies.empty(); }

private:
    std::set<int> _agredEnemies;  // ids of their objects
};

}  // namespace chains
