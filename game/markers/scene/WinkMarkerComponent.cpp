/*
 * Turns the component's fields into the data from which a marker is built, and lets code replace
 * some of them. The data is a snapshot, so SetStation has to come before GetMarkerData to have an
 * effect on it.
 */
#include "game/markers/scene/WinkMarkerComponent.h"

#include "engine/render/MeshRenderer.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

namespace markers {

WinkMakerData WinkMarkerComponent::GetMarkerData() const {
    WinkMakerData data;
    data.Parent = &GetTransform();
    data.Pivot = (_pivot ? *_pivot : GetTransform()).Position();
    data.Anchor = _anchor.Get();
    data.IsCastToGetPivot = _isCastToGetPivot;
    for (const std::string& layer : _supportLayer) data.Layer = data.Layer | engine::Layers{layer};
    // Left empty otherwise, and then Height alone sets the stick's length.
    if (_isAnchorHeight) data.AnchorHeight = _heightAnchor;
    data.Height = _height;
    data.Scale = _scale;
    data.IsStickOn = _stickOn;
    data.OnMinHeightStick = _onMinHeightStick;
    data.IsNotAbowe = _isNotAbowe;
    return data;
}
void WinkMarkerComponent::SetSkins(const std::vector<engine::SkinnedRenderer*>& skins) {
    _winkSkinMeshes.assign(skins.begin(), skins.end());
}
// The sign's height now counts from the ground, and the stick may be very short. A null pivot
// falls back to the thing's own place.
void WinkMarkerComponent::SetStation(float height, float scale, engine::Transform* pivot, engine::Transform* anchor) {
    _isAnchorHeight = true, _heightAnchor = height, _onMinHeightStick = false;
    _scale = scale, _pivot = pivot, _anchor = anchor;
}

}  // namespace markers

COMPONENT(markers::WinkMarkerComponent)
