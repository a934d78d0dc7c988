/*
 * Rescales the hunger and thirst effects of what a station makes when the matching skill effect
 * changes. The signal reaches OnSkillChange with a type, which selects one changer; that changer
 * reads the coefficient for its skill and hands each recipe uid of its station to EffectsData. The
 * two concrete changers differ only in the station and the skill type they pass to the base.
 */
#include "game/player/effects/ChangeEffectsBySkill.h"

#include "engine/container/Service.h"
#include "game/player/effects/EffectsData.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/skills/SkillEffectsManager.h"
#include "game/stations/model/Stations.h"

namespace player {

void StationFoodChanger::Change() {
    const stations::Station* station = _stations.Find(_station);
    // An unknown station is logged, and the table stays as it was.
    if (!station) return engine::LogError("can't find station " + _station);
    const float coef = SkillEffectsManager::GetSkillEffectCoefFromDictionary(_skill);
    for (const stations::StationRecipe& recipe : station->Recipes)
        _effectData.ChangeEffectOnCoef(recipe.Uid, coef, {PlayerStatus::HUNGER, PlayerStatus::THIRST});
}
EffectsChangerForCookFood::EffectsChangerForCookFood(EffectsData& effectData, stations::Stations& stations)
    : StationFoodChanger("Grill", SkillEffectType::CookFood, effectData, stations) {}
EffectsChangerForGrow::EffectsChangerForGrow(EffectsData& effectData, stations::Stations& stations)
    : StationFoodChanger("Farm", SkillEffectType::Grow, effectData, stations) {}

// The table outlives scenes: what the player of the last one had learned is forgotten first.
ChangeEffectsBySkill::ChangeEffectsBySkill(EffectsData& effectsData, SkillEffectChange& skillEffectChange,
                                           engine::All<IEffectChangerBySkill> changers)
    : _changers(std::move(changers)) {
    effectsData.ForgetChanges();
    skillEffectChange.Listen(this, &ChangeEffectsBySkill::OnSkillChange);
}
void ChangeEffectsBySkill::OnSkillChange(SkillEffectType type) {
    // The first changer with this type ends the search; a type that no changer names is ignored.
    for (IEffectChangerBySkill* changer : _changers)
        if (changer->Skill() == type) return changer->Change();
}

}  // namespace player

SERVICE(player::ChangeEffectsBySkill)
SERVICE(player::EffectsChangerForCookFood)
SERVICE(player::EffectsChangerForGrow)
