#include "game/markers/scene/WinkMarkerComponent.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"

namespace markers {

void WinkMarkerComponent::SetHeigtAnchor(float height) {
    _isAnchorHeight = true;
    _heightAnchor = height;
    _onMinHeightStick = false;
}

}  // namespace markers

COMPONENT(markers::WinkMarkerComponent)
