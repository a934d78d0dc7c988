#include "game/items/viewer/Item3dController.h"

#include "engine/render/Camera.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Tween.h"

namespace items {

void Item3dView::SetAngle(float angle) {
    const engine::Vector3 angles = _itemPivot->EulerAngles();
    _itemPivot->SetEulerAngles({angles.x, _rotationScale * angle, angles.z});
}
void Items3dView::SetTexture(std::shared_ptr<engine::Texture> texture) { _camera->SetTarget(std::move(texture)); }

void Item3dController::Initialize() {
    _currIdxShift = 1;
    _lastIdxShift = static_cast<int>(_item3dViews.Items().size()) - 1;
    _item3dViews.Container().MoveInWorld({WayToMiddle(), 0, 0});
    _renderTexture = engine::Texture::Target(1920, 1080);
    _item3dViews.SetTexture(_renderTexture);
}
void Item3dController::Dispose() { _renderTexture = nullptr; }

Item3dView& Item3dController::At(int shift) const {
    const int count = static_cast<int>(_item3dViews.Items().size());
    return *_item3dViews.Items()[static_cast<std::size_t>((shift % count + count) % count)];
}
float Item3dController::WayToMiddle() const {
    return _item3dViews.GetTransform().Position().x - CurrItem().GetTransform().Position().x;
}

void Item3dController::Step(int by, float switchTime, OnSwitched completed) {
    if (_isMove) return;
    _isMove = true;
    _currIdxShift += by;
    // The item that leaves the row at one end comes back at the other.
    const engine::Vector3 end = At(by > 0 ? _lastIdxShift : _firstIdxShift).GetTransform().Position();
    engine::Transform& row = _item3dViews.Container();
    _item3dViews.GetWorld()
        .Get<engine::Tweens>()
        .MoveLocal(row, engine::Axis::X, row.LocalPosition().x + WayToMiddle(), switchTime)
        .OnEnd(this, [this, by, end, completed] {
            At(by > 0 ? _firstIdxShift : _lastIdxShift).GetTransform().SetPosition(end);
            _angle = 0;
            At(_currIdxShift - by).SetAngle(0);
            _firstIdxShift += by, _lastIdxShift += by;
            _isMove = false;
            completed(CurrItem());
        });
}
void Item3dController::Rotate(float delta) {
    _angle -= delta;
    CurrItem().SetAngle(_angle);
}

}  // namespace items

COMPONENT(items::Item3dView)
COMPONENT(items::Items3dView)
SERVICE(items::Item3dController)
