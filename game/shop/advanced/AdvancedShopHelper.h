#pragma once
#include "engine/container/Container.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/market/IAPsDataBase.h"

#include <memory>
#include <string>
#include <vector>

namespace engine {
class World;
struct Sprite;
}  // namespace engine
namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}

namespace shop {

class MarketProxy;

struct AdvancedShopHelperNeeds {
    using FromContainer = void;
    IAPsDataBase& _iaPsData;
    MarketProxy& _marketProxy;
    items::Items& _items;
    framework::LocalizationManager& _localization;
    engine::World& _world;
};

// What shops and offers show of a product, by its uid.
class AdvancedShopHelper final : public engine::Implements<>, AdvancedShopHelperNeeds {
public:
    explicit AdvancedShopHelper(AdvancedShopHelperNeeds needs) : AdvancedShopHelperNeeds(needs) {}

    const IAPItem& GetIapItem(const std::string& uid) const { return _iaPsData.Get(uid); }
    std::string GetPrice(const std::string& uid) const;
    std::string GetOldPrice(const std::string& uid) const;  // "$ 6.99"; empty for what was never dearer
    std::string GetIcon(const std::string& uid) const;
    std::shared_ptr<engine::Sprite> GetIconSprite(const std::string& uid) const;  // none without an icon
    std::string GetHeader(const std::string& uid) const;                          // in capitals; empty without one
    std::string GetMainText(const std::string& uid) const;
    std::vector<Valuable> GetRewards(const std::string& uid) const;
    items::ItemsForAdd GetItemRewards(const std::string& uid) const;  // with their icons

    // Percent, to the nearest whole one. 0 where there is no old number.
    int GetDiscount(const std::string& uid) const;
    static int GetDiscount(float cost, float oldCost);
    static int GetAdditionalPercent(int amount, int oldAmount);

private:
    const IAPItem* Find(const std::string& uid) const;
};

}  // namespace shop
