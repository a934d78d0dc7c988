#pragma once
// A purse for things that are only counted: what the store sells fills it, and purchases trade one for the other.

#include "game/shop/market/MarketController.h"

#include <string>
#include <vector>

namespace framework {
struct IDataService;
}

namespace shop {

class MerchantInventory final : public engine::Implements<> {
public:
    MerchantInventory(framework::IDataService& dataService, MarketController& store);

    int Count(const std::string& product) const;
    bool Has(const std::string& product) const { return Count(product) > 0; }
    void Give(const std::string& product, int quantity);
    void Give(const std::vector<Valuable>& products);
    bool Take(const std::string& product, int quantity);  // false: there are too few
    void Set(const std::string& product, int quantity);
    engine::Signal<const std::string& /*product*/, int /*how many there are now*/> Changed;

private:
    void OnInventoryTake(const Goods& bought);
    framework::IDataService& _dataService;
};

struct Purchase {
    std::string Uid;
    std::vector<Valuable> Price, Products;
};

class MerchantController final : public engine::Implements<> {
public:
    explicit MerchantController(MerchantInventory& inventory) : _inventory(inventory) {}
    bool IsAffordable(const Purchase& purchase) const;
    bool Buy(const Purchase& purchase);

private:
    MerchantInventory& _inventory;
};

}  // namespace shop
