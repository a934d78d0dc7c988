#pragma once
#include "engine/time/Value.h"

namespace offers {

// What the subscription changes for the player.
struct SubscriptionReward {
    float FlySpeedCoef = 1;
    float NoiseCoef = 1;
    int ExtendWarehouse = 5;  // cells
};

// What the shop says of it.
struct ISubscriptionState {
    virtual ~ISubscriptionState() = default;
    virtual bool HasSubscription() const = 0;
    virtual bool HasProVersion() const = 0;
    virtual const engine::Stream<bool>& SubscriptionChanged() const = 0;
    virtual const SubscriptionReward& Reward() const = 0;
};

struct IOnBoardingSubscriptionChainService {
    virtual ~IOnBoardingSubscriptionChainService() = default;
    virtual void SetEndSubscriptionShow(engine::Callback<> action) = 0;
    virtual void OpenNextWindow() = 0;
};

}  // namespace offers
