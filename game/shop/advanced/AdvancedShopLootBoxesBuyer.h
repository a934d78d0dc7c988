#pragma once
#include "engine/container/Container.h"
#include "game/shop/lootboxes/LootboxManager.h"

#include <string>

namespace framework {
class LocalizationManager;
}
namespace items {
class Items;
}

namespace shop {

class LootboxBuyManager;

struct AdvancedShopLootBoxesBuyerNeeds {
    using FromContainer = void;
    ui::WindowsController& _windows;
    LootBoxes& _lootBoxes;
    items::Items& _items;
    engine::Lazy<LootboxBuyManager> _lootboxBuyManager;
    framework::LocalizationManager& _localization;
};

// Shows loot boxes to the player, by the uid of their kind or of a pack.
class AdvancedShopLootBoxesBuyer final : public engine::Implements<>, AdvancedShopLootBoxesBuyerNeeds {
public:
    explicit AdvancedShopLootBoxesBuyer(AdvancedShopLootBoxesBuyerNeeds needs)
        : AdvancedShopLootBoxesBuyerNeeds(std::move(needs)) {}

    void BuyLootBox(const std::string& uid, const std::string& placement);  // those that he has, and more for money
    void BuyLootBox(const std::string& uid, int pack, const std::string& placement);  // at once
    // One that lies in his mail already.
    void OpenFreeLootBox(const std::string& uid, const std::string& placement, engine::Callback<bool> onClose = {},
                         bool needShowcase = true);

private:
    LootboxData GetData(const std::string& uid) const;
    void Open(LootboxData data, const std::string& placement);
};

}  // namespace shop
