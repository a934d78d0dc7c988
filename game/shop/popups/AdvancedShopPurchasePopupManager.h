#pragma once
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/windows/WindowManager.h"

namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}
namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopPurchasePopupView;

struct AdvancedShopPurchasePopupManagerNeeds {
    using FromContainer = void;
    items::Items& _items;
    ui::WindowsController& _windows;
    framework::LocalizationManager& _localization;
};

// Tells the player what he has bought or been given, or why he hasn't.
class AdvancedShopPurchasePopupManager final
    : public engine::Extends<ui::WindowManager<AdvancedShopPurchasePopupView>, ui::IPopUp,
                             ui::IOpen<AdvancedShopPurchasePopupValue>>,
      AdvancedShopPurchasePopupManagerNeeds {
public:
    AdvancedShopPurchasePopupManager(AdvancedShopPurchasePopupView* view, AdvancedShopPurchasePopupManagerNeeds needs)
        : Extends(view), AdvancedShopPurchasePopupManagerNeeds(needs) {}
    void Open(AdvancedShopPurchasePopupValue value) override;
    void Listen() override;

private:
    void OnClose();
    void OnMail();
    bool IsMailItem(const std::string& item) const;
    AdvancedShopPurchasePopupValue _value;
};

}  // namespace shop
