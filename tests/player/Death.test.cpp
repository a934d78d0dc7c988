// From the last blow to the return, with the windows' choices made by hand.

#include "engine/scene/Transform.h"
#include "engine/storage/KeyValueStore.h"
#include "game/actions/body/Movement.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/AbTestManager.h"
#include "game/assembly/save/LoadGameManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/death/BreakItemsAfterRespawn.h"
#include "game/player/death/DeathController.h"
#include "game/player/death/DropManCreator.h"
#include "game/player/death/RespawnWindowManager.h"
#include "game/player/death/WatchManager.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/InvulnerableManager.h"
#include "game/player/scales/CharacteristicsManager.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace player;

namespace {

// Plays deaths from the blow to the return and checks what is left of the player. Typically a test
// builds a Life, sends damage through Strike, makes the choice by calling the respawn window's
// manager itself, and goes through Restart to see what was stored. The accessors look their object
// up at every call, so they can be used again after Restart, whereas a reference taken before it
// belongs to the earlier run.
struct Life {
    Life() { game.Seconds(1); }
    app::PlayerJson& Player() { return *game.Get<app::PlayerManager>().GetPlayerJson(); }
    IHealth& Health() { return game.Get<IHealth>(); }
    int Hunger() { return game.Get<ICharacteristicManager>().GetCharacteristic("Hunger")->Value(); }
    void Strike(const std::string& kind, int amount = 1000) { game.Get<app::Damage>().Fire(false, kind, amount); }
    void Restart() { game.Kill(), game.Start(), game.Seconds(1); }
    AfterStory game;
};

}  // namespace

TEST(Death, IsThereAfterARestartUntilHeHasChosen) {
    Life life;
    items::IStorage& belt = life.game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    belt.At(0).Set(life.game.Get<items::Items>().Get("BigAxe"), 1, 40);
    const int watches = life.game.Get<WatchManager>().Watch();
    const auto deaths = life.game.Hear<app::Die>();
    life.Strike("Fall");
    // The second blow hits a man who is already dead. It must not fire Die again, so the count
    // below stays at one.
    life.Strike("Fall");
    life.game.Frames(2);
    ASSERT_EQ(1u, deaths->size());
    EXPECT_TRUE(life.Player().IsDie);

    life.Restart();
    EXPECT_TRUE(life.Player().IsDie);
    life.Health().Change(50, "test");
    EXPECT_EQ(0, life.Health().GetCurrent()) << "the dead can't be healed";
    ASSERT_FALSE(life.game.Get<DeathController>().Record().Belt.empty());
    EXPECT_EQ("BigAxe", life.game.Get<DeathController>().Record().Belt[0].U);

    // The watch is spent first, then the paid return is chosen. Just one frame runs before the
    // restart, so the choice itself has to be stored, not only a finished return.
    life.game.Get<WatchManager>().GetWatchForResurrection();
    life.game.Get<RespawnWindowManager>().OnPaid();
    life.game.Frames(1);
    life.Restart();
    EXPECT_FALSE(life.Player().IsDie) << "what he chose holds, though he left before he was back";
    EXPECT_EQ(life.Health().GetMax(), life.Health().GetCurrent());
    EXPECT_EQ(100, life.Hunger());
    EXPECT_EQ(watches - 1, life.game.Get<WatchManager>().Watch());
    EXPECT_TRUE(life.game.Get<DeathController>().Record().Belt.empty());
}

TEST(Death, WhoLeavesWhileHeIsAskedHasOneHealthLeft) {
    Life life;
    auto& groups = life.game.Get<app::AbTestManager>();
    // Moves on from group to group until the near-death window is the one in force. The loop ends
    // only because NextTest gets round to that group.
    while (groups.GetGroupForTest("PlayerDeathTest") != app::AbTestGroupName::NearDeathShow)
        groups.NextTest("PlayerDeathTest");
    const auto deaths = life.game.Hear<app::Die>();
    const int hunger = life.Hunger();
    life.Strike("Bandit");
    life.Strike("Bandit");
    life.game.Seconds(1);
    // Two deadly blows fell, yet no Die is heard while the question is open. Leaving now costs
    // neither the life nor any hunger, but health comes back as 1.
    EXPECT_TRUE(deaths->empty());
    life.Restart();
    EXPECT_FALSE(life.Player().IsDie);
    EXPECT_EQ(1, life.Health().GetCurrent());
    EXPECT_EQ(hunger, life.Hunger());
}

