#include "game/loot/nodes/IdolComponentMarker.h"

#include "engine/audio/AudioClip.h"
#include "engine/scene/ComponentType.h"

COMPONENT(loot::IdolComponentMarker)
