// A gift a day, by touches: build/play/gifts-*.png.

#include "engine/gui/ScrollView.h"
#include "engine/input/Keys.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/chains/checks/PlayerFightChecker.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/menus/rateus/RateUsController.h"
#include "game/offers/daily/DailyRewardsState.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace offers;

namespace offers {
class DailyRewardsWindowManager;
}

namespace {

constexpr int day = 24 * 60 * 60;

struct Guest : AfterStory {
    Guest() : AfterStory({.Scene = "Game"}, {.Offers = true}) {}
    DailyRewardsState& Gifts() { return Get<DailyRewardsState>(); }
    int Waiting() { return *Gifts().AvailableRewardsCounter(); }
    void Again(double seconds = 0) {
        Frames(2), Kill();
        MoveDate(seconds);
        Start(), Seconds(0.5);
    }
    void Take() {
        Seconds(0.4);
        Finger().Tap(At("DailyRewards/Main/Take"));
        Frames(2);
    }
};

}  // namespace

TEST(Gifts, OneComesWithEachDayOfPlayAndWaits) {
    Guest game;
    EXPECT_EQ(1, game.Waiting());
    game.Again(2 * 60 * 60);
    EXPECT_EQ(1, game.Waiting()) << "the same day";
    game.Again(5 * day);
    EXPECT_EQ(2, game.Waiting()) << "days without him bring none";
    game.MoveDate(60 * 60);  // past midnight
    game.Frames(2);
    EXPECT_EQ(3, game.Waiting());

    // A clock that was ahead and is right again holds nothing up.
    game.Again(300 * day);
    EXPECT_EQ(4, game.Waiting());
    game.Again(-300 * day);
    EXPECT_EQ(4, game.Waiting());
    game.Again(day);
    EXPECT_EQ(5, game.Waiting());
    game.MoveDate(-20 * day);
    game.Frames(2);
    game.MoveDate(day + 60);
    game.Frames(2);
    EXPECT_EQ(6, game.Waiting());
}

TEST(Gifts, AreTakenByTheKeyThatTakesEverything) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);  // he knows his way home
    game.Again(day);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    auto& keys = game.GetWorld().Get<engine::Keys>();
    const auto press = [&] { game.Seconds(0.8), keys.Press("E"), game.Frames(2), keys.Release("E"), game.Frames(2); };
    press(), press();  // a gift, and what tells of it
    EXPECT_EQ(1, game.Waiting());
    press();
    EXPECT_EQ(0, game.Waiting());
}

TEST(Gifts, ComeByThemselvesAndAreTakenOnce) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);  // he knows his way home
    game.Again(day);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    game.Seconds(0.8);
    game.Screenshots("gifts-calendar");
    const auto before = game.Everything();
    game.Take();
    game.Again();
    EXPECT_EQ(1, game.Waiting());
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    game.Take();
    game.Seconds(0.6);
    game.Screenshot("gifts-taken");
    EXPECT_EQ(0, game.Waiting());
    game.PressBack();
    game.Seconds(0.5);
    game.Finger().Tap(game.At("DailyRewards/Main/Wait"));
    game.Seconds(0.5);
    game.Screenshot("gifts-wait");
    game.Finger().Tap(*game.At("DailyRewards/Main/Strip/Content").Children()[1]);
    game.Seconds(0.5);
    game.Screenshot("gifts-had");
    EXPECT_FALSE(game.IsOpen("DailyRewards/Main/Wait")) << "he has had it";
    game.PressBack();
    game.Seconds(0.5);
    EXPECT_FALSE(game.IsOpen("DailyRewards"));
    EXPECT_FALSE(game.IsOpen("DailyRewardIconView/Button"));
    game.MoveDate(day);
    game.Seconds(0.5);
    game.Screenshot("gifts-icon");
    game.Finger().Tap(game.At("DailyRewardIconView/Button"));
    game.Seconds(0.5);
    EXPECT_TRUE(game.IsOpen("DailyRewards"));
}

