/*
 * Registers ads::AttributionAnalyticsController through the STAND_IN macro and holds no logic.
 */
#include "game/ads/AttributionAnalyticsController.h"

#include "engine/container/Service.h"

STAND_IN(ads::AttributionAnalyticsController)
