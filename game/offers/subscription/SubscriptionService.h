#pragma once
#include "engine/container/Container.h"
#include "game/shop/market/Goods.h"

#include <string>

namespace shop {
class AdvancedShopManager;
class MarketProxy;
}  // namespace shop

namespace offers {

class SubscriptionsDataBase;
enum class ESubscriptionPeriod;

struct SubscriptionServiceNeeds {
    using FromContainer = void;
    SubscriptionsDataBase& _table;
    shop::MarketProxy& _market;
    shop::AdvancedShopManager& _shop;
};

// Sells the subscription for a period. Whether the player has it then, SubscriptionState knows.
class SubscriptionService final : public engine::Implements<>, SubscriptionServiceNeeds {
public:
    explicit SubscriptionService(SubscriptionServiceNeeds needs) : SubscriptionServiceNeeds(needs) {}

    std::string GetLocalizedPrice(ESubscriptionPeriod period) const;  // "$1.99"
    double GetPrice(ESubscriptionPeriod period) const;
    std::string GetWholePrice(ESubscriptionPeriod period, int times) const;  // "$103"

    // One payment at a time. If nothing was paid, the player is told why.
    void PurchaseSubscription(ESubscriptionPeriod period, const std::string& placement,
                              engine::Callback<shop::Response> onSuccess);

private:
    const std::string& Uid(ESubscriptionPeriod period) const;
    bool _isPaying = false;
};

}  // namespace offers
