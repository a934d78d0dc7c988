#pragma once
#include "engine/container/Container.h"
#include "game/player/skills/SkillEffectType.h"

namespace engine {
class Random;
}

namespace player {

// By how much the learned skills multiply what they improve. Nobody learns any yet.
class SkillEffectsManager final : public engine::Implements<> {
public:
    static float GetSkillEffectCoefFromDictionary(SkillEffectType type);  // 1 without a skill for it
    static void SetDictionary(SkillEffectType type, float coef);
    // Some multipliers are chances: 1.25 succeeds one time in four, 2 always.
    static bool IsSkillEffectInRandomRange(SkillEffectType type, engine::Random& random);
};

}  // namespace player
