#include "game/ui/widgets/UIClickHandler.h"

#include "engine/scene/ComponentType.h"

COMPONENT(ui::UIClickHandler)
