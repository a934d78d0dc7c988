#include "game/markers/scene/AbstractListenMarker.h"

#include "engine/physics/Colliders.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"

#include <algorithm>
#include <utility>

namespace markers {

void AbstractListenMarker::SetStickLength(float metres, bool onMinHeight) {
    if (onMinHeight) metres = std::max(metres, _minHeightStick);
    _headTransform->SetLocalPosition({0, metres, 0});
    _stick->SetSize({_stick->Size().x, metres});
}
void AbstractListenMarker::SetStick(bool on) { _stick->Object().SetActive(on); }
void AbstractListenMarker::Enlarge(float times) {
    const float change = times / std::exchange(_enlarged, times);
    if (change != 1) _headTransform->SetLocalScale(_headTransform->LocalScale() * change);
}

engine::Vector3 AbstractListenMarker::GetPivotPosition() const {
    return (_pivot ? _pivot : _headTransform)->Position();
}
void AbstractListenMarker::Face(engine::Vector3 direction) {
    GetTransform().SetForward({direction.x, 0, direction.z});
    _headTransform->SetForward(direction);
}

}  // namespace markers

COMPONENT(markers::AbstractListenMarker)
