#pragma once
#include "game/framework/tables/Table.h"
#include "game/offers/subscription/SubscriptionTypes.h"

#include <string>
#include <vector>

namespace offers {

struct Subscription {
    std::string Uid;
    float Price = 0;  // in dollars, until the store tells its own
    FIELDS(Uid, Price)
};

// What the store sells for a period: a row for each ESubscriptionPeriod.
class SubscriptionsDataBase final : public engine::Trackable {
public:
    FIELDS(_subscriptions)
    const std::vector<Subscription>& GetAll() const { return _subscriptions; }
    const Subscription& GetByType(ESubscriptionPeriod period) const {
        return _subscriptions.at(static_cast<std::size_t>(period));
    }
    const Subscription* Find(const std::string& uid) const;  // none: it is no subscription

private:
    std::vector<Subscription> _subscriptions;
};

// What subscribers get on top.
struct SubscriptionRewardSettings final : engine::Trackable {
    int DailyDublons = 60;
    float UpFlySpeed = 10;  // percent
    int MoreProcesses = 6;
    float LessNoise = 50;     // percent
    int ExtendWarehouse = 5;  // cells
    FIELDS(DailyDublons, UpFlySpeed, MoreProcesses, LessNoise, ExtendWarehouse)
};

// Ids of the texts that sell the subscription.
struct SubscriptionUiSettings final : engine::Trackable {
    std::string AgreementLocalizationKeyAndroid, AgreementLocalizationKeyAndroid2;  // with free days, without
    std::string DescriptionLocalizationKeyIOS1, DescriptionLocalizationKeyIOS2,
        DescriptionLocalizationKeyIOS3;  // a year, a week, a week after free days
    std::string FeatureMoreProcessesLocalizationKey, FeatureSaveEquip, FeatureDailyDublonsLocalizationKey,
        FeatureFreeDefine, FeatureLessNoiseLocalizationKey, FeatureExtendedInventoryLocalizationKey, FeatureFreeRepair,
        FeatureGunFightLocalizationKey;
    std::string FirstButtonTextKey, SecondButtonTextKey;
    std::vector<std::string> PricesLocalizationKeys;  // for each period
    FIELDS(AgreementLocalizationKeyAndroid, AgreementLocalizationKeyAndroid2, DescriptionLocalizationKeyIOS1,
           DescriptionLocalizationKeyIOS2, DescriptionLocalizationKeyIOS3, FeatureMoreProcessesLocalizationKey,
           FeatureSaveEquip, FeatureDailyDublonsLocalizationKey, FeatureFreeDefine, FeatureLessNoiseLocalizationKey,
           FeatureExtendedInventoryLocalizationKey, FeatureFreeRepair, FeatureGunFightLocalizationKey,
           FirstButtonTextKey, SecondButtonTextKey, PricesLocalizationKeys)
    const std::string& GetButtonText(bool first) const { return first ? FirstButtonTextKey : SecondButtonTextKey; }
};

}  // namespace offers
