#include "game/player/skills/SkillEffectsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Global.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/player/skills/SkillEffectsHelper.h"
#include "game/player/skills/SkillsData.h"
#include "game/player/skills/SkillsUpSaver.h"
#include "game/player/skills/SkillsValueManager.h"

#include <map>

namespace player {
namespace {

engine::Global<std::map<SkillEffectType, float>> coefs({}, engine::Renew::WithScene);

// Whether the skill makes a value smaller.
bool IsInverse(SkillEffectType type) {
    using enum SkillEffectType;
    return type == LessNoise || type == Chemistry || type == Smithy || type == ForBuilding;
}

}  // namespace

// The first to hear of a change: others read the table when they hear of it.
SkillEffectsManager::SkillEffectsManager(SkillsUpSaver& upSaver, SkillsData& skillsData, SkillEffectsHelper& helper,
                                         SkillEffectChange& skillEffectChange, SkillsValueManager& skillsValueManager)
    : _upSaver(upSaver), _skillsData(skillsData), _helper(helper), _skillsValueManager(skillsValueManager) {
    skillEffectChange.ListenFirst(this, &SkillEffectsManager::OnSkillChange);
}

float SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType type) {
    const auto found = coefs->find(type);
    return found == coefs->end() ? 1 : found->second;
}
void SkillEffectsManager::SetDictionary(SkillEffectType type, float coef) { (*coefs)[type] = coef; }
bool SkillEffectsManager::IsSkillEffectInRandomRange(SkillEffectType type, engine::Random& random) {
    const float coef = GetSkillEffectCoefFromDictionary(type);
    return coef >= 2 || (coef > 1 && random.Float(1, 2) <= coef);
}

int SkillEffectsManager::GetSkillEffectAdd(SkillEffectType type) const {
    int sum = 0;
    for (const SkillValue* skill : _skillsData.FindSkillsWithEffect(type))
        if (const int level = _upSaver.GetLevelUp(skill->Uid); level > 0)
            sum += _skillsValueManager.GetPercent(type, level - 1);
    return sum;
}
float SkillEffectsManager::GetSkillEffectCoef(std::initializer_list<SkillEffectType> types) const {
    int sum = 100;
    for (const SkillEffectType type : types) sum += GetSkillEffectAdd(type);
    return static_cast<float>(sum) / 100;
}

void SkillEffectsManager::OnSkillChange(SkillEffectType type) {
    const int add = GetSkillEffectAdd(type);
    SetDictionary(type, static_cast<float>(IsInverse(type) ? 100 - add : 100 + add) / 100);
    if (type == SkillEffectType::IncArmor) _helper.ChangeClothEffects(GetSkillEffectCoefFromDictionary(type));
    if (type == SkillEffectType::MaxHP) _helper.ChangeMaxHP();
}

}  // namespace player

SERVICE(player::SkillEffectsManager)
