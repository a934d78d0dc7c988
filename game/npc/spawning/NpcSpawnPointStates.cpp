#include "game/npc/spawning/NpcSpawnPointStates.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/npc/spawning/NpcView.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"

namespace npc {

LocationSpawnPointState::LocationSpawnPointState(world::MapLocationCreated& created,
                                                 world::MapLocationDestroyed& destroyed) {
    created.Listen(this, [this](const std::string&, engine::SceneObject& root) { _pool.AddFrom(root); });
    destroyed.Listen(this, [this](const std::string&) { _pool.Clear(); });
}

LocationTeleporterPointState::LocationTeleporterPointState(world::IslandSpawned& islandSpawned) {
    islandSpawned.Listen(this, [this](engine::SceneObject& island) { _pool.AddFrom(island); });
}

}  // namespace npc

COMPONENT(npc::NpcSpawnPointComponent)
SERVICE(npc::LocationSpawnPointState)
SERVICE(npc::LocationTeleporterPointState)
