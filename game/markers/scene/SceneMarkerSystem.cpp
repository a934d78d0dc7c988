#include "game/markers/scene/SceneMarkerSystem.h"

#include "engine/container/Service.h"

STAND_IN(markers::SceneMarkerSystem)
