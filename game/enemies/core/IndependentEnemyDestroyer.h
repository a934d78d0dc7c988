#pragma once
#include "engine/container/Container.h"

namespace world {
struct MapLocationDestroyed;
struct UpToRaft;
}  // namespace world

namespace enemies {

class IndependentEnemyCollector;

// Enemies live only while the player is on the ground. When he leaves it, all go, and what the dead left.
class IndependentEnemyDestroyer final : public engine::Implements<> {
public:
    IndependentEnemyDestroyer(IndependentEnemyCollector& collector, world::MapLocationDestroyed& destroyed,
                              world::UpToRaft& upToRaft);

private:
    IndependentEnemyCollector& _collector;
};

}  // namespace enemies
