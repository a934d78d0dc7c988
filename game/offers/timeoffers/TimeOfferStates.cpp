#include "game/offers/timeoffers/TimeOfferStates.h"

#include "engine/container/Service.h"

STAND_IN(offers::TimeOfferStates)
