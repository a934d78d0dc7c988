#pragma once
#include "engine/device/Adverts.h"
#include "game/ads/network/IAdvertiseProvider.h"

namespace ads {

class MediationBannerProvider final : public IBannerProvider {
public:
    explicit MediationBannerProvider(engine::Adverts& adverts) : _adverts(adverts) {}
    void Show(BannerPosition position, int /*scene*/) override {
        if (!_created) _adverts.LoadBanner(position != BannerPosition::HorizontalBottomCenter);
        _created = true;
        _adverts.ShowBanner(true);
    }
    void Hide() override { _adverts.ShowBanner(false); }
    void Destroy() override {
        _created = false;  // the next one is loaded anew
        _adverts.DropBanner();
    }
    int GetBannerHeight() const override { return _adverts.BannerHeight(); }

private:
    engine::Adverts& _adverts;
    bool _created = false;
};

}  // namespace ads
