// What the game has and doesn't use yet: made here by hand.

#include "engine/gui/Text.h"
#include "engine/input/Touches.h"
#include "engine/scene/Templates.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/storage/Storage.h"
#include "game/money/coins/ICoins.h"
#include "game/offers/timeoffers/TimeOfferSet.h"
#include "game/offers/timeoffers/TimeOfferState.h"
#include "game/shop/dormant/AdvancedShopTabsManager.h"
#include "game/shop/dormant/DragTransparentButton.h"
#include "game/shop/dormant/MerchantInventory.h"
#include "game/shop/dormant/ModernShopManager.h"
#include "game/shop/dormant/PurchasePopups.h"
#include "game/shop/mail/AdvancedShopMailButtonManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/shop/mail/RedMarkerForShop.h"
#include "game/shop/market/ResourceCategoryManager.h"
#include "game/shop/modern/BackpackExtender.h"
#include "game/shop/modern/BlockingTimers.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;
using namespace shop;

namespace {

struct Sleeping : testing::Test {
    Sleeping() { game.WaitForRaft(); }
    template <class T, class... A>
    std::shared_ptr<T> Make(A&&... arguments) {
        return game.GetProgram().GetSceneContainer().Make<T>(std::forward<A>(arguments)...);
    }
    // A panel in the middle of the screen.
    template <class Manager, class View>
    std::shared_ptr<Manager> Show(const char* name) {
        const auto panel = game.GetWorld().Get<Resources>().Get<Template>(std::string("Windows/") + name);
        SceneObject& view =
            Instantiate(game.GetProgram().GetSceneContainer(), panel->Object(), {.Parent = &game.At("Interface")});
        auto manager = Make<Manager>(view.Get<View>());
        manager->Attach(game.At("Interface").GetTransform());
        manager->Listen();
        game.Seconds(0.3);
        game.Screenshot(std::string("sleeping-") + name);
        return manager;
    }
    // A window, opened with what it is told.
    template <class Manager, class View, class... V>
    std::shared_ptr<Manager> OpenWindow(const std::string& name, V... value) {
        _window = &Instantiate(game.GetProgram().GetSceneContainer(),
                               game.GetWorld().Get<Resources>().Get<Template>("Dormant/" + name)->Object(),
                               {.Parent = &game.At("Interface")});
        auto manager = Make<Manager>(_window->Get<View>());
        manager->ClosesBy({&game, [this] { told += "close;"; }});
        if constexpr (sizeof...(V)) manager->Open(std::move(value)...);
        manager->Show();
        game.Seconds(0.5);
        game.Screenshot("sleeping-" + name);
        return manager;
    }
    std::string Press(const char* button) {  // and what comes of it
        told.clear();
        game.Finger().Tap(*_window->Child(std::string("Main/") + button));
        game.Seconds(0.3);
        _window->Destroy();
        game.Frames(2);
        return told;
    }
    SceneObject& Cells() { return game.At("AdvancedShopPanel/Shelf/Content"); }
    Callback<> Tell(const char* what) {
        return {&game, [this, what] { told += what; }};
    }
    std::string told;
    AfterStory game;

private:
    Ref<SceneObject> _window;
};

}  // namespace

TEST_F(Sleeping, OlderPopupsCloseAndGoOn) {
    const auto bought = OpenWindow<PurchasePopupManager, UIPurchasePopup>(
        "PurchasePopup",
        PurchasePopupValue{
            .IsMoney = true, .IsBigIcon = true, .Icon = "Dublon", .Quantity = 50, .OnCloseWindow = Tell("bought")});
    EXPECT_EQ("close;bought", Press("Ok"));
    const auto done = OpenWindow<PurchaseDonePopupManager, PurchaseDonePopup>(
        "PurchaseDonePopup", Goods{.Uid = "Any", .Reward = {{.Product = "Rope", .Amount = 3}}});
    EXPECT_EQ("close;", Press("Close"));
    const auto items = OpenWindow<ItemsPurchasePopupManager, UIItemsPurchasePopup>(
        "ItemsPurchasePopup", ItemsPurchasePopupManagerData{.OnYes = Tell("yes"), .Value = 7});
    EXPECT_EQ("close;yes", Press("Yes"));
    const auto video = OpenWindow<VideoForDublonsManager, UIItemsPurchasePopup>(
        "VideoForDublons", ItemsPurchasePopupManagerData{.OnYes = Tell("yes"), .Value = 7});
    EXPECT_EQ("close;", Press("No"));
    const auto either = OpenWindow<VideoOrDublonsPopupManager, VideoOrDublonsPopup>(
        "VideoOrDublonsPopup",
        VideoOrDublonsPopupManagerData{
            .OnVideo = Tell("video"), .OnDublons = Tell("dublons"), .DublonsCost = 9, .Uid = "Leave"});
    EXPECT_EQ("dublons", Press("Buttons/Buy")) << "it stays open";
    const auto none = OpenWindow<NoAdvManager, UIInfoWindowNoAdv>("InfoWindowNoAdv");
    EXPECT_EQ("close;", Press("Ok"));
    EXPECT_TRUE(game.IsOpen("Bank"));
}

