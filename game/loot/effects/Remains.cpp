#include "game/loot/effects/Remains.h"

#include "engine/scene/SceneObject.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"

namespace loot {

engine::SceneObject* ShowRemains(const engine::Component& node, const engine::SceneObject* part) {
    if (!part) return nullptr;
    const engine::Transform& place = part->GetTransform();
    engine::SceneObject& remains = engine::Instantiate(*part, {.Parent = node.Object().Parent(),
                                                               .Position = place.Position(),
                                                               .Rotation = place.Rotation(),
                                                               .Active = false});
    remains.GetTransform().SetLocalScale(node.GetTransform().LocalScale() * place.LocalScale().x);
    remains.SetActive(true);
    return &remains;
}

}  // namespace loot
