#include "game/craft/stamina/CraftStaminaManager.h"

#include "engine/container/Service.h"

STAND_IN(craft::CraftStaminaManager)
