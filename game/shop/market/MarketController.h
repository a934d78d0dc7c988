#pragma once
#include "engine/container/Container.h"
#include "game/shop/market/Goods.h"

#include <string>

namespace engine {
class Store;
}
namespace offers {
class SubscriptionsDataBase;
}

namespace shop {

// Speaks with the device's store, which is offered every product that has a price, and the subscriptions.
class MarketController final : public engine::Implements<> {
public:
    MarketController(engine::Store& store, IAPsDataBase& products, offers::SubscriptionsDataBase& subscriptions);

    using Answer = engine::Callback<const Goods&, Response>;
    void Buy(const std::string& uid, Answer onComplete);  // answers once

    // Until the store is ready, as the table tells.
    std::string Price(const std::string& uid) const;  // "$4.99"; empty for what isn't sold
    double PriceDecimal(const std::string& uid) const;
    std::string LocalizedCurrency(const std::string& uid) const;  // "$"
    bool IsCurrencyFirstSymbol(const std::string& uid) const;

    Goods GetGoods(const std::string& uid) const;
    engine::Signal<const Goods&> OnInventoryTake;  // a product was paid for. Whoever called Buy hears that afterwards

private:
    engine::Store& _store;
    IAPsDataBase& _products;
    offers::SubscriptionsDataBase& _subscriptions;
};

}  // namespace shop
