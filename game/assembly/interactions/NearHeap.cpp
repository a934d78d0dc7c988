#include "game/assembly/interactions/NearHeap.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/gathering/PickUtil.h"
#include "game/loot/nodes/ResComponentMarker.h"

namespace actions {

bool NearHeap::Check() {
    constexpr float ahead = 0.8f;
    static const engine::Layers nodes{"ResOnIsland"};
    if (IsUse()) return true;
    if (_helperRaycast.IsEnemyTarget()) return false;
    engine::SceneObject* heap =
        _before
            .Look(nodes, ahead, 0,
                  [this](engine::SceneObject& part) {
                      const auto* node = part.GetAbove<loot::ResComponentMarker>();
                      const bool isForHands = node && node->Tools.empty();
                      return isForHands && _pickUtil.HasRoomFor(*node) ? &node->Object() : nullptr;
                  })
            .Thing;
    if (heap) Mean(heap->Get<loot::ResComponentMarker>());
    return heap;
}

}  // namespace actions

SERVICE(actions::NearHeap)
