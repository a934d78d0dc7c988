#pragma once
// Adverts through a module of the phone's own side, in place of the network that Mediation... talks to. Nothing binds them.

#include "engine/core/Life.h"
#include "game/ads/network/IAdvertiseProvider.h"
#include "game/framework/platform/NativeBridge.h"

#include <functional>

namespace engine {
class Later;
class Reachability;
}  // namespace engine

namespace ads {

class AdSDKListener;

class AdSDKFullscreenAdveriseProvider : public engine::Trackable, public IAdvertiseProvider {
public:
    void Show(engine::Callback<Result> onShowResult, const std::string& placement) override;
    void Preload(engine::Callback<Result> onPreloadResult) override;
    bool IsReady() const override { return _currentState == AdState::Ready; }
    AdState GetState() const override { return _currentState; }

protected:
    // `isShown`: the module's answer to "show".
    AdSDKFullscreenAdveriseProvider(engine::Device& device, engine::Later& later, engine::Reachability& reachability,
                                    const char* advert, bool autopreload, std::function<bool()> isShown);
    void OnState(const std::string& text);

private:
    void Load();
    void ChangeTo(AdState state);
    void AnswerIn(double seconds, Result result);

    framework::AndroidBridge _bridge;
    framework::AndroidStaticBridge _staticBridge;
    engine::Later& _later;
    engine::Reachability& _reachability;
    const std::string _advert;
    const bool _autopreload;
    const std::function<bool()> _isShown;
    AdState _currentState = AdState::NotReady;  // "Loading" would refuse the first load
    engine::Callback<Result> _preloadAction, _onShowResult;
};

class AdSDKVideoProvider final : public AdSDKFullscreenAdveriseProvider {
public:
    AdSDKVideoProvider(engine::Device& device, engine::Later& later, engine::Reachability& reachability,
                       AdSDKListener& listener, bool autopreload, std::function<bool()> isShown);
};
class AdSDKInterstitialProvider final : public AdSDKFullscreenAdveriseProvider {
public:
    AdSDKInterstitialProvider(engine::Device& device, engine::Later& later, engine::Reachability& reachability,
                              AdSDKListener& listener, bool autopreload, std::function<bool()> isShown);
};

class AdSDKBannerProvider final : public IBannerProvider {
public:
    explicit AdSDKBannerProvider(engine::Device& device) : _bridge(device, "initBanner") {}
    void Show(BannerPosition position, int scene) override {
        _bridge.Invoke("show", {engine::ToText(static_cast<int>(position)), engine::ToText(scene)});
    }
    void Hide() override { _bridge.Invoke("hide"); }
    void Destroy() override { _bridge.Invoke("destroy"); }
    int GetBannerHeight() const override { return _bridge.Invoke<int>("getBannerHeightPX"); }

private:
    mutable framework::AndroidBridge _bridge;
};

class AdSDKNativeProvider final : public INativeProvider {
public:
    explicit AdSDKNativeProvider(engine::Device& device) : _bridge(device, "nativeAd") {}
    void LoadMore() override { _bridge.Invoke("loadMore"); }
    int Total() override { return _bridge.Invoke<int>("getTotalCount"); }
    std::string GetCurrentJSON() override { return _bridge.Invoke<std::string>("getCurrentJSON"); }
    int GetCurrentIndex() override { return _bridge.Invoke<int>("getCurrentIndex"); }
    void SendClick(int index) override { _bridge.Invoke("sendClick", {engine::ToText(index)}); }
    void SendImpression(int index) override { _bridge.Invoke("sendImpression", {engine::ToText(index)}); }
    void Clean() override { _bridge.Invoke("clean"); }
    bool IsPackageExists(const std::string& package) override {
        return _bridge.Invoke<bool>("isPackageExists", {package});
    }

private:
    framework::AndroidBridge _bridge;
};

}  // namespace ads
