// The whole body in the real game: hunger, meals, wounds, restarts.

#include "game/app/save/PlayerManager.h"
#include "game/app/save/Snapshot.h"
#include "game/assembly/save/SaveGameManager.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/table/Items.h"
#include "game/player/effects/EffectFabric.h"
#include "game/player/effects/ItemsForConsume.h"
#include "game/player/health/DamageSignals.h"
#include "game/player/health/IHealth.h"
#include "game/player/health/PlayerStatus.h"
#include "game/player/rope/FallInsuranceCharges.h"
#include "game/player/scales/CharacteristicsManager.h"
#include "game/player/scales/ScaleSignals.h"
#include "game/ui/alerts/AlertSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace player;

namespace {

// Wraps the game with short ways to read and move the scales. The services are fetched at each
// call, so the helpers also work after KillAndStart.
struct Body {
    Body() { game.Seconds(1); }
    int Scale(const std::string& uid) { return game.Get<ICharacteristicManager>().GetCharacteristic(uid)->Value(); }
    void SetScale(const std::string& uid, int value) {
        // Change adds rather than sets, so the difference is passed: from 60, a wish for 19 sends
        // -41.
        game.Get<ICharacteristicManager>().Change(uid, {EffectType::increment, 1000, value - Scale(uid), "test"});
    }
    IHealth& Health() { return game.Get<IHealth>(); }
    void Say(const std::string& event) { game.Get<app::CharacteristicChanged>().Fire(event); }
    void KillAndStart() {
        // The save is asked for and given two frames before the kill, so what the tests compare
        // afterwards is what was stored, not what happened to be written earlier.
        game.Get<assembly::SaveGameManager>().Save();
        game.Frames(2);
        game.Kill();
        game.Start();
        game.Seconds(1);
    }
    AfterStory game;
};

}  // namespace

TEST(Body, GrowsHungryHealsWhileItIsFedAndStarves) {
    Body body;
    EXPECT_EQ(60, body.Scale("Hunger"));
    EXPECT_EQ(70, body.Scale("Thirst"));
    body.Health().Change(-40, "test");
    EXPECT_EQ(60, body.Health().GetCurrent());
    // In this time hunger loses 2, thirst 3, and health regains 6, from 60 to 66, because he is
    // fed.
    body.game.Seconds(76);
    EXPECT_EQ(58, body.Scale("Hunger"));
    EXPECT_EQ(67, body.Scale("Thirst"));
    EXPECT_EQ(66, body.Health().GetCurrent());
    EXPECT_EQ(58, body.game.Get<PlayerStatus>().Hunger().Value());

    // At zero the starvation effect must take the place of the normal one, or he would heal and
    // starve at once. Ten seconds of it cost about two of the 66.
    body.SetScale("Hunger", 0);
    EXPECT_EQ(1, body.game.Get<EffectFabric>().Count("Hunger.starvation"));
    EXPECT_EQ(0, body.game.Get<EffectFabric>().Count("Hunger.norm"));
    body.game.Seconds(10.1);
    EXPECT_NEAR(64, body.Health().GetCurrent(), 1);
    // The meal adds 30 and lifts him from zero, which ends the starvation. The second meal adds 30
    // again, which it couldn't if the first were still running.
    body.Say("MeatFried.on");
    EXPECT_EQ(30, body.Scale("Hunger"));
    EXPECT_EQ(0, body.game.Get<EffectFabric>().Count("Hunger.starvation"));
    EXPECT_EQ(0, body.game.Get<EffectFabric>().Count("MeatFried"))
        << "a meal is over at once, and the next one feeds, too";
    body.Say("MeatFried.on");
    EXPECT_EQ(60, body.Scale("Hunger"));
}

TEST(Body, WarnsEachTimeItRunsLow) {
    Body body;
    std::vector<std::string> told;
    body.game.Get<ui::AlertsShow>().Listen(&body.game, [&](const std::string& uid) { told.push_back(uid); });
    for (int times = 0; times < 2; ++times) {
        // From 50 or more down to 19 warns once, 18 adds nothing, and 0 has a warning of its own.
        // Going up to 50 arms both again, so the second round must tell the same two.
        for (const int hunger : {19, 18, 0, 50}) body.SetScale("Hunger", hunger), body.game.Seconds(0.2);
        EXPECT_EQ((std::vector<std::string>{"HungerLow", "Hunger0"}), std::exchange(told, {}));
    }
}

