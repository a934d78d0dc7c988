#pragma once
// Placed pieces as saved, one list for each raft and location.

#include "engine/core/Maths.h"

#include <string>
#include <vector>

namespace building {

struct NewBuildValue {
    std::string Unique;  // by which stations know their own records
    int InstanceId = 0;  // of its object in this run
    std::string Uid;     // the kind of piece
    engine::Vector3 Position, Angle;
    std::string Skin;
    int Hits = 0;
    FIELDS(Unique, InstanceId, Uid, Position, Angle, Skin, Hits)
};

template <class T>
struct BuildingList {
    std::vector<T> Data;
    FIELDS(Data)
};

}  // namespace building
