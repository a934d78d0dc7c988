#include "game/craft/attention/CraftButtonRedMarker.h"

#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/recipes/RecipesState.h"

namespace craft {

void CraftButtonRedMarker::Start() {
    if (!_recipesState) return;
    _recipesState->OnRecipeUpdate().Listen(this, [this](RecipeModel&) { Refresh(); });
    Refresh();
}
void CraftButtonRedMarker::Refresh() {
    int sum = 0;
    for (const auto& [group, count] : _recipesState->GroupToAttentionRequired()) sum += count;
    Set(sum);
}

}  // namespace craft

COMPONENT(craft::CraftButtonRedMarker)
