// What the story gives once for nothing.

#include "game/stations/upgrades/FreeUpgrade.h"
#include "tests/support/Play.h"
#include "tests/support/Quests.h"

#include <gtest/gtest.h>

namespace stations {

// Checks that the two gifts end by different calls: DisableFor ends the Workbench's but leaves the
// Campfire's, which waits for DisableForCampfire. Once both are used up, IsFree has nothing left
// to give.
TEST(Gifts, HurryingTheCampfireDoesNotUseUpItsImprovement) {
    engine::Play game{{.Scene = "Game"}};
    game.Frames(2);
    FreeUpgrade& gifts = game.Get<FreeUpgrade>();
    SetQuests({{"CampfireUpgrade"}, {"CraftRope"}});
    gifts.DisableFor("Campfire");
    EXPECT_TRUE(gifts.IsFreeForCampfire());
    gifts.DisableForCampfire();
    EXPECT_FALSE(gifts.IsFreeForCampfire());
    EXPECT_TRUE(gifts.IsFreeForWorkbench());
    gifts.DisableFor("Workbench");
    EXPECT_FALSE(gifts.IsFree(true));
}

}  // namespace stations
