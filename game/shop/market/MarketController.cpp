#include "game/shop/market/MarketController.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/device/Store.h"
#include "game/offers/subscription/SubscriptionTables.h"

#include <algorithm>

namespace shop {
namespace {

Response ResponseOf(engine::PurchaseResult result) {
    switch (result) {
        case engine::PurchaseResult::Done:
            return Response::Ok;
        case engine::PurchaseResult::Test:
            return Response::OkTest;
        case engine::PurchaseResult::Fake:
            return Response::OkFake;
        case engine::PurchaseResult::Deferred:
            return Response::Deferred;
        case engine::PurchaseResult::Invalid:
            return Response::NotValid;
        default:
            return Response::Failed;
    }
}

}  // namespace

MarketController::MarketController(engine::Store& store, IAPsDataBase& products,
                                   offers::SubscriptionsDataBase& subscriptions)
    : _store(store), _products(products), _subscriptions(subscriptions) {
    std::vector<engine::StoreProduct> offered;
    for (const IAPItem& product : products.GetAll()) {
        using enum engine::ProductKind;
        if (product.Cost > 0)
            offered.push_back({product.Uid, product.IsConsumable ? Consumable : Lasting, product.Cost});
    }
    for (const offers::Subscription& each : subscriptions.GetAll())
        offered.push_back({each.Uid, engine::ProductKind::Subscription, each.Price});
    _store.Offer(std::move(offered));
    _store.Credited.Listen(this, [this](const std::string& uid) {
        if (_products.CheckUid(uid)) OnInventoryTake.Fire(GetGoods(uid));
    });
}

void MarketController::Buy(const std::string& uid, Answer onComplete) {
    const Goods goods = GetGoods(uid);
    if (!_store.IsReady()) return onComplete(goods, Response::InternalError);
    _store.Buy(goods.Uid, {this, [goods, onComplete = std::move(onComplete)](engine::PurchaseResult result) {
                               onComplete(goods, ResponseOf(result));
                           }});
}

std::string MarketController::Price(const std::string& uid) const {
    return _store.IsReady() ? _store.PriceText(uid) : engine::Format("{0:C2}", GetGoods(uid).Price);
}
double MarketController::PriceDecimal(const std::string& uid) const {
    return _store.IsReady() ? _store.Price(uid) : GetGoods(uid).Price;
}
std::string MarketController::LocalizedCurrency(const std::string& uid) const {
    std::string price = Price(uid);
    std::erase_if(price, [](char c) { return c == ' ' || c == '.' || c == ',' || (c >= '0' && c <= '9'); });
    return engine::Replace(engine::Replace(price, "\u00a0", ""), "\u202f", "");  // blanks that don't break a line
}
bool MarketController::IsCurrencyFirstSymbol(const std::string& uid) const {
    const std::string price = Price(uid);
    return !price.empty() && !(price.front() >= '0' && price.front() <= '9');
}
Goods MarketController::GetGoods(const std::string& uid) const {
    if (const offers::Subscription* period = _subscriptions.Find(uid)) return {uid, false, period->Price, {}};
    return Goods::Of(_products.Get(uid));
}

}  // namespace shop

SERVICE(shop::MarketController)
