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

// Who leaves the ground, or dies there, is rid of the burrower, and it is whole again when it comes back.
class MonsterRemover final : public engine::Implements<> {
public:
    MonsterRemover(world::MapLocationUnload& unload, world::UpToRaft& upToRaft, app::Risen& playerRisen,
                   MonsterManager& monsterManager, AnxietyDrop& anxietyDrop);
};

}  // namespace creatures
