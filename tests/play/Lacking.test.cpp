// What one lacks is offered at once: keys, strength, a backpack, dublons. By touches, with a kill after each payment. The
// pictures: build/play/lacking-*.png.

#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/app/settings/AbTestManager.h"
#include "game/chains/checks/QuietMoment.h"
#include "game/craft/stamina/ICraftStaminaManager.h"
#include "game/framework/localization/Localization.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/money/coins/CoinsType.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/offers/missing/DublonOffers.h"
#include "game/offers/missing/EnergyOfferManager.h"
#include "game/offers/missing/OffersData.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/places/MapLocationManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <functional>

using namespace engine;

namespace {

struct Poor : AfterStory {
    explicit Poor(Visitors visitors = {}) : AfterStory({.Scene = "Game"}, visitors) { WaitForRaft(); }
    void Restart() {
        AfterStory::Restart();
        ASSERT_TRUE(Until([] { return !world::MapLocationManager::IsLoading; }, 5));
        Seconds(1);
    }
    void Earn(money::CoinsType type, int amount) {
        Get<money::CoinsAdd>().Fire({.Type = type, .Quantity = amount, .Placement = "test"});
    }
    void InRussian(const std::string& picture) {
        auto& language = Get<framework::ILocalizationLanguage>();
        language.SetCurrentLanguage(framework::Language::Russian);
        Frames(3);
        Screenshots(picture + "-ru");
        language.SetCurrentLanguage(framework::Language::English);
    }
    void UseGate() {  // to the nearest place
        const Vector3 portal = At("Raft/Gate_Loc_Start/Portal").GetTransform().Position() + Vector3::Up() * 0.4f;
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(portal + Vector3(-3, 0.6f, 0));
        player.ForceRotateTo(portal);
        Seconds(0.5);
        Finger().Tap(Vector2{640, 300});
        Seconds(0.8);
    }
    void AskChest() {
        const SceneObject& chest = At("OnFoot/Things/Chest");
        auto& player = *GetWorld().Find<actions::Movement>();
        player.SetPosition(chest.GetTransform().PointToWorld({0, 1.2f, -1.7f}));
        player.ForceRotateTo(chest.GetTransform().Position() + Vector3::Up() * 0.35f);
        Seconds(0.5);
        Tap("UIControll/Interaction", 1);
    }
};

}  // namespace

TEST(Lacking, ALockWithoutAKeyTakesCoinsOrABunchOfKeys) {
    for (const bool byCoins : {true, false}) {
        Poor game;
        game.Earn(money::CoinsType::Soft, 45);
        game.GoDown("Loc_Resources");
        game.AskChest();
        game.Tap("CloseDropPopup/Main/Buttons/Key", 0.6);
        ASSERT_TRUE(game.IsOpen("KeysOffer"));
        if (byCoins) {
            game.Screenshots("lacking-keys");
            game.InRussian("lacking-keys");
            game.Tap("KeysOffer/Main/Ways/Coins", 0.1);
        } else {
            game.Tap("KeysOffer/Main/Packs/A", 0);
            ASSERT_TRUE(game.Until([&] { return game.InMail("Key") > 0; }, 3));
        }
        game.Restart();
        EXPECT_EQ(byCoins ? 15 : 45, game.Coins());
        EXPECT_EQ(byCoins ? 0 : 22, game.InMail("Key"));
        game.AskChest();
        EXPECT_TRUE(game.Find("DropContainer")) << "it was paid for";
        if (byCoins) continue;
        game.PressBack();
        game.GoDown("Loc_SweetWater");
        game.AskChest();
        game.Tap("CloseDropPopup/Main/Buttons/Key", 1);
        EXPECT_TRUE(game.IsOpen("DropContainer")) << "nobody is sold keys while his lie in the mail";
        EXPECT_EQ(21, game.InMail("Key"));
    }
}

