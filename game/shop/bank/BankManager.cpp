#include "game/shop/bank/BankManager.h"

#include "engine/container/Service.h"
#include "game/ui/windows/WindowsController.h"

namespace ui {
class AlertAttentionPopupManager;
}

namespace shop {

void BankManager::Open(std::string tab) {
    _words = tab == "SoftCurrency" ? "NoCoins" : tab == "Equipment" ? "NoFerrite" : "NoShop";
}
void BankManager::Show() {
    _windows.Close<BankManager>();
    if (_windows.Exists<ui::AlertAttentionPopupManager>())  // none in the menu
        _windows.Window<ui::AlertAttentionPopupManager, std::string>().Fire(_words);
}

}  // namespace shop

STAND_IN(shop::BankManager)
