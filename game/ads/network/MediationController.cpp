#include "game/ads/network/MediationController.h"

#include "engine/device/Analytics.h"
#include "engine/device/Device.h"

namespace ads {

void MediationController::Initialize() {
    _network._adverts.Impression.Listen(this, [this](const engine::AdvertImpression& seen) {
        if (seen.Revenue) _analytics.ReportRevenue(*seen.Revenue, "USD");
    });
    const bool isAndroid = _device.Platform() == engine::SystemKind::Android;
    _network._adverts.Start(isAndroid ? _settings.AndroidAppKey : _settings.IosAppKey);
    _autoPreload = true;
    Video(), Interstitial();
}

IAdvertiseProvider& MediationController::Video() {
    if (!_videoAd) _videoAd.emplace(_network, _autoPreload && AutoPreload::Video);
    return *_videoAd;
}
IAdvertiseProvider& MediationController::Interstitial() {
    if (!_interstitalAd) _interstitalAd.emplace(_network, _autoPreload && AutoPreload::Interstitial);
    return *_interstitalAd;
}

}  // namespace ads

SERVICE(ads::MediationController)
TABLE(ads::MediationSettings, "MediationSettings")
