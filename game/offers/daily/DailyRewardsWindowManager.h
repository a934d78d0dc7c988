#pragma once
#include "game/offers/daily/DailyRewardsWindow.h"
#include "game/ui/windows/WindowManager.h"

namespace ads {
class AnalyticsRaft;
}
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace shop {
class AdvancedShopManager;
class MailManager;
}  // namespace shop
namespace ui {
class WindowsController;
}

namespace offers {

class DailyRewardsUnlockSystem;

struct DailyRewardsWindowManagerNeeds {
    using FromContainer = void;
    DailyRewardsState& _state;
    DailyRewardsUnlockSystem& _unlockSystem;
    const DailyRewardSelectableCellsData& _looks;
    const items::Items& _items;
    framework::LocalizationManager& _localization;
    shop::AdvancedShopManager& _shop;
    shop::MailManager& _mail;
    ui::WindowsController& _windows;
    ads::AnalyticsRaft& _analytics;
};

class DailyRewardsWindowManager final
    : public engine::Extends<ui::WindowManager<DailyRewardsWindow>, ui::IPopUp, engine::ITickable>,
      DailyRewardsWindowManagerNeeds {
public:
    DailyRewardsWindowManager(DailyRewardsWindow* view, DailyRewardsWindowManagerNeeds needs)
        : Extends(view), DailyRewardsWindowManagerNeeds(needs) {}
    void Show() override;
    void Listen() override;
    void Unlisten() override;
    void Tick() override;

private:
    void ShowDay(int index);
    void OnSelect(int index);
    void OnTake();
    int _shownSeconds = -1;
};

}  // namespace offers
