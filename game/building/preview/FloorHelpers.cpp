#include "game/building/preview/FloorHelpers.h"

#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/PreviewTrigger.h"

#include <algorithm>
#include <cmath>

namespace building {
namespace {

using engine::Vector3;
using enum NewConstructionTypes;

constexpr float Gap = 0.1f;  // below a floor: what is lower, like a railing, doesn't hold it

// The way to a neighbour, and the angles at which half a floor joins it with a whole edge.
struct Side {
    Vector3 To;
    float Angles[2];
};
constexpr Side Sides[]{{{-1, 0, 0}, {90, 180}}, {{1, 0, 0}, {0, 270}}, {{0, 0, 1}, {180, 270}}, {{0, 0, -1}, {0, 90}}};

}  // namespace

Vector3 NewBuildHelperForFloor::ToGrid(Vector3 hit) { return Cell(hit); }
Vector3 NewBuildHelperForFloor::Cell(Vector3 hit) const {
    const float grid = _settings.PlaceGrid;
    return {std::nearbyint(hit.x / grid) * grid, hit.y, std::nearbyint(hit.z / grid) * grid};
}
bool NewBuildHelperForFloor::CheckPlace(Vector3 position, Vector3 size) {
    if (IsCollideByTrigger() && _trigger->CollideTag() == "Sand") return false;
    return !IsDataCollide(size, position, {Floor, FloorHalf, SupportFloor, InWater, Teleporter, ForbiddenZone}) &&
           CheckOnGroundFloor(position, size);
}
bool NewBuildHelperForFloor::IsInShaft(Vector3 position, Vector3 size) const {
    return IsDataCollide(size, position, {Ladder}) &&
           IsDataCollide(size, position - Vector3::Up() * _settings.Height, {Ladder});
}
bool NewBuildHelperForFloor::CheckOnGroundFloor(Vector3 position, Vector3 size) {
    if (IsInShaft(position, size)) return false;
    for (const Side& side : Sides)
        if (IsDataCollide(size, position + side.To * size.x, {Floor, FloorHalf, GhostFloor, Ladder})) return true;
    return IsDataCollide(size, position, {Wall, Pillar}) ||
           IsDataCollide(size, position - Vector3::Up() * (size.y + Gap), {Wall, Pillar});
}

// --- Half a floor ---

bool NewBuildHelperForFloorHalf::CheckPlace(Vector3 position, Vector3 size) {
    return !IsDataCollide(size, position, {Floor, SupportFloor, InWater, Teleporter, ForbiddenZone}) &&
           !IsInShaft(position, size) && _data.Count(position, FloorHalf, Raft) < 2 &&
           CheckOnGroundFloor(position, size);
}
void NewBuildHelperForFloorHalf::Allow(const float (&angles)[2]) {
    for (const float angle : angles)
        if (!std::ranges::count(_angles, angle)) _angles.push_back(angle);
}
bool NewBuildHelperForFloorHalf::CheckOnGroundFloor(Vector3 position, Vector3 size) {
    _angles.clear();
    if (const NewBuildValue* first = _data.Get(position, FloorHalf, Raft)) {  // the other half of the cell
        _angles.push_back(std::fmod(first->Angle.y + 180, 360.f));
        return true;
    }
    for (const Side& side : Sides) {
        const Vector3 next = position + side.To * size.x;
        if (_data.Check(next, Raft, {Floor, GhostFloor}) || _data.Count(next, FloorHalf, Raft) > 1 ||
            _data.CheckPrecise(next, Raft, {Ladder}))
            Allow(side.Angles);
        if (const NewBuildValue* half = _data.Get(next, FloorHalf, Raft)) {
            if (std::ranges::count(side.Angles, half->Angle.y)) continue;  // it turns its long side to this cell
            Allow(side.Angles);
        }
        const float reach = 1.5f;
        const Vector3 below = next - side.To - Vector3::Up() * (reach + Gap);
        if (IsDataCollide({reach, reach, reach}, below, {Wall}) || IsDataCollide({2, reach, 2}, below, {Pillar}))
            Allow(side.Angles);
    }
    return !_angles.empty();
}
float NewBuildHelperForFloorHalf::GetAngle(int& index, float angle) const {
    if (_angles.empty()) return angle;
    if (index >= static_cast<int>(_angles.size())) index = 0;
    return _angles[index];
}

}  // namespace building
