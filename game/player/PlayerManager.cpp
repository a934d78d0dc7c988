#include "game/player/PlayerManager.h"

#include "engine/container/Service.h"

STAND_IN(player::PlayerManager)
