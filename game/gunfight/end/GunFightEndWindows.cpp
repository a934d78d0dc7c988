/*
 * Turns the player's choice at the end of a level into a level load or a return to the menu. The
 * window managers fill their views on Show, while the handlers come from GunFightEndChoice, whose
 * Leave lets a single way out happen.
 */
#include "game/gunfight/end/GunFightEndWindows.h"

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/app/startup/Loading.h"
#include "game/gunfight/frame/LevelSignals.h"
#include "game/money/subscription/ISubscriptionState.h"

namespace gunfight {

// Either a subscription or the pro version is enough for Free, since || binds tighter than ?:.
RestartButtonType GunFightEndChoice::Restart() const {
    return _subscription.HasSubscription() || _subscription.HasProVersion() ? RestartButtonType::Free
                                                                            : RestartButtonType::Ads;
}

GunFightEndActions GunFightEndChoice::Actions(const std::string& placement, const GunFightEndData& data) {
    // The level number is copied into the handler, which therefore doesn't need `data` to outlive
    // this call.
    const auto again = [this, level = data.CurrentLevel] { _levelLoad.Fire(level); };
    const auto onVideo = [this, again, paid = data.OnShowed] {
        Leave([&] {
            _analytics.GunFightRestart(true);
            paid();
            again();
        });
    };
    return {.OnAds = {this,
                      [this, placement, onVideo] {
                          // The flag is only read here and set once the video calls back, so a
                          // video that brings no callback leaves restart and exit usable.
                          if (!_isLeaving) _advertiseShow.ShowVideo(placement, {this, onVideo});
                      }},
            .OnRestart = {this, [this, again] { Leave(again); }},
            .OnExit = {this, [this] {
                           Leave([this] {
                               _analytics.GunFightRestart(false);
                               _loading.LoadScene("Map");
                           });
                       }}};
}
void GunFightEndChoice::Leave(const std::function<void()>& how) {
    // The flag goes up before `how` runs, so a second press, or a call from within `how`, does
    // nothing. Nothing lowers it again.
    if (!std::exchange(_isLeaving, true)) how();
}

void GunFightVictoryWindowManager::Show() {
    WindowManager::Show();
    _view->SetScores(_data);
    _view->SelectRestartButton(_choice.Restart());
}
void GunFightDefeatWindowManager::Show() {
    WindowManager::Show();
    _view->SetScores(_data);
    _view->SelectRestartButton(_choice.Restart());
}

}  // namespace gunfight

SERVICE(gunfight::GunFightEndChoice)
SERVICE(gunfight::GunFightVictoryWindowManager)
SERVICE(gunfight::GunFightDefeatWindowManager)
