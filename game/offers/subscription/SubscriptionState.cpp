#include "game/offers/subscription/SubscriptionState.h"

#include "engine/container/Service.h"

STAND_IN(offers::SubscriptionState)
