#pragma once
#include "engine/core/Fields.h"
#include "engine/core/Signal.h"

#include <string>

namespace engine {
class SceneObject;
}

namespace creatures {

struct EnemyModel;
// What tells how good the player is.
ENUM(AdaptiveDifficultyTypes, HeadShotBot, KillMeleeBotWithMelee, KillMeleeBotWithRange, KillRangeBotWithMelee,
     KillRangeBotWithRange, KillBotByBarrel, KillMonsterWithMelee, KillMonsterWithRange, KillMonsterByBarrel, Miss3Plus,
     DeathPaid, DeathFree, PlayerReceiveDamage)
ENUM(NoiseType, Move, Jump, HitAxeTree, HitAxeCactus, HitPickaxe, OpenDrop, ShootPistol, ShootRifle, Bait, ShootBow,
     HitMelee)

struct NoiseHappened : engine::Signal<NoiseType> {};
struct AdaptiveDifficultySignal : engine::Signal<AdaptiveDifficultyTypes> {};

struct MonsterUnderground : engine::Signal<bool, engine::SceneObject*> {};
struct MortalEnemyDead : engine::Signal<std::string /*uid*/> {};
struct MonsterUnSummon : engine::Signal<EnemyModel&, std::string /*reason*/> {};
struct MonsterDead : engine::Signal<EnemyModel&, engine::SceneObject*> {};

}  // namespace creatures
