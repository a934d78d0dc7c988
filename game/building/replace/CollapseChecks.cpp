/*
 * Decides for several kinds of pieces whether one may be taken away. MakeCollapseChecks gives each
 * of these kinds its own check, and they all share the same data, settings and FreeObjectsChecker.
 * Floors, walls and posts are first asked what rests on them directly, then whether their
 * neighbours would be cut off from each other. Stairs are asked only the second question,
 * furniture and hanging floors only questions of their own. The searches reckon with the piece
 * itself still being in the data.
 */
#include "game/building/replace/CollapseChecks.h"

#include "engine/scene/Transform.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/WallMarker.h"
#include "game/building/replace/FreeObjectsChecker.h"

#include <algorithm>

namespace building {
namespace {

using engine::SceneObject, engine::Vector3;
using enum NewConstructionTypes;

constexpr auto Raft = NewBuildKey::Raft_Island;

class ACheck : public ICheckForDestroy, protected CollapseCheckNeeds {
public:
    explicit ACheck(CollapseCheckNeeds needs) : CollapseCheckNeeds(needs) {}
};

class CheckLadderForDestroy final : public ACheck {
    using ACheck::ACheck;
    bool IsCan(const NewBuildValue& piece, const NewConstructionsValue& row, SceneObject*) override {
        return _freeObjectsChecker.CanBeDeleted(piece, row);
    }
};

// For a floor, also half a one.
class CheckFloorForDestroy final : public ACheck {
    using ACheck::ACheck;
    bool IsCan(const NewBuildValue& piece, const NewConstructionsValue& row, SceneObject*) override {
        // The flood through the whole raft comes last, so that a cheaper refusal spares it.
        return !_data.IsDataCollide(row.Size, piece.Position, Raft, {Ordinary}) && !CarriesPost(piece, row) &&
               !HoldsNet(piece, row.Size) && _freeObjectsChecker.CanBeDeleted(piece, row);
    }
    // Whether a post stands on this floor alone. FreeObjectsChecker can't tell: it takes posts for wider than they are.
    bool CarriesPost(const NewBuildValue& piece, const NewConstructionsValue& row) const {
        for (int turns = 0; turns < 4; ++turns) {
            const Vector3 corner = piece.Position + Corner(turns) * row.Size * 0.5f;
            const Vector3 foot{0.2f, 0, 0.2f};
            // A post with another right below it rests on that one. Otherwise the floors at its
            // foot are counted, this one included: 2 or more mean that another still carries it.
            if (_data.Get(corner, Pillar, Raft) &&
                !_data.Get(corner - Vector3::Up() * _settings.Height, Pillar, Raft) &&
                _data.GetCollided(foot, corner, Raft, {Floor, FloorHalf, GhostFloor}).size() < 2)
                return true;
        }
        return false;
    }
    // Whether a wind net hangs on this floor alone.
    bool HoldsNet(const NewBuildValue& piece, Vector3 size) const {
        constexpr Vector3 sides[]{{-1, 0, 0}, {1, 0, 0}, {0, 0, 1}, {0, 0, -1}};
        return std::ranges::any_of(sides, [&](Vector3 side) {
            const NewBuildValue* net = _data.Get(piece.Position + side * size.x, InWater, Raft);
            // With a size of 2 and the floor at x = 0, support for a net at x = 2 is sought at x =
            // 4 and on both sides along z. The side that leads back to this floor is left out. As
            // size.x serves along z as well, floors are taken for square.
            return net && std::ranges::none_of(sides, [&](Vector3 to) {
                       return Distance(to, -side) > 0.1f && _data.IsDataCollide(size, net->Position + to * size.x, Raft,
                                                                                {Floor, FloorHalf, GhostFloor, Ladder});
                   });
        });
    }
};

class CheckOrdinaryForDestroy final : public ACheck {
    using ACheck::ACheck;
    bool IsCan(const NewBuildValue& piece, const NewConstructionsValue&, SceneObject*) override {
        return !std::ranges::count(_settings.NoDestroyBuilding, piece.Uid);
    }
};

// For a wall or a post.
class CheckWallForDestroy final : public ACheck {
    using ACheck::ACheck;
    bool IsCan(const NewBuildValue& piece, const NewConstructionsValue& row, SceneObject* object) override {
        return !IsDecorated(piece, object) && _freeObjectsChecker.CanBeDeleted(piece, row);
    }
    bool IsDecorated(const NewBuildValue& piece, SceneObject* object) const {  // on either side
        // Without an object there are no markers to look at, and the wall counts as bare.
        return object && std::ranges::any_of(object->GetAllBelow<WallMarker>(), [&](const WallMarker* marker) {
                   // The data holds positions in the raft's frame, so the marker's place is turned
                   // with the piece. LocalPosition is taken as measured from the piece itself.
                   const Vector3 to = engine::Quaternion::Euler(piece.Angle) * marker->GetTransform().LocalPosition();
                   return _data.Check(piece.Position + to, Raft, {WallDecor});
               });
    }
};

// For a hanging floor, which may hold up other floors beside it, and what stands on it.
class CheckSupportFloorForDestroy final : public ACheck {
    using ACheck::ACheck;
    bool IsCan(const NewBuildValue& piece, const NewConstructionsValue& row, SceneObject*) override {
        return !HoldsFloor(piece, row.Size) && CarriesNothing(piece, row.Size);
    }
    // Whether a floor beside it is held by nothing else.
    bool HoldsFloor(const NewBuildValue& piece, Vector3 size) const {
        // The search box may also catch floors at other heights, so only those within 0.1 of the
        // piece's own count.
        for (const Vector3 side : {Vector3{-1, 0, 0}, {1, 0, 0}, {0, 0, 1}, {0, 0, -1}})
            for (const NewBuildValue* floor : _data.GetCollided(size, piece.Position + side * size.x, Raft, {Floor}))
                if (std::abs(floor->Position.y - piece.Position.y) < 0.1f && !IsHeldElsewhere(*floor, piece))
                    return true;
        return false;
    }
    bool IsHeldElsewhere(const NewBuildValue& floor, const NewBuildValue& piece) const {
        for (const float x : {-1.f, 0.f, 1.f})
            for (const float z : {-1.f, 0.f, 1.f}) {
                // With the floor at x = 2, a PlaceGrid of 2 and the piece at x = 0, the piece's
                // cell is skipped and the seven others are searched, slanting neighbours included.
                const Vector3 next = floor.Position + Vector3{x, 0, z} * _settings.PlaceGrid;
                if ((x != 0 || z != 0) && Distance(next, piece.Position) >= 0.1f &&
                    _data.IsDataCollide(SizeOf(floor), next, Raft, {SupportFloor, Ladder}))
                    return true;
            }
        return false;
    }
    // Whether the walls above it, if there are any, stand on another floor, too.
    bool CarriesNothing(const NewBuildValue& piece, Vector3 size) const {
        const auto walls =
            _data.GetCollided(size, piece.Position + Vector3::Up() * _settings.Height, Raft, {Wall, Pillar});
        // An empty list has to be let through by itself, as any_of over nothing is false.
        return walls.empty() || std::ranges::any_of(walls, [&](const NewBuildValue* wall) {
                   return _data.GetCollided(SizeOf(*wall), wall->Position, Raft, {Floor, SupportFloor}).size() > 1;
               });
    }
    // Takes for granted that the piece's Uid has a row.
    Vector3 SizeOf(const NewBuildValue& piece) const { return _constructions.Find(piece.Uid)->Size; }
};

}  // namespace

// The checks keep references, so what the needs refer to has to outlive the map.
std::map<NewConstructionTypes, std::unique_ptr<ICheckForDestroy>> MakeCollapseChecks(CollapseCheckNeeds needs) {
    std::map<NewConstructionTypes, std::unique_ptr<ICheckForDestroy>> checks;
    checks[Floor] = std::make_unique<CheckFloorForDestroy>(needs);
    checks[FloorHalf] = std::make_unique<CheckFloorForDestroy>(needs);
    checks[Wall] = std::make_unique<CheckWallForDestroy>(needs);
    checks[Pillar] = std::make_unique<CheckWallForDestroy>(needs);
    checks[Ordinary] = std::make_unique<CheckOrdinaryForDestroy>(needs);
    checks[Ladder] = std::make_unique<CheckLadderForDestroy>(needs);
    checks[SupportFloor] = std::make_unique<CheckSupportFloorForDestroy>(needs);
    return checks;
}

}  // namespace building
