#pragma once
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/windows/WindowManager.h"

namespace framework {
class LocalizationManager;
}
namespace ui {
class WindowsController;
}

namespace shop {

class AdvancedShopPurchasePopupView;
class MailManager;

struct AdvancedShopPurchasePopupManagerNeeds {
    using FromContainer = void;
    MailManager& _mailManager;
    ui::WindowsController& _windows;
    framework::LocalizationManager& _localization;
};

// Tells the player what he has bought or been given, or why he hasn't. What found no room in his bags waits in the mail.
class AdvancedShopPurchasePopupManager final
    : public engine::Extends<ui::WindowManager<AdvancedShopPurchasePopupView>, ui::IPopUp,
                             ui::IOpen<AdvancedShopPurchasePopupValue>>,
      AdvancedShopPurchasePopupManagerNeeds {
public:
    AdvancedShopPurchasePopupManager(AdvancedShopPurchasePopupView* view, AdvancedShopPurchasePopupManagerNeeds needs)
        : Extends(view), AdvancedShopPurchasePopupManagerNeeds(needs) {}
    void Open(AdvancedShopPurchasePopupValue value) override;
    void Show() override;
    void Listen() override;

private:
    void OnClose();
    void OnMail();
    AdvancedShopPurchasePopupValue _value;
    bool _isThanking = false;
};

}  // namespace shop
