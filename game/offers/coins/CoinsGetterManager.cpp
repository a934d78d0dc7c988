#include "game/offers/coins/CoinsGetterManager.h"

#include "engine/container/Service.h"

STAND_IN(offers::CoinsGetterManager)
