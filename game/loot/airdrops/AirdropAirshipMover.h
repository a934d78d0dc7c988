/*
 * Declares the flight of a cargo ship and the detector that watches for others near it. The
 * detector gathers colliders as they touch it, and the mover asks it for obstacles and for the gap
 * ahead while working out its speed. The owner calls Init once the ship exists, then follows the
 * two streams.
 */
#pragma once
#include "engine/core/Curve.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Component.h"
#include "engine/time/Value.h"
#include "game/loot/airdrops/AirdropSettings.h"
#include "game/loot/airdrops/AirdropZoneService.h"

namespace engine {
class Renderer;
}
namespace world {
class ScrewRotator;
}

namespace loot {

// Hears of other airships in the way.
class AirdropAirshipObstacleDetector final : public engine::Component, public engine::ITouch {
public:
    FIELDS(_raycastPoint)
    bool HasObstacles();
    // Gives back most itself when the ray hits nothing, so the result can't tell a clear way from
    // a hit at that very distance.
    float DistanceToClosestObstacle(engine::Vector3 direction, float most) const;

private:
    void OnEnter(engine::Collider& other) override;
    void OnLeave(engine::Collider& other) override;
    engine::Ref<engine::Transform> _raycastPoint;
    std::vector<engine::Ref<engine::Collider>> _obstacleAirships;
};

// A cargo ship: it comes out of the fog fast, crosses the ring slowly, and makes off again.
class AirdropAirshipMover final : public engine::Component {
public:
    // Has to come before Awake, or the meshes keep the colours they have.
    void Inject(engine::Random& random) { _random = &random; }
    FIELDS(_obstacleDetector, _dropPoint, _turbines, _airshipArrivalSpeedCurve, _airshipCollisionSpeedCurve,
           _collisionInterval, _dyeableMeshes, _colors)
    void Init(float speed, AirdropRoute route);
    void Pause(bool pause);

    engine::Vector3 DropPoint() const;  // its hatch
    // Carries the point planned in the route, not where the hatch is at that moment.
    const engine::Stream<engine::Vector3>& OnDropPointReached() const { return _onDropPointReached; }
    const engine::Stream<>& OnEndPointReached() const { return _onEndPointReached; }  // it is gone a little later

private:
    void Awake() override;
    void Update() override;
    float Speed(float travelled) const;

    engine::Ref<AirdropAirshipObstacleDetector> _obstacleDetector;
    engine::Ref<engine::Transform> _dropPoint;
    engine::Ref<world::ScrewRotator> _turbines;
    engine::Curve _airshipArrivalSpeedCurve, _airshipCollisionSpeedCurve;
    // Max has to differ from Min, as the pace divides by their difference.
    IntervalFloat _collisionInterval{10, 40};
    std::vector<engine::Ref<engine::Renderer>> _dyeableMeshes;
    std::vector<engine::Color> _colors;

    engine::Random* _random = nullptr;
    AirdropRoute _route;
    float _speed = 0;
    // Index of the next drop point, and so also the number already fired.
    std::size_t _dropped = 0;
    bool _isPause = false, _reachedEndPoint = false;
    engine::Stream<engine::Vector3> _onDropPointReached;
    engine::Stream<> _onEndPointReached;
};

}  // namespace loot
