// The first place of the game is text; these are the distances that its rules lean on.

#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "game/world/flight/FlyView.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Raft, HangsHighAboveTheLandAndItsLadderEndsAtTheLookout) {
    Play game({.Scene = "Game"});
    game.Seconds(1);
    const float deck = game.At("Pieces/WoodenFoundation.0").GetTransform().Position().y;
    EXPECT_NEAR(0, deck - game.Get<world::FlyView>().Position().y, 0.001f) << "storeys are counted from there";
    EXPECT_GT(deck, 40 + game.GetWorld().Find<Terrain>()->Samples().Most) << "whoever falls there can't come back";

    const Bounds trigger = game.At("Pieces/Lookout.0/Ladder").Get<BoxCollider>()->Bounds();
    EXPECT_NEAR(deck + 4, trigger.Center.y + trigger.Size.y / 2, 0.001f) << "the lookout's floor";
}
