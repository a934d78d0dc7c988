#pragma once
// What slots sell. Each kind has a service that gives it.

#include "game/items/giving/ItemsForAdd.h"
#include "game/money/coins/CoinsType.h"
#include "game/shop/rubrics/IProduct.h"

#include <memory>
#include <string>

namespace offers {
class TimeOfferState;
}

namespace shop {

template <class P>
struct IRewardService {
    virtual ~IRewardService() = default;
    virtual void GiveReward(P& product, engine::Callback<> onClosed, const std::string& payoutUid) = 0;
};

template <class P>
class AProduct : public IProduct {
public:
    explicit AProduct(IRewardService<P>& service) : _service(service) {}
    void GiveReward(engine::Callback<> onClosed, const std::string& payoutUid) override {
        _service.GiveReward(static_cast<P&>(*this), std::move(onClosed), payoutUid);
    }

private:
    IRewardService<P>& _service;
};

class CurrencyProduct final : public AProduct<CurrencyProduct> {
public:
    using AProduct::AProduct;
    EProductType Type() const override {
        return Currency == money::CoinsType::Hard ? EProductType::HardCurrency : EProductType::SoftCurrency;
    }
    ProductShowcase Show() const override;
    void SetPurchased();  // it was bought once: the first purchase's bonus is gone

    money::CoinsType Currency = money::CoinsType::Hard;
    int Amount = 0;
    int OldAmount = 0;  // what it gives from the second time on; 0: always Amount
};

class ItemsPackProduct final : public AProduct<ItemsPackProduct> {
public:
    using AProduct::AProduct;
    EProductType Type() const override { return EProductType::ItemsPack; }
    ProductShowcase Show() const override;

    items::ItemsForAdd Items;  // a rarity below 0 is drawn for each purchase
    std::string DescriptionLocalization;
};

class LootBoxProduct final : public AProduct<LootBoxProduct> {
public:
    using AProduct::AProduct;
    EProductType Type() const override { return EProductType::LootBox; }
    ProductShowcase Show() const override;

    std::string LootBoxUid;  // "Tin"
    int Count = 1;
    items::ItemsForAdd Items;  // prizes that may lie in the box
    std::string DescriptionLocalization;
};

class FundedBoxContainer;
class FundedBoxProduct final : public AProduct<FundedBoxProduct> {  // its own window gives it
public:
    FundedBoxProduct(IRewardService<FundedBoxProduct>& service, FundedBoxContainer& container)
        : AProduct(service), _container(container) {}
    EProductType Type() const override { return EProductType::FundedBox; }
    ProductShowcase Show() const override;

private:
    FundedBoxContainer& _container;
};

class IdolProduct final : public AProduct<IdolProduct> {
public:
    using AProduct::AProduct;
    EProductType Type() const override { return EProductType::Idol; }
    ProductShowcase Show() const override;
    items::ItemsForAdd Idols;
};

// What a time offer sells. Its card tells how much time and how many purchases are left, and in words what he gets
// where that is no thing.
class TimeOfferProduct final : public AProduct<TimeOfferProduct> {
public:
    TimeOfferProduct(IRewardService<TimeOfferProduct>& service, std::shared_ptr<offers::TimeOfferState> state);
    EProductType Type() const override { return EProductType::TimeOffer; }
    ProductShowcase Show() const override;

    const std::shared_ptr<offers::TimeOfferState> State;
    items::ItemsForAdd Items;
    bool AreIdols = false;
};

}  // namespace shop
