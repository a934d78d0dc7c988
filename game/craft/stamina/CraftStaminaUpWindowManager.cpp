#include "game/craft/stamina/CraftStaminaUpWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Clock.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/app/settings/ExtraSettings.h"
#include "game/framework/utilities/TimeUtil.h"
#include "game/player/skills/SkillEffectType.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/world/recall/RecallSettings.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace craft {

void CraftStaminaUpWindowView::Listen(engine::Callback<> close, engine::Callback<> buy, engine::Callback<> video) {
    _beside->Listen(close);
    _closeButton->Listen(std::move(close));
    _buyButton->Listen(std::move(buy));
    _videoButton->Listen(std::move(video));
}
void CraftStaminaUpWindowView::Unlisten() {
    for (auto& button : {_closeButton, _beside, _buyButton, _videoButton}) button->Unlisten();
}
void CraftStaminaUpWindowView::Show(bool isFull, int minutes, int points, int pointsForVideo) {
    _timePartRestoreText->SetText(std::to_string(minutes));
    _amountEnergyRestoreText->SetText("+" + std::to_string(points));
    _energyPerVideoText->SetText("+" + std::to_string(pointsForVideo));
    _smallView->SetActive(isFull);
    _bigView->SetActive(!isFull);
    _videoButton->Object().SetActive(!isFull);
}
void CraftStaminaUpWindowView::SetHardCoinsForFull(int dublons) {
    _hardCoinsForFull->SetText(std::to_string(dublons));
    _buyButton->Object().SetActive(dublons > 0);
}
void CraftStaminaUpWindowView::SetUpdateTime(const std::string& time) { _remainingUpdateTime->SetText(time); }

void CraftStaminaUpWindowManager::Show(bool open) {
    if (!_view) return;
    _view->Object().SetActive(open);
    const engine::Callback<StaminaGetValue> onChange(this, &CraftStaminaUpWindowManager::OnChange);
    if (std::exchange(_isOpen, open)) _stamina.UnListenChangeStamina(onChange);
    if (!open) return _view->Unlisten();
    _view->Listen({this, [this] { Show(false); }}, {this, &CraftStaminaUpWindowManager::OnBuy},
                  {this, &CraftStaminaUpWindowManager::OnVideo});
    OnChange(_stamina.Get());
    _stamina.ListenChangeStamina(onChange);
}

void CraftStaminaUpWindowManager::OnChange(StaminaGetValue now) {
    using player::SkillEffectsManager, player::SkillEffectType;
    _last = now;
    if (!_view) return;
    const float points = _extraSettings.StaminaPerPeriod *
                         SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::Earner);
    _view->Show(now.Current >= now.Max, _extraSettings.StaminaPeriodMinute, static_cast<int>(std::nearbyint(points)),
                _recallSettings.RestorePortionSize());
    _coins = _recallSettings.RestoreToMaxCostForOneStamina() * std::max(now.Max - now.Current, 0);
    _view->SetHardCoinsForFull(_coins);
}
void CraftStaminaUpWindowManager::OnBuy() {
    if (_coins == 0) return;
    _dublons.SubtractExtended.Fire({.Dublon = _coins,
                                    .OnEnough = {this, [this, points = _coins] { _stamina.Add(points); }},
                                    .OnBuyOffer = {this, &CraftStaminaUpWindowManager::OnBuy},
                                    .Placement = "stamina"});
}
void CraftStaminaUpWindowManager::OnVideo() {
    _advertiseShow.ShowVideo("stamina", {this, [this] { _stamina.Add(_recallSettings.RestorePortionSize()); }});
}

void CraftStaminaUpWindowManager::Tick() {
    if (!_view || !_view->Object().ActiveInScene()) return;
    const std::int64_t period = _extraSettings.StaminaPeriodMinute * 60 * engine::Clock::TicksPerSecond;
    const std::int64_t left = _last.LastTimeUpdate ? period + _last.LastTimeUpdate - _clock.UtcTicks() : 0;
    _view->SetUpdateTime(framework::TimeUtil::GetHMSOfTicks(std::max<std::int64_t>(left, 0)));
}

}  // namespace craft

SERVICE(craft::CraftStaminaUpWindowManager)
COMPONENT(craft::CraftStaminaUpWindowView)