TEST_F(Sleeping, TimersBlockForAsLongAsTheyWereSet) {
    auto& timers = game.Get<BlockingTimers>();
    timers.Set("Video", 100, true);
    timers.Set("Video", 500, false);
    EXPECT_EQ(100, timers.RemainingTime("Video"));
    timers.Set("Video", 200, true);
    game.Frames(1);
    game.Restart();
    EXPECT_NEAR(200, game.Get<BlockingTimers>().RemainingTime("Video"), 30) << "the newer one is saved";
    game.MoveDate(-10000);
    EXPECT_EQ(200, game.Get<BlockingTimers>().RemainingTime("Video"));
    game.MoveDate(150);
    EXPECT_EQ(50, game.Get<BlockingTimers>().RemainingTime("Video")) << "and it goes on";
    game.MoveDate(20000);
    EXPECT_EQ(0, game.Get<BlockingTimers>().RemainingTime("Video"));
}

TEST_F(Sleeping, TheBackpackGrowsToItsNextSize) {
    const auto size = [&] { return game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().Length(); };
    const int before = size();
    game.Get<BackpackExtender>().Extend();
    EXPECT_LT(before, size());
}

TEST_F(Sleeping, WhatIsLackingHasAPriceAllTogether) {
    auto& sale = game.Get<ResourceCategoryManager>();
    const auto need = [](const char* item, int amount) {
        return items::Ingredient{.Thing = std::string(item), .Amount = amount};
    };
    EXPECT_EQ("Video", sale.GetPrice({}));
    EXPECT_EQ("Video", sale.GetCategory({need("Log", 3), need("Leather", 1)}));
    EXPECT_EQ("$0.99", sale.GetPrice({need("Log", 30)}));
    EXPECT_EQ("", sale.GetPrice({need("Log", 3000)}));
    EXPECT_EQ(std::nullopt, sale.GetSummValue({need("Log", 3), need("Nothing", 1)}));
}

TEST_F(Sleeping, AMerchantCountsAndTrades) {
    auto purse = Make<MerchantInventory>();
    auto merchant = Make<MerchantController>(*purse);
    auto& store = game.Get<MarketController>();
    const Goods pack{.Uid = "Pack", .Consumable = false, .Reward = {{"Pack", 1}, {"Coin", 10}}};
    store.OnInventoryTake.Fire(pack), store.OnInventoryTake.Fire(pack);
    EXPECT_EQ(10, purse->Count("Coin")) << "it is owned once";
    const Purchase hat{.Uid = "Hat", .Price = {{"Coin", 6}, {"Coin", 6}}, .Products = {{"Hat", 1}}};
    EXPECT_FALSE(merchant->Buy(hat)) << "twelve, in two lines";
    purse->Give("Coin", 2);
    EXPECT_TRUE(merchant->Buy(hat));
    EXPECT_EQ(0, purse->Count("Coin"));
    EXPECT_TRUE(purse->Has("Hat"));
    EXPECT_FALSE(purse->Take("Hat", 0));
    EXPECT_FALSE(purse->Take("Hat", 2));
}

