// How the shop draws, counts and waits.

#include "engine/core/Random.h"
#include "game/framework/storage/IDataService.h"
#include "game/framework/time/TimeProviders.h"
#include "game/shop/advanced/StopTimersManager.h"
#include "game/shop/lootboxes/LootBoxes.h"
#include "game/shop/rubrics/CycledShopData.h"
#include "game/shop/rubrics/PurchaseService.h"
#include "game/shop/rubrics/RubricsState.h"
#include "game/shop/rubrics/Slot.h"
#include "game/shop/rubrics/SlotFabric.h"
#include "game/shop/rubrics/VerticalShopTimer.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <set>

using namespace shop;

TEST(LootBox, NothingComesAgainTooSoonAndASpecialPrizeBringsAPlainOne) {
    LootBoxModel box{.Uid = "Box", .WithoutRepeat = 2};
    for (int i = 0; i < 9; ++i) box.Items.push_back({.Name = std::to_string(i), .Chance = 10});
    box.Items[8].Icon = "superbox_cell_star";
    engine::Random random(7);
    RandomIgnore draw(box);
    std::vector<std::vector<int>> last;
    bool hasSeenSpecial = false;
    for (int i = 0; i < 300; ++i) {
        const std::vector<int> prizes = draw.Draw(random);
        ASSERT_EQ(prizes.back() == 8 ? 2u : 1u, prizes.size());
        hasSeenSpecial |= prizes.back() == 8;
        for (std::size_t ago = 1; ago <= 2 && ago <= last.size(); ++ago)
            for (const int each : prizes) EXPECT_EQ(0, std::ranges::count(last[last.size() - ago], each)) << i;
        last.push_back(prizes);
    }
    EXPECT_TRUE(hasSeenSpecial);
}
TEST(LootBox, WithAllPrizesBarredNoneIs) {
    engine::Random random(7);
    RandomIgnore draw({.Uid = "Box", .WithoutRepeat = 5, .Items = {{.Name = "Rope", .Chance = 1}}});
    for (int i = 0; i < 9; ++i) EXPECT_EQ(std::vector<int>{0}, draw.Draw(random));
}

TEST(TodaysGoods, ArePricedForTheEye) {
    for (const auto& [price, shown] :
         std::map<float, int>{{3.4f, 3}, {19.6f, 20}, {21, 25}, {26, 30}, {44.5f, 45}, {160, 160}})
        EXPECT_EQ(shown, CycledShopData::GetBeautyPrice(price)) << price;
}
TEST(TodaysGoods, AreAllDifferentAndTheSameForTheSameSeed) {
    AfterStory game;
    const auto& data = game.Get<CycledShopData>();
    for (int seed = 0; seed < 200; ++seed) {
        engine::SeededRandom one(seed), other(seed);
        const auto lots = data.Draw(7, 2, one), again = data.Draw(7, 2, other);
        ASSERT_EQ(7u, lots.size());
        std::set<std::string> items;
        for (std::size_t i = 0; i < lots.size(); ++i) {
            EXPECT_TRUE(items.insert(lots[i].ItemUid).second) << lots[i].ItemUid;
            EXPECT_EQ(lots[i].ItemUid, again[i].ItemUid);
            EXPECT_EQ(lots[i].Amount, again[i].Amount);
            EXPECT_GE(lots[i].Payout.Price, 1);
            EXPECT_TRUE(!lots[i].Payout.OldPrice || lots[i].Payout.OldPrice >= lots[i].Payout.Price);
        }
        using enum ECurrencyType;
        for (int i = 0; const ECurrencyType each : {Video, Video, Soft, Hard, Hard, Hard, Hard})
            EXPECT_EQ(each, lots[i++].Payout.CurrencyType);
    }
}

// Weapons that are sold are finds, even where their row tells neither rarity nor stars.
TEST(Goods, AreAtLeastOfOneStar) {
    AfterStory game;
    for (const auto& [uid, rare, stars] : {std::tuple("Bow", 1, 1), {"Bow.3.2", 3, 2}, {"Rope", 0, 0}}) {
        const auto product =
            game.Get<ProductFabric>().Create({.Uid = uid, .Type = EProductType::ItemsPack, .Rewards = {{uid, 1}}});
        const items::ItemForAdd sold = product->Show().Items.at(0);
        EXPECT_EQ(std::pair(rare, stars), std::pair(sold.Rare, sold.Stars)) << uid;
    }
}

