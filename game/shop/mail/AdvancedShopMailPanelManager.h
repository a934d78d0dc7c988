#pragma once
#include "game/shop/mail/AdvancedShopMailPanelView.h"
#include "game/ui/windows/WindowManager.h"

namespace app {
struct AddItemGroup;
struct StatisticsAdd;
}  // namespace app
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
struct ItemsForAdd;
}  // namespace items

namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopLootBoxesBuyer;
class MailManager;
class RubricsState;

struct AdvancedShopMailPanelManagerNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    framework::LocalizationManager& _localization;
    items::Items& _items;
    ui::WindowsController& _windows;
    AdvancedShopLootBoxesBuyer& _lootBoxesBuyer;
    app::AddItemGroup& _addItemGroup;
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
    void TakeOrdinaryItem(int index);
    AdvancedShopFilterName _currentFilter = AdvancedShopFilterName::All;  // it stays until he leaves the game
};

}  // namespace shop
