#include "game/ui/widgets/Scrolling.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/gui/Layouts.h"
#include "engine/gui/Rectangle.h"
#include "engine/gui/Slider.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "engine/time/Tween.h"

#include <cmath>

namespace ui {

void MyScrollRect::OnBeginDrag(engine::PointerEvent& event) {
    ScrollView::OnBeginDrag(event);
    _beginDrag();
}
void MyScrollRect::OnDrag(engine::PointerEvent& event) {
    ScrollView::OnDrag(event);
    _lastWay = event.Delta;
    _lastFrame = GetWorld().GetClock().Frame();
}
void MyScrollRect::OnEndDrag(engine::PointerEvent& event) {
    constexpr float Flick = 7, Sideways = 12;  // pixels in the last frame
    ScrollView::OnEndDrag(event);
    _endDrag();
    // Most fingers leave in the frame after their last movement.
    if (GetWorld().GetClock().Frame() - _lastFrame > 1 || std::abs(_lastWay.x) >= Sideways) return;
    if (_lastWay.y >= Flick) _upDrag();
    if (_lastWay.y <= -Flick) _downDrag();
}

void ScrollToObject::MoveToObject(int position) {
    _position = position;
    GetWorld().Get<engine::Routines>().Start(this, Move());
}

engine::Routine ScrollToObject::Move() {
    co_await engine::NextFrame();  // a grid just filled has its size then
    if (!_grid || !_rectView || !_rectContent || !_scrollbar) co_return;
    const engine::Vector2 cell = _grid->CellSize() + _grid->Spacing();
    const float linesInView = _rectView->Height() / cell.y, lines = _rectContent->Height() / cell.y;
    const float inLine = std::floor((_rectView->Width() + _grid->Spacing().x) / cell.x);
    if (!(lines > 0) || !(inLine > 0) || lines <= linesInView) co_return;  // all of it is in view
    const float row = engine::Round(float(_position) / inLine), share = row / lines, half = linesInView / (2 * lines);
    // Rows above the middle go further up, those below it further down.
    _scrollposition = 1 - engine::Clamp01(share + half * (share - 0.5f) * 2);
    _at = _scrollbar->Value();
    _move = true;
}

// Counts by itself: the bar answers a value that the list has room for, which may never equal the goal.
void ScrollToObject::Update() {
    if (!_move || !_scrollbar) return;
    _at = engine::MoveTowards(_at, _scrollposition, _speed * GetWorld().GetClock().Delta());
    _scrollbar->SetValue(_at);
    _move = _at != _scrollposition;
}

void ScrollToObject::SelectElement(int position) {
    if (_selected) _selected->SetColor(engine::Color::White());
    const auto children = _rectContent->Object().Children();
    _selected =
        position >= 1 && position <= int(children.size()) ? children[position - 1]->Get<engine::Image>() : nullptr;
    if (_selected) _selected->SetColor(_selectedColor);
}

void ScrollToObject::Lock(bool cond) {
    if (auto* view = _rectView ? _rectView->Get<engine::ScrollView>() : nullptr) view->SetEnabled(!cond);
    if (_scrollbar) _scrollbar->SetEnabled(!cond);
}

void ScrollToObject2::ListenBeginDrag(engine::Callback<> call) { _scrollRect->ListenBeginDrag(std::move(call)); }
void ScrollToObject2::ListenScrollUp(engine::Callback<> call) { _scrollRect->ListenDragUp(std::move(call)); }
void ScrollToObject2::ListenScrollDown(engine::Callback<> call) { _scrollRect->ListenDragDown(std::move(call)); }

void ScrollToObject2::ScrollTo(int index, bool pause) {
    if (!pause)
        ScrollTo(index);
    else if (Object().ActiveInScene())
        GetWorld().Get<engine::Routines>().Start(this, ScrollLater(index));
}
engine::Routine ScrollToObject2::ScrollLater(int index) {
    co_await engine::FrameEnd();
    ScrollTo(index);
}
void ScrollToObject2::ScrollTo(int index) {
    _newSelect = index;
    const auto markers = GetActiveChilds();
    if (index >= 0 && index < int(markers.size())) CenterOnItem(*markers[index]);
}

void ScrollToObject2::CenterOnItem(const engine::Rectangle& item) {
    if (!_scrollRect || !_scrollRect->Content()) return;
    engine::Rectangle& view = *_scrollRect->GetRectangle();
    if (!maskTransform)
        if (auto* mask = Object().GetBelow<engine::Mask>(engine::Inactive::Include))
            maskTransform = mask->GetRectangle();
    const engine::Rectangle& target = maskTransform ? *maskTransform : view;
    const engine::Vector3 from = view.PointToLocal(item.Center()), to = view.PointToLocal(target.Center());
    const engine::Vector2 room = _scrollRect->Content()->Size() - view.Size(), now = _scrollRect->Position();
    const bool clamp = _scrollRect->GetEdges() != engine::ScrollView::Edges::Free;
    auto aim = [&](float position, float way, float space) {
        const float aimed = space != 0 ? position - way / space : position;
        return clamp ? engine::Clamp01(aimed) : aimed;
    };
    auto& tweens = GetWorld().Get<engine::Tweens>();
    _scrolling.Kill();
    _scrollRect->SetVelocity({});
    if (_scrollRect->Horizontal()) {
        const float x =
            aim(now.x, to.x - from.x - (view.Width() - item.Width()) * 0.5f + view.AnchoredPosition().x, room.x);
        _scrolling = tweens.Number(_scrollRect.Get(), now.x, x, 0.25f,
                                   [this](float share) { _scrollRect->SetHorizontalPosition(share); });
    } else {
        _scrolling = tweens.Number(_scrollRect.Get(), now.y, aim(now.y, to.y - from.y, room.y), 0.25f,
                                   [this](float share) { _scrollRect->SetVerticalPosition(share); });
    }
    _scrolling.OnEnd(this, [this] { _onSelect(_newSelect - 2); });
}

std::vector<engine::Rectangle*> ScrollToObject2::GetActiveChilds() const {
    std::vector<engine::Rectangle*> markers;
    if (_objectsParent)
        for (engine::SceneObject* child : _objectsParent->Object().Children())
            if (child->Active() && child->Get<ISectionStart>()) markers.push_back(child->GetRectangle());
    return markers;
}

float ScrollToObject2::GetRubricSize(int rubric) const {
    constexpr float Marker = 30, Gap = 24;
    float size = Marker;
    int section = -1;
    for (engine::SceneObject* child : _objectsParent->Object().Children()) {
        if (!child->Active()) continue;
        const auto* cell = child->Get<ISectionCell>();
        if (child->Get<ISectionStart>())
            ++section;
        else if (section == rubric && cell && cell->MaxPlaces() > 0)
            size += (child->GetRectangle()->Width() + Gap) / float(cell->MaxPlaces());
    }
    return size;
}

int ScrollToObject2::GetTargetInLeftRight() const {
    const auto markers = GetActiveChilds();
    if (markers.empty() || !_scrollRect) return -1;
    const engine::Rectangle& view = *_scrollRect->GetRectangle();
    const float half = GetWorld().Get<engine::Interface>().Size().x / 2;
    auto place = [&](const engine::Rectangle* marker) { return view.PointToLocal(marker->Center()).x; };
    // At its end the last section is the one, though it may never reach the edge.
    if (place(markers.back()) < half && _scrollRect->Position().x > 0.999f) return int(markers.size()) - 1;
    for (int i = 0; i < int(markers.size()); ++i)
        if (place(markers[i]) > -half - GetRubricSize(i) + 60) return i;
    return -1;
}

void ScrollToObject2::Update() {
    constexpr double Period = 0.25;
    const double now = GetWorld().GetClock().Game();
    if (now - _lastTime < Period) return;
    _lastTime = now;
    const int section = GetTargetInLeftRight();
    if (section != -1 && std::exchange(_lastCenter, section) != section) _onEndDrag(section);
}

}  // namespace ui

COMPONENT(ui::MyScrollRect)
COMPONENT(ui::ScrollToObject)
COMPONENT(ui::ScrollToObject2)
