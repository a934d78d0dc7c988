#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

namespace actions {
enum class WeaponModelType;
}

namespace creatures {

// The events that show how well the player fights.
ENUM(AdaptiveDifficultyTypes, HeadShotBot, KillMeleeBotWithMelee, KillMeleeBotWithRange, KillRangeBotWithMelee,
     KillRangeBotWithRange, KillBotByBarrel, KillMonsterWithMelee, KillMonsterWithRange, KillMonsterByBarrel, Miss3Plus,
     DeathPaid, DeathFree, PlayerReceiveDamage)
struct AdaptiveDifficultySignal : engine::Signal<AdaptiveDifficultyTypes> {};
struct PlayerUseWeapon : engine::Signal<actions::WeaponModelType, bool /*isExplosion*/> {
};  // at each damage that he does

}  // namespace creatures
