#include "game/building/dormant/NewBuildFindPositionForWallDecor.h"

#include "engine/container/Service.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"

namespace building {

std::optional<engine::Vector3> NewBuildFindPositionForWallDecor::Find(const NewConstructionsValue& construction) {
    INewBuildHelper* helper = _helper.Get(construction.Type);
    const engine::Camera* eyes = engine::Camera::Main(_world);
    if (!helper || !eyes) return std::nullopt;
    helper->Turn(construction.Size, 0);
    const engine::Vector3 place = helper->ToGrid(_raft.Get().PointToLocal(eyes->GetTransform().Position()));
    if (!helper->CheckPlace(place, construction.Size)) return std::nullopt;
    return place;
}

}  // namespace building

SERVICE(building::NewBuildFindPositionForWallDecor)
