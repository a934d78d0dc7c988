#include "game/craft/window/CraftRecipesPanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Log.h"
#include "game/app/save/SaveFlags.h"
#include "game/chains/guides/ShowFingersManager.h"
#include "game/chains/hud/ScreenHintManager.h"
#include "game/craft/attention/PossibleRecipesManager.h"
#include "game/craft/recipes/CraftGroupsData.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/craft/window/CraftOpenValue.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/player/levels/LevelSignals.h"
#include "game/quests/tracking/QuestTrackManager.h"
#include "game/shop/bank/BankDoor.h"
#include "game/ui/windows/OpenedSignals.h"

namespace craft {

static const std::string fingerPrefix = "Craft_";

CraftRecipesPanelManager::CraftRecipesPanelManager(CraftRecipesPanel* view, CraftRecipesPanelManagerNeeds needs)
    : Extends(view), CraftRecipesPanelManagerNeeds(needs) {}

// The list is made once; afterwards its slots only change their looks.
void CraftRecipesPanelManager::Initialize() {
    const auto& groups = _recipesState.GroupToVisibleRecipes();
    for (const std::string& group : _craftGroups.SortList()) {
        const auto recipes = groups.find(group);
        if (recipes == groups.end()) {
            engine::LogWarning("no recipe stands in the tab " + group);
            continue;
        }
        // In the sandbox he only builds: he needs no things, and never comes to the ground.
        if (app::SaveFlags::SandboxEnabled && !recipes->second.front()->OnlyForIsland) continue;
        const CraftGroupValue* looks = _craftGroups.TryGet(group);
        _view->AddRecipesGroup(group, looks ? looks->_icon : "", recipes->second);
    }
    RefreshGroupButtons();
    _recipesState.OnSelectRecipe().Watch(this, [this](RecipeModel* recipe) {
        if (!_isSelecting && !*_recipesVariantState.Selected()) OnRecipeSelect(recipe);
    });
    _recipesVariantState.Selected().Watch(this, [this](const SelectedVariant& selected) {
        const bool isShown = selected && _currentSlot && _currentSlot->Uid == selected.BaseRecipe->Uid;
        if (!_isSelecting && !isShown) OnRecipeSelect(selected.BaseRecipe);
    });
    _recipesState.OnRecipeUpdate().Listen(this, &CraftRecipesPanelManager::OnRecipeUpdate);
    _levelUp.Listen(this, [this](int) {
        for (const auto& [group, recipes] : _recipesState.GroupToVisibleRecipes())
            for (RecipeModel* recipe : recipes) OnRecipeUpdate(*recipe);
    });
}

void CraftRecipesPanelManager::Listen() {
    _view->Listen({this, &CraftRecipesPanelManager::OnSlot},
                  {this, [this] { _bank.Open(shop::TabOf(money::CoinsType::Hard)); }});
    const std::string& finger = _showFingersManager.LastShowed();
    if (finger.starts_with(fingerPrefix))
        _view->ScrollToRecipe(finger.substr(fingerPrefix.size()));
    else if (_currentSlot)
        _view->ScrollToRecipe(_currentSlot->Uid);
}
void CraftRecipesPanelManager::Unlisten() {
    PanelManager::Unlisten();
    _windowOpened.Fire("CraftRecipes", false);
}

void CraftRecipesPanelManager::FocusOnRecipie(const CraftOpenValue& value) {
    if (!value.Recipe.empty()) return _view->ScrollToRecipe(value.Recipe);
    const std::string asked = Asked();
    if (_view->TryGetSlot(asked) && (std::exchange(_asked, asked) != asked || !_currentSlot))
        _recipesState.TrySelectRecipe(asked);
}

// The recipe for the quest that he follows, else the one that the hint names.
std::string CraftRecipesPanelManager::Asked() const {
    for (const std::string& thing : _quests.WantedThings())
        if (_view->TryGetSlot(thing)) return thing;
    for (const std::string& thing : _screenHint.WantedThings())
        if (_view->TryGetSlot(thing)) return thing;
    return "";
}

void CraftRecipesPanelManager::OnSlot(CraftRecipeSlot& slot) {
    _isSelecting = true;
    if (_currentSlot) _currentSlot->SetSelected(false);
    _currentSlot = &slot;
    slot.SetSelected(true);
    _recipesState.TrySelectRecipe(slot.Uid);
    _isSelecting = false;
}
void CraftRecipesPanelManager::OnRecipeSelect(RecipeModel* recipe) {
    if (_currentSlot) _currentSlot->SetSelected(false);
    _currentSlot = recipe ? _view->TryGetSlot(recipe->Uid) : nullptr;
    if (!_currentSlot) return;
    _currentSlot->SetSelected(true);
    _view->ScrollToRecipe(recipe->Uid);
}

void CraftRecipesPanelManager::OnRecipeUpdate(RecipeModel& recipe) {
    CraftRecipeSlot* slot = _view->TryGetSlot(recipe.Uid);
    if (!slot) return;
    slot->ShowRedMarker(recipe.IsAttentionRequired);
    slot->SetBlocked(PossibleRecipesManager::IsProhibited(recipe.Uid));
    RefreshGroupButtons();
}
void CraftRecipesPanelManager::RefreshGroupButtons() {
    for (const auto& [group, count] : _recipesState.GroupToAttentionRequired())
        if (auto* button = _view->TryGetGroupButton(group)) button->ShowRedMarker(count);
}

}  // namespace craft

SERVICE(craft::CraftRecipesPanelManager)
