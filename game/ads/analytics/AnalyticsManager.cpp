/*
 * Registers ads::AnalyticsManager as a service; its methods are in the header.
 */
#include "game/ads/analytics/AnalyticsManager.h"

#include "engine/container/Service.h"

SERVICE(ads::AnalyticsManager)
