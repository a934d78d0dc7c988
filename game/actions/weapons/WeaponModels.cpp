/*
 * Looks weapons up by uid and scales their stored range and damage by the coefficients of the
 * learned skills. The scaling is done anew at each call, and the stored values stay as they are.
 */
#include "game/actions/weapons/WeaponModels.h"

#include "game/player/skills/SkillEffectsHelper.h"
#include "game/player/skills/SkillEffectsManager.h"

namespace actions {
namespace {

using player::SkillEffectType;

float Learned(SkillEffectType type) { return player::SkillEffectsManager::GetSkillEffectCoefFromDictionary(type); }

// For its kind, its reach and all weapons.
float LearnedFor(const WeaponModel& weapon) {
    // Stays 1 for a weapon in none of the three groups. The first group that matches wins, so a
    // weapon gets one kind at most.
    float kind = 1;
    if (player::SkillEffectsHelper::IsItemInGroup("Pickaxe", weapon.Uid))
        kind = Learned(SkillEffectType::PickaxeFight);
    else if (player::SkillEffectsHelper::IsItemInGroup("Spear", weapon.Uid))
        kind = Learned(SkillEffectType::SpearFight);
    else if (player::SkillEffectsHelper::IsItemInGroup("Axe", weapon.Uid))
        kind = Learned(SkillEffectType::AxeFight);
    const bool melee = weapon.Type == WeaponModelType::Melee;
    // The factors multiply: 1.5 for the kind, 1.2 for the reach and 1.1 for all weapons give 1.98.
    return kind * Learned(melee ? SkillEffectType::MeleeShot : SkillEffectType::SniperShot) *
           Learned(SkillEffectType::AttackShot);
}

}  // namespace

float WeaponModel::Range() const { return _range * Learned(SkillEffectType::GunMake); }
float WeaponModel::MinDamage() const { return _minDamage * LearnedFor(*this); }
float WeaponModel::MaxDamage() const {
    return _maxDamage * LearnedFor(*this) * (Type == EType::Melee ? Learned(SkillEffectType::MaxDmg) : 1);
}

const WeaponModel* WeaponModels::Get(const std::string& uid) const {
    for (const WeaponModel& each : _weapons)
        if (each.Uid == uid) return &each;
    // Callers must check for null. A found pointer leads into _weapons and dies with Clear.
    return nullptr;
}

}  // namespace actions

TABLE(actions::WeaponModels, "WeaponModels")
