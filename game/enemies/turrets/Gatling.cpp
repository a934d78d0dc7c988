#include "game/enemies/turrets/Gatling.h"

#include "engine/animation/Animator.h"
#include "engine/audio/AudioClip.h"
#include "engine/core/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Particles.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/weapons/DamageManager.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/managers/EnemyManagerSignals.h"
#include "game/enemies/core/IndependentEnemySignals.h"
#include "game/enemies/turrets/TurretAreaOfEffect.h"
#include "game/enemies/turrets/TurretInstance.h"
#include "game/enemies/turrets/TurretRotation.h"
#include "game/enemies/turrets/TurretSettings.h"
#include "game/enemies/turrets/TurretSoundDotSingle.h"
#include "game/markers/stations/StationMarker.h"

#include <algorithm>

namespace enemies {
namespace {

bool IsEnemy(const engine::SceneObject& object) { return engine::Contains(object.Tag(), "Enemy"); }

// The enemy to whom a collider belongs, or none.
engine::SceneObject* RootOf(const engine::Collider& collider) {
    if (collider.Object().Layer() != engine::Layers::Number("ForEnemy")) return nullptr;
    engine::SceneObject* object = &collider.Object();
    while (object && !IsEnemy(*object)) object = object->Parent();
    return object;
}
bool IsWithin(const engine::SceneObject& object, const engine::SceneObject& tree) {
    for (const engine::SceneObject* each = &object; each; each = each->Parent())
        if (each == &tree) return true;
    return false;
}

}  // namespace

void Gatling::Initialize(const TurretSettings& settings, const Turret& turret) {
    for (const engine::ClipLength& clip : _animationController->Clips()) _animationLengths[clip.Name] = clip.Seconds;
    _cooldown = turret.Cooldown;
    _burstDuration = settings.Gatling.BurstDuration;
    if (settings.DOTFrequency > 0) {
        const auto hits = static_cast<float>(settings.DOTFrequency);
        _fireInterval = 1 / hits;
        _damagePerRound = settings.Gatling.DPS / hits;
    }
    const auto clip = [this](const std::string& name) { return _needs->_resources.Get<engine::AudioClip>(name); };
    _turretSound->Initialize(clip(settings.Gatling.StartBurstSound), clip(settings.Gatling.BurstSound),
                             clip(settings.Gatling.StopBurstSound));

    _areaOfEffect->SetDistance(turret.Distance);
    auto& contacts = _areaOfEffect->Object().GetOrAdd<engine::Contacts>();
    contacts.Entered.Listen(this, &Gatling::OnEnter);
    contacts.Left.Listen(this, &Gatling::OnLeave);
    _needs->_independentEnemyDyed.Listen(this,
                                         [this](creatures::IEnemyModel&, engine::SceneObject& enemy) { Bury(&enemy); });
    _needs->_enemyDestroy.Listen(this, [this](creatures::IEnemyManager& enemy, bool) { Bury(enemy.GetObject()); });

    auto* sign = Object().GetBelow<markers::StationMarker>(engine::Inactive::Include);
    _markerRoot = &Object().AddChild("Marker Root");
    if (sign) sign->GetTransform().SetParent(&_markerRoot->GetTransform());
}

// --- What it sees ---

void Gatling::OnEnter(engine::Collider& other) {
    engine::SceneObject* root = RootOf(other);
    if (root && !_deadTargets.contains(root->Id())) _targetsInAoe.try_emplace(root->Id(), Target{&other, root});
}
void Gatling::OnLeave(engine::Collider& other) {
    if (const engine::SceneObject* root = RootOf(other)) _targetsInAoe.erase(root->Id());
}
void Gatling::Bury(const engine::SceneObject* enemy) {
    if (enemy && _targetsInAoe.erase(enemy->Id())) _deadTargets.insert(enemy->Id());
}
bool Gatling::IsInSight(const Target& target) const {
    const engine::Hit hit = _needs->_physics.Line(_firePoint->Position(), target.Seen->Bounds().Center,
                                                  {.Mask = {"Default"}, .Triggers = false});
    if (!hit) return true;
    const engine::SceneObject &struck = *hit.Object(), &seen = target.Seen->Object();
    return IsEnemy(struck) && (IsWithin(seen, struck) || IsWithin(struck, seen));
}

// --- It fires ---

bool Gatling::CanFire() {
    if (!_instance || _isFiring || _onCooldown || _needsReload || _needs->_fightPause.Rests()) return false;
    if (_burstDuration <= 0 || _fireInterval <= 0) return false;
    std::erase_if(_targetsInAoe, [](const auto& each) {  // enemies that went without dying
        const auto& [seen, root] = each.second;
        return !seen || !root || !seen->Running();
    });
    return std::ranges::any_of(_targetsInAoe, [this](const auto& each) { return IsInSight(each.second); });
}
void Gatling::Update() {
    _animationController->SetSpeed(_needs->_fightPause.Rests() ? 0 : 1);
    if (CanFire()) _needs->_routines.Start(this, Fire());
}
void Gatling::HitTargets() {
    for (const auto& [id, target] : std::map(_targetsInAoe))
        if (target.Seen && target.Root && target.Seen->Running() && IsInSight(target))
            _needs->_damageManager.DoDamage(*target.Root, _damagePerRound, actions::EDamageSource::Environment,
                                            "Gatling");
}

engine::Routine Gatling::Rest(float seconds) {
    while (seconds > 0) {
        co_await engine::NextFrame();
        if (!_needs->_fightPause.Rests()) seconds -= _needs->_clock.Delta();
    }
}
engine::Routine Gatling::Fire() {
    _isFiring = true;
    _instance->SetAmmo(_instance->Ammo() - 1);
    _animationController->Set("Shoot", true);
    _burstParticles->Play();
    HitTargets();
    for (int left = engine::RoundToInt(_burstDuration / _fireInterval); left > 0; --left) {
        co_await Rest(_fireInterval);
        HitTargets();
    }

    _animationController->Set("Shoot", false);
    _animationController->Set("SetUp", false);
    _burstParticles->Stop();
    _isFiring = false;
    const bool isEmpty = _instance->Ammo() < 1;
    (isEmpty ? _needsReload : _onCooldown) = true;
    co_await Rest(_animationLengths["SetDown"]);
    if (isEmpty) {
        if (_instance->Ammo() < 1) WaitForLoad(true);
        co_return;
    }
    co_await Rest(_cooldown);
    co_await GetReady();
}
engine::Routine Gatling::GetReady() {
    _animationController->Set("SetUp", true);
    co_await Rest(_animationLengths["Cooldown"]);
    _onCooldown = _needsReload = false;
}

// --- Its load ---

void Gatling::SetCurrentAmmo(int ammo) {
    _animationController->Set("SetUp", ammo > 0);
    WaitForLoad(ammo < 1);
}
void Gatling::WaitForLoad(bool waits) {
    _needsReload = waits;
    _markerRoot->SetActive(waits);
    for (const auto& each : _stationCollider) each->SetEnabled(waits);
    _rotation->RotationEnabled(!waits);
}
void Gatling::Reload() {
    _instance->SetAmmo(_instance->Turret.Ammo);
    WaitForLoad(false);
    _needsReload = true;  // until it has raised its head
    _needs->_routines.Start(this, GetReady());
}

// Its routines end when it is hidden.
void Gatling::OnDisable() {
    _isFiring = _onCooldown = false;
    _targetsInAoe.clear();
}
void Gatling::OnEnable() {
    if (!_instance) return;
    _animationController->Set("Shoot", false);
    _burstParticles->Stop();
    SetCurrentAmmo(_instance->Ammo());
}

}  // namespace enemies

COMPONENT(enemies::Gatling)
