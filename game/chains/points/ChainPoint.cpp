#include "game/chains/points/ChainPoint.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace chains {

engine::Vector3 ChainPoint::Position() const { return GetTransform().Position(); }

}  // namespace chains

COMPONENT(chains::ChainPoint)
