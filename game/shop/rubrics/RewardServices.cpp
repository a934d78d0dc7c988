// Who gives what a slot sells. All of it is the player's when GiveReward returns; the popup only tells him.

#include "engine/container/Service.h"
#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/items/artefacts/ArtefactRaiseData.h"
#include "game/items/giving/AddItemData.h"
#include "game/items/giving/GivingSignals.h"
#include "game/money/coins/CoinsValue.h"
#include "game/offers/idols/CollectIdols.h"
#include "game/offers/timeoffers/TimeOfferPurchaseService.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/shop/bank/BankDoor.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/Products.h"

namespace shop {
namespace {

// Purchases for money or dublons are celebrated.
bool NeedShowcase(const std::string& payoutUid) { return payoutUid.ends_with(".Real") || payoutUid.ends_with(".Hard"); }

// He sees them in his hands, for which the shop closes. Afterwards it is open again where he left it.
struct IdolsFromShop {
    using FromContainer = void;
    offers::CollectIdols& _collectIdols;
    BankDoor& _bank;

    void Give(const items::ItemsForAdd& idols, engine::Callback<> onClosed) {
        const engine::Callback<> back(&_bank, [&bank = _bank, onClosed = std::move(onClosed)] {
            onClosed();
            bank.Open("");
        });
        _collectIdols.Fire(offers::CollectIdolsValue::Of(idols, back));
    }
};

}  // namespace

class CurrencyRewardService final : public engine::Implements<IRewardService<CurrencyProduct>> {
public:
    CurrencyRewardService(money::CoinsAdd& coinsAdd, AdvancedShopManager& shop,
                          framework::LocalizationManager& localization)
        : _coinsAdd(coinsAdd), _shop(shop), _localization(localization) {}
    void GiveReward(CurrencyProduct& product, engine::Callback<> onClosed, const std::string& payoutUid) override {
        const int amount = product.Amount;
        _coinsAdd.Fire({.Type = product.Currency, .Quantity = amount, .Placement = "shop." + payoutUid});
        const bool isHard = product.Currency == money::CoinsType::Hard;
        if (isHard) product.SetPurchased();
        const std::string item = isHard ? "Dublon" : "SoftCoin";
        _shop.ShowSimpleRewardPurchasePopup(engine::Format("{0}: {1}", _localization.Get(item, "Name"), amount),
                                            product.Icon, item, NeedShowcase(payoutUid), std::move(onClosed));
    }

private:
    money::CoinsAdd& _coinsAdd;
    AdvancedShopManager& _shop;
    framework::LocalizationManager& _localization;
};

class ItemsPackRewardService final : public engine::Implements<IRewardService<ItemsPackProduct>> {
public:
    ItemsPackRewardService(app::AddItemGroup& addItemGroup, AdvancedShopManager& shop,
                           framework::LocalizationManager& localization, items::ArtefactRaiseData& rarities,
                           engine::Random& random)
        : _addItemGroup(addItemGroup), _shop(shop), _localization(localization), _rarities(rarities), _random(random) {}
    void GiveReward(ItemsPackProduct& product, engine::Callback<> onClosed, const std::string& payoutUid) override {
        items::AddItemData data{.Items = product.Items,
                                .Placement = "shop." + payoutUid,
                                .IfNotEnoughPlaceThenSendToMail = true,
                                .NoMessageAboutMail = true};
        for (items::ItemForAdd& each : data.Items.Items)
            if (each.Rare < 0) each.Rare = _rarities.GetRandomRare(_random);
        _addItemGroup.Fire(data);

        std::string text = _localization.Get(product.TitleLocalization), item;
        if (product.Items.Items.size() == 1) {
            const items::ItemForAdd& only = product.Items.Items.front();
            item = only.Uid;
            if (only.Quantity > 1) text += ": " + engine::ToText(only.Quantity);
        }
        _shop.ShowSimpleRewardPurchasePopup(text, product.Icon, item, NeedShowcase(payoutUid), std::move(onClosed));
    }

private:
    app::AddItemGroup& _addItemGroup;
    AdvancedShopManager& _shop;
    framework::LocalizationManager& _localization;
    items::ArtefactRaiseData& _rarities;
    engine::Random& _random;
};

class LootBoxRewardService final : public engine::Implements<IRewardService<LootBoxProduct>> {
public:
    LootBoxRewardService(MailManager& mailManager, AdvancedShopLootBoxesBuyer& boxes, AdvancedShopManager& shop,
                         framework::LocalizationManager& localization)
        : _mailManager(mailManager), _boxes(boxes), _shop(shop), _localization(localization) {}
    void GiveReward(LootBoxProduct& product, engine::Callback<> onClosed, const std::string& payoutUid) override {
        _mailManager.PutLootbox(product.LootBoxUid, product.Count);
        // If he doesn't open the box now, he is told that it waits.
        const std::string title = _localization.Get(product.TitleLocalization);
        const engine::Callback<bool> closed(this, [=, this, icon = product.Icon](bool wasOpened) {
            if (wasOpened) return onClosed();
            _shop.ShowSimpleRewardPurchasePopup(title, icon, "", true, onClosed);
        });
        _boxes.OpenFreeLootBox(product.LootBoxUid, "shop", closed, NeedShowcase(payoutUid));
    }

private:
    MailManager& _mailManager;
    AdvancedShopLootBoxesBuyer& _boxes;
    AdvancedShopManager& _shop;
    framework::LocalizationManager& _localization;
};

class FundedBoxRewardService final : public engine::Implements<IRewardService<FundedBoxProduct>> {
public:
    void GiveReward(FundedBoxProduct&, engine::Callback<> onClosed, const std::string&) override { onClosed(); }
};

class IdolRewardService final : public engine::Implements<IRewardService<IdolProduct>> {
public:
    explicit IdolRewardService(IdolsFromShop idols) : _idols(idols) {}
    void GiveReward(IdolProduct& product, engine::Callback<> onClosed, const std::string&) override {
        _idols.Give(product.Idols, std::move(onClosed));
    }

private:
    IdolsFromShop _idols;
};

class TimeOfferRewardService final : public engine::Implements<IRewardService<TimeOfferProduct>> {
public:
    TimeOfferRewardService(offers::TimeOfferPurchaseService& offers, IdolsFromShop idols, AdvancedShopManager& shop,
                           framework::LocalizationManager& localization)
        : _offers(offers), _idols(idols), _shop(shop), _localization(localization) {}
    void GiveReward(TimeOfferProduct& product, engine::Callback<> onClosed, const std::string& payoutUid) override {
        _offers.RemoveOffer(*product.State);
        if (product.AreIdols) return _idols.Give(product.Items, std::move(onClosed));
        _shop.GiveReward(product.Items, "shop");
        _shop.ShowSimpleRewardPurchasePopup(_localization.Get(product.TitleLocalization), product.Icon,
                                            product.Items.Items.size() == 1 ? product.Items.Items.front().Uid : "",
                                            NeedShowcase(payoutUid), std::move(onClosed));
    }

private:
    offers::TimeOfferPurchaseService& _offers;
    IdolsFromShop _idols;
    AdvancedShopManager& _shop;
    framework::LocalizationManager& _localization;
};

}  // namespace shop

SERVICE(shop::CurrencyRewardService)
SERVICE(shop::ItemsPackRewardService)
SERVICE(shop::LootBoxRewardService)
SERVICE(shop::FundedBoxRewardService)
SERVICE(shop::IdolRewardService)
SERVICE(shop::TimeOfferRewardService)
