#include "game/player/hud/UIHudStatusBar.h"

#include "engine/core/Text.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Slider.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/app/save/SaveFlags.h"
#include "game/framework/localization/Localization.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/hud/UIStatus.h"
#include "game/player/levels/ExperienceStripSetter.h"
#include "game/player/levels/UIExpiriencePanel.h"
#include "game/ui/hints/HintStatusManager.h"
#include "game/ui/widgets/RedMarkerView.h"
#include "game/ui/widgets/UISimpleButton.h"

namespace player {

void UIHudStatusBar::Awake() {
    if (app::SaveFlags::SandboxEnabled) {  // nothing hurts there, and nothing costs
        _statuses->SetActive(false);
        _bank->Object().SetActive(false);
    }
    _stamina->SetValue(1);
}

void UIHudStatusBar::Listen() { _expiriencePanel->Listen(); }
void UIHudStatusBar::Unlisten() { _expiriencePanel->Unlisten(); }

void UIHudStatusBar::Refresh(const Values& values) {
    SetStatus(PlayerStatus::HEALTH, values.Health.GetCurrent(), values.Health.GetMax(), values.IsPlayerScreen);
    for (const auto& status : values.Statuses.Statuses())
        if (status->Uid() != PlayerStatus::HEALTH)
            SetStatus(status->Uid(), static_cast<float>(status->Value()), static_cast<float>(status->Maximum()),
                      values.IsPlayerScreen);
    _shopRedMark->Set(values.ShopAttention);
    _mailCount->Set(values.MailAttention);
    _expirience->SetActive(values.IsPlayerScreen);
}

void UIHudStatusBar::SetStatus(const std::string& uid, float value, float max, bool isPlayerScreen) {
    for (const auto& bar : _uiStatus)
        if (bar->Uid() == uid) return bar->SetValue(value, max, isPlayerScreen);
}

engine::Callback<> UIHudStatusBar::UnlessBlocked(engine::Callback<> click) {
    return {this, [click = std::move(click)] {
                if (!app::BlockMechanicsService::IsBlocked(app::EMechanic::HudButtons)) click();
            }};
}
void UIHudStatusBar::OnBank(engine::Callback<> bank, engine::Callback<> mail) {
    if (std::exchange(_onListen, true)) return;
    _bank->Listen(UnlessBlocked(std::move(bank)));
    _mailButton->Listen(UnlessBlocked(std::move(mail)));
    _mailButton->Object().SetActive(_mailShown);
}

void UIHudStatusBar::ShowStatusButtons(bool shop, bool money, bool mail) {
    _mailShown = mail;
    _shopStatusButton->SetActive(shop);
    _moneyStatusButton->SetActive(money);
    _mailButton->Object().SetActive(mail && _onListen);
}

bool UIHudStatusBar::ShowMailHint(ui::HintStatusManager& hints) {
    const bool isThere = _mailButton->Object().ActiveInScene();
    if (isThere)
        hints.Show(_mailButton->GetTransform().Position().xy(), "UnseenMail", ui::HintDirection::Left,
                   ui::HintType::Status, ui::HintViewType::Base, {});
    return isThere;
}

void UIHudStatusBar::SetStamina(float fill) {
    if (fill < 1 && _staminaCGroup->Alpha() < 0.01f) GetWorld().Get<engine::Tweens>().Fade(*_staminaCGroup, 1, 0.5f);
    _stamina->SetValue(fill);
}

void UIHudStatusBar::ShowStamina(bool disabledNow) { _staminaCGroup->Object().SetActive(!disabledNow); }

void UIHudStatusBar::SetLevel(int level) { _level->SetText(engine::ToText(level)); }
void UIHudStatusBar::SetProgress(float value) { _expirienceStrip->Set(value); }
void UIHudStatusBar::SetExtProgress(int current, int goal) {
    _expStatus->SetText(_localization->GetText("Interface.Experience", current, goal));
}
void UIHudStatusBar::ShowExpirience(const std::string& gain) { _expiriencePanel->Show(gain); }

}  // namespace player

COMPONENT(player::UIHudStatusBar)
