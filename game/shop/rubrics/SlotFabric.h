#pragma once
// Makes a slot from its row: what it sells, and how it is paid.

#include "engine/container/Container.h"
#include "game/shop/rubrics/Payouts.h"
#include "game/shop/rubrics/Products.h"
#include "game/shop/rubrics/Slot.h"
#include "game/shop/rubrics/VerticalShopData.h"

#include <memory>
#include <string>
#include <vector>

namespace items {
class Items;
}

namespace shop {

class AdvancedShopHelper;
class IAPsDataBase;
class LootBoxes;
class SlotsSate;
struct IAPItem;

struct ProductFabricNeeds {
    using FromContainer = void;
    IRewardService<CurrencyProduct>& _currency;
    IRewardService<ItemsPackProduct>& _itemsPack;
    IRewardService<LootBoxProduct>& _lootBox;
    IRewardService<FundedBoxProduct>& _fundedBox;
    IRewardService<IdolProduct>& _idol;
    IRewardService<TimeOfferProduct>& _timeOffer;
    IAPsDataBase& _iapsDataBase;
    LootBoxes& _lootBoxes;
    items::Items& _items;
    FundedBoxContainer& _fundedBoxContainer;
};

class ProductFabric final : public engine::Implements<>, ProductFabricNeeds {
public:
    explicit ProductFabric(ProductFabricNeeds needs) : ProductFabricNeeds(needs) {}
    std::shared_ptr<IProduct> Create(const InGameProductValue& row) const;
    // The first purchase gives what `first` tells, all others what `regular` does.
    std::shared_ptr<CurrencyProduct> CreateWithFirstBonus(const InGameProductValue& regular,
                                                          const InGameProductValue& first) const;
    std::shared_ptr<IProduct> Create(const std::shared_ptr<offers::TimeOfferState>& offer) const;
    items::ItemForAdd ItemOf(const std::string& uid, int amount) const;  // "Spear.3.2"
    items::ItemsForAdd PrizesOf(const std::string& lootBox) const;

private:
    items::ItemsForAdd RewardsOf(const InGameProductValue& row) const;
    items::ItemsForAdd RewardsOf(const IAPItem& product) const;
};

struct PayoutFactoryFacadeNeeds {
    using FromContainer = void;
    IPayoutService<CurrencyPayout>& _currency;
    IPayoutService<FreePayout>& _free;
    IPayoutService<VideoPayout>& _video;
    IPayoutService<InAppPayout>& _inApp;
    IPayoutService<FundedBoxPayout>& _fundedBox;
    SlotsSate& _slotsSate;
    AdvancedShopHelper& _advancedShopHelper;
};

class PayoutFactoryFacade final : public engine::Implements<>, PayoutFactoryFacadeNeeds {
public:
    explicit PayoutFactoryFacade(PayoutFactoryFacadeNeeds needs) : PayoutFactoryFacadeNeeds(needs) {}
    std::shared_ptr<IPayout> CreateInGame(const InGameProductValue& row) const;
    std::shared_ptr<IPayout> CreateInGameWithLastInactive(const std::string& product, const Payout& payout) const;
    std::shared_ptr<IPayout> CreateInApp(const std::string& product, EProductType type) const;

private:
    std::shared_ptr<IPayout> Create(const std::string& product, const Payout& payout) const;
    std::shared_ptr<IPayout> CreateList(const std::string& product, const std::vector<Payout>& payouts,
                                        std::shared_ptr<IPayout> last) const;
};

struct SlotFabricNeeds {
    using FromContainer = void;
    InGameShopData& _inGameShopData;
    ProductFabric& _products;
    PayoutFactoryFacade& _payouts;
    SlotsSate& _slotsSate;
};

class SlotFabric final : public engine::Implements<>, SlotFabricNeeds {
public:
    explicit SlotFabric(SlotFabricNeeds needs) : SlotFabricNeeds(needs) {}
    std::shared_ptr<Slot> Create(const std::string& rubric, const SlotValue& row) const;  // none for an unknown product
    std::shared_ptr<Slot> Create(const std::string& rubric, const std::shared_ptr<offers::TimeOfferState>& offer) const;
};

}  // namespace shop
