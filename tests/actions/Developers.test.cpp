// What only developers want: no scene has it. The picture: build/play/developers.png.

#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/actions/body/MovementSettings.h"
#include "game/actions/body/SprintManager.h"
#include "game/actions/dormant/SprintConfigurer.h"
#include "game/app/dormant/TestMessage.h"
#include "game/ui/windows/WindowLayers.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

TEST(Developers, TuneTheSpeedAndMarkTheirBuilds) {
    AfterStory game;
    game.Seconds(1);
    const auto put = [&](const char* name) {
        const auto original = game.GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        engine::Instantiate(game.GetProgram().GetSceneContainer(), original->Object(),
                            {.Parent = &game.Get<ui::UIHudInterface>().Object()});
    };
    put("Windows/SprintConfigurer"), put("Project/TestMessage");
    game.Frames(2);
    const float walk = game.Get<actions::MovementControllerSettings>().Settings().OutRaft,
                run = game.Get<actions::SprintSettings>().SprintSpeedOnLand;
    game.Tap("SprintConfigurer/Walk/1");
    for (const char* button : {"3", "2"}) game.Tap(std::string("SprintConfigurer/Run/") + button);
    EXPECT_FLOAT_EQ(walk + 1, game.Get<actions::MovementControllerSettings>().Settings().OutRaft);
    EXPECT_FLOAT_EQ(run + 9, game.Get<actions::SprintSettings>().SprintSpeedOnLand);
    EXPECT_EQ(engine::ToText(run + 9), game.At("SprintConfigurer/Run/Value").Get<engine::Text>()->GetText());
    EXPECT_TRUE(game.At("TestMessage/Words").Get<engine::Text>()->GetText().starts_with("!TEST BUILD! !TEST"));
    game.Screenshot("developers");
}
