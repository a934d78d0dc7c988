#include "game/actions/Movement.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace actions {

engine::Vector3 Movement::LocalPosition() const { return GetTransform().LocalPosition(); }
void Movement::SetLocalPosition(engine::Vector3 position) { GetTransform().SetLocalPosition(position); }

}  // namespace actions

COMPONENT(actions::Movement)
