#include "game/world/zones/LocationIslandBuildHelper.h"

#include "engine/core/Log.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/world/zones/UiLocationTeleporterComponent.h"

#include <algorithm>
#include <cmath>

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
    static const std::vector<building::NewConstructionTypes> solid{Floor,  FloorHalf, Wall,         Ladder,
                                                                   Pillar, Ordinary,  ForbiddenZone};
    return std::ranges::none_of(boxes, [&](const engine::Bounds& box) {
        return raft.IsDataCollide(box.Size, BaseOf(position, box), building::NewBuildKey::Raft_Island, solid);
    });
}

float Even(float x) { return std::fmod(x, 2.f) == 0 ? x : x + 1; }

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
    const IslandPositionData first = at(wanted);
    if (IsFree(wanted, first.Boxes, raft)) return first;

    constexpr int legs = 28;  // some 200 places
    const engine::Vector3 size = island.Size();
    const engine::Vector3 steps[]{{size.x, 0, 0}, {0, 0, size.z}, {-size.x, 0, 0}, {0, 0, -size.z}};
    engine::Vector3 position = wanted;
    for (int leg = 0; leg < legs; ++leg) {
        for (int step = 0; step <= leg / 2; ++step) {
            position = position + steps[leg % 4];
            position.x = Even(position.x);
            position.z = Even(position.z);
            const IslandPositionData found = at(position);
            if (IsFree(position, found.Boxes, raft)) return found;
        }
    }
    engine::LogError("[LocationIslandBuildHelper] не удалось найти свободную позицию для острова");
    return first;
}

}  // namespace world
