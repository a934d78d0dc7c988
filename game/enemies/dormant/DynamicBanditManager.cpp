#include "game/enemies/dormant/DynamicBanditManager.h"

#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/EnemyAdditionalParameters.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemyCustomWaypoints.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"
#include "game/enemies/core/StandardAddKeysForIndependent.h"
#include "game/enemies/detection/DetectionSignals.h"
#include "game/enemies/detection/IEnemyTargetDetector.h"

namespace enemies {

using engine::Vector3;

void DynamicBanditManager::Init() {
    IndependentEnemyManagerWithMove::Init();
    _customWay = Get<IEnemyCustomWaypoints>();
    _zone = Model().PlayerDetectionRadius;
    _waitTimeFromSettings = _needs->_additionalParameters.Get(Model(), StandardAddKeysForIndependent::WaitTime);
    _waitTimePointFromSettings = _needs->_additionalParameters.Get(Model(), StandardAddKeysForIndependent::PointTime);
    ListenZone();
}
double DynamicBanditManager::Now() const { return GetWorld().GetClock().Real(); }

// --- His zone ---

void DynamicBanditManager::Listen(float zone, Vector3 from) {
    _targetDetector->Listen({.Uid = "ZoneDetect",
                             .FromPoint = from,
                             .Distance = zone,
                             .OnDetect = {this,
                                          [this](creatures::IEnemyTarget& target, const std::string&) {
                                              if (!IsPlayer(target)) return;
                                              _isZoneDetect = true;
                                              _isWaitPlayer = _isWaitPoint = false;
                                          }},
                             .NoTargets = {this, &DynamicBanditManager::OnZoneLost},
                             .OnLoseTarget = {this, [this](creatures::IEnemyTarget& target, const std::string& reason) {
                                                  _needs->_loseTarget.Fire(*_model, &target, Object().Id(), reason);
                                              }}});
}
void DynamicBanditManager::OnZoneLost() {
    if (!std::exchange(_isZoneDetect, false)) return;
    _isWaitPlayer = true;
    _timeWait = Now() + _waitTimeFromSettings;
    _animator->Move(false, 0);
    _moverToTarget->Stop();
}
bool DynamicBanditManager::IsOver(double end, float wait, float scale, Vector3 from) {
    const double left = end - Now();
    if (left < 0) return true;
    const float passed = wait > 0 ? 1 - static_cast<float>(left) / wait : 1;
    Listen(_zone * (1 + (scale - 1) * passed), from);
    return false;
}
void DynamicBanditManager::OnWaitPlayerDetect() {
    if (!_isWaitPlayer || !IsOver(_timeWait, _waitTimeFromSettings, 2, {})) return;
    _isWaitPlayer = false;
    if (_customWay) OnPointDetect(_customWay->GetNextPoint());
}

// --- His round ---

void DynamicBanditManager::OnPointDetect(creatures::IEnemyTarget* target) {
    if (target && !_isZoneDetect && !_isWaitPoint && State() != IndependentEnemyState::Recoil)
        MoveTo(target->GetPosition(), {this, &DynamicBanditManager::OnPointReached});
}
void DynamicBanditManager::OnPointReached() {
    if (_isZoneDetect || _isWaitPlayer || _isWaitPoint) return;
    _isWaitPoint = true;
    _timeWaitPoint = Now() + _waitTimePointFromSettings;
    StopMove();
}
void DynamicBanditManager::Update() {
    if (IsDead() || _isPause) return;
    IndependentEnemyManagerWithMove::Update();
    OnWaitPlayerDetect();
    if (_isWaitPoint && IsOver(_timeWaitPoint, _waitTimePointFromSettings, 1.5f, {})) {
        _isWaitPoint = false;
        if (_customWay) OnPointDetect(_customWay->GetNextPoint());
    }
    _isAggressive = _isAggressive && Now() <= _timeAggressive;
    if (_isAlreadyGetFirstWaypoint || !_customWay) return;
    creatures::IEnemyTarget* first = _customWay->GetNextPoint();
    _isAlreadyGetFirstWaypoint = first != nullptr;
    OnPointDetect(first);
}

// --- He fights ---

// And strikes as soon as he is near.
void DynamicBanditManager::OnTargetDetect(creatures::IEnemyTarget& target) {
    if (State() == IndependentEnemyState::Recoil || (IsPlayer(target) && !_isZoneDetect && !_isAggressive)) return;
    IndependentEnemyManagerWithMove::OnTargetDetect(target);
    AttackTarget();
}
void DynamicBanditManager::OnPlayerDamage(engine::SceneObject* hit, float damage) {
    IndependentEnemyManagerWithMove::OnPlayerDamage(hit, damage);
    if (IsDead() || hit != &Object()) return;
    if (_currentTarget && IsPlayer(*_currentTarget) && _attacker->IsNearTarget(*_currentTarget)) Recoil();
    constexpr double AGGRESSIVE_TIME = 10;
    _isAggressive = true;
    _timeAggressive = Now() + AGGRESSIVE_TIME;
}

// --- The guard ---

void StaticBanditEnemyManager::Init() {
    _startPoint = GetPosition();
    DynamicBanditManager::Init();
}
void StaticBanditEnemyManager::ListenZone() { Listen(Model().PlayerDetectionRadius, _startPoint); }
void StaticBanditEnemyManager::OnWaitPlayerDetect() {
    if (!_isWaitPlayer || !IsOver(_timeWait, _waitTimeFromSettings, 1.5f, _startPoint)) return;
    _isWaitPlayer = false;
    _moverToTarget->SetSpeed(Model().MovementSpeed, 1);
    MoveTo(_startPoint, {this, [this] { StopMove(); }});
}

}  // namespace enemies

COMPONENT(enemies::DynamicBanditManager)
COMPONENT(enemies::StaticBanditEnemyManager)
