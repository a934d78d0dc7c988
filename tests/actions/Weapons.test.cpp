// What weapons do to whatever stands before them.

#include "engine/container/Service.h"
#include "game/actions/arms/ArmsData.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/bait/Bait.h"
#include "game/actions/shooting/ProjectiveAmmo.h"
#include "game/actions/weapons/DamageManager.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/actions/weapons/WeaponModels.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/IndependentEnemyPart.h"
#include "game/player/health/DamageSignals.h"
#include "tests/actions/Arena.h"

#include <gtest/gtest.h>

using namespace actions;

namespace {

struct Weapons : testing::Test {
    Arena arena;
    engine::Play& game = arena.game;
    bool Between(float low, float hit, float high) { return low <= hit && hit <= high; }
    engine::SceneObject& Wall(float ahead, const char* layer = "Default") {
        engine::SceneObject& wall = arena.Box("Wall", {300, Yard::Eyes + 0.5f, 300 + ahead}, {2, 2, 0.1f});
        wall.SetLayer(layer);
        return wall;
    }
};

}  // namespace

TEST_F(Weapons, OnlyWallsStopABlow) {
    Wolf& wolf = arena.Meet(2.4f);
    arena.Hold("WoodenSpear");
    engine::SceneObject& wall = Wall(1.5f);
    arena.Press(1.5);
    EXPECT_TRUE(wolf.Hits.empty());
    wall.SetLayer("Marker");
    arena.Press(1.5);
    EXPECT_EQ(1u, wolf.Hits.size());
}

TEST_F(Weapons, AHeadBelongsToSomebody) {
    Wolf& wolf = arena.Meet(8);
    engine::SceneObject& head = arena.Box("Head", {300, Yard::Height + 0.8f, 307}, {0.5f, 0.5f, 0.2f});
    head.SetTag("EnemyHead"), head.SetLayer("Enemy");
    head.GetTransform().SetParent(&wolf.GetTransform());
    for (const char* weapon : {"Pistol", "Bow"}) {
        wolf.Hits.clear();
        arena.Hold(weapon);
        arena.Press(2.5);
        ASSERT_EQ(1u, wolf.Hits.size()) << weapon;
        EXPECT_GE(wolf.Hits[0], weapon[0] == 'P' ? 1.5f * 26 : 1.5f * 20) << weapon;
    }
}

// Some creatures are told where they are hit, and take it themselves.
TEST_F(Weapons, PartsOfABodyAreTold) {
    Wolf& wolf = arena.Meet(2.4f);
    wolf.Object().SetTag("IndependentEnemy");
    wolf.Object().Add<enemies::IndependentEnemyPart>().Part = enemies::EnemyPartType::Body;
    const auto hurt = game.Hear<PlayerDoesDamage>();
    arena.Hold("BoneKnife");
    arena.Press(1);
    ASSERT_EQ(1u, hurt->size());
    EXPECT_EQ(&wolf.Object(), std::get<0>(hurt->front()));
    EXPECT_EQ("BoneKnife", game.Get<DamageManager>().GetLastDamageFor(wolf.Object().Id())->Source);
}

TEST_F(Weapons, EachBlowLandsOnceInItsTime) {
    Wolf& wolf = arena.Meet(2.2f);
    arena.Hold("WoodenSpear");
    arena.Press(0.1), game.MoveDate(-3600), arena.Press(0.9), arena.Press(0.05);  // one each 1.1 s, whatever the date
    EXPECT_EQ(1u, wolf.Hits.size());
    game.Seconds(0.5);
    arena.Press(1.2);
    EXPECT_EQ(2u, wolf.Hits.size());

    // Fists take as long again to be ready.
    arena.Hold("");
    for (int i = 0; i < 8; ++i) arena.Press(0.29);
    EXPECT_EQ(4u, wolf.Hits.size());
    game.Seconds(1), wolf.Hits.clear();  // the last click came early, and counts
    arena.Hold("Rifle", 0, 1);
    arena.Press(0.05), arena.Press(1, "UIControll/QuickAction");
    EXPECT_TRUE(wolf.Hits.empty()) << "a punch with a rifle in his hands";

    // Whoever takes something strikes first; whoever changes his weapon doesn't strike.
    game.Seconds(1);
    arena.Hold("WoodenSpear"), arena.Hold("BoneKnife", 0, 1);
    wolf.Hits.clear();
    arena.Press(0.1);
    game.Get<ArmsDrawer>().TemporarilyDisable();
    EXPECT_EQ(1u, wolf.Hits.size());
    game.Get<ArmsDrawer>().Disable(), game.Get<ArmsDrawer>().DisableCurrentObject();
    game.Seconds(2);
    EXPECT_EQ(1u, wolf.Hits.size());
}