TEST_F(Sleeping, ShopsOfTabsShowAndSell) {
    auto modern = Show<ModernShopManager, AdvancedShopPanelView>("AdvancedShopPanel");
    const int dublons = game.Get<money::ICoins>().GetRuby();
    modern->Buy("Dublons50");
    game.Seconds(3);
    EXPECT_EQ(dublons + 50, game.Get<money::ICoins>().GetRuby());
    game.PressBack(), game.Seconds(0.6);
    modern->OpenRubric("Props");
    game.Frames(2);
    game.Screenshot("sleeping-modern");
    modern->Buy("VideoFood");
    game.Seconds(6);
    EXPECT_GT(game.Get<BlockingTimers>().RemainingTime("Video"), 3000);
    game.PressBack(), game.Seconds(0.6);

    game.Finger().Tap(*Cells().Children()[1]->Child("Buy"));
    game.Seconds(0.6);
    game.Screenshot("sleeping-modern-go");
    EXPECT_TRUE(game.IsOpen("SuperboxWindow/Main/Buttons/Go")) << "the free one leads back to the raft";
    game.PressBack(), game.Seconds(0.6);

    game.Get<MailManager>().GetMessages().clear();
    game.Get<MailManager>().PutMessage({.Item = "Rope", .Quantity = 3});
    modern->OpenRubric("Mail");
    game.Frames(2);
    game.Screenshot("sleeping-modern-mail");
    const int ropes = game.Has("Rope");
    game.Finger().Tap(*Cells().Children()[0]->Child("Buy"));
    game.Seconds(0.5);
    EXPECT_EQ(ropes + 3, game.Has("Rope"));
    EXPECT_FALSE(Cells().Children()[0]->Active()) << "it was the only one";

    const auto offer = std::make_shared<offers::TimeOfferState>(
        offers::TimeOfferSettings{.Uid = "Now", .ShowTime = 3700, .Limit = 1, .UidShop = "Dublons50"});
    game.Get<offers::TimeOfferSet>().AddOffer(offer);
    modern->OpenRubric("Offers");
    game.Frames(2);
    game.Screenshot("sleeping-modern-offers");
    EXPECT_EQ("01:01:40", Cells().Children()[0]->Child("Time")->Get<Text>()->GetText());
    game.Finger().Tap(*Cells().Children()[0]->Child("Buy"));
    game.Seconds(3);
    EXPECT_EQ(dublons + 100, game.Get<money::ICoins>().GetRuby());
    EXPECT_TRUE(game.Get<offers::TimeOfferSet>().Offers().empty());
    EXPECT_FALSE(Cells().Children()[0]->Child("Time")->Active()) << "it can't be paid for again";
}

TEST_F(Sleeping, TabsFollowWhoScrollsThroughTheOldShop) {
    auto shop = Show<AdvancedShopTabsManager, AdvancedShopPanelView>("AdvancedShopPanel");
    const auto chosen = [&] {
        std::string all;
        for (const SceneObject* each : game.At("AdvancedShopPanel/Tabs").Children())
            if (each->Child("Chosen")->Active()) all += each->Child("Name")->Get<Text>()->GetText() + " ";
        return all;
    };
    EXPECT_EQ("Dublons ", chosen());
    game.Finger().Tap(*game.At("AdvancedShopPanel/Tabs").Children()[1]);
    game.Seconds(0.6);
    game.Screenshot("sleeping-old");
    EXPECT_EQ("Boxes ", chosen());
    game.Finger().Down({600, 650});
    for (int i = 0; i < 12; ++i) game.Finger().MoveBy({0, -50}), game.Frames(1);
    game.Finger().Up();
    game.Seconds(1.5);
    EXPECT_EQ("Dublons ", chosen());
}

TEST_F(Sleeping, AButtonCountsTheMail) {
    game.Get<MailManager>().PutMessage({.Item = "Rope", .Quantity = 1});
    auto button = Show<AdvancedShopMailButtonManager, AdvancedShopMailButtonView>("MailButton");
    EXPECT_EQ("1", game.At("MailButton/Badge/Number").Get<Text>()->GetText());
    game.Tap("MailButton");
    EXPECT_TRUE(game.IsOpen("Interface/Mail"));
}

TEST_F(Sleeping, TwoTransparentButtonsHandATouchToWhatLiesBelow) {
    SceneObject& place = game.At("Interface");
    int taps = 0;
    SceneObject& below =
        Instantiate(game.GetProgram().GetSceneContainer(),
                    game.GetWorld().Get<Resources>().Get<Template>("Kit/Small")->Object(), {.Parent = &place});
    below.Get<ui::UISimpleButton>()->Listen({&game, [&] { ++taps; }});
    for (int i = 0; i < 2; ++i) {
        SceneObject& cover =
            Instantiate(game.GetProgram().GetSceneContainer(),
                        game.GetWorld().Get<Resources>().Get<Template>("Kit/Frame")->Object(), {.Parent = &place});
        cover.Add<DragTransparentButton>();
    }
    game.Frames(2);
    game.Finger().Tap(below);
    game.Seconds(0.5);
    EXPECT_EQ(1, taps);
}

// Not asleep, but slow.
TEST_F(Sleeping, NewMailThatIsLeftAloneIsToldOfOnceInARun) {
    game.Get<MailManager>().PutMessage({.Item = "Rope", .Quantity = 1});
    game.Seconds(118);
    EXPECT_FALSE(game.IsOpen("HintView"));
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("HintView"); }));
    game.Seconds(0.5);
    game.Screenshot("shop-mail-hint");
}
