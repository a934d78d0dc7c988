#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

#include <string>
#include <vector>

namespace engine {

ENUM(ProductKind, Consumable, Lasting, Subscription)
ENUM(PurchaseResult, Done, Test, Fake, Deferred, Invalid, Failed)  // the first three are paid for

struct StoreProduct {
    std::string Id;
    ProductKind Kind{};
    double Price = 0;  // shown until the store tells its own
    FIELDS(Id, Kind, Price)
};

// The device's shop for real money.
class Store : public Trackable {
public:
    virtual ~Store() = default;
    virtual void Offer(std::vector<StoreProduct> products) = 0;  // what can be bought here; adds to what is known
    virtual bool IsReady() const = 0;

    virtual void Buy(const std::string& id, Callback<PurchaseResult> answered) = 0;
    virtual std::string PriceText(const std::string& id) const = 0;  // "$4.99"; empty for an unknown product
    virtual double Price(const std::string& id) const = 0;
    virtual std::string Currency(const std::string& id) const = 0;  // "USD"

    // Lasting products and running subscriptions, in the order in which they were bought; kept over restarts.
    virtual std::vector<std::string> Owned() const = 0;
    virtual bool Owns(const std::string& id) const = 0;
    Signal<> OwnedChanged;
    Signal<const std::string&> Credited;  // a product that has been paid for, before its buyer hears
};

}  // namespace engine
