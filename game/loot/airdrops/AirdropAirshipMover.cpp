/*
 * Flies a cargo ship along a straight route and tells listeners when it passes a drop point or the
 * end. Init has to hand over speed and route first, as Update does nothing while the route has no
 * length. Each frame the distance travelled gives the speed, and other ships noted by the detector
 * can change the pace.
 */
#include "game/loot/airdrops/AirdropAirshipMover.h"

#include "engine/physics/Colliders.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/world/objects/ScrewRotator.h"

#include <algorithm>

namespace loot {

using engine::Clamp01;

// --- Others in the way ---

void AirdropAirshipObstacleDetector::OnEnter(engine::Collider& other) {
    if (other.Object().Tag() == "AirdropAirship") _obstacleAirships.emplace_back(&other);
}
void AirdropAirshipObstacleDetector::OnLeave(engine::Collider& other) { std::erase(_obstacleAirships, &other); }
bool AirdropAirshipObstacleDetector::HasObstacles() {
    // A ship can be destroyed while it is noted here, so references gone empty are thrown out
    // before the list is asked.
    std::erase_if(_obstacleAirships, [](const auto& each) { return !each; });
    return !_obstacleAirships.empty();
}
float AirdropAirshipObstacleDetector::DistanceToClosestObstacle(engine::Vector3 direction, float most) const {
    const engine::Hit hit = GetWorld().Get<engine::Physics>().Ray(
        {_raycastPoint->Position(), direction}, {.Length = most, .Mask = {"Default"}, .Triggers = false});
    return hit ? hit.Distance : most;
}

// --- The flight ---

void AirdropAirshipMover::Awake() {
    if (_colors.empty() || !_random) return;
    const engine::Color color = _random->Pick(_colors);
    for (const auto& each : _dyeableMeshes) each->OwnMaterial().SetColor(color);
}
void AirdropAirshipMover::Init(float speed, AirdropRoute route) {
    _speed = speed;
    _route = std::move(route);
    // The parameter has been moved from, so these lines read the member.
    GetTransform().SetPosition(_route.Start);
    GetTransform().SetForward(_route.Direction);
}
void AirdropAirshipMover::Pause(bool pause) {
    _isPause = pause;
    if (_turbines) _turbines->Pause(pause);
}
engine::Vector3 AirdropAirshipMover::DropPoint() const { return _dropPoint->Position(); }

float AirdropAirshipMover::Speed(float travelled) const {
    constexpr float hurry = 10, sight = 10;
    float boost = 0, pace = 1;
    // With RingEntry at 80, a ship 40 along reads the curve at 0.5. Within the ring boost stays 0;
    // a boost of 1 means eleven times the base speed.
    if (travelled < _route.RingEntry)
        boost = _airshipArrivalSpeedCurve(travelled / _route.RingEntry);
    else if (travelled > _route.RingExit)
        boost = _airshipArrivalSpeedCurve(1 - Clamp01((travelled - _route.RingExit) / _route.Length));
    if (_obstacleDetector && _obstacleDetector->HasObstacles()) {
        const float gap =
            _obstacleDetector->DistanceToClosestObstacle(_route.Direction, _collisionInterval.Max + sight);
        // At the default interval of 10 to 40, a gap of 25 reads the curve at 0.5, and one of 10
        // or less at 1. Without a hit the gap is 50, which reads it at 0.
        pace = _airshipCollisionSpeedCurve(
            1 - Clamp01((gap - _collisionInterval.Min) / (_collisionInterval.Max - _collisionInterval.Min)));
    }
    return _speed * pace * (1 + hurry * boost);
}
void AirdropAirshipMover::Update() {
    if (_isPause || _route.Length <= 0) return;
    const auto travelled = [this] { return Dot(GetTransform().Position() - _route.Start, _route.Direction); };
    GetTransform().MoveInWorld(_route.Direction * (Speed(travelled()) * GetWorld().GetClock().Delta()));
    // A long frame may pass several points, and all of them fire now. The loop stops at the first
    // point still ahead, so they have to be in order of flight.
    while (_dropped < _route.DropPoints.size() &&
           travelled() >= Dot(_route.DropPoints[_dropped] - _route.Start, _route.Direction))
        _onDropPointReached.Fire(_route.DropPoints[_dropped++]);
    if (_reachedEndPoint || travelled() < _route.Length) return;
    constexpr float afterwards = 5;
    _reachedEndPoint = true;
    _onEndPointReached.Fire();
    Object().Destroy(afterwards);
}

}  // namespace loot

COMPONENT(loot::AirdropAirshipObstacleDetector)
COMPONENT(loot::AirdropAirshipMover)
