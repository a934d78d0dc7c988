// Windows opened, stacked, covered, queued and closed, by fingers and by the back key, in a scene with all five layers.

#include "engine/container/Service.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "game/ui/popups/AlertAttentionPopup.h"
#include "game/ui/popups/Countdown.h"
#include "game/ui/popups/YesNoPopup.h"
#include "game/ui/windows/NavigationStack.h"
#include "game/ui/windows/PauseSettings.h"
#include "game/ui/windows/TempBlockWindows.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/ui/windows/WindowsOpenSequencer.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

namespace {

// Windows without a look: they tell what happens to them.
std::string story;

template <int N>
struct Window : engine::Implements<ui::IWindowManager, ui::IOpen<int>> {
    void Listen() override { Tell("listens"); }
    void Unlisten() override { Tell("is deaf"); }
    void Show() override { Tell("shows"), Listen(); }
    void Animate() override {}
    void Hide(engine::Callback<> onComplete) override { Tell("hides"), onComplete(); }
    void Open(int value) override { Tell("takes " + std::to_string(value)); }
    void Tell(const std::string& what) { story += std::string(1, char('A' + N)) + " " + what + "; "; }
};
struct Hud final : Window<0> {};
struct Pack final : engine::Extends<Window<1>, ui::IRootWindow> {};
struct Note final : engine::Extends<Window<2>, ui::IPopUp> {};
struct Craft final : engine::Extends<Window<3>, ui::IRootWindow> {};
// Closes itself when it is shown.
struct Ghost final : engine::Extends<Window<4>> {
    explicit Ghost(ui::OnBack& back) : _back(back) {}
    void Show() override { Tell("shows"), _back.Fire(); }
    ui::OnBack& _back;
};

std::string Story() { return std::exchange(story, ""); }

struct Stage {
    Stage() {
        auto& container = game.GetProgram().GetSceneContainer();
        container.Bind<Hud>();
        container.Bind<Pack>();
        container.Bind<Note>();
        container.Bind<Craft>();
        container.Bind<Ghost>();
        game.Frames(2);
        game.Get<ui::NavigationStack>().Unload();  // what the scene opened by itself
        Story();
    }
    ui::WindowsController& Windows() { return game.Get<ui::WindowsController>(); }
    void Back() { game.Get<ui::OnBack>().Fire(); }
    engine::Play game{{.Scene = "Kit"}};
};

}  // namespace

SERVICE(Hud)
SERVICE(Pack)
SERVICE(Note)
SERVICE(Craft)
SERVICE(Ghost)
TRAIT(Hud, ui::IsSequenceAllowed())
TRAIT(Pack, ui::RequiredPauseSettings())

TEST(Windows, StackCoverAndQueue) {
    Stage stage;
    auto& windows = stage.Windows();
    const auto paused = stage.game.Hear<ui::Pause>();
    const auto settings = stage.game.Hear<ui::PauseSettings>();
    windows.Window<Hud>().Fire();
    EXPECT_EQ("A shows; A listens; ", Story());
    windows.Window<Note, int>().Fire(7);
    EXPECT_EQ("A is deaf; C takes 7; C shows; C listens; ", Story());
    windows.Window<Pack>().Fire();  // a root closes the popups above the bottom first
    EXPECT_EQ("C hides; A listens; A hides; B shows; B listens; ", Story());
    EXPECT_EQ(2, windows.OpenWindows());
    stage.game.Get<ui::WindowsOpenSequencer>().AddInQueue<Craft>();
    EXPECT_EQ("", Story()) << "it waits for the HUD";
    stage.Back();
    EXPECT_EQ(2, windows.OpenWindows());
    EXPECT_EQ(&stage.game.Get<Craft>(), windows.CurrentWindow());
    stage.Back();
    stage.Back();
    EXPECT_EQ(1, windows.OpenWindows()) << "the bottom one stays";
    EXPECT_EQ((std::vector<std::tuple<bool>>{{true}, {false}, {true}, {false}, {true}, {false}}), *paused);
    EXPECT_EQ((std::vector<std::tuple<bool>>{{true}, {false}}), *settings);
}

TEST(Windows, OneThatClosesItselfTakesNoOther) {
    Stage stage;
    stage.Windows().Window<Hud>().Fire();
    auto& queue = stage.game.Get<ui::WindowsOpenSequencer>();
    auto& block = stage.game.Get<ui::TempBlockWindows>();
    block.Fire(true);
    queue.AddInQueue<Ghost>();
    queue.AddInQueue<Pack>();
    block.Fire(false);
    EXPECT_EQ(&stage.game.Get<Pack>(), stage.Windows().CurrentWindow()) << "the next in the queue follows at once";
    stage.Back();
    stage.Windows().Window<Ghost>().Fire();
    EXPECT_EQ(&stage.game.Get<Hud>(), stage.Windows().CurrentWindow());
    EXPECT_EQ(1, stage.Windows().OpenWindows());
    stage.Windows().Close<Note>();
    EXPECT_EQ(1, stage.Windows().OpenWindows());
}

TEST(Windows, APopupAnswersFingersAndTheBackKey) {
    Stage stage;
    engine::Play& game = stage.game;
    stage.Windows().Window<Hud>().Fire();
    auto ask = stage.Windows().Window<ui::YesNoPopupManager, ui::YesNoPopupManager::Data>();
    int yes = 0, no = 0;
    auto open = [&] {
        ask.Fire({.Uid = "Leave", .OnYes = {&game, [&] { ++yes; }}, .OnNo = {&game, [&] { ++no; }}});
        game.Seconds(0.5);
    };
    open();
    game.Screenshot("popup-yes-no");
    game.Finger().Tap(game.At("Layers/Interface/YesNoPopup/Main/Buttons/Yes"));
    game.Seconds(0.3);
    EXPECT_EQ(1, yes);
    EXPECT_EQ(1, stage.Windows().OpenWindows());

    open();
    stage.Windows().Window<ui::AlertAttentionPopupManager, std::string>().Fire("InventoryFull");
    game.Seconds(0.5);
    game.Screenshot("popup-attention");
    auto& back = game.GetWorld().Get<engine::BackKey>();
    for (int open : {2, 1}) {  // one press, one window
        back.Press();
        game.Frames(2);
        back.Release();
        game.Frames(3);
        EXPECT_EQ(open, stage.Windows().OpenWindows());
    }
    EXPECT_EQ(1, no);
    open();
    game.Finger().Tap(engine::Vector2{40, 40});  // outside the frame
    game.Seconds(0.3);
    EXPECT_EQ(2, no);
}

TEST(Windows, TheCountdownEndsThePause) {
    Stage stage;
    stage.Windows().Window<Hud>().Fire();
    stage.Windows().Window<ui::CountdownManager, ui::CountdownManager::Data>().Fire(
        {ui::CountdownManager::Place::Start});
    stage.game.Seconds(1.5);
    EXPECT_EQ("2", stage.game.At("Layers/Interface/Countdown/Main/Seconds").Get<engine::Text>()->GetText());
    stage.game.Screenshot("countdown");
    stage.game.Seconds(2);
    EXPECT_EQ(1, stage.Windows().OpenWindows());
}
