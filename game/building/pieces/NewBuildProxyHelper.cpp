#include "game/building/pieces/NewBuildProxyHelper.h"

#include "engine/container/Service.h"
#include "game/building/pieces/NewBuildValue.h"

#include <algorithm>

namespace building {

std::vector<NewBuildFullValue> NewBuildProxyHelper::GetAll(bool withoutCache) {
    return _newBuild.GetAllBuildings(NewBuildKey::Raft_Island, withoutCache);
}
bool NewBuildProxyHelper::IsItemAlreadyBuild(const std::string& uid) {
    const auto& pieces = _newBuild.GetAll(NewBuildKey::Raft_Island);
    return std::any_of(pieces.begin(), pieces.end(), [&](const NewBuildValue& piece) { return piece.Uid == uid; });
}

}  // namespace building

STAND_IN(building::NewBuildProxyHelper)
