#pragma once
#include "engine/container/Container.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/money/coins/CoinsValue.h"

namespace money {

// Base of those who change balances: reports each change in the same way.
class AbstractCoinsManager : public engine::Implements<> {
public:
    virtual ~AbstractCoinsManager() = default;
    virtual void Add(const CoinsValue& value) = 0;
    virtual void Sub(const CoinsValue& value) = 0;

protected:
    explicit AbstractCoinsManager(ads::AnalyticsRaft& analytics) : _analyticsRaft(analytics) {}
    void SendAddAnalytics(const CoinsValue& value) {
        _analyticsRaft.CoinsAdd(value.Type, value.Quantity, Placement(value));
    }
    void SendSubAnalytics(const CoinsValue& value) {
        _analyticsRaft.CoinsSub(value.Type, value.Quantity, Placement(value));
    }

private:
    static std::string Placement(const CoinsValue& value) {
        return value.Placement.empty() ? "unknown" : value.Placement;
    }
    ads::AnalyticsRaft& _analyticsRaft;
};

}  // namespace money
