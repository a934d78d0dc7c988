#include "game/loot/nodes/Spark.h"

#include "engine/scene/ComponentType.h"

COMPONENT(loot::Spark)
