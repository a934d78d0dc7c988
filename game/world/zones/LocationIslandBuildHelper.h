#pragma once
#include "engine/core/Maths.h"

#include <vector>

namespace building {
class NewBuildData;
}

namespace world {

class UiLocationTeleporterComponent;

struct IslandPositionData {
    engine::Vector3 Position;
    float Angle = 0;                    // a quarter turn, so that the gate faces the raft
    std::vector<engine::Bounds> Boxes;  // in which nothing may be built, turned likewise, from the islet's middle
};

// Looks for an islet's room beside the raft's pieces, as near as can be to where it should be, and so that he can walk
// there. All in the raft's frame.
IslandPositionData GetPositionForIsland(const UiLocationTeleporterComponent& island, engine::Vector3 wanted,
                                        const building::NewBuildData& raft);

// A box as pieces are measured: at the middle of its base.
engine::Vector3 BaseOf(engine::Vector3 island, const engine::Bounds& box);

}  // namespace world
