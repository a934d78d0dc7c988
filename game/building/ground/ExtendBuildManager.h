#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/building/pieces/NewBuildKey.h"

#include <optional>
#include <string>

namespace engine {
class Scenes;
}
namespace world {
struct DownToSurface;
struct MapLocationCreated;
struct MapLocationDestroyed;
struct UpToRaft;
}  // namespace world

namespace building {

class StartRaftConfiguration;
struct INewBuild;

struct ExtendBuildManagerNeeds {
    using FromContainer = void;
    INewBuild& _newBuild;
    StartRaftConfiguration& _startRaftConfiguration;
    engine::Container& _container;
    engine::Scenes& _scenes;
    world::MapLocationCreated& _mapLocationCreated;
    world::MapLocationDestroyed& _mapLocationDestroyed;
    world::DownToSurface& _downToSurface;
    world::UpToRaft& _upToRaft;
};

// Building on the ground of a place. The key Raft_Island means that he builds on the raft.
class ExtendBuildManager final : public engine::Implements<>, ExtendBuildManagerNeeds {
public:
    static inline engine::Global<NewBuildKey> BuildKey{NewBuildKey::Raft_Island, engine::Renew::WithScene};
    // The key of the place on whose ground he is, also once he has died there.
    static inline engine::Global<NewBuildKey> LocationBuildKey{NewBuildKey::Raft_Island, engine::Renew::WithScene};
    static bool IsOnGround() { return BuildKey != NewBuildKey::Raft_Island; }

    explicit ExtendBuildManager(ExtendBuildManagerNeeds needs);

private:
    bool Enter(const std::string& location);  // false for a place where nothing can be built
    void Leave();
    void CreateBuildings();
};

}  // namespace building
