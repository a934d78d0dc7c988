// Pell's catalogue, his boxes and the mail, by touches; and no kill takes or doubles what was paid for. The pictures:
// build/play/shop-*.png.

#include "engine/gui/Text.h"
#include "game/framework/localization/Localization.h"
#include "game/offers/coins/CoinsType.h"
#include "game/offers/coins/CoinsValue.h"
#include "game/offers/coins/ICoins.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/bank/BankDoor.h"
#include "game/shop/bank/SlotView.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/rubrics/Slot.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

using Owned = std::map<std::string, int>;

struct Customer : AfterStory {
    Customer() { WaitForRaft(); }
    StandIns& Outside() { return GetOutside().GetStandIns(); }
    int Dublons() { return Get<offers::ICoins>().GetRuby(); }
    int Coins() { return Get<offers::ICoins>().Get(offers::CoinsType::Soft); }
    // All that he has, wherever it lies: also what waits in the mail, and money.
    Owned All() {
        Owned all = Everything();
        for (const auto& each : Get<shop::MailManager>().GetMessages()) all["mail " + each.Item] += each.Quantity;
        all["Dublon"] = Dublons(), all["SoftCoin"] = Coins(), all["Ferrite"] = Get<offers::ICoins>().Get("Ferrite");
        return all;
    }
    void KillAndCompare(const Owned& expected) {
        Kill(), Start();
        WaitForRaft();
        EXPECT_EQ(expected, All()) << "after the kill";
    }

    void OpenShop(const std::string& rubric) {
        Get<shop::BankDoor>().Open(rubric);
        Seconds(0.7);
        ASSERT_TRUE(IsOpen("Bank"));
    }
    shop::SlotView& Card(const std::string& product) {
        for (shop::SlotView* each : GetWorld().FindAll<shop::SlotView>())
            if (each->GetSlot() && each->GetSlot()->Product->Uid.ends_with(product)) return *each;
        throw std::out_of_range(product);
    }
    std::string Button(const std::string& product) {  // what stands on it
        std::string all;
        for (const Text* each : Card(product).Object().Child("Buy")->GetAllBelow<Text>())
            all += (all.empty() ? "" : " ") + each->GetText();
        return all;
    }
    void Buy(const std::string& product, double then = 0) {
        Finger().Tap(*Card(product).Object().Child("Buy"));
        if (then > 0) Seconds(then);
    }
};

}  // namespace

TEST(Shops, TheCatalogueHasAllItsPages) {
    Customer game;
    for (const char* rubric :
         {"Best", "Daily", "Tins", "Currency", "SoftCurrency", "Equipment", "Resources", "Experience"}) {
        game.OpenShop(rubric);
        game.Screenshots(std::string("shop-") + rubric);
    }
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.OpenShop("Resources");
    game.Screenshot("shop-russian");
    game.PressBack();
    game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen("Bank"));
}

// He is killed in the very frame in which he has paid.
TEST(Shops, WhatIsPaidForIsHisAtOnce) {
    struct Sale {
        const char *Rubric, *Product, *Paid;
        int Price;
        Owned Gives;
    };
    Customer game;
    game.Get<offers::CoinsAdd>().Fire({.Type = offers::CoinsType::Hard, .Quantity = 500});
    game.Get<offers::CoinsAdd>().Fire({.Type = offers::CoinsType::Soft, .Quantity = 100});
    for (const Sale& sale : std::vector<Sale>{{"Resources", "FuelPack", "Dublon", 4, {{"Canister", 3}}},
                                              {"Resources", "KeyPack", "SoftCoin", 40, {{"Key", 1}}},
                                              {"Resources", "FoodPack", "Dublon", 5, {{"Canned", 5}, {"Bottle", 5}}},
                                              {"Resources", "WaterFree", "Dublon", 0, {{"Bottle", 2}}},
                                              {"SoftCurrency", "Coins300", "Dublon", 26, {{"SoftCoin", 300}}},
                                              {"Tins", "TinPack", "Dublon", 15, {{"mail Tin", 1}}},
                                              {"Equipment", "FerritePack", "Dublon", 10, {{"Ferrite", 10}}}}) {
        SCOPED_TRACE(sale.Product);
        const Owned before = game.All();
        Owned expected = before;
        expected[sale.Paid] -= sale.Price;
        for (const auto& [item, count] : sale.Gives) expected[item] += count;
        game.OpenShop(sale.Rubric);
        game.Buy(sale.Product);
        for (int i = 0; i < 30 && game.All() == before; ++i) game.Frames(1);
        game.KillAndCompare(expected);
    }
    game.OpenShop("Resources");
    EXPECT_EQ("4", game.Button("KeyPack")) << "the second key costs dublons";
    game.Buy("KeyPack", 0.8);
    game.Screenshot("shop-bought");
    game.PressBack(), game.Seconds(0.6);
    game.Screenshot("shop-sold-out");
}

