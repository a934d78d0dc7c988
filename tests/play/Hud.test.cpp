// What the screen tells of the player while he plays.

#include "engine/render/Window.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/hud/UIHudStatusBar.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(HudBars, TellHowThePlayerIs) {
    AfterStory game;
    game.Seconds(1);
    auto& status = game.Get<player::PlayerStatus>();
    status.Hunger().SetValue(64);
    status.Thirst().SetValue(22);
    game.Get<player::IHealth>().Change(-38, "Test");
    auto& bar = game.Get<player::UIHudStatusBar>();
    bar.SetLevel(7), bar.SetProgress(0.4f), bar.SetExtProgress(136, 340), bar.ShowExpirience("+ 12");
    game.Seconds(0.5);
    for (const int width : {1280, 960, 1600}) {
        game.GetWorld().Get<Window>().SetSize(width, 720);
        game.Frames(3);
        game.Screenshot("hud-bars-" + std::to_string(width));
    }
}
