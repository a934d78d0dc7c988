#include "game/craft/attention/SimpleRecipesAnimator.h"

#include "engine/animation/Animator.h"
#include "engine/gui/Image.h"
#include "engine/scene/ComponentType.h"
#include "game/craft/recipes/RecipeModel.h"
#include "game/items/table/Recipe.h"
#include "game/ui/support/UISupport.h"

namespace craft {

void SimpleRecipesAnimator::Show(const std::vector<RecipeModel*>& recipes) {
    _txt->SetActive(!recipes.empty());
    for (std::size_t i = 0; i < _recipes.size(); ++i) {
        _recipes[i]->Object().SetActive(i < recipes.size());
        if (i < recipes.size()) ui::UISupport::SetSprite(_recipes[i].Get(), recipes[i]->DbValue->Icon);
    }
    _animator->Fire("Show");
}

}  // namespace craft

COMPONENT(craft::SimpleRecipesAnimator)
