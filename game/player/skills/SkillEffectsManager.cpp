#include "game/player/skills/SkillEffectsManager.h"

#include "engine/container/Service.h"
#include "engine/core/Global.h"
#include "engine/core/Random.h"

#include <map>

namespace player {
namespace {

engine::Global<std::map<SkillEffectType, float>> coefs({}, engine::Renew::WithScene);

}  // namespace

float SkillEffectsManager::GetSkillEffectCoefFromDictionary(SkillEffectType type) {
    const auto found = coefs->find(type);
    return found == coefs->end() ? 1 : found->second;
}
void SkillEffectsManager::SetDictionary(SkillEffectType type, float coef) { (*coefs)[type] = coef; }
bool SkillEffectsManager::IsSkillEffectInRandomRange(SkillEffectType type, engine::Random& random) {
    const float coef = GetSkillEffectCoefFromDictionary(type);
    return coef >= 2 || (coef > 1 && random.Float(1, 2) <= coef);
}

}  // namespace player

STAND_IN(player::SkillEffectsManager)
