#include "game/chains/timelines/PlayableDirectors.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

COMPONENT(chains::PlayableDirectorWithEvents)
COMPONENT(chains::PlayableDirectorPlaceComponent)
