#include "game/player/skills/SkillsUpSaver.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/player/skills/SkillsData.h"

#include <algorithm>

namespace player {

SkillsUpSaver::SkillsUpSaver(SkillsData& skillsData, SkillEffectChange& skillEffectChange,
                             ads::AnalyticsRaft& analytics, app::SavedRecord<SavedSkills, "skills.now"> saved)
    : _skillsData(skillsData), _skillEffectChange(skillEffectChange), _analytics(analytics), _saved(std::move(saved)) {}

void SkillsUpSaver::Initialize() {
    for (const SaveValue& learned : Skills())
        if (const SkillValue* skill = _skillsData.Get(learned.Uid))
            for (const SkillEffectType type : skill->Effects) _skillEffectChange.Fire(type);
}

int SkillsUpSaver::GetLevelUp(const std::string& uid) const {
    const SaveValue* learned = engine::FindBy(Skills(), &SaveValue::Uid, uid);
    return learned ? learned->Level : 0;
}
void SkillsUpSaver::AddLevel(const std::string& uid) {
    SaveValue* learned = engine::FindBy(_saved->List, &SaveValue::Uid, uid);
    if (!learned) learned = &_saved->List.emplace_back(SaveValue{uid, 0});
    ++learned->Level;
    SendAnalytics(*learned);
    _saved.Save();
}

// --- What can be learned ---

const SkillLevelValue* SkillsUpSaver::NextLevel(const SkillValue& skill) const {
    const auto level = static_cast<std::size_t>(GetLevelUp(skill.Uid));
    return level < skill.Levels.size() ? &skill.Levels[level] : nullptr;
}
bool SkillsUpSaver::IsSkillLevelMax(const SkillValue& skill) const { return !NextLevel(skill); }
std::vector<const PreviousSkill*> SkillsUpSaver::GetPreviousSkills(const SkillValue& skill) const {
    std::vector<const PreviousSkill*> missing;
    for (const PreviousSkill& each : skill.PreviousSkills)
        if (const int level = GetLevelUp(each.Skill); level == 0 || level < each.Level) missing.push_back(&each);
    return missing;
}
bool SkillsUpSaver::IsPlayerLevelForSkill(const SkillValue& skill, int playerLvl) const {
    const SkillLevelValue* next = NextLevel(skill);
    return !next || playerLvl >= next->PlayerLevel;
}
bool SkillsUpSaver::IsSkillActive(const SkillValue& skill, int playerLvl) const {
    return IsPlayerLevelForSkill(skill, playerLvl) && IsPreviousSkillsDone(skill);
}
int SkillsUpSaver::GetCostCurrentLevel(const SkillValue& skill) const {
    const SkillLevelValue* next = NextLevel(skill);
    return next ? next->Cost : 0;
}
int SkillsUpSaver::GetCostSoftCurrentLevel(const SkillValue& skill) const {
    const SkillLevelValue* next = NextLevel(skill);
    return next ? next->CostForSoft : 0;
}
int SkillsUpSaver::GetCostVideoLevel(const SkillValue& skill) const {
    const SkillLevelValue* next = NextLevel(skill);
    return next ? next->CostForVideo : 0;
}

// Branches and lines count from 1 on: one skill stands in the first line, three in each that follows.
void SkillsUpSaver::SendAnalytics(const SaveValue& value) const {
    if (const SkillValue* skill = _skillsData.Get(value.Uid)) {
        const auto branches = _skillsData.GetBranches();
        const auto branch = std::find(branches.begin(), branches.end(), skill->Branch) - branches.begin();
        const auto skills = _skillsData.GetSkillsForBranch(skill->Branch);
        const auto place = std::find(skills.begin(), skills.end(), skill) - skills.begin();
        const auto line = place == 0 ? 1 : (place - 1) / 3 + 2;
        _analytics.SkillUp(static_cast<int>(branch) + 1, static_cast<int>(line), value.Uid, value.Level);
    }
    int all = 0;
    for (const SaveValue& each : Skills()) all += each.Level;
    _analytics.AllSkillUp(all);
}

}  // namespace player

SERVICE(player::SkillsUpSaver)
