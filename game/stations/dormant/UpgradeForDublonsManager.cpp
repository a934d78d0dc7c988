#include "game/stations/dormant/UpgradeForDublonsManager.h"

#include "engine/container/Service.h"
#include "game/framework/localization/Localization.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/upgrades/StationUpgradeSuccessfully.h"

namespace stations {

void UpgradeForDublonsManager::Open(int cost) {
    _cost = cost;
    _instance = _stationManager.Current;
    _view->Refresh(_localization.GetText("Popups.UpgradeForDublons.Description", cost),
                   _localization.Get("Popups.UpgradeForDublons", "Header"));
}
void UpgradeForDublonsManager::Listen() {
    _view->Listen({this, &UpgradeForDublonsManager::OnYes}, {this, [this] { CloseSelf(); }});
}
void UpgradeForDublonsManager::OnYes() {
    CloseSelf();  // an offer may follow
    if (!_instance || _instance->Level() >= static_cast<int>(_instance->Upgrades().size())) return;
    const auto onPaid = [this, instance = _instance] {
        if (instance) _stationUpgradeSuccessfully.LevelUp(*instance);
    };
    _dublonSignals.DublonSubtract.Fire(_cost, {this, onPaid}, {}, _instance->Name() + ".levelup");
}

}  // namespace stations

SERVICE(stations::UpgradeForDublonsManager)
