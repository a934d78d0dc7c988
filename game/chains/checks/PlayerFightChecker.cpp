#include "game/chains/checks/PlayerFightChecker.h"

#include "engine/container/Service.h"

STAND_IN(chains::PlayerFightChecker)
