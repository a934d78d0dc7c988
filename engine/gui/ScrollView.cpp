/*
 * Moves a content rectangle within its view by drag, wheel, scroll bars or code, and lets it glide
 * and spring back by itself. Pointer events move the content at once during a drag, while the
 * wheel only adds to a store that LateUpdate spends over several frames. LateUpdate also turns the
 * drag into a speed, handles the edges, updates the bars and fires Scrolled. Measure brings view
 * and content into one space, and Beyond and Position reckon from that. Bars both steer and
 * follow, so a flag keeps their echo from moving the content.
 */
#include "engine/gui/ScrollView.h"

#include "engine/gui/Interface.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Slider.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/References.h"
#include "engine/time/Clock.h"

#include <cmath>

namespace engine {
namespace {

constexpr float WheelStep = 60;  // units a line
constexpr float WheelSeconds = 0.06f;
constexpr float Slowing = 0.135f;  // the share of its speed that content keeps over a second
constexpr float SpringSeconds = 0.1f;

}  // namespace

void ScrollView::SetContent(Rectangle* content) { _content = content; }

ScrollView::Room ScrollView::Measure() const {
    const Rectangle& view = *GetRectangle();
    const Rect content = _content->LocalRect();
    const Vector2 low = view.PointFrom(*_content, content.Min()), high = view.PointFrom(*_content, content.Max());
    return {view.LocalRect(), {low.x, low.y, high.x - low.x, high.y - low.y}};
}

Vector2 ScrollView::Position() const {
    if (!_content || !GetRectangle()) return {};
    const Room room = Measure();
    // With a view 300 high and content 1000 high, 700 is hidden. At the top all 700 have passed
    // below the view, which gives 1; at the bottom none, which gives 0. Content pulled over an
    // edge reads below 0 or above 1.
    const Vector2 hidden = room.Hidden(), passed = room.view.Min() - room.content.Min();
    return {hidden.x > 0.01f ? passed.x / hidden.x : 0, hidden.y > 0.01f ? passed.y / hidden.y : 0};
}

void ScrollView::SetPosition(Vector2 share) {
    _isByHand = false;
    if (!_content || !GetRectangle()) return;
    // Going from 1 to 0.5 with 700 hidden moves the content up by 350. This does not pass through
    // Shift, so it also works along a direction that is switched off for the hand.
    const Vector2 hidden = Measure().Hidden(), way = Position() - share;
    const Vector2 by{hidden.x > 0.01f ? way.x * hidden.x : 0, hidden.y > 0.01f ? way.y * hidden.y : 0};
    if (std::abs(by.x) > 1e-3f || std::abs(by.y) > 1e-3f)
        _content->SetAnchoredPosition(_content->AnchoredPosition() + by);
}

void ScrollView::Shift(Vector2 by) {
    by = {_horizontal ? by.x : 0, _vertical ? by.y : 0};
    if (by != Vector2{}) _content->SetAnchoredPosition(_content->AnchoredPosition() + by);
}

// Content that fits belongs to the upper left corner.
Vector2 ScrollView::Beyond(const Room& room) const {
    // A positive low is a gap at the left or bottom, a negative high one at the right or top.
    // Shifting by the negated result closes it: a gap of 20 at the bottom gives 20, so the content
    // moves down 20.
    const Vector2 low = room.content.Min() - room.view.Min(), high = room.content.Max() - room.view.Max();
    const Vector2 hidden = room.Hidden();
    return {low.x > 0 || hidden.x <= 0 ? low.x : std::min(0.f, high.x),
            high.y < 0 || hidden.y <= 0 ? high.y : std::max(0.f, low.y)};
}

// --- Under a finger ---

Vector2 ScrollView::ToLocal(Vector2 pixel) const {
    return GetRectangle()->PointToLocal(GetWorld().Get<Interface>().FromScreen(pixel)).xy();
}

void ScrollView::OnPotentialDrag(PointerEvent&) { _velocity = _rolls = {}; }

void ScrollView::OnBeginDrag(PointerEvent& event) {
    if (!_content || _finger) return;
    _isByHand = true;
    _finger = &event;
    _grip = ToLocal(event.PressPosition);  // the content sticks to the finger
    _from = _content->AnchoredPosition();
}

void ScrollView::OnDrag(PointerEvent& event) {
    if (!_content || _finger != &event) return;
    // Reckoned from the start of the drag, not from the last event, so that the yielding below
    // does not add up from one event to the next.
    Shift(_from + ToLocal(event.Position) - _grip - _content->AnchoredPosition());
    if (_edges == Edges::Free) return;
    const Room room = Measure();
    const Vector2 beyond = Beyond(room);
    if (_edges == Edges::Clamped) return Shift(-beyond);
    // The further it is pulled off its edge, the less it gives.
    auto yields = [](float way, float size) { return way == 0 ? 0 : way / (1 + std::abs(way) * 0.55f / size) - way; };
    // In a view 300 high, a pull of 100 over the edge becomes 100 / (1 + 55 / 300), about 84.5, so
    // the content goes back by 15.5.
    Shift({yields(beyond.x, room.view.width), yields(beyond.y, room.view.height)});
}

void ScrollView::OnEndDrag(PointerEvent& event) {
    if (_finger == &event) _finger = nullptr;
}

void ScrollView::OnScroll(PointerEvent& event) {
    if (!_content || _finger) return;
    _isByHand = true;
    const Vector2 lines =
        _vertical ? Vector2{-event.Wheel.x, event.Wheel.y} : Vector2{event.Wheel.y - event.Wheel.x, 0};
    // Only stored here, so quick turns add up. A Wheel.y of 1 in a vertical view gives -60, which
    // moves the content down; a view without vertical movement uses it sideways.
    _rolls += Vector2{lines.x, -lines.y} * WheelStep;
}

// --- By itself ---

void ScrollView::Start() {
    GetWorld().Get<Interface>().Arranged.Listen(this, &ScrollView::Settle);
    // A bar that only follows would hold back content that springs over its edge.
    auto listen = [this](ScrollBar* bar, void (ScrollView::*set)(float)) {
        if (!bar) return;
        bar->Changed.Listen(this, [this, set](float value) {
            if (_leads) return;
            (this->*set)(value);
            // Has to follow the call, because SetPosition clears the flag.
            _isByHand = true;
        });
    };
    listen(_horizontalBar.Get(), &ScrollView::SetHorizontalPosition);
    listen(_verticalBar.Get(), &ScrollView::SetVerticalPosition);
}

void ScrollView::OnDisable() {
    // A finger kept here would make OnBeginDrag refuse the next one.
    _finger = nullptr;
    _velocity = _rolls = {};
}

// A list that was refilled with less stands where it belongs at once.
void ScrollView::Settle() {
    if (!Running() || !_content || !GetRectangle()) return;
    // Without this check each arrangement would cut short content that is springing back.
    if (_size == _content->Size()) return;
    _size = _content->Size();
    if (!_finger && _edges != Edges::Free) Shift(-Beyond(Measure()));
    ShowBars();
}

void ScrollView::ShowBars() {
    const Vector2 position = Position();
    const Room room = Measure();
    auto follow = [](const Ref<ScrollBar>& bar, float value, float view, float content) {
        if (!bar) return;
        bar->Object().SetActive(content > view + 1);
        bar->SetShownShare(content > view ? view / content : 1);
        bar->SetValue(value);
    };
    // SetValue fires Changed, and the listener from Start must not take that for a hand on the
    // bar.
    _leads = true;
    follow(_horizontalBar, position.x, room.view.width, room.content.width);
    follow(_verticalBar, position.y, room.view.height, room.content.height);
    _leads = false;
}

void ScrollView::LateUpdate() {
    if (!_content || !GetRectangle()) return;
    const float seconds = GetWorld().GetClock().RealDelta();
    const Vector2 now = _content->AnchoredPosition();
    if (_finger && seconds > 0) {
        // Blended over several frames, so that the speed at release does not hang on the last one
        // alone.
        _velocity = Lerp(_velocity, (now - _before) / seconds, seconds * 10);
    } else if (!_finger) {
        if (_rolls != Vector2{}) {
            // At 60 frames a second about 24% of the rest goes in each frame; the last half unit
            // goes at once, so that the movement ends.
            const Vector2 by = _rolls.Length() < 0.5f ? _rolls : _rolls * (1 - std::exp(-seconds / WheelSeconds));
            _rolls = _rolls - by;
            Shift(by);
            if (_edges != Edges::Free) Shift(-Beyond(Measure()));
        }
        const Vector2 beyond = _edges == Edges::Free ? Vector2{} : Beyond(Measure());
        auto glide = [&](float& speed, float off) {
            // A springy edge takes the speed away and closes the gap by a share of what is left,
            // whatever the frame rate.
            if (off != 0 && _edges == Edges::Springy) {
                speed = 0;
                return std::abs(off) < 0.5f ? -off : -off * (1 - std::exp(-seconds / SpringSeconds));
            }
            // A power of the time makes the slowing independent of the frame rate: 1000 units a
            // second become 135 after one second.
            speed *= std::pow(Slowing, seconds);
            if (std::abs(speed) < 1) speed = 0;
            return speed * seconds;
        };
        Shift({glide(_velocity.x, beyond.x), glide(_velocity.y, beyond.y)});
        if (_edges == Edges::Clamped) Shift(-Beyond(Measure()));
    }
    // Taken after the movement above, so that the next difference holds only what came since.
    _before = _content->AnchoredPosition();

    ShowBars();
    const Vector2 position = Position();
    if (_shown == position) return;
    // Empty at first, so the first frame with content fires as well.
    _shown = position;
    Scrolled.Fire(position);
}

void ScrollView::Describe(Fields& fields) {
    fields.Field("Content", _content);
    fields.Field("Horizontal", _horizontal);
    fields.Field("Vertical", _vertical);
    fields.Field("Edges", _edges);
    fields.Field("HorizontalBar", _horizontalBar);
    fields.Field("VerticalBar", _verticalBar);
}

}  // namespace engine

COMPONENT(engine::ScrollView)
