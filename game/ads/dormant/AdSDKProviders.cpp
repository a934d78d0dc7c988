#include "game/ads/dormant/AdSDKProviders.h"

#include "engine/device/Reachability.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/SceneObject.h"
#include "engine/time/Later.h"
#include "game/ads/dormant/AdSDKListener.h"

#include <stdexcept>
#include <utility>

namespace ads {

void AdSDKListener::Awake() {
    if (GetWorld().FindAll<AdSDKListener>().size() > 1) return Object().Destroy();
    Object().SetName("ADSDK");
    Object().SurviveScenes();
}

AdSDKFullscreenAdveriseProvider::AdSDKFullscreenAdveriseProvider(engine::Device& device, engine::Later& later,
                                                                 engine::Reachability& reachability, const char* advert,
                                                                 bool autopreload, std::function<bool()> isShown)
    : _bridge(device, advert),
      _staticBridge(device, "sdk.ad.AdvertiseProxy"),
      _later(later),
      _reachability(reachability),
      _advert(advert),
      _autopreload(autopreload),
      _isShown(std::move(isShown)) {}

void AdSDKFullscreenAdveriseProvider::Show(engine::Callback<Result> onShowResult, const std::string& /*placement*/) {
    if (!IsReady()) return onShowResult(Result::NoAdvertise);
    _staticBridge.Invoke("show", {_advert});
    if (!_isShown()) return onShowResult(Result::Fail);
    _onShowResult = std::move(onShowResult);
    _currentState = AdState::Idle;
    AnswerIn(5, Result::Fail);
    if (_autopreload) _later.In(this, 5, &AdSDKFullscreenAdveriseProvider::Load);
}
void AdSDKFullscreenAdveriseProvider::AnswerIn(double seconds, Result result) {
    _later.In(this, seconds, [this, result, asked = _onShowResult] {
        if (asked == _onShowResult) std::exchange(_onShowResult, {})(result);
    });
}

void AdSDKFullscreenAdveriseProvider::Preload(engine::Callback<Result> onPreloadResult) {
    if (_autopreload) return onPreloadResult(Result::GlobalError);
    if (!_reachability.Reachable()) return onPreloadResult(Result::NoInternet);
    const bool isFree = _currentState != AdState::Loading && !IsReady();
    const bool wasAsked = bool(std::exchange(_preloadAction, std::move(onPreloadResult)));
    if (isFree)
        Load();
    else if (wasAsked)
        std::exchange(_preloadAction, {})(Result::GlobalError);
}
void AdSDKFullscreenAdveriseProvider::Load() {
    if (_currentState == AdState::Loading || IsReady()) return;
    _currentState = AdState::Loading;
    _bridge.Invoke("preloadAd");
}

void AdSDKFullscreenAdveriseProvider::OnState(const std::string& text) {
    if (text == "READY") return ChangeTo(AdState::Ready);
    if (text == "FAIL") return ChangeTo(AdState::NotReady);
    if (text == "REWARD") return AnswerIn(0.01, Result::Success);
    if (text == "SHOWED") return AnswerIn(2, Result::Success);
    throw std::logic_error("Check Listener");
}
void AdSDKFullscreenAdveriseProvider::ChangeTo(AdState state) {
    _currentState = state;
    std::exchange(_preloadAction, {})(state == AdState::Ready ? Result::Success : Result::NoAdvertise);
    if (_autopreload && state == AdState::NotReady) _later.In(this, 20, &AdSDKFullscreenAdveriseProvider::Load);
}

AdSDKVideoProvider::AdSDKVideoProvider(engine::Device& device, engine::Later& later, engine::Reachability& reachability,
                                       AdSDKListener& listener, bool autopreload, std::function<bool()> isShown)
    : AdSDKFullscreenAdveriseProvider(device, later, reachability, "initVideo", autopreload, std::move(isShown)) {
    listener.OnVideoStateChange = {this, &AdSDKVideoProvider::OnState};
}
AdSDKInterstitialProvider::AdSDKInterstitialProvider(engine::Device& device, engine::Later& later,
                                                     engine::Reachability& reachability, AdSDKListener& listener,
                                                     bool autopreload, std::function<bool()> isShown)
    : AdSDKFullscreenAdveriseProvider(device, later, reachability, "initInterstitial", autopreload,
                                      std::move(isShown)) {
    listener.OnInterstitalStateChange = {this, &AdSDKInterstitialProvider::OnState};
}

}  // namespace ads

COMPONENT(ads::AdSDKListener)
