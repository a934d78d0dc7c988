#pragma once
#include "engine/container/Container.h"

#include <string>

namespace actions {
class DamageManager;
}
namespace ads {
class AnalyticsRaft;
}
namespace enemies {
struct EnemyDetectTarget;
struct EnemyLoseTarget;
struct IndependentEnemyDyed;
}  // namespace enemies
namespace engine {
class SceneObject;
}

namespace creatures {

struct EnemyModel;
struct MonsterDead;
struct MonsterSummon;
struct MonsterUnSummon;

// Why enemies notice somebody, and why they give up.
namespace EnemyAnalyticsReason {
namespace Agr {
constexpr const char *IN_RANGE = "_in_range", *GET_HIT = "_get_hit";
}
namespace DisAgr {
constexpr const char *OUT_RANGE = "_out_range", *UNREACHABLE_HEIGHT = "_unreachable_height",
                     *AGGRESSIVE_END = "_aggressive_end";
}
}  // namespace EnemyAnalyticsReason

struct EnemyAnalyticsNeeds {
    using FromContainer = void;
    MonsterSummon& _summon;
    MonsterUnSummon& _unSummon;
    MonsterDead& _monsterDead;
    enemies::EnemyDetectTarget& _detect;
    enemies::EnemyLoseTarget& _lose;
    enemies::IndependentEnemyDyed& _enemyDyed;
    ads::AnalyticsRaft& _analytics;
    actions::DamageManager& _damages;
};

// Reports which enemies came, whom they noticed, and what killed them.
class EnemyAnalyticsSystem final : public engine::Implements<>, EnemyAnalyticsNeeds {
public:
    explicit EnemyAnalyticsSystem(EnemyAnalyticsNeeds needs);

private:
    void SendDead(const EnemyModel& model, const engine::SceneObject& body);
};

}  // namespace creatures