TEST(Shops, MoneyBringsDublonsAndTheFirstPackTwiceAsMany) {
    Customer game;
    game.OpenShop("Currency");
    for (const int dublons : {240, 120}) {  // the first pack brings twice as many
        const int before = game.Dublons();
        game.Buy("Dublons120", 3);
        EXPECT_EQ(before + dublons, game.Dublons());
        game.Screenshot("shop-dublons-bought");
        game.PressBack(), game.Seconds(0.6);
        ASSERT_TRUE(game.IsOpen("Bank"));
    }
    for (const PurchaseResult result : {PurchaseResult::Invalid, PurchaseResult::Failed, PurchaseResult::Deferred}) {
        game.Outside().Purchases = result;
        const int before = game.Dublons();
        game.Buy("Dublons50", 3);
        EXPECT_EQ(before, game.Dublons());
        game.Screenshot("shop-not-bought");
        game.PressBack(), game.Seconds(0.6);
    }
    game.Outside().Purchases = PurchaseResult::Done;
    for (int frames : {1, 30, 90}) {  // before the answer, and after it
        const int before = game.Dublons();
        if (!game.IsOpen("Bank")) game.OpenShop("Currency");
        game.Buy("Dublons50");
        game.Frames(frames);
        const int now = game.Dublons();
        EXPECT_TRUE(now == before || now == before + 50);
        game.Kill(), game.Start();
        game.WaitForRaft();
        EXPECT_TRUE(game.Dublons() == now || game.Dublons() == before + 50) << frames;
    }
}

TEST(Shops, AVideoCountsOnceAndThreeMakeATin) {
    Customer game;
    for (int seen = 0; seen < 3; ++seen) {
        game.OpenShop("Tins");
        EXPECT_EQ("Video " + std::to_string(seen) + "/3", game.Button("TinFree"));
        game.Outside().Adverts = AdvertOutcome::ClosedEarly;
        game.Buy("TinFree", 5);
        game.PressBack(), game.Seconds(0.6);
        game.OpenShop("Tins");
        EXPECT_EQ("Video " + std::to_string(seen) + "/3", game.Button("TinFree"));
        game.Outside().Adverts = AdvertOutcome::Watched;
        game.Buy("TinFree", 5);
        EXPECT_EQ(seen == 2, game.All().contains("mail Tin"));
        game.Screenshot("shop-video-" + std::to_string(seen));
        game.Kill(), game.Start();
        game.WaitForRaft();
    }
    EXPECT_EQ(1, game.All()["mail Tin"]);
    game.OpenShop("Tins");
    game.Screenshot("shop-video-waits");
}

TEST(Shops, WhoHasTooFewDublonsIsHelped) {
    Customer game;
    game.OpenShop("Equipment");
    game.Buy("BestPack", 0.6);
    game.Screenshots("shop-too-few");
    game.Tap("HintButtonView/Bare/Above/Paid", 3);  // a pack of dublons comes first
    game.Screenshot("shop-goes-on");
    const int dublons = game.Dublons();
    game.PressBack(), game.Seconds(0.6);
    EXPECT_EQ(dublons - 60, game.Dublons());
    EXPECT_EQ(1, game.All()["CoolBackpack"] + game.All()["mail CoolBackpack"]);
    game.Screenshot("shop-went-on");
}
