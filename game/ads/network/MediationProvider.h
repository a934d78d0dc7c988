#pragma once
#include "engine/container/Container.h"
#include "engine/device/Adverts.h"
#include "game/ads/network/IAdvertiseProvider.h"

#include <optional>

namespace engine {
class App;
class Later;
class Reachability;
}  // namespace engine

namespace ads {

class MediationListener;

struct MediationProviderNeeds {
    using FromContainer = void;
    engine::Adverts& _adverts;
    engine::App& _app;
    engine::Later& _later;
    engine::Reachability& _reachability;
    MediationListener& _listener;
};

// Loads and shows adverts of one kind. Whatever the network leaves untold, each question ends: a load within half a
// minute, a showing a few seconds after its last news.
class MediationProvider : public engine::Implements<IAdvertiseProvider>, protected MediationProviderNeeds {
public:
    void Show(engine::Callback<Result> onShowResult, const std::string& placement) final;
    void Preload(engine::Callback<Result> onPreloadResult) final;
    bool IsReady() const final { return _currentState == AdState::Ready; }
    AdState GetState() const final { return _currentState; }

protected:
    // After how many seconds the next one is loaded, when that goes by itself; none: not then.
    struct Pauses {
        std::optional<double> AfterStart, AfterState, AfterResult;
    };
    MediationProvider(engine::AdvertKind kind, Pauses pauses, const MediationProviderNeeds& needs, bool autopreload);

private:
    void Load();
    void LoadIn(std::optional<double> pause);
    void WaitForNews(double seconds);
    void OnState(AdState state);
    void OnResult(Result result);

    const engine::AdvertKind _kind;
    const Pauses _pauses;
    const bool _autopreload;
    AdState _currentState = AdState::Idle;
    engine::Callback<Result> _preloadAction, _onShowResult;
    engine::Handle _loadLimit, _showLimit;
    bool _isShowing = false;
};

class MediationVideoProvider final : public MediationProvider {
public:
    MediationVideoProvider(const MediationProviderNeeds& needs, bool autopreload)
        : MediationProvider(engine::AdvertKind::Rewarded, {.AfterStart = 15, .AfterResult = 3}, needs, autopreload) {}
};

class MediationInterstitialProvider final : public MediationProvider {
public:
    MediationInterstitialProvider(const MediationProviderNeeds& needs, bool autopreload)
        : MediationProvider(engine::AdvertKind::FullScreen, {.AfterStart = 0, .AfterState = 15, .AfterResult = 5},
                            needs, autopreload) {}
};

}  // namespace ads
