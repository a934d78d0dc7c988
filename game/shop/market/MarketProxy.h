#pragma once
#include "engine/container/Container.h"

#include <string>

namespace engine {
class Store;
}

namespace shop {

class IAPsDataBase;

// The door to the device's store. It tells nobody yet how a purchase went but the buyer.
class MarketProxy final : public engine::Implements<> {
public:
    MarketProxy(engine::Store& store, IAPsDataBase& products);
    void Buy(const std::string& uid, engine::Callback<bool /*isPaid*/> onComplete, const std::string& placement);
    std::string Price(const std::string& uid) const;  // "$4.99"; "-" for what the store doesn't know

private:
    engine::Store& _store;
};

}  // namespace shop
