/*
 * Registers ads::AdvertiseShow through the STAND_IN macro and holds no logic.
 */
#include "game/ads/AdvertiseShow.h"

#include "engine/container/Service.h"

STAND_IN(ads::AdvertiseShow)
