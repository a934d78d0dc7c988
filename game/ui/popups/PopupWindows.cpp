#include "game/ui/popups/PopupWindows.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace ui {

void UIPopupWindow1Button::ToControl() { GetTransform().SetLastSibling(); }

void UIPopupWindow1Button::Listen(engine::Callback<> onClose, engine::Callback<> onOk) {
    if (_close) {
        _close->Listen(onClose);
        ListenClose(std::move(onClose));
    }
    if (_ok) _ok->Listen(std::move(onOk));
}
void UIPopupWindow1Button::Unlisten() {
    if (_close) _close->Unlisten();
    if (_ok) _ok->Unlisten();
}
void UIPopupWindow1Button::Show() {
    Object().SetActive(true);
    if (auto* animator = Get<engine::Animator>()) animator->Fire("Show");
}
void UIPopupWindow1Button::SetHeader(const std::string& text) { _header->SetText(text); }
void UIPopupWindow1Button::SetDescription(const std::string& text) { _description->SetText(text); }

void UIPopupWindow2Buttons::Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    _cancel->Listen(std::move(onCancel));
    _ok->Listen(std::move(onOk));
}
void UIPopupWindow2Buttons::Unlisten() {
    for (auto* button : {&_close, &_cancel, &_ok}) (*button)->Unlisten();
}

void UIBackToRaftPopup::SetCount(int count, int max) {
    _labels->SetActive(max > 0);
    _countObjects->SetText(engine::ToText(std::max(count, 0)) + "/" + engine::ToText(max));
}
void UIBackToRaftPopup::Listen(engine::Callback<> onClose, engine::Callback<> onCancel, engine::Callback<> onOk) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
    _cancel->Listen(std::move(onCancel));
    _ok->Listen(std::move(onOk));
}
void UIBackToRaftPopup::Unlisten() {
    for (auto* button : {&_close, &_cancel, &_ok}) (*button)->Unlisten();
}

}  // namespace ui

COMPONENT(ui::UIPopupWindow1Button)
COMPONENT(ui::UIPopupWindow2Buttons)
COMPONENT(ui::UIBackToRaftPopup)
