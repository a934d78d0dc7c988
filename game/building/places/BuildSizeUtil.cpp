#include "game/building/places/BuildSizeUtil.h"

#include "engine/container/Service.h"

STAND_IN(building::BuildSizeUtil)
