#include "game/world/zones/LocationIslandBuildHelper.h"

#include "engine/core/Log.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/world/zones/LocationIslandsManager.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"

#include <algorithm>
#include <cmath>
#include <optional>

namespace world {
namespace {

float FacingRaft(engine::Vector3 from) {
    const float degrees = std::atan2(-from.x, -from.z) / engine::ToRadians;
    return std::fmod(std::round(degrees / 90) * 90 + 360, 360.f);
}

std::vector<engine::Bounds> Turned(std::vector<engine::Bounds> boxes, float angle) {
    const engine::Quaternion turn = engine::Quaternion::Euler({0, angle, 0});
    for (engine::Bounds& box : boxes) {
        box.Center = turn * box.Center;
        const engine::Vector3 size = turn * box.Size;
        box.Size = {std::abs(size.x), std::abs(size.y), std::abs(size.z)};
    }
    return boxes;
}

bool IsFree(engine::Vector3 position, const std::vector<engine::Bounds>& boxes, const building::NewBuildData& raft) {
    using enum building::NewConstructionTypes;
    static const std::vector<building::NewConstructionTypes> solid{Floor,  FloorHalf, Wall,    Ladder,
                                                                   Pillar, Ordinary,  InWater, ForbiddenZone};
    return std::ranges::none_of(boxes, [&](const engine::Bounds& box) {
        return raft.IsDataCollide(box.Size, BaseOf(position, box), building::NewBuildKey::Raft_Island, solid);
    });
}

// Whether he can walk onto the islet: over its front from a floor without a wall, or from another islet beside it.
bool IsReached(const UiLocationTeleporterComponent& island, const IslandPositionData& place,
               const building::NewBuildData& raft) {
    using enum building::NewConstructionTypes;
    const auto key = building::NewBuildKey::Raft_Island;
    const engine::Vector3 size = island.Size();
    const engine::Quaternion turn = engine::Quaternion::Euler({0, place.Angle, 0});
    for (float aside = 1 - size.x / 2; aside < size.x / 2; aside += 2) {
        const engine::Vector3 step = place.Position + turn * engine::Vector3{aside, 0, size.z / 2},
                              foot{0.4f, 0.1f, 0.4f};
        if (raft.IsDataCollide(foot, step, key, {Floor, FloorHalf}) && !raft.IsDataCollide(foot, step, key, {Wall}))
            return true;
    }
    const engine::Vector3 sides[]{{size.x + 0.4f, 0.1f, size.z - 2}, {size.x - 2, 0.1f, size.z + 0.4f}};
    return std::ranges::any_of(sides, [&](engine::Vector3 side) {
        const engine::Vector3 turned = turn * side, whole{std::abs(turned.x), side.y, std::abs(turned.z)};
        return std::ranges::any_of(raft.GetCollided(whole, place.Position, key, {ForbiddenZone}), [](auto* each) {
            return each->Uid.starts_with(LocationIslandsManager::MARKER_FOR_DELETE);
        });
    });
}

// Whether the islet's edges lie where those of floors do.
bool IsOnGrid(engine::Vector3 position, float angle) {
    const bool across = std::fmod(angle, 180.f) != 0;
    const auto isOdd = [](float x) { return std::fmod(std::abs(x), 2.f) == 1; };
    return isOdd(position.x) != across && isOdd(position.z) == across;
}

}  // namespace

engine::Vector3 BaseOf(engine::Vector3 island, const engine::Bounds& box) {
    return island + box.Center - engine::Vector3::Up() * (box.Size.y / 2);
}

IslandPositionData GetPositionForIsland(const UiLocationTeleporterComponent& island, engine::Vector3 wanted,
                                        const building::NewBuildData& raft) {
    const auto at = [&](engine::Vector3 position) -> IslandPositionData {
        const float angle = FacingRaft(position);
        return {position, angle, Turned(island.NoBuildZones(), angle)};
    };
    std::optional<IslandPositionData> apart;
    constexpr int farthest = 30;
    for (int ring = 0; ring <= farthest; ++ring)
        for (int x = -ring; x <= ring; ++x)
            for (int z = -ring; z <= ring; z += std::abs(x) == ring ? 1 : 2 * ring) {
                const engine::Vector3 offset{static_cast<float>(x), 0, static_cast<float>(z)};
                const IslandPositionData place = at(wanted + offset);
                if (!IsOnGrid(place.Position, place.Angle) || !IsFree(place.Position, place.Boxes, raft)) continue;
                if (IsReached(island, place, raft)) return place;
                if (!apart) apart = place;
            }
    if (apart) return *apart;
    engine::LogError("[LocationIslandBuildHelper] не удалось найти свободную позицию для острова");
    return at(wanted);
}

}  // namespace world
