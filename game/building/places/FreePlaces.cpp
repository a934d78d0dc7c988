/*
 * Keeps a map of places around the raft's pieces, with counts of how many pieces support and
 * obstruct each one, and picks the best free place from it. Build, move and removal signals change
 * the counts; a subclass says through Around which places a piece affects. Find then turns the
 * player's aim into a grid point and ranks the free places against it.
 */
#include "game/building/places/FreePlaces.h"

#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/Turns.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/building/preview/PreviewRayCaster.h"

namespace building {

using engine::Vector3;

constexpr auto Raft = NewBuildKey::Raft_Island;

FreePlaces::FreePlaces(FinderNeeds needs) : FinderNeeds(needs) {
    _buildNow.Listen(this, [this](const NewBuildValue& value, engine::SceneObject&) { Add(value); });
    _moveNow.Listen(this, &FreePlaces::Add);
    _removeNow.Listen(this, [this](const NewBuildValue& value) {
        Remove(value.InstanceId);
        OnChange(nullptr);
    });
}

// Across and along swap for a piece on an odd quarter turn: At(1, 0, 0) is one metre along x at 0
// degrees, but along z at 90.
Vector3 FreePlaces::Piece::At(float across, float up, float along) const {
    return Position + (IsAcross(Angle) ? Vector3{along, up, across} : Vector3{across, up, along});
}

// --- What stands ---

void FreePlaces::Add(const NewBuildValue& value) {
    const NewConstructionsValue* row = _constructions.Find(value.Uid);
    if (!row || ExtendBuildManager::BuildKey != Raft) return;
    // Must come before the new entry is made: it takes back what the piece counted at its former
    // position, so a move never counts twice.
    Remove(value.InstanceId);
    Places& places = _counted[value.InstanceId];
    places = Around({value.Position, row->Size, value.Angle.y, row->Type});
    Count(places, 1);
    OnChange(&value);
}
void FreePlaces::Remove(int instanceId) {
    const auto counted = _counted.find(instanceId);
    if (counted == _counted.end()) return;
    // Uses the stored places rather than asking Around again, so exactly what was added is taken
    // off.
    Count(counted->second, -1);
    _counted.erase(counted);
}
void FreePlaces::Count(const Places& places, int by) {
    const auto count = [&](const std::vector<Vector3>& positions, int BuildSpace::*what) {
        for (const Vector3 position : positions) {
            const auto space = _freePos.try_emplace(Key(position), BuildSpace{position}).first;
            space->second.*what += by;
            // A place that no piece touches any more is dropped, which keeps the search short.
            if (space->second.Supports == 0 && space->second.Obstacles == 0) _freePos.erase(space);
        }
    };
    count(places.Supports, &BuildSpace::Supports);
    count(places.Obstacles, &BuildSpace::Obstacles);
}
// Places that are less than a hand's breadth apart have the same key.
std::int64_t FreePlaces::Key(Vector3 position) {
    // Each axis is rounded to tenths of a metre and gets its own range in the number: 1.48 and
    // 1.52 both give 15. Coordinates must stay within 100 km of the origin, or axes would run into
    // each other.
    std::int64_t key = 0;
    for (const float each : {position.x, position.y, position.z}) key = key * 2'000'000 + std::lround(each * 10);
    return key;
}
const BuildSpace* FreePlaces::Get(Vector3 position) const {
    const auto found = _freePos.find(Key(position));
    return found == _freePos.end() ? nullptr : &found->second;
}

// --- Searching ---

std::optional<Vector3> FreePlaces::Find(const NewConstructionsValue& construction) {
    INewBuildHelper* helper = _helper.Get(construction.Type);
    if (!helper) return std::nullopt;
    helper->Turn(construction.Size, 0);
    // Rank reads this size when it tests the view, so it is set before the search.
    _size = construction.Size;
    const auto from = [&](Vector3 point) {
        return Choose(helper->ToGrid(IsOnStorey() ? _caster.Floor(point, construction.Size) : point));
    };
    const std::optional<Vector3> aim = _caster.Cast();
    const std::optional<Vector3> found = aim ? from(*aim) : std::nullopt;
    // If he aims at nothing, or no place is chosen from there, the search starts again from where
    // he stands.
    return found ? found : from(_caster.GetPlayerPosition());
}
// The counts are tested first, as they cost least. With no obstacles allowed, one obstacle rules a
// place out however many supports it has.
bool FreePlaces::IsFree(const BuildSpace& space) const {
    return space.Obstacles <= AllowedObstacles() && space.Supports > 0 &&
           !_data.IsDataCollide(Vector3::One() * 0.2f, space.Position, Raft, {NewConstructionTypes::ForbiddenZone}) &&
           IsAllowed(space.Position);
}
std::optional<Vector3> FreePlaces::Choose(Vector3 seen) const {
    const BuildSpace* nearest = nullptr;
    std::pair<int, float> least;
    for (const auto& [key, space] : _freePos) {
        // Once the best place has no drawback, one that is no nearer can't win and needs no view
        // test. With a best of {0, 2}, a place 3 m away is skipped.
        if (!IsFree(space) || (nearest && !least.first && Distance(space.Position, seen) >= least.second)) continue;
        if (const auto rank = Rank(space.Position, seen); !nearest || rank < least) nearest = &space, least = rank;
    }
    return nearest ? std::optional(nearest->Position) : std::nullopt;
}
std::pair<int, float> FreePlaces::Rank(Vector3 place, Vector3 seen) const {
    constexpr float most = 0.75f;  // a post or rail hides little of a floor
    // Being barred weighs more than both other drawbacks together: {2, 5} beats {3, 1}. Distance
    // decides only between equal sums.
    return {3 * IsBarred(place) + IsEdgeOn(place) + !_caster.IsInPlainView(place, _size, most), Distance(place, seen)};
}

}  // namespace building
