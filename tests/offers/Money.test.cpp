// The purse, asked as features ask it: through its signals.

#include "game/app/save/BlockMechanicsService.h"
#include "game/app/save/PlayerManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/TryRemoveItems.h"
#include "game/money/coins/CoinsValue.h"
#include "game/money/coins/ICoins.h"
#include "game/money/coins/IDelayCounter.h"
#include "game/money/dublons/DublonSignals.h"
#include "game/offers/perks/PerksManager.h"
#include "game/offers/perks/PerksSaver.h"
#include "tests/support/Quests.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <limits>

using namespace offers;

namespace {

struct Money : testing::Test {
    Money() { game.Frames(2); }
    int& Dublons() { return game.Get<app::PlayerManager>().GetPlayerJson()->Dublon; }
    engine::Callback<> Note(std::string what) {
        return {&game, [this, what] { said += what + ";"; }};
    }
    void Pay(int amount) { game.Get<money::dublon::Subtract>().Fire(amount, Note("paid"), Note("short"), "test"); }
    void TryRemove(std::vector<items::Ingredient> things) {
        said.clear();
        game.Get<items::TryRemoveItems>().Fire(
            {.Ingredients = std::move(things), .OnEnough = Note("enough"), .OnNotEnough = Note("missing")});
    }
    AfterStory game;
    std::string said;
};

}  // namespace

TEST_F(Money, DublonsArePaidOnlyByWhoHasThem) {
    Dublons() = 50;
    const auto offers = game.Hear<money::dublon::ShowOffer>();
    Pay(50), Pay(0), Pay(1);
    EXPECT_EQ("paid;paid;short;", said);
    EXPECT_EQ(0, Dublons());
    ASSERT_EQ(1u, offers->size());
    EXPECT_EQ(1, std::get<0>(offers->front()));

    Pay(-5);
    game.Get<money::dublon::Add>().Fire(-5, "test");
    EXPECT_EQ(0, Dublons());
    game.Get<money::dublon::Add>().Fire(std::numeric_limits<int>::max(), "test");
    game.Get<money::dublon::Add>().Fire(1, "test");
    EXPECT_EQ(std::numeric_limits<int>::max(), Dublons());
}

TEST_F(Money, ADelayedPaymentIsTakenOnceAndOnlyWhileThereIsEnough) {
    Dublons() = 50;
    engine::Callback<> confirm;
    auto ask = [&](int amount) {
        const engine::Callback<engine::Callback<>> onEnough(&game,
                                                            [&](const engine::Callback<>& yes) { confirm = yes; });
        game.Get<money::dublon::DelayedSubtract>().Fire(amount, onEnough, Note("paid"), "test");
    };
    ask(20);
    EXPECT_EQ(50, Dublons());
    confirm(), confirm();
    EXPECT_EQ(30, Dublons());
    ask(20);
    Dublons() = 19;
    confirm();
    EXPECT_EQ(19, Dublons());
    EXPECT_EQ("paid;", said);
}

TEST_F(Money, APaymentWithinAPaymentLeavesTheScreenWithWhatIsThere) {
    Dublons() = 50;
    const auto refreshed = game.Hear<money::dublon::DublonsRefresh>();
    game.Get<money::dublon::Subtract>().Fire(10, {&game, [this] { Pay(5); }}, {}, "test");
    ASSERT_EQ(2u, refreshed->size());
    EXPECT_EQ(35, std::get<1>(refreshed->back()));
}

TEST_F(Money, CoinsComeAndGoAndStayAfterAKill) {
    auto coins = [this] { return game.Get<money::ICoins>().Get("SoftCoin"); };
    auto spend = [this](int amount) {
        game.Get<money::CoinsSub>().Fire({.Type = money::CoinsType::Soft,
                                          .Quantity = amount,
                                          .OnSuccessful = Note("paid"),
                                          .OnFail = Note("short")});
    };
    ASSERT_EQ(0, coins());
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Soft, .Quantity = 30});
    spend(20), spend(11), spend(-100);
    EXPECT_EQ("paid;short;", said);
    EXPECT_EQ(10, coins());
    game.Get<money::CoinsAdd>().Fire({.Type = money::CoinsType::Hard, .Quantity = 5});
    EXPECT_EQ(20, game.Get<money::ICoins>().GetRuby());
    game.Frames(2);
    game.Screenshot("coins-short");
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_EQ(10, coins());
    EXPECT_EQ(20, game.Get<money::ICoins>().Get(money::CoinsType::Hard));
}

TEST_F(Money, WhatIsAskedForIsComparedWithAllThatIsHeld) {
    const items::StackContainer& pack = game.Get<items::PlayerBackpacksManager>().GetInventoryWithBags();
    const int wood = pack.Count("Log");
    ASSERT_GE(wood, 2);
    TryRemove({});
    EXPECT_EQ("enough;", said);
    TryRemove({{.Thing = "Log", .Amount = wood}, {.Thing = "Dublon", .Amount = 15}});
    EXPECT_EQ("enough;", said);
    EXPECT_EQ(wood, pack.Count("Log")) << "it only looks";

    const auto offered = game.Hear<items::ThingsOfferNeed>();
    TryRemove(
        {{.Thing = "Log", .Amount = wood - 1}, {.Thing = "Log", .Amount = 3}, {.Thing = "SoftCoin", .Amount = 4}});
    ASSERT_EQ(1u, offered->size());
    const auto& missing = std::get<1>(offered->front());
    ASSERT_EQ(2u, missing.size());
    EXPECT_EQ(-2, missing[0].Amount) << "two rows share what is there";
    EXPECT_EQ(-4, missing[1].Amount);

    game.Get<app::BlockMechanicsService>().Block(app::EMechanic::ThingOffers);
    TryRemove({{.Thing = "Log", .Amount = wood + 1}});
    EXPECT_EQ("missing;", said);
    EXPECT_EQ(1u, offered->size());
}

TEST_F(Money, CardsBuyPerksThatStayAfterAKill) {
    SetQuests({{"LearnPerk"}});  // the cards' tab is there
    auto& saver = game.Get<PerksSaver>();
    const auto mark = std::make_shared<int>(0);
    saver.Listen({&game, [mark](chains::RedMarkType, int value) { *mark = value; }});
    EXPECT_FALSE(saver.NextLevel(PerkNames::Catcher));
    game.Get<PerkAddSignal>().Fire(2, "quest.First");
    EXPECT_EQ(6, *mark) << "he can afford any one of them";
    EXPECT_TRUE(saver.NextLevel(PerkNames::Catcher));
    EXPECT_EQ(0, *mark);
    game.Get<PerksManager>().PerkChange(PerkNames::Catcher);
    EXPECT_FLOAT_EQ(1.03f, PerksManager::GetCurrentCoef(PerkNames::Catcher));
    EXPECT_FLOAT_EQ(1, PerksManager::GetCurrentCoef(PerkNames::Unbreakable));
    game.Frames(2);
    game.Kill(), game.Start(), game.Frames(2);
    EXPECT_EQ(0, game.Get<PerksSaver>().GetCards());
    EXPECT_FLOAT_EQ(1.03f, PerksManager::GetCurrentCoef(PerkNames::Catcher));
}
