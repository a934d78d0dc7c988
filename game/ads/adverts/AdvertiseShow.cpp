/*
 * Takes a video request from ShowVideo to its answer, and handles full-screen adverts beside it.
 * ShowVideo stores the callback and covers the screen; a ready video is shown at once, otherwise
 * Tick waits for one or gives up, and both ways lead to OnVideoComplete. _isAsked marks an open
 * request, and answers that come without one are dropped. Videos are preloaded at the start and
 * again after each answer, so that the next request has a chance to find one ready.
 */
#include "game/ads/adverts/AdvertiseShow.h"

#include "engine/container/Service.h"
#include "engine/device/Reachability.h"
#include "engine/time/Clock.h"
#include "engine/time/Later.h"
#include "game/ads/adverts/AdvertiseSplash.h"
#include "game/ads/analytics/AnalyticsManager.h"
#include "game/ads/analytics/AnalyticsRaft.h"
#include "game/ads/network/AdvertiseManager.h"
#include "game/app/startup/SceneManagerProxy.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/money/subscription/ISubscriptionState.h"

#include <utility>

namespace offers {
class VideoUnavailablePopup;
}
namespace ui {
class AlertAttentionPopupManager;
}

namespace ads {
namespace {

constexpr double WaitLimit = 6, RetryPause = 30;  // seconds for a video to come, and until the next is looked for
// How many failures within a day may open the window; the next ones get a plain alert.
constexpr int GiftsADay = 3;

}  // namespace

AdvertiseShowTransitions::AdvertiseShowTransitions(ui::WindowsController& windows, app::SceneManagerProxy& scenes)
    : _alert(windows.Window<ui::AlertAttentionPopupManager, std::string>()),
      _videoUnavailable(windows.Window<offers::VideoUnavailablePopup>()),
      _scenes(scenes) {}
void AdvertiseShowTransitions::ShowUnavailable() const {
    _scenes.IsSceneActive("Game") ? _videoUnavailable.Fire() : ShowAlert("NoVideo");
}

// --- A request ---

void AdvertiseShow::Initialize() { PreloadInterstitial(), PreloadVideo(); }
bool AdvertiseShow::IsVideoReady() const { return _advertise.Controller.Video().IsReady(); }
bool AdvertiseShow::NoInternet() const { return !_reachability.Reachable(); }

void AdvertiseShow::ShowVideo(const std::string& place, engine::Callback<> onWatched,
                              const std::string& addAnalyticsData) {
    // Callers of this overload hear of a watched video only. Any other result ends here, without a
    // call to onWatched.
    const engine::Callback<Result> onComplete(this, [onWatched = std::move(onWatched)](Result result) {
        if (result == Result::Success) onWatched();
    });
    ShowVideo(place, onComplete, addAnalyticsData);
}
void AdvertiseShow::ShowVideo(const std::string& place, engine::Callback<Result> onComplete,
                              const std::string& addAnalyticsData) {
    // Checked before any state changes, so a request that still waits is not closed by one made
    // offline.
    if (NoInternet()) {
        _transitions.ShowAlert("NoInternet");
        return onComplete(Result::NoInternet);
    }
    const bool isReplaced = std::exchange(_isAsked, true);
    // Must come before _placeShowVideo is overwritten, or the closed request would be reported
    // under the place of the newer one.
    if (isReplaced) Report("ad.impression.vast.unavailable", Result::Close);
    // The older callback is set aside and called last. It may ask for a video itself, and by then
    // the newer request is completely stored.
    const auto earlier = std::exchange(_videoShowResult, std::move(onComplete));
    _placeShowVideo = place;
    _addAnalyticsData = addAnalyticsData;
    _splash.Show();
    if (!IsAdvertiseShowNow) {  // else what is on the screen counts for the newer request
        _isWaitingVideo = true;
        _waitingVideoTime = _clock.Real();
        // If none is ready, Tick takes over from here.
        IsVideoReady() ? ShowReadyVideo() : PreloadVideo();
    }
    if (isReplaced) earlier(Result::Close);
}

void AdvertiseShow::Tick() {
    if (!_isWaitingVideo) return;
    // Readiness is tested before the time, so a video that arrives just at the limit is still
    // shown. A request made at 100 s fails at the first tick from 106 s on.
    if (IsVideoReady())
        ShowReadyVideo();
    else if (_clock.Real() - _waitingVideoTime >= WaitLimit)
        OnVideoComplete(Result::Fail);
}

void AdvertiseShow::ShowReadyVideo() {
    // Both flags are set before Show, because an answer may come from within that call and has to
    // find them in place to clear them.
    _isWaitingVideo = false;
    IsAdvertiseShowNow = true;
    _advertise.Controller.Video().Show({this, &AdvertiseShow::OnVideoComplete}, "");
}

void AdvertiseShow::Dispose() {
    _disposableInterstitialTimer.Cancel();
    // With no request of its own open, it leaves the splash and the static flag alone, since both
    // are shared beyond this object. Pending callbacks are not called here.
    if (!_isAsked && !_interstitialResult) return;
    _isAsked = _isWaitingVideo = IsAdvertiseShowNow = false;
    _splash.Hide();
}

// --- Its answer ---

void AdvertiseShow::OnVideoComplete(Result result) {
    // Takes the request off first, so a second answer, or one that comes after the time ran out,
    // does nothing.
    if (!std::exchange(_isAsked, false)) return;
    _isWaitingVideo = false;
    CompleteVideo(result);
    PreloadVideo();
    // The callback runs last and is moved out of the member beforehand. It can therefore call
    // ShowVideo again without its new callback being wiped, and finds the splash hidden and
    // IsAdvertiseShowNow false.
    std::exchange(_videoShowResult, {})(result);
}

void AdvertiseShow::CompleteVideo(Result result) {
    IsAdvertiseShowNow = false;
    _splash.Hide();
    if (result == Result::Success) {
        _analyticsRaft.ShowAd(_addAnalyticsData, _placeShowVideo);
        return _analyticsRaft.ShowVideo();
    }
    Report("ad.impression.vast.unavailable", result);
    // NoInternet and Close are reported but not shown to the player, and do not use up one of the
    // day's windows.
    if (result == Result::NoInternet || result == Result::Close) return;
    CanShowWindowVideoUnavailable() ? _transitions.ShowUnavailable() : _transitions.ShowAlert("NoVideo");
}

// Counts this failure and tells whether it is among the first three of its day. Each call adds one
// and saves, so it must be called once per failure and not as a mere test.
bool AdvertiseShow::CanShowWindowVideoUnavailable() {
    constexpr const char* SAVE_KEY = "video.unavailable.counter";
    constexpr std::int64_t day = 24 * 3600 * framework::BaseTimeProvider::TicksPerSecond;
    auto failures = _dataService.GetObject<VideoUnavailableCounter>(SAVE_KEY, {});
    const std::int64_t now = _timeProvider.GetTicks();
    // The day runs from its first failure, not from midnight. Failures at 20:00, 21:00 and 22:00
    // get the window, one at 23:00 does not, and one after 20:00 of the next day starts a new
    // count. A stamp in the future, as after the clock was set back, also starts anew, or the old
    // count could hold for long.
    if (failures.TimeStamp > now || failures.TimeStamp + day < now) failures = {.Counter = 0, .TimeStamp = now};
    ++failures.Counter;
    _dataService.SetObject(SAVE_KEY, failures);
    _dataService.Save();
    return failures.Counter <= GiftsADay;
}

void AdvertiseShow::PreloadVideo() {
    // A retry may still be due; without this, two chains of retries could run side by side.
    _nextPreload.Cancel();
    _advertise.Controller.Video().Preload({this, [this](Result result) {
                                               Report("ad.preload.vast", result);
                                               // A preload can fail while an earlier video is still
                                               // ready, and then no retry is needed.
                                               if (result == Result::Success || IsVideoReady()) return;
                                               // Else buttons that wait for a video would never come back.
                                               _nextPreload = _later.In(this, RetryPause, &AdvertiseShow::PreloadVideo,
                                                                        engine::Timing::Real);
                                           }});
}
void AdvertiseShow::Report(const std::string& event, Result result) {
    engine::EventData data;
    // Empty until the first request, so the preload at the start is reported without a place.
    if (!_placeShowVideo.empty()) data.Set("ad_place", _placeShowVideo);
    data.Set("result", result);
    _analyticsManager.Event(event, data);
}

// --- Full-screen adverts ---

bool AdvertiseShow::IsInterstitialReady() const { return _advertise.Controller.Interstitial().IsReady(); }

void AdvertiseShow::ShowInterstitial(const std::string& place, engine::Callback<Result> onComplete) {
    // _subscriptionState may be null, which counts as not paid.
    const bool hasPaid =
        _subscriptionState && (_subscriptionState->HasProVersion() || _subscriptionState->HasSubscription());
    // Answers Success although nothing was shown, so that the caller simply goes on.
    if (hasPaid || NoInternet()) return onComplete(Result::Success);
    if (!IsInterstitialReady()) {
        // The player is not kept waiting: the caller goes on, and the advert is fetched for a
        // later call.
        onComplete(Result::Success);
        return PreloadInterstitial();
    }
    _splash.Show();
    _interstitialResult = std::move(onComplete);
    _disposableInterstitialTimer.Cancel();
    // The splash stands for InterstitialDelay seconds before the advert opens. The place is copied
    // into the callbacks, since the reference may be gone by then.
    _disposableInterstitialTimer = _later.In(this, _splash.InterstitialDelay(), [this, place] {
        IsAdvertiseShowNow = true;
        _advertise.Controller.Interstitial().Show(
            {this, [this, place](Result result) { OnInterstitialComplete(place, result); }}, "");
    });
}

void AdvertiseShow::OnInterstitialComplete(const std::string& place, Result result) {
    IsAdvertiseShowNow = false;
    _splash.Hide();
    // Emptied before the call, as Dispose reads it as the sign of an open advert and the callback
    // may ask for another.
    const auto answer = std::exchange(_interstitialResult, {});
    answer(result);
    PreloadInterstitial();
    if (result != Result::Success) return Report("ad.impression.interstitial.unavailable", result);
    _analyticsManager.Event("ad.impression.interstitial", {{"ad_place", place}});
}

void AdvertiseShow::PreloadInterstitial() {
    _advertise.Controller.Interstitial().Preload(
        {this, [this](Result result) { Report("ad.preload.interstitial", result); }});
}

}  // namespace ads

SERVICE(ads::AdvertiseShow)
SERVICE(ads::AdvertiseShowTransitions)
