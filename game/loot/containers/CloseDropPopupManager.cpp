#include "game/loot/containers/CloseDropPopupManager.h"

#include "engine/container/Service.h"

STAND_IN(loot::CloseDropPopupManager)
