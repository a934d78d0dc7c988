#pragma once
#include "engine/scene/Component.h"
#include "game/framework/platform/NativeBridge.h"

#include <optional>

namespace engine {
class EventData;
class KeyValueStore;
}  // namespace engine

namespace ads {

// The phone's own advert module as one object: its adverts, its events, and its count of starts.
class AdSdk final : public engine::Component {
public:
    using Bridge = framework::olvane::AndroidBridge;
    void Inject(engine::Device& device, engine::KeyValueStore& store) { _device = &device, _store = &store; }
    void Initialize();
    Bridge Interstitial() const { return Bridge(*_device, "proxy.GetInterstitial"); }
    Bridge Video() const { return Bridge(*_device, "proxy.GetVideo"); }
    Bridge Banner() const { return Bridge(*_device, "proxy.GetBanner"); }
    void Event(const std::string& value) { _analytics->Invoke("Send", value); }
    void Event(const std::string& value, const std::string& text) { _analytics->Invoke("Send", value, text); }
    void Event(const std::string& value, const engine::EventData& data);
    void Conversion();  // reports each third start

    engine::Callback<> OnVideoFinishedCallback;
    void OnVideoFinished(const std::string& /*text*/) { OnVideoFinishedCallback(); }
    void Describe(engine::Fields&) {}
    OPERATIONS(OnVideoFinished)

private:
    engine::Device* _device = nullptr;
    engine::KeyValueStore* _store = nullptr;
    std::optional<Bridge> _analytics;
};

}  // namespace ads
