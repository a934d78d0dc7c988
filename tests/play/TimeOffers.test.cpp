// Offers that end: one comes, is looked at, bought and over; six at once have tabs. The pictures:
// build/play/timeoffers-*.png.

#include "engine/gui/Text.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/localization/Localization.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/shop/advanced/AdvancedShopManager.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

struct Buyer : AfterStory {
    Buyer() : AfterStory({.Scene = "Game"}, {.Offers = true}) { Wake(); }
    void Wake() {
        WaitForRaft();
        Seconds(1);
        for (int i = 0; i < 4 && !IsOpen("UIControll/Map"); ++i) PressBack(), Seconds(0.6);  // a gift, and the like
    }
    void Restart() { Kill(), Start(), Wake(); }
    void Happen(const char* event) { Get<app::StatisticsAdd>().Fire(event, 1), Seconds(7); }
    const auto& Offers() { return Get<offers::TimeOfferSet>().Offers(); }
    std::string Title() {
        for (const Text* each : At("TimeOfferWindow/Main/Offer").GetAllBelow<Text>())
            if (each->Object().Name() == "Title") return each->GetText();
        return "";
    }
    std::string Card(const char* part) {
        return "TimeOfferWindow/Main/Offer/" + Get<offers::TimeOfferSet>().CurrentOffer->get()->Settings.ViewTemplate +
               "/" + part;
    }
};

}  // namespace

TEST(TimeOffers, OneComesIsBoughtAndIsOver) {
    Buyer game;
    game.Happen("open.FlyEverywhere.offer");
    ASSERT_TRUE(game.IsOpen("TimeOfferWindow"));
    game.Screenshots("timeoffers-window");
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::Russian);
    game.Frames(3);
    game.Screenshots("timeoffers-window-ru");
    game.Get<framework::ILocalizationLanguage>().SetCurrentLanguage(framework::Language::English);
    game.Tap(game.Card("Ways/No"), 0.6);
    EXPECT_FALSE(game.IsOpen("TimeOfferWindow"));
    game.Screenshots("timeoffers-icon");
    game.Tap("UIControll/Map", 1);
    game.Screenshots("timeoffers-map");
    game.PressBack(), game.Seconds(0.6);

    game.Tap("TimeOfferIconView/Button", 0.6);
    ASSERT_TRUE(game.IsOpen("TimeOfferWindow"));
    game.Tap(game.Card("Ways/Buy"), 0);
    ASSERT_TRUE(game.Until([&] { return game.InMail("Canister") == 30; }, 3));
    game.Restart();
    EXPECT_EQ(30, game.InMail("Canister"));
    ASSERT_EQ(1u, game.Offers().size());
    EXPECT_EQ(4, *game.Offers().front()->ObservableLimit) << "one purchase less";

    game.MoveDate(86'400);
    ASSERT_TRUE(game.Until([&] { return game.Offers().empty(); }, 3));
    game.Seconds(0.3);
    EXPECT_FALSE(game.IsOpen("TimeOfferIconView/Button"));
    game.Happen("open.FlyEverywhere.offer");
    EXPECT_TRUE(game.Offers().empty()) << "it rests";
}

TEST(TimeOffers, OneBackpackIsOfferedAtATime) {
    Buyer game;
    const auto takeAll = [&] { game.Get<items::BackpacksOfferNeed>().Fire(true), game.Seconds(0.8); };
    game.Tap("UIControll/Backpack", 0.8);
    game.Happen("open.Bag.offer");
    takeAll();
    EXPECT_FALSE(game.IsOpen("BigBackpackOfferWindow")) << "the other one waits until he has shut this window";
    game.PressBack();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("TimeOfferWindow"); }, 8));
    game.Seconds(0.8), game.PressBack(), game.Seconds(2.5);
    takeAll();
    EXPECT_TRUE(game.IsOpen("BigBackpackOfferWindow"));
}

TEST(TimeOffers, TheLargestBackpackIsntOfferedToWhoHasIt) {
    for (const bool isBought : {false, true}) {
        Buyer game;
        game.Happen("open.Bag.offer");
        ASSERT_TRUE(game.IsOpen("TimeOfferWindow"));
        if (isBought)
            game.Tap(game.Card("Ways/Buy"), 3);
        else
            game.PressBack(), game.Seconds(0.6), game.Give("CoolBackpack");
        EXPECT_TRUE(game.Get<items::PlayerBackpacksManager>().WornBackpack().Contains("CoolBackpack")) << isBought;
        EXPECT_EQ(isBought, game.InMail("Key") > 0);
        EXPECT_EQ(isBought, game.IsOpen("AdvancedShopPurchasePopup/Main/Showcase/Buttons/Mail"));
        EXPECT_TRUE(game.Offers().empty());
        game.Restart();
        EXPECT_TRUE(game.Offers().empty());
    }
}