TEST(Lacking, WhoAskedForKeysHearsOnceHoweverTheOfferGoes) {
    Poor game;
    std::string heard;
    const auto ask = [&](int keys) {
        heard.clear();
        game.Get<items::KeyOfferNeed>().Fire({.Ingredients = {{.Thing = std::string("Key"), .Amount = keys}},
                                              .OnEnough = {&game, [&] { heard += "yes "; }},
                                              .OnNotEnough = {&game, [&] { heard += "no "; }}});
        game.Seconds(0.6);
    };
    ask(1);
    game.Tap("KeysOffer/Main/Ways/No");
    EXPECT_EQ("no ", heard);
    ask(1);
    game.PressBack(), game.Seconds(0.4);
    EXPECT_EQ("no ", heard);
    ask(1);
    game.Get<ui::WindowsController>().CloseAllWindows(), game.Seconds(0.4);
    EXPECT_EQ("no ", heard);

    game.Give("Key");
    game.Earn(money::CoinsType::Soft, 100);
    ask(3);
    EXPECT_EQ("60", game.At("KeysOffer/Main/Ways/Coins/Price").Get<Text>()->GetText()) << "he has one of the three";
    game.Tap("KeysOffer/Main/Ways/Coins");
    EXPECT_EQ("yes ", heard);
    EXPECT_EQ(40, game.Coins());

    game.GetOutside().GetStandIns().Purchases = PurchaseResult::Failed;
    ask(1);
    game.Tap("KeysOffer/Main/Packs/C", 1.5);
    game.Screenshot("lacking-not-paid");
    game.PressBack(), game.Seconds(0.4);
    EXPECT_TRUE(game.IsOpen("KeysOffer")) << "he may try again";
    EXPECT_EQ("", heard);
}

TEST(Lacking, StrengthForATripComesByVideoOrDublons) {
    Poor game;
    auto& stamina = game.Get<craft::ICraftStaminaManager>();
    game.Earn(money::CoinsType::Hard, 500);
    stamina.Spend(stamina.GetCurrent());
    game.UseGate();
    ASSERT_TRUE(game.IsOpen("EnergyOffer"));
    game.Screenshots("lacking-strength");
    game.InRussian("lacking-strength");
    game.Tap("EnergyOffer/Main/Video/Buy", 4);
    EXPECT_FALSE(game.IsOpen("EnergyOffer"));
    const int portion = stamina.GetCurrent();
    EXPECT_GT(portion, 0);

    stamina.Spend(portion);
    game.UseGate();
    const int dublons = game.Dublons();
    game.Tap("EnergyOffer/Main/Dublons/Buy", 0.1);
    game.Restart();
    auto& after = game.Get<craft::ICraftStaminaManager>();
    EXPECT_EQ(after.GetMax(), after.GetCurrent());
    EXPECT_LT(game.Dublons(), dublons);

    after.Add(1000);
    const int most = after.GetCurrent();
    game.Get<ui::WindowsController>().Window<offers::EnergyOfferManager, offers::EnergyOfferData>().Fire(
        {.AnalyticPlacement = "test", .MaxPrice = 40, .PortionSize = 5});  // he has rested since
    game.Seconds(0.6);
    const int left = game.Dublons();
    game.Tap("EnergyOffer/Main/Dublons/Buy");
    EXPECT_EQ(most, after.GetCurrent()) << "nothing is taken from who has more";
    EXPECT_EQ(left, game.Dublons());
}

TEST(Lacking, ABigBackpackIsOfferedNowAndThenToWhoHasNone) {
    Poor game({.Quests = true});  // also before he has landed
    game.Seconds(6);              // he looks round first
    auto& need = game.Get<items::BackpacksOfferNeed>();
    std::string shown;
    const int times = game.Get<offers::OffersData>().RepeatBigBackpackOffer();
    for (int i = 0; i < times + 2; ++i) {
        game.Get<chains::QuietMoment>().Wait(0.5);  // while his hand moves
        need.Fire(false), game.Seconds(5);
        const bool isOpen = game.IsOpen("BigBackpackOfferWindow");
        shown += isOpen ? "x" : "-";
        if (!i) game.Screenshots("lacking-backpack"), game.InRussian("lacking-backpack");
        if (isOpen) game.Tap("BigBackpackOfferWindow/Main/Ways/No");
    }
    EXPECT_EQ("x" + std::string(times - 1, '-') + "x-", shown);
    need.Fire(true), game.Seconds(0.5);
    game.PressKey("Tab"), game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("Backpack/Main")) << "he was about to make room";
    game.PressBack(), game.Seconds(0.5);
    need.Fire(true), game.Seconds(0.5);
    const int dublons = game.Dublons();
    game.Tap("BigBackpackOfferWindow/Main/Ways/Buy", 0);
    ASSERT_TRUE(game.Until([&] { return game.Dublons() == dublons + 50; }, 3));
    game.Restart();
    EXPECT_EQ(dublons + 50, game.Dublons());
    EXPECT_EQ(1, game.Everything()["BigBackpack"] + game.InMail("BigBackpack"));
    game.Get<items::BackpacksOfferNeed>().Fire(true), game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("BigBackpackOfferWindow"));
}

TEST(Lacking, WhoWearsTheLargestBackpackIsOfferedNoSmallerOne) {
    Poor game;
    game.Seconds(0.5);
    game.Get<items::BackpacksOfferNeed>().Fire(false), game.Seconds(0.5);
    game.FillBackpack(), game.Seconds(6);
    EXPECT_FALSE(game.IsOpen("BigBackpackOfferWindow")) << "he has put one on since";
    game.Get<items::BackpacksOfferNeed>().Fire(true), game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("BigBackpackOfferWindow"));
}

