#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/building/pieces/NewBuildKey.h"

namespace building {

// Building on the ground of a place. Raft_Island stands for: on the raft.
class ExtendBuildManager final : public engine::Implements<> {
public:
    static inline engine::Global<NewBuildKey> BuildKey{NewBuildKey::Raft_Island, engine::Renew::WithScene};
    // Of the place that is there, also while the player builds on the raft above it.
    static inline engine::Global<NewBuildKey> LocationBuildKey{NewBuildKey::Raft_Island, engine::Renew::WithScene};
};

}  // namespace building
