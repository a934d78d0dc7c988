#pragma once
#include "engine/container/Container.h"

#include <vector>

namespace building {
struct NewBuildFullValue;
}

namespace world {

// Lifts or lowers the raft until its lowest pieces clear the ground.
class StartAltCorrection final : public engine::Implements<> {
public:
    void SetGroundFloor(const std::vector<building::NewBuildFullValue>&) {}
    void ShiftAlt() {}
};

}  // namespace world
