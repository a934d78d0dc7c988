#include "game/enemies/wounds/DamageByEffectManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "engine/core/Text.h"
#include "engine/time/Clock.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/targets/IEnemyTarget.h"
#include "game/enemies/detection/EnemyEffectDamage.h"
#include "game/player/effects/EffectViewManager.h"
#include "game/player/effects/EffectsData.h"

#include <algorithm>

namespace enemies {

// A wound that goes on hurting.
struct EnemyDamageValue {
    std::string EffectUid;  // as the weapon names it
    engine::Ref<creatures::IEnemyTarget> Target;
    const player::EffectData& Effect;
    double StartTime = 0, StartTimeAfterTick = 0;  // of all, and of the wait for the next damage
    std::string EnemyName;
};

DamageByEffectManager::DamageByEffectManager(DamageByEffectManagerNeeds needs) : DamageByEffectManagerNeeds(needs) {
    _enemyEffectDamage.Listen(this, &DamageByEffectManager::OnEffectDamage);
    _statisticsHappened.Listen(this, [this](const std::string& key, int) { OnStatistics(key); });
}

void DamageByEffectManager::OnEffectDamage(creatures::IEnemyTarget& target, const std::string& effect,
                                           const std::string& enemy) {
    const double now = _clock.Real();
    const auto until = _protectedUntil.find(effect);
    if (until != _protectedUntil.end() && now < until->second) return;
    const player::EffectData* row = _effectsData.GetData(effect + ".enemy");
    if (!row || row->Actions.empty()) return engine::LogError("need effect " + effect);
    const bool runs =
        std::ranges::any_of(_wounds, [&](const auto& each) { return each->Target == &target && &each->Effect == row; });
    if (runs) return;
    _wounds.push_back(std::make_shared<EnemyDamageValue>(EnemyDamageValue{effect, &target, *row, now, now, enemy}));
    _view.Create(*row);
    _protectedUntil[effect] = now + row->Actions.front().TimeBeforeAgain;
}

void DamageByEffectManager::OnStatistics(const std::string& key) {
    std::erase_if(_wounds, [&](const auto& wound) {
        const player::EffectData& effect = wound->Effect;
        if (!std::ranges::count(effect.EndConditions, key)) return false;
        _view.Remove(effect.Uid);
        _protectedUntil[wound->EffectUid] = _clock.Real() + effect.Actions.front().ProtectTime;
        return true;
    });
}

void DamageByEffectManager::Tick() {
    if (_fightPause.Rests() || _wounds.empty()) return;
    for (const auto& wound : Wounds(_wounds)) Hurt(wound);  // some may end by it: he dies
    std::erase_if(_wounds, [this](const auto& wound) { return IsOver(*wound); });
}
bool DamageByEffectManager::Runs(const std::shared_ptr<EnemyDamageValue>& wound) const {
    return wound->Target && std::ranges::count(_wounds, wound);
}
void DamageByEffectManager::Hurt(const std::shared_ptr<EnemyDamageValue>& wound) {
    const double now = _clock.Real();
    for (const player::EffectActionData& action : wound->Effect.Actions) {
        if (!Runs(wound)) return;
        if (now < wound->StartTimeAfterTick + action.RepeatTime) continue;
        wound->StartTimeAfterTick = now;
        wound->Target->DoDamage(action.Value, wound->Effect.HintKey, wound->Target->GetPosition(), false);
        _view.Action(wound->Effect);
    }
}
bool DamageByEffectManager::IsOver(const EnemyDamageValue& wound) {
    double left = wound.Target ? wound.Effect.Actions.front().Duration : 0;
    for (const player::EffectActionData& action : wound.Effect.Actions) left = std::min<double>(left, action.Duration);
    left += wound.StartTime - _clock.Real();
    if (left <= 0)
        _view.Remove(wound.Effect.Uid);
    else
        _view.SetRemainingTime(wound.Effect, static_cast<int>(engine::Round(left)) + 1);
    return left <= 0;
}

}  // namespace enemies

SERVICE(enemies::DamageByEffectManager)
