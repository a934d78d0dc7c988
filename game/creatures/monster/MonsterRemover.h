#pragma once
#include "engine/container/Container.h"

namespace app {
struct Risen;
}
namespace world {
struct MapLocationUnload;
struct UpToRaft;
}  // namespace world

namespace creatures {

struct AnxietyDrop;
class MonsterManager;

// Removes the burrower when the player leaves the ground, or dies there. When it comes back it is whole again.
class MonsterRemover final : public engine::Implements<> {
public:
    MonsterRemover(world::MapLocationUnload& unload, world::UpToRaft& upToRaft, app::Risen& playerRisen,
                   MonsterManager& monsterManager, AnxietyDrop& anxietyDrop);
};

}  // namespace creatures
