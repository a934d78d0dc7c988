/*
 * Alters a recipe by the skills that count at its station. Modify looks the station up in a small
 * table, then checks for a free craft and for a doubled result one after the other, so both can
 * happen to the same recipe. A station outside the table gets its recipe back unchanged.
 */
#include "game/craft/station/StationRecipeModifier.h"

#include "engine/core/Random.h"
#include "game/player/skills/SkillEffectsManager.h"

#include <algorithm>
#include <array>
#include <optional>

namespace craft {
namespace {

using player::SkillEffectsManager, player::SkillEffectType;

struct Skilled {
    const char* Station;
    SkillEffectType Twice;
    // Left empty for a station without a free craft; Modify then skips that check.
    std::optional<SkillEffectType> Free{};
};
const std::array skilled{
    Skilled{"Armory", SkillEffectType::TwiceCraftArmory},
    Skilled{"Blacksmith", SkillEffectType::TwiceCraftBlacksmith},
    Skilled{"Workshop", SkillEffectType::TwiceCraftWorkshop, SkillEffectType::FreeCraftWorkshop},
    Skilled{"AdvancedWorkshop", SkillEffectType::TwiceCraftAdvancedWorkshop,
            SkillEffectType::FreeCraftAdvancedWorkshop},
};

}  // namespace

stations::StationRecipe StationRecipeModifier::Modify(const std::string& station, stations::StationRecipe recipe,
                                                      engine::Random& random) {
    const auto found = std::ranges::find(skilled, station, &Skilled::Station);
    if (found == skilled.end()) return recipe;
    if (found->Free && SkillEffectsManager::IsSkillEffectInRandomRange(*found->Free, random)) recipe.Consume.clear();
    // Doubles every result, not just the first: amounts of 1 and 3 become 2 and 6.
    if (SkillEffectsManager::IsSkillEffectInRandomRange(found->Twice, random))
        for (items::Ingredient& each : recipe.Result) each.Amount *= 2;
    return recipe;
}

}  // namespace craft
