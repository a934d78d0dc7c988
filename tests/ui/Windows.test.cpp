// Windows opened, stacked, covered, queued and closed, by fingers and by the back key, in a scene with all five layers.

#include "engine/container/Service.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Text.h"
#include "engine/input/Keys.h"
#include "engine/scene/ComponentType.h"
#include "game/framework/localization/Localization.h"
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
struct Broken final : engine::Extends<Window<5>> {
    void Show() override { throw std::runtime_error("broken"); }
};

struct Hint final : engine::Extends<Window<6>, ui::IPopUp> {};

std::string Story() { return std::exchange(story, ""); }

struct Stage {
    Stage() {
        auto& container = game.GetProgram().GetSceneContainer();
        container.Bind<Hud>();
        container.Bind<Pack>();
        container.Bind<Note>();
        container.Bind<Craft>();
        container.Bind<Ghost>();
        container.Bind<Broken>();
        container.Bind<Hint>();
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
SERVICE(Broken)
SERVICE(Hint)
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
    stage.game.Get<framework::OnLanguageChanged>().Fire();
    EXPECT_EQ("C listens; ", Story()) << "and writes its words anew";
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

// Settings, their question, settings: each close shows what lay there.
TEST(Windows, TheSameOneTwiceWithAnotherBetween) {
    Stage stage;
    stage.Windows().Window<Hud>().Fire();
    for (const auto open : {+[](ui::WindowsController& all) { all.Window<Note, int>().Fire(1); },
                            +[](ui::WindowsController& all) { all.Window<Hint>().Fire(); },
                            +[](ui::WindowsController& all) { all.Window<Note, int>().Fire(2); }})
        open(stage.Windows());
    Story();
    stage.Back();
    EXPECT_EQ("C hides; G listens; ", Story());
    stage.Back();
    EXPECT_EQ("G hides; C shows; C listens; ", Story()) << "its view went with the second";
    stage.Back();
    EXPECT_EQ("C hides; A listens; ", Story());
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

TEST(Windows, OneThatFailsGivesBackWhatLayBelow) {
    Stage stage;
    stage.Windows().Window<Hud>().Fire();
    Story();
    EXPECT_THROW(stage.Windows().Window<Broken>().Fire(), std::runtime_error);
    EXPECT_EQ("A hides; F hides; A shows; A listens; ", Story());
    EXPECT_EQ(&stage.game.Get<Hud>(), stage.Windows().CurrentWindow());
}

TEST(Windows, TheNextOneFollowsWithoutNamingWhatLiesBetween) {
    Stage stage;
    stage.Windows().Window<Hud>().Fire();
    stage.Windows().Window<Pack>().Fire();
    stage.Windows().OpenNext<Pack>();
    const auto settings = stage.game.Hear<ui::PauseSettings>();
    stage.Back();
    EXPECT_EQ(&stage.game.Get<Pack>(), stage.Windows().CurrentWindow());
    EXPECT_TRUE(settings->empty());
}

TEST(Windows, CoveredWhileItFadesInItComesBackWhole) {
    Stage stage;
    engine::Play& game = stage.game;
    stage.Windows().Window<Hud>().Fire();
    stage.Windows().Window<ui::AlertAttentionPopupManager, std::string>().Fire("InventoryFull");
    game.Frames(3);
    stage.Windows().Window<Hud>().Fire();
    game.Frames(3);
    stage.Back();
    game.Frames(3);
    EXPECT_EQ(1, game.At("Layers/Interface/AlertAttentionPopup/Main").Get<engine::Group>()->Alpha());
}

TEST(Windows, ASecondClickOnTheSpotOfAClosedWindowIsForNobody) {
    Stage stage;
    engine::Play& game = stage.game;
    stage.Windows().Window<Hud>().Fire();
    auto ask = stage.Windows().Window<ui::YesNoPopupManager, ui::YesNoPopupManager::Data>();
    const auto spot = [&] { return engine::Finger::PlaceOf(game.At("Layers/Interface/YesNoPopup/Main/Buttons/Yes")); };
    int yes = 0;
    auto open = [&] {
        ask.Fire({.Uid = "Leave", .OnYes = {&game, [&] { ++yes; }}});
        game.Frames(2);
    };
    open();
    const engine::Vector2 place = spot();
    game.Finger().Tap(place);
    game.Seconds(0.1);
    ASSERT_EQ(1, yes);
    open();  // the same place, right away
    game.Finger().Tap(place);
    game.Seconds(0.1);
    EXPECT_EQ(1, yes);
    game.Finger().Tap(place + engine::Vector2{60, 0});  // elsewhere counts at once
    game.Seconds(0.1);
    EXPECT_EQ(2, yes);
    open();
    game.Seconds(0.5);
    game.Finger().Tap(place);
    game.Seconds(0.1);
    EXPECT_EQ(3, yes);
}

TEST(Windows, WhoReachesForTheXOfAWindowThatHasGoneTapsNothingElse) {
    Stage stage;
    engine::Play& game = stage.game;
    stage.Windows().Window<Hud>().Fire();
    auto ask = stage.Windows().Window<ui::YesNoPopupManager, ui::YesNoPopupManager::Data>();
    const std::string popup = "Layers/Interface/YesNoPopup";
    auto open = [&] {
        ask.Fire({.Uid = "Leave"});
        game.Frames(2);
    };
    open();
    const engine::Vector2 x = engine::Finger::PlaceOf(game.At(popup + "/Main/Close"));
    game.Tap(popup + "/Main/Buttons/Yes", 0.3);
    ASSERT_FALSE(game.Find(popup));
    open();  // for whatever lies there now
    game.Finger().Tap(x);
    game.Seconds(0.1);
    EXPECT_TRUE(game.Find(popup));
    game.Seconds(0.5);
    game.Finger().Tap(x);
    game.Seconds(0.1);
    EXPECT_FALSE(game.Find(popup));
    open();  // who has closed it by its X means what he taps next
    game.Seconds(0.5);
    game.Finger().Tap(x);
    game.Seconds(0.1);
    EXPECT_FALSE(game.Find(popup));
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
    stage.Windows().Window<ui::AlertAttentionPopupManager, std::string>().Fire("InventoryFull");
    stage.game.Seconds(3);
    stage.Back();
    stage.game.Seconds(2.5);
    EXPECT_EQ(2, stage.Windows().OpenWindows()) << "covered, it begins anew";
    stage.game.Seconds(1);
    EXPECT_EQ(1, stage.Windows().OpenWindows());
}
