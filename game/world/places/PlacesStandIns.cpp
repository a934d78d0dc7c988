#include "engine/container/Service.h"
#include "game/world/places/PlaceChecker.h"

STAND_IN(world::PlaceChecker)
