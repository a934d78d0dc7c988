#include "game/world/flight/FlyManager.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/world/flight/FlyView.h"

#include <cmath>

namespace world {

void FlyManager::Tick() {
    TellPose();
    const double now = _clock.Real();
    if (now < _timer) return;
    _timer = now + 1;
    CheckFly();
}
void FlyManager::LateTick() {
    if (StopLanding) Land();
}
void FlyManager::TellPose() const {
    Position = _raft.Position();
    Forward = _raft.GetTransform().Forward();
    Angle = _raft.Angle();
    IsLandingOrTakeOff = _raft.Running() && _raft.DirectionY() != 0;  // it rests while he is below
}

void FlyManager::Land() {
    _raft.StopDown();
    StopLanding = false;
    IsOnSand = true;
    _landing.Fire();
    _statisticsAdd.Fire("raft.landing", 1);
}
void FlyManager::CheckFly() {
    if (_isNowFly == IsFly()) return;
    _isNowFly = IsFly();
    if (!_isNowFly) return _raft.Down();
    _raft.Up();
    IsOnSand = false;
    _flyUp.Fire();
}

void FlyManager::SetStartPosition(engine::Vector3 position, float angle) {
    _raft.Arrive(position, angle);
    TellPose();
}
void FlyManager::StopAtBorder() {
    const bool isLow = !_raft.IsOnMaxAltitude();
    StopFlight();
    if (isLow) _raft.Sink();                       // else nobody on the ground could reach it
    const engine::Vector3 out = _raft.Position();  // all places lie around the world's origin
    _raft.SetAngle(180 - std::atan2(out.z, out.x) * engine::ToDegrees);
}
void FlyManager::StopFlight() {
    _raft.StopFlight();
    SetIsFly(false);
    _isNowFly = StopLanding = IsOnSand = false;
    TellPose();
}

}  // namespace world

SERVICE(world::FlyManager)
