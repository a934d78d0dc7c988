/*
 * Moves the body each frame: it turns towards the look point, steps forward at a speed that eases
 * to its target, and calls back once when the point is near. Trigger events change the target
 * speed or open a stop, which remembers the point that was being walked to. A stop ends by game
 * time in Update or by kills from the score signal, and both go through GoOn, which brings that
 * point back.
 */
#include "game/gunfight/player/GunFightMovement.h"

#include "engine/physics/Character.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/places/FootStepController.h"
#include "game/gunfight/player/GunFightArmsDrawer.h"
#include "game/gunfight/player/GunFightTrigger.h"

namespace gunfight {

void GunFightMovement::Inject(GunFightEventSignal& events, GunFightScoreEventSignal& scoreEvents,
                              actions::FootStepController& steps) {
    _footSteps = &steps;
    events.Listen(this, &GunFightMovement::OnEvent);
    scoreEvents.Listen(this, &GunFightMovement::OnScore);
}
void GunFightMovement::Awake() { _character = Get<engine::Character>(); }

void GunFightMovement::LookAt(engine::Vector3 point, engine::Callback<> onReached) {
    _lookAtPoint = point;
    _onReachedPoint = std::move(onReached);
    _isLookAtNow = true;
}
void GunFightMovement::StartMove(bool moves) {
    // The step timer starts afresh here, so the time before the walk isn't counted.
    _isMoveNow = moves;
    _newSpeed = _normalMovementSpeed;
    _lastTimeIncSteps = GetWorld().GetClock().Real();
}
void GunFightMovement::Pause(bool paused) {
    const double now = GetWorld().GetClock().Game();
    if (paused)
        _pauseStartTime = now;
    else if (_stop && _stop->Ends)
        _stop->Ends += now - _pauseStartTime;
    _isMoveNow = !paused;
}

engine::Vector3 GunFightMovement::CameraForward() const { return _look ? _look->Forward() : engine::Vector3(); }
GunFightArmsDrawer& GunFightMovement::GetArmsDrawer() {
    // Looked up at the first call and kept. Inactive objects are searched too, so a hidden drawer
    // is also found.
    if (!_armsDrawer) _armsDrawer = Object().GetBelow<GunFightArmsDrawer>(engine::Inactive::Include);
    return *_armsDrawer;
}

// --- Each frame ---

void GunFightMovement::Update() {
    const float seconds = GetWorld().GetClock().Delta();
    Turn(seconds);
    // The body still turns while it may not move, but the stop's timer and the step count wait.
    if (!_isMoveNow) return;
    Walk(seconds);
    if (_stop && _stop->Ends && GetWorld().GetClock().Game() > _stop->Ends) GoOn();
    CountSteps();
    if (_currentSpeed > 0.1f) _footSteps->Footstep(GetTransform(), true);
}
void GunFightMovement::Turn(float seconds) {
    if (!_lookAtPoint) return;
    // The height is dropped below, so the body turns level and doesn't tip towards a higher or
    // lower point.
    const engine::Vector3 way = *_lookAtPoint - GetTransform().Position();
    GetTransform().SetForward(
        engine::RotateTowards(GetTransform().Forward(), {way.x, 0, way.z}, _rotateSpeed * seconds));
}
void GunFightMovement::Walk(float seconds) {
    constexpr float falls = 20, near = 1;
    // On his feet he keeps to the floor by himself; a push downwards would only hold him at each step.
    const float down = _character->Grounded() ? 0 : falls;
    _character->Move((GetTransform().Forward() * _currentSpeed - engine::Vector3::Up() * down) * seconds);
    // The speed changes after the move, so a new target shows from the next frame. At the default
    // values, slowing from 2.5 to 0 takes about 0.8 seconds.
    _currentSpeed = engine::MoveTowards(_currentSpeed, _newSpeed, _acceleration * seconds);
    if (!_isLookAtNow) return;
    const engine::Vector3 way = *_lookAtPoint - GetTransform().Position();
    if (engine::Vector3{way.x, 0, way.z}.Length() >= near) return;
    // Must be cleared before the callback, which may call LookAt and set it again; clearing it
    // afterwards would cancel the new walk.
    _isLookAtNow = false;
    // Called through a copy, because LookAt replaces _onReachedPoint while the callback is still
    // running.
    const engine::Callback<> reached = _onReachedPoint;
    reached();
}
void GunFightMovement::CountSteps() {
    const double now = GetWorld().GetClock().Real();
    if (now - _lastTimeIncSteps <= 1) return;
    ++_steps;
    _lastTimeIncSteps = now;
}

// --- What he walks into, and whom he shoots ---

void GunFightMovement::OnEvent(GunFightTrigger& trigger) {
    if (trigger.Type == GunFightEventType::NormalSpeed) _newSpeed = _normalMovementSpeed;
    if (trigger.Type == GunFightEventType::SlowSpeed) _newSpeed = _slowMovementSpeed;
    if (trigger.Type == GunFightEventType::Stop) Stop(trigger);
}
void GunFightMovement::Stop(const GunFightTrigger& trigger) {
    _newSpeed = 0;
    // Within a stop the way on is the one that the first remembers.
    Halt halt{_stop ? _stop->WayPoint : _lookAtPoint.value_or(GetTransform().Position()), 0,
              trigger.StopCountKilledEnemies};
    // Without a time Ends stays 0, and then neither the clock nor kills end the stop.
    if (trigger.TimerStartAfterStopInSeconds > 0)
        halt.Ends = GetWorld().GetClock().Game() + trigger.TimerStartAfterStopInSeconds;
    _stop = halt;
    if (!trigger.StopViewPoint) return;
    _lookAtPoint = trigger.StopViewPoint->Position();
    _isLookAtNow = true;
}
void GunFightMovement::OnScore(GunFightScoreEvent event, engine::Vector3) {
    if (!_stop || !_stop->Ends || !IsKill(event) || _stop->Kills <= 0) return;
    // With Kills at 3, the third kill brings it to 0 and the walk goes on.
    if (--_stop->Kills == 0) GoOn();
}
void GunFightMovement::GoOn() {
    // The point must be read before the reset below, which destroys it.
    _lookAtPoint = _stop->WayPoint;
    _isLookAtNow = true;
    _newSpeed = _normalMovementSpeed;
    _stop.reset();
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightMovement)
