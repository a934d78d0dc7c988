#include "game/ui/widgets/UISimpleButton.h"

#include "engine/gui/Image.h"
#include "engine/gui/Interface.h"
#include "engine/input/Touches.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/ui/highlight/IInteractableComponent.h"
#include "game/ui/sounds/InterfaceSounds.h"

namespace ui {
namespace {

constexpr float BlockedAlpha = 0.4f;

}  // namespace

void UISimpleButton::Awake() {
    _isMarker = Get<IMarkerPanel>() != nullptr;
    _isInteractableComponent = Get<IInteractableComponent>() != nullptr;
    if (!_transformForScale) _transformForScale = &GetTransform();
}

// It hears nothing of a finger that leaves later.
void UISimpleButton::OnDisable() {
    if (_isShrunk && !Object().Leaving()) DoScale(1);
}

void UISimpleButton::Listen(engine::Callback<const std::string&> click, std::string uid) {
    _click = {this, [click = std::move(click), uid = std::move(uid)] { click(uid); }};
}
void UISimpleButton::Listen(engine::Callback<int> click, int id) {
    _click = {this, [click = std::move(click), id] { click(id); }};
}
void UISimpleButton::Listen(engine::Callback<> click, Press press) {
    _click = std::move(click);
    _press = std::move(press);
}
void UISimpleButton::Listen(int index, IndexedPress press) {
    _click = {};
    _press = {this,
              [index, press = std::move(press)](bool on, engine::PointerEvent* event) { press(index, on, event); }};
}

void UISimpleButton::OnPointerDown(engine::PointerEvent& event) {
    _finger = &event;
    _press(true, &event);
    if (_isMarker) return;
    if (!_transformDisabled) DoScale(_pressScale);
    if (!_isInteractableComponent) _mousePosition = GetWorld().Get<engine::Touches>().PointerPosition();
}

void UISimpleButton::OnPointerUp(engine::PointerEvent& event) {
    _press(false, nullptr);
    if (_isMarker) return;
    if (!_transformDisabled) DoScale(1);
    if (_isInteractableComponent) return;
    const engine::Vector2 now = GetWorld().Get<engine::Touches>().PointerPosition();
    // On a small picture fewer pixels are as far: else who draws a list there would press its buttons.
    const float scale = GetWorld().Get<engine::Interface>().ScaleFactor();
    if (_finger == &event && engine::Distance(now, _mousePosition) < _presThresholdDistance * scale) Click();
}

void UISimpleButton::OnPointerClick(engine::PointerEvent& event) {
    if (_finger == &event && (_isMarker || _isInteractableComponent)) Click();
}

void UISimpleButton::Click() {
    auto& sounds = GetWorld().Get<InterfaceSounds>();
    if (_isBlocked) {
        if (_click || !_press) sounds.Play("Refuse");
        return;
    }
    if (_click && !_press) sounds.Play("Click");  // what a hand does in the world is heard, not the button
    // First, since the action may hide this very button.
    if (auto* element = _isInteractableComponent ? Get<IInteractableComponent>() : nullptr) element->Click();
    _click();
}

void UISimpleButton::SetBlocked(bool state) {
    _isBlocked = state;
    if (_images.empty())
        for (auto* image : Object().GetAllBelow<engine::Image>(engine::Inactive::Include)) _images.emplace_back(image);
    for (auto& image : _images)
        if (image && image->Sprite()) image->SetAlpha(state ? BlockedAlpha : 1);
}

void UISimpleButton::DoScale(float scale) {
    _isShrunk = scale != 1;
    if (_transformForScale) GetWorld().Get<engine::Tweens>().Scale(*_transformForScale, scale, _pressTime);
}

void UISimpleButton::DoYoYoScale(float scale, float loopTime) {
    if (!_transformForScale || std::exchange(_isYoYoScale, true)) return;
    GetWorld()
        .Get<engine::Tweens>()
        .Scale(*_transformForScale, scale, loopTime)
        .SetLoops(2, engine::Loop::ToAndFro)
        .OnEnd(this, [this] { _isYoYoScale = false; });
}

}  // namespace ui

COMPONENT(ui::UISimpleButton)
