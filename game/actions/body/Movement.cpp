#include "game/actions/body/Movement.h"

#include "engine/navigation/PathSeeker.h"
#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/NoiseHappened.h"
#include "game/actions/places/PlayerSounds.h"

#include <algorithm>

namespace actions {
namespace {

using engine::Vector3;

constexpr float StandingHeight = 1.8f, CrouchedHeight = 1, CrouchSpeed = 5;
constexpr float GroundReach = 20, EdgeReach = 30;
constexpr float RaftReach = 6;  // he is still on it at the top of a lookout's ladder, and when he leaps down a storey
constexpr float FeetRadius = 0.25f, EdgeRadius = 0.15f;

float Turned(float angle, float delta, float clamp) {
    angle += delta;
    if (angle < -360) angle += 360;
    if (angle > 360) angle -= 360;
    return std::clamp(angle, -clamp, clamp);
}
float PitchOf(Vector3 eulerAngles) { return (eulerAngles.x > 180 ? 360 : 0) - eulerAngles.x; }
Vector3 Flat(Vector3 v) { return {v.x, 0, v.z}; }

}  // namespace

void Movement::Inject(app::PlayerLookAt& lookAt, app::PlayerLookAtWithEndCallback& lookAtWithEnd,
                      app::PlayerStopLookAt& stopLookAt, StealthEnable& stealthEnable,
                      actions::NoiseHappened& noiseHappened) {
    _noiseHappened = &noiseHappened;
    lookAt.Listen(this, &Movement::FocusOn);
    lookAtWithEnd.Listen(this, &Movement::FocusOnWithCallback);
    stopLookAt.Listen(this, &Movement::FocusOff);
    stealthEnable.Listen(this, &Movement::OnStealth);
}

void Movement::Awake() {
    _controller = &Object().GetOrAdd<engine::Character>();
    _sounds = Get<PlayerSounds>();
    if (const auto children = Object().Children(); !children.empty()) _child = &children.front()->GetTransform();
    _rotation = GetTransform().LocalRotation();
    GetTransform().SetLocalRotation(_rotation * engine::Quaternion::About(Vector3::Up(), _yaw));
}

void Movement::Update() {
    Crouch();
    if (_hasFocus && TouchesLadder()) WatchLadder();
}

Vector3 Movement::Position() const { return GetTransform().Position(); }
Vector3 Movement::LocalPosition() const { return GetTransform().LocalPosition(); }
void Movement::SetLocalPosition(Vector3 position) {
    const engine::Transform* parent = GetTransform().Parent();
    SetPosition(parent ? parent->PointToWorld(position) : position);
}
void Movement::SetPosition(Vector3 position) {
    GetTransform().SetPosition(position);
    _hangsFor = 0;
    PutDown.Fire(position.y);
    _controller->Settle();
}
Vector3 Movement::CameraPosition() const { return _child ? _child->Position() : Vector3{}; }
Vector3 Movement::CameraForward() const { return _child ? _child->Forward() : Vector3{}; }
Vector3 Movement::Level(Vector3 place) const {
    const Vector3 eyes = CameraPosition(), ahead = CameraForward();
    return {place.x, eyes.y + ahead.y / std::max(ahead.xz().Length(), 0.01f) * (place - eyes).xz().Length(), place.z};
}
Vector3 Movement::PointAhead() const { return CameraPosition() + Flat(CameraForward()); }
Vector3 Movement::Velocity() const { return _controller->Velocity(); }
float Movement::PlayerHeight() const { return _controller->Height(); }
engine::PathSeeker& Movement::Seeker() const { return Object().GetOrAdd<engine::PathSeeker>(); }

void Movement::Move(Vector3 velocity) { MoveInWorld(GetTransform().DirectionToWorld(velocity)); }
void Movement::MoveInWorld(Vector3 velocity) {
    if (!Object().ActiveInScene()) return;
    const float frame = GetWorld().GetClock().Delta();
    _grounded = _controller->Move(velocity * frame);
    const bool hangs = !_grounded && velocity.y < 0 && std::abs(Velocity().y) < 0.1f;
    _hangsFor = hangs ? _hangsFor + frame : 0;
    MakeNoise();
}

// Off the raft, each metre is heard.
void Movement::MakeNoise() {
    if (!_isOutRaftNow || Flat(Position() - _lastPlayerPosition).SqrLength() <= 1) return;
    _lastPlayerPosition = Position();
    _noiseHappened->Fire(NoiseType::Move);
}

bool Movement::IsOutRaft() {
    const auto below =
        GetWorld().Get<engine::Physics>().SweepAll(engine::Probe::Sphere(Position(), FeetRadius), -GetTransform().Up(),
                                                   {.Length = RaftReach, .Mask = {"Foundation"}});
    _isOutRaftNow = below.empty();
    if (_isOutRaftNow && _lastPlayerPosition == Vector3{}) _lastPlayerPosition = Position();
    return _isOutRaftNow;
}

engine::Hit Movement::CastDown(const engine::Probe& probe, float length) const {
    return GetWorld().Get<engine::Physics>().Sweep(
        probe, -GetTransform().Up(), {.Length = length, .Mask = engine::Layers::All(), .Triggers = false});
}
float Movement::GetDistanceToEarth() const {
    const engine::Hit hit = CastDown(engine::Probe::Sphere(Position(), FeetRadius), GroundReach);
    return hit ? hit.Distance : GroundReach;
}
bool Movement::RayCast(float forward, float right) const {
    const engine::Transform& body = GetTransform();
    const Vector3 from = body.Position() + body.Forward() * forward + body.Right() * right;
    return bool(CastDown(engine::Probe::Sphere(from, EdgeRadius), EdgeReach));
}
float Movement::FreeWay(float forward, float right) const {
    const engine::Transform& body = GetTransform();
    const Vector3 way = body.Forward() * forward + body.Right() * right;
    const Vector3 knees =
        body.Position() - body.Up() * (PlayerHeight() / 2 - 0.4f);  // a leap takes them over no railing
    const engine::Hit held = GetWorld().Get<engine::Physics>().Sweep(
        engine::Probe::Sphere(knees, EdgeRadius), way,
        {.Length = way.Length(), .Mask = {"ColliderBarier", "Wall"}, .Triggers = false});
    return held ? held.Distance : way.Length();
}

void Movement::EnterLadder(engine::SceneObject& ladder) {
    _isLimit = false;
    _usedLadder.push_back(&ladder);
}
void Movement::ExitLadder(engine::SceneObject& ladder) {
    std::erase(_usedLadder, &ladder);
    _isLimit = false;
}
bool Movement::UseLadder() const {
    constexpr float hisBack = 150, faces = 50;  // degrees
    return TouchesLadder() && !_isStealth && _lookAngle < hisBack && (_ladderAngle < faces || !IsAtFoot());
}
void Movement::WatchLadder() {
    const engine::Transform& ladder = _usedLadder.front()->GetTransform();
    const Vector3 ahead = Flat(GetTransform().Forward());
    _lookAngle = engine::Angle(ahead, Flat(ladder.Position() - Position()));
    _ladderAngle = engine::Angle(ahead, Flat(ladder.Forward()));
    _groundDistance = GetDistanceToEarth();
}

void Movement::OnStealth(bool on) { _isStealth = on; }
void Movement::Crouch() {
    const float step = CrouchSpeed * GetWorld().GetClock().Delta();
    _controller->SetHeight(
        engine::MoveTowards(_controller->Height(), _isStealth ? CrouchedHeight : StandingHeight, step));
}

// Whatever carries him from now on, his view stays as it is in the world.
void Movement::KeepView() {
    engine::Transform* carrier = GetTransform().Parent();
    if (std::exchange(_carrier, carrier) == carrier) return;
    const float turned =
        engine::DeltaAngle(_yaw, (_rotation.Inverse() * GetTransform().LocalRotation()).EulerAngles().y);
    _yaw += turned;
    _neededYaw += turned;
}

void Movement::Yaw(float delta, float clamp) {
    KeepView();
    _yaw = Turned(_yaw, delta, clamp);
    GetTransform().SetLocalRotation(_rotation * engine::Quaternion::About(Vector3::Up(), _yaw));
}
void Movement::YawLimited(float delta, float min, float max) {
    KeepView();
    _yaw = std::clamp(_yaw + delta, min, max);
    GetTransform().SetLocalRotation(_rotation * engine::Quaternion::About(Vector3::Up(), _yaw));
}
void Movement::Pitch(float delta, float clamp) {
    _pitch = Turned(_pitch, delta, clamp);
    if (_child) _child->SetLocalRotation(_rotation * engine::Quaternion::About(-Vector3::Right(), _pitch));
}

Vector3 Movement::AnglesTo(Vector3 point) const {
    Vector3 way = point - CameraPosition(), up = _child ? _child->Up() : Vector3::Up();
    if (const engine::Transform* parent = GetTransform().Parent())
        way = parent->DirectionToLocal(way), up = parent->DirectionToLocal(up);
    return engine::Quaternion::Look(way.Normalized(), up).EulerAngles();
}
void Movement::ForceRotateTo(Vector3 point) { ForceRotateRaw(AnglesTo(point)); }
void Movement::ForceRotateRaw(Vector3 eulerAngles) {
    KeepView();
    _yaw += engine::DeltaAngle(_yaw, eulerAngles.y);
    _pitch = PitchOf(eulerAngles);
}

// The turn is told in frames, one for each fixed step of its time. A longer frame counts for several: else the next
// turn would come too soon, and be ignored.
void Movement::InitRotation(Vector3 point, float seconds, engine::Callback<> onEnd) {
    if (!_child || _isRotation) return;
    KeepView();
    const Vector3 angles = AnglesTo(point);
    const float share = static_cast<float>(engine::Clock::Step) / seconds;
    _isRotation = true;
    _neededYaw = angles.y;
    _neededPitch = PitchOf(angles);
    _rotateDelta = {engine::DeltaAngle(_yaw, _neededYaw) * share, (_neededPitch - _pitch) * share};
    _rotateCount = static_cast<int>(seconds / engine::Clock::Step + 0.001);
    _onEndRotation = std::move(onEnd);
}
void Movement::LateUpdate() {
    if (!_isRotation) return;
    if (_rotateCount > 0) {
        const double frame = GetWorld().GetClock().Delta();
        const int steps = std::clamp(static_cast<int>(std::ceil(frame / engine::Clock::Step - 0.01)), 1, _rotateCount);
        _rotateCount -= steps;
        _yaw += _rotateDelta.x * steps;
        _pitch += _rotateDelta.y * steps;
        return;
    }
    _isRotation = false;
    _yaw = _neededYaw;
    _pitch = _neededPitch;
    std::exchange(_onEndRotation, {})();
}

}  // namespace actions

COMPONENT(actions::Movement)
