/*
 * Reads a spot's position from its transform at each call, so nothing is cached.
 */
#include "game/loot/treasures/TreasurePlace.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace loot {

engine::Vector3 TreasurePlace::Pos() const { return GetTransform().Position(); }

}  // namespace loot

COMPONENT(loot::TreasurePlace)
