#include "game/player/figure/SkinsSelectManager.h"

#include "engine/container/Service.h"

SERVICE(player::SkinsSelectManager)
