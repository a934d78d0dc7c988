#include "game/building/added/AddConstructionService.h"

#include "engine/container/Service.h"
#include "game/building/added/AddConstructionData.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/places/NewBuildFindConstructionPlace.h"

#include <algorithm>

namespace building {

using engine::Vector3;

constexpr auto Raft = NewBuildKey::Raft_Island;

bool AddConstructionService::Add(const std::string& construction) {
    if (!_constructions.Get(construction)) return false;
    std::optional<Vector3> place = FindPlace(construction);
    if (!place && (place = FindPlace(_data.FoundationUid)))
        _newBuild.Build({.Uid = _data.FoundationUid, .Position = *place}, Raft);
    if (!place) place = Replace();
    if (place) _newBuild.Build({.Uid = construction, .Position = *place}, Raft);
    return place.has_value();
}
std::optional<Vector3> AddConstructionService::FindPlace(const std::string& construction) {
    const NewConstructionsValue* row = _constructions.Get(construction);
    return row ? _places.GetOptimalPosition(*row) : std::nullopt;
}
std::optional<Vector3> AddConstructionService::Replace() {
    const auto& pieces = _newBuild.GetAll(Raft);
    for (const std::string& uid : _data.ConstructionsToReplace) {
        const auto piece = std::ranges::find(pieces, uid, &NewBuildValue::Uid);
        if (piece == pieces.end()) continue;
        const Vector3 place = piece->Position;
        _newBuild.Destroy(piece->InstanceId, Raft);
        return place;
    }
    return std::nullopt;
}

}  // namespace building

SERVICE(building::AddConstructionService)
