#include "game/markers/points/InteractivePointsSaveService.h"

#include "engine/container/Service.h"

STAND_IN(markers::InteractivePointsSaveService)
