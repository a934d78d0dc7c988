#pragma once
#include "engine/container/Container.h"
#include "game/money/subscription/ISubscriptionState.h"

namespace engine {
class Store;
}
namespace framework {
struct IDataService;
}

namespace offers {

class SubscriptionsDataBase;
struct SubscriptionRewardSettings;

struct SubscriptionStateNeeds {
    using FromContainer = void;
    engine::Store& _store;
    SubscriptionsDataBase& _table;
    SubscriptionRewardSettings& _settings;
    money::OnGetProVersion& _onGetProVersion;
    framework::IDataService& _dataService;
};

// Tells whether the player subscribes, and whether he has the pro version. The device's store alone knows that: nothing
// of it is saved.
class SubscriptionState final : public engine::Implements<money::ISubscriptionState>, SubscriptionStateNeeds {
public:
    static constexpr const char* PRO_VERSION = "ProVersion";  // the product

    explicit SubscriptionState(SubscriptionStateNeeds needs);
    bool HasSubscription() const override { return _hasSubscription; }
    bool HasProVersion() const override { return _hasProVersion; }
    const engine::Stream<bool>& SubscriptionChanged() const override { return _changed; }
    const money::SubscriptionReward& Reward() const override { return _reward; }

private:
    void OnOwnedChanged();
    void Read();

    bool _hasSubscription = false, _hasProVersion = false;
    engine::Stream<bool> _changed;
    money::SubscriptionReward _reward;
};

}  // namespace offers
