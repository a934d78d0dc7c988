#include "game/markers/stations/StationMarkerComponent.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/markers/scene/WinkMarkerComponent.h"

#include <algorithm>

namespace markers {

void StationMarkerComponent::Init() {
    constexpr float room = 0.35f;
    if (_height <= 0)
        for (const auto* part : Object().GetAllBelow<engine::MeshRenderer>())
            _height = std::max(_height, part->WorldBounds().Max().y - GetTransform().Position().y + room);
    Object().GetOrAdd<WinkMarkerComponent>().SetStation(_height, _scale, _pivot.Get(),
                                                        _joinIntoPivot ? _pivot.Get() : nullptr);
}

}  // namespace markers

COMPONENT(markers::StationMarkerComponent)
