#include "game/stations/dormant/ChristmasLights.h"

#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/time/Later.h"

namespace stations {

void ChristmasLights::OnEnable() {
    _running = _later->Every(this, _timePeriod, _timePeriod, [this] {
        const auto* lights = Object().GetBelow<engine::Renderer>();
        const auto material = lights ? lights->SharedMaterial() : nullptr;
        if (material) material->SetTextureOffset("_MainTex", {0, _offset += _distance});
    });
}

}  // namespace stations

COMPONENT(stations::ChristmasLights)