TEST(Body, IsAfterARestartAsItWas) {
    Body body;
    body.Health().Change(-10, "test");
    body.game.Get<app::PlayerManager>().GetPlayerJson()->Level = 9;
    body.Health().RefreshMax();
    // Read after RefreshMax, since a new level may change the health that has to survive the
    // restart.
    const float health = body.Health().GetCurrent();
    body.SetScale("Hunger", 33);
    // Wearing the shirt lends 11 armour while the game is saved. Had the lent part been stored
    // with the scale, it would still be there after the restart with no shirt effect behind it.
    body.Say("NomadShirt.on");
    EXPECT_EQ(11, body.Scale("Armor"));
    body.KillAndStart();
    EXPECT_EQ(health, body.Health().GetCurrent());
    EXPECT_EQ(33, body.Scale("Hunger"));
    EXPECT_EQ(0, body.Scale("Armor")) << "what an effect only lends isn't saved";
}

TEST(Body, WhatAnEffectLendsItTakesBackAndNothingElse) {
    Body body;
    body.Say("NomadShirt.on");
    body.Say("NomadShirt.off");
    EXPECT_EQ(0, body.Scale("Armor"));
    // Near the top, 995 and 11 would make 1006. If less than 11 could be added, taking back the
    // full 11 would leave less than 995, so the effect must return just what it gave.
    body.SetScale("Armor", 995);
    body.Say("NomadShirt.on");
    body.Say("NomadShirt.off");
    EXPECT_EQ(995, body.Scale("Armor"));
}

TEST(Body, ArmourTakesItsShareOfAHitButNotOfAFall) {
    Body body;
    // The loss is read right after the signal with no frame between, so the hit has to be worked
    // out at once and healing can't blur the number.
    auto loss = [&](bool isActive, int amount) {
        const float before = body.Health().GetCurrent();
        body.game.Get<app::Damage>().Fire(isActive, "Bandit", amount);
        return before - body.Health().GetCurrent();
    };
    EXPECT_EQ(20, loss(true, 20));
    items::IStorage& clothes = body.game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage();
    auto wear = [&](std::size_t cell, const char* uid) {
        clothes.Cells()[cell].Set(body.game.Get<items::Items>().Get(uid));
    };
    wear(1, "WardenShirt"), wear(2, "WardenPants");  // 134
    // An active hit of 20 is cut to 12, while the same amount as a passive one goes through whole.
    // A hit of 1 still takes 1, so armour can't swallow it.
    EXPECT_EQ(12, loss(true, 20));
    EXPECT_EQ(20, loss(false, 20));
    EXPECT_EQ(1, loss(true, 1));
    // With the shirt broken the trousers alone still count, which gives 17, between the 12 of both
    // and the 20 of none.
    clothes.Cells()[1].Durability = -1;
    EXPECT_EQ(17, loss(true, 20)) << "what is broken protects nobody";
}

TEST(Body, TheBestThingForAScaleIsFound) {
    Body body;
    items::IStorage& pockets = body.game.Get<items::PlayerBackpacksManager>().GetBackpackStorage();
    pockets.Clear(true);
    auto put = [&](std::size_t cell, const char* uid) {
        pockets.Cells()[cell].Set(body.game.Get<items::Items>().Get(uid));
    };
    const auto& choice = body.game.Get<ItemsForConsume>();
    put(0, "Rope"), put(1, "Meat");
    // The answer is a pointer to a cell, and null when nothing fits: rope is no food, and the raw
    // meat is refused.
    EXPECT_FALSE(choice.NeedForRefill("Hunger")) << "raw meat hurts";
    // This replaces the rope in cell 0, so the fruit now lies beside the meat.
    put(0, "CactusFruit");
    EXPECT_EQ(&pockets.Cells()[0], choice.NeedForRefill("Hunger")) << "though meat fills more";
    put(2, "MeatFried"), put(3, "Canned"), put(4, "Canned"), put(5, "CactusFruit");
    // Canned food wins over fried meat and fruit, and of two equal cells the later one is chosen.
    EXPECT_EQ(&pockets.Cells()[4], choice.NeedForRefill("Hunger"));
    EXPECT_FALSE(choice.NeedForRefill("Bleeding.enemy"));
    // This question isn't bound to the pockets: it names the MedKit although none lies there.
    EXPECT_TRUE(choice.GetSuitableItemForBuyers("Bleeding.enemy")->Is("MedKit"));
}

TEST(Body, WritesNothingWhileNothingIsWonOrLost) {
    Body body;
    // Using up a charge sets its slow return going, so the silence is tested while something is in
    // progress. The two frames let the write for the loss itself pass before Hear starts to
    // collect.
    body.game.Get<FallInsuranceChargeModel>().AddCharges(-1);  // one is on its way back
    body.game.Frames(2);
    const auto writes = body.game.Hear<app::Snapshot>();
    body.game.Seconds(12);
    EXPECT_TRUE(writes->empty());
}
