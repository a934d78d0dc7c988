// Whoever makes something for his raft is turned to where it fits.

#include "game/building/pieces/NewConstructions.h"
#include "tests/support/Carpenter.h"

namespace {

// Crafts building pieces and checks that the player is turned to a place where they fit. Make goes
// straight to the craft service and waits a second; IsRight, Stand and Hammer come from Carpenter.
struct Maker : Carpenter {
    void Make(const std::string& uid) {
        const items::Item* piece = game.Get<items::Items>().Get(uid);
        game.Get<craft::CraftBuildingService>().Craft({.Thing = {uid}, .Item = piece, .Amount = 1}, 1, "", true, {});
        game.Seconds(1);
    }
};

}  // namespace

TEST(Aims, WhatIsMadeIsAimedAtWhereItFits) {
    Maker player;
    using enum building::NewConstructionTypes;
    // No wall has been built yet, so the lantern has nowhere to hang and the aim must be wrong.
    player.Make("Lantern");
    player.game.Screenshot("aim-no-wall");
    EXPECT_FALSE(player.IsRight()) << "he is told that it wants a wall";
    player.Tap("ReplacePanel/Cancel");
    const auto& table = player.game.Get<items::Items>();
    for (const float yaw : {180.f, 60.f})
        for (const building::NewConstructionsValue& row : player.game.Get<building::NewConstructions>().All()) {
            // Left out are rows of certain types, three pieces by name and whatever no recipe
            // makes.
            if (row.Type == ForbiddenZone || row.Type == Extended || row.Type == Extractor || row.Uid == "Platform" ||
                row.Uid == "WindNet" || row.Uid == "Canopy" || !table.GetRecipeWithResultItem(row.Uid))
                continue;
            player.Stand(0, -1.5f, yaw);
            player.Look(0, 0);
            player.Make(row.Uid);
            EXPECT_TRUE(player.IsRight()) << row.Uid << " " << yaw;
            player.game.Screenshot("aim-" + row.Uid);
            if (row.Uid == "ReedWall") player.Hammer();  // what hangs on walls comes after it
            // A panel left open would carry this piece over into the next round.
            if (player.game.IsOpen("ReplacePanel/Cancel")) player.Tap("ReplacePanel/Cancel");
        }
}
