#pragma once
// Sends events through the phone's own side of the program, for a build whose analytics live there.

#include "game/ads/analytics/IAnalyticsProvider.h"
#include "game/framework/platform/NativeBridge.h"

namespace ads {

class AndroidProvider final : public IAnalyticsProvider {
public:
    explicit AndroidProvider(engine::Device& device) : _analytics(device, "sdk.Analytics") {}
    void SendConversion() override { _analytics.Invoke("sendConversion"); }
    void SendEvent(const std::string& eventName) override { _analytics.Invoke("sendEvent", {eventName}); }
    void SendEventJson(const std::string& eventName, const engine::EventData& node) override {
        _analytics.Invoke("sendEventJson", {eventName, node.Text()});
    }
    void SendEventParam(const std::string& eventName, const std::string& param) override {
        _analytics.Invoke("sendEventParam", {eventName, param});
    }

private:
    framework::AndroidStaticBridge _analytics;
};

class AndroidAnalyticsManager final {
public:
    explicit AndroidAnalyticsManager(engine::Device& device) : _analytics(device, "proxy.GetAnalytics") {}
    void Event(const std::string& value) { _analytics.Invoke("Send", {value}); }
    void Event(const std::string& value, const engine::EventData& data) {
        _analytics.Invoke("Send", {value, data.Text()});
    }
    void Conversion() { _analytics.Invoke("Conversion"); }

private:
    framework::AndroidBridge _analytics;
};

}  // namespace ads
