#pragma once
#include "engine/container/Container.h"
#include "game/player/effects/EffectData.h"

#include <memory>

namespace engine {
class Later;
}

namespace player {

class Effect;
class EffectsData;
class EffectViewManager;
class SkillEffectsManager;
enum class SkillEffectType;
struct IEffectChanges;
struct SkillEffectChange;

// Makes the effects that run, and holds them.
class EffectFabric final : public engine::Implements<> {
public:
    EffectFabric(EffectsData& effectsData, EffectViewManager& effectViewManager, SkillEffectsManager& skillEffects,
                 SkillEffectChange& skillEffectChange, engine::Later& later);

    void Create(const std::string& signal, IEffectChanges& changes);  // the effect that this starts, if there is one
    void DeactivateEffect(const std::string& signal);                 // those that this ends
    void ClearAll();
    EffectActionData Adjusted(const std::string& uid, EffectActionData action) const;  // to what the player has learned
    int Count(const std::string& uid) const;  // actions of this effect that run

private:
    void Remove(Effect& effect);
    float CoefForLoopTime(const std::string& uid) const;
    void OnSkillChange(SkillEffectType type);

    EffectsData& _effectsData;
    EffectViewManager& _effectViewManager;
    SkillEffectsManager& _skillEffects;
    engine::Later& _later;
    std::vector<std::shared_ptr<Effect>> _effects;
};

}  // namespace player
