#pragma once
#include "engine/scene/Component.h"

namespace craft {
class AvailableRecipesByLevel;
class SimpleRecipesAnimator;
}  // namespace craft
namespace engine {
class Text;
}
namespace ui {
class WindowsController;
}

namespace player {

class HudSight;

// Celebrates a new level, and what can be made from now on. It waits until he sees the HUD, and the splash and a
// passing banner are over, and lies behind a window that opens meanwhile.
class LevelUp final : public engine::Component {
public:
    void Inject(ui::WindowsController& windows, HudSight& sight, craft::AvailableRecipesByLevel* recipes) {
        _windows = &windows, _sight = &sight, _availableRecipes = recipes;
    }
    FIELDS(_levelText, _recipesAnimator)
    void Show(int level);  // as players count
    bool IsAnimate() const;

private:
    void Update() override;
    void ShowAnimation();
    bool MustWait() const;
    engine::Ref<engine::Text> _levelText;
    engine::Ref<craft::SimpleRecipesAnimator> _recipesAnimator;
    ui::WindowsController* _windows = nullptr;
    HudSight* _sight = nullptr;
    craft::AvailableRecipesByLevel* _availableRecipes = nullptr;
    int _firstLevel = 0, _level = 0;  // since the last feast
    bool _isWaiting = false;
};

}  // namespace player
