// Pell's catalogue, his boxes and the mail, by touches; and no kill takes or doubles what was paid for. The pictures:
// build/play/shop-*.png.

#include "engine/gui/Text.h"
#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/EMechanic.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/BackpackSignals.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/offers/timeoffers/TimeOfferState.h"
#include "game/player/levels/ExperienceManager.h"
#include "game/shop/advanced/AdvancedShopLootBoxesBuyer.h"
#include "game/shop/bank/BankDoor.h"
#include "game/shop/bank/SlotView.h"
#include "game/shop/lootboxes/FundedBoxShop.h"
#include "game/shop/lootboxes/SuperboxManagerBase.h"
#include "game/shop/mail/AdvancedShopMailPanelManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/popups/AdvancedShopPurchasePopupValue.h"
#include "game/shop/rubrics/Slot.h"
#include "game/shop/rubrics/VerticalShopTimer.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/UIStationComponent.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;

namespace menus {
class ExitFromGameManager;
}
namespace shop {
class AdvancedShopPurchasePopupManager;
}

namespace {

using Owned = std::map<std::string, int>;

struct Customer : AfterStory {
    Customer() { WaitForRaft(); }
    StandIns& Outside() { return GetOutside().GetStandIns(); }
    // All that he has, wherever it lies: also what waits in the mail, and money.
    Owned All() {
        Owned all = Everything();
        for (const auto& each : Get<shop::MailManager>().GetMessages()) all["mail " + each.Item] += each.Quantity;
        all["Dublon"] = Dublons(), all["SoftCoin"] = Coins(), all["Ferrite"] = Get<money::ICoins>().Get("Ferrite");
        return all;
    }
    void KillAndCompare(const Owned& expected) {
        Restart();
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
    std::string ChosenTab() {
        std::string all;
        for (const SceneObject* each : At("Bank/Main/Tabs").Children())
            if (each->Child("Chosen")->Active()) all += each->Child("Name")->Get<Text>()->GetText() + " ";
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
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Hard, .Quantity = 500});
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 100});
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

TEST(Shops, AFlatHandBuysOnce) {
    Customer game;
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Hard, .Quantity = 500});
    for (const double later : {0.0, 1.0}) {
        game.OpenShop("Resources");
        const int before = game.All()["Dublon"];
        const Vector2 button = Finger::PlaceOf(*game.Card("FuelPack").Object().Child("Buy"));
        for (const int finger : {0, 1}) game.Finger(finger).Down(button + Vector2{10.f * finger, 0});
        game.Frames(3);
        game.Finger(0).Up(), game.Seconds(later), game.Finger(1).Up();
        game.Seconds(2);
        EXPECT_EQ(before - 4, game.All()["Dublon"]);
        game.PressBack(), game.Seconds(0.6);
        game.PressBack(), game.Seconds(0.6);
    }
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
    EXPECT_EQ(1, std::ranges::count(game.Events(), "games.firstpurchase.test", &LocalAnalytics::Event::Name));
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
        game.Restart();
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
        game.Restart();
    }
    EXPECT_EQ(1, game.All()["mail Tin"]);
    game.OpenShop("Tins");
    game.Screenshot("shop-video-waits");
}

TEST(Shops, WhoHasTooFewDublonsIsHelped) {
    Customer game;
    game.OpenShop("Equipment");
    game.Dublons() = 13;
    game.Buy("FramePack", 0.6);
    game.Buy("BestPack", 0.6);  // it answers at once, too
    game.Screenshots("shop-too-few");
    game.Outside().Purchases = PurchaseResult::Failed;
    game.Tap("HintButtonView/Bare/Above/Paid", 3);
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup")) << "he is told";
    game.PressBack(), game.Seconds(0.6);
    game.Screenshot("shop-refused");  // with the dublons before him
    EXPECT_EQ("Dublons ", game.ChosenTab());
    game.Outside().Purchases = PurchaseResult::Done;
    game.OpenShop("Equipment");
    game.Buy("BestPack", 0.6);
    game.Tap("HintButtonView/Bare/Above/Paid", 3);  // a pack of dublons comes first
    game.Screenshot("shop-goes-on");
    const int dublons = game.Dublons();
    game.PressBack(), game.Seconds(0.6);
    EXPECT_EQ(dublons - 60, game.Dublons());
    EXPECT_EQ(1, game.All()["CoolBackpack"] + game.All()["mail CoolBackpack"]);
    game.Screenshot("shop-went-on");
}

