#include "game/ui/widgets/SwitchButtons.h"

#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/utilities/Objects.h"
#include "game/ui/hints/HintStatusComponent.h"
#include "game/ui/support/UISupport.h"

namespace ui {
namespace {

using Activation = framework::ObjectActivationHelpers;

void ShowOneOf(const engine::Ref<engine::SceneObject>& enabled, engine::SceneObject* disabled, bool enable) {
    if (!enabled || !disabled) return;
    enabled->SetActive(enable);
    disabled->SetActive(!enable);
}

}  // namespace

void UICheckButton::SetCheckImage(bool isShow) { Activation::SetActive(_checkImage.Get(), isShow); }

void UISelectorButton::ShowSelect(bool show) { Activation::SetActive(_selecter.Get(), show); }
void UISelectorButton::Click() {
    UISimpleButton::Click();
    ShowSelect(false);
}

void UISimpleTogglableButton::Toggle(bool on) {
    if (!_activeSprite) _activeSprite = _defaultActiveSprite;
    if (_background) _background->SetSprite(on ? _activeSprite : _inactiveSprite);
    if (_text) _text->SetColor(on ? _activeTextColor : _inactiveTextColor);
    _isBlocked = !on;
}
void UISimpleTogglableButton::SetActiveSprite(const std::string& name) {
    _activeSprite = name.empty() ? _defaultActiveSprite : UISupport::GetSprite(GetWorld(), name);
}

void UISwitchButton::Set(bool enable) {
    SetBlocked(!enable);
    ShowOneOf(_enabled, _disabled.Get(), enable);
}
void UISwitchButton2::Set(bool enable) { ShowOneOf(_enabled, _disabled.Get(), enable); }
void UISwitchButton3::Set(bool enable) {
    UISwitchButton2::Set(enable);
    for (auto& graphic : _graphicsForDisable)
        if (graphic) graphic->SetAlpha(enable ? 1 : 0.5f);
}

void UISwitchButtonWithDisabledHint::Set(bool enable) {
    _isDisabled = !enable;
    ShowOneOf(_enabled, _disabled ? &_disabled->Object() : nullptr, enable);
}
void UISwitchButtonWithDisabledHint::Click() {
    if (!_isDisabled) return UISimpleButton::Click();
    if (_disabled) _disabled->ShowNow();
}

void UIRightPanelTabButton::Set(bool enable) {
    if (_enabled == enable) return;
    _enabled = enable;
    _icon->SetColor(enable ? _activeColor : _inactiveColor);
    _background->SetColor(enable ? _background->Color() - _alphaChange : _background->Color() + _alphaChange);
}
void UIRightPanelTabButton::TrySet(bool enable) {
    if (_background && _background->Object().ActiveInScene()) Set(enable);
}
void UIRightPanelTabButton::Enable(bool on) {
    if (_background) _background->Object().SetActive(on);
}

void UISimpleInteractableButton::SetSpriteActive() {
    if (auto* image = Get<engine::Image>()) image->SetSprite(mActiveSprite);
}
void UISimpleInteractableButton::SetSpriteDeactive() {
    if (auto* image = Get<engine::Image>()) image->SetSprite(mDeactiveSprite);
}

}  // namespace ui

COMPONENT(ui::UICheckButton)
COMPONENT(ui::UISelectorButton)
COMPONENT(ui::UISimpleTogglableButton)
COMPONENT(ui::UISwitchButton)
COMPONENT(ui::UISwitchButton2)
COMPONENT(ui::UISwitchButton3)
COMPONENT(ui::UISwitchButtonWithDisabledHint)
COMPONENT(ui::UIRightPanelTabButton)
COMPONENT(ui::UISimpleInteractableButton)
