#pragma once
// What the game knows of the advert network: one provider for each kind of advert, made when it is first asked for.

#include "engine/core/Life.h"
#include "game/ads/adverts/Result.h"

#include <string>

namespace ads {

ENUM(AdState, Idle, Loading, Ready, NotReady)
ENUM(BannerPosition, HorizontalTopCenter, HorizontalBottomCenter, VerticalLeftCenter, VerticalRightCenter)

// Each question is answered once, unless a newer one of its kind takes its place.
struct IAdvertiseProvider {
    virtual ~IAdvertiseProvider() = default;
    virtual void Show(engine::Callback<Result> onShowResult, const std::string& placement) = 0;
    virtual void Preload(engine::Callback<Result> onPreloadResult) = 0;
    virtual bool IsReady() const = 0;
    virtual AdState GetState() const = 0;
};

struct IBannerProvider {
    virtual ~IBannerProvider() = default;
    virtual void Show(BannerPosition position, int scene) = 0;
    virtual void Hide() = 0;
    virtual void Destroy() = 0;
    virtual int GetBannerHeight() const = 0;
};

// Adverts that the game would draw by itself.
struct INativeProvider {
    virtual ~INativeProvider() = default;
    virtual void LoadMore() = 0;
    virtual int Total() = 0;
    virtual std::string GetCurrentJSON() = 0;
    virtual int GetCurrentIndex() = 0;
    virtual void SendClick(int index) = 0;
    virtual void SendImpression(int index) = 0;
    virtual void Clean() = 0;
    virtual bool IsPackageExists(const std::string& package) = 0;
};

struct IAdvertiseController {
    virtual ~IAdvertiseController() = default;
    virtual void Initialize() = 0;
    virtual IAdvertiseProvider& Video() = 0;
    virtual IAdvertiseProvider& Interstitial() = 0;
    virtual IBannerProvider& Banner() = 0;
    virtual INativeProvider* Native() = 0;  // none where the network has no such adverts
};

}  // namespace ads
