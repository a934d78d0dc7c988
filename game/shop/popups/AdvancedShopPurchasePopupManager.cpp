#include "game/shop/popups/AdvancedShopPurchasePopupManager.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/popups/AdvancedShopPurchasePopupView.h"
#include "game/ui/windows/WindowsController.h"

#include <utility>

namespace shop {

class AdvancedShopMailPanelManager;

// Of a pack of several things none is named: whatever has come is of it.
static bool HasComeByMail(const std::set<std::string>& news, const std::string& item) {
    return item.empty() ? !news.empty() : news.contains(MailManager::GetLootboxHeader(item));
}

void AdvancedShopPurchasePopupManager::Open(AdvancedShopPurchasePopupValue value) {
    _value = std::move(value);
    const std::set<std::string> news = _mailManager.TakeNews();
    const bool isInMail = _value.Type != AdvancedShopPurchasePopupType::Special && HasComeByMail(news, _value.ItemUid);
    if (isInMail && !_value.ItemUid.empty()) _value.NeedShowcase = true;  // it leads there
    if (!_value.NeedShowcase) return _view->ShowBlock(_value);
    _view->ShowShowcase(_value.Icon,
                        _value.Description.empty() ? _localization.Get(_value.ItemUid, "Name") : _value.Description,
                        isInMail);
}

void AdvancedShopPurchasePopupManager::Show() {
    _isThanking = _value.NeedShowcase;
    AbstractWindowManager::Show();
}
void AdvancedShopPurchasePopupManager::Listen() {
    const engine::Callback<> close(this, &AdvancedShopPurchasePopupManager::OnClose);
    const engine::Callback<> mail(this, &AdvancedShopPurchasePopupManager::OnMail);
    if (std::exchange(_isThanking, false))  // not again when a window above it has closed
        _view->ListenAfterThanks(close, mail);
    else
        _view->Listen(close, mail);
}
void AdvancedShopPurchasePopupManager::OnClose() {
    const engine::Callback<> onClose = _value.OnClose;  // it may open this popup again
    _windows.Close<AdvancedShopPurchasePopupManager>();
    onClose();
}
void AdvancedShopPurchasePopupManager::OnMail() { _windows.Window<AdvancedShopMailPanelManager>().Fire(); }

}  // namespace shop

SERVICE(shop::AdvancedShopPurchasePopupManager)
TRAIT(shop::AdvancedShopPurchasePopupManager, ui::RequiredPauseSettings())
