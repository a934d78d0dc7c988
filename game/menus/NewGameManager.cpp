#include "game/menus/NewGameManager.h"

#include "engine/container/Service.h"

STAND_IN(menus::NewGameManager)
