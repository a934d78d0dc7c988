#include "game/player/skills/SkillsData.h"

#include "engine/core/Find.h"

#include <algorithm>

namespace player {
namespace {

template <class F>
std::vector<const SkillValue*> Which(const std::vector<SkillValue>& skills, F fits) {
    std::vector<const SkillValue*> found;
    for (const SkillValue& skill : skills)
        if (fits(skill)) found.push_back(&skill);
    return found;
}
template <class List, class T>
bool Has(const List& list, const T& value) {
    return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace

const SkillValue* SkillsData::Get(const std::string& uid) const { return engine::FindBy(_res, &SkillValue::Uid, uid); }
const SkillEffectDescription* SkillsData::GetEffectDescription(SkillEffectType type) const {
    return engine::FindBy(_resDescr, &SkillEffectDescription::Uid, type);
}
const SkillEffectAdd* SkillsData::GetResAdd(SkillEffectType type) const {
    return engine::FindBy(_resAdd, &SkillEffectAdd::Uid, type);
}
std::vector<SkillBranch> SkillsData::GetBranches() const {
    std::vector<SkillBranch> branches;
    for (const SkillValue& skill : _res)
        if (!Has(branches, skill.Branch)) branches.push_back(skill.Branch);
    return branches;
}
std::vector<const SkillValue*> SkillsData::GetSkillsForBranch(SkillBranch branch) const {
    return Which(_res, [&](const SkillValue& skill) { return skill.Branch == branch; });
}
std::vector<const SkillValue*> SkillsData::FindSkillsWithEffect(SkillEffectType type) const {
    return Which(_res, [&](const SkillValue& skill) { return Has(skill.Effects, type); });
}

}  // namespace player

TABLE(player::SkillsData, "SkillsData")
