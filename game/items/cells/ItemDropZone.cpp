/*
 * Registers the drop zone as a component; its behaviour is inline in the class.
 */
#include "game/items/cells/ItemDropZone.h"

#include "engine/scene/ComponentType.h"

COMPONENT(items::ItemDropZone)
