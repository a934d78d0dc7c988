#include "game/offers/subscription/SubscriptionWindowManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/menus/start/GameLaunchCounterState.h"
#include "game/offers/subscription/OnBoardingChainState.h"
#include "game/offers/subscription/SubscriptionDataService.h"
#include "game/offers/subscription/SubscriptionService.h"
#include "game/ui/windows/WindowsController.h"

namespace offers {

using enum ESubscriptionPeriod;

void SubscriptionWindow::Listen(engine::Callback<> buy, engine::Callback<> switchTrial,
                                engine::Callback<ESubscriptionPeriod> select, engine::Callback<> no) {
    _buy->Listen(std::move(buy));
    _switch->Listen(std::move(switchTrial));
    _year->Listen(engine::Callback<>(this, [select] { select(Year2); }));
    _week2->Listen(engine::Callback<>(this, [select] { select(Week2); }));
    _week->Listen(engine::Callback<>(this, [select] { select(Week); }));
    ListenNo(std::move(no));
}
void SubscriptionWindow::Unlisten() {
    for (ui::UISimpleButton* each :
         {_buy.Get(), static_cast<ui::UISimpleButton*>(_switch.Get()), static_cast<ui::UISimpleButton*>(_year.Get()),
          static_cast<ui::UISimpleButton*>(_week2.Get()), static_cast<ui::UISimpleButton*>(_week.Get())})
        each->Unlisten();
    OfferWindow::Unlisten();
}
void SubscriptionWindow::SetBenefits(const std::vector<std::string>& texts) {
    for (std::size_t i = 0; i < _benefits.size() && i < texts.size(); ++i) _benefits[i]->SetText(texts[i]);
}
void SubscriptionWindow::SetCosts(const std::string& year, const std::string& yearPerWeek, const std::string& week,
                                  const std::string& thenPerWeek) {
    _yearCost->SetText(year);
    _yearPerWeekCost->SetText(yearPerWeek);
    _weekCost->SetText(week);
    _thenPerWeekCost->SetText(thenPerWeek);
}
void SubscriptionWindow::SetChoice(ESubscriptionPeriod period, const std::string& agreement, const std::string& buy) {
    const bool isTrial = period == Week;
    _year->Set(period == Year2);
    _week2->Set(period == Week2);
    _week->Set(isTrial);
    _week2->Object().SetActive(!isTrial);
    _week->Object().SetActive(isTrial);
    _switch->SetCheckImage(isTrial);
    _firstBlock->SetActive(!isTrial);
    _secondBlock->SetActive(isTrial);
    _agreement->SetText(agreement);
    _buyText->SetText(engine::Upper(buy));
}

void SubscriptionWindowManager::Open(SubscriptionWindowValue value) {
    _placement = std::move(value.Placement);
    _windows.WhenGone<SubscriptionWindowManager>({this, [this, onEnd = std::move(value.OnEnd)] {
                                                      _chain.Save();
                                                      onEnd();
                                                  }});
}
void SubscriptionWindowManager::Show() {
    _period = Year2;
    AbstractWindowManager::Show();
    Tell(ESubscriptionEvent::impression);
}
void SubscriptionWindowManager::Listen() {
    _view->Listen({this, &SubscriptionWindowManager::OnBuy}, {this, [this] { Select(_period == Week ? Week2 : Week); }},
                  {this, &SubscriptionWindowManager::Select}, {this, [this] {
                                                                   Tell(ESubscriptionEvent::closed);
                                                                   CloseSelf();
                                                               }});
    _view->SetBenefits(_texts.GetFeatureTexts());
    const auto price = [this](ESubscriptionPeriod period) { return _service.GetLocalizedPrice(period); };
    _view->SetCosts(_texts.GetDescriptionText(price(Year2), true, true),
                    _texts.GetDescriptionText(engine::Format("{0:C2}", _service.GetPrice(Year2) / 52), false, true),
                    _texts.GetDescriptionText(price(Week2), false, true),
                    _texts.GetDescriptionText(price(Week), false, false));
    Select(_period);
}

// Only a week begins with days for nothing. The agreement names what "buy" buys.
void SubscriptionWindowManager::Select(ESubscriptionPeriod period) {
    const bool isTrial = period == Week;
    if (isTrial != (_period == Week))
        _analytics.SendOnBoardingSwitcherEvent(Type(), isTrial ? "with_trial" : "without_trial");
    _period = period;
    _view->SetChoice(period, _texts.GetAgreementText(_service.GetLocalizedPrice(period), isTrial),
                     _texts.GetButtonText(!isTrial));
}
void SubscriptionWindowManager::OnBuy() {
    Tell(ESubscriptionEvent::click);
    _service.PurchaseSubscription(_period, _placement, {this, [this, period = _period](shop::Response response) {
                                                            Tell(ESubscriptionEvent::confirmed);
                                                            _analytics.SendTrackingConfirmed(response, Type(), period);
                                                            CloseSelf();
                                                        }});
}

void SubscriptionWindowManager::Tell(ESubscriptionEvent event) {
    _analytics.SendSubscriptionEvent(Type(), event, _period);
}
ESubscriptionType SubscriptionWindowManager::Type() const {
    if (_placement == GUNFIGHT) return ESubscriptionType::from_gunfight;
    return _launches.IsFirstLaunch() ? ESubscriptionType::first_time : ESubscriptionType::second_time;
}

}  // namespace offers

COMPONENT(offers::SubscriptionWindow)
SERVICE(offers::SubscriptionWindowManager)
TRAIT(offers::SubscriptionWindowManager, ui::MayLeaveNothing())
