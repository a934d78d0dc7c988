#include "game/offers/coins/PlayersAsBuyers.h"

#include "engine/container/Service.h"

SERVICE(offers::PlayersAsBuyers)
