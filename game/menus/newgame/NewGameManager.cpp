#include "game/menus/newgame/NewGameManager.h"

#include "engine/container/Service.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerJson.h"
#include "game/app/save/SaveFlags.h"
#include "game/app/startup/Loading.h"
#include "game/framework/localization/Localization.h"

namespace menus {

NewGameManager::NewGameManager(ui::YesNoPopup* view, framework::LocalizationManager& localization,
                               ads::AnalyticsRaft& analytics, app::Loading& loading)
    : Extends(view), _localization(localization), _analytics(analytics), _loading(loading) {}

void NewGameManager::Show() {
    _view->Refresh(_localization.Get(app::SaveFlags::SandboxEnabled ? "Popups.NewSandbox" : "Popups.NewGame"),
                   _localization.Get("Popups.Alert.Attention"));
    _view->SetGrayButtons(true);
    _view->SetNoGreen(true);
    WindowManager::Show();
}
void NewGameManager::Listen() {
    _view->Listen({this, &NewGameManager::OnNewGame}, {this, [this] { CloseSelf(); }});
}

void NewGameManager::OnNewGame() {
    if (std::exchange(*IsChosen, true)) return;
    if (!app::SaveFlags::SandboxEnabled) _analytics.PlayerRespawn(app::RespawnType::NewGame);
    _loading.LoadScene("Game");
}

}  // namespace menus

SERVICE(menus::NewGameManager)
