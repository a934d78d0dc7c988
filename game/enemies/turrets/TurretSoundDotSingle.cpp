#include "game/enemies/turrets/TurretSoundDotSingle.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::TurretSoundDotSingle)
