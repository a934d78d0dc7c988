/*
 * Fills the panel that sells the next level of the current station, and carries out the purchase.
 * Listen takes the station from StationManager and shows the price and the recipes to come; a
 * refresh of the items redraws the price alone. A press on the button goes through OnUpgrade to
 * OnEnough, directly or by way of the TryRemoveItems signal. OnEnough takes the items, has
 * StationUpgradeSuccessfully raise the level, and fires the signal that closes the panel.
 */
#include "game/stations/upgrades/UpgradeStationManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Image.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/localization/TextLocalization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/items/table/Items.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/upgrades/FreeUpgrade.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/upgrades/StationUpgradeSuccessfully.h"
#include "game/stations/windows/DescriptionPanel.h"
#include "game/ui/support/UISupport.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <algorithm>

namespace stations {

// --- The view ---

void UpgradeStationFutureRecipe::Set(const std::string& icon) { ui::UISupport::SetSprite(_icon.Get(), icon); }

void UIUpgradeStationPanel::Listen(engine::Callback<> onUpgrade) { _upgrade->Listen(std::move(onUpgrade)); }
void UIUpgradeStationPanel::Unlisten() { _upgrade->Unlisten(); }
// The number of slots is fixed by the scene. With 3 slots and 2 ingredients the third is hidden;
// ingredients beyond the last slot aren't drawn, but still count for the lack below.
void UIUpgradeStationPanel::SetIngredients(const std::vector<items::Ingredient>& ingredients,
                                           const items::PlayerBackpacksManager& his) {
    const items::StackContainer& inventory = his.GetInventoryWithBags();
    for (std::size_t i = 0; i < _slots.size(); ++i) {
        const items::Ingredient* need = i < ingredients.size() ? &ingredients[i] : nullptr;
        _slots[i]->Show(need && need->Item);
        if (need && need->Item) _slots[i]->Set(*need->Item, need->Amount, need->Rare, inventory.Count(need->Thing));
    }
    _lack->SetActive(!inventory.HasAll(ingredients));
    // The label lies below an object that may just have been switched off, so the search has to
    // include inactive ones.
    _lack->GetBelow<framework::TextLocalization>(engine::Inactive::Include)->Set(his.LackText(ingredients));
}
void UIUpgradeStationPanel::SetFutureRecipes(const std::string& title, const std::vector<std::string>& icons) {
    _brings->SetText(title);
    // Inactive views are included because an earlier call may have hidden them, and a station with
    // more recipes needs them back. Icons beyond the last view are left out.
    const auto views = Object().GetAllBelow<UpgradeStationFutureRecipe>(engine::Inactive::Include);
    for (std::size_t i = 0; i < views.size(); ++i) {
        views[i]->Object().SetActive(i < icons.size());
        if (i < icons.size()) views[i]->Set(icons[i]);
    }
}

// --- Its manager ---

UpgradeStationManager::UpgradeStationManager(UIUpgradeStationPanel* view, UpgradeStationManagerNeeds needs)
    : Extends(view), UpgradeStationManagerNeeds(needs) {
    // This can fire before the panel was ever opened; Next then finds no station and nothing is
    // drawn.
    _itemsRefresh.Listen(this, &UpgradeStationManager::ShowIngredients);
}

// The level is also the index of the upgrade that follows it. With 3 upgrades, levels 0 to 2 give
// entries 0 to 2, and level 3 gives null.
const StationUpgrade* UpgradeStationManager::Next() const {
    const int level = _instance ? _instance->Level() : 0;
    return _instance && level < static_cast<int>(_instance->Upgrades().size()) ? &_instance->Upgrades()[level]
                                                                               : nullptr;
}
void UpgradeStationManager::ShowIngredients() {
    if (const StationUpgrade* next = Next()) _view->SetIngredients(next->Ingredients, _playerBackpacksManager);
}

// StationManager must have a current station by now, as it is used without a check.
void UpgradeStationManager::Listen() {
    _instance = _stationManager.Current;
    const std::string& station = _instance->Name();
    // Level() counts from 0: a station at 0 is level 1 to the player, so its next one is 2.
    // Recipes are compared with this number, while Upgrades() is indexed by the raw level.
    const int nextLevel = _instance->Level() + 2;  // as players count
    _view->Listen({this, &UpgradeStationManager::OnUpgrade});
    _statisticsInc.Fire("window.upgrade." + station + ".open");
    _view->Description().Set(_localization.GetText("Crafting.Level", nextLevel), _instance->Model.Icon,
                             engine::Upper(_localization.Get(station, "Name")),
                             _localization.Get(station, "Description"),
                             engine::FindBy(_items.Recipes, &items::Recipe::Uid, station));
    ShowIngredients();
    std::vector<std::string> icons;
    int ownLevel = 0;  // from which he may make the first of them
    // Each recipe needs at least one result, since the first is read before anything is checked. A
    // result without an item is passed over.
    for (const StationRecipe& recipe : _instance->Recipes())
        if (const items::Item* product = recipe.Result.front().Item; product && recipe.Level == nextLevel) {
            // The first match sets the value, because the initial 0 would win every min. Player
            // levels 7 and 5 give 7, then 5.
            ownLevel = icons.empty() ? recipe.PlayerLevel : std::min(ownLevel, recipe.PlayerLevel);
            icons.push_back(product->Icon);
        }
    const StationUpgrade* next = Next();
    // An upgrade's own recipes are those it speeds up, which GetCoef reads, not those it opens;
    // they decide between the two titles.
    const bool isFaster = next && !next->Recipes.empty();
    // The text brings its own leading space, so the title has no gap at its end when the player's
    // level is high enough.
    const std::string from =
        _experience.PlayerLevel() < ownLevel ? " " + _localization.GetText("Station.FromLevel", ownLevel) : "";
    _view->SetFutureRecipes(_localization.GetText(isFaster ? "Station.Brings" : "Station.BringsNew", from), icons);
}

// The level is captured at the press, so that OnEnough can tell whether the answer still fits the
// station.
void UpgradeStationManager::OnUpgrade() {
    const StationUpgrade* next = Next();
    if (!next) return;
    const int level = _instance->Level();
    if (_instance->Name() == "Campfire" && _freeUpgrade.IsFreeForCampfire()) return OnEnough(level);
    _removeItems.Fire({.Ingredients = next->Ingredients,
                       .OnEnough = {this, [this, level] { OnEnough(level); }},
                       .Placement = "buy.ingridients.upgrade",
                       .RecipeUid = engine::Format("button.upgrade.{0}.{1}", _instance->Name(), level + 2)});
}
// A second answer for level 0 finds the station at 1 and stops here; otherwise it would charge for
// the following level and raise it again.
void UpgradeStationManager::OnEnough(int level) {
    const StationUpgrade* next = Next();
    if (!next || _instance->Level() != level) return;  // it was improved meanwhile
    // Taken before LevelUp, because LevelUp saves: the new level shouldn't be saved while the
    // items that paid for it are still there.
    _containersProxy.RemoveItems(next->Ingredients, _playerBackpacksManager.GetInventoryWithBags(), "Upgrade",
                                 _instance->Name());
    _stationUpgradeSuccessfully.LevelUp(*_instance);
    // CraftUpgradableManager listens to this and puts the panel of the station's kind back in
    // place.
    _openStationUpgradePanel.Fire(false);
    _statisticsAdd.Fire("upgrade.window.close", 1);
}

}  // namespace stations

COMPONENT(stations::UpgradeStationFutureRecipe)
COMPONENT(stations::UIUpgradeStationPanel)
SERVICE(stations::UpgradeStationManager)
