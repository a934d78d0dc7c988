#pragma once
#include "game/shop/mail/AdvancedShopMailPanelView.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct StatisticsAdd;
}

namespace shop {

class MailManager;
class MailTaker;
class RubricsState;

struct AdvancedShopMailPanelManagerNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    MailTaker& _taker;
    app::StatisticsAdd& _statisticsAdd;
    RubricsState& _rubricsState;
};

// What waits in the mail, the newest first. A tap takes as much of it as there is room for, and opens
// boxes.
class AdvancedShopMailPanelManager final
    : public engine::Extends<ui::WindowManager<AdvancedShopMailPanelView>, ui::IRootWindow>,
      AdvancedShopMailPanelManagerNeeds {
public:
    AdvancedShopMailPanelManager(AdvancedShopMailPanelView* view, AdvancedShopMailPanelManagerNeeds needs)
        : Extends(view), AdvancedShopMailPanelManagerNeeds(needs) {}
    void Listen() override;

private:
    void CreateCells();
    void ApplyCurrentFilter();
    void OnTake(int index);
    AdvancedShopFilterName _currentFilter = AdvancedShopFilterName::All;  // it stays until he leaves the game
};

}  // namespace shop
