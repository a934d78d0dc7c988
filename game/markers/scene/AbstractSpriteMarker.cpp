#include "game/markers/scene/AbstractSpriteMarker.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"

namespace markers {

void AbstractSpriteMarker::ChangeOn(bool on) { Object().SetActive(on); }
void AbstractSpriteMarker::SetDistance(float max, float min) {
    _maxSqrDistance = max * max;
    _minSqrDistance = min * min;
    Show(false);
}
void AbstractSpriteMarker::UnShow() {
    if (_show) Show(false);
}

// A marker that is shown reaches a little further, so that it doesn't flicker at the edge.
bool AbstractSpriteMarker::IsNear(float sqrDistance) const {
    const float spare = _show ? 1.05f : 1;
    return _minSqrDistance < sqrDistance * spare && sqrDistance < _maxSqrDistance * spare;
}

void AbstractSpriteMarker::SeOffCollider() {
    if (_collider) _collider->SetEnabled(false);
    _collider = nullptr;
}

void AbstractSpriteMarker::Show(bool on) {
    _show = on;
    SetTappable(on);
    Animate(on);
}
void AbstractSpriteMarker::SetTappable(bool on) {
    if (_collider) _collider->SetEnabled(on);
}

}  // namespace markers

COMPONENT(markers::AbstractSpriteMarker)
