#include "game/markers/scene/AbstractListenMarker.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace markers {

void AbstractSpriteMarker::ChangeOn(bool on) { Object().SetActive(on); }
void AbstractSpriteMarker::SetDistance(float max, float min) {
    _maxSqrDistance = max * max;
    _minSqrDistance = min * min;
    Show(false);
}
void AbstractSpriteMarker::UnShow() {
    if (!_show) return;
    _show = false;
    Show(false);
}

void AbstractListenMarker::Listen(engine::Callback<> onClick) {
    _onClick.Clear();
    AddListen(std::move(onClick));
}
void AbstractListenMarker::AddListen(engine::Callback<> onClick) {
    if (onClick) _onClick.Listen(std::move(onClick));
}
void AbstractListenMarker::Click(bool always) {
    if (_show || always) _onClick.Fire();
}
engine::Vector3 AbstractListenMarker::GetPivotPosition() const {
    return (_pivot ? _pivot : _headTransform)->Position();
}

}  // namespace markers

COMPONENT(markers::AbstractListenMarker)
