// The first screens, the subscription and the pro version: bought, felt and run out, by touches. The pictures:
// build/play/subscription-*.png.

#include "engine/gui/Text.h"
#include "engine/storage/Files.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/framework/localization/Localization.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/artefacts/ArtefactCostsDataService.h"
#include "game/items/backpack/BackpackManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/chests/ChestsBackpack.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/storage/IStorage.h"
#include "game/items/storage/StackContainer.h"
#include "game/items/table/Items.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/money/subscription/ISubscriptionState.h"
#include "game/offers/subscription/SubscriptionTypes.h"
#include "game/offers/subscription/SubscriptionWindowValues.h"
#include "game/player/health/DamageSignals.h"
#include "game/shop/mail/MailManager.h"
#include "game/stations/model/StationInstance.h"
#include "game/stations/model/StationManager.h"
#include "game/stations/model/Stations.h"
#include "game/stations/processes/ProcessesManager.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <filesystem>

namespace offers {
class ProVersionBuyWindowManager;
class ShopSubscriptionWindowManager;
}  // namespace offers

using namespace engine;

namespace {

void InRussian(Play& game, const std::string& picture) {
    auto& language = game.Get<framework::ILocalizationLanguage>();
    language.SetCurrentLanguage(framework::Language::Russian);
    game.Frames(3);
    game.Screenshots(picture + "-ru");
    language.SetCurrentLanguage(framework::Language::English);
}

struct Friend : AfterStory {
    Friend() { WaitForRaft(); }
    void Restart() { Kill(), Start(), WaitForRaft(), Seconds(1); }
    void ForgetPurchases() {  // as when a subscription has run out, or moved to another device
        const std::string purchases = GetOutside().GetFiles().Saves() + "/purchases.json";
        Quit();
        ASSERT_TRUE(std::filesystem::remove(purchases));
        Start(), WaitForRaft(), Seconds(1);
    }
    void Take() {  // today's dublons; first he is thanked, if he has just bought it
        const auto isThere = [&] {
            if (IsOpen("AdvancedShopPurchasePopup")) Seconds(1), PressBack();
            return IsOpen("DailyDublonsPopUp");
        };
        ASSERT_TRUE(Until(isThere, 5));
        Seconds(0.6);
        Tap("DailyDublonsPopUp/Main/Take", 0.1);
    }
    void Subscribe(const char* period) {
        Get<ui::WindowsController>().Window<offers::ShopSubscriptionWindowManager, offers::ESubscriptionType>().Fire(
            offers::ESubscriptionType::from_shop);
        Seconds(0.6);
        Tap("ShopSubscriptionWindow/Main/First/Continue");
        Tap(std::string("ShopSubscriptionWindow/Main/Second/Periods/") + period, 0);
        ASSERT_TRUE(Until([&] { return Get<money::ISubscriptionState>().HasSubscription(); }, 3));
    }
};

}  // namespace

TEST(FirstScreens, LeadOnceToTheMenuHoweverTheyAreLeft) {
    Play game({.Scene = "Map"});
    for (const char* page : {"1", "2", "3"}) {
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("OnBoardingWindow"); }, 5)) << page;
        game.Seconds(0.6);
        game.Screenshots(std::string("subscription-first-") + page);
        if (*page == '2') InRussian(game, "subscription-first");
        EXPECT_EQ(*page == '1', game.IsOpen("OnBoardingWindow/Main/Privacy"));
        *page == '3' ? game.PressBack() : game.Tap("OnBoardingWindow/Main/Continue", 0.1);
    }
    game.Seconds(0.6);
    ASSERT_TRUE(game.IsOpen("SubscriptionWindow"));
    game.Screenshots("subscription-menu");
    game.Tap("SubscriptionWindow/Main/Switch");
    EXPECT_EQ("Three days free, then $1.99. It renews until you cancel it in the store.",
              game.At("SubscriptionWindow/Main/Agreement").Get<Text>()->GetText());
    game.Screenshot("subscription-menu-trial");
    InRussian(game, "subscription-menu");
    game.Tap("SubscriptionWindow/Main/Periods/Year");
    EXPECT_EQ("$29.99. It renews until you cancel it in the store.",
              game.At("SubscriptionWindow/Main/Agreement").Get<Text>()->GetText());
    game.Tap("SubscriptionWindow/Main/Ways/No", 1);
    EXPECT_FALSE(game.IsOpen("SubscriptionWindow"));
    EXPECT_EQ(3, game.Get<framework::IDataService>().GetInt("onBoarding.current", -1));

    game.Kill(), game.Start();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("SubscriptionWindow"); }, 5)) << "the pictures are known";
    game.Seconds(0.6);
    game.Tap("SubscriptionWindow/Main/Ways/Buy", 3);
    EXPECT_FALSE(game.IsOpen("SubscriptionWindow"));
    EXPECT_TRUE(game.Get<money::ISubscriptionState>().HasSubscription());
    game.Kill(), game.Start(), game.Seconds(2);
    EXPECT_FALSE(game.IsOpen("SubscriptionWindow")) << "he has it";
}

