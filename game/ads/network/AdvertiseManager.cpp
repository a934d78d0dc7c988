#include "game/ads/network/AdvertiseManager.h"

#include "engine/container/Service.h"

SERVICE(ads::AdvertiseManager)
