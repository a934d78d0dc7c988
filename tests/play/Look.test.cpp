// What a stranger sees first: build/play/look-*.png.

#include "engine/scene/SceneObject.h"
#include "game/actions/body/Movement.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using engine::Play;

TEST(Look, TheMenuAndTheFirstView) {
    {
        Play menu({.Scene = "Map"});
        menu.Seconds(2);
        menu.Tap("PrivacyUpdateWindow/Main/Buttons/Accept", 1);
        menu.Screenshots("look-menu");
    }
    Play game({.Scene = "Game"});
    game.Seconds(3);
    game.Screenshots("look-first");
    EXPECT_LT(90, game.Get<actions::Movement>().YawValue()) << "he wakes looking along the deck, not at the stove";
}
