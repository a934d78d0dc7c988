#pragma once
#include "engine/gui/PointerEvents.h"

namespace ui {
class UIHudInterface;
}

namespace items {

// Lies behind an open popup, over all the rest: the next tap or drag closes the popup and is meant for what lies below.
class TransparentClick final : public engine::Component,
                               public engine::IPointerClick,
                               public engine::IDragBegin,
                               public engine::IDragMove,
                               public engine::IDragEnd,
                               public engine::IPointerScroll,
                               public engine::IHandsOn {
public:
    void Inject(ui::UIHudInterface* hud) { _hud = hud; }
    void Listen(engine::Callback<> onClick, engine::Callback<> onBeginDrag);
    void Unlisten() { _onClick = {}; }
    void Click();

    void OnPointerClick(engine::PointerEvent& event) override;
    void OnBeginDrag(engine::PointerEvent& event) override;
    void OnDrag(engine::PointerEvent& event) override;
    void OnEndDrag(engine::PointerEvent& event) override;
    void OnScroll(engine::PointerEvent& event) override;
    engine::SceneObject* Below(engine::Vector2 pixel) const override;

private:
    void OnDisable() override;
    void Catch(bool on);
    void EndDrag(engine::SceneObject* over);

    ui::UIHudInterface* _hud = nullptr;
    engine::Callback<> _onClick, _onBeginDrag;
    engine::Ref<engine::PointerEvent> _finger;  // that drags; others are ignored
    engine::Ref<engine::SceneObject> _currentDrag;
};

}  // namespace items
