#include "game/enemies/core/IndependentEnemyMoverToTarget.h"

#include "engine/core/Log.h"
#include "engine/navigation/PathAgent.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace enemies {

void IndependentEnemyMoverToTarget::Awake() {
    _agent = Get<engine::PathAgent>();
    _seeker = Get<engine::PathSeeker>();
}

void IndependentEnemyMoverToTarget::DisableRotation(bool isDisable) { _agent->Turns = !isDisable; }
void IndependentEnemyMoverToTarget::MoveTo(engine::Vector3 position, engine::Callback<> onReached) {
    _endPoint = position;
    if (Distance(position, GetTransform().Position()) > 0.1f) _goal = position;  // else it was told to stay
    _onReached = std::move(onReached);
    _moveNow = true;
}
void IndependentEnemyMoverToTarget::SetTired(float tiredSpeed) {
    if (tiredSpeed < _nextSpeed) SetSpeed(tiredSpeed, 1);
}

void IndependentEnemyMoverToTarget::Stop() {
    _nextSpeed = 0;
    End();
}
void IndependentEnemyMoverToTarget::Disable(bool isDisable) {
    _isDisable = isDisable;
    if (isDisable) _speed = 0;
    InstantStop();
}
void IndependentEnemyMoverToTarget::InstantStop() {
    _agent->MaxSpeed = 0;
    _agent->Destination = GetTransform().Position();
    _agent->Stopped = true;
    _path.clear();  // the next move doesn't begin with this one's way
    _nextPath = 0;
    _moveNow = false;
    End();
}
// The callback is cleared first: it may begin the next move.
void IndependentEnemyMoverToTarget::End() { std::exchange(_onReached, {})(); }

void IndependentEnemyMoverToTarget::LateUpdate() {
    if (_isDisable) return;
    _agent->CanMove = _moveNow && _seeker->Enabled() && !_isPause;
    if (!_agent->CanMove) return;
    constexpr float slowest = 0.1f;
    _stands = _agent->Velocity().Length() < slowest ? _stands + GetWorld().GetClock().Delta() : 0;
    FollowPath();
    Steer();
    ChangeSpeed();
    TestObstacle();
}

// --- The way ---

void IndependentEnemyMoverToTarget::FollowPath() {
    constexpr double repathRate = 0.5;
    constexpr float nextWaypointDistance = 3;
    const double now = GetWorld().GetClock().Game();
    const engine::Vector3 own = GetTransform().Position();
    if (now > _nextPath && !_seeker->Busy()) {
        _nextPath = now + repathRate;
        _seeker->Request(own, _endPoint, {this, &IndependentEnemyMoverToTarget::OnPathComplete});
    }
    if (_path.empty()) return;
    while (_currentWaypoint + 1 < _path.size() && Distance(own, _path[_currentWaypoint]) < nextWaypointDistance)
        ++_currentWaypoint;
    _point = _path[_currentWaypoint];
}
void IndependentEnemyMoverToTarget::OnPathComplete(const engine::Path& path) {
    if (!path.Error.empty()) return engine::Log("A path was calculated with an error:" + path.Error);
    _path = path.Points;
    _currentWaypoint = 0;
}

void IndependentEnemyMoverToTarget::Steer() {
    // It brakes hard, and stands a bit nearer than where it counts as there.
    constexpr float hard = 20;
    const engine::Vector2 own = GetTransform().Position().xz();
    const float free = std::max(0.f, Distance(_goal.xz(), own) - 0.88f * _minDistance);
    _speed = std::min(_speed, std::sqrt(2 * hard * free));
    const float left = Distance(_endPoint.xz(), own);
    if (left < _minDistance) {
        _nextSpeed = 0;
        End();
    }
    if (_path.empty()) return;
    _agent->Acceleration = std::max(_speed, 1.f) * 4;
    _agent->MaxSpeed = _speed;
    _agent->Destination = _point;
    _agent->Stopped = false;
}
void IndependentEnemyMoverToTarget::ChangeSpeed() {
    constexpr float braking = 0.8f;  // of how it gathers speed
    const bool moved = _speed > 0;
    const float change = GetWorld().GetClock().Delta() * _acceleration * (_speed < _nextSpeed ? 1 : braking);
    _speed = engine::MoveTowards(_speed, _nextSpeed, change);
    if (_speed == 0 && (moved || !_onReached)) InstantStop();
}

void IndependentEnemyMoverToTarget::TestObstacle() {
    constexpr double pause = 0.5;
    constexpr int patience = 7;
    const engine::Clock& clock = GetWorld().GetClock();
    if (!_moveNow || _speed < 1 || clock.Game() < _checkTimeObstacle || clock.Delta() <= 0) return;
    _checkTimeObstacle = clock.Game() + pause;
    const engine::Vector3 own = GetTransform().Position();
    const float way = _lastPosition ? Distance(own, *_lastPosition) : 0;
    _lastPosition = own;
    if (way >= clock.Delta()) return;
    if (++_lowSpeed < patience) return;
    _lowSpeed = 0;
    _nextSpeed = 0;
    End();
}

}  // namespace enemies

COMPONENT(enemies::IndependentEnemyMoverToTarget)
