#include "engine/container/Service.h"
#include "engine/time/Later.h"
#include "game/items/backpack/TempExtendBackpackManager.h"
#include "game/money/subscription/ISubscriptionState.h"

namespace offers {

// All pockets are open to subscribers.
class SubscriptionRewardSystem final : public engine::Implements<engine::IInitializable> {
public:
    SubscriptionRewardSystem(money::ISubscriptionState& subscription, items::TempExtendBackpackManager& backpack,
                             engine::Later& later)
        : _subscription(subscription), _backpack(backpack), _later(later) {}

    // In the first frame: what lies in the pockets is loaded by then, and isn't lost with them.
    void Initialize() override {
        _later.In(this, 0, [this] { Reward(_subscription.HasSubscription()); });
        _subscription.SubscriptionChanged().Listen(this, &SubscriptionRewardSystem::Reward);
    }
    void Reward(bool has) { has ? _backpack.ExtendToMax() : _backpack.ExtendToLast(); }

private:
    money::ISubscriptionState& _subscription;
    items::TempExtendBackpackManager& _backpack;
    engine::Later& _later;
};

}  // namespace offers

SERVICE(offers::SubscriptionRewardSystem)