TEST(Death, AFreeReturnCostsHalfAndWearsThings) {
    // What is left is rounded, and halves go to the even neighbour: 5 at 50 percent leaves 2.5 and
    // gives 2, while 3 leaves 1.5 and gives 2 as well. A remainder that rounds to 0 becomes -1, as
    // with 1 at 50 percent, but things that start at 0 or -1 keep their value.
    for (const auto& [durability, percent, expected] :
         {std::tuple{5, 50, 2}, {3, 50, 2}, {1, 50, -1}, {0, 50, 0}, {-1, 50, -1}, {7, 0, 7}, {7, 100, -1}})
        EXPECT_EQ(expected, BreakItemsAfterRespawn::Worn(durability, percent)) << durability << " by " << percent;

    Life life;
    life.Strike("Hunger");
    life.game.Get<RespawnWindowManager>().OnNewGame();
    life.game.Get<assembly::LoadGameManager>().Load();
    EXPECT_EQ(50, life.Health().GetCurrent());
    EXPECT_EQ(50, life.Hunger());
}

TEST(Death, WhoIsSafeLosesNothingUntilTheSceneEnds) {
    Life life;
    life.Strike("Fall", 10);
    const float health = life.Health().GetCurrent();
    life.game.Get<InvulnerableManager>().SetInvulnerable();
    life.Strike("Fall", 10);
    EXPECT_EQ(health, life.Health().GetCurrent());
    // The protection has run out by 5.1 seconds, so the same blow of 10 counts again.
    life.game.Seconds(5.1);
    life.Strike("Fall", 10);
    EXPECT_EQ(health - 10, life.Health().GetCurrent());
    // A static flag outlives the game object, so a new start has to clear it. Left on, it would
    // leak into whatever runs next in this process.
    CharacteristicsManager::IsImmortal = true;
    life.Restart();
    EXPECT_FALSE(CharacteristicsManager::IsImmortal);
}

TEST(Death, LeavesABodyThatLiesInItsPlaceForTenMinutes) {
    Life life;
    life.Strike("Fall");
    life.game.Get<RespawnWindowManager>().OnPaid();
    life.game.Get<CreateDropFromPlayer>().Fire({"Log", 7});
    life.game.Seconds(1);
    life.Restart();
    // Announces a place with a fresh object and asks which body was made for it; the answer is
    // null where none lies.
    auto build = [&](const std::string& place) {
        life.game.Get<world::MapLocationCreated>().Fire(place, life.game.GetWorld().Make("Place"));
        return life.game.Get<DropManCreator>().Get();
    };
    EXPECT_FALSE(build("Elsewhere"));
    const loot::DropContainerComponent* body = build(world::MapLocationManager::CurrentLocation);
    ASSERT_TRUE(body);
    EXPECT_EQ("PlayerCorpse", body->Uid);
    life.game.GetWorld().Find<actions::Movement>()->ForceRotateTo(body->GetTransform().Position());
    life.game.Seconds(2);
    life.game.Screenshot("corpse");

    // The backpack serves only as a container here: emptied and given 3 logs, it is handed over as
    // the new contents of the body.
    items::IStorage& left = life.game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
    left.Clear(true);
    left.At(0).Set(life.game.Get<items::Items>().Get("Log"), 3);
    life.game.Get<DropManCreator>().ChangeDrop("PlayerCorpse", left);
    life.game.Frames(1);
    EXPECT_NE(std::string::npos, life.game.GetOutside().GetStore().Get("drop.map.value").find("\"Quantity\":3"));
    // 600 seconds are the ten minutes. The place that yielded the body before now yields null.
    life.game.MoveDate(600);
    life.Restart();
    EXPECT_FALSE(build(world::MapLocationManager::CurrentLocation));
}
