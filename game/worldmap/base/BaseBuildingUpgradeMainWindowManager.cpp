#include "game/worldmap/base/BaseBuildingUpgradeMainWindowManager.h"

#include "engine/container/Service.h"
#include "engine/gui/Rectangle.h"
#include "engine/scene/ComponentType.h"
#include "game/stations/windows/StationNameManager.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "game/worldmap/base/BaseBuildingsData.h"
#include "game/worldmap/base/BaseBuildingsUpgradePanelManager.h"
#include "game/worldmap/base/UpgradeWatchtowerLocationListManager.h"
#include "game/worldmap/base/WatchtowerLocationInfoManager.h"

namespace worldmap {

void BaseBuildingUpgradeMainWindowView::Listen(engine::Callback<> onClose) {
    _close->Listen(onClose);
    ListenClose(std::move(onClose));
}
void BaseBuildingUpgradeMainWindowView::Unlisten() { _close->Unlisten(); }
void BaseBuildingUpgradeMainWindowView::ShowMain(bool show) {
    if (!_width) _width = _frame->Width();
    _frame->SetWidth(show ? _width : _narrowWidth);
    _main->SetActive(show);
}

BaseBuildingUpgradeMainWindowManager::BaseBuildingUpgradeMainWindowManager(
    BaseBuildingUpgradeMainWindowView* view, BaseBuildingUpgradeMainWindowManagerNeeds needs)
    : Extends(view), BaseBuildingUpgradeMainWindowManagerNeeds(needs) {
    _locationSelectNow.Listen(this, &BaseBuildingUpgradeMainWindowManager::ShowLocation);
}

void BaseBuildingUpgradeMainWindowManager::Open(std::string building) {
    _building = std::move(building);
    const BaseBuildingValue* row = _data.GetWithoutError(_building);
    _hasList = row && row->Type == BaseBuildingType::WatchTower;
    _view->ShowMain(_hasList);
    if (_hasList) _watchTowerUpgradeList.Attach(_view->Main());
    _stationNamePanel.Set(_building);
    _stationNamePanel.Attach(_view->StationName());
    ShowLocation("");
}

void BaseBuildingUpgradeMainWindowManager::ShowLocation(const std::string& location) {
    if (location.empty()) {
        _locationInfo.Detach();
        _baseBuildingUpgrade.Attach(_view->Secondary());
        _baseBuildingUpgrade.Set(_building);
    } else {
        _baseBuildingUpgrade.Detach();
        _locationInfo.Attach(_view->Secondary());
        _locationInfo.Set(location);
    }
}

void BaseBuildingUpgradeMainWindowManager::Listen() {
    _view->Listen({this, [this] { CloseSelf(); }});
    _baseBuildingUpgrade.Listen();
    if (_hasList) _watchTowerUpgradeList.Listen();
}
void BaseBuildingUpgradeMainWindowManager::Unlisten() {
    Extends::Unlisten();
    _baseBuildingUpgrade.Unlisten();
}

}  // namespace worldmap

COMPONENT(worldmap::BaseBuildingUpgradeMainWindowView)
SERVICE(worldmap::BaseBuildingUpgradeMainWindowManager)
