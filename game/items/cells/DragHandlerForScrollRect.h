#pragma once
#include "engine/gui/PointerEvents.h"

namespace items {

class AbstractDragCell;

// On a cell in a scrolled list: a finger drags what lies there; from an empty cell it scrolls the list.
class DragHandlerForScrollRect final : public engine::Component,
                                       public engine::IPointerDown,
                                       public engine::IPointerUp,
                                       public engine::IPotentialDrag,
                                       public engine::IDragBegin,
                                       public engine::IDragMove,
                                       public engine::IDragEnd {
public:
    void Listen(engine::Callback<> onClick) { _onClick = std::move(onClick); }  // a tap that moved nothing
    void Unlisten() { _onClick = {}; }
    static bool CanDragThrough(const AbstractDragCell* cell);

    void OnPointerDown(engine::PointerEvent&) override { _needClick = true; }
    void OnPointerUp(engine::PointerEvent&) override;
    void OnPotentialDrag(engine::PointerEvent& event) override;
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;

private:
    engine::Callback<> _onClick;
    bool _needClick = false, _scrolls = false;
};

}  // namespace items
