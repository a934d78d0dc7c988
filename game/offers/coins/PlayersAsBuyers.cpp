#include "game/offers/coins/PlayersAsBuyers.h"

#include "engine/container/Service.h"

STAND_IN(offers::PlayersAsBuyers)
