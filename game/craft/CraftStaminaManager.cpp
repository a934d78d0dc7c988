#include "game/craft/CraftStaminaManager.h"

#include "engine/container/Service.h"

STAND_IN(craft::CraftStaminaManager)
