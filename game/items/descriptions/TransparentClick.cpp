#include "game/items/descriptions/TransparentClick.h"

#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/items/descriptions/DescriptionsClicker.h"
#include "game/ui/highlight/IInteractableComponent.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowLayers.h"

namespace items {

void TransparentClick::Listen(engine::Callback<> onClick, engine::Callback<> onBeginDrag) {
    _onClick = std::move(onClick), _onBeginDrag = std::move(onBeginDrag);
    Catch(true);
}
void TransparentClick::Catch(bool on) {
    if (auto* image = Get<engine::Image>()) image->SetCatchesTouches(on);
}
void TransparentClick::Click() {
    Catch(false);
    _onClick();
}

// The topmost element there, but for this one.
engine::SceneObject* TransparentClick::Below(engine::Vector2 pixel) const {
    if (!_hud) return nullptr;
    for (engine::SceneObject* hit : _hud->GraphicRaycaster().Hits(pixel))
        if (hit != &Object()) return hit;
    return nullptr;
}

void TransparentClick::OnPointerClick(engine::PointerEvent& event) {
    if (_finger) return;
    Click();
    for (engine::SceneObject* object = Below(event.Position); object; object = object->Parent()) {
        auto* button = object->Get<ui::UISimpleButton>();
        if (button && engine::TakerOf(*button) && !object->Get<DescriptionsClicker>()) {
            if (auto* guided = object->Get<ui::IInteractableComponent>()) guided->Click();
            return button->ForcedClick();
        }
        bool taken = engine::Pass<engine::IPointerDown>(event, *object);
        taken |= engine::Pass<engine::IPointerUp>(event, *object);
        taken |= engine::Pass<engine::IPointerClick>(event, *object);
        if (taken) return;
    }
}

void TransparentClick::OnBeginDrag(engine::PointerEvent& event) {
    if (_finger) return;
    Catch(false);  // the finger is over what lies below
    _onBeginDrag();
    _finger = &event;
    for (engine::SceneObject* object = Below(event.PressPosition); object; object = object->Parent()) {
        if (object->GetAll<engine::IDragBegin>().empty() && object->GetAll<engine::IDragMove>().empty()) continue;
        _currentDrag = object;
        engine::Pass<engine::IPointerDown>(event, *object);
        engine::Pass<engine::IPotentialDrag>(event, *object);
        engine::Pass<engine::IDragBegin>(event, *object);
        return;
    }
}
void TransparentClick::OnDrag(engine::PointerEvent& event) {
    if (_finger == &event && _currentDrag) engine::Pass<engine::IDragMove>(event, *_currentDrag);
}
void TransparentClick::OnEndDrag(engine::PointerEvent& event) {
    if (_finger != &event) return;
    const auto button = [this](engine::Vector2 pixel) {
        const engine::SceneObject* below = Below(pixel);
        return below ? below->GetAbove<ui::UISimpleButton>() : nullptr;
    };
    const auto* pressed = _currentDrag ? nullptr : button(event.PressPosition);
    const bool isPress = pressed && pressed == button(event.Position);  // his thumb has slid a little
    EndDrag(Below(event.Position));
    isPress ? OnPointerClick(event) : Click();
}
void TransparentClick::OnDisable() { EndDrag(nullptr); }  // the back key has closed the popup
void TransparentClick::EndDrag(engine::SceneObject* over) {
    const engine::Ref<engine::PointerEvent> finger = std::exchange(_finger, {});
    const engine::Ref<engine::SceneObject> dragged = std::exchange(_currentDrag, {});
    if (!finger) return;
    finger->Entered = over;
    if (dragged) engine::Pass<engine::IPointerUp>(*finger, *dragged);
    if (dragged) engine::Pass<engine::IDragEnd>(*finger, *dragged);
}

void TransparentClick::OnScroll(engine::PointerEvent& event) {
    Click();
    for (engine::SceneObject* object = Below(event.Position); object; object = object->Parent())
        if (engine::Pass<engine::IPointerScroll>(event, *object)) return;
}

}  // namespace items

COMPONENT(items::TransparentClick)
