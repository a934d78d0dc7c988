#pragma once
// Two services that nobody asks.

#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace actions {
class Movement;
}
namespace app {
struct BuildingsChange;
}
namespace engine {
class Physics;
}
namespace items {
class Items;
}

namespace world {

// Tells whether an enemy is near, when an advert would come at a bad moment.
class EnemyChecker final : public engine::Implements<> {
public:
    EnemyChecker(engine::Physics& physics, actions::Movement* player) : _physics(physics), _player(player) {}
    bool IsEnemyNear() const;

private:
    engine::Physics& _physics;
    actions::Movement* _player;
};

// Counts how many of the raft's pieces were crafted.
class RatingRaftManager final : public engine::Implements<> {
public:
    RatingRaftManager(app::BuildingsChange& buildings, const items::Items& items);
    int Rating() const { return _rating; }

private:
    int _rating = 0;
};

}  // namespace world
