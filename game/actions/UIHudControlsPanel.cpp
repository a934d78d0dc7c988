#include "game/actions/UIHudControlsPanel.h"

#include "engine/scene/ComponentType.h"

COMPONENT(actions::UIHudControlsPanel)
