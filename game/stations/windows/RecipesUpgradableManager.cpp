/*
 * Lists a station's recipes under one bar per level and keeps track of which one is chosen. The
 * manager turns the station's recipes into looks, hands them to the panel, and the panel builds
 * bars that in turn fill their recipe views. Taps come back through callbacks to SelectRecipe() or
 * OnStationUpgrade(), which pass them on as signals. SetStation() has to come before SetRecipes()
 * can draw anything. The choice lives in the manager, as the views are thrown away at each
 * drawing.
 */
#include "game/stations/windows/RecipesUpgradableManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/gui/ScrollView.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/craft/station/AvailabilityStationRecipe.h"
#include "game/player/levels/LevelSignals.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/windows/StationLevelBarView.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/stations/windows/StationRecipeView.h"

#include <algorithm>

namespace stations {

// --- The view ---

void UIRecipesUpgradablePanel::SetRecipes(int stationLevel, const std::vector<StationRecipe>& recipes,
                                          const Types& types) {
    // The recipe views lie below the bars, so both lists are emptied together; a kept one would
    // point to a view that went with its bar.
    for (const auto& bar : _levelBars)
        if (bar) bar->Object().Destroy();
    _levelBars.clear(), _recipes.clear();
    std::vector<const StationRecipe*> all;
    int maxLevel = 0;
    // The pointers lead into the caller's vector and are used only during this call.
    for (const StationRecipe& recipe : recipes) all.push_back(&recipe), maxLevel = std::max(maxLevel, recipe.Level);
    // A level without recipes still gets its bar as long as a higher level has some.
    for (int level = 1; level <= maxLevel; ++level) {
        StationLevelBarView& bar = engine::Instantiate(*_di, *_levelBarPrefab, {.Parent = _recipesContainer.Get()});
        bar.SetLevel(level);
        // With stationLevel 2 and recipes up to level 4, bars 1 and 2 are Open, 3 is Upgrade and 4
        // is Unavailable.
        bar.SetType(level <= stationLevel       ? StationLevelType::Open
                    : level == stationLevel + 1 ? StationLevelType::Upgrade
                                                : StationLevelType::Unavailable);
        for (StationRecipeView* view : bar.SetRecipes(level, types, all)) _recipes.push_back(view);
        _levelBars.push_back(&bar);
    }
}
// Reaches only the views that exist now, so it has to be called again after each SetRecipes().
void UIRecipesUpgradablePanel::Listen(engine::Callback<const std::string&> onSelect,
                                      engine::Callback<> onStationUpgrade) {
    for (const auto& recipe : _recipes) recipe->Listen(onSelect);
    for (const auto& bar : _levelBars) bar->Listen(onStationUpgrade);
}
void UIRecipesUpgradablePanel::Select(const std::string& uid) {
    for (const auto& recipe : _recipes)
        if (recipe->Uid == uid)
            recipe->Select();
        else
            recipe->Deselect();
}

// --- Its manager ---

RecipesUpgradableManager::RecipesUpgradableManager(UIRecipesUpgradablePanel* view, RecipesUpgradableManagerNeeds needs)
    : Extends(view), RecipesUpgradableManagerNeeds(needs) {
    // Opening only sets the flag; closing draws anew, which also brings back the mark on the
    // chosen recipe. OnStationUpgrade() fires this same signal, so the flag follows from there
    // too.
    _openStationUpgradePanel.Listen(this, [this](bool isOpen) {
        _isUpgrading = isOpen;
        if (!isOpen) SetRecipes();
    });
    _levelUp.Listen(this, [this](int) {
        // A hidden list isn't redrawn here; Listen() draws it.
        if (_view && _view->Object().ActiveInScene()) SetRecipes();
    });
    _recipeReset.Listen(this, [this] {
        _isUpgrading = false;
        _currentRecipe.clear();
        if (_view) _view->Select("");
    });
}

void RecipesUpgradableManager::SetStation(StationInstance& station) {
    // Compared before _station is replaced: only another station moves the scroll position, while
    // the same one keeps the player's place.
    if (_view && _station.Get() != &station)
        _view->Object().GetBelow<engine::ScrollView>(engine::Inactive::Include)->SetVerticalPosition(1);
    _station = &station;
}
void RecipesUpgradableManager::Listen() { SetRecipes(); }
void RecipesUpgradableManager::SetRecipes() {
    if (!_station || !_view) return;
    UIRecipesUpgradablePanel::Types types;
    // Each recipe needs its entry here, since the bars look up the look by uid.
    for (const StationRecipe& recipe : _station->Recipes())
        types[recipe.Uid] =
            _availability.GetTypeRecipeBlocked(*_station, recipe) ? StationLevelType::Upgrade : StationLevelType::Open;
    // The panel counts levels from 1 and the station from 0: a Level() of 0 is passed as 1.
    // Listen() and Select() have to follow, because this call replaces the views they work on.
    _view->SetRecipes(_station->Level() + 1, _station->Recipes(), types);
    _view->Listen({this, &RecipesUpgradableManager::SelectRecipe}, {this, &RecipesUpgradableManager::OnStationUpgrade});
    _view->Select(_isUpgrading ? "" : _currentRecipe);
}

// The uid is looked up in the current station first, so an unknown one changes neither the choice
// nor the flag. The choice is stored and marked before the signal goes out, so its listeners find
// the manager up to date.
void RecipesUpgradableManager::SelectRecipe(const std::string& uid) {
    const StationRecipe* recipe = _station ? engine::FindBy(_station->Recipes(), &StationRecipe::Uid, uid) : nullptr;
    if (!recipe) return;
    _isUpgrading = false;
    _currentRecipe = recipe->Uid;
    _view->Select(_currentRecipe);
    _onSelect.Fire(*recipe);
    _statisticsAdd.Fire("station.recipe." + recipe->Uid, 1);
}
// Takes the mark off but keeps _currentRecipe, so that the choice returns when the upgrade panel
// closes.
void RecipesUpgradableManager::OnStationUpgrade() {
    _view->Select("");
    _openStationUpgradePanel.Fire(true);
}

}  // namespace stations

COMPONENT(stations::UIRecipesUpgradablePanel)
SERVICE(stations::RecipesUpgradableManager)
