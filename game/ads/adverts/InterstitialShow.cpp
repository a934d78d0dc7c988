#include "game/ads/adverts/InterstitialShow.h"

#include "engine/container/Service.h"

STAND_IN(ads::InterstitialShow)
