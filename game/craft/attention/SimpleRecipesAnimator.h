#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace engine {
class Animator;
class Image;
class SceneObject;
}  // namespace engine

namespace craft {

class RecipeModel;

// Shows what a new level lets the player make, an icon each.
class SimpleRecipesAnimator final : public engine::Component {
public:
    FIELDS(_recipes, _animator, _txt)
    void Show(const std::vector<RecipeModel*>& recipes);

private:
    std::vector<engine::Ref<engine::Image>> _recipes;
    engine::Ref<engine::Animator> _animator;
    engine::Ref<engine::SceneObject> _txt;  // the line above them
};

}  // namespace craft
