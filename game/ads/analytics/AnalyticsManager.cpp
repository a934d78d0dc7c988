#include "game/ads/analytics/AnalyticsManager.h"

#include "engine/container/Service.h"

STAND_IN(ads::AnalyticsManager)
