/*
 * Advances one angle shared by the screws, at the base speed times the charger's factor, unless
 * paused.
 */
#include "game/world/objects/ScrewRotator.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <cmath>

namespace world {

void ScrewRotator::Update() {
    if (_isPause) return;
    // Wrapping keeps the number small: 359 plus 3 becomes 2.
    _angle = std::fmod(_angle + _screwSpeed * _chargerSpeed * _clock->Delta(), 360.f);
    for (auto& screw : _screws)
        if (screw) screw->SetLocalEulerAngles({_angle, 0, 0});
}

}  // namespace world

COMPONENT(world::ScrewRotator)
