#pragma once
// Where the game tells how it is played: _analytics.Event("assets_download", {{"download", "40"}}).

#include "engine/container/Container.h"
#include "engine/device/Analytics.h"

#include <string>

namespace ads {

class AnalyticsManager final : public engine::Implements<> {
public:
    explicit AnalyticsManager(engine::Analytics& analytics) : _analytics(analytics) {}

    void Event(const std::string& value) { _analytics.Report(value); }
    void Event(const std::string& value, const std::string& param) { _analytics.Report(value, {{param, ""}}); }
    void Event(const std::string& value, const char* param) { Event(value, std::string(param)); }
    void Event(const std::string& value, const engine::EventData& data) { _analytics.Report(value, data); }

private:
    engine::Analytics& _analytics;
};

}  // namespace ads
