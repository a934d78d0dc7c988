#pragma once
#include "engine/container/Container.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

namespace app {
struct StatisticsHappened;
}
namespace creatures {
class FightPause;
struct IEnemyTarget;
}  // namespace creatures
namespace engine {
class Clock;
}
namespace player {
class EffectsData;
class EffectViewManager;
struct EffectData;
}  // namespace player

namespace enemies {

struct EnemyDamageValue;
struct EnemyEffectDamage;

struct DamageByEffectManagerNeeds {
    using FromContainer = void;
    EnemyEffectDamage& _enemyEffectDamage;
    app::StatisticsHappened& _statisticsHappened;
    player::EffectsData& _effectsData;
    player::EffectViewManager& _view;
    creatures::FightPause& _fightPause;
    engine::Clock& _clock;
};

// Wounds that go on hurting, like poison and bleeding. A wound lasts its time, which runs on while fights rest, or
// until something ends it. Then the same wound can't come again for a while.
class DamageByEffectManager final : public engine::Implements<engine::ITickable>, DamageByEffectManagerNeeds {
public:
    explicit DamageByEffectManager(DamageByEffectManagerNeeds needs);
    void Tick() override;

private:
    using Wounds = std::vector<std::shared_ptr<EnemyDamageValue>>;
    void OnEffectDamage(creatures::IEnemyTarget& target, const std::string& effect, const std::string& enemy);
    void OnStatistics(const std::string& key);
    bool Runs(const std::shared_ptr<EnemyDamageValue>& wound) const;
    void Hurt(const std::shared_ptr<EnemyDamageValue>& wound);
    bool IsOver(const EnemyDamageValue& wound);

    Wounds _wounds;                                 // the oldest first
    std::map<std::string, double> _protectedUntil;  // by the effect's name
};

}  // namespace enemies
