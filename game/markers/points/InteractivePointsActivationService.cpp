#include "game/markers/points/InteractivePointsActivationService.h"

#include "engine/container/Service.h"

STAND_IN(markers::InteractivePointsActivationService)