TEST(TimeOffers, WhoWavesOneAwayAtOnceSeesTheNext) {
    Buyer game;
    for (const char* event : {"open.FlyEverywhere.offer", "open.Bag.offer"}) {
        game.Get<ui::TempBlockWindows>().Fire(true);  // it has to wait
        game.Happen(event);
        game.Get<ui::TempBlockWindows>().Fire(false);
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("TimeOfferWindow"); }, 8)) << event;
        game.Get<ui::WindowsController>().CloseAllWindows();
        game.Seconds(1);
    }
}

TEST(TimeOffers, OneThatFindsNoQuietMomentSoonStaysBehindItsButton) {
    Buyer game;
    const auto isOpen = [&] { return game.IsOpen("TimeOfferWindow"); };
    game.Get<ui::TempBlockWindows>().Fire(true);
    game.Happen("open.FlyEverywhere.offer");
    game.Seconds(31);
    game.Get<ui::TempBlockWindows>().Fire(false);
    EXPECT_FALSE(game.Until(isOpen, 5));
    EXPECT_TRUE(game.IsOpen("TimeOfferIconView/Button"));
    game.Happen("open.Bag.offer");
    EXPECT_TRUE(game.Until(isOpen, 5)) << "the next one comes in time";
}

TEST(TimeOffers, TheWholeSkyIsThankedForAndOfferedNoLonger) {
    for (const bool isInShop : {false, true}) {
        Buyer game;
        game.Happen("location.enter.Loc_Marlow");
        ASSERT_EQ(1u, game.Offers().size());
        const auto hunger = [&] {
            return game.Get<player::ICharacteristicManager>().GetCharacteristic("Hunger")->Value();
        };
        const float before = hunger();
        game.Seconds(90);
        EXPECT_EQ(before, hunger()) << "he reads in peace";
        if (isInShop)
            game.Get<shop::AdvancedShopManager>().Buy("ProVersion", "test", {});
        else
            game.Tap(game.Card("Ways/Buy"), 0);
        game.Seconds(2);
        game.Screenshot("timeoffers-sky-thanks");
        for (const Text* each : game.At("AdvancedShopPurchasePopup").GetAllBelow<Text>())
            EXPECT_EQ(std::string::npos, each->GetText().find("Exception"));
        EXPECT_TRUE(game.Offers().empty()) << "he would pay twice";
    }
}

TEST(TimeOffers, SixHaveTabsAndArrows) {
    Buyer game;
    for (const char* event : {"open.Bag.offer", "open.FlyEverywhere.offer", "start.StarterPack",
                              "craft.item.Greenhouse", "pickup.idol.any", "location.enter.Loc_Marlow"})
        game.Happen(event);
    ASSERT_EQ(6u, game.Offers().size());
    ASSERT_TRUE(game.IsOpen("TimeOfferWindow"));
    game.Screenshots("timeoffers-six");
    std::string seen;
    for (int i = 0; i < 6; ++i) {
        game.Tap("TimeOfferWindow/Main/Right", 0.3);
        game.Screenshot("timeoffers-six-" + std::to_string(i));
        seen += game.Get<offers::TimeOfferSet>().CurrentOffer->get()->Settings.Uid + " ";
    }
    EXPECT_EQ("FirstBag FuelOffer StarterPack BuilderPack OldFriends ProVersionOffer ", seen);
    game.Tap("TimeOfferWindow/Main/Tabs/1");
    EXPECT_EQ("StarterPack", game.Get<offers::TimeOfferSet>().CurrentOffer->get()->Settings.Uid);
    game.PressBack(), game.Seconds(0.6);
    EXPECT_FALSE(game.IsOpen("TimeOfferWindow"));
}

TEST(TimeOffers, OldFriendsAreBoughtAndShown) {
    Buyer game;
    game.Happen("pickup.idol.any");
    ASSERT_TRUE(game.IsOpen("TimeOfferWindow"));
    game.Tap(game.Card("Ways/Buy"), 1);
    if (game.IsOpen("TimeOfferWindow")) game.PressBack();
    for (int i = 0; i < 6; ++i) {
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("IdolOpenWindow/Ok"); }, 10)) << i;
        game.Seconds(2.2);
        if (i == 0) game.Screenshots("timeoffers-friends");
        game.Tap("IdolOpenWindow/Ok", 0.3);
    }
    game.Seconds(3);
    EXPECT_TRUE(game.IsOpen("UIControll/Map")) << "six, and no more";
}
