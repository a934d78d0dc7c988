#pragma once
#include "engine/container/Container.h"
#include "engine/core/Maths.h"

#include <vector>

namespace building {
struct NewBuildFullValue;
}
namespace engine {
class Physics;
}
namespace menus {
struct RaftAltitudeSet;
}

namespace world {

class FlyView;

// Lifts the raft until its lowest pieces clear the ground.
class StartAltCorrection final : public engine::Implements<> {
public:
    StartAltCorrection(FlyView& raft, menus::RaftAltitudeSet& raftAltitudeSet, engine::Physics& physics)
        : _raft(raft), _raftAltitudeSet(raftAltitudeSet), _physics(physics) {}
    void SetGroundFloor(std::vector<building::NewBuildFullValue> buildings);
    void ShiftAlt();

private:
    float FindShift(engine::Vector3 point) const;
    FlyView& _raft;
    menus::RaftAltitudeSet& _raftAltitudeSet;
    engine::Physics& _physics;
    std::vector<building::NewBuildFullValue> _buildings;
};

}  // namespace world
