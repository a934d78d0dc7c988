#pragma once
#include "engine/core/Maths.h"
#include "engine/physics/Layers.h"

namespace engine {
class Physics;
}

namespace building {

class PreviewTrigger;
class TransformBinding;

// What is in a piece's way on the raft: no other piece, no part of the raft itself, nor the player. Its preview asks
// the same as whoever looks for a place for it.
struct Obstacles {
    TransformBinding& Raft;
    engine::Physics& Physics;
    bool Meet(const PreviewTrigger* preview, engine::Vector3 position, engine::Vector3 size,
              engine::Layers expected = {}) const;
};

}  // namespace building