// The store answers half a second after he has tapped.
TEST(Lacking, WhoIsKilledBeforeTheStoreAnswersHasPaidForNothing) {
    using Open = std::function<void(Poor&)>;
    Poor game;
    const auto all = [&] {
        auto owned = game.Everything();
        owned["Dublon"] = game.Dublons(),
        owned["mail"] = static_cast<int>(game.Get<shop::MailManager>().GetMessages().size());
        return owned;
    };
    for (const auto& [open, button] : std::vector<std::pair<Open, const char*>>{
             {[](Poor& it) { it.Get<items::KeyOfferNeed>().Fire({}); }, "KeysOffer/Main/Packs/B"},
             {[](Poor& it) { it.Get<items::BackpacksOfferNeed>().Fire(true); }, "BigBackpackOfferWindow/Main/Ways/Buy"},
             {[](Poor& it) { it.Get<money::dublon::Subtract>().Fire(5000, {}, {}, "test"); },
              "DublonOfferWindow3Purchases/Main/Packs/B/Buy"}}) {
        SCOPED_TRACE(button);
        const auto before = all();
        open(game), game.Seconds(0.6);
        game.Tap(button, 0.2);
        game.Restart();
        EXPECT_EQ(before, all());
        EXPECT_TRUE(game.IsOpen("UIControll/Map")) << "he goes on";
    }
}

TEST(Lacking, TooFewDublonsAreOfferedAsHisGroupSeesThem) {
    using Group = app::AbTestGroupName;
    Poor game;
    const auto ask = [&](int price) {
        game.Get<money::dublon::Subtract>().Fire(price, {}, {}, "test");
        game.Seconds(0.6);
    };
    ask(game.Dublons() + 10);
    game.Screenshots("lacking-dublons-three");
    game.InRussian("lacking-dublons-three");
    int before = game.Dublons();
    game.Tap("DublonOfferWindow3Purchases/Main/Packs/A/Buy", 0);
    ASSERT_TRUE(game.Until([&] { return game.Dublons() > before; }, 3));
    game.Restart();
    EXPECT_EQ(before + 50, game.Dublons());

    // The others, as the test would put him there.
    for (const Group group : {Group::New_Offer_Discount, Group::Old_offers}) {
        for (auto& test : const_cast<std::vector<app::AbTestValue>&>(game.Get<app::AbTestSetting>().Tests()))
            if (test.Name == "Offer_ruby") test.DefaultGroup = group;
        ASSERT_EQ(group, game.Get<app::AbTestManager>().GetGroupForTest("Offer_ruby"));
        ask(200);
        game.Screenshots("lacking-dublons-" + std::string(engine::ToText(group)));
        if (group != Group::Old_offers) game.Tap("DublonOfferWindow3Purchases/Main/No");
    }
    // The pack that fits, and after it the next larger one, once.
    ASSERT_TRUE(game.IsOpen("DublonOfferWindow"));
    EXPECT_EQ("300", game.At("DublonOfferWindow/Main/Amount").Get<Text>()->GetText());
    before = game.Dublons();
    game.Tap("DublonOfferWindow/Main/Ways/Buy", 2);
    EXPECT_EQ(before + 300, game.Dublons());
    game.Screenshot("lacking-dublons-thanks");
    game.PressBack(), game.Seconds(0.6);
    ASSERT_TRUE(game.IsOpen("DublonOfferWindow"));
    EXPECT_EQ("700", game.At("DublonOfferWindow/Main/Amount").Get<Text>()->GetText());
    game.Tap("DublonOfferWindow/Main/Ways/No");
    EXPECT_FALSE(game.IsOpen("DublonOfferWindow"));
    game.Restart();
    EXPECT_EQ("Dublons700", game.Get<offers::DublonOffersManager>().FindRightOffer(250)) << "he has the other";
}

TEST(Lacking, WhoBuysTooSmallAPackIsOfferedMore) {
    Poor game;
    const int price = game.Dublons() + 80;
    Callback<> pay;
    pay = {&game, [&] { game.Get<money::dublon::SubtractExtended>().Fire({.Dublon = price, .OnBuyOffer = pay}); }};
    pay(), game.Seconds(0.6);
    game.Tap("DublonOfferWindow3Purchases/Main/Packs/A/Buy", 3);
    game.PressBack(), game.Seconds(0.6);  // the thanks
    EXPECT_EQ(price - 30, game.Dublons());
    EXPECT_TRUE(game.IsOpen("DublonOfferWindow3Purchases"));
}
