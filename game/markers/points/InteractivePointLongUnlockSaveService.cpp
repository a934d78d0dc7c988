#include "game/markers/points/InteractivePointLongUnlockSaveService.h"

#include "engine/container/Service.h"

STAND_IN(markers::InteractivePointLongUnlockSaveService)
