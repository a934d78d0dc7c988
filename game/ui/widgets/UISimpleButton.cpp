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
    _uid = std::move(uid);
    _callbackWithUid = std::move(click);
}
void UISimpleButton::Listen(engine::Callback<int> click, int id) {
    _id = id;
    _callbackWithId = std::move(click);
}
void UISimpleButton::Listen(engine::Callback<> click, Press press) {
    _press = std::move(press);
    _callback = std::move(click);
}
void UISimpleButton::Listen(int index, IndexedPress press) {
    _callback = {};
    _index = index;
    _pressExtended = std::move(press);
}

void UISimpleButton::Unlisten() {
    _pressExtended = {};
    _callback = {};
    _callbackWithUid = {};
    _press = {};
    _callbackWithId = {};
}

void UISimpleButton::TellPress(bool pressed, engine::PointerEvent* event) {
    _press(pressed, event);
    _pressExtended(_index, pressed, event);
}

void UISimpleButton::OnPointerDown(engine::PointerEvent& event) {
    _finger = &event;
    TellPress(true, &event);
    if (_isMarker) return;
    if (!_transformDisabled) DoScale(_pressScale);
    if (!_isInteractableComponent) _mousePosition = GetWorld().Get<engine::Touches>().PointerPosition();
}

void UISimpleButton::OnPointerUp(engine::PointerEvent& event) {
    TellPress(false, nullptr);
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
    const bool clicks = _callback || _callbackWithUid || _callbackWithId;
    const bool isHand = _press || _pressExtended;  // what it does in the world is heard, not the button
    if (_isBlocked) {
        if (clicks || !isHand) sounds.Play("Refuse");
        return;
    }
    if (clicks && !isHand) sounds.Play("Click");
    // First, since the action may hide this very button.
    if (auto* element = _isInteractableComponent ? Get<IInteractableComponent>() : nullptr) element->Click();
    _callback();
    _callbackWithUid(_uid);
    _callbackWithId(_id);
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
