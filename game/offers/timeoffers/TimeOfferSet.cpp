#include "game/offers/timeoffers/TimeOfferSet.h"

#include "engine/container/Service.h"

STAND_IN(offers::TimeOfferSet)