// He isn't offered a second backpack for the one that he has just bought.
TEST(Shops, WhatFindsNoRoomWaitsInTheMail) {
    Customer game;
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 40});
    const char* toMail = "AdvancedShopPurchasePopup/Main/Showcase/Buttons/Mail";
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Hard, .Quantity = 5});
    game.Get<shop::MailManager>().PutMessage({.Item = "Bottle", .Quantity = 1});
    game.OpenShop("Resources");
    for (const char* product : {"WaterFree", "FoodPack"}) {
        game.Buy(product, 3);
        EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup"));
        EXPECT_FALSE(game.IsOpen(toMail)) << "there was room for " << product;
        game.PressBack(), game.Seconds(0.7);
    }
    game.FillBackpack();
    game.OpenShop("Equipment");
    game.Buy("FramePack", 3);
    EXPECT_TRUE(game.IsOpen(toMail));
    game.PressBack(), game.Seconds(0.7);
    game.OpenShop("Resources");
    game.Buy("KeyPack", 3);
    game.Tap(toMail, 0.7);
    game.Screenshot("shop-no-room");
    EXPECT_TRUE(game.IsOpen("Interface/Mail"));
    EXPECT_EQ(1, game.All()["mail BigBackpack"]);
    EXPECT_EQ(1, game.All()["mail Key"]);
    game.PressBack(), game.Seconds(0.7);
    EXPECT_TRUE(game.IsOpen("Bank/Main/Close"));
    game.PressBack(), game.Seconds(0.7);
    EXPECT_EQ(1, game.Get<ui::WindowsController>().OpenWindows());
}

TEST(Shops, OffersWhatIsLargerThanWhatHeWears) {
    Customer game;
    const auto isSold = [&](const std::string& product) {
        return std::ranges::any_of(game.GetWorld().FindAll<shop::SlotView>(), [&](const shop::SlotView* each) {
            return each->Object().ActiveInScene() && each->GetSlot() && each->GetSlot()->Product->Uid == product;
        });
    };
    game.Give("BigBackpack");
    game.OpenShop("Equipment");
    EXPECT_FALSE(isSold("FramePack"));
    EXPECT_TRUE(isSold("BestPack"));
    game.PressBack(), game.Seconds(0.7);
    game.Get<items::PlayerBackpacksManager>().WornBackpack().Reset();
    game.Get<app::PlayerBackpackActivate>().Fire(false, "BigBackpack");
    game.OpenShop("Equipment");
    EXPECT_TRUE(isSold("FramePack"));
    EXPECT_EQ("", game.Complaints());
}

TEST(Shops, ALargerPackNeedsNoRoom) {
    Customer game;
    auto& things = game.Get<items::PlayerBackpacksManager>();
    int next = 0;
    for (items::Cell& cell : things.GetLargeBackpack().Cells())
        if (!cell.IsBlocked()) cell.Put(game.Get<items::Items>().List[next++], 1);
    game.Get<shop::MailManager>().PutMessage({.Item = "CoolBackpack", .Quantity = 1});
    game.Tap("StatusBar/Mail", 0.7);
    game.Tap("Interface/Mail/Main/List/Content/MailRow/Take", 0.7);
    EXPECT_TRUE(things.WornBackpack().Contains(items::ThingType("CoolBackpack")));
    EXPECT_EQ(0, game.Get<shop::MailManager>().CountMessages());
}

