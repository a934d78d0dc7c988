#include "game/menus/main/MainScreenWindowManager2.h"

#include "engine/container/Service.h"
#include "engine/core/Text.h"
#include "engine/render/Sprite.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/ads/attribution/AttributionAnalyticsController.h"
#include "game/app/assets/ResourceManager.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/app/settings/Links.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/menus/main/DownloadRaftWindowManager.h"
#include "game/menus/main/MainScreenWindow2.h"
#include "game/menus/main/SidePanelManager.h"
#include "game/menus/start/StartGameService.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"

#include <utility>

namespace gunfight {
class SelectStageWindowManager;
}
namespace offers {
class ProVersionBuyWindowManager;
class SubscriptionWindowManager;
}  // namespace offers

namespace menus {

class ExitFromGameManagerForMap;
class SandboxWindowManager;

namespace {

using app::AbTestGroupName;

}  // namespace

MainScreenWindowManager2::MainScreenWindowManager2(MainScreenWindow2* window, MainScreenWindowManager2Needs needs)
    : Extends(window), MainScreenWindowManager2Needs(needs), _subAbTest(_abTests.GetGroupForTest("Subscription")) {
    _unloadLevel.Listen(this, &MainScreenWindowManager2::Dispose);
    if (_subAbTest != AbTestGroupName::With_pro_version)
        _disposable += _subscription.SubscriptionChanged().Listen(this, [this](bool) { UpdateView(); });
}

void MainScreenWindowManager2::Dispose() { _disposable.Clear(); }

void MainScreenWindowManager2::Show() {
    const app::PlayerJson* player = _playerManager.GetPlayerJson();
    _currentLevel = player ? player->Level + 1 : 1;
    _view->SetSidePanel(_sidePanel);
    _isOpening = true;
    AbstractWindowManager::Show();
    _attribution.Start();
}

void MainScreenWindowManager2::Listen() {
    UpdateView();
    if (std::exchange(_isOpening, false))
        _view->ShowAnimation(false);
    else
        _view->ShowSettingsButton(true);  // a popup has closed
    _view->Listen({this, &MainScreenWindowManager2::OnPlay}, {this, &MainScreenWindowManager2::OnPlayRaft},
                  {this, &MainScreenWindowManager2::OnGunFight}, {this, &MainScreenWindowManager2::OnSettings});
    _view->ListenClose({this, [this] { _windows.Window<ExitFromGameManagerForMap>().Fire(); }});
    _sidePanel.Listen();
}

void MainScreenWindowManager2::Unlisten() {
    _sidePanel.Unlisten();
    AbstractWindowManager::Unlisten();
}

void MainScreenWindowManager2::UpdateView() {
    _view->EnableSandboxButton(true);
    _view->SetGunfightState(GunfightIsUnlocked());
    SetIcons();
    _view->SetButtonsNames(
        engine::Upper(_localization.Get("Interface", _startGame.IsFirstStart() ? "StartNewGame" : "Resume")));
    _view->SetFirstView(false);
    _view->ShowGunfight(ui::WindowsController::Exists<gunfight::SelectStageWindowManager>());
}

void MainScreenWindowManager2::SetIcons() {
    auto icon = [this](const std::string& name) {
        return _resources.GetAsset<engine::Sprite>(app::ResourceFolders::WindowPremium, name);
    };
    _view->SetIcons(icon("Survival_mode"), icon("Sandbox_mode"),
                    icon(GunfightIsUnlocked() ? "GunFight_mode" : "GunFight_mode_blocked"));
}

bool MainScreenWindowManager2::GunfightIsUnlocked() const {
    return _currentLevel >= GUNFIGHT_LEVEL_UNLOCK || _subscription.HasSubscription() || _subscription.HasProVersion();
}

void MainScreenWindowManager2::OnPlay() {
    const bool detectGraphics = _startGame.IsFirstStart() && !_gameSettings.IsGraphicsChosen();
    _startGame.StartGame(detectGraphics, {this, &MainScreenWindowManager2::PostStart});
}
void MainScreenWindowManager2::PostStart() {
    Hide({});
    _analytics.ClickSurvival();
}

void MainScreenWindowManager2::OnPlayRaft() {
    _analytics.ClickRaft();
    if (app::Links::Read(_content).Sandbox.empty())
        _windows.Window<SandboxWindowManager>().Fire();
    else
        _windows.Window<DownloadRaftWindowManager>().Fire();
}

void MainScreenWindowManager2::OnGunFight() {
    if (!GunfightIsUnlocked())
        return _subAbTest == AbTestGroupName::With_pro_version ? ShowProWindow("map_scene_gunfight")
                                                               : ShowSubscription();
    _analytics.StartGunFightMode(_currentLevel < GUNFIGHT_LEVEL_UNLOCK);
    _windows.Window<gunfight::SelectStageWindowManager>().Fire();
}

void MainScreenWindowManager2::OnSettings() {
    _view->ShowSettingsButton(false);
    _transitions.Settings.Fire();
}

void MainScreenWindowManager2::ShowProWindow(const std::string& placement) {
    if (_subscription.HasProVersion() || _subscription.HasSubscription()) return;
    _windows.Window<offers::ProVersionBuyWindowManager, offers::ProVersionBuyWindowValue>().Fire(
        {.OnBuy = {}, .Placement = placement});
}
void MainScreenWindowManager2::ShowSubscription() {
    _windows.Window<offers::SubscriptionWindowManager, offers::SubscriptionWindowValue>().Fire(
        {.Placement = "gunfight", .OnEnd = {}});
}

}  // namespace menus

SERVICE(menus::MainScreenWindowManager2Transitions)
SERVICE(menus::MainScreenWindowManager2)
TRAIT(menus::MainScreenWindowManager2, ui::IsSequenceAllowed())
TRAIT(menus::MainScreenWindowManager2, ui::RequiredInternetCheck())
