/*
 * Answers questions about the home raft by fixing the key to Raft_Island and asking INewBuild or
 * NewBuildData. Lists of full values come from the former, positions and overlaps from the latter.
 * Only GetExtended looks elsewhere, at the place where building goes on now.
 */
#include "game/building/pieces/NewBuildProxyHelper.h"

#include "engine/container/Service.h"
#include "game/building/ground/ExtendBuildManager.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildSettings.h"

#include <algorithm>
#include <cmath>

namespace building {

constexpr auto Raft = NewBuildKey::Raft_Island;
constexpr float LeastLength = 6;

std::vector<NewBuildFullValue> NewBuildProxyHelper::GetAll(bool withoutCache) {
    return _newBuild.GetAllBuildings(Raft, withoutCache);
}
// Empty while the raft itself is being built on, so its pieces aren't reported here as well as by
// GetAll.
std::vector<NewBuildFullValue> NewBuildProxyHelper::GetExtended() {
    const NewBuildKey place = ExtendBuildManager::BuildKey;
    return place == Raft ? std::vector<NewBuildFullValue>() : _newBuild.GetAllBuildings(place);
}
bool NewBuildProxyHelper::IsItemAlreadyBuild(const std::string& uid) {
    return std::ranges::any_of(_newBuild.GetAll(Raft), [&](const NewBuildValue& piece) { return piece.Uid == uid; });
}

// The axis is a pointer to a member, so one loop serves x and z. Floors at -9 and 3 give 9; no
// floors give 0.
float NewBuildProxyHelper::Reach(float engine::Vector3::*axis) {
    using enum NewConstructionTypes;
    float reach = 0;
    for (const NewBuildValue* piece : _data.GetAllType(Raft, {Floor, InWater, FloorHalf}))
        reach = std::max(reach, std::abs(piece->Position.*axis));
    return reach;
}
float NewBuildProxyHelper::GetRaftLengthByCoordX() { return std::max(LeastLength, Reach(&engine::Vector3::x)); }
// Adds half a cell to get from the floor's middle to its edge: 9 with a grid of 3 gives 10.5.
// Along x the middle itself counts, but never less than LeastLength.
float NewBuildProxyHelper::GetRaftLengthByCoordZ() { return Reach(&engine::Vector3::z) + _settings.PlaceGrid / 2; }
bool NewBuildProxyHelper::IsDataCollide(engine::Vector3 size, engine::Vector3 position,
                                        const std::vector<NewConstructionTypes>& types) {
    return _data.IsDataCollide(size, position, Raft, types);
}
std::vector<const NewBuildValue*> NewBuildProxyHelper::GetFreeWaterConstructions() {
    using enum NewConstructionTypes;
    std::vector<const NewBuildValue*> free;
    for (const NewBuildValue* floor : _data.GetAllType(Raft, {Floor, FloorHalf}))
        if (const NewConstructionsValue* row = _constructions.Find(floor->Uid);
            row && !IsDataCollide(row->Size, floor->Position, {Ordinary, Ladder, Pillar, Wall}))
            free.push_back(floor);
    return free;
}

}  // namespace building

SERVICE(building::NewBuildProxyHelper)