TEST(Subscription, IsHisAtOnceAndEndsWithoutALoss) {
    Friend game;
    auto* processes = &game.Get<stations::ProcessesManager>();
    const int most = processes->GetMax(), dublons = game.Dublons();
    const int pockets = game.Get<items::PlayerBackpacksManager>().SizeExtend();
    auto& stamina = game.Get<craft::ICraftStaminaManager>();
    stamina.Spend(50);

    game.Get<ui::WindowsController>().Window<offers::ShopSubscriptionWindowManager, offers::ESubscriptionType>().Fire(
        offers::ESubscriptionType::from_shop);
    game.Seconds(0.6);
    game.Screenshots("subscription-shop");
    InRussian(game, "subscription-shop");
    game.Tap("ShopSubscriptionWindow/Main/First/Continue");
    game.Screenshots("subscription-shop-prices");
    InRussian(game, "subscription-shop-prices");
    EXPECT_TRUE(game.IsOpen("ShopSubscriptionWindow/Main/Second")) << "still the prices";
    game.Tap("ShopSubscriptionWindow/Main/No");
    game.Subscribe("Month");
    game.Restart();  // in the very frame in which it was paid

    const auto& state = game.Get<money::ISubscriptionState>();
    EXPECT_TRUE(state.HasSubscription());
    EXPECT_FLOAT_EQ(1.1f, state.Reward().FlySpeedCoef);
    EXPECT_FLOAT_EQ(0.5f, state.Reward().NoiseCoef);
    processes = &game.Get<stations::ProcessesManager>();
    EXPECT_EQ(most + 6, processes->GetMax());
    EXPECT_EQ(game.Get<craft::ICraftStaminaManager>().GetMax(), game.Get<craft::ICraftStaminaManager>().Get().Current);
    auto* backpacks = &game.Get<items::PlayerBackpacksManager>();
    EXPECT_LT(pockets, backpacks->SizeExtend());
    game.Screenshots("subscription-dublons");
    InRussian(game, "subscription-dublons");
    game.Take();
    game.Restart();
    EXPECT_EQ(dublons + 60, game.Dublons());
    EXPECT_FALSE(game.IsOpen("DailyDublonsPopUp")) << "once a day";

    // What lies in the pockets that close comes by mail.
    backpacks = &game.Get<items::PlayerBackpacksManager>();
    backpacks->Extend()->At(backpacks->SizeExtend() - 1).Put(*game.Get<items::Items>().Get("Rope"), 3);
    game.Get<framework::IDataService>().Save(), game.Frames(2);
    game.ForgetPurchases();
    EXPECT_FALSE(game.Get<money::ISubscriptionState>().HasSubscription());
    EXPECT_EQ(pockets, game.Get<items::PlayerBackpacksManager>().SizeExtend());
    EXPECT_EQ(most, game.Get<stations::ProcessesManager>().GetMax());
    const auto& mail = game.Get<shop::MailManager>().GetMessages();
    EXPECT_TRUE(std::ranges::any_of(mail, [](const auto& each) { return each.Item == "Rope" && each.Quantity == 3; }));
}

TEST(Subscription, AddsCellsToTheStoreAndAllOthersAreStillSold) {
    Friend game;
    game.Get<money::dublon::Add>().Fire(100, "test");
    game.Subscribe("Month");
    game.Seconds(0.5), game.PressBack(), game.Seconds(0.5);
    game.Take(), game.Seconds(0.5);
    const stations::Station model{.Uid = "Warehouse", .Kind = "ChestExtendable"};
    stations::StationInstance store("static.building.Warehouse1", model);
    store.StorageInput = &game.Get<items::ContainersFactory>().Container(items::ChestsBackpack::WAREHOUSE_STORAGE, 30);
    game.Get<stations::StationManager>().Current = &store;
    game.Get<ui::WindowsController>().Window<items::BackpackManager, std::string>().Fire("ChestExtendable");
    game.Seconds(0.6);
    for (const int open : {35, 40, 45}) {
        ASSERT_EQ(open, store.StorageInput->CountUnblocked());
        game.GetWorld().Get<Touches>().Hover(Vector2{880, 300});
        game.GetWorld().Get<Touches>().Scroll({0, -99}), game.Seconds(1);
        const auto& cells = game.At("ChestExtendable/Cells/Content/Grid").Children();
        ASSERT_LT(open, static_cast<int>(cells.size())) << "the plus would lie on a cell that is open";
        game.Finger().Tap(*cells[open]), game.Seconds(0.6);
        game.Tap("VideoOrDublonsExtendedPopup/Main/Inventory/Buttons/Buy");
    }
    EXPECT_EQ(50, store.StorageInput->CountUnblocked());
}

