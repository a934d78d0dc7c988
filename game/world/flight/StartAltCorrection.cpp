#include "game/world/flight/StartAltCorrection.h"

#include "engine/container/Service.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/world/flight/FlyView.h"
#include "game/world/flight/RaftAltitudeSet.h"

#include <algorithm>

namespace world {

using engine::Vector3;

constexpr float NoGround = -50, NoSoil = -500;  // under a piece: nothing at all, or nothing that one may stand on
constexpr float LadderLength = 3;

void StartAltCorrection::SetGroundFloor(std::vector<building::NewBuildFullValue> buildings) {
    _buildings = std::move(buildings);
}

void StartAltCorrection::ShiftAlt() {
    float highest = NoSoil;
    bool isLadder = false;
    for (const building::NewBuildFullValue& each : _buildings) {
        const bool hangs = each.Type == building::NewConstructionTypes::Ladder;
        const float height = FindShift(_raft.GetTransform().PointToWorld(each.Value->Position) +
                                       Vector3::Up() * (hangs ? LadderLength : 0));
        if (height <= highest) continue;
        highest = height;
        isLadder = hangs;
    }
    if (highest <= NoGround) return;
    _raft.SetPosition(_raft.Position() + Vector3::Up() * (highest + (isLadder ? LadderLength : 0)));
    _raftAltitudeSet.Fire(_raft.Position());
}

float StartAltCorrection::FindShift(Vector3 point) const {
    const auto hits = _physics.RayAll({point + Vector3::Up() * 300, -Vector3::Up()}, {.Length = 350});
    if (hits.empty()) return NoGround;
    for (const engine::Hit& hit : hits)  // the nearest is the highest
        if (hit.Object()->Tag() == "Sand" || hit.Object()->Tag() == "Rock") return hit.Point.y;
    return NoSoil;
}

}  // namespace world

SERVICE(world::StartAltCorrection)
