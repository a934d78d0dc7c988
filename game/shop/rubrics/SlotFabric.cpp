#include "game/shop/rubrics/SlotFabric.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/items/artefacts/ArtefactsFromTables.h"
#include "game/items/table/Items.h"
#include "game/offers/timeoffers/TimeOfferState.h"
#include "game/shop/advanced/AdvancedShopHelper.h"
#include "game/shop/lootboxes/LootBoxes.h"
#include "game/shop/rubrics/SlotsSate.h"

#include <algorithm>

namespace shop {

// --- What it sells ---

items::ItemForAdd ProductFabric::ItemOf(const std::string& uid, int amount) const {
    using items::ArtefactsFromTables;
    const items::Item* item = _items.Get(ArtefactsFromTables::GetItemUid(uid));
    items::ItemForAdd made{.Uid = ArtefactsFromTables::GetItemUid(uid),
                           .Quantity = amount,
                           .Rare = ArtefactsFromTables::GetRare(uid, item),
                           .Stars = ArtefactsFromTables::GetStars(uid),
                           .Kind = item->Kind,
                           .Icon = item->Icon};
    return made;
}
items::ItemsForAdd ProductFabric::RewardsOf(const InGameProductValue& row) const {
    items::ItemsForAdd rewards;
    for (const InGameProductValue::Reward& each : row.Rewards) {
        items::ItemForAdd& reward = rewards.Items.emplace_back(ItemOf(each.Uid, each.Amount));
        if (!items::ArtefactsFromTables::IsArtefact(*_items.Get(reward.Uid))) continue;
        reward.Rare = std::max(reward.Rare, 1);  // what he pays for is better than a common weapon
        reward.Stars = std::max(reward.Stars, 1);
    }
    return rewards;
}
items::ItemsForAdd ProductFabric::RewardsOf(const IAPItem& product) const {
    items::ItemsForAdd rewards;
    for (const Valuable& each : product.Rewards) {
        items::ItemForAdd& reward = rewards.Items.emplace_back(ItemOf(each.Product, each.Amount));
        reward.Rare = each.Rare;
        reward.Stars = each.Stars;
    }
    return rewards;
}
// The likeliest last: who looks sees the best first.
items::ItemsForAdd ProductFabric::PrizesOf(const std::string& uid) const {
    items::ItemsForAdd prizes;
    const LootBoxModel* box = _lootBoxes.GetLootBox(uid);
    if (!box) return prizes;
    std::vector<LootBoxItemEntry> entries = box->Items;
    std::erase_if(entries, [](const LootBoxItemEntry& each) { return !each.IsAvailable; });
    std::ranges::stable_sort(entries, {}, &LootBoxItemEntry::Chance);
    for (const LootBoxItemEntry& each : entries) {
        items::ItemForAdd& prize = prizes.Items.emplace_back(ItemOf(each.Name, each.Count));
        prize.Rare = each.Rare;
        prize.Stars = each.Stars;
    }
    return prizes;
}

std::shared_ptr<IProduct> ProductFabric::Create(const InGameProductValue& row) const {
    std::string icon = row.Icon, title = row.TitleLocalizationKey, description = row.DescriptionLocalizationKey;
    items::ItemsForAdd rewards;
    if (row.IsForRealCurrency) {
        const IAPItem& product = _iapsDataBase.Get(row.Uid);
        rewards = RewardsOf(product);
        if (icon.empty()) icon = product.Icon;
        if (title.empty()) title = product.Header;
        if (description.empty()) description = product.Description;
    } else {
        rewards = RewardsOf(row);
    }

    std::shared_ptr<IProduct> made;
    const int amount = rewards.Items.empty() ? 0 : rewards.Items.front().Quantity;
    switch (row.Type) {
        case EProductType::HardCurrency:
        case EProductType::SoftCurrency: {
            auto product = std::make_shared<CurrencyProduct>(_currency);
            product->Currency =
                row.Type == EProductType::HardCurrency ? money::CoinsType::Hard : money::CoinsType::Soft;
            product->Amount = amount;
            made = product;
            break;
        }
        case EProductType::ItemsPack: {
            auto product = std::make_shared<ItemsPackProduct>(_itemsPack);
            product->Items = std::move(rewards);
            product->DescriptionLocalization = description;
            made = product;
            break;
        }
        case EProductType::LootBox: {
            auto product = std::make_shared<LootBoxProduct>(_lootBox);
            product->LootBoxUid = rewards.Items.empty() ? row.Uid : rewards.Items.front().Uid;
            product->Count = amount;
            product->Items = PrizesOf(product->LootBoxUid);
            product->DescriptionLocalization = description;
            made = product;
            break;
        }
        case EProductType::FundedBox:
            made = std::make_shared<FundedBoxProduct>(_fundedBox, _fundedBoxContainer);
            break;
        case EProductType::Idol: {
            auto product = std::make_shared<IdolProduct>(_idol);
            product->Idols = std::move(rewards);
            made = product;
            break;
        }
        case EProductType::TimeOffer:
            return nullptr;  // made from an offer's state
    }
    made->Uid = row.Uid;
    made->Icon = icon;
    made->TitleLocalization = title;
    return made;
}

std::shared_ptr<CurrencyProduct> ProductFabric::CreateWithFirstBonus(const InGameProductValue& regular,
                                                                     const InGameProductValue& first) const {
    const auto later = std::dynamic_pointer_cast<CurrencyProduct>(Create(regular));
    auto product = std::dynamic_pointer_cast<CurrencyProduct>(Create(first));
    if (!later || !product || later->Currency != product->Currency) return nullptr;
    product->OldAmount = later->Amount;
    product->Uid = first.Uid + "." + regular.Uid;
    return product;
}

std::shared_ptr<IProduct> ProductFabric::Create(const std::shared_ptr<offers::TimeOfferState>& offer) const {
    const IAPItem& row = _iapsDataBase.Get(offer->Settings.UidShop);
    auto product = std::make_shared<TimeOfferProduct>(_timeOffer, offer);
    product->Items = RewardsOf(row);
    product->AreIdols = row.Type == IAPsType::Idol;
    product->Uid = row.Uid;
    product->Icon = row.Icon;
    product->TitleLocalization = row.Header;
    return product;
}

// --- How it is paid ---

std::shared_ptr<IPayout> PayoutFactoryFacade::Create(const std::string& product, const Payout& payout) const {
    const std::string uid = product + "." + engine::ToText(payout.CurrencyType);
    switch (payout.CurrencyType) {
        case ECurrencyType::Free:
            return std::make_shared<FreePayout>(uid, _free);
        case ECurrencyType::Video:
            return std::make_shared<VideoPayout>(uid, _video, payout.Price, _slotsSate.GetVideoCounter(uid));
        default:
            return std::make_shared<CurrencyPayout>(
                uid, _currency,
                payout.CurrencyType == ECurrencyType::Hard ? money::CoinsType::Hard : money::CoinsType::Soft,
                Price{payout.Price, payout.OldPrice});
    }
}
std::shared_ptr<IPayout> PayoutFactoryFacade::CreateList(const std::string& product, const std::vector<Payout>& payouts,
                                                         std::shared_ptr<IPayout> last) const {
    std::vector<std::shared_ptr<IPayout>> list;
    for (const Payout& each : payouts) list.push_back(Create(product, each));
    const auto paid =
        std::ranges::count_if(list, [&](const auto& each) { return _slotsSate.IsPurchased(each->Uid()); });
    list.push_back(std::move(last));
    return std::make_shared<PayoutList>(std::move(list), static_cast<std::size_t>(paid));
}

// What costs nothing but time is used up with its last payout. What costs coins can be bought for ever.
std::shared_ptr<IPayout> PayoutFactoryFacade::CreateInGame(const InGameProductValue& row) const {
    const bool isForCoins = row.Payouts.size() == 1 && row.Payouts.front().CurrencyType != ECurrencyType::Free &&
                            row.Payouts.front().CurrencyType != ECurrencyType::Video;
    return isForCoins ? Create(row.Uid, row.Payouts.front())
                      : CreateList(row.Uid, row.Payouts, std::make_shared<WaitingPayout>());
}
std::shared_ptr<IPayout> PayoutFactoryFacade::CreateInGameWithLastInactive(const std::string& product,
                                                                           const Payout& payout) const {
    return CreateList(product, {payout}, std::make_shared<InactivePayout>());
}
std::shared_ptr<IPayout> PayoutFactoryFacade::CreateInApp(const std::string& product, EProductType type) const {
    const std::string uid = product + ".Real";
    if (type == EProductType::FundedBox) return std::make_shared<FundedBoxPayout>(uid, _fundedBox);
    return std::make_shared<InAppPayout>(
        uid, _inApp, product,
        InAppPayout::Texts{_advancedShopHelper.GetPrice(product), _advancedShopHelper.GetOldPrice(product),
                           _advancedShopHelper.GetDiscount(product)});
}

// --- The slot ---

std::shared_ptr<Slot> SlotFabric::Create(const std::string& rubric, const SlotValue& row) const {
    const InGameProductValue* regular = _inGameShopData.Get(row.RegularInAppUid);
    const InGameProductValue* first = row.FirstInAppUid.empty() || _slotsSate.IsPurchased(row.FirstInAppUid + ".Real")
                                          ? nullptr
                                          : _inGameShopData.Get(row.FirstInAppUid);
    auto slot = std::make_shared<Slot>();
    if (regular) slot->Product = first ? _products.CreateWithFirstBonus(*regular, *first) : _products.Create(*regular);
    if (!slot->Product) {
        engine::LogError(engine::Format("[SlotFabric] nothing can be sold as [{0}] in the rubric [{1}]",
                                        row.RegularInAppUid, rubric));
        return nullptr;
    }
    const bool isForMoney = regular->IsForRealCurrency && (!first || first->IsForRealCurrency);
    if (isForMoney && first)
        slot->Payout = std::make_shared<PayoutList>(std::vector{_payouts.CreateInApp(first->Uid, first->Type),
                                                                _payouts.CreateInApp(regular->Uid, regular->Type)},
                                                    0);
    else if (isForMoney)
        slot->Payout = _payouts.CreateInApp(regular->Uid, regular->Type);
    else
        slot->Payout = _payouts.CreateInGame(first ? *first : *regular);
    slot->RubricUid = rubric;
    slot->Ribbon = row.Ribbon;
    slot->PrefabUid = row.PrefabUid;
    return slot;
}

std::shared_ptr<Slot> SlotFabric::Create(const std::string& rubric,
                                         const std::shared_ptr<offers::TimeOfferState>& offer) const {
    auto slot = std::make_shared<Slot>();
    slot->RubricUid = rubric;
    slot->PrefabUid = "TimeOfferSlotView_" + offer->Settings.Uid;
    slot->Product = _products.Create(offer);
    slot->Payout = _payouts.CreateInApp(offer->Settings.UidShop, EProductType::TimeOffer);
    return slot;
}

}  // namespace shop

SERVICE(shop::ProductFabric)
SERVICE(shop::PayoutFactoryFacade)
SERVICE(shop::SlotFabric)
