#include "engine/gui/Text.h"
#include "game/menus/settings/SurvivalPauseManager.h"
#include "game/shop/mail/MailManager.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/doors/CloseDoorPopupManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

TEST(LockedDoor, ALateVideoClosesNoOtherWindow) {
    AfterStory game;
    game.WaitForRaft();
    auto& windows = game.Get<ui::WindowsController>();
    int opened = 0;
    windows.Window<world::CloseDoorPopupManager, world::CloseDoorPopupValue>().Fire(
        {.OnSuccess = {&game, [&] { ++opened; }}});
    game.Seconds(1);
    game.Screenshot("locked-door");
    game.Tap("CloseDoorPopup/Main/Video", 0.1);
    windows.Close<world::CloseDoorPopupManager>();
    windows.Window<menus::SurvivalPauseManager>().Fire();
    game.Seconds(3);
    EXPECT_EQ(1, opened);
    EXPECT_EQ(2, windows.OpenWindows()) << "the settings are still open";
}

// Those in his mail open it, too.
TEST(LockedDoor, OnlyWhoHasNoKeyIsToldSo) {
    AfterStory game;
    game.WaitForRaft();
    int told = 0;
    for (const char keys : {'0', '1', '2'}) {
        if (keys == '1') game.Get<shop::MailManager>().PutMessage({.Item = "Key", .Quantity = 1});
        if (keys == '2') game.Give("Key");
        game.Get<ui::WindowsController>().Window<world::CloseDoorPopupManager, world::CloseDoorPopupValue>().Fire(
            {.OnClose = {&game, [&] { ++told; }}});
        game.Seconds(1);
        EXPECT_TRUE(game.At("CloseDoorPopup/Main/Words").Get<engine::Text>()->GetText().ends_with(keys));
        game.PressBack();
        game.Seconds(1);
        EXPECT_EQ(1, told) << keys;
    }
}
