#include "game/craft/stamina/CraftStaminaUpWindowManager.h"

#include "engine/container/Service.h"

STAND_IN(craft::CraftStaminaUpWindowManager)
