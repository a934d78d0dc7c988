#pragma once
#include "engine/scene/Component.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"

#include <optional>
#include <vector>

namespace engine {
class PathAgent;
class PathSeeker;
struct Path;
}  // namespace engine

namespace enemies {

// Walks an enemy by the PathSeeker and PathAgent of its object. It gathers speed, brakes, and gives up where it is
// stuck.
class IndependentEnemyMoverToTarget : public engine::Component, public IEnemyMoverToTarget {
public:
    bool IsMoveNow() const override { return _moveNow && _stands < 0.2f; }
    void SetSpeed(float speed, float acceleration) override { _nextSpeed = speed, _acceleration = acceleration; }
    float Speed() const override { return _speed; }
    void SetDistance(float distance) override { _minDistance = distance; }
    void DisableRotation(bool isDisable) override;
    void MoveTo(engine::Vector3 position, engine::Callback<> onReached) override;
    void Stop() override;
    void Disable(bool isDisable) override;
    void Pause(bool isPause) override { _isPause = isPause; }
    void SetTired(float tiredSpeed) override;

protected:
    void Awake() override;
    void InstantStop();

    engine::Ref<engine::PathAgent> _agent;
    engine::Vector3 _endPoint;

private:
    void LateUpdate() override;
    void FollowPath();
    void OnPathComplete(const engine::Path& path);
    void Steer();
    void ChangeSpeed();
    void TestObstacle();
    void End();

    engine::Ref<engine::PathSeeker> _seeker;
    std::vector<engine::Vector3> _path;
    std::size_t _currentWaypoint = 0;
    double _nextPath = 0;
    engine::Vector3 _point, _goal;  // the next one of the path, and where it goes to
    engine::Callback<> _onReached;
    float _speed = 0, _nextSpeed = 0, _acceleration = 1, _minDistance = 0.05f;
    float _stands = 0;  // for so many seconds it has got no further
    bool _moveNow = false, _isDisable = false, _isPause = false;

    std::optional<engine::Vector3> _lastPosition;
    double _checkTimeObstacle = 0;
    int _lowSpeed = 0;  // how often it hardly got on, over all moves
};

}  // namespace enemies
