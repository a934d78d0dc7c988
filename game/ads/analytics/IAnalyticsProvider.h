#pragma once
#include "engine/device/Analytics.h"

namespace ads {

// Sends events to a service outside the game.
struct IAnalyticsProvider {
    virtual ~IAnalyticsProvider() = default;
    virtual void SendConversion() = 0;
    virtual void SendEvent(const std::string& eventName) = 0;
    virtual void SendEventJson(const std::string& eventName, const engine::EventData& node) = 0;
    virtual void SendEventParam(const std::string& eventName, const std::string& param) = 0;
};

// Sends events to the analytics of the device. A lone text is sent as a key without a value.
class AppMetricProvider : public IAnalyticsProvider {
public:
    explicit AppMetricProvider(engine::Analytics& analytics) : _analytics(analytics) {}
    void SendConversion() override { _analytics.Report("conversion"); }
    void SendEvent(const std::string& eventName) override { _analytics.Report(eventName); }
    void SendEventJson(const std::string& eventName, const engine::EventData& node) override {
        _analytics.Report(eventName, node);
    }
    void SendEventParam(const std::string& eventName, const std::string& param) override {
        _analytics.Report(eventName, {{param, ""}});
    }

private:
    engine::Analytics& _analytics;
};
using IOSProvider = AppMetricProvider;

}  // namespace ads
