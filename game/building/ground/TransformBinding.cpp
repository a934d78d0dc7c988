#include "game/building/ground/TransformBinding.h"

#include "engine/container/Service.h"
#include "game/world/flight/FlyView.h"

namespace building {

engine::Transform& TransformBinding::Get() const { return _flyView.GetTransform(); }

}  // namespace building

SERVICE(building::TransformBinding)
