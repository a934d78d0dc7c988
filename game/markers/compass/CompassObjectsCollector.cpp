/*
 * Gathers the objects of all sources into one list and gives each its angle to the player's
 * forward direction, ready for the compass strip.
 */
#include "game/markers/compass/CompassObjectsCollector.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/places/PointOnLayer.h"

#include <algorithm>

namespace markers {

std::vector<CompassObject> CompassObjectsCollector::Get() const {
    constexpr float beside = 90, behind = 91;
    const engine::Vector3 ahead = _player.GetTransform().Forward();
    std::vector<CompassObject> all;
    for (const ICompassObjectsSource* source : _sources)
        for (CompassObject& object : source->Get()) {
            // An object without a transform has no position to measure, so it is left out.
            if (!object.Transform) continue;
            const engine::Vector3 way = object.Transform->Position() - _player.Position();
            // Height is set to 0 on both sides, so only the horizontal direction counts. An angle
            // of 130 becomes 91 and -130 becomes -91, which keeps the side.
            const float angle = actions::Geometry::GetAngleBetweenVectors({way.x, 0, way.z}, {ahead.x, 0, ahead.z});
            object.MyAngle = angle > beside ? behind : angle < -beside ? -behind : angle;
            all.push_back(std::move(object));
        }
    return all;
}

}  // namespace markers

SERVICE(markers::CompassObjectsCollector)
