#pragma once
#include "game/framework/tables/Table.h"
#include "game/player/skills/SkillEffectType.h"

#include <string>
#include <vector>

namespace player {

ENUM(SkillBranch, Zedirure, Builder, Attack)

struct PreviousSkill {
    std::string Skill;
    int Level = 1;
    FIELDS(Skill, Level)
};
// How to get from one level to the next.
struct SkillLevelValue {
    int PlayerLevel = 1;  // as shown, at least
    int Cost = 0;         // in dublons
    int CostForSoft = 0;  // in coins; 0: not for coins
    int CostForVideo = 0;
    FIELDS(PlayerLevel, Cost, CostForSoft, CostForVideo)
};
struct SkillValue {
    std::string Uid;  // and where its texts are found
    SkillBranch Branch = SkillBranch::Zedirure;
    std::string Icon;
    std::vector<PreviousSkill> PreviousSkills;  // to be learned before
    std::vector<SkillEffectType> Effects;
    std::vector<SkillLevelValue> Levels;
    FIELDS(Uid, Branch, Icon, PreviousSkills, Effects, Levels)
};

struct SkillEffectAdd {
    SkillEffectType Uid{};
    std::vector<int> Percent;  // of each level, not on top of the one before
    FIELDS(Uid, Percent)
};
struct SkillEffectDescription {  // an effect without one isn't shown
    SkillEffectType Uid{};
    std::string Icon, Localization;
    FIELDS(Uid, Icon, Localization)
};

// All skills. Their order is that of the branches, and of the skills on the screen.
class SkillsData final : public framework::DownloadableScriptableObject {
public:
    FIELDS(_res, _resDescr, _resAdd)
    const std::vector<SkillValue>& Get() const { return _res; }
    const SkillValue* Get(const std::string& uid) const;
    const SkillEffectDescription* GetEffectDescription(SkillEffectType type) const;
    const SkillEffectAdd* GetResAdd(SkillEffectType type) const;
    std::vector<SkillBranch> GetBranches() const;
    std::vector<const SkillValue*> GetSkillsForBranch(SkillBranch branch) const;
    std::vector<const SkillValue*> FindSkillsWithEffect(SkillEffectType type) const;

private:
    std::vector<SkillValue> _res;
    std::vector<SkillEffectDescription> _resDescr;
    std::vector<SkillEffectAdd> _resAdd;
};

}  // namespace player
