#include "game/offers/dormant/ProductOffers.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/tables/Table.h"
#include "game/items/cells/UISimpleCell.h"
#include "game/offers/missing/OfferSales.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace offers {

// --- What they show ---

void ProductOfferView::ShowProduct(const shop::AdvancedShopHelper& products, const std::string& uid) {
    if (_header) _header->SetText(products.GetHeader(uid));
    if (_description) _description->SetText(products.GetMainText(uid));
    if (_icon) _icon->SetSprite(products.GetIconSprite(uid));
    ShowPrice(products, uid);
}
void ProductOfferView::ShowQuantity(int quantity) {
    if (_quantity) _quantity->SetText(quantity > 1 ? engine::ToText(quantity) : "");
}
void ProductOfferView::ShowItems(const std::vector<items::ItemForAdd>& things) {
    for (std::size_t i = 0; i < _cells.size(); ++i) {
        _cells[i]->Show(i < things.size());
        if (i < things.size()) _cells[i]->Set(things[i]);
    }
}

// --- One thing ---

std::string OneItemOfferManager::FindProduct(const std::string& item) const {
    for (const shop::IAPItem& each : _iaps.GetAll())
        if (each.Rewards.size() == 1 && each.Rewards.front().Product == item) return each.Uid;
    if (_iaps.CheckUid(item)) return item;
    engine::LogError("Не найдена покупка для вещи " + item);
    return {};
}
void OneItemOfferManager::Open(OneItemOfferValue value) {
    _value = std::move(value);
    _product = FindProduct(_value.Item);
}
void OneItemOfferManager::Listen() {
    if (_product.empty()) return CloseSelf();
    _view->ShowProduct(_products, _product);
    _view->ShowQuantity(_value.BigIcon ? 0 : _products.GetRewards(_product).front().Amount);
    const auto onPaid = [this, onBuy = _value.OnBuy] {
        CloseSelf();
        onBuy();
    };
    _view->Listen({this,
                   [this, onPaid] {
                       _sales.Buy(_product, "shop", {this, onPaid});
                   }},
                  {this, [this] { CloseSelf(); }});
}

bool OneItemOfferStarter::IfNotEnoughItemsThenBuyOneItemOffer(const std::vector<items::Ingredient>& missing,
                                                              engine::Callback<> onBuy) {
    const int asked = _dataService.GetInt(SAVE_KEY, 0);
    _dataService.SetInt(SAVE_KEY, asked + 1);
    _dataService.Save();
    if (missing.size() != 1 || asked % SHOW_NUMBER != 0) return false;
    _windows.Window<OneItemOfferManager, OneItemOfferValue>().Fire(
        {.Item = missing.front().Thing.Uid, .OnBuy = std::move(onBuy)});
    return true;
}

// --- Several things ---

void ManyItemsOfferManager::Listen() {
    const items::ItemsForAdd things = _products.GetItemRewards(_value.Iap);
    const bool isOne = things.Items.size() == 1;  // which the picture shows
    _view->ShowProduct(_products, _value.Iap);
    _view->ShowQuantity(things.Items.empty() ? 0 : things.Items.front().Quantity);
    _view->ShowItems(isOne ? std::vector<items::ItemForAdd>() : things.Items);
    _view->Listen({this,
                   [this, things] {
                       const auto onBuy = _value.OnBuy;
                       CloseSelf();
                       onBuy(things);
                   }},
                  {this, [this] {
                       const auto onClose = _value.OnClose;
                       CloseSelf();
                       onClose();
                   }});
}

// --- Food ---

void FoodOfferWindowManager::Show() {
    Extends::Show();
    _analytics.OfferShowed(Product);
}
void FoodOfferWindowManager::Listen() {
    _view->ShowProduct(_products, Product);
    _view->ShowItems(_products.GetItemRewards(Product).Items);
    const engine::Callback<> close(this, [this] { CloseSelf(); });
    _view->Listen({this, [this, close] { _sales.Buy(Product, Product, close); }}, close);
}

std::string IapForNeeds::GetIap(const std::vector<items::Ingredient>& needed) const {
    for (const items::Ingredient& each : needed)
        for (const std::string& product : _iaps)
            if (_products->CheckUid(product) &&
                std::ranges::count(_products->Get(product).Rewards, each.Thing.Uid, &shop::Valuable::Product))
                return product;
    return {};
}

// --- To the shop ---

void GotoShopView::Listen(engine::Callback<> shop, engine::Callback<> no) {
    _shop->Listen(std::move(shop));
    ListenNo(std::move(no));
}
void GotoShopView::Unlisten() {
    _shop->Unlisten();
    OfferWindow::Unlisten();
}
void GotoShopManager::Listen() {
    _view->Listen({this,
                   [this] {
                       CloseSelf();
                       _bank.Open("Resources");
                   }},
                  {this, [this] { CloseSelf(); }});
}

}  // namespace offers

COMPONENT(offers::OneItemOfferWindow)
COMPONENT(offers::ManyItemsOfferWindow)
COMPONENT(offers::FoodOfferWindow)
COMPONENT(offers::GotoShopView)
SERVICE(offers::OneItemOfferManager)
SERVICE(offers::OneItemOfferStarter)
SERVICE(offers::ManyItemsOfferManager)
SERVICE(offers::FoodOfferWindowManager)
TRAIT(offers::FoodOfferWindowManager, ui::RequiredPauseSettings())
SERVICE(offers::GotoShopManager)
TABLE(offers::IapForNeeds, "IapForNeeds")
