#pragma once
#include "game/ads/network/MediationBannerProvider.h"
#include "game/ads/network/MediationProvider.h"
#include "game/framework/tables/Table.h"

#include <optional>

namespace engine {
class Analytics;
class Device;
}  // namespace engine

namespace ads {

// The keys by which the advert network knows the game. As shipped there are none.
struct MediationSettings final : engine::Trackable {
    std::string AndroidAppKey, IosAppKey;
    FIELDS(AndroidAppKey, IosAppKey)
};

// Which kinds of advert are loaded by themselves: none.
struct AutoPreload {
    static constexpr int Interstitial = 0, Video = 0;
};

struct MediationControllerNeeds {
    using FromContainer = void;
    engine::Analytics& _analytics;
    engine::Device& _device;
    MediationSettings& _settings;
};

class MediationController final : public engine::Implements<IAdvertiseController>, MediationControllerNeeds {
public:
    MediationController(MediationControllerNeeds needs, MediationProviderNeeds network)
        : MediationControllerNeeds(needs), _network(network), _bannerAd(network._adverts) {}
    void Initialize() override;
    IAdvertiseProvider& Video() override;
    IAdvertiseProvider& Interstitial() override;
    IBannerProvider& Banner() override { return _bannerAd; }
    INativeProvider* Native() override { return nullptr; }

private:
    const MediationProviderNeeds _network;
    MediationBannerProvider _bannerAd;
    std::optional<MediationVideoProvider> _videoAd;
    std::optional<MediationInterstitialProvider> _interstitalAd;
    bool _autoPreload = false;  // not before the network has started
};

}  // namespace ads
