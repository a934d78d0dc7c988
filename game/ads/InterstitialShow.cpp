/*
 * Registers ads::InterstitialShow through the STAND_IN macro and holds no logic.
 */
#include "game/ads/InterstitialShow.h"

#include "engine/container/Service.h"

STAND_IN(ads::InterstitialShow)
