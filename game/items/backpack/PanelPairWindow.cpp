#include "game/items/backpack/PanelPairWindow.h"

#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/ScreenState.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/player/hud/HudPanelManager.h"
#include "game/player/splash/SplashPanelManager.h"
#include "game/quests/core/CheckAndAddFreeResources.h"
#include "game/stations/burner/AvailableInventory.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/Panels.h"

#include <stdexcept>

namespace items {

void PanelPairWindow::Open(std::string panel) {
    if (!Find(panel)) throw std::invalid_argument("no such panel: " + panel);
    _panel = std::move(panel);
    _statisticsInc.Fire(_statistic);
    _statisticsInc.Fire("window.open." + _panel);
    _checkAndAddFreeResources.CheckAndAdd();
}
void PanelPairWindow::Show() {
    if (!_active && _view) {
        _active = Find(_panel);
        _panel = _active->Uid();
        _view->AttachMain(Main());
        _view->AttachSecondary(*_active);
        _splash->Attach(_view->GetTransform());
        OnShown(_panel);
        _availableInventory.SetAvailable(_panel);
    }
    Extends::Show();
}
void PanelPairWindow::Hide(engine::Callback<> onComplete) {
    Unlisten();
    if (_active) {
        _active->Detach();
        Main().Detach();
        _splash->Attach(_hud->GetTransform());
        _active = nullptr;
        _availableInventory.Reset();
        OnShown("");
    }
    Extends::Hide(std::move(onComplete));
}

void PanelPairWindow::Listen() {
    if (!_active || std::exchange(_isListen, true)) return;
    _view->Listen({this, &PanelPairWindow::OnClose});
    _active->Listen();
    Main().Listen();
}
void PanelPairWindow::Unlisten() {
    if (!std::exchange(_isListen, false)) return;
    Extends::Unlisten();
    _active->Unlisten();
    Main().Unlisten();
}
void PanelPairWindow::OnClose() {
    OnClosed(_panel);
    _stateChange.Fire(actions::ScreenState::None);
    _onBackWindow.Fire(_panel);
}

}  // namespace items
