// Somebody presses whatever he sees, as fast as he can, and is hit and called away meanwhile; now and then the game is
// killed. He always finds back to his raft, and all is as it was.

#include "engine/audio/Audio.h"
#include "engine/gui/Slider.h"
#include "engine/scene/Scenes.h"
#include "engine/time/Clock.h"
#include "game/app/startup/Loading.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/widgets/UISimpleButton.h"
#include "game/ui/windows/WindowsController.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <random>

using namespace engine;

namespace {

struct Restless : AfterStory {
    std::mt19937 chance{3};
    std::string did;  // since he was last on his raft
    int Any(std::size_t count) { return static_cast<int>(chance() % count); }
    void Note(const std::string& what) { did += what + "\n"; }
    bool IsOnRaft() {
        return GetWorld().Get<Scenes>().Active().Name() == "Game" && !Get<app::Loading>().Object().Active();
    }

    // In one of the open windows, or in the HUD.
    SceneObject* AnyControl() {
        std::map<std::string, std::vector<SceneObject*>> windows;
        const auto add = [&](const Component& control) {
            const std::string path = control.Object().Path();
            if (path.starts_with("Screen/")) windows[path.substr(0, path.find('/', 17))].push_back(&control.Object());
        };
        for (const auto* button : GetWorld().FindAll<ui::UISimpleButton>()) add(*button);
        for (const auto* slider : GetWorld().FindAll<Slider>()) add(*slider);
        if (windows.empty()) return nullptr;
        const auto& controls = std::next(windows.begin(), Any(windows.size()))->second;
        return controls[Any(controls.size())];
    }
    void PressAnything() {
        SceneObject* control = AnyControl();
        if (!control) return Frames(20);
        Note(control->Path());
        const Vector2 place = engine::Finger::PlaceOf(*control);
        Finger().Tap(place);
        if (!Any(4)) Frames(Any(3)), Finger(1).Tap(place);
        Frames(1 + Any(2) * Any(60));
    }
    void PressOn() {
        switch (Any(40)) {
            case 0: return Note("away"), Fold(Any(2) ? 5 : 50000);
            case 1: return Note("hit"), IsOnRaft() ? Get<app::Damage>().Fire(true, "Test", Any(2) ? 30 : 500) : void();
            case 2: return Note("killed"), Restart();
            case 3:
            case 4:
            case 5: return Note("back"), PressBack();
            default: PressAnything();
        }
    }
    void Restart() {
        Frames(1);
        const auto before = IsOnRaft() ? Everything() : std::map<std::string, int>();
        Kill(), Start();
        EXPECT_TRUE(before.empty() || before == Everything()) << did;
    }

    void FindBack() {
        for (int calm = 0, seconds = 0; calm < 4 && seconds < 90; ++seconds) {  // a death takes a moment
            Seconds(1);
            if (GetProgram().Over()) Quit(), Start();
            const bool isCovered = Get<ui::WindowsController>().OpenWindows() > 1;
            calm = IsOnRaft() && !isCovered ? calm + 1 : 0;
            if (calm) continue;
            if (!isCovered && IsOpen("MainScreen2")) Tap("MainScreen2/Panels/Play");
            for (const char* way : {"PrivacyUpdateWindow/Main/Buttons/Accept", "StatisticsWindow2/Free/Go"})
                if (IsOpen(way)) Tap(way);
            if (Get<ui::WindowsController>().OpenWindows() > 1) PressBack();
        }
        ASSERT_EQ(1, Get<ui::WindowsController>().OpenWindows()) << did;
        EXPECT_EQ(1, GetWorld().GetClock().Scale()) << did;
        EXPECT_EQ(1, GetWorld().Get<Audio>().Volume()) << did;
        EXPECT_TRUE(IsOpen("Player/Head/Hands")) << did;
        did.clear();
    }
};

}  // namespace

TEST(Pressing, WhateverShowsLeadsBack) {
    Restless player;
    for (int i = 0; i < 12 && !HasFailure(); ++i) {
        for (int steps = 0; steps < 20; ++steps) player.PressOn();
        player.FindBack();
    }
}
