#pragma once
#include "engine/container/Container.h"
#include "game/offers/subscription/ISubscriptionState.h"

namespace offers {

class SubscriptionState final : public engine::Implements<ISubscriptionState> {
public:
    bool HasSubscription() const override { return false; }
    bool HasProVersion() const override { return false; }
    const engine::Stream<bool>& SubscriptionChanged() const override { return _changed; }
    const SubscriptionReward& Reward() const override { return _reward; }

private:
    engine::Stream<bool> _changed;
    SubscriptionReward _reward;
};

}  // namespace offers
