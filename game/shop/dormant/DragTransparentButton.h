#pragma once
#include "engine/gui/PointerEvents.h"

namespace shop {

// Lies over other controls and hands each touch on to them.
class DragTransparentButton final : public engine::Component,
                                    public engine::IPointerDown,
                                    public engine::IPointerUp,
                                    public engine::IPointerClick,
                                    public engine::IDragBegin,
                                    public engine::IDragMove,
                                    public engine::IDragEnd,
                                    public engine::IPointerScroll {
public:
    void OnPointerDown(engine::PointerEvent& event) override { HandOn<engine::IPointerDown>(event); }
    void OnPointerUp(engine::PointerEvent& event) override { HandOn<engine::IPointerUp>(event); }
    void OnPointerClick(engine::PointerEvent& event) override { HandOn<engine::IPointerClick>(event); }
    void OnBeginDrag(engine::PointerEvent& event) override { HandOn<engine::IDragBegin>(event); }
    void OnDrag(engine::PointerEvent& event) override { HandOn<engine::IDragMove>(event); }
    void OnEndDrag(engine::PointerEvent& event) override { HandOn<engine::IDragEnd>(event); }
    void OnScroll(engine::PointerEvent& event) override { HandOn<engine::IPointerScroll>(event); }

private:
    template <class Kind>
    void HandOn(engine::PointerEvent& event);
};

}  // namespace shop
