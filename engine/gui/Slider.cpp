/*
 * Turns a pointer's place into a value and draws that value by setting anchors, for a slider and
 * for a scroll bar. A press works out the grip, the distance between pointer and handle, and
 * passes on to OnDrag, which leads to SetValue; this limits the value, draws it through Show and
 * fires Changed. Places are shares of the rectangle in which the handle moves, so the size on
 * screen does not matter.
 */
#include "engine/gui/Slider.h"

#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"

namespace engine {
namespace {

// Where a pointer stands on an element: (0, 0) is its lower left corner, (1, 1) its upper right one.
Vector2 ShareAt(const Rectangle& on, const PointerEvent& event) {
    // Not limited to 0 and 1: outside the element it goes beyond them, which the test for a held
    // handle relies on.
    const Rect rect = on.LocalRect();
    const Vector2 point = on.PointToLocal(on.GetWorld().Get<Interface>().FromScreen(event.Position)).xy();
    return {(point.x - rect.x) / std::max(1e-3f, rect.width), (point.y - rect.y) / std::max(1e-3f, rect.height)};
}

// The same along what the handle moves on.
Vector2 ShareAlong(const Component& of, const Ref<Rectangle>& handle, const PointerEvent& event) {
    const Rectangle* room = handle ? handle->ParentRectangle() : nullptr;
    if (!room) room = of.GetRectangle();
    return room ? ShareAt(*room, event) : Vector2{};
}

// Between two shares of its parent, along one side.
void Span(Rectangle* rectangle, bool upwards, float from, float to) {
    if (!rectangle) return;
    const Vector2 low = rectangle->AnchorMin(), high = rectangle->AnchorMax();
    // Only the anchors along one side change; the size delta and the other side stay.
    rectangle->SetAnchors(upwards ? Vector2{low.x, from} : Vector2{from, low.y},
                          upwards ? Vector2{high.x, to} : Vector2{to, high.y});
}

}  // namespace

void Slider::SetValue(float value) {
    // std::clamp needs its bounds in order, hence the max: with Least above Most the value becomes
    // Least.
    value = std::clamp(_whole ? std::nearbyint(value) : value, _least, std::max(_least, _most));
    // NaN gets through the clamp and is dropped here.
    if (value == _value || value != value) return;
    _value = value;
    Show();
    // True already means a listener of Changed has called back: the new value is kept and shown,
    // but not fired again.
    if (std::exchange(_telling, true)) return;
    Changed.Fire(_value);
    _telling = false;
}

void Slider::SetRange(float least, float most) {
    if (least == _least && most == _most) return;
    _least = least, _most = most;
    SetValue(_value);
    // SetValue stops early when the value still fits, yet its share differs: 5 is half of 0 to 10
    // but a quarter of 0 to 20.
    Show();
}

float Slider::PlaceOf(const PointerEvent& event) const {
    const Vector2 at = ShareAlong(*this, _handle ? _handle : _bar, event);
    return _upwards ? at.y : at.x;
}

// A press on the handle takes hold where it is, any other brings the handle there.
void Slider::OnPointerDown(PointerEvent& event) {
    const bool held = _handle && Rect{0, 0, 1, 1}.Contains(ShareAt(*_handle, event));
    // Pressed at 0.43 with the handle at 0.4, the grip is 0.03, and OnDrag arrives at 0.4 again,
    // so nothing jumps.
    _grip = held ? PlaceOf(event) - Share() : 0;
    OnDrag(event);
}

void Slider::OnDrag(PointerEvent& event) { SetValue(_least + (_most - _least) * Clamp01(PlaceOf(event) - _grip)); }

void Slider::Show() {
    Span(_bar.Get(), _upwards, 0, Share());
    // Equal anchors move the handle without stretching it.
    Span(_handle.Get(), _upwards, Share(), Share());
}

void Slider::Describe(Fields& fields) {
    fields.Field("Least", _least);
    fields.Field("Most", _most);
    fields.Field("Value", _value);
    fields.Field("Whole", _whole);
    fields.Field("Upwards", _upwards);
    fields.Field("OnlyShows", _onlyShows);
    fields.Field("Bar", _bar);
    fields.Field("Handle", _handle);
}

void ScrollBar::SetValue(float value) {
    value = Clamp01(value);
    if (value == _value) return;
    _value = value;
    Show();
    if (std::exchange(_telling, true)) return;
    Changed.Fire(_value);
    _telling = false;
}

void ScrollBar::SetShownShare(float share) {
    // Keeps a handle to grasp for very long content: a share of 0.01 is drawn as 0.05.
    share = std::clamp(share, 0.05f, 1.f);
    if (share == _shown) return;
    _shown = share;
    Show();
}

float ScrollBar::PlaceOf(const PointerEvent& event) const {
    const Vector2 at = ShareAlong(*this, _handle, event);
    return _sideways ? at.x : at.y;
}

// A press beside the handle brings its middle there; a press on it takes hold where it is.
void ScrollBar::OnPointerDown(PointerEvent& event) {
    _grip = PlaceOf(event) - _value * (1 - _shown);
    // With 0.25 shown and a value of 0.5 the handle spans 0.375 to 0.625. A press at 0.5 grips at
    // 0.125 and changes nothing; one at 0.9 falls outside and grips the middle.
    if (_grip < 0 || _grip > _shown) _grip = _shown / 2;
    OnDrag(event);
}

void ScrollBar::OnDrag(PointerEvent& event) {
    // A full handle has no way to go, and the division would be by zero.
    if (_shown < 1) SetValue((PlaceOf(event) - _grip) / (1 - _shown));
}

void ScrollBar::Show() {
    const float from = _value * (1 - _shown);
    Span(_handle.Get(), !_sideways, from, from + _shown);
}

void ScrollBar::Describe(Fields& fields) {
    fields.Field("Sideways", _sideways);
    fields.Field("Handle", _handle);
}

}  // namespace engine

COMPONENT(engine::Slider)
COMPONENT(engine::ScrollBar)
