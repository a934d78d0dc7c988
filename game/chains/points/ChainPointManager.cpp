#include "game/chains/points/ChainPointManager.h"

#include "engine/container/Service.h"

STAND_IN(chains::ChainPointManager)