TEST(Shops, AllWaysLeadThere) {
    Customer game;
    game.Get<app::BlockMechanicsService>().Block(app::EMechanic::Shop);
    game.Tap("StatusBar/Purse", 0.6);
    game.Screenshot("shop-shut");
    EXPECT_FALSE(game.IsOpen("Bank")) << "the caravans haven't found him yet";
    game.Get<app::BlockMechanicsService>().Unblock(app::EMechanic::Shop);
    game.Seconds(3);
    game.Tap("StatusBar/Purse", 0.6);
    EXPECT_TRUE(game.IsOpen("Bank"));
    game.Tap("RightPanel/Craft", 0.8);
    EXPECT_FALSE(game.IsOpen("Bank"));
    game.Tap("RightPanel/Shop", 0.8);
    EXPECT_TRUE(game.IsOpen("Bank"));
    game.Tap("Bank/Main/Close", 0.8);
    EXPECT_FALSE(game.IsOpen("Bank"));
    game.Tap("UIControll/Settings", 0.6);
    game.Tap("Dashboard/Main/Buttons/Shop", 0.8);
    EXPECT_TRUE(game.IsOpen("Bank"));
    game.PressBack(), game.Seconds(0.8);
    EXPECT_FALSE(game.IsOpen("RightPanel/Shop"));
}

TEST(Shops, TabsLeadToTheirSectionsAndFollowTheFinger) {
    Customer game;
    game.OpenShop("Best");
    EXPECT_EQ("Offers ", game.ChosenTab());
    game.Finger().Tap(*game.At("Bank/Main/Tabs").Children()[5]);
    game.Seconds(0.6);
    EXPECT_EQ("Supplies ", game.ChosenTab());
    game.Finger().Down({600, 150});
    for (int i = 0; i < 12; ++i) game.Finger().MoveBy({0, 40}), game.Frames(1);
    game.Finger().Up();
    game.Seconds(1.5);
    game.Screenshot("shop-scrolled");
    EXPECT_NE("Supplies ", game.ChosenTab());
    auto& touches = game.GetWorld().Get<Touches>();
    touches.Hover(Vector2{600, 300});
    for (const auto& [lines, tab] : {std::pair{-99, "Experience "}, {99, "Offers "}}) {
        touches.Scroll({0, static_cast<float>(lines)});
        game.Seconds(1.5);
        EXPECT_EQ(tab, game.ChosenTab());
    }
}

TEST(Shops, SellNothingThatIsOfNoUseToHim) {
    Customer game;
    const auto sells = [&](const std::string& product) {
        return std::ranges::any_of(game.GetWorld().FindAll<shop::SlotView>(), [&](const shop::SlotView* each) {
            return each->GetSlot() && each->GetSlot()->Product->Uid.ends_with(product);
        });
    };
    game.OpenShop("Equipment");
    EXPECT_TRUE(sells("BestPack") && sells("Exp500"));
    game.FillBackpack();
    game.Get<player::ExperienceManager>().SetPlayerLevel(1000);
    for (const bool isLater : {false, true}) {
        if (isLater) game.Restart(), game.OpenShop("Equipment");
        game.Seconds(3);
        EXPECT_FALSE(sells("BestPack") || sells("FramePack")) << isLater;
        EXPECT_FALSE(sells("Exp100") || sells("Exp500")) << isLater;
        EXPECT_TRUE(sells("FerritePack") && sells("CardPack")) << isLater;
        game.Screenshot("shop-has-all");
    }
}

TEST(Shops, WithoutInternetNothingIsPaid) {
    Customer game;
    game.OpenShop("Currency");
    game.Outside().Reachable = false;
    const Owned before = game.All();
    game.Buy("Dublons50", 1);
    game.Screenshot("shop-no-internet");
    EXPECT_EQ(before, game.All());
    game.PressBack(), game.Seconds(0.7);
    game.Outside().Reachable = true;
    game.Seconds(1);
    game.Buy("Dublons50", 3);
    EXPECT_EQ(before.at("Dublon") + 50, game.Dublons()) << "the button still works";
}

