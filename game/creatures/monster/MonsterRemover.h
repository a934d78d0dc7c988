#pragma once
#include "engine/container/Container.h"

namespace world {
struct MapLocationUnload;
struct UpToRaft;
}  // namespace world

namespace creatures {

struct AnxietyDrop;
class MonsterManager;

// Who leaves the ground leaves the burrower, too, and it is whole again when he comes back.
class MonsterRemover final : public engine::Implements<> {
public:
    MonsterRemover(world::MapLocationUnload& unload, world::UpToRaft& upToRaft, MonsterManager& monsterManager,
                   AnxietyDrop& anxietyDrop);
};

}  // namespace creatures
