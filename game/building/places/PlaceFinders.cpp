#include "game/building/places/PlaceFinders.h"

#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/building/preview/PreviewRayCaster.h"

#include <algorithm>

namespace building {
namespace {

using engine::Vector3;
using enum NewConstructionTypes;

constexpr auto Raft = NewBuildKey::Raft_Island;
constexpr Vector3 Sides[]{{1, 0, 0}, {-1, 0, 0}, {0, 0, 1}, {0, 0, -1}};

// Cells that lie beside a ladder, at both its ends, on its own storey and the one to which it leads.
template <class Piece>
std::vector<Vector3> BesideLadder(const Piece& ladder, float grid, float height) {
    std::vector<Vector3> places;
    const float length = ladder.Size.z, side = ladder.Size.x / 2 - 1 - grid;
    for (float row = 1 - length / 2; row < length / 2; row += grid) {
        places.push_back(ladder.At(0, 0, row));
        for (const float up : {0.f, height})
            for (const float across : {-side, side}) places.push_back(ladder.At(across, up, row));
    }
    for (const float up : {0.f, height})
        for (const float way : {-1.f, 1.f}) places.push_back(ladder.At(0, up, way * (length / 2 - 1 + grid)));
    return places;
}
// The places right above a ladder, to which it leads.
template <class Piece>
std::vector<Vector3> AboveLadder(const Piece& ladder, float grid, float height) {
    std::vector<Vector3> places;
    for (float row = 1 - ladder.Size.z / 2; row < ladder.Size.z / 2; row += grid)
        places.push_back(ladder.At(0, height, row));
    return places;
}
// What lies beyond the two whole edges of half a floor, so far from its middle.
template <class Piece>
std::vector<Vector3> BesideHalfFloor(const Piece& half, float share) {
    const Vector3 corner = Corner(QuarterTurns(half.Angle)) * half.Size * share;
    return {half.Position + Vector3{corner.x, 0, 0}, half.Position + Vector3{0, 0, corner.z}};
}

}  // namespace

FreePlaces::Places NewBuildFindPositionForFloor::Around(const Piece& piece) const {
    const float grid = _settings.PlaceGrid, height = _settings.Height;
    const std::vector<Vector3> itself{piece.Position};
    Places places;
    switch (piece.Type) {
        case GhostFloor:
        case Floor:
            for (const Vector3 side : Sides) places.Supports.push_back(piece.Position + side * grid);
            (piece.Type == Floor ? places.Obstacles : places.Supports).push_back(piece.Position);
            return places;
        case FloorHalf:
            return {BesideHalfFloor(piece, 1), itself};
        case InWater:
        case SupportFloor:
            return {{}, itself};
        case Wall:
            for (const float up : {0.f, height})
                if (up == 0 || piece.Size.y > 2.9f)
                    for (const float along : {1.f, -1.f}) places.Supports.push_back(piece.At(0, up, along));
            return places;
        case Pillar:
            for (const float up : {0.f, height})
                for (int i = 0; i < 4; ++i) places.Supports.push_back(piece.Position + Corner(i) + Vector3::Up() * up);
            return places;
        case Ladder:
            return {BesideLadder(piece, grid, height), AboveLadder(piece, grid, height)};
        default:
            return places;
    }
}

// A place is barred when a wall or rail parts it from each floor that it joins. A roof on walls may join none.
bool NewBuildFindPositionForFloor::IsBarred(Vector3 place) const {
    const float grid = _settings.PlaceGrid;
    const auto joins = [&](Vector3 side) { return _data.Check(place + side * grid, Raft, {Floor, GhostFloor}); };
    const auto isOpen = [&](Vector3 side) { return !_data.Check(place + side * (grid / 2), Raft, {Wall}); };
    return std::ranges::any_of(Sides, joins) &&
           std::ranges::none_of(Sides, [&](Vector3 side) { return joins(side) && isOpen(side); });
}

// A whole floor counts as two halves.
FreePlaces::Places NewBuildFindPositionForFloorHalf::Around(const Piece& piece) const {
    const float grid = _settings.PlaceGrid, height = _settings.Height;
    Places places;
    switch (piece.Type) {
        case GhostFloor:
        case Floor:
            for (const Vector3 side : Sides) places.Supports.push_back(piece.Position + side * piece.Size.x);
            if (piece.Type == GhostFloor) places.Supports.push_back(piece.Position);
            if (piece.Type == Floor) places.Obstacles = {piece.Position, piece.Position};
            return places;
        case FloorHalf:
            places = {BesideHalfFloor(piece, 1), {piece.Position}};
            places.Supports.push_back(piece.Position);
            return places;
        case InWater:
        case SupportFloor:
            return {{}, {piece.Position, piece.Position}};
        case Ladder:
            places = {BesideLadder(piece, grid, height), AboveLadder(piece, grid, height)};
            for (const Vector3 above : AboveLadder(piece, grid, height)) places.Obstacles.push_back(above);
            return places;
        default:
            return places;
    }
}

FreePlaces::Places NewBuildFindPositionForPillar::Around(const Piece& piece) const {
    const float width = piece.Size.x / 2;
    Places places;
    switch (piece.Type) {
        case GhostFloor:
        case Floor:
        case FloorHalf:
            for (int i = 0; i < 4; ++i)  // the third is the one that was cut off
                if (i != 2 || piece.Type != FloorHalf)
                    places.Supports.push_back(piece.Position +
                                              Corner(QuarterTurns(piece.Angle) + i) * piece.Size * 0.5f);
            return places;
        case Wall:
            return {{}, {piece.At(width, 0, 0), piece.At(-width, 0, 0)}};
        case Pillar:
            return {{}, {piece.Position}};
        case Ladder:
            for (float row = -piece.Size.z / 2; row < piece.Size.z / 2 + 1; row += _settings.PlaceGrid)
                for (const float up : {0.f, _settings.Height})
                    for (const float across : {-width, width}) places.Obstacles.push_back(piece.At(across, up, row));
            return places;
        default:
            return places;
    }
}

bool NewBuildFindPositionForPillar::IsAllowed(Vector3 place) const {
    return _helper.Get(Pillar)->CheckPlace(place, {0.2f, _settings.Height, 0.2f});
}

// --- Walls ---

FreePlaces::Places NewBuildFindPositionForWall::Around(const Piece& piece) const {
    const float half = _settings.PlaceGrid / 2, width = piece.Size.x / 2, length = piece.Size.z / 2;
    Places places;
    switch (piece.Type) {
        case GhostFloor:
        case Floor:
            for (const Vector3 side : Sides) places.Supports.push_back(piece.Position + side * width);
            return places;
        case FloorHalf:
            places.Supports = BesideHalfFloor(piece, 0.5f);
            places.Supports.push_back(piece.Position);
            return places;
        case Wall:
            return {{}, {piece.Position}};
        case Pillar:
            for (const Vector3 side : Sides) places.Obstacles.push_back(piece.Position + side * half);
            return places;
        case Ladder:
            for (const float up : {0.f, _settings.Height}) {
                for (float row = half - length; row < length + 1; row += _settings.PlaceGrid)
                    for (const float across : {-width, width}) places.Obstacles.push_back(piece.At(across, up, row));
                for (const float along : {-length, length}) places.Obstacles.push_back(piece.At(0, up, along));
            }
            return places;
        default:
            return places;
    }
}

bool NewBuildFindPositionForWall::IsAcrossDeck(Vector3 place) const {
    return std::fmod(std::abs(place.x * 2 / _settings.PlaceGrid), 2.f) > 0.5f;
}
bool NewBuildFindPositionForWall::IsAllowed(Vector3 place) const {
    const Vector3 size = IsAcrossDeck(place) ? Vector3{0.2f, 2.7f, 2} : Vector3{2, 2.7f, 0.2f};
    return !_data.IsDataCollide(size, place, Raft, {Ordinary});
}
// A wall doesn't stand in the middle of the deck, with floor on both sides.
bool NewBuildFindPositionForWall::IsBarred(Vector3 place) const {
    const Vector3 aside = (IsAcrossDeck(place) ? Vector3::Right() : Vector3::Forward()) * (_settings.PlaceGrid / 2);
    const auto isFloor = [&](Vector3 at) { return _data.Check(at, Raft, {Floor, GhostFloor}); };
    return isFloor(place + aside) && isFloor(place - aside);
}
bool NewBuildFindPositionForWall::IsEdgeOn(Vector3 place) const {
    constexpr float least = 0.3f;
    const Vector3 way = place - _caster.GetPlayerPosition();
    return std::abs(IsAcrossDeck(place) ? way.x : way.z) < least * std::hypot(way.x, way.z);
}
void NewBuildFindPositionForWall::Reset() {
    FreePlaces::Reset();
    _priorityPos.clear();
}
void NewBuildFindPositionForWall::OnChange(const NewBuildValue* built) {
    _priorityPos.clear();
    if (!built) return;
    const bool isAcross = IsAcross(built->Angle.y);
    const Vector3 ahead = isAcross ? Vector3::Forward() : Vector3::Right();
    const Vector3 aside = isAcross ? Vector3::Right() : Vector3::Forward();
    FindWallPriorityPoints(built->Position, -ahead, aside);
    FindWallPriorityPoints(built->Position, ahead, aside);
}
void NewBuildFindPositionForWall::FindWallPriorityPoints(Vector3 from, Vector3 ahead, Vector3 aside) {
    if (Offer(from + ahead * 2)) return;
    Offer(from + ahead + aside);
    Offer(from + ahead - aside);
}
// False where no floor is.
bool NewBuildFindPositionForWall::Offer(Vector3 point) {
    if (!_data.IsDataCollide(Vector3::One() * 0.2f, point, Raft, {Floor})) return false;
    const BuildSpace* space = Get(point);
    if (space && IsFree(*space) && !_data.Check(point, Raft, {Wall})) _priorityPos.push_back(point);
    return true;
}
std::optional<Vector3> NewBuildFindPositionForWall::Choose(Vector3 seen) const {
    constexpr float radius = 5;
    const auto nearest =
        std::ranges::min_element(_priorityPos, {}, [&](Vector3 point) { return Distance(point, seen); });
    if (nearest != _priorityPos.end() && Distance(*nearest, seen) < radius && !IsBarred(*nearest)) return *nearest;
    return FreePlaces::Choose(seen);
}

}  // namespace building
