#include "game/offers/subscription/SubscriptionDataService.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/offers/subscription/SubscriptionTables.h"

namespace offers {

std::string SubscriptionDataService::Text(const std::string& id, const std::string& value) const {
    return engine::Format(_localization.Get(id), value);
}

std::vector<std::string> SubscriptionDataService::GetFeatureTexts() const {
    const SubscriptionUiSettings& ids = _uiSettings;
    return {Text(ids.FeatureMoreProcessesLocalizationKey, engine::ToText(_rewards.MoreProcesses)),
            Text(ids.FeatureSaveEquip),
            Text(ids.FeatureDailyDublonsLocalizationKey, engine::ToText(_rewards.DailyDublons)),
            Text(ids.FeatureFreeDefine),
            Text(ids.FeatureLessNoiseLocalizationKey, engine::ToText(_rewards.LessNoise)),
            Text(ids.FeatureExtendedInventoryLocalizationKey, engine::ToText(_rewards.ExtendWarehouse)),
            Text(ids.FeatureFreeRepair),
            Text(ids.FeatureGunFightLocalizationKey)};
}
std::string SubscriptionDataService::GetAgreementText(const std::string& price, bool withTrial) const {
    return Text(withTrial ? _uiSettings.AgreementLocalizationKeyAndroid : _uiSettings.AgreementLocalizationKeyAndroid2,
                price);
}
std::string SubscriptionDataService::GetDescriptionText(const std::string& price, bool isYear, bool first) const {
    return Text(isYear  ? _uiSettings.DescriptionLocalizationKeyIOS1
                : first ? _uiSettings.DescriptionLocalizationKeyIOS2
                        : _uiSettings.DescriptionLocalizationKeyIOS3,
                price);
}
std::string SubscriptionDataService::GetButtonText(bool first) const { return Text(_uiSettings.GetButtonText(first)); }
std::string SubscriptionDataService::GetPriceText(std::size_t period, const std::string& price) const {
    return Text(_uiSettings.PricesLocalizationKeys.at(period), price);
}

}  // namespace offers

SERVICE(offers::SubscriptionDataService)
