/*
 * Carries out on the scene what the enemy's states and controller ask for: aiming, placing,
 * colouring, sounds and hit targets. The enemy component gives its targets his name when it wakes
 * and later spends them through the same search.
 */
#include "game/gunfight/enemy/GunFightEnemyParts.h"

#include "engine/animation/Animator.h"
#include "engine/animation/Reflexes.h"
#include "engine/audio/AudioClip.h"
#include "engine/audio/AudioSource.h"
#include "engine/render/Material.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/scene/Transform.h"
#include "engine/time/Tween.h"
#include "game/gunfight/cover/GunFightCover.h"
#include "game/gunfight/targets/GunFightTarget.h"

namespace gunfight {

void GunFightEnemyAnimatorComponent::AimAt(engine::Vector3 point) {
    _aim->Position = point;
    _aim->Weight = 1;
}
// Only the weight drops; Position keeps the last point until AimAt sets both again.
void GunFightEnemyAnimatorComponent::StopAiming() { _aim->Weight = 0; }
// Speed 0 freezes the figure in its present pose, and 1 lets the same animation run on.
void GunFightEnemyAnimatorComponent::Rest(bool rests) { _animator->SetSpeed(rests ? 0.f : 1.f); }

engine::Vector3 AGunFightEnemyMovement::Position() const { return GetTransform().Position(); }
void AGunFightEnemyMovement::SetPosition(engine::Vector3 position) { GetTransform().SetPosition(position); }

void GunFightEnemyOutlineComponent::EnableOutline(bool on) {
    constexpr float seconds = 1;
    // exchange stores the new wish and returns the old one. Asking again for the same thing ends
    // here, so a running fade isn't started afresh.
    if (std::exchange(_isEnabled, on) == on) return;
    // Ends an opposite fade that still runs; otherwise both would write _strength.
    GetWorld().Get<engine::Tweens>().Kill(this);
    // Starts from the strength reached so far: switched off at 0.4, the rim fades from 0.4 to 0
    // without a jump, still over the full second.
    GetWorld().Get<engine::Tweens>().Number(this, _strength, on ? 1.f : 0.f, seconds, [this](float strength) {
        _strength = strength;
        for (auto* part : Object().GetAllBelow<engine::SkinnedRenderer>())
            part->OwnMaterial().SetColor("_FresnelColor", _color.WithAlpha(strength));
    });
}

void GunFightEnemyColorComponent::SetColor(engine::Color color) {
    for (auto* part : Object().GetAllBelow<engine::SkinnedRenderer>()) part->OwnMaterial().SetColor("_Color", color);
}

void GunFightEnemyVoiceComponent::Cry(bool dies) { Get<engine::AudioSource>()->PlayOnce(dies ? _dies : _hurt); }

void GunFightEnemyRangeWeaponComponent::Sound() { Get<engine::AudioSource>()->Play(); }

// Current() dereferences this without a check, so a shooter needs a weapon below him.
void GunFightEnemyShooterComponent::Awake() { _current = Object().GetBelow<GunFightEnemyRangeWeaponComponent>(); }

const std::string& GunFightEnemyComponent::Name() const { return Object().Name(); }
void GunFightEnemyComponent::Enable(bool on) { Object().SetActive(on); }
void GunFightEnemyComponent::Awake() {
    // Inactive targets are included, so one that is shown later bears the name as well. The name
    // is copied once: renaming the object afterwards would part the targets from him.
    for (auto* target : Object().GetAllBelow<GunFightTarget>(engine::Inactive::Include)) target->TargetUid = Name();
}
void GunFightEnemyComponent::Spend() {
    // Takes in hidden targets too, or one shown after his death would still catch shots.
    for (auto* target : Object().GetAllBelow<GunFightTarget>(engine::Inactive::Include)) target->Spend();
}

}  // namespace gunfight

COMPONENT(gunfight::GunFightEnemyAnimatorComponent)
COMPONENT(gunfight::AGunFightEnemyMovement)
COMPONENT(gunfight::GunFightEnemyMovementComponent)
COMPONENT(gunfight::GunFightEnemyColorComponent)
COMPONENT(gunfight::GunFightEnemyVoiceComponent)
COMPONENT(gunfight::GunFightEnemyTargetLineComponent)
COMPONENT(gunfight::GunFightEnemyScoreComponent)
COMPONENT(gunfight::GunFightEnemyOutlineComponent)
COMPONENT(gunfight::GunFightEnemyRangeWeaponComponent)
COMPONENT(gunfight::GunFightEnemyShooterComponent)
COMPONENT(gunfight::GunFightEnemyComponent)
