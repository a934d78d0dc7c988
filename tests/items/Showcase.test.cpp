#include "engine/scene/Transform.h"
#include "game/items/viewer/Item3dController.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

// While the game starts: what steps out at one end comes in at the other.
TEST(Showcase, IsARing) {
    engine::Play game;
    auto& showcase = game.Get<items::Item3dController>();
    std::string seen;
    const float middle = game.GetWorld().Find<items::Items3dView>()->GetTransform().Position().x;
    const items::Item3dController::OnSwitched told{&game, [&](items::Item3dView& thing) {
                                                       seen += thing.Uid() + " ";
                                                       EXPECT_NEAR(middle, thing.GetTransform().Position().x, 1e-3f)
                                                           << seen;
                                                   }};
    for (const bool next : {true, true, true, true, false, false, false, false, false, false}) {
        next ? showcase.NextItem(0.01f, told) : showcase.PreviousItem(0.01f, told);
        game.Frames(2);
    }
    EXPECT_EQ("Watch Canister Gourd Lantern Gourd Canister Watch BigAxe Lantern Gourd ", seen);
}
