#include "game/offers/coins/CoinsInitializer.h"

#include "engine/container/Service.h"

STAND_IN(offers::CoinsInitializer)
