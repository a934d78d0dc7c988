// What fingers and keys do on the controls.

#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/body/StealthManager.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/hud/UIHudControlsPanel.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

void PressBack(engine::Play& game) {
    auto& back = game.GetWorld().Get<engine::BackKey>();
    back.Press(), game.Frames(1), back.Release(), game.Frames(3);
}

}  // namespace

TEST(Hud, TheViewFollowsTheFingerAndRestsWithIt) {
    Yard yard(true);
    auto thumb = yard.game.Finger(1);
    thumb.Down(engine::Vector2{900, 300});
    yard.game.Frames(1);
    thumb.MoveBy({60, 30});
    yard.game.Frames(3);
    const float yaw = yard.Body().YawValue(), pitch = yard.Body().PitchValue();
    EXPECT_GT(yaw, 5);
    EXPECT_GT(pitch, 2) << "up";
    yard.game.Frames(30);
    EXPECT_EQ(yaw, yard.Body().YawValue());
}

TEST(Hud, ADragFromAnActionTurnsTheViewToo) {
    Yard yard(true);
    auto& panel = *yard.game.GetWorld().Find<UIHudControlsPanel>();
    panel.ShowInteractionButton(true), yard.game.Frames(2);
    for (const char* action : {"Action", "QuickAction", "Interaction"}) {
        const float before = yard.Body().YawValue();
        auto thumb = yard.game.Finger(1);
        thumb.Down(*panel.Object().Child(action)), yard.game.Frames(2);
        thumb.MoveBy({-60, 0}), yard.game.Frames(2);
        thumb.Up(), yard.game.Frames(2);
        EXPECT_LT(yard.Body().YawValue(), before - 2) << action;
    }
}

// The player turns away from something and back to it at once.
TEST(Hud, AnActionWantedAgainStaysAndCallsForATap) {
    Yard yard(true);
    auto& panel = *yard.game.GetWorld().Find<UIHudControlsPanel>();
    const engine::SceneObject& button = *panel.Object().Child("Interaction");
    panel.ShowInteractionButton(true), yard.game.Seconds(1);
    panel.ShowInteractionButton(false), yard.game.Seconds(0.3);
    panel.ShowInteractionButton(true);
    panel.SetInteractionActionBlink(true);
    float glow = 0;
    for (int i = 0; i < 90; ++i) {
        yard.game.Frames(1);
        ASSERT_TRUE(button.Active()) << i;
        glow = std::max(glow, button.Child("Glow")->Get<engine::Group>()->Alpha());
    }
    EXPECT_GT(glow, 0.9f);
    panel.ShowInteractionButton(false), yard.game.Seconds(1);
    EXPECT_FALSE(button.Active());
}

TEST(Hud, ALookLockLastsUntilTheLatestEnd) {
    Yard yard(true);
    auto turns = [&] {
        const float before = yard.Body().YawValue();
        auto thumb = yard.game.Finger(1);
        thumb.Down(engine::Vector2{900, 300}), yard.game.Frames(1);
        thumb.MoveBy({40, 0}), yard.game.Frames(2);
        thumb.Up(), yard.game.Frames(2);
        return yard.Body().YawValue() != before;
    };
    EXPECT_TRUE(turns());
    auto& lock = yard.game.Get<app::LockInput>();
    lock.Fire(2);
    lock.Fire(0.5f);
    yard.game.Seconds(1);
    EXPECT_FALSE(turns());
    yard.game.Seconds(1);
    EXPECT_TRUE(turns());

    lock.Fire(0.5f);
    using Ask = ui::YesNoPopupManager;
    yard.game.Get<ui::WindowsController>().Window<Ask, Ask::Data>().Fire({.Uid = "Leave"});
    yard.game.Seconds(1);
    EXPECT_EQ(0, yard.game.Get<framework::JoysPlayerSettings>().Joys().Straight.Value());
    yard.Push({0, 0.5f});
    EXPECT_EQ(0, yard.game.Get<framework::JoysPlayerSettings>().Joys().Straight.Value()) << "a window covers it";
    yard.LetGo();
}

TEST(Hud, OneBackKeyPressClosesOneWindow) {
    Yard yard(true);
    auto& windows = yard.game.Get<ui::WindowsController>();
    using Ask = ui::YesNoPopupManager;
    windows.Window<Ask, Ask::Data>().Fire({.Uid = "Leave"});
    yard.game.Seconds(0.5);
    ASSERT_EQ(2, windows.OpenWindows());
    PressBack(yard.game), PressBack(yard.game);
    yard.game.Seconds(0.5);
    EXPECT_EQ(1, windows.OpenWindows()) << "also who presses twice to be sure";
    yard.game.Seconds(1.1);  // until then he may still mean that window
    PressBack(yard.game);
    yard.game.Seconds(0.5);
    EXPECT_EQ(2, windows.OpenWindows()) << "whether to leave the game";
}

TEST(Hud, HidesWhatLeadsNowhereAndWhatCarriesBuildingsCovers) {
    Yard yard(true);
    auto shown = [&](const char* path) { return yard.game.At(path).ActiveInScene(); };
    EXPECT_TRUE(shown("UIControll/Jump"));
    EXPECT_FALSE(yard.game.IsOpen("UIControll/Interaction")) << "nothing is near";
    yard.game.Get<building::replace::Init>().Fire();
    yard.game.Seconds(1);
    EXPECT_FALSE(yard.game.Find("UIControll/Jump")->ActiveInScene());
    EXPECT_FALSE(yard.game.Find("UIControll/Action")->ActiveInScene());
    yard.game.Get<building::replace::Reset>().Fire();
    yard.game.Seconds(1);
    EXPECT_TRUE(shown("UIControll/Jump"));
    EXPECT_TRUE(shown("UIControll/Action"));
    EXPECT_TRUE(shown("StealthButton"));
    EXPECT_FALSE(yard.game.IsOpen("UIControll/Interaction"));
}

TEST(Hud, KeysAreFingers) {
    Yard yard;
    auto& keys = yard.game.GetWorld().Get<engine::Keys>();
    keys.Press("W");
    yard.game.Seconds(1.5);
    EXPECT_NEAR(4 * 75 / 84.f, yard.Body().Velocity().xz().Length(), 0.1f);
    EXPECT_FALSE(SprintManager::IsSprinting);
    keys.Press("Left Shift");
    yard.game.Seconds(1.5);
    EXPECT_TRUE(SprintManager::IsSprinting);
    keys.Release("W");
    yard.game.Seconds(1.5);
    EXPECT_EQ(0, yard.Body().Velocity().xz().Length()) << "Shift alone moves nobody";
    keys.Press("C"), keys.Release("C");
    yard.game.Frames(5);
    EXPECT_TRUE(StealthManager::IsStealth);
}
