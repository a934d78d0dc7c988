// What goes on behind windows, and what doesn't.

#include "game/actions/activities/ActivityController.h"
#include "game/app/statistics/StatisticsManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/consuming/Consumator.h"
#include "game/items/table/Items.h"
#include "game/player/health/IHealth.h"
#include "game/player/scales/ICharacteristicManager.h"
#include "game/player/tabs/MainWindows.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/BackSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

namespace {

struct Reader : AfterStory {
    Reader() { WaitForRaft(), Seconds(1); }
    float Scale(const char* uid) { return Get<player::ICharacteristicManager>().GetCharacteristic(uid)->Value(); }
    void Open(const char* window) { Get<player::MainWindows>().Open(window), Seconds(0.7); }
};

}  // namespace

TEST(Pausing, NobodyStarvesWhileHeReads) {
    Reader game;
    for (const char* window : {"Backpack", "Craft", "Mail", "Skills"}) {
        SCOPED_TRACE(window);
        game.Open(window);
        ASSERT_LT(1, game.Get<ui::WindowsController>().OpenWindows());
        const float hunger = game.Scale("Hunger"), thirst = game.Scale("Thirst");
        game.Seconds(90);
        EXPECT_EQ(hunger, game.Scale("Hunger"));
        EXPECT_EQ(thirst, game.Scale("Thirst"));
        game.Get<ui::OnBackFull>().Fire(), game.Seconds(0.5);
    }
    const float hunger = game.Scale("Hunger");
    game.Seconds(90);
    EXPECT_GT(hunger, game.Scale("Hunger"));

    // A meal is no matter of time: raw meat fills him, and harms him.
    game.Give("Meat");
    game.Open("Backpack");
    const float health = game.Get<player::IHealth>().GetCurrent(), before = game.Scale("Hunger");
    game.Get<items::Consumator>().Consume(
        *game.Get<items::PlayerBackpacksManager>().GetLargeBackpack().GetFirstCellWithItem("Meat"));
    game.Seconds(0.5);
    EXPECT_EQ(health - 5, game.Get<player::IHealth>().GetCurrent());
    EXPECT_LT(before, game.Scale("Hunger"));
}

TEST(Pausing, HeLivedAsLongAsTimePassed) {
    Reader game;
    const auto lived = [&] { return game.Get<app::StatisticsManager>().Get("player.gameTime"); };
    game.Get<ui::OnBackFull>().Fire();
    game.Seconds(16);
    const double before = lived();
    for (int i = 0; i < 10; ++i) {
        game.Open("Backpack");
        game.Get<ui::OnBackFull>().Fire(), game.Seconds(0.3);
    }
    game.Fold(1000);
    game.Seconds(16);
    EXPECT_NEAR(26, lived() - before, 17) << "to the last save";
}

// However he drinks, and wherever there is room for it.
TEST(Pausing, ADrinkLeavesItsBottle) {
    Reader game;
    items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    const items::Item& drink = *game.Get<items::Items>().Get("Bottle");
    belt.At(1).Reset(), belt.At(1).Put(drink, 2);
    belt.Fire();
    game.Seconds(1);
    const int empty = game.Everything()["EmptyBottle"];
    game.Get<actions::ActivityController>().PressButton(1);
    game.Seconds(1);
    EXPECT_EQ(1, belt.At(1).Quantity);
    EXPECT_EQ(empty + 1, game.Everything()["EmptyBottle"]);

    game.FillBackpack();
    belt.At(1).Reset(), belt.At(1).Put(drink, 2);
    const int mails = game.Get<shop::MailManager>().CountMessages(),
              windows = game.Get<ui::WindowsController>().OpenWindows();
    game.Get<items::Consumator>().Consume(belt.At(1));
    game.Seconds(1);
    EXPECT_EQ(mails + 1, game.Get<shop::MailManager>().CountMessages());
    EXPECT_EQ(windows, game.Get<ui::WindowsController>().OpenWindows()) << "no window for a bottle";
}