TEST(Subscription, DublonsComeEachDayWhateverTheClockSays) {
    Friend game;
    game.Subscribe("Week");
    game.Seconds(0.5);
    game.PressBack(), game.Seconds(0.5);
    game.Take();
    const int first = game.Dublons();
    constexpr double day = 86'400;
    const auto isGiven = [&](double moved) {
        game.Quit(), game.MoveDate(moved), game.Start(), game.WaitForRaft(), game.Seconds(1);
        const int before = game.Dublons();
        if (game.IsOpen("DailyDublonsPopUp")) game.Get<ui::WindowsController>().CloseAllWindows();
        game.Seconds(0.5);
        return game.Dublons() > before;
    };
    EXPECT_TRUE(isGiven(10 * day));
    EXPECT_FALSE(isGiven(-9 * day)) << "it was the future";
    EXPECT_TRUE(isGiven(day));
    EXPECT_EQ(first + 120, game.Dublons());
    game.MoveDate(day);
    game.Take();
    EXPECT_EQ(first + 180, game.Dublons()) << "the game stayed open over midnight";
}

TEST(Subscription, BringsWhatItsWindowTells) {
    Friend game;
    const auto identified = [&] {
        items::Cell& find = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0);
        find.Put(*game.Get<items::Items>().Get("Sabre"), 1);
        find.Rare = 2;
        const auto costs =
            game.Get<items::ArtefactCostsDataService>().GetDefineCosts(find, items::ArtefactOperationPlace::Trader);
        return costs && costs->empty();
    };
    const auto dies = [&] {
        game.Get<app::Damage>().Fire(false, "Fall", 1000);
        ASSERT_TRUE(game.Until([&] { return game.IsOpen("StatisticsWindow2/Free/Go"); }, 15));
        game.Seconds(1);
        game.Tap("StatisticsWindow2/Free/Go", 3);
    };
    game.Give("Rope", 5);
    EXPECT_FALSE(identified());
    game.Subscribe("Month");
    game.PressBack(), game.Seconds(0.5);
    game.Take();
    game.Seconds(1);
    EXPECT_TRUE(identified()) << "for nothing";
    auto& costs = game.Get<items::ArtefactCostsDataService>();
    const auto repairs = [&] {
        const items::Cell& find = game.Get<items::PlayerBackpacksManager>().GetBackpackStorage().At(0);
        const auto price = costs.GetRepairCosts(find, items::ArtefactOperationPlace::Inventory);
        return price && price->empty();
    };
    EXPECT_TRUE(repairs());
    costs.SetFreeRepair();
    EXPECT_FALSE(repairs());
    game.MoveDate(23 * 3600);
    EXPECT_TRUE(repairs()) << "it is another day, if a little earlier";
    const auto before = game.Everything();
    dies();
    EXPECT_EQ(before, game.Everything()) << "nothing is lost";
}

TEST(Subscription, TheWholeSkyIsSoldOnce) {
    Friend game;
    int paid = 0;
    game.Get<ui::WindowsController>()
        .Window<offers::ProVersionBuyWindowManager, offers::ProVersionBuyWindowValue>()
        .Fire({.OnBuy = {&game, [&] { ++paid; }}, .Placement = "test"});
    game.Seconds(0.6);
    game.Screenshots("subscription-pro");
    InRussian(game, "subscription-pro");
    game.Tap("ProVersionWindow/Main/Ways/Buy", 2);
    game.Screenshot("subscription-pro-thanks");
    EXPECT_EQ(1, paid);
    game.Restart();
    EXPECT_TRUE(game.Get<money::ISubscriptionState>().HasProVersion());
    const int dublons = game.Dublons();
    game.Take();
    EXPECT_EQ(dublons + 50, game.Dublons());
}
