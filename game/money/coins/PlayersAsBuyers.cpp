/*
 * Registers PlayersAsBuyers as a service; the flag itself lives in the header.
 */
#include "game/money/coins/PlayersAsBuyers.h"

#include "engine/container/Service.h"

SERVICE(money::PlayersAsBuyers)
