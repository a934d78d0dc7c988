#pragma once
// The travelling chest, or funded box: with each level of the player it holds more, and he can buy it once.

#include "engine/core/Global.h"
#include "game/items/giving/ItemsForAdd.h"
#include "game/shop/market/Goods.h"
#include "game/ui/windows/WindowsController.h"

#include <string>
#include <vector>

namespace engine {
class Random;
}
namespace framework {
class LocalizationManager;
struct IDataService;
}  // namespace framework
namespace items {
class Items;
}
namespace loot {
class DropContainersData;
}
namespace player {
class ExperienceManager;
}

namespace shop {

class AdvancedShopManager;
class MarketProxy;

struct FundedBoxContainerNeeds {
    using FromContainer = void;
    loot::DropContainersData& _dropContainers;
    items::Items& _items;
    player::ExperienceManager& _experienceManager;
    engine::Random& _random;
};

class FundedBoxContainer final : public engine::Implements<>, FundedBoxContainerNeeds {
public:
    explicit FundedBoxContainer(FundedBoxContainerNeeds needs) : FundedBoxContainerNeeds(needs) {}
    std::vector<items::ItemForAdd> GetAllPrizes() const;  // one for each level
    items::ItemsForAdd GetPrizes() const;                 // those that he has reached
private:
    static constexpr int MAX_PRIZES = 12;
};

struct FundedBoxShopNeeds {
    using FromContainer = void;
    framework::IDataService& _dataService;
    IAPsDataBase& _iaPsDataBase;
    MarketProxy& _marketProxy;
    ui::WindowsController& _windows;
    AdvancedShopManager& _advancedShopManager;
    framework::LocalizationManager& _localization;
    FundedBoxContainer& _fundedBoxContainer;
};

class FundedBoxShop final : public engine::Implements<>, FundedBoxShopNeeds {
public:
    using OnBought = engine::Callback<bool /*withDiscount*/>;
    explicit FundedBoxShop(FundedBoxShopNeeds needs);

    void BuyFundedBox(OnBought onBought);  // opens its window, which sells it
    void Buy(int level, OnBought onBought);
    std::string GetPrice(int level) const;

    static inline engine::Global<bool> IsBuy{false};
    engine::Signal<> OnBuy;

private:
    const IAPItem& GetIap(int level) const;  // the higher the level, the dearer
};

}  // namespace shop
