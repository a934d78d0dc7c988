#pragma once
#include "game/offers/missing/OfferWindow.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"
#include "game/ui/widgets/SwitchButtons.h"
#include "game/ui/windows/WindowManager.h"

#include <string>
#include <vector>

namespace ads {
class AnalyticsRaft;
}
namespace menus {
struct IGameLaunchCounterState;
}
namespace ui {
class WindowsController;
}

namespace offers {

class SubscriptionDataService;
class SubscriptionService;
struct IOnBoardingChainState;

// Shows what the subscription brings. The player chooses a year or a week, and whether free days come before the week.
class SubscriptionWindow final : public OfferWindow {
public:
    FIELDS_AFTER(OfferWindow, _buy, _buyText, _agreement, _benefits, _switch, _year, _week2, _week, _yearCost,
                 _yearPerWeekCost, _weekCost, _thenPerWeekCost, _firstBlock, _secondBlock)
    void Listen(engine::Callback<> buy, engine::Callback<> switchTrial, engine::Callback<ESubscriptionPeriod> select,
                engine::Callback<> no);
    void Unlisten() override;
    void SetBenefits(const std::vector<std::string>& texts);
    void SetCosts(const std::string& year, const std::string& yearPerWeek, const std::string& week,
                  const std::string& thenPerWeek);
    void SetChoice(ESubscriptionPeriod period, const std::string& agreement, const std::string& buy);

private:
    engine::Ref<ui::UISimpleButton> _buy;
    engine::Ref<engine::Text> _buyText, _agreement, _yearCost, _yearPerWeekCost, _weekCost, _thenPerWeekCost;
    std::vector<engine::Ref<engine::Text>> _benefits;
    engine::Ref<ui::UICheckButton> _switch;
    engine::Ref<ui::UISwitchButton2> _year, _week2, _week;
    engine::Ref<engine::SceneObject> _firstBlock, _secondBlock;  // without free days, with them
};

struct SubscriptionWindowManagerNeeds {
    using FromContainer = void;
    SubscriptionDataService& _texts;
    SubscriptionService& _service;
    IOnBoardingChainState& _chain;
    menus::IGameLaunchCounterState& _launches;
    ads::AnalyticsRaft& _analytics;
    ui::WindowsController& _windows;
};

// Sells the subscription in the menu.
class SubscriptionWindowManager final
    : public engine::Extends<ui::WindowManager<SubscriptionWindow>, ui::IPopUp, ui::IOpen<SubscriptionWindowValue>>,
      SubscriptionWindowManagerNeeds {
public:
    static constexpr const char* GUNFIGHT = "gunfight";  // a placement

    SubscriptionWindowManager(SubscriptionWindow* view, SubscriptionWindowManagerNeeds needs)
        : Extends(view), SubscriptionWindowManagerNeeds(needs) {}
    void Open(SubscriptionWindowValue value) override;
    void Show() override;
    void Listen() override;
    ESubscriptionPeriod Period() const { return _period; }  // what "buy" buys

private:
    void Select(ESubscriptionPeriod period);
    void OnBuy();
    void Tell(ESubscriptionEvent event);
    ESubscriptionType Type() const;
    std::string _placement;
    ESubscriptionPeriod _period = ESubscriptionPeriod::Year2;
};

}  // namespace offers
