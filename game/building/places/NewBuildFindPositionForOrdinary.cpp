#include "game/building/places/NewBuildFindPositionForOrdinary.h"

#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/building/preview/PreviewRayCaster.h"

#include <algorithm>

namespace building {

using engine::Vector3;

constexpr auto Raft = NewBuildKey::Raft_Island;

std::optional<Vector3> NewBuildFindPositionForOrdinary::Find(const NewConstructionsValue& construction) {
    using enum NewConstructionTypes;
    const Vector3 size = construction.Size, player = _caster.GetPlayerPosition();
    INewBuildHelper& helper = *_helper.Get(construction.Type);
    helper.Turn(size, 0);
    const Vector3 seen = helper.ToGrid(_caster.Cast().value_or(player));
    if (CheckPlace(helper, seen, size)) return seen;

    // Not where he stands himself.
    auto floors = _data.GetAllType(Raft, {Floor, GhostFloor});
    std::erase_if(floors, [&](auto* floor) { return Distance(floor->Position, player) < std::max(size.x, size.z); });
    std::ranges::stable_sort(floors, {}, [&](auto* floor) { return Distance(floor->Position, seen); });
    const float aside = (size.x - _settings.PlaceGrid) / 2, ahead = (size.z - _settings.PlaceGrid) / 2;
    for (const NewBuildValue* floor : floors) {
        if (!FreePlaceForOrdinary(floor->Position)) continue;
        for (const Vector3 shift : {Vector3{}, Vector3{-aside, 0, 0}, {aside, 0, 0}, {0, 0, -ahead}, {0, 0, ahead}})
            if (const Vector3 place = helper.ToGrid(floor->Position + shift); CheckPlace(helper, place, size))
                return place;
    }
    return std::nullopt;
}
bool NewBuildFindPositionForOrdinary::CheckPlace(INewBuildHelper& helper, Vector3 place, Vector3 size) const {
    using enum NewConstructionTypes;
    return helper.CheckPlace(place, size) && !_data.IsDataCollide(size, place, Raft, {Ordinary, Wall, Pillar});
}
bool NewBuildFindPositionForOrdinary::FreePlaceForOrdinary(Vector3 floor) const {
    const float half = _settings.PlaceGrid / 2;
    return std::ranges::none_of(_data.GetAllType(Raft, _settings.OrdinaryGroup), [&](const NewBuildValue* piece) {
        const Vector3 to = piece->Position - floor;
        return std::abs(to.y) <= 1 && std::abs(to.x) < half && std::abs(to.z) < half;
    });
}

}  // namespace building
