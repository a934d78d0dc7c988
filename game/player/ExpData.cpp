#include "game/player/ExpData.h"

#include "engine/container/Service.h"

STAND_IN(player::ExpData)
