#include "game/ads/analytics/AttributionAnalyticsController.h"

#include "engine/container/Service.h"

STAND_IN(ads::AttributionAnalyticsController)
