#include "game/shop/dormant/MerchantInventory.h"

#include "engine/container/Service.h"
#include "game/framework/storage/IDataService.h"

#include <algorithm>
#include <map>

namespace shop {
namespace {

std::string KeyOf(const std::string& product) { return "merchant." + product; }

}  // namespace

MerchantInventory::MerchantInventory(framework::IDataService& dataService, MarketController& store)
    : _dataService(dataService) {
    store.OnInventoryTake.Listen(this, &MerchantInventory::OnInventoryTake);
}
void MerchantInventory::OnInventoryTake(const Goods& bought) {
    if (bought.Consumable || !Has(bought.Uid)) Give(bought.Reward);
}

int MerchantInventory::Count(const std::string& product) const { return _dataService.GetInt(KeyOf(product)); }
void MerchantInventory::Set(const std::string& product, int quantity) {
    _dataService.SetInt(KeyOf(product), quantity);
    _dataService.Save();
    Changed.Fire(product, quantity);
}
void MerchantInventory::Give(const std::string& product, int quantity) {
    if (quantity > 0) Set(product, Count(product) + quantity);
}
void MerchantInventory::Give(const std::vector<Valuable>& products) {
    for (const Valuable& each : products) Give(each.Product, each.Amount);
}
bool MerchantInventory::Take(const std::string& product, int quantity) {
    if (quantity < 1 || quantity > Count(product)) return false;
    Set(product, Count(product) - quantity);
    return true;
}

// A price may name the same thing twice.
bool MerchantController::IsAffordable(const Purchase& purchase) const {
    std::map<std::string, int> price;
    for (const Valuable& each : purchase.Price) price[each.Product] += each.Amount;
    return std::ranges::all_of(price, [this](const auto& each) { return _inventory.Count(each.first) >= each.second; });
}
bool MerchantController::Buy(const Purchase& purchase) {
    if (!IsAffordable(purchase)) return false;
    for (const Valuable& each : purchase.Price) _inventory.Take(each.Product, each.Amount);
    _inventory.Give(purchase.Products);
    return true;
}

}  // namespace shop

SERVICE(shop::MerchantInventory)
SERVICE(shop::MerchantController)
