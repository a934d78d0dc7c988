#include "game/world/objects/Billboard.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace world {

void Billboard::Init(engine::Transform* target) { _target = target; }
void Billboard::Update() {
    if (!_target) return;
    engine::Vector3 way = _target->Position() - GetTransform().Position();
    way.y = 0;
    GetTransform().SetForward(way);
}

}  // namespace world

COMPONENT(world::Billboard)