TEST(Shops, ADayBeginsWhileTheShopIsOpen) {
    Customer game;
    game.OpenShop("Resources");
    game.Buy("WaterFree", 3);
    game.PressBack(), game.Seconds(0.6);
    game.Buy("WaterFree", 1);
    EXPECT_TRUE(game.IsOpen("Bank/Main/Close")) << "nothing more today";
    EXPECT_NE("Free", game.Button("WaterFree"));
    const double left = static_cast<double>(game.Get<shop::RotaryShopUpdateTimer>().GetTicksToUpdate()) / 1e7;
    game.OpenShop("Daily");
    const auto goods = [&] {
        std::string all;
        for (shop::SlotView* each : game.GetWorld().FindAll<shop::SlotView>())
            if (each->GetSlot()->RubricUid == "Daily") all += each->GetSlot()->Product->Uid + " ";
        return all;
    };
    const std::string today = goods();
    game.MoveDate(left - 1);
    game.Seconds(4);
    game.Screenshot("shop-tomorrow");
    EXPECT_NE(today, goods());
    EXPECT_FALSE(goods().empty());
    game.OpenShop("Resources");
    EXPECT_EQ("Free", game.Button("WaterFree"));

    game.Buy("WaterFree", 3);
    game.PressBack(), game.Seconds(0.6);
    game.Get<ui::WindowsController>().Window<shop::AdvancedShopMailPanelManager>().Fire();
    game.Seconds(0.6);
    game.MoveDate(24 * 3600);
    game.Seconds(4);
    game.PressBack(), game.Seconds(0.6);
    EXPECT_TRUE(game.IsOpen("Bank/Main/Close"));
    EXPECT_EQ("Free", game.Button("WaterFree")) << "it began behind the mail";
}

TEST(Shops, AnOfferThatEndsStandsAmongTheOthers) {
    Customer game;
    game.OpenShop("Best");
    auto& offers = game.Get<offers::TimeOfferSet>();
    const auto offer = std::make_shared<offers::TimeOfferState>(
        offers::TimeOfferSettings{.Uid = "Tins", .ShowTime = 5400, .Limit = 2, .UidShop = "Tin.5", .Image = "Tins5"});
    offers.AddOffer(offer);
    game.Seconds(0.5);
    game.Screenshots("shop-offer");
    game.Buy("Tin.5", 3);
    game.Screenshot("shop-offer-bought");
    EXPECT_EQ(5, game.All()["mail Tin"]);
    game.PressBack(), game.Seconds(0.6);
    offers.RemoveOffer(*offer);
    game.Frames(2);
    EXPECT_THROW(game.Card("Tin.5"), std::out_of_range);
}

TEST(Shops, AnOfferWithoutThingsTellsWhatHePaysFor) {
    Customer game;
    game.OpenShop("Best");
    game.Get<offers::TimeOfferSet>().AddOffer(std::make_shared<offers::TimeOfferState>(
        offers::TimeOfferSettings{.Uid = "Sky",
                                  .ShowTime = 5400,
                                  .Limit = 1,
                                  .UidShop = "ProVersion",
                                  .DescriptionLocalizationKey = "TimeOffer.ProVersionOffer.About"}));
    game.Seconds(0.5);
    game.Screenshots("shop-offer-words");
    const SceneObject* words = game.Card("ProVersion").Object().Child("Words");
    EXPECT_TRUE(words->ActiveInScene());
    EXPECT_NE(std::string::npos, words->Get<Text>()->GetText().find("50"));
}

