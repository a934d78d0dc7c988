#include "game/player/levels/ExpBuyWindowManager.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/shop/market/IAPsDataBase.h"
#include "game/shop/market/MarketProxy.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace shop {
class AdvancedShopPurchasePopupManager;
}

namespace player {

void ExpBuyWindowView::Listen(const engine::Callback<>& close, engine::Callback<> buy) {
    _closeButton->Listen(close), _buyButton->Listen(std::move(buy));
    ListenClose(close);
}
void ExpBuyWindowView::Unlisten() { _closeButton->Unlisten(), _buyButton->Unlisten(); }
void ExpBuyWindowView::Set(const std::string& experience, const std::string& level, const std::string& price) {
    _plusExpText->SetText(experience), _descr->SetText(level), _cost->SetText(price);
}

std::string ExpBuyWindowManager::GetIapUid(const shop::IAPsDataBase& products, int experience) {
    for (const shop::IAPItem& product : products.GetAll())
        if (product.Type == shop::IAPsType::ExpBuy && engine::Contains(product.Uid, "offer") &&
            product.Rewards.at(0).Amount >= experience)
            return product.Uid;
    engine::LogError("No product gives " + engine::ToText(experience) + " experience");
    return {};
}

void ExpBuyWindowManager::Open(ExpBuyOpenData data) {
    _data = std::move(data);
    const int needed = _expManager.NeedExpForGetLevel(_data.NeedLevel);
    _iapUid = GetIapUid(_iaPsData, needed);
    _view->Set(_localization.GetText("Need.Exp", needed), _localization.GetText("Exp.ForLevel", _data.NeedLevel),
               _marketProxy.Price(_iapUid));
}

void ExpBuyWindowManager::Listen() {
    _view->Listen({this, [this] { _windows.Close<ExpBuyWindowManager>(); }}, {this, &ExpBuyWindowManager::OnBuy});
}

void ExpBuyWindowManager::OnBuy() {
    if (_iapUid.empty()) return;
    _marketProxy.Buy(_iapUid,
                     {this,
                      [this, data = _data](const shop::Goods&, shop::Response response) {
                          OnBuyComplete(shop::MarketResponse::IsSuccess(response), data);
                      }},
                     "exp_buy_window.ExpBuyWindow");
}

// The answer may come after the window has closed, or when the player is further already.
void ExpBuyWindowManager::OnBuyComplete(bool isPaid, const ExpBuyOpenData& data) {
    _windows.Close<ExpBuyWindowManager>();
    if (!isPaid) return;
    _expManager.SetPlayerLevel(data.NeedLevel);
    _dataService.Save();  // with what was paid
    _windows.Window<shop::AdvancedShopPurchasePopupManager, shop::AdvancedShopPurchasePopupValue>().Fire(
        {.Type = shop::AdvancedShopPurchasePopupType::Reward,
         .Icon = ui::UISupport::GetSprite(_world, "Level_Up_inapp_04"),
         .Description = _localization.Get("LevelUp.Name") + " " + engine::ToText(_expManager.PlayerLevel()),
         .ItemUid = "LevelUp",
         .OnClose = data.OnSuccesfulBuy,
         .NeedShowcase = true});
}

}  // namespace player

COMPONENT(player::ExpBuyWindowView)
SERVICE(player::ExpBuyWindowManager)
