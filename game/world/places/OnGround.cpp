#include "game/world/places/OnGround.h"

#include "engine/render/Terrain.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"

namespace world {

void OnGround::Awake() {
    const engine::Terrain* ground = nullptr;
    for (engine::SceneObject* top : Object().GetScene()->Roots())
        if (!ground) ground = top->GetBelow<engine::Terrain>(engine::Inactive::Include);
    if (!ground) return;
    for (engine::SceneObject* child : Object().Children()) {
        engine::Transform& place = child->GetTransform();
        const engine::Vector3 at = place.Position();
        place.SetPosition(
            {at.x, ground->GetTransform().Position().y + ground->HeightAt(at) + place.LocalPosition().y, at.z});
    }
}

}  // namespace world

COMPONENT(world::OnGround)
