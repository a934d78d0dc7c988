#include "game/ads/network/MediationProvider.h"

#include "engine/device/App.h"
#include "engine/device/Reachability.h"
#include "engine/time/Later.h"
#include "game/ads/network/MediationListener.h"

#include <utility>

namespace ads {
namespace {

constexpr double LoadLimit = 30, NewsLimit = 6, VideoLimit = 180;  // seconds

}  // namespace

MediationProvider::MediationProvider(engine::AdvertKind kind, Pauses pauses, const MediationProviderNeeds& needs,
                                     bool autopreload)
    : MediationProviderNeeds(needs), _kind(kind), _pauses(pauses), _autopreload(autopreload) {
    _listener.Listen(
        kind, {.OnState = {this, &MediationProvider::OnState},
               .OnProgress = {this, [this] { WaitForNews(_listener.IsRewarded(_kind) ? NewsLimit : VideoLimit); }},
               .OnResult = {this, &MediationProvider::OnResult}});
    // Once the game has the focus again the advert is over, whether or not the network tells so.
    _app.Focused.Listen(this, [this](bool focused) {
        if (focused && _isShowing) WaitForNews(NewsLimit);
    });
    LoadIn(_pauses.AfterStart);
}

void MediationProvider::Show(engine::Callback<Result> onShowResult, const std::string& placement) {
    if (!IsReady()) return onShowResult(Result::NoAdvertise);
    _onShowResult = std::move(onShowResult);
    _currentState = AdState::Idle;
    _isShowing = true;
    _listener.Expect(_kind, _adverts.Show(_kind, placement));
    WaitForNews(NewsLimit);
}
void MediationProvider::WaitForNews(double seconds) {
    _showLimit.Cancel();
    _showLimit = _later.In(
        this, seconds, [this] { OnResult(_listener.IsRewarded(_kind) ? Result::Success : Result::Fail); },
        engine::Timing::Real);
}
void MediationProvider::OnResult(Result result) {
    _showLimit.Cancel();
    _isShowing = false;
    _listener.Expect(_kind, 0);
    if (_currentState == AdState::Idle) _currentState = AdState::NotReady;  // else the next one is on its way, or here
    std::exchange(_onShowResult, {})(result);
    LoadIn(_pauses.AfterResult);
}

void MediationProvider::Preload(engine::Callback<Result> onPreloadResult) {
    if (_autopreload) return onPreloadResult(Result::GlobalError);
    if (!_reachability.Reachable()) return onPreloadResult(Result::NoInternet);
    _preloadAction = std::move(onPreloadResult);
    Load();
}
void MediationProvider::Load() {
    if (_currentState == AdState::Loading || IsReady()) return std::exchange(_preloadAction, {})(Result::GlobalError);
    _currentState = AdState::Loading;
    _loadLimit = _later.In(
        this, LoadLimit, [this] { OnState(AdState::NotReady); }, engine::Timing::Real);
    _adverts.Load(_kind);
}
void MediationProvider::LoadIn(std::optional<double> pause) {
    if (_autopreload && pause) _later.In(this, *pause, &MediationProvider::Load);
}
void MediationProvider::OnState(AdState state) {
    _loadLimit.Cancel();
    _currentState = state;
    std::exchange(_preloadAction, {})(state == AdState::Ready ? Result::Success : Result::NoAdvertise);
    LoadIn(_pauses.AfterState);
}

}  // namespace ads
