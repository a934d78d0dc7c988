#include "game/enemies/turrets/UiTurretComponent.h"

#include "engine/scene/ComponentType.h"

COMPONENT(enemies::UiTurretComponent)
