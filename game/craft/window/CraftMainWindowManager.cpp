#include "game/craft/window/CraftMainWindowManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/craft/attention/PossibleRecipesManager.h"
#include "game/craft/crafting/CraftService.h"
#include "game/craft/recipes/RecipesState.h"
#include "game/craft/recipes/RecipesVariantState.h"
#include "game/craft/window/CraftInfoPanelManager.h"
#include "game/craft/window/CraftRecipesPanel.h"
#include "game/craft/window/CraftRecipesPanelManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"

namespace craft {

void CraftMainWindow::Listen(engine::Callback<> onClose) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void CraftMainWindow::Unlisten() { _close->Unlisten(); }

CraftMainWindowManager::CraftMainWindowManager(CraftMainWindow* view, CraftMainWindowManagerNeeds needs)
    : Extends(view), CraftMainWindowManagerNeeds(needs) {
    _recipesState.OnSelectRecipe().OnChange(this, [this](RecipeModel* recipe) { EnableInfoPanel(recipe); });
    _recipesVariantState.Selected().OnChange(
        this, [this](const SelectedVariant& selected) { EnableInfoPanel(selected.Variant()); });
    _recipes.View().CurrentGroup().OnChange(this, [this](const std::string& group) { EnableShopPanel(group); });
}

void CraftMainWindowManager::Open(CraftOpenValue value) {
    // Asked for another recipe, the window forgets the one that was chosen before, or that he can't make.
    const RecipeModel* asked = _recipesState.GetRecipe(value.Recipe);
    const SelectedVariant& selected = *_recipesVariantState.Selected();
    const RecipeModel* chosen = selected ? selected.BaseRecipe : _recipesState.SelectedRecipe();
    if (asked ? asked != chosen : chosen && PossibleRecipesManager::IsProhibited(chosen->Uid)) _recipesState.Deselect();
    _currentTab = value.TabSwitch.value_or("");
    CraftState::OpenUid = std::move(value);
}

void CraftMainWindowManager::Listen() {
    _view->AttachFirst(_recipes);
    ShowRightSecond();
    _view->Listen({this, &CraftMainWindowManager::Close});
    _info.Listen();
    _recipes.FocusOnRecipie(*CraftState::OpenUid);
    _recipes.Listen();  // scrolls to a chosen recipe, as that is what he wants to see
    if (ICrafting* shop = Shop()) shop->Listen();
    _statisticsInc.Fire("window.open.craft");
}
void CraftMainWindowManager::Unlisten() {
    WindowManager::Unlisten();
    _recipes.Unlisten();
    _info.Unlisten();
    if (ICrafting* shop = Shop()) shop->Unlisten();
}

// Runs also when another window takes this one's place, or all are closed so that he can build.
void CraftMainWindowManager::Hide(engine::Callback<> onComplete) {
    _recipes.Detach();
    _info.Detach();
    WindowManager::Hide(std::move(onComplete));
}
void CraftMainWindowManager::Close() {
    _statisticsInc.Fire("interface.craftstudied.exit");
    _replaceSignals.ResetReplace.Fire();
    _windows.Close<CraftMainWindowManager>();
    _recipesState.Deselect();
}

// --- The right side ---

bool CraftMainWindowManager::HasSelectedRecipe() const {
    return _recipesState.SelectedRecipe() || *_recipesVariantState.Selected();
}
ICrafting* CraftMainWindowManager::Shop() const {
    if (app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop)) return nullptr;
    for (ICrafting* panel : *_panels)
        if (panel->Uid() == "AdvancedShopCraftPanel") return panel;
    return nullptr;
}

void CraftMainWindowManager::ShowInfo(bool withBack) {
    if (ICrafting* shop = Shop()) shop->Detach();
    _view->AttachSecond(_info);
    _view->ShowBack(withBack);
}
void CraftMainWindowManager::ShowRightSecond() {
    const bool isSelected = HasSelectedRecipe();
    ICrafting* shop = Shop();
    if (isSelected || !shop || !CraftState::OpenUid->TabSwitch.value_or("").empty()) return ShowInfo(!isSelected);
    _info.Detach();
    _view->AttachSecond(*shop);
    shop->ShowTab(*_recipes.View().CurrentGroup());
    _view->ShowBack(false);
}
void CraftMainWindowManager::EnableShopPanel(const std::string& tab) {
    if (HasSelectedRecipe() || tab == _currentTab || !_view->Object().ActiveInScene()) return;
    _currentTab = tab;
    ICrafting* shop = Shop();
    if (!shop) return ShowInfo(true);
    _info.Detach();
    _view->AttachSecond(*shop);
    shop->ShowTab(tab);
}
void CraftMainWindowManager::EnableInfoPanel(const RecipeModel* recipe) {
    if (!_view->Object().ActiveInScene()) return;
    if (!recipe && !HasSelectedRecipe()) _currentTab.clear();
    ShowInfo(!HasSelectedRecipe());
}

}  // namespace craft

SERVICE(craft::CraftMainWindowManager)
TRAIT(craft::CraftMainWindowManager, ui::RequiredPauseSettings())
COMPONENT(craft::CraftMainWindow)