// For the idols in his hands all windows close.
TEST(Shops, WhoHasBoughtIdolsIsInTheShopAgain) {
    Customer game;
    game.OpenShop("Best");
    game.Get<offers::TimeOfferSet>().AddOffer(std::make_shared<offers::TimeOfferState>(
        offers::TimeOfferSettings{.Uid = "OldFriends", .ShowTime = 5400, .Limit = 1, .UidShop = "OldFriends_product"}));
    game.Seconds(0.5);
    game.Buy("OldFriends_product", 3);
    EXPECT_FALSE(game.IsOpen("Bank"));
    for (int idol = 0; idol < 6; ++idol) {
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("IdolOpenWindow/Ok"); })) << idol;
        game.Seconds(2.2);
        game.Tap("IdolOpenWindow/Ok");
        if (game.IsOpen("AdvancedShopPurchasePopup")) game.PressBack();  // there was no room
    }
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("Bank/Main/Close"); }));
    game.Seconds(0.7);
    game.Screenshot("shop-after-idols");
}

// --- Boxes ---

TEST(Shops, ThanksCanBeClosedAfterAQuestionLayOverThem) {
    Customer game;
    game.WaitForRaft();
    auto& windows = game.Get<ui::WindowsController>();
    windows.Window<shop::AdvancedShopPurchasePopupManager, shop::AdvancedShopPurchasePopupValue>().Fire(
        {.Description = "300", .NeedShowcase = true});
    game.Seconds(2);
    windows.Window<menus::ExitFromGameManager>().Fire();
    game.Seconds(1);
    game.Finger().Tap(game.At("ExitFromGame/Main/Buttons/Stay"));
    game.Seconds(1);
    game.Finger().Tap(game.At("AdvancedShopPurchasePopup/Main/Showcase/Buttons/Ok"));
    game.Seconds(1);
    EXPECT_EQ(1, windows.OpenWindows());
}

TEST(Shops, TheStripStopsAtHisPrizeAndAKillLosesNothing) {
    Customer game;
    const auto open = [&] {
        game.Get<ui::WindowsController>().Window<shop::SuperboxManagerBase, shop::SuperboxWindowValue>().Fire({});
        game.Seconds(0.7);
    };
    open();
    game.Screenshots("shop-box");
    Owned paid = game.All();
    paid["Dublon"] -= 5;
    ++paid["mail SuperBox"];
    game.Tap("SuperboxWindow/Main/Buttons/Dublon", 1);
    ASSERT_TRUE(game.IsOpen("SuperBoxWindowReceivePrize"));
    game.Screenshots("shop-strip");
    game.KillAndCompare(paid);  // while it turns

    // He finds the box in his mail, and opens it there.
    game.Tap("StatusBar/Mail", 0.7);
    game.Screenshots("shop-mail");
    game.Tap("Interface/Mail/Main/List/Content/MailRow/Take", 0.7);
    game.Screenshot("shop-box-free");
    game.Tap("SuperboxWindow/Main/Buttons/Free", 1);
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Stop", 0.2);
    const Owned won = game.All();
    EXPECT_FALSE(won.contains("mail SuperBox"));
    game.KillAndCompare(won);  // before it stands still

    open();
    game.Tap("SuperboxWindow/Main/Buttons/Dublon", 1);
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Stop", 6);
    game.Screenshots("shop-strip-end");
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Again", 1);
    game.PressBack();
    EXPECT_TRUE(game.IsOpen("SuperBoxWindowReceivePrize")) << "it turns";
    game.Tap("SuperBoxWindowReceivePrize/Buttons/Stop", 6);
    game.PressBack(), game.Seconds(1);  // as "take" does
    EXPECT_FALSE(game.IsOpen("SuperBoxWindowReceivePrize"));
    EXPECT_FALSE(game.All().contains("mail SuperBox")) << "each was opened";
}

TEST(Shops, ATinIsOpenedOnce) {
    Customer game;
    game.Get<shop::MailManager>().PutLootbox("Tin", 3);
    for (int tins = 2; tins >= 0; --tins) {
        game.Get<shop::AdvancedShopLootBoxesBuyer>().BuyLootBox("Tin", "test");
        game.Seconds(0.7);
        game.Tap("LootboxWindow/Main/Open", 0.1);
        game.Tap("LootboxWindow/Main/Open", 1);  // it is being opened
        game.Screenshots("shop-tin");
        const Owned won = game.All();
        EXPECT_EQ(tins, won.contains("mail Tin") ? won.at("mail Tin") : 0);
        game.KillAndCompare(won);
    }
    game.Get<shop::AdvancedShopLootBoxesBuyer>().BuyLootBox("Tin", "test");
    game.Seconds(0.7);
    game.Screenshot("shop-tin-none");
    game.Tap("LootboxWindow/Main/Buy", 0.7);
    game.Screenshot("shop-tins");
    game.Tap("LootboxBuyWindow/Main/Packs/B/Buy", 3);
    EXPECT_EQ(5, game.All()["mail Tin"]);
}

