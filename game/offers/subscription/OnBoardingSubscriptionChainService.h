#pragma once
#include "engine/container/Container.h"
#include "engine/time/Later.h"
#include "game/offers/subscription/ISubscriptionState.h"

namespace offers {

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

}  // namespace offers
