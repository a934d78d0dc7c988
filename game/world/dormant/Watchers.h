#pragma once
// Two that answer what nobody asks.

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

// Whether an advert would come at a bad moment.
class EnemyChecker final : public engine::Implements<> {
public:
    EnemyChecker(engine::Physics& physics, actions::Movement* player) : _physics(physics), _player(player) {}
    bool IsEnemyNear() const;

private:
    engine::Physics& _physics;
    actions::Movement* _player;
};

// How much of the raft was crafted.
class RatingRaftManager final : public engine::Implements<> {
public:
    RatingRaftManager(app::BuildingsChange& buildings, const items::Items& items);
    int Rating() const { return _rating; }

private:
    int _rating = 0;
};

}  // namespace world
