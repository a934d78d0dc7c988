#include "game/player/rope/ClosestBuildService.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/world/places/PlayerPlaces.h"

#include <algorithm>
#include <cmath>

namespace player {
namespace {

using enum building::NewConstructionTypes;
constexpr auto Raft = building::NewBuildKey::Raft_Island;
const std::vector Floors{Floor, SupportFloor, Ladder, GhostFloor};

// Ladders hang below their place, supports stand up from it: both can be reached at either end.
bool IsNear(const building::NewConstructionsValue& row, float place, float feet, float height) {
    auto reaches = [&](float end) { return std::abs(feet - end) < height; };
    return reaches(place) || (row.Type == Ladder && reaches(place - row.Size.y)) ||
           (row.Type == SupportFloor && reaches(place + row.Size.y));
}

}  // namespace

std::optional<Hold> ClosestBuildService::GetClosets(engine::Vector3 feet, float height) {
    const building::NewBuildValue* closest = nullptr;
    const building::NewConstructionsValue* kind = nullptr;
    for (const building::NewBuildValue* piece : _newBuildData.GetAllType(Raft, Floors)) {
        const building::NewConstructionsValue* row = _newConstructions.Get(piece->Uid);
        if (!IsNear(*row, piece->Position.y, feet.y, height)) continue;
        if (!closest || Distance(piece->Position, feet) < Distance(closest->Position, feet))
            closest = piece, kind = row;
    }
    if (!closest) return std::nullopt;
    const engine::Vector3 place = closest->Position, half = kind->Size * 0.5f;
    const float y = kind->Type == Ladder ? std::clamp(feet.y, place.y - kind->Size.y, place.y) : place.y;
    return Hold{{std::clamp(feet.x, place.x - half.x, place.x + half.x), y,
                 std::clamp(feet.z, place.z - half.z, place.z + half.z)},
                place};
}

bool ClosestBuildService::IsFree(engine::Vector3 place) {
    std::vector<building::NewBuildValue> things;
    for (const building::NewBuildValue& piece : _newBuildData.GetAll(Raft)) {
        const building::NewConstructionsValue* row = _newConstructions.Get(piece.Uid);
        const bool isFloor = row && std::find(Floors.begin(), Floors.end(), row->Type) != Floors.end();
        if (!isFloor && std::abs(piece.Position.y - place.y) < 2) things.push_back(piece);
    }
    return !world::PlayerPositionOnRaft::CheckPlayerPositionFree(place, things);
}

}  // namespace player

SERVICE(player::ClosestBuildService)
