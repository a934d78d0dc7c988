#pragma once
// The ways to pay. Each kind has a service that takes the price, and a button of its own.

#include "game/money/coins/CoinsType.h"
#include "game/shop/rubrics/IPayout.h"

#include <memory>
#include <string>
#include <vector>

namespace shop {

template <class P>
struct IPayoutService {
    virtual ~IPayoutService() = default;
    virtual void Spend(P& payout, IPayout::OnSuccess onSuccess, IPayout::OnFail onFail) = 0;
    virtual void EndTransaction(P&) {}
    virtual void OnShopUpdate(P&) {}
};

class CurrencyPayout;
class FreePayout;
class FundedBoxPayout;
class InactivePayout;
class InAppPayout;
class VideoPayout;
class WaitingPayout;

// A card's buttons: shows the one for a payout.
struct IButtonSelector {
    virtual ~IButtonSelector() = default;
    virtual void Select(const CurrencyPayout& payout) = 0;
    virtual void Select(const FreePayout& payout) = 0;
    virtual void Select(const FundedBoxPayout& payout) = 0;
    virtual void Select(const InactivePayout& payout) = 0;
    virtual void Select(const InAppPayout& payout) = 0;
    virtual void Select(const VideoPayout& payout) = 0;
    virtual void Select(const WaitingPayout& payout) = 0;
};

template <class P>
class APayout : public IPayout {
public:
    APayout(std::string uid, IPayoutService<P>& service) : _uid(std::move(uid)), _service(service) {}
    std::string Uid() const override { return _uid; }
    void Select(IButtonSelector& buttons) const override { buttons.Select(static_cast<const P&>(*this)); }
    void Pay(OnSuccess onSuccess, OnFail onFail) override {
        _service.Spend(Self(), std::move(onSuccess), std::move(onFail));
    }
    void EndTransaction() override { _service.EndTransaction(Self()); }
    void OnShopUpdate() override { _service.OnShopUpdate(Self()); }

private:
    P& Self() { return static_cast<P&>(*this); }
    const std::string _uid;
    IPayoutService<P>& _service;
};

struct Price {
    int Amount = 0, OldAmount = 0;
    int Discount() const;  // percent
};

class CurrencyPayout final : public APayout<CurrencyPayout> {
public:
    CurrencyPayout(std::string uid, IPayoutService<CurrencyPayout>& service, money::CoinsType type, Price price)
        : APayout(std::move(uid), service), Type(type), Price(price) {}
    const money::CoinsType Type;
    const shop::Price Price;
};

class FreePayout final : public APayout<FreePayout> {
public:
    using APayout::APayout;
    bool IsAttentionRequired() const override { return true; }
};

class VideoPayout final : public APayout<VideoPayout> {
public:
    VideoPayout(std::string uid, IPayoutService<VideoPayout>& service, int requiredAmount, int amount)
        : APayout(std::move(uid), service), RequiredAmount(requiredAmount), Amount(amount) {}
    bool IsAttentionRequired() const override { return true; }
    const int RequiredAmount;  // videos
    int Amount;                // that were watched
};

// With real money.
class InAppPayout final : public APayout<InAppPayout> {
public:
    struct Texts {
        std::string Price, OldPrice;  // "$4.99"
        int Discount = 0;             // percent
    };
    InAppPayout(std::string uid, IPayoutService<InAppPayout>& service, std::string product, Texts texts)
        : APayout(std::move(uid), service), Product(std::move(product)), Shown(std::move(texts)) {}
    const std::string Product;  // a row of IAPsDataBase
    const Texts Shown;
};

class FundedBoxPayout final : public APayout<FundedBoxPayout> {  // its own window sells it
public:
    using APayout::APayout;
};

// Ends a PayoutList: nothing more can be bought, so it takes nothing and never answers.
template <class P>
class ALastPayout : public IPayout {
public:
    void Select(IButtonSelector& buttons) const override { buttons.Select(static_cast<const P&>(*this)); }
    void Pay(OnSuccess, OnFail) override {}
};
class WaitingPayout final : public ALastPayout<WaitingPayout> {  // used up until the next day
public:
    std::string Uid() const override { return "waiting"; }
};
class InactivePayout final : public ALastPayout<InactivePayout> {  // sold out
public:
    std::string Uid() const override { return "inActive"; }
};

// Several ways to pay for the same ware, one after the other: each can be used once, and the last one stays.
class PayoutList final : public IPayout {
public:
    PayoutList(std::vector<std::shared_ptr<IPayout>> payouts, std::size_t first);
    std::string Uid() const override { return Current().Uid(); }
    bool IsAttentionRequired() const override { return Current().IsAttentionRequired(); }
    void Select(IButtonSelector& buttons) const override { Current().Select(buttons); }
    void Pay(OnSuccess onSuccess, OnFail onFail) override { Current().Pay(std::move(onSuccess), std::move(onFail)); }
    void EndTransaction() override;
    void OnShopUpdate() override;

private:
    IPayout& Current() const { return *_payouts[_currIdx]; }
    const std::vector<std::shared_ptr<IPayout>> _payouts;
    std::size_t _currIdx;
};

}  // namespace shop
