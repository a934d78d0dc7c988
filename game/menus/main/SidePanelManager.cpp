#include "game/menus/main/SidePanelManager.h"

#include "engine/container/Service.h"

STAND_IN(menus::SidePanelManager)
