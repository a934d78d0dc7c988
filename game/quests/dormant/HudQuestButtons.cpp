#include "game/quests/dormant/HudQuestButtons.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/support/UISupport.h"

namespace quests {

// --- A button for each quest ---

void UIQuestButton::Show(const std::string& uid, const std::string& icon) {
    Uid = uid;
    ui::UISupport::SetSprite(_iconSprite.Get(), icon);
    Object().SetActive(true);
}
void UIQuestButton::SetMarked(bool on) {
    _marked = on;
    if (_animator) _animator->Set("Marked", on);
}
void UIQuestButton::OnPointerDown(engine::PointerEvent& event) {
    UISimpleButton::OnPointerDown(event);
    SetMarked(false);
}

UIQuestButton* UIHudQuestPanel::Find(const std::string& uid) const {
    for (const auto& button : _buttons)
        if (button->Object().Active() && button->Uid == uid) return button.Get();
    return nullptr;
}
void UIHudQuestPanel::Add(const std::string& uid, const std::string& icon) {
    for (const auto& button : _buttons)
        if (!button->Object().Active()) {
            button->Show(uid, icon);
            return button->SetMarked(true);
        }
}
void UIHudQuestPanel::Remove(const std::string& uid) {
    if (UIQuestButton* button = Find(uid)) button->Hide();
}
void UIHudQuestPanel::Highlight(const std::string& uid, bool on) {
    if (UIQuestButton* button = Find(uid)) button->SetMarked(on);
}
void UIHudQuestPanel::Listen(const engine::Callback<const std::string&>& onClick, engine::Callback<> onActive) {
    _onActive = std::move(onActive);
    for (const auto& button : _buttons)
        button->Listen(engine::Callback<>(this, [onClick, pressed = button.Get()] { onClick(pressed->Uid); }));
}
void UIHudQuestPanel::Unlisten() {
    _onActive = {};
    for (const auto& button : _buttons) button->Unlisten();
}

// --- One for all ---

void UINewHudQuestPanel::Listen(engine::Callback<> onQuest) {
    _questButton->Listen(engine::Callback<>(this, [this, onQuest] {
        if (_redMarkController) _redMarkController->Fire("Hide");
        onQuest();
    }));
}
void UINewHudQuestPanel::NewQuest() {
    if (_newQuestController) _newQuestController->Fire("Show");
    if (_redMarkController) _redMarkController->Fire("Show");
}
void UINewHudQuestPanel::DoneQuest() {
    if (_doneQuestController) _doneQuestController->Fire("Show");
}
void UINewHudQuestPanel::SetQuestIcon(const std::string& icon) { ui::UISupport::SetSprite(_questIcon.Get(), icon); }
void UINewHudQuestPanel::SetCounter(int value, int max) {
    _counter->SetText(max < 1 ? "" : engine::ToText(value) + "/" + engine::ToText(max));
}

void UIQuestsView::Listen(const engine::Callback<>& onClose) {
    _close->Listen(onClose);
    ListenClose(onClose);
}

}  // namespace quests

COMPONENT(quests::UIQuestButton)
COMPONENT(quests::UIHudQuestPanel)
COMPONENT(quests::UINewHudQuestPanel)
COMPONENT(quests::UIQuestsView)
