/*
 * Passes the triggers on a touched volume to the event signal, and counts the open touches by
 * object id so that one visit fires them once.
 */
#include "game/gunfight/player/GunFightEventChecker.h"

#include "engine/physics/Colliders.h"
#include "engine/scene/ComponentType.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/player/GunFightTrigger.h"

namespace gunfight {

void GunFightEventChecker::OnEnter(engine::Collider& other) {
    const auto triggers = other.Object().GetAll<GunFightTrigger>();
    // If two colliders of the body enter, the count goes from 0 to 2, and only the step from 0
    // gets past here.
    if (triggers.empty() || _meetings[other.Object().Id()]++ > 0) return;
    for (GunFightTrigger* trigger : triggers)
        if (!_pause->IsOver()) _events->Fire(*trigger);
}
void GunFightEventChecker::OnLeave(engine::Collider& other) {
    const auto volume = _meetings.find(other.Object().Id());
    if (volume != _meetings.end() && --volume->second <= 0) _meetings.erase(volume);
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightEventChecker)
