#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace player {

// What skills improve. Tables may write these as numbers, so their order is fixed.
ENUM(SkillEffectType, ResExp, SurSlow, UniChance, Stomach, ChanceFood, Throat, PickFuel, Logger, MoreThings, FastFly,
     FastMove, PickOre, RecoveryHP, LessNoise, CookFood, Earner, IncUpgrade, CheapRepair, Chemistry, Grow, Engineer,
     GunMake, IncArmor, BuildExp, Smithy, ForBuilding, PickaxeFight, SpearFight, AxeFight, BowFight, AttackShot, MaxHP,
     SniperShot, Headshot, MaxDmg, NoAmmo, MeleeShot, Defence, ExpFight, StaminaStation, TwiceCraftArmory,
     TwiceCraftBlacksmith, TwiceCraftWorkshop, TwiceCraftAdvancedWorkshop, FreeCraftWorkshop, FreeCraftAdvancedWorkshop)

struct SkillEffectChange : engine::Signal<SkillEffectType> {};  // its multiplier may be another now

}  // namespace player
