/*
 * Moves an object forward while it bobs up and down. Gusts add to _push, which speeds it up and
 * turns it, and which fades with time.
 */
#include "game/drift/Drifter.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/scene/World.h"
#include "engine/time/Clock.h"
#include "game/drift/Wind.h"

#include <cmath>

namespace drift {

void Drifter::Inject(Gust& gust) {
    gust.Listen(this, [this](float strength) { _push += strength; });
}

void Drifter::Awake() { _height = GetTransform().LocalPosition().y; }

void Drifter::Update() {
    const engine::Clock& clock = GetWorld().GetClock();
    // Fades by half its value per second: a push of 1 is 0.95 after a step of 0.1 s.
    _push -= _push * clock.Delta() / 2;
    GetTransform().Turn({0, 8 * _push * clock.Delta(), 0});
    GetTransform().Move({0, 0, _speed * (1 + _push) * clock.Delta()});
    engine::Vector3 place = GetTransform().LocalPosition();
    // Counted from the starting height, so the bobbing doesn't add up.
    place.y = _height + _rise * static_cast<float>(std::sin(clock.Game()));
    GetTransform().SetLocalPosition(place);
}

}  // namespace drift

COMPONENT(drift::Drifter)
