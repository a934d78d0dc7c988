#include "game/player/hud/UIHudStatusBar.h"

#include "engine/scene/ComponentType.h"

COMPONENT(player::UIHudStatusBar)
