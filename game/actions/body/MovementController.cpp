#include "game/actions/body/MovementController.h"

#include "engine/container/Service.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/arms/AnimationJump.h"
#include "game/actions/arms/AnimationWalk.h"
#include "game/actions/body/IFallInsuranceSystem.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/MoveSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/actions/places/FootStepController.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/framework/controls/JoysPlayer.h"
#include "game/offers/perks/PerkNames.h"
#include "game/offers/perks/PerksManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/world/objects/HouseComponent.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/TimerExitToMapPanelManager.h"
#include "game/world/recall/RecallManager.h"

#include <algorithm>
#include <limits>

namespace actions {
namespace {

using engine::Vector3;

constexpr double JumpImpulse = 0.02, JumpPause = 0.8, RaftCheckPause = 0.25;
constexpr float BaseLocationFactor = 1.2f, StealthFactor = 0.5f, LeavingFactor = 0.35f;
constexpr float EdgeProbe = 0.9f;  // so far ahead the ground is looked for
constexpr float LookLimit = 30, LimitedPitch = 60;
constexpr float Leap = 10;            // in a frame: he was put elsewhere
constexpr float StartTime = 0.5f;     // seconds until who is led walks as fast as he can
constexpr float WalkingSpeed = 0.1f;  // squared: slower is standing

bool IsAutoMoveBlocked() { return app::BlockMechanicsService::IsBlocked(app::EMechanic::Move | app::EMechanic::Look); }

}  // namespace

MovementController::MovementController(MovementControllerNeeds needs)
    : MovementControllerNeeds(needs),
      _settings(_table.Settings()),
      _player(_joys.Joys()),
      _aStarState(_view, _settings, _player, _clock) {
    _screenStateChange.Listen(this, &MovementController::OnScreenStateChange);
    _autoMove.Listen(this, &MovementController::OnAutoMoveToTarget);
    _autoMoveToPosition.Listen(this, &MovementController::OnAutoMoveToPosition);
    _aStarMove.Listen(this, [this](const app::PlayerAStarMove& move) {
        CancelAutoMove();
        _place = _view.Position();
        _aStarState.Start(move);
    });
    _die.Listen(this, [this](const std::string&) {  // a dead man arrives nowhere; his last look at the sky goes on
        _aStarState.Stop();
        _autoTargetTransform = nullptr;
        if (std::exchange(_isAutoTargetNow, false)) std::exchange(_moveCancel, {})();
    });
}

void MovementController::LateStep() {
    const Vector3 before = std::exchange(_place, _view.Position());
    if (Distance(before, _place) > Leap) CancelAutoMove(), _aStarState.Stop();
    if (_disableMove) {
        LookLimited();
        _animationWalk.SetCurrentVelocity({});
    } else {
        _aStarState.IsActive() ? _aStarState.Update() : MoveStep();
        Look();
        if (_view.Grounded() && _view.Velocity().SqrLength() > WalkingSpeed)
            _footStepController.Footstep(_view.GetTransform(), _isOutRaft);
        _animationWalk.SetCurrentVelocity(_aStarState.IsActive() ? _aStarState.Velocity() : _velocity);
    }
    CheckOutRaft();
    _animationWalk.AddLookMove(_player.Yaw.Value());
}

void MovementController::MoveStep() {
    if (_opened != ScreenState::None) return;
    const float sideways = _player.Sideways.Value(), speed = GetSpeed();
    const float forward = _autoLadder ? 0.5f : _player.Straight.Value();
    const bool leavesLadder = forward > 0 && _view.LooksOffLadder();
    if (_view.UseLadder() && !leavesLadder) {
        CancelAutoMove();  // from there he is led nowhere
        Climb(speed, forward, sideways);
    } else {
        _velocity.x = speed * sideways;
        _velocity.z = speed * forward;
        if (_view.Grounded()) _velocity.y = -_settings.AntiBumpFactor;
        if (_isJump) {
            _velocity.y = _settings.Jump;
            _isJump = _clock.Game() <= _timeJump;
        }
        if (_isAutoTargetNow) AutoMovement(speed);
        StayOnRaft();
        _velocity.y -= _settings.Gravity * _clock.Delta();
    }
    if (_fallInsurance.IsReturning()) _velocity.y = 0;
    _view.Move(_velocity);
}

// Near the ground, pulling the stick back steps off the ladder; higher up it climbs down.
void MovementController::Climb(float speed, float forward, float sideways) {
    _velocity.x = speed * sideways;
    if (forward < 0 && _view.IsAtFoot() && !_view.IsLimit()) {
        _velocity.y = 0;
        _velocity.z = speed * forward * 0.5f;
        return;
    }
    _autoLadder = false;
    if (std::abs(sideways) < 2 * std::abs(forward)) _velocity.x = 0;  // no thumb pushes quite straight
    const bool sprints = SprintManager::IsSprinting || SprintManager::BetweenStates;
    _velocity.y = speed * forward * (sprints ? 0.5f : 1.f);
    _velocity.z = 0;
}

float MovementController::GetSpeed() const {
    const bool sprints = (SprintManager::IsSprinting || SprintManager::BetweenStates) && !world::HouseListener::InHouse;
    float speed = _isOutRaft ? (sprints ? _sprintManager.GetLandSpeed() : _settings.OutRaft)
                             : (sprints ? _sprintManager.GetRaftSpeed() : _settings.Walk);
    if (world::MapLocationManager::IsBaseNow) speed *= BaseLocationFactor;
    if (StealthManager::IsStealth) speed *= StealthFactor;
    if (world::TimerExitToMapPanelManager::NEED_SPEED_DECREASE) return speed * LeavingFactor;
    return speed * (player::SkillEffectsManager::GetSkillEffectCoefFromDictionary(player::SkillEffectType::FastMove) +
                    offers::PerksManager::GetCurrentCoef(offers::PerkNames::Catcher) - 1);
}

// Nobody walks off a raft that flies high: he slides along its edge, to which its floors lie square, and along a railing
// no farther than the floor goes.
void MovementController::StayOnRaft() {
    if (*world::MapLocationManager::CurrentLocation == "AirshipEncounter" || world::RecallManager::OnSurface) return;
    const Vector3 way{_velocity.x, 0, _velocity.z};
    if (way == Vector3{}) return;
    const engine::Quaternion turn = _view.GetTransform().LocalRotation();
    const Vector3 onRaft = turn * way;
    Vector3 along = turn.Inverse() * Vector3{onRaft.x, 0, 0}, across = way - along;
    if (along.SqrLength() < across.SqrLength()) std::swap(along, across);
    const auto isHeld = [this](Vector3 there, float near) { return FreeWay(there) < near; };
    const auto slidesOff = [&](Vector3 there, Vector3 held) { return isHeld(held, 0.3f) && NearFall(there); };
    if (!NearFall(way) && !slidesOff(along, across) && !slidesOff(across, along)) return;
    if (_newBuildData.IsDataCollide(Vector3::One(), _view.LocalPosition(), building::NewBuildKey::Raft_Island,
                                    {building::NewConstructionTypes::Ladder}))
        return;
    const auto leadsOn = [&](Vector3 there) {  // not round the end of a railing, and back
        return !NearFall(there) && !isHeld(there, 0.5f);
    };
    const Vector3 left = leadsOn(along) ? along : leadsOn(across) ? across : Vector3();
    _velocity.x = left.x, _velocity.z = left.z;
}
// Whether the floor ends before something holds him.
bool MovementController::NearFall(Vector3 way) const {
    const Vector3 ahead = way.Normalized() * std::min(FreeWay(way), EdgeProbe);
    const auto hasFloor = [this](Vector3 there) { return _view.RayCast(there.z, there.x); };
    return !hasFloor(ahead) || !hasFloor(ahead * 0.5f);  // or he would cut across the corner of a hole
}
float MovementController::FreeWay(Vector3 way) const {
    const Vector3 ahead = way.Normalized();
    return _view.FreeWay(ahead.z, ahead.x);
}

void MovementController::Look() {
    const bool isLed = _isAutoTargetNow && std::abs(_player.Yaw.Value()) <= LOOK_TOLERANCE;
    const float turn = isLed ? 0 : _player.Sensitivity();
    const float yaw = _player.Yaw.Value() * turn, pitch = _player.Pitch.Value() * turn;
    if (yaw != 0 || pitch != 0) _view.FocusOff();
    _view.Yaw(yaw, _settings.YawClamp);
    _view.Pitch(pitch, _settings.PitchClamp);
}
void MovementController::LookLimited() {
    _view.YawLimited(_player.Yaw.Value() * _player.Sensitivity(), _yawLimit - LookLimit, _yawLimit + LookLimit);
    _view.Pitch(_player.Pitch.Value() * _player.Sensitivity(), LimitedPitch);
}

bool MovementController::Jump() {
    if (_isJump || _clock.Game() < _timeBlockJump) return false;
    _noiseHappened.Fire(NoiseType::Jump);
    _isJump = true;
    _timeJump = _clock.Game() + JumpImpulse;
    _timeBlockJump = _clock.Game() + JumpPause;
    _animationJump.Jump();
    return true;
}

void MovementController::StopMoving(bool stop) {
    _disableMove = stop;
    _yawLimit = _view.YawValue();
}

void MovementController::CheckOutRaft() {
    if (_clock.Real() < _nextCheck) return;
    _nextCheck = _clock.Real() + RaftCheckPause;
    const bool out = _view.IsOutRaft();
    if (out == _isOutRaft && !_isFirst) return;
    const bool changed = out != _isOutRaft;
    _isFirst = false;
    _isOutRaft = out;
    if (changed) _resetReplace.Fire();
    _characteristicChanged.Fire(out ? "OnGround.on" : "OnRaft.on");
    if (changed) _onPlayerOutRaft.Fire(out);
}

void MovementController::OnScreenStateChange(ScreenState state) {
    _opened = state;
    if (state == ScreenState::None) return;
    _velocity = {};
    _view.Move({});
}

void MovementController::SetPosition(Vector3 position) { _view.SetPosition(position); }
void MovementController::SetLocalPosition(Vector3 position) { _view.SetLocalPosition(position); }
Vector3 MovementController::GetPosition() const { return _view.Position(); }
void MovementController::AttachPlayer(engine::Transform& parent) { _view.GetTransform().SetParent(&parent); }
void MovementController::ForceRotateTo(Vector3 point) { _view.ForceRotateTo(point); }
bool MovementController::IsOutRaftNow() const { return _view.IsOutRaftNow(); }
float MovementController::Pitch() const { return _view.PitchValue(); }

// --- Led to a target ---

void MovementController::OnAutoMoveToTarget(engine::Transform* target, float minDistance, float turningTime,
                                            engine::Callback<> moveFinish) {
    if (!target || IsAutoMoveBlocked()) return;
    CancelAutoMove();
    _autoTargetTransform = target;
    _autoTargetPosition = target->Position();
    InitAutoMove(minDistance, turningTime, std::move(moveFinish), {});
}
void MovementController::OnAutoMoveToPosition(const app::AutoMoveValue& move) {
    if (IsAutoMoveBlocked()) return move.OnCancel();
    CancelAutoMove();
    _autoTargetPosition = move.Position;
    InitAutoMove(move.MinSqrDistance, move.TurningTime, move.OnComplete, move.OnCancel);
}
void MovementController::InitAutoMove(float minDistance, float turningTime, engine::Callback<> finish,
                                      engine::Callback<> cancel) {
    _aStarState.Stop();
    _place = _view.Position();
    _minDistance = minDistance;
    _startingTime = _clock.Game() - _view.Velocity().xz().Length() / GetSpeed() * StartTime;  // who runs, runs on
    _nearest = std::numeric_limits<float>::max();
    _moveFinish = std::move(finish);
    _moveCancel = std::move(cancel);
    _isAutoTargetNow = true;
    _coming.Begin({_player.Sideways.Value(), _player.Straight.Value()});
    _playerLookAt.Fire(_autoTargetPosition, turningTime);
}
void MovementController::CancelAutoMove() {
    if (!std::exchange(_isAutoTargetNow, false)) return;
    _autoTargetTransform = nullptr;
    _playerStopLookAt.Fire();
    std::exchange(_moveCancel, {})();
}

void MovementController::AutoMovement(float speed) {
    const engine::Vector2 stick{_player.Sideways.Value(), _player.Straight.Value()};
    const bool goesThere = stick.y > 0.7f * stick.Length();  // he is led straight ahead
    if ((_coming.IsOver(stick) && !goesThere) || std::abs(_player.Yaw.Value()) > LOOK_TOLERANCE)
        return CancelAutoMove();
    _velocity.x = _velocity.z = 0;
    if (_autoTargetTransform) _autoTargetPosition = _autoTargetTransform->Position();
    MoveToTarget(speed * engine::Clamp01(static_cast<float>(_clock.Game() - _startingTime) / StartTime));
}
// Against a wall he gives up after a while. Held up just before the thing, he reaches for it over an arm's length.
void MovementController::MoveToTarget(float speed) {
    constexpr float step = 0.2f, arm = 1, shortPatience = 0.5f, patience = 2;  // metres, seconds
    const float distance = (_autoTargetPosition - _view.Position()).xz().Length();
    _inVain += _clock.Delta();
    if (distance < _nearest - step) _nearest = distance, _inVain = 0;
    if (distance >= _minDistance + (_inVain > shortPatience ? arm : 0)) {
        _velocity.z = speed;
        if (_inVain > patience) CancelAutoMove();
        return;
    }
    _autoTargetTransform = nullptr;
    _isAutoTargetNow = false;
    _velocity = {};
    _player.Sideways.Set(0);
    _player.Straight.Set(0);
    _moveCancel = {};
    std::exchange(_moveFinish, {})();
}

}  // namespace actions

SERVICE(actions::MovementController)
