/*
 * Registers ads::AnalyticsManager through the STAND_IN macro and holds no logic.
 */
#include "game/ads/AnalyticsManager.h"

#include "engine/container/Service.h"

STAND_IN(ads::AnalyticsManager)
