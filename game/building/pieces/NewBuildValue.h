#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Maths.h"

#include <string>

namespace building {

// A placed piece. Pieces of a raft stand in its frame, all others in the world.
struct NewBuildValue {
    std::string Unique;  // lasts: by it features find the same piece in each other's lists
    int InstanceId = 0;  // the id of its scene object in this run
    std::string Uid;     // its row in NewConstructions
    engine::Vector3 Position, Angle;
    std::string Skin;
    int Hits = 0;
    FIELDS(Unique, InstanceId, Uid, Position, Angle, Skin, Hits)

    void Update(const NewBuildValue& patch) {
        const std::string unique = Unique;
        *this = patch;
        Unique = unique;
    }
};

}  // namespace building