TEST_F(Weapons, TheBowsDamageFliesWithTheArrow) {
    Wolf& wolf = arena.Meet(30);
    arena.Hold("Bow"), arena.Hold("BoneKnife", 0, 1);
    arena.Press();
    ASSERT_TRUE(game.Until([&] { return game.GetWorld().Find<ProjectiveAmmo>() && game.Find("Ammo"); }, 2));
    game.Until([&] { return game.At("Ammo").ChildCount() > 0; }, 2);
    arena.Press(0, "UIControll/QuickAction");
    ASSERT_TRUE(game.Until([&] { return !wolf.Hits.empty(); }, 2));
    EXPECT_TRUE(arena.Hand().Contains("BoneKnife"));
    EXPECT_TRUE(Between(20, wolf.Hits[0], 28)) << wolf.Hits[0];
    EXPECT_TRUE(wolf.Object().GetBelow<ProjectiveAmmo>()) << "it sticks";
    game.Seconds(15);
    EXPECT_FALSE(wolf.Object().GetBelow<ProjectiveAmmo>());
    EXPECT_EQ(1u, wolf.Hits.size());
}

// It lies flat on the ground, as a viper does: arrows fell short of it under a red crosshair.
TEST_F(Weapons, AnArrowMeetsWhatIsUnderTheCrosshair) {
    Wolf& wolf = arena.Meet(5);
    wolf.GetTransform().SetLocalScale({0.8f, 0.2f, 0.4f});
    arena.Hold("Bow");
    arena.LookAt(wolf, 0);
    arena.Press();
    EXPECT_TRUE(game.Until([&] { return !wolf.Hits.empty(); }, 2));
}

// As on Pell's barge, which flies on while he shoots.
TEST_F(Weapons, AnArrowKeepsUpWithWhatCarriesHim) {
    Wolf& wolf = arena.Meet(12);
    arena.Hold("Bow");
    engine::Transform& barge = game.GetWorld().Make("Barge").GetTransform();
    wolf.GetTransform().SetParent(&barge), arena.Body().GetTransform().SetParent(&barge);
    arena.Press();
    for (int frame = 0; frame < 90; ++frame) barge.MoveInWorld({0.08f, 0, 0}), game.Frames(1);
    EXPECT_EQ(1u, wolf.Hits.size());
}

TEST_F(Weapons, ToolsWearAndBreak) {
    arena.Meet(2.2f);
    arena.Hold("BoneKnife", 2);
    arena.Press(1), arena.Press(0.5);
    EXPECT_TRUE(arena.Hand().IsBroken());
    game.Seconds(0.3);
    EXPECT_FALSE(game.Get<ArmsDrawer>().Current());
}

TEST_F(Weapons, HitsWearWhatHeHasOn) {
    items::IStorage& worn = game.Get<items::PlayerBackpacksManager>().GetEquipmentStorage();
    worn.At(0).Put(*game.Get<items::Items>().Get("NomadHat"), 1, 2);
    auto& damage = game.Get<app::Damage>();
    damage.Fire(false, "Fall", 1);
    EXPECT_EQ(2, worn.At(0).Durability);
    damage.Fire(true, "Wolf", 1), damage.Fire(true, "Wolf", 1);
    EXPECT_TRUE(worn.At(0).IsBroken());
}

// Thrown due north, it is live from its first touch. Three bites are too many; who walks away loses it.
TEST_F(Weapons, ABaitIsLiveOnceItLies) {
    arena.Body().ForceRotateTo({300, Yard::Eyes, 400});
    std::vector<engine::Ref<creatures::IEnemyTarget>> targets;
    game.Get<creatures::EnemyTargetCreate>().Listen(&game,
                                                    [&](creatures::IEnemyTarget& each) { targets.push_back(&each); });
    for (int i = 0; i < 2; ++i) {
        arena.Hold("Bait", 3);
        arena.Press(3);
        EXPECT_FALSE(arena.Hand().Thing);
        ASSERT_EQ(i + 1u, targets.size());
    }
    for (int bite = 0; bite < 3; ++bite) {
        ASSERT_TRUE(targets[0]);
        targets[0]->DoDamage(500, "Wolf", {}, true);
        game.Frames(2);
    }
    EXPECT_FALSE(targets[0]);
    ASSERT_TRUE(targets[1]);
    arena.Put({300, Yard::Eyes, 205});
    game.Seconds(0.1);
    EXPECT_FALSE(targets[1]);
}

// A weapon without figures can't strike, one without a place in the hand isn't seen.
TEST_F(Weapons, WhateverHeHoldsCanStrike) {
    using enum items::ThingClass;
    const auto& models = game.Get<WeaponModels>();
    EXPECT_TRUE(models.Get("Hand"));
    for (const items::Item& item : game.Get<items::Items>().List) {
        const bool isWeapon = item.Kind == Weapon || item.Kind == Tools || item.Kind == LongrangedWeapon;
        if (!isWeapon || item.PurchaseCost <= 0) continue;  // nobody gets it
        const WeaponModel* model = models.Get(item.Uid.Uid);
        ASSERT_TRUE(model) << item.Uid.Uid;
        EXPECT_GT(model->TimeForAttack, 0) << item.Uid.Uid;
        EXPECT_GE(model->Range(), 2.75f) << item.Uid.Uid;
        EXPECT_TRUE(game.Get<ArmsData>().Find(item.Uid.Uid)) << item.Uid.Uid;
    }
}
