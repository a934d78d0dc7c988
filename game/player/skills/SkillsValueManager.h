#pragma once
#include "engine/container/Container.h"
#include "game/player/effects/WindowView.h"

#include <string>
#include <vector>

namespace player {

class SkillsData;
enum class SkillEffectType;
struct SkillEffectAdd;

// What the levels of skills give, in percent. An index counts levels from 0 on.
class SkillsValueManager final : public engine::Implements<> {
public:
    explicit SkillsValueManager(SkillsData& skillsData) : _skillsData(skillsData) {}
    static int GetPercent(const SkillEffectAdd* row, int levelIndex);
    int GetPercent(SkillEffectType type, int levelIndex) const;
    float GetNextPrecent(SkillEffectType type, int level) const;
    float GetCurrentPrecent(SkillEffectType type, int level) const;
    static std::string PercentToString(float percent);  // "+15%"

    std::vector<SkillView> GetSkillView(const std::string& uid, int level) const;  // a line for each effect shown

private:
    SkillsData& _skillsData;
};

}  // namespace player
