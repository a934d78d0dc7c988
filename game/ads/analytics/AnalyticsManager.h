/*
 * Gives the game one overloaded Event method and picks the matching call of the
 * AnalyticsController by the type of the second argument.
 */
#pragma once
// Where the game tells how it is played: _analytics.Event("assets_download", {{"download", "40"}}).

#include "game/ads/analytics/AnalyticsController.h"

namespace ads {

class AnalyticsManager final : public engine::Implements<> {
public:
    explicit AnalyticsManager(AnalyticsController& analytics) : _analytics(analytics) {}

    void Event(const std::string& value) { _analytics.SendEvent(value); }
    void Event(const std::string& value, const std::string& param) { _analytics.SendEventParam(value, param); }
    // The conversion to std::string is needed: with the bare pointer this overload would call
    // itself without end.
    void Event(const std::string& value, const char* param) { Event(value, std::string(param)); }
    void Event(const std::string& value, const engine::EventData& data) { _analytics.SendEvent(value, data); }

private:
    AnalyticsController& _analytics;
};

}  // namespace ads
