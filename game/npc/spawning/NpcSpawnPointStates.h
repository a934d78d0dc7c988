#pragma once
#include "engine/container/Container.h"
#include "game/framework/utilities/AObjectPool.h"
#include "game/npc/spawning/NpcSpawnPointComponent.h"

namespace world {
struct IslandSpawned;
struct MapLocationCreated;
struct MapLocationDestroyed;
}  // namespace world

namespace npc {

class NpcSpawnObjectPool final : public framework::AObjectPool<std::string, NpcSpawnPointComponent> {
public:
    std::string GetKey(const NpcSpawnPointComponent& point) const override { return point.Uid; }
};

// The points that are there now, by uid. They leave with their objects.
struct INpcSpawnPointState {
    virtual ~INpcSpawnPointState() = default;
    virtual const NpcSpawnObjectPool& Points() const = 0;
};

class LocationSpawnPointState final : public engine::Implements<INpcSpawnPointState> {
public:
    LocationSpawnPointState(world::MapLocationCreated& created, world::MapLocationDestroyed& destroyed);
    const NpcSpawnObjectPool& Points() const override { return _pool; }

private:
    NpcSpawnObjectPool _pool;
};

class LocationTeleporterPointState final : public engine::Implements<INpcSpawnPointState> {
public:
    explicit LocationTeleporterPointState(world::IslandSpawned& islandSpawned);
    const NpcSpawnObjectPool& Points() const override { return _pool; }

private:
    NpcSpawnObjectPool _pool;
};

}  // namespace npc
