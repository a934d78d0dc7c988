// Who takes the price for each kind of payout. Marks of what was bought last until the next day, but those of money stay.

#include "engine/container/Service.h"
#include "game/ads/adverts/AdvertiseShow.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/market/MarketProxy.h"
#include "game/shop/rubrics/Payouts.h"
#include "game/shop/rubrics/SlotsSate.h"

namespace shop {

using OnSuccess = IPayout::OnSuccess;
using OnFail = IPayout::OnFail;

class CurrencyPayoutService final : public engine::Implements<IPayoutService<CurrencyPayout>> {
public:
    CurrencyPayoutService(money::CoinsSub& coinsSub, money::ICoins& coins, SlotsSate& slotsSate)
        : _coinsSub(coinsSub), _coins(coins), _slotsSate(slotsSate) {}
    void Spend(CurrencyPayout& payout, OnSuccess onSuccess, OnFail onFail) override {
        const engine::Callback<> paid(
            this, [onSuccess, isDiscounted = payout.Price.Discount() > 0] { onSuccess(isDiscounted); });
        const engine::Callback<> tooFew(this, [this, onFail, type = payout.Type, price = payout.Price.Amount] {
            onFail(price - _coins.Get(type));
        });
        _coinsSub.Fire({.Type = payout.Type,
                        .Quantity = payout.Price.Amount,
                        .Placement = "shop." + payout.Uid(),
                        .OnSuccessful = paid,
                        .OnFail = tooFew,
                        .OpenShopOnFail = false});
    }
    void EndTransaction(CurrencyPayout& payout) override { _slotsSate.SetPurchased(payout.Uid()); }
    void OnShopUpdate(CurrencyPayout& payout) override { _slotsSate.RemovePurchased(payout.Uid()); }

private:
    money::CoinsSub& _coinsSub;
    money::ICoins& _coins;
    SlotsSate& _slotsSate;
};

class FreePayoutService final : public engine::Implements<IPayoutService<FreePayout>> {
public:
    explicit FreePayoutService(SlotsSate& slotsSate) : _slotsSate(slotsSate) {}
    void Spend(FreePayout&, OnSuccess onSuccess, OnFail) override { onSuccess(false); }
    void EndTransaction(FreePayout& payout) override { _slotsSate.SetPurchased(payout.Uid()); }
    void OnShopUpdate(FreePayout& payout) override { _slotsSate.RemovePurchased(payout.Uid()); }

private:
    SlotsSate& _slotsSate;
};

class VideoPayoutService final : public engine::Implements<IPayoutService<VideoPayout>> {
public:
    VideoPayoutService(ads::AdvertiseShow& advertiseShow, AdvancedShopManager& advancedShopManager,
                       SlotsSate& slotsSate)
        : _advertiseShow(advertiseShow), _advancedShopManager(advancedShopManager), _slotsSate(slotsSate) {}
    void Spend(VideoPayout& payout, OnSuccess onSuccess, OnFail onFail) override {
        _advertiseShow.ShowVideo("shop",
                                 {this,
                                  [this, &payout, onSuccess, onFail](ads::Result result) {
                                      if (result == ads::Result::Success) return OnWatched(payout, onSuccess);
                                      if (result == ads::Result::Close)
                                          _advancedShopManager.ShowUnsuccessfulWindow("Video.Fail");
                                      onFail(0);
                                  }},
                                 payout.Uid());
    }
    void EndTransaction(VideoPayout& payout) override { _slotsSate.SetPurchased(payout.Uid()); }
    void OnShopUpdate(VideoPayout& payout) override {
        _slotsSate.RemovePurchased(payout.Uid());
        _slotsSate.SetVideo(payout.Uid(), 0);
    }

private:
    void OnWatched(VideoPayout& payout, const OnSuccess& onSuccess) {
        _slotsSate.SetVideo(payout.Uid(), ++payout.Amount);
        payout.OnUpdate.Fire();
        if (payout.Amount >= payout.RequiredAmount) onSuccess(false);
    }
    ads::AdvertiseShow& _advertiseShow;
    AdvancedShopManager& _advancedShopManager;
    SlotsSate& _slotsSate;
};

class InAppPayoutService final : public engine::Implements<IPayoutService<InAppPayout>> {
public:
    InAppPayoutService(MarketProxy& marketProxy, AdvancedShopManager& advancedShopManager, SlotsSate& slotsSate)
        : _marketProxy(marketProxy), _advancedShopManager(advancedShopManager), _slotsSate(slotsSate) {}
    void Spend(InAppPayout& payout, OnSuccess onSuccess, OnFail onFail) override {
        _marketProxy.Buy(
            payout.Product,
            {this,
             [this, onSuccess, onFail, isDiscounted = payout.Shown.Discount > 0](const Goods&, Response response) {
                 if (MarketResponse::IsSuccess(response)) return onSuccess(isDiscounted);
                 _advancedShopManager.ShowUnsuccessfulWindow(response);
                 onFail(0);
             }},
            "shop");
    }
    void EndTransaction(InAppPayout& payout) override { _slotsSate.SetPurchased(payout.Uid()); }

private:
    MarketProxy& _marketProxy;
    AdvancedShopManager& _advancedShopManager;
    SlotsSate& _slotsSate;
};

class FundedBoxPayoutService final : public engine::Implements<IPayoutService<FundedBoxPayout>> {
public:
    explicit FundedBoxPayoutService(FundedBoxShop& fundedBoxShop) : _fundedBoxShop(fundedBoxShop) {}
    void Spend(FundedBoxPayout&, OnSuccess onSuccess, OnFail) override {
        _fundedBoxShop.BuyFundedBox(std::move(onSuccess));
    }

private:
    FundedBoxShop& _fundedBoxShop;
};

}  // namespace shop

SERVICE(shop::CurrencyPayoutService)
SERVICE(shop::FreePayoutService)
SERVICE(shop::VideoPayoutService)
SERVICE(shop::InAppPayoutService)
SERVICE(shop::FundedBoxPayoutService)
