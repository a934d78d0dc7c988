#pragma once
#include "engine/container/Container.h"
#include "engine/core/Global.h"
#include "game/ads/adverts/Result.h"
#include "game/ui/windows/WindowsController.h"

#include <string>

namespace app {
class SceneManagerProxy;
}
namespace engine {
class Clock;
class EventData;
class Later;
class Reachability;
}  // namespace engine
namespace framework {
class BaseTimeProvider;
struct IDataService;
}  // namespace framework
namespace money {
struct ISubscriptionState;
}

namespace ads {

class AdvertiseManager;
class AdvertiseSplash;
class AnalyticsManager;
class AnalyticsRaft;

class AdvertiseShowTransitions final : public engine::Implements<> {
public:
    AdvertiseShowTransitions(ui::WindowsController& windows, app::SceneManagerProxy& scenes);
    void ShowAlert(const std::string& uid) const { _alert.Fire(uid); }
    void ShowUnavailable() const;  // tells that no video came: in the game with a small gift, in the menu by an alert

private:
    const ui::OpenSignal<std::string> _alert;
    const ui::OpenSignal<> _videoUnavailable;
    app::SceneManagerProxy& _scenes;
};

struct AdvertiseShowNeeds {
    using FromContainer = void;
    AdvertiseManager& _advertise;
    AdvertiseShowTransitions& _transitions;
    AdvertiseSplash& _splash;
    AnalyticsManager& _analyticsManager;
    AnalyticsRaft& _analyticsRaft;
    engine::Clock& _clock;
    engine::Later& _later;
    engine::Reachability& _reachability;
    framework::BaseTimeProvider& _timeProvider;
    framework::IDataService& _dataService;
    money::ISubscriptionState* _subscriptionState;
};

// Shows videos for a reward:
//
//     _advertiseShow.ShowVideo("repair", {this, &RepairPanelManager::Repair});
//
// The screen is covered until the answer, which always comes, and once. Why there was no video the player has been told
// by then.
class AdvertiseShow final : public engine::Implements<engine::IInitializable, engine::ITickable, engine::IDisposable>,
                            AdvertiseShowNeeds {
public:
    using Transitions = AdvertiseShowTransitions;
    explicit AdvertiseShow(AdvertiseShowNeeds needs) : AdvertiseShowNeeds(needs) {}
    void Initialize() override;
    void Tick() override;
    void Dispose() override;

    // `place` and `addAnalyticsData` tell who asked. A newer request closes one that still waits.
    void ShowVideo(const std::string& place, engine::Callback<> onWatched, const std::string& addAnalyticsData = "");
    void ShowVideo(const std::string& place, engine::Callback<Result> onComplete,
                   const std::string& addAnalyticsData = "");
    bool IsVideoReady() const;
    bool NoInternet() const;

    // Full-screen adverts, which earn nothing. A player who has paid sees none.
    void ShowInterstitial(const std::string& place, engine::Callback<Result> onComplete);
    bool IsInterstitialReady() const;

    // If the game is folded now, the advert did that, not the player.
    static inline engine::Global<bool> IsAdvertiseShowNow{false};

private:
    struct VideoUnavailableCounter {
        int Counter = 0;
        std::int64_t TimeStamp = 0;  // when he first waited for a video in vain
        FIELDS(Counter, TimeStamp)
    };
    void ShowReadyVideo();
    void OnVideoComplete(Result result);
    void CompleteVideo(Result result);
    bool CanShowWindowVideoUnavailable();
    void PreloadVideo();
    void PreloadInterstitial();
    void OnInterstitialComplete(const std::string& place, Result result);
    void Report(const std::string& event, Result result);

    engine::Callback<Result> _videoShowResult, _interstitialResult;
    std::string _placeShowVideo, _addAnalyticsData;
    bool _isAsked = false, _isWaitingVideo = false;
    double _waitingVideoTime = 0;
    engine::Handle _disposableInterstitialTimer, _nextPreload;
};

}  // namespace ads
