#include "game/building/places/NewBuildFindPositionForOrdinary.h"

#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/building/preview/PreviewRayCaster.h"

#include <algorithm>
#include <cmath>

namespace building {

using engine::Vector3;

std::optional<Vector3> NewBuildFindPositionForOrdinary::Find(const NewConstructionsValue& construction) {
    using enum NewConstructionTypes;
    const Vector3 size = construction.Size, player = _caster.GetPlayerPosition();
    INewBuildHelper& helper = *_helper.Get(construction.Type);
    helper.Turn(size, 0);
    const Vector3 seen = helper.ToGrid(_caster.Cast().value_or(player));
    const auto isSeen = [&](Vector3 place) { return _caster.IsInPlainView(place, size); };
    static const ConstructionKinds inTheWay{Ordinary, Wall, Pillar, ForbiddenZone};
    const bool isOblong = std::abs(size.x - size.z) > _settings.PlaceGrid / 2;  // then it only turns about
    const auto lying = [&](Vector3 place) -> Vector3 {                          // it will face him; askew, either way
        constexpr float askew = 1.2f;
        const float aside = std::abs(place.x - player.x), ahead = std::abs(place.z - player.z);
        if (isOblong || ahead > askew * aside) return size;
        if (aside > askew * ahead) return {size.z, size.y, size.x};
        return {std::max(size.x, size.z), size.y, std::max(size.x, size.z)};
    };
    const auto isFree = [&](Vector3 place) {
        const Vector3 room = lying(place);
        return helper.CheckPlace(place, room) &&
               (construction.Type == Ladder || !_data.IsDataCollide(room, place, NewBuildKey::Raft_Island, inTheWay));
    };
    if (isFree(seen) && isSeen(seen)) return seen;

    // Rather some steps farther, the more the larger it is, than where he could no longer pass between it and what
    // stands there. Behind it, before a wall, nobody has to.
    constexpr float width = 0.8f;
    const float farther = 2.4f * std::max(size.x, size.z);
    const auto leavesWay = [&](Vector3 place) {
        if (construction.Type == Ladder) return true;
        const Vector3 wide = lying(place) + Vector3{width, 0, width} * 2;
        return std::ranges::all_of(
            _data.GetCollided(wide, place, NewBuildKey::Raft_Island, {Ordinary, Pillar}),
            [&](auto* each) { return std::ranges::count(_constructions.WalkedBeneath, each->Uid) > 0; });
    };

    // All over the floors of his storey, and the one above, a small step apart.
    const float cell = _settings.PlaceGrid, step = construction.Type == Ladder ? cell : _settings.Grid;
    const float own = _caster.Floor(player, size).y;
    std::vector<Vector3> places;
    for (const NewBuildValue* floor : _data.GetAllType(NewBuildKey::Raft_Island, {Floor, GhostFloor}))
        if (const float up = floor->Position.y - own; up > -1 && up < _settings.Height + 1)
            for (float x = (step - cell) / 2; x < cell / 2; x += step)
                for (float z = (step - cell) / 2; z < cell / 2; z += step)
                    places.push_back(floor->Position + Vector3{x, 0, z});
    // Not where he stands himself; nor stairs near him, as he would look steeply down, which hangs them below the
    // floor.
    const float room = construction.Type == Ladder ? 1.5f : std::max(size.x, size.z) / 2 + 0.4f;
    std::erase_if(places, [&](Vector3 place) { return std::hypot(place.x - player.x, place.z - player.z) < room; });
    std::ranges::stable_sort(places, {},
                             [&](Vector3 place) { return std::pair(place.y > own + 1, Distance(place, seen)); });
    std::optional<Vector3> narrow, best;  // where he couldn't pass; where he sees most of it, if none plainly
    float most = -1;
    for (const Vector3 each : places) {
        const Vector3 place = helper.ToGrid(each);
        if (narrow && Distance(place, seen) > Distance(*narrow, seen) + farther) return narrow;
        if (!isFree(place)) continue;
        if (isSeen(place)) {
            if (leavesWay(place)) return place;
            if (!narrow) narrow = place;
            continue;
        }
        if (const float share = _caster.ShareInView(place, size); share > most) best = place, most = share;
    }
    return narrow ? narrow : best;
}

}  // namespace building
