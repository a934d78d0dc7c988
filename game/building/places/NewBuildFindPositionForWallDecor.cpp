#include "game/building/places/NewBuildFindPositionForWallDecor.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/preview/PreviewRayCaster.h"
#include "game/building/preview/WallMarker.h"

#include <tuple>

namespace building {

using engine::Vector3;

std::optional<Vector3> NewBuildFindPositionForWallDecor::Find(const NewConstructionsValue& construction) {
    const engine::Transform& raft = _caster.Raft();
    const Vector3 player = _caster.GetPlayerPosition();
    std::optional<Vector3> nearest;
    std::tuple<bool, bool, float> least;
    for (const WallMarker* marker : raft.Object().GetAllBelow<WallMarker>()) {
        const engine::Transform& front = marker->GetTransform();
        const Vector3 place = raft.PointToLocal(front.Position());
        const Vector3 out = raft.DirectionToLocal(front.Forward());
        // Asked a little further out: what hangs on the other side of the wall doesn't count.
        if (_data.Check(place + out * 0.1f, NewBuildKey::Raft_Island, {NewConstructionTypes::WallDecor})) continue;
        const bool isBehind = Dot(out, player - place) < 0;
        const std::tuple now(isBehind, !_caster.IsInPlainView(place, construction.Size), Distance(place, player));
        if (!nearest || now < least) nearest = place, least = now;
    }
    return nearest;
}

}  // namespace building