TEST(Gifts, TheMouseWheelTurnsThemDayByDay) {
    Guest game;
    game.Get<ui::WindowsController>().Window<DailyRewardsWindowManager>().Fire();
    game.Seconds(1);
    const engine::SceneObject& strip = game.At("DailyRewards/Main/Strip");
    auto& touches = game.GetWorld().Get<engine::Touches>();
    touches.Hover(engine::Finger::PlaceOf(strip));
    const auto days = [&] {
        return strip.Get<engine::ScrollView>()->Position().x * static_cast<float>(game.Gifts().Rewards().size() - 1);
    };
    for (const auto& [lines, day] : std::vector<std::pair<float, int>>{{-1, 1}, {-1, 2}, {-4, 3}, {1, 2}, {20, 0}}) {
        touches.Scroll({0, lines});
        game.Seconds(1);
        EXPECT_NEAR(day, days(), 0.01) << lines;
        EXPECT_EQ(day == 0, game.IsOpen("DailyRewards/Main/Take"));
    }
}

// The place comes after its own loading screen, and would end the pause of a window that has opened behind that.
TEST(Gifts, AreLookedAtInPeaceWhereverHeWakes) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);
    game.GoDown();
    game.Again(day);
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    const auto hunger = [&] { return game.Get<player::ICharacteristicManager>().GetCharacteristic("Hunger")->Value(); };
    const float before = hunger();
    game.Seconds(90);
    EXPECT_EQ(before, hunger());
}

TEST(Gifts, DontDisturbWhoHasBegunSomething) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);
    game.Again();
    auto& keys = game.GetWorld().Get<engine::Keys>();
    keys.Press("W"), game.Seconds(40), keys.Release("W");
    game.Seconds(3);
    EXPECT_FALSE(game.IsOpen("DailyRewards"));
    EXPECT_TRUE(game.IsOpen("DailyRewardIconView/Button"));
}

TEST(Gifts, WhoLeavesOneIsNotAskedAfterEachWindow) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);
    game.Again();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    game.PressBack();
    game.Seconds(0.5);
    game.Tap("UIControll/Backpack", 0.7);
    game.PressBack();
    game.Seconds(1);
    EXPECT_TRUE(game.IsOpen("UIControll/Backpack"));
    EXPECT_FALSE(game.IsOpen("DailyRewards"));
    EXPECT_TRUE(game.IsOpen("DailyRewardIconView/Button"));
}

// Whoever kills the game before the strip of prizes has the box.
TEST(Gifts, ABoxLiesInTheMailUntilItsPrizeIsDrawn) {
    Guest game;
    game.Get<menus::RateUsController>().Show(true);
    const auto& gifts = game.Gifts().Rewards();
    const int box = static_cast<int>(std::ranges::find(gifts, "SuperBox", &items::ItemForAdd::Uid) - gifts.begin());
    while (game.Gifts().NextRewardIdx() <= box) game.Gifts().Unlock(game.Gifts().LastEnterTick());
    for (int i = 0; i < box; ++i) game.Gifts().Collect(i);
    game.Again();
    ASSERT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
    game.Take();
    game.Seconds(0.5);
    game.Screenshot("gifts-box");
    game.Again();
    EXPECT_EQ(0, game.Waiting());
    EXPECT_EQ(1, game.Get<shop::MailManager>().GetLootboxCount("SuperBox"));
}

// It lay behind his backpack when a wolf came, as any window may that opens by itself.
TEST(Gifts, WaitUntilAFightIsOver) {
    AfterStory game({.Scene = "Game"});
    game.GoDown();
    game.Seconds(1);
    const engine::Vector3 at = game.Player().Position() + engine::Vector3{0, 5, 9};
    auto* wolf = game.Get<enemies::IIndependentEnemyFabric>().Create("Wolf", at, {0, 180, 0}, true);
    ASSERT_TRUE(game.Until([&] { return game.Get<chains::PlayerFightChecker>().IsInFight(); }, 5));
    game.Tap("UIControll/Backpack", 0.6);
    game.Get<ui::WindowsOpenSequencer>().AddInQueue<DailyRewardsWindowManager>();
    game.PressBack();
    game.Seconds(2);
    EXPECT_FALSE(game.IsOpen("DailyRewards"));
    game.Get<actions::PlayerDoesDamage>().Fire(wolf, 1000);
    game.Seconds(1);
    EXPECT_FALSE(game.IsOpen("DailyRewards")) << "he still strikes";
    EXPECT_TRUE(game.Until([&] { return game.IsOpen("DailyRewards"); }, 5));
}
