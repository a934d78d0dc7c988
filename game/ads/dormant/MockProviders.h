#pragma once
#include "game/ads/network/IAdvertiseProvider.h"

namespace ads {

// Stand in for the advert network: every advert is ready at once, and counts as watched.
class MockVideoProvider : public virtual IAdvertiseProvider {
public:
    void Show(engine::Callback<Result> onShowResult, const std::string& /*placement*/) override {
        onShowResult(Result::Success);
    }
    void Preload(engine::Callback<Result> onPreloadResult) override { onPreloadResult(Result::Success); }
    bool IsReady() const override { return true; }
    AdState GetState() const override { return AdState::Ready; }
};
using MockInterstitialProvider = MockVideoProvider;

class MockAdvertiseProvider final : public MockVideoProvider, public IBannerProvider, public INativeProvider {
public:
    using MockVideoProvider::Show;
    void Show(BannerPosition, int) override {}
    void Hide() override {}
    void Destroy() override {}
    int GetBannerHeight() const override { return 80; }
    void LoadMore() override {}
    int Total() override { return 0; }
    std::string GetCurrentJSON() override { return ""; }
    int GetCurrentIndex() override { return 0; }
    void SendClick(int) override {}
    void SendImpression(int) override {}
    void Clean() override {}
    bool IsPackageExists(const std::string&) override { return false; }
};

}  // namespace ads
