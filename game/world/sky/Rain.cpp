#include "game/world/sky/Rain.h"

#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"

namespace world {

void Rain::SetIntensivity(float intensivity) {
    constexpr float MostNear = 5000, MostFar = 7500;  // drops a second
    _inner->SetEmissionRate(intensivity * MostNear);
    _outer->SetEmissionRate(intensivity * MostFar);
}

}  // namespace world

COMPONENT(world::Rain)
