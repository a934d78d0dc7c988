/*
 * Finds and checks places for ladders and for floors that hang under other floors, both starting
 * from the floor grid. ToGrid snaps the hit and lowers it if the player looks steeply down, then
 * CheckPlace accepts or refuses the result. A ladder's ToGrid must run first, since it sets
 * _buildingUnder for CheckPlace. A ladder also hides the floors it would open, until the next
 * check or End shows them again.
 */
#include "game/building/preview/LadderHelpers.h"

#include "engine/render/Renderer.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/PreviewTrigger.h"

#include <algorithm>
#include <cmath>

namespace building {
namespace {

using engine::Vector3;
using enum NewConstructionTypes;

constexpr float SteeplyDown = -50;
constexpr float Touches = 0.8f;  // of its room: a canopy may reach over its edge
constexpr Vector3 Sides[]{{-1, 0, 0}, {1, 0, 0}, {0, 0, 1}, {0, 0, -1}};

// Whether a cell's middle lies above or below a piece of that size.
bool IsOver(Vector3 cell, Vector3 position, Vector3 size) {
    // A middle exactly on the edge is outside: with size.x 4 around 0, a cell at 1.9 counts and
    // one at 2 doesn't.
    return std::abs(cell.x - position.x) < size.x / 2 && std::abs(cell.z - position.z) < size.z / 2;
}

}  // namespace

bool NewBuildHelperForLadder::IsUnder() const { return _movement->PitchValue() < SteeplyDown; }
int NewBuildHelperForLadder::Storey(Vector3 position) const {
    // Rounds to the nearest storey, so a small error in height doesn't matter: with a Height of 3,
    // y = -2.9 gives -1.
    return static_cast<int>(std::nearbyint(position.y / _settings.Height));
}
bool NewBuildHelperForLadder::TouchesGround() const {
    return IsCollideByTrigger() && (_trigger->CollideTag() == "Sand" || _trigger->CollideTag() == "Ground");
}

Vector3 NewBuildHelperForLadder::ToGrid(Vector3 hit) {
    Vector3 place = NewBuildHelperForFloor::ToGrid(hit);
    _buildingUnder = IsUnder();
    if (_buildingUnder) place.y -= _size.y;
    if (std::abs(_size.x - _size.z) < 0.01f) return place;
    // An oblong ladder's middle moves forward by half its short side: 2 by 4 at angle 0 moves 1
    // along z, onto the border between its two cells.
    return place + engine::Quaternion::Euler({0, _angle, 0}) * Vector3::Forward() * (std::min(_size.x, _size.z) / 2);
}
bool NewBuildHelperForLadder::CheckPlace(Vector3 position, Vector3 size) {
    // Comes before the early return, or a refused place would leave the floors of the last one
    // hidden.
    ShowResetObjects();
    const Vector3 below = position - Vector3::Up() * _settings.Height;
    if (Storey(position) < _settings.MaxFloor || TouchesGround() ||
        IsDataCollide({size.x * Touches, size.y, size.z * Touches}, position, {Ordinary}) ||
        IsDataCollide(size, position, {Teleporter, ForbiddenZone}) ||
        IsDataCollide({size.x, 0.5f, size.z}, position, {Ladder}) ||
        IsDataCollide({size.x, 0.5f, size.z}, below, {Ladder}) ||
        IsDataCollide({size.x / 2, size.y, size.z / 2}, position, {Wall}) ||  // one that slants across, here or above
        WouldOpenBurner(position, size))
        return false;
    HideFloorAbove(position, size);
    // A hanging ladder needs its hold at the upper end, a standing one at its foot.
    return IsSupported(_buildingUnder ? position + Vector3::Up() * size.y : position);
}
bool NewBuildHelperForLadder::IsSupported(Vector3 position) const {
    const float grid = _settings.PlaceGrid;
    return std::ranges::any_of(Sides, [&](Vector3 side) {
        return IsDataCollide({grid, 0.5f, grid}, position + side * grid, {Floor, FloorHalf, GhostFloor, Ladder});
    });
}
// Whoever comes back to the raft stands on the burner's floor, so no ladder may open that.
bool NewBuildHelperForLadder::WouldOpenBurner(Vector3 position, Vector3 size) const {
    return std::ranges::any_of(_data.GetAll(Raft), [&](const NewBuildValue& piece) {
        // Within 0.5 of the ladder's top counts as the same floor: a ladder 3 high at 0 is blocked
        // by a burner at 3.2.
        return piece.Uid == "Burner" && std::abs(piece.Position.y - position.y - size.y) < 0.5f &&
               IsOver(Cell(piece.Position), position, size);
    });
}

void NewBuildHelperForLadder::HideFloorAbove(Vector3 position, Vector3 size) {
    for (const NewBuildFullValue& each : _newBuild.GetAllBuildings(Raft)) {
        if (!each.Object || (each.Type != Floor && each.Type != FloorHalf && each.Type != SupportFloor)) continue;
        const Vector3 floor = each.Value->Position;
        if (std::abs(floor.y - position.y - size.y) > 0.25f || !IsOver(floor, position, size)) continue;
        for (engine::Renderer* look : each.Object->GetAllBelow<engine::Renderer>()) {
            // What is already off isn't recorded, so ShowResetObjects won't switch on something
            // that was hidden for another reason.
            if (!look->Enabled()) continue;
            look->SetEnabled(false);
            _resetObjects.emplace_back(look);
        }
    }
}
void NewBuildHelperForLadder::ShowResetObjects() {
    for (const auto& look : _resetObjects)
        if (look) look->SetEnabled(true);
    _resetObjects.clear();
}

// --- Hanging floors ---

Vector3 NewBuildHelperForSupportFloor::ToGrid(Vector3 hit) {
    Vector3 place = NewBuildHelperForFloor::ToGrid(hit);
    if (IsUnder()) place.y -= _settings.Height;
    return place;
}
bool NewBuildHelperForSupportFloor::CheckPlace(Vector3 position, Vector3 size) {
    const Vector3 storey = Vector3::Up() * _settings.Height, slab{size.x, 0.5f, size.z};
    const float grid = _settings.PlaceGrid;
    const auto beside = [&](const auto& holds) {
        return std::ranges::any_of(Sides, [&](Vector3 side) { return holds(position + side * grid); });
    };
    // It belongs below storey 0 but no deeper than MaxFloor, under another floor, with no ladder
    // here, one storey up or beside it. The halved box looks for a hanging floor in this very
    // cell, not in the next ones.
    if (Storey(position) >= 0 || Storey(position) < _settings.MaxFloor || TouchesGround() ||
        !IsDataCollide(slab, position + Vector3::Up() * size.y, {Floor, SupportFloor}) ||
        IsDataCollide(size * 0.5f, position, {SupportFloor}) ||
        IsDataCollide(size, position - storey, {Floor, InWater, FloorHalf}) ||
        IsDataCollide(size, position, {Ladder}) || IsDataCollide(size, position + storey, {Ladder}) ||
        beside([&](Vector3 next) { return IsDataCollide(size, next, {Ladder}); }))
        return false;
    // One side is enough: a whole floor, more than one half floor in the cell, or a floor one
    // storey lower.
    return beside([&](Vector3 next) {
        return IsDataCollide(slab, next, {Floor}) || _data.Count(next, FloorHalf, Raft) > 1 ||
               IsDataCollide(slab, next - storey, {Floor, InWater});
    });
}

}  // namespace building
