#pragma once
#include "engine/container/Container.h"
#include "game/building/places/INewBuildFinderPlace.h"

namespace engine {
class World;
}

namespace building {

class NewBuildPreviewHelper;
class TransformBinding;

// A place for what hangs on walls: the one that the player sees. Nobody asks for it.
class NewBuildFindPositionForWallDecor final : public INewBuildFinderPlace {
public:
    NewBuildFindPositionForWallDecor(engine::World& world, NewBuildPreviewHelper& helper, TransformBinding& raft)
        : _world(world), _helper(helper), _raft(raft) {}
    std::optional<engine::Vector3> Find(const NewConstructionsValue& construction) override;

private:
    engine::World& _world;
    NewBuildPreviewHelper& _helper;
    TransformBinding& _raft;
};

}  // namespace building
