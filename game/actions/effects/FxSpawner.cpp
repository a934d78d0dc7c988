#include "game/actions/effects/FxSpawner.h"

#include "engine/container/Service.h"

STAND_IN(actions::FxSpawner)
