/*
 * Replays the effects of the current bands over the time the game was closed. Activate jumps from
 * one due second to the next, Act applies what is due there, and the bands are read anew at each
 * step, so a scale that sinks into another band goes on with that band's effect. Health is held
 * above zero throughout.
 */
#include "game/player/effects/EffectRealTime.h"

#include "engine/container/Service.h"
#include "game/framework/time/TimeProviders.h"
#include "game/player/effects/Effect.h"
#include "game/player/effects/EffectFabric.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"

#include <algorithm>

namespace player {

EffectRealTime::EffectRealTime(EffectFabric& effectFabric, EffectsData& effectsData,
                               ICharacteristicManager& characteristicsManager, IHealth& health,
                               framework::TimeExit& timeExit)
    : _effectFabric(effectFabric),
      _effectsData(effectsData),
      _characteristicsManager(characteristicsManager),
      _health(health),
      _timeExit(timeExit) {}

// Second by second, as if he had played on, but only through those in which something is due.
void EffectRealTime::Activate(IEffectChanges& changes) {
    // The limit is applied in 64 bits before the cast, so a very long absence cannot overflow the
    // int. It is seven days, or 604800 seconds.
    const int seconds = static_cast<int>(std::min<std::int64_t>(_timeExit.GetSecondAfterExit(), MostSeconds));
    const auto effects = _effectsData.GetRealTimeEffects();
    int lastChange = 0;
    for (int second = 0; second < seconds;) {
        int next = seconds, longest = 0;
        bool isAny = false;
        for (const EffectData* effect : effects) {
            if (!IsActualStateOfCharacteristic(effect->Uid)) continue;
            isAny = true;
            if (Act(*effect, second, changes)) lastChange = second;
            for (const EffectActionData& action : effect->Actions) {
                if (action.IsInvertOnEnd) continue;
                // An action with no RepeatTime counts as due every second here; the floor of 1
                // also keeps the division below from zero.
                const int period = std::max(action.RepeatTime, 1);
                // The next multiple of the period after this second: at 50 with a period of 20 it
                // is (2 + 1) * 20 = 60. It is always later than now, so the loop moves on.
                next = std::min(next, (second / period + 1) * period);
                longest = std::max(longest, period);
            }
        }
        // Once more than the longest period has passed without a change, each action has had its
        // turn in vain. With periods of 20 and 60 and a last change at 120, it stops at the first
        // step after 180.
        if (!isAny || second - lastChange > longest) return;  // nothing will change any more
        second = next;
    }
}

// Returns whether anything came of it. What is taken back at the effect's end is left to the effect that runs.
bool EffectRealTime::Act(const EffectData& effect, int second, IEffectChanges& changes) {
    bool hasChanged = false;
    for (const EffectActionData& written : effect.Actions) {
        if (written.IsInvertOnEnd || (written.RepeatTime && second % written.RepeatTime)) continue;
        const EffectActionData action = _effectFabric.Adjusted(effect.Uid, written);
        ChangesData change{action.Type, action.Goal, action.Value, EffectsData::GetHead(effect.Uid)};
        const float before = Value(action.Characteristic);
        if (action.Characteristic == PlayerStatus::HEALTH) {
            int& value = change.Value;
            // Leaves at least one point: at 30 health the spare is 29, so a loss of 50 becomes 29.
            // At 1 health the spare is 0 and the loss is skipped.
            const int spare = std::max(0, static_cast<int>(before) - 1);
            value = action.Type == EffectType::down ? std::min(value, spare) : std::max(value, -spare);
            if (!value) continue;
        }
        changes.Change(action.Characteristic, change);
        // Compares the real value, since a change may be kept back or meet a limit.
        hasChanged |= before != Value(action.Characteristic);
    }
    return hasChanged;
}
float EffectRealTime::Value(const std::string& characteristic) const {
    if (characteristic == PlayerStatus::HEALTH) return _health.GetCurrent();
    const ICharacteristic* scale = _characteristicsManager.GetCharacteristic(characteristic);
    return scale ? static_cast<float>(scale->Value()) : 0;
}

bool EffectRealTime::IsActualStateOfCharacteristic(const std::string& effect) const {
    const std::string head = EffectsData::GetHead(effect);
    // A uid with no band after its head belongs to no state of a scale.
    if (head.size() == effect.size()) return false;
    const ICharacteristic* scale = _characteristicsManager.GetCharacteristic(head);
    const Interval* band = scale ? scale->CurrentState() : nullptr;
    // Skips the head and the dot: for "Hunger.norm" the comparison starts at 7, with "norm".
    return band && effect.compare(head.size() + 1, std::string::npos, band->Name) == 0;
}

}  // namespace player

SERVICE(player::EffectRealTime)
