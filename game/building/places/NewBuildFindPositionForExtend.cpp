/*
 * Tries the ground point he looks at, then rings of eight points around it, and returns the first
 * that the helper accepts, in world coordinates.
 */
#include "game/building/places/NewBuildFindPositionForExtend.h"

#include "engine/scene/Transform.h"
#include "game/building/ground/TransformBinding.h"
#include "game/building/preview/PreviewRayCaster.h"

namespace building {

using engine::Vector3;

std::optional<Vector3> NewBuildFindPositionForExtend::Find(const NewConstructionsValue& construction) {
    const std::optional<Vector3> aim = _ground._caster.CastExtendToGlobal();
    if (!aim) return std::nullopt;
    const auto isFree = [&](Vector3 place) {
        // The check works in the raft's frame, the search in the world's.
        return _helper.CheckPlace(_ground._raft.Get().PointToLocal(place), construction.Size);
    };
    if (isFree(*aim)) return aim;
    // Nearer rings come first. Diagonals go the full ring along both axes, so ring 2 reaches about
    // 2.8 m there.
    for (const float ring : {1.f, 2.f, 3.f})
        for (const Vector3 way :
             {Vector3{-1, 0, 0}, {1, 0, 0}, {0, 0, 1}, {0, 0, -1}, {-1, 0, 1}, {1, 0, 1}, {-1, 0, -1}, {1, 0, -1}})
            if (const Vector3 place = *aim + way * ring; isFree(place)) return place;
    return std::nullopt;
}

}  // namespace building
