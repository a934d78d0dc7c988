#include "game/player/skills/SkillsValueManager.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "game/player/skills/SkillsData.h"

#include <algorithm>
#include <cmath>

namespace player {

int SkillsValueManager::GetPercent(const SkillEffectAdd* row, int levelIndex) {
    if (!row || row->Percent.empty()) return levelIndex;
    const auto last = static_cast<int>(row->Percent.size()) - 1;
    return row->Percent[static_cast<std::size_t>(std::clamp(levelIndex, 0, last))];
}
int SkillsValueManager::GetPercent(SkillEffectType type, int levelIndex) const {
    return GetPercent(_skillsData.GetResAdd(type), levelIndex);
}
float SkillsValueManager::GetNextPrecent(SkillEffectType type, int level) const {
    return static_cast<float>(GetPercent(type, level));
}
float SkillsValueManager::GetCurrentPrecent(SkillEffectType type, int level) const {
    return level == 0 || !_skillsData.GetResAdd(type) ? 0 : static_cast<float>(GetPercent(type, level - 1));
}
std::string SkillsValueManager::PercentToString(float percent) {
    return std::abs(percent) < 0.01f ? "0%" : "+" + engine::ToText(percent) + "%";
}

std::vector<SkillView> SkillsValueManager::GetSkillView(const std::string& uid, int level) const {
    std::vector<SkillView> lines;
    const SkillValue* skill = _skillsData.Get(uid);
    if (!skill) return lines;
    for (const SkillEffectType type : skill->Effects) {
        const SkillEffectDescription* shown = _skillsData.GetEffectDescription(type);
        if (!shown) continue;
        SkillView& line = lines.emplace_back();
        line.Icon = shown->Icon, line.Localization = shown->Localization;
        line.Value = PercentToString(GetCurrentPrecent(type, level));
        line.NextValue = PercentToString(GetNextPrecent(type, level));
    }
    return lines;
}

}  // namespace player

SERVICE(player::SkillsValueManager)
