/*
 * Puts the body at the location's enter place, turns it level towards the watch point, starts the
 * walk and from then on passes pause changes to the movement.
 */
#include "game/gunfight/player/GunFightMoverByLocation.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/frame/GunFightPause.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/world/places/LocationEnterPlace.h"

namespace gunfight {

void GunFightMoverByLocation::Initialize() {
    const auto* start = GunFightLoadManager::CurrentLocationRoot().GetBelow<world::LocationEnterPlace>();
    // Without an enter place the walk isn't started and pauses aren't listened to.
    if (!start) return engine::LogError("you need to define location enter place");
    engine::Transform& body = _movement.GetTransform();
    body.SetPosition(start->GetTransform().Position());
    // Measured from the body's position, so the body has to be moved first.
    const engine::Vector3 ahead = start->WatchPoint->Position() - body.Position();
    body.SetForward({ahead.x, 0, ahead.z});
    _movement.StartMove(true);
    _pause.IsPaused().OnChange(this, [this](bool paused) { _movement.Pause(paused); });
}

}  // namespace gunfight

SERVICE(gunfight::GunFightMoverByLocation)
