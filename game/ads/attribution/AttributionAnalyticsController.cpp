#include "game/ads/attribution/AttributionAnalyticsController.h"

#include "engine/container/Service.h"
#include "engine/device/Analytics.h"

namespace ads {

void AttributionAnalyticsController::Start() {
    if (_init) return;
    _init = true;
    _analytics.StartAttribution(Tokens::App);
    _analytics.Attribute(Tokens::aj_app_opened);
}

}  // namespace ads

SERVICE(ads::AttributionAnalyticsController)
