#include "game/assembly/interactions/NearRock.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/gathering/ToolTarget.h"
#include "game/items/table/Item.h"

namespace actions {

bool NearRock::SeesNode() {
    constexpr float ahead = 0.8f;
    static const engine::Layers nodes{"ResOnIsland"};
    if (_helperRaycast.IsEnemyTarget()) return false;
    return _before
        .Look(nodes, ahead, 0,
              [](engine::SceneObject& part) {
                  const auto* target = part.GetAbove<ToolTarget>();
                  const bool isRock = target && target->ToolType() == items::ThingGroup::Pickaxe;
                  return isRock ? &target->Object() : nullptr;
              })
        .Thing;
}

}  // namespace actions

SERVICE(actions::NearRock)
