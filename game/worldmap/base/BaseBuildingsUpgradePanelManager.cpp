/*
 * Shows what a building's next level costs and carries out its purchase. Set chooses the building,
 * and Next works out the upgrade anew from the present level whenever it is needed. A press of the
 * button goes through OnUpgrade to a request for the ingredients, and its answer comes back to
 * OnEnough, which checks that the offer still holds before it takes anything.
 */
#include "game/worldmap/base/BaseBuildingsUpgradePanelManager.h"

#include "engine/container/Service.h"
#include "engine/core/Find.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/cells/UIUpgradableResultSlot.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersProxy.h"
#include "game/stations/model/Stations.h"
#include "game/stations/upgrades/StationUpgradeSuccessfully.h"
#include "game/stations/windows/DescriptionPanel.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/worldmap/base/IBaseBuildingsManager.h"

namespace worldmap {

void BaseBuildingsUpgradePanelView::ShowNext(bool show) { _next->SetActive(show); }

BaseBuildingsUpgradePanelManager::BaseBuildingsUpgradePanelManager(BaseBuildingsUpgradePanelView* view,
                                                                   BaseBuildingsUpgradePanelManagerNeeds needs)
    : Extends(view), BaseBuildingsUpgradePanelManagerNeeds(needs) {
    // Whenever the items refresh, the price is shown again against what the player now carries.
    _itemsRefresh.Listen(this, &BaseBuildingsUpgradePanelManager::ShowIngredients);
}

// At level 2 this looks for the upgrade whose Level is 3. It is null when the building has no
// station entry, or no upgrade for that level.
const stations::StationUpgrade* BaseBuildingsUpgradePanelManager::Next() const {
    const stations::Station* costs = _stations.Find(_building);
    return costs ? engine::FindBy(costs->Upgrades, &stations::StationUpgrade::Level,
                                  _buildings.GetBuildingLevel(_building) + 1)
                 : nullptr;
}

void BaseBuildingsUpgradePanelManager::Set(const std::string& building) {
    // Must be stored first, as Next and ShowIngredients read it.
    _building = building;
    const stations::Station* costs = _stations.Find(building);
    // The panel names the level on offer: 3 for a building at level 2, but still 3 for one at
    // level 3 that can go no further.
    const int level = _buildings.GetBuildingLevel(building) + (Next() ? 1 : 0);
    _view->Description().Set(_localization.GetText("Crafting.Level", level), costs ? costs->Icon : "",
                             engine::Upper(_localization.Get(building, "Name")),
                             _localization.Get(building, "Description"), true);
    ShowIngredients();
}
void BaseBuildingsUpgradePanelManager::ShowIngredients() {
    // The items may refresh before Set has named a building.
    if (_building.empty()) return;
    const stations::StationUpgrade* next = Next();
    _view->SetIngredients(next ? next->Ingredients : std::vector<items::Ingredient>(), _playerBackpacksManager);
    _view->ShowNext(next);
}
void BaseBuildingsUpgradePanelManager::Listen() { _view->Listen({this, &BaseBuildingsUpgradePanelManager::OnUpgrade}); }

void BaseBuildingsUpgradePanelManager::OnUpgrade() {
    const stations::StationUpgrade* next = Next();
    if (!next) return;
    // The callback keeps copies of the building and the level, because both the panel and the
    // building may have changed by the time it runs.
    _tryRemoveItems.Fire(
        {.Ingredients = next->Ingredients,
         .OnEnough = {this, [this, building = _building, level = next->Level] { OnEnough(building, level); }},
         .Placement = "buy.ingridients.upgrade",
         .RecipeUid = engine::Format("button.upgrade.{0}.{1}", _building, next->Level)});
}
// The payment may answer late: another one may have lifted the building, or another building may be shown.
void BaseBuildingsUpgradePanelManager::OnEnough(const std::string& building, int level) {
    const stations::StationUpgrade* next = Next();
    // If level 3 was asked for and the building has reached it meanwhile, Next offers 4, the
    // levels differ and nothing is taken.
    if (!next || building != _building || level != next->Level) return;
    // The ingredients come from the upgrade just looked up, and leave the inventory and its bags
    // before the new level is announced.
    _containersProxy.RemoveItems(next->Ingredients, _playerBackpacksManager.GetInventoryWithBags(), "Upgrade",
                                 building);
    _stationUpgradeSuccessfully.LevelUp(building, level);
}

}  // namespace worldmap

COMPONENT(worldmap::BaseBuildingsUpgradePanelView)
SERVICE(worldmap::BaseBuildingsUpgradePanelManager)
