#include "game/chains/guides/ShowFingersManager.h"

#include "engine/container/Service.h"

STAND_IN(chains::ShowFingersManager)
