// The first place of the game is text; these are the distances that its rules lean on.

#include "engine/physics/Colliders.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Transform.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Raft, HangsHighAboveTheLandAndItsLadderEndsAtTheLookout) {
    Play game({.Scene = "Game"});
    game.Seconds(1);
    const float deck = game.At("Raft/Start/Hull").GetTransform().Position().y;
    EXPECT_NEAR(0.8f, deck - game.At("Raft/Start").Parent()->GetTransform().Position().y, 0.001f);
    EXPECT_GT(deck, 40 + game.GetWorld().Find<Terrain>()->Samples().Most) << "whoever falls there can't come back";

    const Bounds trigger = game.At("Raft/Start/Ladder").Get<BoxCollider>()->Bounds();
    EXPECT_NEAR(deck + 4, trigger.Center.y + trigger.Size.y / 2, 0.001f) << "the lookout's floor";
}
