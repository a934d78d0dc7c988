#pragma once
// What the shop's sections hold, as people write it.

#include "game/framework/tables/Table.h"
#include "game/shop/rubrics/ShopTypes.h"

#include <string>
#include <vector>

namespace shop {

struct SlotValue {
    std::string RegularInAppUid;  // a row of InGameShopData
    std::string FirstInAppUid;    // sold in its place until it has been bought once
    std::string Ribbon;           // the beginning of a ribbon's name
    std::string PrefabUid;        // the name of its card; empty: the one for its kind
    FIELDS(RegularInAppUid, FirstInAppUid, Ribbon, PrefabUid)
};

struct RubricValue {
    std::string Uid;              // also the tab by which the shop is opened
    std::string ParentIfVirtual;  // the rubric in which it stands without a tab of its own
    std::string Icon, LocalizationKey;
    ERubricType Type = ERubricType::Ordinary;
    std::vector<SlotValue> Slots;
    FIELDS(Uid, ParentIfVirtual, Icon, LocalizationKey, Type, Slots)
};

class VerticalShopData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_rotaryShopUpdateTime, _shopUpdateTime, _rubrics)
    const std::string& RotaryShopUpdateTime() const { return _rotaryShopUpdateTime; }  // "5:00", local time
    const std::string& ShopUpdateTime() const { return _shopUpdateTime; }              // of all other rubrics
    const std::vector<RubricValue>& Rubrics() const { return _rubrics; }               // in their order

private:
    std::string _rotaryShopUpdateTime, _shopUpdateTime;
    std::vector<RubricValue> _rubrics;
};

struct Payout {
    ECurrencyType CurrencyType = ECurrencyType::Hard;
    int Price = 0;     // coins, or videos
    int OldPrice = 0;  // 0: it was never dearer
    FIELDS(CurrencyType, Price, OldPrice)
};

struct InGameProductValue {
    struct Reward {
        std::string Uid;  // of an item, maybe with rarity and stars: "Spear.3.2", "Spear.?"
        int Amount = 1;
        FIELDS(Uid, Amount)
    };
    std::string Uid;
    EProductType Type = EProductType::ItemsPack;
    bool IsForRealCurrency = false;  // IAPsDataBase tells what it costs and gives, under the same uid
    std::string Icon, TitleLocalizationKey, DescriptionLocalizationKey;
    std::vector<Reward> Rewards;
    std::vector<Payout> Payouts;  // one after the other
    FIELDS(Uid, Type, IsForRealCurrency, Icon, TitleLocalizationKey, DescriptionLocalizationKey, Rewards, Payouts)
};

class InGameShopData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_products)
    const InGameProductValue* Get(const std::string& uid) const;  // none without one
    const std::vector<InGameProductValue>& GetAll() const { return _products; }

private:
    std::vector<InGameProductValue> _products;
};

}  // namespace shop
