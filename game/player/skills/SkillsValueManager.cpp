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

template <class F>
void SkillsValueManager::EachShown(const std::string& uid, F call) const {
    if (const SkillValue* skill = _skillsData.Get(uid))
        for (const SkillEffectType type : skill->Effects)
            if (const SkillEffectDescription* shown = _skillsData.GetEffectDescription(type)) call(type, *shown);
}
std::vector<SkillView> SkillsValueManager::GetSkillView(const std::string& uid, int level) const {
    std::vector<SkillView> lines;
    EachShown(uid, [&](SkillEffectType type, const SkillEffectDescription& shown) {
        SkillView& line = lines.emplace_back();
        line.Icon = shown.Icon, line.Localization = shown.Localization;
        line.Value = PercentToString(GetCurrentPrecent(type, level));
        line.NextValue = PercentToString(GetNextPrecent(type, level));
    });
    return lines;
}
std::vector<float> SkillsValueManager::GetSkillEffectValues(const std::string& uid, int level) const {
    std::vector<float> values;
    EachShown(uid, [&](SkillEffectType type, auto&) { values.push_back(GetCurrentPrecent(type, level)); });
    return values;
}

}  // namespace player

SERVICE(player::SkillsValueManager)
