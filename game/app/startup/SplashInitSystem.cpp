#include "game/app/startup/SplashInitSystem.h"

#include "engine/container/Service.h"
#include "engine/device/App.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/startup/SplashDownloadWindowManager.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/windows/WindowsController.h"

namespace app {
namespace {

struct SavedLanguage {  // of all that the settings hold
    framework::Language Language{};
    FIELDS(Language)
};

}  // namespace

SplashInitSystem::SplashInitSystem(SplashInitSystemNeeds needs) : SplashInitSystemNeeds(needs) {}

void SplashInitSystem::Initialize() {
    _analyticsManager.Event(_playerManager.IsNewPlayer() ? "game.session.start" : "game.session.continue");
    _statisticsAdd.Fire("player.gameStart", 1);
    CheckUpdateGame();
    if (_dataService.Has("show.count.interstitial")) _dataService.SetInt("show.count.interstitial", 0);
    _analyticsRaft.PlayerInGameRetention();
    SetLanguage();
    _windowsController.Window<SplashDownloadWindowManager>().Fire();
    _analyticsRaft.StartSession();
}

// An update may give up the old game. So either text tells that there is none to do: the other may be damaged.
void SplashInitSystem::CheckUpdateGame() {
    if (_dataService.GetString(SAVE_VERSION, "0.00") == _app.Version ||
        _dataService.GetString("Save.Version") == _app.Version) {
        _playerManager.SetIsGameUpdate("No");
    } else {
        _playerManager.SetIsGameUpdate(_app.Version);
        _playerManager.SetOldVersion(_dataService.GetString(SAVE_VERSION));
    }
}

void SplashInitSystem::SetLanguage() {  // without a saved one it stays as detected
    if (const auto settings = _dataService.GetObject<SavedLanguage>("Settings.All"))
        _localization.SetCurrentLanguage(settings->Language);
}

}  // namespace app

SERVICE(app::SplashInitSystem)
