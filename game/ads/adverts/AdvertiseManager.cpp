/*
 * Registers ads::AdvertiseManager through the STAND_IN macro and holds no logic.
 */
#include "game/ads/adverts/AdvertiseManager.h"

#include "engine/container/Service.h"

STAND_IN(ads::AdvertiseManager)
