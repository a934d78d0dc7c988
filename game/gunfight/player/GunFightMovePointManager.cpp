/*
 * Collects the move points below the location's root and sends the body to the first; each arrival
 * calls back for the next.
 */
#include "game/gunfight/player/GunFightMovePointManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/player/GunFightMovePoint.h"
#include "game/gunfight/player/GunFightMovement.h"

namespace gunfight {

void GunFightMovePointManager::Initialize() {
    _points = GunFightLoadManager::CurrentLocationRoot().GetAllBelow<GunFightMovePoint>();
    if (_points.empty()) return engine::LogError("i couldn't find any gun fight move points on location");
    WalkTo(0);
}
void GunFightMovePointManager::WalkTo(std::size_t point) {
    // With three points, the one after 2 is (2 + 1) % 3 = 0. The list can't be empty here, because
    // Initialize returns before the first walk and so spares the remainder a zero divisor.
    _movement.LookAt(_points[point]->GetTransform().Position(),
                     {this, [this, next = (point + 1) % _points.size()] { WalkTo(next); }});
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightMovePoint)
SERVICE(gunfight::GunFightMovePointManager)
