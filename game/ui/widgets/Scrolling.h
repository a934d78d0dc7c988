#pragma once
// Bring an element of a scrolled list into view.

#include "engine/gui/ScrollView.h"
#include "engine/time/Routine.h"
#include "engine/time/Tween.h"

#include <vector>

namespace engine {
class GridLayout;
class Image;
class Rectangle;
class ScrollBar;
}  // namespace engine

namespace ui {

// A scrolled list that tells when a drag begins and ends, and whether it was a quick one up or down.
class MyScrollRect final : public engine::ScrollView {
public:
    FIELDS_AFTER(engine::ScrollView)
    void ListenBeginDrag(engine::Callback<> call) { _beginDrag = std::move(call); }
    void ListenEndDrag(engine::Callback<> call) { _endDrag = std::move(call); }
    void ListenDragUp(engine::Callback<> call) { _upDrag = std::move(call); }
    void ListenDragDown(engine::Callback<> call) { _downDrag = std::move(call); }
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;

private:
    engine::Callback<> _beginDrag, _endDrag, _upDrag, _downDrag;
    engine::Vector2 _lastWay;
    std::int32_t _lastFrame = 0;
};

// For grids with a scroll bar: the row of an element ends within the view, not at its edge.
class ScrollToObject final : public engine::Component {
public:
    FIELDS(_speed, _scrollbar, _rectView, _rectContent, _grid, _selectedColor)
    void MoveToObject(int position);
    void SelectElement(int position);  // counted from 1
    void Lock(bool cond);

private:
    void Update() override;
    engine::Routine Move();
    float _speed = 2;  // of the scroll bar's way, in a second
    engine::Ref<engine::ScrollBar> _scrollbar;
    engine::Ref<engine::Rectangle> _rectView, _rectContent;
    engine::Ref<engine::GridLayout> _grid;
    engine::Ref<engine::Image> _selected;
    engine::Color _selectedColor{0, 0, 1, 1};
    int _position = 0;
    float _scrollposition = 0, _at = 0;
    bool _move = false;
};

// Lies on the first cell of each section in a long list.
struct ISectionStart {
    virtual ~ISectionStart() = default;
};
// Lies on the other cells of a section.
struct ISectionCell {
    virtual ~ISectionCell() = default;
    virtual int MaxPlaces() const = 0;  // so many of them share a column; 0: it takes no width
};

// For a list in sections, which scrolls to the beginning of one and tells which is at its left edge.
class ScrollToObject2 final : public engine::Component {
public:
    FIELDS(_objectsParent, _scrollRect, maskTransform)
    void ScrollTo(int index, bool pause);
    void ScrollTo(int index);
    void ListenSelect(engine::Callback<int> onSelect) { _onSelect = std::move(onSelect); }
    void ListenEndDrag(engine::Callback<int> onEndDrag) { _onEndDrag = std::move(onEndDrag); }
    void ListenBeginDrag(engine::Callback<> call);
    void ListenScrollUp(engine::Callback<> call);
    void ListenScrollDown(engine::Callback<> call);
    std::vector<engine::Rectangle*> GetActiveChilds() const;  // of each section the first cell
    float GetRubricSize(int rubric) const;
    int GetTargetInLeftRight() const;  // -1 without sections

private:
    void Update() override;
    void CenterOnItem(const engine::Rectangle& item);
    engine::Routine ScrollLater(int index);
    engine::Ref<engine::Rectangle> _objectsParent;
    engine::Ref<MyScrollRect> _scrollRect;
    engine::Ref<engine::Rectangle> maskTransform;
    engine::Callback<int> _onSelect, _onEndDrag;
    engine::Tween _scrolling;
    int _newSelect = 0, _lastCenter = -1;
    double _lastTime = 0;
};

}  // namespace ui
