/*
 * Registers ads::InterstitialShow as a service; its behaviour is in the header.
 */
#include "game/ads/adverts/InterstitialShow.h"

#include "engine/container/Service.h"

SERVICE(ads::InterstitialShow)
