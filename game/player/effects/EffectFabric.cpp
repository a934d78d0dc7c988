/*
 * Turns start signals into running Effect objects, one for each action of the effect, and drops
 * them on an end signal or when they finish. Create adjusts the data to the player's skills, lists
 * the effects and only then starts them. Every ending goes through Remove, which keeps the list,
 * the icon and the lent changes in step.
 */
#include "game/player/effects/EffectFabric.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/player/effects/Effect.h"
#include "game/player/effects/EffectViewManager.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>

namespace player {
namespace {

constexpr const char *HungerNorm = "Hunger.norm", *ThirstNorm = "Thirst.norm";
constexpr float NormStretch = 1.2f;  // who is fed grows hungry more slowly

}  // namespace

EffectFabric::EffectFabric(EffectsData& effectsData, EffectViewManager& effectViewManager,
                           SkillEffectsManager& skillEffects, SkillEffectChange& skillEffectChange,
                           engine::Later& later)
    : _effectsData(effectsData), _effectViewManager(effectViewManager), _skillEffects(skillEffects), _later(later) {
    skillEffectChange.Listen(this, &EffectFabric::OnSkillChange);
}

int EffectFabric::Count(const std::string& uid) const {
    return static_cast<int>(
        std::count_if(_effects.begin(), _effects.end(), [&](auto& each) { return each->UidHead() == uid; }));
}

// All are listed before the first one acts: what it changes may start and end effects, these too.
void EffectFabric::Create(const std::string& signal, IEffectChanges& changes) {
    const EffectData* data = _effectsData.GetOnStart(signal);
    if (!data || data->Actions.empty()) return;
    const auto& once = _effectsData.NoRepeatEffects;
    // An effect in NoRepeatEffects ignores a new start while any of its actions still runs; others
    // add a further set of actions beside the first.
    if (Count(data->Uid) && std::find(once.begin(), once.end(), data->Uid) != once.end()) return;

    std::vector<std::shared_ptr<Effect>> started;
    for (const EffectActionData& action : data->Actions)
        started.push_back(std::make_shared<Effect>(*data, Adjusted(data->Uid, action), CoefForLoopTime(data->Uid),
                                                   changes, _later,
                                                   engine::Callback<Effect&>(this, &EffectFabric::Remove)));
    _effects.insert(_effects.end(), started.begin(), started.end());
    for (const auto& effect : started) effect->Start();
    // Actions that act once have already removed themselves during Start, so the count is asked
    // again: an effect that is over gets no icon.
    if (!data->View.IsNull() && Count(data->Uid)) _effectViewManager.Create(*data);
}

void EffectFabric::DeactivateEffect(const std::string& signal) {
    // Remove erases from _effects, so the loop walks a copy. An effect that went meanwhile is not
    // found by Remove and is passed over.
    for (const auto& effect : std::vector(_effects))
        if (effect->CheckToEnd(signal)) Remove(*effect);
}
void EffectFabric::ClearAll() {
    while (!_effects.empty()) Remove(*_effects.back());
}
void EffectFabric::Remove(Effect& effect) {
    const auto found =
        std::find_if(_effects.begin(), _effects.end(), [&](auto& each) { return each.get() == &effect; });
    if (found == _effects.end()) return;
    // Keeps the effect alive once the list has let go of it, as the calls below still use it.
    const std::shared_ptr<Effect> ended = *found;
    _effects.erase(found);
    // The icon stays until the last action with this uid is gone.
    if (!Count(ended->UidHead())) _effectViewManager.Remove(ended->UidHead());
    // Comes after the erase, because taking changes back may lead to this class again, and the
    // effect must no longer be listed then.
    ended->Deactivate();
}

// --- Skills ---

EffectActionData EffectFabric::Adjusted(const std::string& uid, EffectActionData action) const {
    // Only healing grows: with a coefficient of 1.5 a value of 10 becomes 15, while a negative
    // value stays as it is.
    if (action.Type == EffectType::increment && action.Characteristic == PlayerStatus::HEALTH && action.Value > 0)
        action.Value =
            engine::RoundToInt(static_cast<float>(action.Value) *
                               SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType::RecoveryHP));
    // A RepeatTime of 60 becomes 72 seconds. The coefficient for loop time is multiplied on top of
    // this in Effect::Wait.
    if ((uid == HungerNorm && action.Characteristic == PlayerStatus::HUNGER) ||
        (uid == ThirstNorm && action.Characteristic == PlayerStatus::THIRST))
        action.RepeatTime = engine::RoundToInt(static_cast<float>(action.RepeatTime) * NormStretch);
    return action;
}
float EffectFabric::CoefForLoopTime(const std::string& uid) const {
    if (uid == ThirstNorm) return _skillEffects.GetSkillEffectCoef({SkillEffectType::SurSlow, SkillEffectType::Throat});
    if (uid == HungerNorm)
        return _skillEffects.GetSkillEffectCoef({SkillEffectType::SurSlow, SkillEffectType::Stomach});
    return 1;
}
void EffectFabric::OnSkillChange(SkillEffectType type) {
    using enum SkillEffectType;
    if (type != SurSlow && type != Stomach && type != Throat) return;
    // Running effects get only the new pace; values set by Adjusted stay until the effect is
    // created again.
    for (const auto& effect : _effects) effect->SetCoefForLoopTime(CoefForLoopTime(effect->UidHead()));
}

}  // namespace player

SERVICE(player::EffectFabric)
