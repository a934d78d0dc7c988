#include "game/player/levels/LevelUp.h"

#include "engine/animation/Animator.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Transform.h"
#include "game/craft/attention/AvailableRecipesByLevel.h"
#include "game/craft/attention/SimpleRecipesAnimator.h"
#include "game/player/hud/HudSight.h"
#include "game/player/splash/SplashPanelManager.h"
#include "game/ui/alerts/AlertsWindow.h"
#include "game/ui/sounds/InterfaceSounds.h"
#include "game/ui/windows/WindowsController.h"

#include <algorithm>

namespace player {

// Several levels at once are one feast.
void LevelUp::Show(int level) {
    if (!std::exchange(_isWaiting, true)) _firstLevel = level;
    _level = level;
    Object().SetActive(true);
}

bool LevelUp::MustWait() const {
    const auto* splash = GetWorld().Find<SplashView>();
    const auto* banners = GetWorld().Find<ui::AlertsWindow>();
    return !_sight->IsClear() || (splash && splash->IsAnimate()) ||
           (banners && banners->IsShown(ui::AlertTypes::Second));  // the badge would lie on it until it goes
}

void LevelUp::ShowAnimation() {
    _isWaiting = false;
    _levelText->SetText(engine::ToText(_level));
    GetTransform().SetLastSibling();
    Get<engine::Animator>()->Fire("Show");
    GetWorld().Get<ui::InterfaceSounds>().Play("Reward");
    if (!_recipesAnimator || !_availableRecipes) return;
    std::vector<craft::RecipeModel*> recipes;
    for (int level = _firstLevel; level <= _level; ++level)
        std::ranges::copy(_availableRecipes->GetRecipes(level), std::back_inserter(recipes));
    _recipesAnimator->Show(recipes);
}

bool LevelUp::IsAnimate() const {
    const auto* animator = Get<engine::Animator>();
    return Object().ActiveInScene() && animator->State().Clip == "LevelUpShow";
}

void LevelUp::Update() {
    if (_windows->OpenWindows() > 1) GetTransform().SetFirstSibling();
    if (_isWaiting && !MustWait()) ShowAnimation();
}

}  // namespace player

COMPONENT(player::LevelUp)
