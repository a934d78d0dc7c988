#pragma once
// Services of the offers while nothing is sold.

#include "engine/container/Container.h"
#include "engine/time/Later.h"
#include "game/offers/ISubscriptionState.h"

namespace app {
struct PlayerJson;
}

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

class OnBoardingSubscriptionChainService final : public engine::Implements<IOnBoardingSubscriptionChainService> {
public:
    explicit OnBoardingSubscriptionChainService(engine::Later& later) : _later(later) {}
    void SetEndSubscriptionShow(engine::Callback<> action) override {
        _later.In(this, 0, [action = std::move(action)] { action(); });
    }
    void OpenNextWindow() override {}

private:
    engine::Later& _later;
};

class PerksManager final : public engine::Implements<> {
public:
    void ChangeAllCoefs() {}
    static float GetCurrentCoef(int /*perk*/) { return 1; }
};

class CoinsInitializer final : public engine::Implements<> {
public:
    void Initialize(app::PlayerJson&) {}
    void Refresh(app::PlayerJson&) {}
};

}  // namespace offers
