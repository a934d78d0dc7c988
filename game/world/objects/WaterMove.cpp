/*
 * Slides the water against the given x and z at even speed and keeps its height, then returns it
 * to the origin.
 */
#include "game/world/objects/WaterMove.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"

namespace world {

void WaterMove::Move(engine::Vector3 to, float seconds) {
    // An earlier flow would go on moving the same water.
    _flow.Kill();
    _flow = GetWorld()
                .Get<engine::Tweens>()
                .Move(*_water, {-to.x, _water->Position().y, -to.z}, seconds)
                .SetEase(engine::Ease::Linear)
                .OnEnd(this, &WaterMove::Stop);
}
void WaterMove::Stop() {
    _flow.Kill();
    _water->SetPosition({});
}

}  // namespace world

COMPONENT(world::WaterMove)
