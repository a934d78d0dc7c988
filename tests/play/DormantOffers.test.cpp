// Offers that nothing in the game opens, opened by hand: build/play/dormant-*.png.

#include "engine/gui/Text.h"
#include "engine/storage/Files.h"
#include "game/framework/time/TimeProviders.h"
#include "game/offers/dormant/NewYear.h"
#include "game/offers/dormant/OldTimeOffers.h"
#include "game/offers/dormant/SpecialOffer.h"
#include "game/offers/dormant/ThingsOffer.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/OwnTables.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace offers;

namespace {

std::string With(const std::string& table, const std::string& rows) {
    std::string text = *engine::ReadFile(engine::ContentOfProgram() + "/tables/" + table + ".json");
    return text.insert(text.find('[') + 1, rows);
}

struct Tables : engine::OwnTables {
    Tables()
        : OwnTables(
              {{"IAPsDataBase", With("IAPsDataBase", R"(
    { "Uid": "special_offer", "Header": "Key.Name", "Icon": "Keys22", "Cost": 0.99, "Rewards": [{ "Product": "Dublon", "Amount": 70 }, { "Product": "Gear", "Amount": 3 }] },
    { "Uid": "special_offer_2", "Header": "Key.Name", "Icon": "Keys55", "Cost": 1.99, "Rewards": [{ "Product": "Dublon", "Amount": 150 }] },
    { "Uid": "Resources_offer_lack", "Header": "Canned.Name", "Icon": "Canned", "Cost": 0.99, "Rewards": [{ "Product": "Canned", "Amount": 9 }, { "Product": "Pie", "Amount": 2 }, { "Product": "HerbTea", "Amount": 4 }] },)")},
               {"Items", With("Items", R"({ "Uid": "NewYearBall", "StackSize": 99 }, { "Uid": "ChristmasHook" },)")},
               {"ThingsOfferData", R"({"_data": [{ "Recipe": "Engine", "List": [
                          { "PurchaseUid": "Keys_small", "NeedThings": ["Gear", "Steel"] }, { "PurchaseUid": "TinPack", "NeedThings": ["Gear"] }] }]})"}}) {
    }
};

struct DormantOffers : testing::Test {
    DormantOffers() { game.WaitForRaft(); }
    template <class Manager, class Value>
    void Open(Value value) {
        game.Get<ui::WindowsController>().Window<Manager, Value>().Fire(std::move(value));
        game.Seconds(0.6);
    }
    template <class Manager>
    void Open() {
        game.Get<ui::WindowsController>().Window<Manager>().Fire();
        game.Seconds(0.6);
    }
    void Tap(const std::string& path) { game.Tap(path, 0.6); }
    template <class... A>
    engine::Callback<A...> Count() {
        return {&game, [this](A...) { ++called; }};
    }
    const Tables tables;
    AfterStory game{{.Scene = "Game", .Content = tables}};
    int called = 0;
};

items::Ingredient Lack(const char* item) { return {.Thing = std::string(item), .Amount = 1}; }

}  // namespace

TEST_F(DormantOffers, AProductThatIsOneThingIsSoldAtEachFifthRequest) {
    auto& starter = game.Get<OneItemOfferStarter>();
    int shown = 0;
    for (int i = 0; i < 6; ++i) shown += starter.IfNotEnoughItemsThenBuyOneItemOffer({Lack("Key")}, Count<>());
    EXPECT_EQ(2, shown);
    EXPECT_FALSE(starter.IfNotEnoughItemsThenBuyOneItemOffer({Lack("Key"), Lack("Gear")}, {}));
    game.Seconds(0.6);
    game.Screenshot("dormant-one");
    Tap("OneItemOfferWindow/Main/Ways/Buy");
    game.Seconds(1);
    EXPECT_EQ(1, called);
    EXPECT_FALSE(game.IsOpen("OneItemOfferWindow"));
}

TEST_F(DormantOffers, SeveralThingsAreShownAndTheOpenerSellsThem) {
    Open<ManyItemsOfferManager>(
        ManyItemsOfferValue{.OnBuy = Count<const items::ItemsForAdd&>(), .Iap = "Resources_offer_lack"});
    game.Screenshot("dormant-many");
    Tap("OfferManyThingsWindow/Main/Ways/Buy");
    EXPECT_EQ(1, called);
    Open<FoodOfferWindowManager>();
    game.Screenshot("dormant-food");
    Tap("FoodOfferWindow/Main/Ways/Buy");
    game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen("FoodOfferWindow"));
    EXPECT_EQ("Keys_small", game.Get<IapForNeeds>().GetIap({Lack("Gear"), Lack("Key")}));
    EXPECT_EQ("", game.Get<IapForNeeds>().GetIap({Lack("Gear")}));
    Open<GotoShopManager>();
    game.Screenshot("dormant-shop");
    Tap("GotoShop/Main/Ways/Shop");
    EXPECT_TRUE(game.IsOpen("Bank"));
}

