#include "game/offers/missing/ThingsInDublons.h"

#include "engine/container/Service.h"

STAND_IN(offers::ThingsInDublons)
