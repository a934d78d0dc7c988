#pragma once
#include "engine/container/Container.h"

#include <string>
#include <vector>

namespace framework {
class LocalizationManager;
}

namespace offers {

struct SubscriptionRewardSettings;
struct SubscriptionUiSettings;

struct SubscriptionDataServiceNeeds {
    using FromContainer = void;
    SubscriptionUiSettings& _uiSettings;
    SubscriptionRewardSettings& _rewards;
    framework::LocalizationManager& _localization;
};

// The words that sell the subscription. `first`: no free days come before it.
class SubscriptionDataService final : public engine::Implements<>, SubscriptionDataServiceNeeds {
public:
    explicit SubscriptionDataService(SubscriptionDataServiceNeeds needs) : SubscriptionDataServiceNeeds(needs) {}

    std::vector<std::string> GetFeatureTexts() const;  // eight
    std::string GetAgreementText(const std::string& price, bool withTrial) const;
    std::string GetDescriptionText(const std::string& price, bool isYear, bool first) const;
    std::string GetButtonText(bool first) const;
    std::string GetPriceText(std::size_t period, const std::string& price) const;

private:
    std::string Text(const std::string& id, const std::string& value = "") const;
};

}  // namespace offers
