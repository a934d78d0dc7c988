/*
 * Passes events on to the provider in one of three forms: a bare name, a name with a tree of data,
 * or a name with one text. The stored conversion counter is touched only by SendConversion, which
 * Initialize calls.
 */
#pragma once
#include "engine/container/Container.h"
#include "game/ads/analytics/IAnalyticsProvider.h"

namespace engine {
class KeyValueStore;
}

namespace ads {

// Hands events to the provider. Each third start of the program is reported, too.
class AnalyticsController final : public engine::Implements<engine::IInitializable> {
public:
    static constexpr const char* CONVERSIONS_KEY = "conversions";
    AnalyticsController(engine::Analytics& analytics, engine::KeyValueStore& store)
        : _provider(analytics), _store(store) {}
    void Initialize() override { SendConversion(); }

    // Raises the counter at each call, so an extra call brings the next report forward.
    void SendConversion();
    void SendEvent(const std::string& eventName) { _provider.SendEvent(eventName); }
    void SendEvent(const std::string& eventName, const engine::EventData& node) {
        _provider.SendEventJson(eventName, node);
    }
    void SendEventParam(const std::string& eventName, const std::string& param) {
        _provider.SendEventParam(eventName, param);
    }

private:
    AppMetricProvider _provider;
    engine::KeyValueStore& _store;
};

}  // namespace ads