TEST(Shops, TheBarrelKeepsItsPrizesUntilItIsFullAgain) {
    Customer game;
    game.FillBackpack();
    const auto open = [&] {
        game.Get<stations::StationManager>().OpenUid(game.Place("LotteryBox", {1.2f, 0, -1}).Uid);
        game.Seconds(0.7);
    };
    open();
    game.Screenshots("shop-barrel");
    game.Tap("LotteryBoxWindow/Main/Free", 0.1);
    game.KillAndCompare(game.All());
    open();
    game.Screenshot("shop-barrel-rests");
    EXPECT_FALSE(game.IsOpen("LotteryBoxWindow/Main/Free")) << "the next one costs a video";
    const auto* another = game.Get<stations::StationManager>().InitializeStationInBuilding("another", "LotteryBox");
    EXPECT_EQ(1, another->Entry("Picks")->Value) << "a new barrel is no fuller";
    game.Tap("LotteryBoxWindow/Main/Video", 6);
    game.Screenshot("shop-barrel-prize");
    game.Tap("InfoPanelPrize/Main/Close", 0.7);
    EXPECT_FALSE(game.IsOpen("LotteryBoxWindow")) << "he has had enough";
    EXPECT_TRUE(game.IsOpen("AdvancedShopPurchasePopup/Main")) << "and is told that the prize waits in the mail";
    game.PressBack(), game.Seconds(0.7);
    game.MoveDate(4 * 3600 + 60);
    open();
    EXPECT_TRUE(game.IsOpen("LotteryBoxWindow/Main/Free"));
}

TEST(Shops, TheChestIsSoldOnce) {
    Customer game;
    game.Get<player::ExperienceManager>().SetPlayerLevel(3);
    game.OpenShop("Best");
    EXPECT_EQ(3u, game.Card("FundedBox1").GetSlot()->Product->Show().Items.size());
    EXPECT_TRUE(game.Card("FundedBox1").Object().Child("Things/C")->Active()) << "it grows with him";
    game.Buy("FundedBox1", 0.7);
    game.Screenshots("shop-chest");
    const int dublons = game.Dublons();
    game.Tap("FundedBox/Main/Buy", 3);
    game.Screenshot("shop-chest-bought");
    EXPECT_EQ(dublons + 60, game.Dublons());
    game.KillAndCompare(game.All());
    game.OpenShop("Best");
    game.Screenshot("shop-best-after");
    EXPECT_THROW(game.Card("FundedBox1"), std::out_of_range);
}

TEST(Shops, AllItsWindowsFitRussian) {
    Customer game;
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Get<shop::MailManager>().PutLootbox("Tin", 1);
    auto& windows = game.Get<ui::WindowsController>();
    const auto show = [&](const char* name) {
        game.Seconds(0.7);
        game.Screenshot(std::string("shop-russian-") + name);
        windows.CloseAllWindows();
        game.Seconds(0.7);
    };
    for (const char* rubric : {"Best", "Tins", "Currency"}) {
        game.OpenShop(rubric);
        show(rubric);
    }
    windows.Window<shop::SuperboxManagerBase, shop::SuperboxWindowValue>().Fire({});
    show("box");
    game.Get<shop::AdvancedShopLootBoxesBuyer>().BuyLootBox("Tin", "test");
    show("tin");
    game.Get<shop::FundedBoxShop>().BuyFundedBox({});
    show("chest");
    game.Get<stations::StationManager>().OpenUid(game.Place("LotteryBox", {1.2f, 0, -1}).Uid);
    show("barrel");
    game.Tap("StatusBar/Mail", 0);
    show("mail");
    game.Tap("UIControll/Crafting", 0);
    show("craft");
}

