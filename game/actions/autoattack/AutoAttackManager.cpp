#include "game/actions/autoattack/AutoAttackManager.h"

#include "engine/container/Service.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/actions/activities/ActivityController.h"
#include "game/actions/activities/ActivitySignals.h"
#include "game/actions/activities/QuickSwap.h"
#include "game/actions/aim/HelperRaycast.h"
#include "game/actions/aim/InteractionAimPanelManager.h"
#include "game/actions/aim/TargetedEnemyChanged.h"
#include "game/actions/autoattack/AutoAttackSettings.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/reload/Reload.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/settings/GameSettings.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/items/artefacts/IPlayerParameters.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/WindowPauseSystem.h"

#include <cmath>

namespace actions {
namespace {

using items::ThingClass, items::ThingUse;

bool IsRanged(ThingUse use) { return use == ThingUse::Bow || use == ThingUse::Firearms; }
bool Attacks(ThingUse use) {
    return IsRanged(use) || use == ThingUse::None || use == ThingUse::Spear || use == ThingUse::Axe ||
           use == ThingUse::PickAxe || use == ThingUse::Weapon;
}
bool IsWeapon(const items::Item* item) {
    return !item || item->Kind == ThingClass::Weapon || item->Kind == ThingClass::LongrangedWeapon;
}

}  // namespace

AutoAttackManager::AutoAttackManager(AutoAttackManagerNeeds needs)
    : AutoAttackManagerNeeds(std::move(needs)), _currentMode(_gameSettings.AttackMode()) {
    _settingsSaved.Listen(this, &AutoAttackManager::OnSettingsSaved);
    _pauseSettings.Listen(this, [this](bool on) { _pauseNow = on; });
    if (_currentMode == EAttackMode::Simplified) Listen();
}

void AutoAttackManager::OnSettingsSaved() {
    const EAttackMode mode = _gameSettings.AttackMode();
    if (std::exchange(_currentMode, mode) == mode) return;
    _analyticsRaft.AttackModeInSettings(mode);
    Stop();
    if (mode != EAttackMode::Simplified) return Unlisten();
    Listen();
    PrepareStart();  // his enemy may stand before him already
}

void AutoAttackManager::Listen() {
    _listening += _reload.IsReloading().OnChange(this, &AutoAttackManager::OnReloading);
    _listening += _quickSwap.OnUse().Listen(this, &AutoAttackManager::OnQuickSwap);
    _listening += _targetedEnemyChanged.Listen(this, [this](int id) {
        Stop();
        if (HasTurned()) _risenYaw.reset();
        if (id != 0) PrepareStart();
    });
    _listening += _playerRisen.Listen(this, [this] {
        Stop();
        _risenYaw = _player.YawValue();
    });
    _listening += _playerStruck.Listen(this, [this](const std::string&, int, engine::Vector3) {
        if (std::exchange(_risenYaw, std::nullopt)) PrepareStart();
    });
    _listening += _activityChangedSignal.Listen(this, &AutoAttackManager::OnActivityChanged);
    _backpacks.GetBeltStorage().Listen({this, &AutoAttackManager::OnBelt});
    OnBelt();
}
void AutoAttackManager::Unlisten() {
    _listening.Clear();
    _backpacks.GetBeltStorage().Unlisten({this, &AutoAttackManager::OnBelt});
}

// --- What changes in his hand ---

const IActivity* AutoAttackManager::InHand() const {
    const auto& slots = _activityController.ActiveActivities();
    return slots.empty() ? nullptr : slots[0];
}
// A straw man is left alone: it would only wear out his weapon.
bool AutoAttackManager::AimingAtEnemy() const {
    const engine::SceneObject* enemy = _helperRaycast.GetEnemyTarget();
    const auto* body = enemy ? enemy->Get<creatures::IEnemyModel>() : nullptr;
    return enemy && !(body && body->Model() && body->Model()->AdditionalEnemyData.HasKey("Harmless"));
}
bool AutoAttackManager::HasTurned() const {
    constexpr float degrees = 1;
    return _risenYaw && std::abs(engine::DeltaAngle(*_risenYaw, _player.YawValue())) > degrees;
}

// A blow wears the weapon, which changes the belt as well.
void AutoAttackManager::OnBelt() {
    const items::Item* held = _backpacks.GetBeltStorage().At(0).Thing;
    if (std::exchange(_held, held) != held && !IsWeapon(held)) Stop();
}
void AutoAttackManager::OnQuickSwap() {
    Stop();
    if (IsWeapon(_backpacks.GetBeltStorage().At(0).Thing) && _helperRaycast.IsEnemyTarget()) PrepareStart();
}
void AutoAttackManager::OnActivityChanged() {
    if (_activityController.IsReload()) return;
    const IActivity* now = InHand();
    const bool wasActive = _active, isBack = std::exchange(_isReloaded, false);
    if (wasActive && isBack && now && now->Type() == ThingUse::Firearms) return Start();
    Stop();
    if (wasActive || AimingAtEnemy()) PrepareStart();  // also with the fists that a broken weapon leaves him
}
void AutoAttackManager::OnReloading(bool on) {
    _attack.Cancel();
    _isReloaded = !on;  // the weapon is back in his hand in a moment
}

// --- Attacks ---

void AutoAttackManager::PrepareStart() {
    const ThingUse use = InHand() ? InHand()->Type() : ThingUse::None;
    if (_risenYaw || !Attacks(use) || !AimingAtEnemy()) return;
    _active = true;
    _atkSpeed = _playerParameters.GetFullTimeAttackSpeed();
    const float delay =
        IsRanged(use) ? _autoAttackSettings.DelayBeforeRangedShot() : _autoAttackSettings.DelayBeforeMeleeStrike();
    _attack = _later.In(this, delay, &AutoAttackManager::Start);
    _interactionAimPanelManager.ShowTargetAcquired(_autoAttackSettings.ReticleAnimationDuration());
}
void AutoAttackManager::Start() {
    Press();
    if (_atkSpeed > 0) _attack = _later.In(this, _atkSpeed, &AutoAttackManager::Continue);
}
void AutoAttackManager::Continue() {
    const bool canAttack = !InHand() || Attacks(InHand()->Type());
    if (canAttack && AimingAtEnemy() && !_windowPauseSystem.IsPaused()) return Start();
    _attack = _later.In(this, _atkSpeed, &AutoAttackManager::Continue);
}
// Presses as a finger would: where that doesn't count, this doesn't either.
void AutoAttackManager::Press() {
    if (!_pauseNow) _pressButton.Fire(TypeButtons::First);
}
void AutoAttackManager::Stop() {
    _active = false;
    _attack.Cancel();
}

}  // namespace actions

SERVICE(actions::AutoAttackManager)
