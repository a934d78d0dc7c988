#pragma once
// Layers over a window's controls, which hand on what is done to them.

#include "engine/gui/PointerEvents.h"

namespace engine {
class ScrollView;
}
namespace ui {
class UIHudInterface;
}

namespace player {

// Hands presses on to every button that lies below.
class TransparentButtonClick final : public engine::Component,
                                     public engine::IPointerDown,
                                     public engine::IPointerUp,
                                     public engine::IPointerClick {
public:
    void Inject(ui::UIHudInterface* hud) { _hud = hud; }
    void OnPointerDown(engine::PointerEvent& event) override;
    void OnPointerUp(engine::PointerEvent& event) override;
    void OnPointerClick(engine::PointerEvent& event) override;

private:
    ui::UIHudInterface* _hud = nullptr;
};

// Hands drags on to the list that lies below.
class TransparentItemScroll final : public engine::Component,
                                    public engine::IDragBegin,
                                    public engine::IDragMove,
                                    public engine::IDragEnd {
public:
    void Inject(ui::UIHudInterface* hud) { _hud = hud; }
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;

private:
    ui::UIHudInterface* _hud = nullptr;
    engine::Ref<engine::ScrollView> _itemsScrollRect;  // that is being dragged
};

}  // namespace player
