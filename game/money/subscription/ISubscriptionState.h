#pragma once
#include "engine/time/Value.h"

namespace money {

// What the subscription changes for the player. All share one record, so whoever keeps a reference to it reads the
// present values.
struct SubscriptionReward {
    float FlySpeedCoef = 1;
    float NoiseCoef = 1;
    int ExtendWarehouse = 5;  // more cells for subscribers
    int MoreProcesses = 0;
};

// What the player has subscribed to, or bought for good.
struct ISubscriptionState {
    virtual ~ISubscriptionState() = default;
    virtual bool HasSubscription() const = 0;
    virtual bool HasProVersion() const = 0;
    virtual const engine::Stream<bool>& SubscriptionChanged() const = 0;
    virtual const SubscriptionReward& Reward() const = 0;
};
struct OnGetProVersion : engine::Signal<bool> {};

struct IOnBoardingSubscriptionChainService {
    virtual ~IOnBoardingSubscriptionChainService() = default;
    virtual void SetEndSubscriptionShow(engine::Callback<> action) = 0;  // called once the last window has gone
    virtual void OpenNextWindow() = 0;
};

}  // namespace money
