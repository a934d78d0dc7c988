/*
 * Answers where a cover and its points are by reading their own transforms, and registers both as
 * components.
 */
#include "game/gunfight/cover/GunFightCover.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace gunfight {

engine::Vector3 GunFightCoverPoint::Position() const { return GetTransform().Position(); }
engine::Vector3 GunFightCover::Position() const { return GetTransform().Position(); }

}  // namespace gunfight

COMPONENT(gunfight::GunFightCoverPoint)
COMPONENT(gunfight::GunFightCover)