// The shop changes at four, today's goods at five: once, whether the game runs then or not.
TEST(ShopsDay, BeginsOnceWhetherHePlaysOrNot) {
    AfterStory game;
    game.WaitForRaft();
    int days = 0;
    const auto listen = [&] { game.Get<RotaryShopUpdateTimer>().OnEnd.Listen(&game, [&] { ++days; }); };
    const auto goods = [&] {
        std::string all;
        for (const auto& slot : game.Get<RubricsState>().Find("Daily")->Slots()) all += slot->Product->Uid + " ";
        return all;
    };
    listen();
    const std::string today = goods();
    const auto left = [&] { return static_cast<double>(game.Get<RotaryShopUpdateTimer>().GetTicksToUpdate()) / 1e7; };
    EXPECT_GT(left(), 0);
    EXPECT_LE(left(), 24 * 3600 + 1);
    game.Restart();
    EXPECT_EQ(today, goods()) << "the same lie there";

    game.MoveDate(left() + 10);
    game.Restart();
    const std::string tomorrow = goods();
    EXPECT_NE(today, tomorrow);
    listen();
    game.Seconds(5);
    EXPECT_EQ(0, days) << "once is enough";
    EXPECT_EQ(tomorrow, goods());
}

// A clock that was a month ahead doesn't shut the shop for a month.
TEST(ShopsDay, ComesThoughTheClockWasAhead) {
    AfterStory game;
    game.WaitForRaft();
    const auto restart = [&](double hours) {
        game.Frames(2), game.Kill();
        game.MoveDate(hours * 3600);
        game.Start(), game.WaitForRaft();
    };
    restart(30 * 24), restart(-30 * 24);
    const auto day = [&] { return game.Get<framework::IDataService>().GetInt("verticalShop.rotaryDay"); };
    const int before = day();
    restart(13), restart(13);
    EXPECT_LT(before, day());
}

// The store answers when the next day has begun: what he buys is yesterday's, and today's is all there.
TEST(ShopsDay, MayBeginWhileHePays) {
    AfterStory game;
    game.WaitForRaft();
    const auto slot = [&](const char* rubric, const char* product) {
        for (const auto& each : game.Get<RubricsState>().Find(rubric)->Slots())
            if (each->Product->Uid.ends_with(product)) return each;
        return std::shared_ptr<Slot>();
    };
    const auto buy = [&](const std::shared_ptr<Slot>& bought) {
        game.Get<PurchaseService>().Purchase(bought);
        game.MoveDate(24 * 3600 + 2);
        game.Frames(2);
        EXPECT_NE(bought, slot("Currency", bought->Product->Uid.c_str())) << "the shop has changed";
        game.Seconds(3);
    };
    const int before = game.Dublons();
    buy(slot("Currency", "Dublons120"));
    EXPECT_EQ(before + 240, game.Dublons());
    EXPECT_EQ(120, slot("Currency", "Dublons120")->Product->Show().Amount) << "the first pack is twice as large, once";
    buy(slot("Currency", "DublonsFree"));
    EXPECT_EQ(before + 242, game.Dublons());
    game.Restart();
    EXPECT_NE("waiting", slot("Currency", "DublonsFree")->Payout->Uid()) << "that was yesterday's";
}

// Whoever sets his clock back waits no longer than the rest lasts.
TEST(StopTimers, NeverLastLongerThanTheyWereSetFor) {
    AfterStory game;
    auto& timers = game.Get<IStopTimers>();
    timers.Start("craft.food");
    const std::int64_t all = timers.GetCurrentTime("craft.food");
    EXPECT_GT(all, 0);
    game.MoveDate(-90 * 24 * 3600);
    EXPECT_LE(timers.GetCurrentTime("craft.food"), all);
    game.MoveDate(91 * 24 * 3600);
    EXPECT_LE(timers.GetCurrentTime("craft.food"), 0);
}