TEST(Shops, PellSuggestsWhatHelpsWithTheRecipes) {
    Customer game;
    game.Tap("UIControll/Crafting", 1);
    EXPECT_TRUE(game.IsOpen("AdvancedShopCraftPanel/Place/Suggestion"));
    game.Screenshots("shop-craft");
}

// --- Whoever taps without looking ---

namespace {

struct Hasty : Customer {
    explicit Hasty(unsigned seed) : _chance(seed) {
        Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Hard, .Quantity = 300});
        Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 300});
        Get<shop::MailManager>().PutLootbox("Tin", 2);
        Get<shop::MailManager>().PutLootbox("SuperBox", 2);
        Seconds(1);
    }
    int Any(std::size_t count) { return static_cast<int>(_chance() % count); }
    std::string Did;

    void Step() {
        const int what = Any(30);
        if (what < 3) return OpenAny();
        if (what == 3) return Did += "back; ", PressBack();
        if (what == 4) {
            using enum AdvertOutcome;
            Outside().Adverts = std::array{Watched, Watched, ClosedEarly, Failed}[Any(4)];
            Outside().Purchases =
                std::array{PurchaseResult::Done, PurchaseResult::Failed, PurchaseResult::Fake}[Any(3)];
            Outside().Reachable = Any(4);
            return;
        }
        std::vector<const SceneObject*> buttons;
        for (const auto* each : GetWorld().FindAll<ui::UISimpleButton>())
            for (const char* window : {"/Bank/", "/Lootbox", "/Super", "/LotteryBox", "/InfoPanelPrize/", "/FundedBox/",
                                       "/Mail/", "/AdvancedShop", "/HintButton", "/AlertAttention"})
                if (each->Object().ActiveInScene() && each->Object().Path().find(window) != std::string::npos)
                    buttons.push_back(&each->Object());
        if (buttons.empty()) return OpenAny();
        const SceneObject& button = *buttons[Any(buttons.size())];
        Did += button.Path().substr(17) + "; ";
        const Vector2 place = Finger::PlaceOf(button);
        Customer::Finger().Tap(place);
        if (!Any(3)) Frames(Any(3)), Customer::Finger(1).Tap(place);
    }

private:
    void OpenAny() {
        auto& windows = Get<ui::WindowsController>();
        const int window = Any(6);
        Did += "open " + std::to_string(window) + "; ";
        if (window < 2)
            Get<shop::BankDoor>().Open(std::array{"Best", "Daily", "Tins", "Currency", "Resources"}[Any(5)]);
        else if (window == 2)
            windows.Window<shop::SuperboxManagerBase, shop::SuperboxWindowValue>().Fire({});
        else if (window == 3)
            Get<shop::AdvancedShopLootBoxesBuyer>().BuyLootBox("Tin", "test");
        else if (window == 4)
            windows.Window<shop::AdvancedShopMailPanelManager>().Fire();
        else
            Get<stations::StationManager>().Open("LotteryBox", "");
    }
    std::mt19937 _chance;
};

}  // namespace

TEST(Shops, AKillChangesNothingWhateverHeTapped) {
    for (const unsigned seed : {1u, 2u}) {
        Hasty game(seed);
        game.Place("LotteryBox", {1.2f, 0, -1});
        for (int step = 0; step < 150; ++step) {
            game.Step();
            game.Frames(1 + game.Any(60));
            if (game.Any(25)) continue;
            game.Seconds(2);  // nothing is on its way to the store any more
            const Owned all = game.All();
            game.KillAndCompare(all);
            ASSERT_FALSE(testing::Test::HasFailure()) << seed << ": " << game.Did;
            game.Place("LotteryBox", {1.2f, 0, -1});
            game.Did.clear();
        }
    }
}
