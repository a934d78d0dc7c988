#include "game/actions/weapons/DamageManager.h"

#include "engine/container/Service.h"

STAND_IN(actions::DamageManager)