TEST_F(DormantOffers, WhatARecipeLacksIsLaidOutByItsKind) {
    const auto& offers = game.Get<ThingsOfferData>();
    EXPECT_EQ("Keys_small", offers.FindRightUid("Engine", {Lack("Steel"), Lack("Gear")}));
    EXPECT_EQ("TinPack", offers.FindRightUid("Engine", {Lack("Gear")}));
    EXPECT_EQ("Keys_small", offers.FindRightUid("Engine", {Lack("Rope")}));
    EXPECT_EQ("", offers.FindRightUid("Rope", {Lack("Rope")}));
    const auto show = [&](const char* product) {
        Open<ThingsOfferWindowManager>(ThingsOfferWindowValue{
            .PurchaseUId = product, .OnBuy = Count<const std::string&>(), .OnClose = Count<const std::string&>()});
    };
    show("Resources_offer_lack");
    game.Screenshot("dormant-things");
    EXPECT_TRUE(game.IsOpen("ThingsOfferWindow/Main/Purchase/D"));
    EXPECT_FALSE(game.IsOpen("ThingsOfferWindow/Main/Purchase/C"));
    Tap("ThingsOfferWindow/Main/Ways/No");
    EXPECT_EQ(1, called);
    show("nobody sells it");
    EXPECT_EQ(2, called);
    EXPECT_FALSE(game.IsOpen("ThingsOfferWindow"));
}

TEST_F(DormantOffers, ASpecialOfferComesOnceADayAndTheSecondFollowsTheFirst) {
    game.Restart();  // not at the first launch
    game.Get<SpecialOfferStarter>().Run();
    game.Seconds(3.2);
    game.Screenshot("dormant-special");
    Tap("SpecialOfferWindow/Main/First/Ways/No");
    game.Get<SpecialOfferStarter>().Run();
    game.Seconds(3.2);
    EXPECT_FALSE(game.IsOpen("SpecialOfferWindow")) << "the same day";
    game.MoveDate(24 * 60 * 60);
    game.Tap("UIControll/Backpack", 0.6);
    game.Get<SpecialOfferStarter>().Run();
    game.Seconds(3.2);
    EXPECT_FALSE(game.IsOpen("SpecialOfferWindow")) << "he is busy";
    game.PressBack(), game.Seconds(0.6);
    Tap("SpecialOfferWindow/Main/First/Ways/Buy");
    for (int i = 0; i < 4 && !game.IsOpen("SpecialOfferWindow"); ++i) game.PressBack(), game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("SpecialOfferWindow/Main/Second"));
    EXPECT_FALSE(game.IsOpen("SpecialOfferWindow/Main/First"));
}

TEST_F(DormantOffers, TheFairSellsEachThingOnce) {
    game.Give("NewYearBall", 70);
    Open<NewYearWindowManager>();
    game.Screenshot("dormant-new-year");
    Tap("NewYearWindow/Main/Hook/Info");
    game.Screenshot("dormant-new-year-info");
    EXPECT_TRUE(game.IsOpen("NewYearInfoWindow/Main/Hook"));
    game.PressBack(), game.Seconds(0.6);
    Tap("NewYearWindow/Main/Skin/Buy");
    Tap("NewYearWindow/Main/Hook/Buy");
    EXPECT_EQ(10, game.Has("NewYearBall"));
    EXPECT_EQ(1, game.Has("ChristmasHook"));
    game.Restart();
    game.Get<NewYearSkinInitializer>();
    EXPECT_TRUE(*NewYearSkinInitializer::NewYearSkin);
    Open<NewYearWindowManager>();
    EXPECT_FALSE(game.IsOpen("NewYearWindow/Main/Skin/Buy"));
    EXPECT_TRUE(game.IsOpen("NewYearWindow/Main/Hook/Done"));
    Open<NewYearItemPurchaseManager>(NewYearItemPurchaseValue{
        .Costs = {"$1", "$2"}, .Items = {Lack("NewYearBall"), Lack("NewYearBall")}, .OnButtons = Count<int>()});
    game.Screenshot("dormant-balls");
    Tap("NewYearItemPurchase/Main/B/Buy");
    EXPECT_EQ(1, called);
}

TEST_F(DormantOffers, OneButtonToldHowLongAnOfferLasts) {
    const std::int64_t now = game.Get<framework::BaseTimeProvider>().GetTicks();
    const TimeOffer offer{.Duration = 90, .ActivateTime = now, .Icon = "Canister"};
    auto& panel = game.Get<TimeOfferIconPanel>();
    panel.Attach(game.At("Interface").GetTransform());
    panel.Set(offer, game.Get<TimeOfferHelper>().GetRemainingTime(offer));
    game.Frames(2);
    game.Screenshot("dormant-old-button");
    EXPECT_EQ("01:30:00", game.At("TimeOfferIconPanel/Button/Time").Get<engine::Text>()->GetText());
}
