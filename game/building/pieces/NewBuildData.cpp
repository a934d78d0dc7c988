/*
 * Answers questions about where the pieces of a key stand: at a point, within a box, or
 * overlapping one. Each question goes through Find, which walks the key's list, lets RowOf drop
 * the pieces that don't count, and puts the rest to a small test. Sizes come from the
 * construction's row and positions from the piece, so both are needed for any geometry. Half
 * floors are triangles and have tests of their own. Nothing is cached, so an answer reflects the
 * list as it is now.
 */
#include "game/building/pieces/NewBuildData.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/pieces/Turns.h"

#include <array>
#include <cmath>

namespace building {
namespace {

using engine::Vector2, engine::Vector3;

constexpr float Tolerance = 0.25f;  // of a point
constexpr float Touch = 0.01f;      // what overlaps by less merely touches

// Sides along x and z change places when the piece is turned across: a 4 by 1 wall then covers 1
// by 4. The size is a copy, so the row keeps its own.
Vector3 Footprint(const NewBuildValue& piece, Vector3 size) {
    if (IsAcross(piece.Angle.y)) std::swap(size.x, size.z);
    return size;
}

// The common stretch of two intervals given by middle and length. With middles 0 and 2 and lengths
// of 2, it is min(1, 3) - max(-1, 1) = 0, which isn't above Touch, so neighbours that share an
// edge don't overlap.
bool Overlap(float a, float aSize, float b, float bSize) {
    return std::min(a + aSize / 2, b + bSize / 2) - std::max(a - aSize / 2, b - bSize / 2) > Touch;
}
// Height is measured up from the base, and there touching is enough: a box 3 high at 0 meets one
// that starts at 3. Sideways they must really overlap. This is how a piece standing on another is
// found.
bool Collide(Vector3 a, Vector3 aSize, Vector3 b, Vector3 bSize) {
    return a.y + aSize.y + Touch >= b.y && a.y <= b.y + bSize.y + Touch && Overlap(a.x, aSize.x, b.x, bSize.x) &&
           Overlap(a.z, aSize.z, b.z, bSize.z);
}

// The corner that has the right angle comes first.
std::array<Vector2, 3> Triangle(const NewBuildValue& half, Vector3 size) {
    // The right angle lies at the corner given by the piece's quarter turns, and the two ends of
    // the long side lie one turn to either side of it.
    const int turns = QuarterTurns(half.Angle.y);
    const auto corner = [&](int turn) { return (half.Position + Corner(turn) * 0.5f * size).xz(); };
    return {corner(turns), corner(turns + 1), corner(turns - 1)};
}
// How far a point lies beyond the long side, seen from the corner: 1 on it, 0 at the corner.
float Beyond(const std::array<Vector2, 3>& triangle, Vector2 point) {
    // Each short side gives the point's share of its length, and the shares add up. With the
    // corner at (0, 0) and ends at (2, 0) and (0, 2), the point (1, 1) gives 0.5 + 0.5 = 1, and
    // (0.5, 0.5) gives 0.5. Both sides need a length above zero, as it is the divisor.
    const auto [corner, one, other] = triangle;
    auto along = [&](Vector2 end) {
        const float x = end.x - corner.x, y = end.y - corner.y;
        return ((point.x - corner.x) * x + (point.y - corner.y) * y) / (x * x + y * y);
    };
    return along(one) + along(other);
}
bool CollideHalf(Vector3 position, Vector3 size, const NewBuildValue& half, Vector3 halfSize) {
    // Compares the two bases only, so the height of the other box plays no part.
    if (std::abs(position.y - half.Position.y) > halfSize.y) return false;
    if (!Overlap(position.x, size.x, half.Position.x, halfSize.x) ||
        !Overlap(position.z, size.z, half.Position.z, halfSize.z))
        return false;
    // The boxes around both overlap, but the other one may lie in the empty half. Beyond changes
    // evenly across a box, so its least value is at one of the four corners, and testing those is
    // enough.
    const auto triangle = Triangle(half, halfSize);
    float nearest = 1;
    for (const float x : {-0.5f, 0.5f})
        for (const float z : {-0.5f, 0.5f})
            nearest = std::min(nearest, Beyond(triangle, {position.x + x * size.x, position.z + z * size.z}));
    return nearest < 1 - Touch;
}
bool IsMet(Vector3 position, Vector3 size, const NewBuildValue& piece, const NewConstructionsValue& row) {
    if (row.Type == NewConstructionTypes::FloorHalf) return CollideHalf(position, size, piece, row.Size);
    return Collide(position, size, piece.Position, Footprint(piece, row.Size));
}

}  // namespace

// Null means that the piece is passed over: it is being carried, its uid has no row, or its kind
// wasn't asked for. While nothing is carried, the empty optional equals no id.
const NewConstructionsValue* NewBuildData::RowOf(const NewBuildValue& piece, const ConstructionKinds& types) const {
    if (piece.InstanceId == _carried) return nullptr;
    const NewConstructionsValue* row = _constructions.Find(piece.Uid);
    return row && std::find(types.begin(), types.end(), row->Type) != types.end() ? row : nullptr;
}
// Returns the first piece in list order for which the test holds, else null, which callers use as
// false. A test that returns false throughout visits every matching piece; Count and GetCollided
// collect their results that way.
template <class Holds>
const NewBuildValue* NewBuildData::Find(NewBuildKey key, const ConstructionKinds& types, Holds holds) const {
    for (const NewBuildValue& piece : GetAll(key))
        if (const NewConstructionsValue* row = RowOf(piece, types))
            if (holds(piece, *row)) return &piece;
    return nullptr;
}

// The pointers lead to the stored pieces, not to copies, so a change made through them is seen by
// later questions.
std::vector<NewBuildValue*> NewBuildData::GetAllType(NewBuildKey key, const ConstructionKinds& types) {
    std::vector<NewBuildValue*> pieces;
    for (NewBuildValue& piece : GetAll(key))
        if (RowOf(piece, types)) pieces.push_back(&piece);
    return pieces;
}

const NewBuildValue* NewBuildData::Get(Vector3 position, NewConstructionTypes type, NewBuildKey key) const {
    return Find(key, {type}, [&](auto& piece, auto&) { return Distance(piece.Position, position) < Tolerance; });
}
int NewBuildData::Count(Vector3 position, NewConstructionTypes type, NewBuildKey key) const {
    int count = 0;
    Find(key, {type}, [&](auto& piece, auto&) {
        count += Distance(piece.Position, position) < Tolerance;
        return false;
    });
    return count;
}
bool NewBuildData::Check(Vector3 position, NewBuildKey key, const ConstructionKinds& types) const {
    return Find(key, types, [&](auto& piece, auto&) { return Distance(piece.Position, position) <= Tolerance; });
}
// Turns the size with the piece and then ignores its signs, as a turn can make a side negative.
// The height reaches half a size up and down from the piece's position, unlike in Collide. The
// small margin absorbs rounding from the turn.
bool NewBuildData::CheckPrecise(Vector3 position, NewBuildKey key, const ConstructionKinds& types) const {
    return Find(key, types, [&](const NewBuildValue& piece, const NewConstructionsValue& row) {
        const Vector3 from = position - piece.Position, size = engine::Quaternion::Euler(piece.Angle) * row.Size;
        auto within = [](float x, float whole) { return std::abs(x) <= std::abs(whole) / 2 + 1e-4f; };
        return from.Length() < 1e-5f || (within(from.x, size.x) && within(from.y, size.y) && within(from.z, size.z));
    });
}
// The sides belong to the box, but a point at exactly half the height is already outside.
bool NewBuildData::IsDataRayCast(Vector3 position, NewBuildKey key, const ConstructionKinds& types) const {
    return Find(key, types, [&](const NewBuildValue& piece, const NewConstructionsValue& row) {
        const Vector3 from = position - piece.Position, size = Footprint(piece, row.Size);
        return std::abs(from.x) <= size.x / 2 && std::abs(from.y) < size.y / 2 && std::abs(from.z) <= size.z / 2;
    });
}
// There is no height test as such: only the distance of 2 keeps out points far above or below. A
// point on the long side still counts.
bool NewBuildData::IsPointOnHalfFloor(Vector3 point, NewBuildKey key) const {
    return Find(
        key, {NewConstructionTypes::FloorHalf}, [&](const NewBuildValue& half, const NewConstructionsValue& row) {
            const Vector3 from = point - half.Position;
            return from.Length() <= 2 && std::abs(from.x) <= row.Size.x / 2 && std::abs(from.z) <= row.Size.z / 2 &&
                   Beyond(Triangle(half, row.Size), {point.x, point.z}) <= 1 + 1e-4f;
        });
}

bool NewBuildData::IsDataCollide(Vector3 size, Vector3 position, NewBuildKey key,
                                 const ConstructionKinds& types) const {
    return Find(key, types, [&](auto& piece, auto& row) { return IsMet(position, size, piece, row); });
}
std::vector<const NewBuildValue*> NewBuildData::GetCollided(Vector3 size, Vector3 position, NewBuildKey key,
                                                            const ConstructionKinds& types) const {
    std::vector<const NewBuildValue*> met;
    Find(key, types, [&](auto& piece, auto& row) {
        if (IsMet(position, size, piece, row)) met.push_back(&piece);
        return false;
    });
    return met;
}

}  // namespace building

SERVICE(building::NewBuildData)
