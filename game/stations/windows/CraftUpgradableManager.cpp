/*
 * Puts together the window of a station out of separate panels. Open picks them for the current
 * station and attaches them, Listen and Unlisten pass through whatever Shown returns, and Close
 * takes the window down. The panel of the station's kind and the upgrade panel share one place,
 * and ShowUpgrade swaps them.
 */
#include "game/stations/windows/CraftUpgradableManager.h"

#include "engine/container/Service.h"
#include "engine/scene/ComponentType.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/stations/model/QuestStationsHelper.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/upgrades/OpenStationUpgradePanel.h"
#include "game/stations/upgrades/UpgradeStationManager.h"
#include "game/stations/windows/RecipesUpgradableManager.h"
#include "game/stations/windows/ShopButtonPanelManager.h"
#include "game/stations/windows/StationNameManager.h"
#include "game/stations/windows/StationRecipeSignals.h"
#include "game/ui/widgets/UISimpleButton.h"

#include <stdexcept>

namespace stations {

void UICraftUpgradableView::Listen(engine::Callback<> onClose) {
    // Copied here and moved only in the next call, so both ways of closing get a working callback.
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void UICraftUpgradableView::Unlisten() { _close->Unlisten(); }

CraftUpgradableManager::CraftUpgradableManager(UICraftUpgradableView* view, CraftUpgradableManagerNeeds needs)
    : Extends(view), CraftUpgradableManagerNeeds(std::move(needs)) {
    // Choosing a recipe brings back the panel of the station's kind if the upgrade panel stood in
    // its place.
    _stationRecipeSelect.Listen(this, [this](const StationRecipe&) { ShowUpgrade(false); });
    _openStationUpgradePanel.Listen(this, &CraftUpgradableManager::ShowUpgrade);
}

void CraftUpgradableManager::Open(CraftUpgradableData data) {
    const auto find = [](const auto& panels, const std::string& uid) -> ui::IPanel* {
        for (ui::IPanel* panel : panels)
            if (panel->Uid() == uid) return panel;
        return nullptr;
    };
    ui::IPanel* info = find(*_panels, data.StationUid);
    // Thrown before anything is detached, so a wrong uid leaves the window as it was.
    if (!info) throw std::invalid_argument("no panel for stations of the kind " + data.StationUid);
    // Has to come while _info is still the old panel: the swap puts that one back, and the loop
    // below then detaches it.
    ShowUpgrade(false);
    for (ui::IPanel* panel : {_info, _stamina})
        if (panel) panel->Detach();
    _info = info;
    _recept = std::move(data.Recept);

    StationInstance& station = *_stationManager.Current;
    _recipes.SetStation(station);
    _recipes.Attach(_view->Main());
    _info->Attach(_view->Secondary());
    _stationRecipeReset.Fire();
    _stationName.Set(station.Name());
    _stationName.Attach(_view->StationName());
    // Null for the other kinds, and also when no panel has that uid; the users of _stamina check
    // for it.
    _stamina = station.Kind() == "Stamina" ? find(*_allPanels, "StaminaView") : nullptr;
    if (_stamina) _stamina->Attach(_view->Processes());
    // Asked once for each opening and kept, so that Listen and Unlisten agree on the shop button.
    _hasShop = !app::BlockMechanicsService::IsBlocked(app::EMechanic::Shop);
    _view->ShowShopButton(_hasShop);
    if (_hasShop) _shopButton.Attach(_view->ShopButton());
}

// _info stays in the list while the upgrade panel covers its place, so it is still unlistened with
// the rest.
std::vector<ui::IPanel*> CraftUpgradableManager::Shown() const {
    std::vector<ui::IPanel*> shown;
    if (_info) shown = {_info, &_recipes};
    if (_hasShop) shown.push_back(&_shopButton);
    if (_stamina) shown.push_back(_stamina);
    if (_isUpgradeShown) shown.push_back(&_upgrade);
    return shown;
}
void CraftUpgradableManager::Listen() {
    _view->Listen({this, &CraftUpgradableManager::Close});
    for (ui::IPanel* panel : Shown()) panel->Listen();
    // Comes after the panels listen, so that they can react to the choice. The exchange makes a
    // later Listen pass an empty uid instead of choosing the same recipe again.
    _recipes.SelectRecipe(std::exchange(_recept, ""));
}
void CraftUpgradableManager::Unlisten() {
    Extends::Unlisten();
    for (ui::IPanel* panel : Shown()) panel->Unlisten();
}

void CraftUpgradableManager::ShowUpgrade(bool show) {
    // Without _info the exchange isn't reached, so the flag stays as it was. Asking for the state
    // already shown does nothing.
    if (!_info || std::exchange(_isUpgradeShown, show) == show) return;
    ui::IPanel &hidden = show ? *_info : _upgrade, &shown = show ? _upgrade : *_info;
    hidden.Detach();
    shown.Attach(_view->Secondary());
    if (show)
        _upgrade.Listen();
    else
        _upgrade.Unlisten();
}

void CraftUpgradableManager::Close() {
    _statisticsAdd.Fire("window.craft.close", 1);
    _questStationsHelper.CloseStation();
    CloseSelf();
    // Needs _info, so it comes before the next line clears it; the other way round the upgrade
    // panel would stay attached.
    ShowUpgrade(false);
    if (_info) std::exchange(_info, nullptr)->Detach();
}

}  // namespace stations

COMPONENT(stations::UICraftUpgradableView)
SERVICE(stations::CraftUpgradableManager)
TRAIT(stations::CraftUpgradableManager, ui::RequiredPauseSettings())
