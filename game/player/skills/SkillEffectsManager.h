#pragma once
#include "engine/container/Container.h"
#include "game/player/skills/SkillEffectType.h"

#include <initializer_list>

namespace engine {
class Random;
}

namespace player {

class SkillEffectsHelper;
class SkillsData;
class SkillsUpSaver;
class SkillsValueManager;

// By how much the learned skills multiply what they improve: one table for the whole game.
class SkillEffectsManager final : public engine::Implements<> {
public:
    SkillEffectsManager(SkillsUpSaver& upSaver, SkillsData& skillsData, SkillEffectsHelper& helper,
                        SkillEffectChange& skillEffectChange, SkillsValueManager& skillsValueManager);

    static float GetSkillEffectCoefFromDictionary(SkillEffectType type);  // 1 without a skill for it
    static void SetDictionary(SkillEffectType type, float coef);
    // Some multipliers are chances: 1.25 succeeds one time in four, 2 always.
    static bool IsSkillEffectInRandomRange(SkillEffectType type, engine::Random& random);

    int GetSkillEffectAdd(SkillEffectType type) const;  // percent, all skills together
    float GetSkillEffectCoef(std::initializer_list<SkillEffectType> types) const;

private:
    void OnSkillChange(SkillEffectType type);
    SkillsUpSaver& _upSaver;
    SkillsData& _skillsData;
    SkillEffectsHelper& _helper;
    SkillsValueManager& _skillsValueManager;
};

}  // namespace player
