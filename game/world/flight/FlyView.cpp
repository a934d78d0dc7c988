#include "game/world/flight/FlyView.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/MovementSettings.h"
#include "game/app/startup/ApplicationQuit.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/TimerExitToMapPanelManager.h"

#include <algorithm>

namespace world {

using engine::Vector3;

void FlyView::Inject(actions::MovementControllerSettings& settings, money::ISubscriptionState* subscription,
                     ui::ApplicationQuit* quit) {
    _settings = &settings;
    _subscription = subscription;
    _quit = quit;
}
void FlyView::Awake() { _angle = GetTransform().EulerAngles().y; }
void FlyView::OnQuit() {
    if (_quit) _quit->Fire();
}

Vector3 FlyView::Position() const { return GetTransform().Position(); }
void FlyView::SetPosition(Vector3 position) { GetTransform().SetPosition(position); }
void FlyView::SetAngle(float degrees) {
    _angle = degrees;
    GetTransform().SetLocalEulerAngles({0, degrees, 0});
}
Vector3 FlyView::Ahead() const { return GetTransform().Right(); }
Vector3 FlyView::BeforeBow() const { return GetTransform().PointToWorld({0, 1.7f, 30}); }

// He goes below, and it has run out by the time he comes back.
void FlyView::OnDisable() {
    _currentSpeedX = _acceleration = 0;
    _isFlightEnable = false;
}

// --- Which raft ---

void FlyView::SetIsland(bool on) {
    _isIsland = on;
    ShowSatellites();
}
void FlyView::AllowSatellites() {
    _hasSatellites = true;
    ShowSatellites();
}
void FlyView::ShowSatellites() {
    if (_satellites) _satellites->SetActive(_hasSatellites && _isIsland);
}

// --- Up and down ---

float FlyView::MaxAltitude() const { return std::max(_arrivedAt, _settings->Settings().MaxAltitude()); }
void FlyView::Arrive(Vector3 position, float angle) {
    _arrivedAt = position.y;
    SetPosition(position);
    SetAngle(angle);
}
void FlyView::Up() {
    _isLanded = false;
    _directionY = 1;
}
void FlyView::StopDown() {
    if (_directionY < 0) StopFlight();
}

// --- Forwards ---

void FlyView::SetFlightEnable(bool on) {
    if (_isLanded) return;
    const float acceleration = _settings->Settings().AccelerationX;
    if (on) _isFlightEnable = true;
    _acceleration = on ? acceleration : -acceleration;
}
float FlyView::NormalizeCurrentSpeedX() const { return _currentSpeedX / _settings->Settings().SpeedX; }
void FlyView::StopFlight() {
    const Vector3 here = Position();
    SetPosition({here.x, std::min(here.y, MaxAltitude()), here.z});  // its fire had lifted it
    _currentSpeedX = _acceleration = _directionY = 0;
    _isFlightEnable = false;
    _isLanded = true;
}

void FlyView::Sink() {
    StopFlight();
    _isLanded = false;
    Down();
}

void FlyView::Accelerate(float seconds) {
    _currentSpeedX += _acceleration * seconds;
    const float full = _settings->Settings().SpeedX;
    if (_acceleration > 0 && _currentSpeedX >= full) {
        _currentSpeedX = full;
        _acceleration = 0;
    } else if (_acceleration < 0 && _currentSpeedX <= 0) {
        _currentSpeedX = _acceleration = 0;
        _isFlightEnable = false;
    }
}
float FlyView::Speed() const {
    if (TimerExitToMapPanelManager::NEED_SPEED_DECREASE) return _settings->Settings().SpeedX / 3;
    using player::SkillEffectsManager, player::SkillEffectType;
    return _currentSpeedX * SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::FastFly) *
           (_subscription ? _subscription->Reward().FlySpeedCoef : 1);
}

void FlyView::Update() {
    if (_isLanded) return;
    const actions::MovementSettings& settings = _settings->Settings();
    constexpr float lift = 15;  // by its fire: who takes off where it hangs sees it climb
    const float seconds = GetWorld().GetClock().Delta(), highest = std::max(MaxAltitude(), _arrivedAt + lift);
    const Vector3 before = Position();
    Vector3 now = before;

    if (_directionY > 0) now.y = std::max(before.y, std::min(before.y + settings.SpeedY * seconds, highest));
    if (_directionY < 0) now.y -= settings.SpeedY * seconds;
    if (_directionY > 0 && now.y >= highest) _directionY = 0;
    if (MapLocationManager::IsLimbNow) {  // there it drifts by itself
        _isFlightEnable = true;
        _currentSpeedX = settings.SpeedX;
        _directionY = _acceleration = 0;
        now.y = MaxAltitude();
    }
    if (_isFlightEnable) {
        Accelerate(seconds);
        now += Ahead() * (Speed() * seconds);
    }
    if (now != before) SetPosition(now);
}

}  // namespace world

COMPONENT(world::FlyView)
