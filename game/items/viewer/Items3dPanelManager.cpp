#include "game/items/viewer/Items3dPanelManager.h"

#include "engine/scene/ComponentType.h"

COMPONENT(items::Items3dPanel)
STAND_IN(items::Items3dPanelManager)
