// Fights by touches: build/play/fighting-*.png.

#include "engine/render/Camera.h"
#include "engine/render/Window.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "game/actions/arms/ArmsDrawer.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/actions/shooting/ProjectiveAmmo.h"
#include "game/app/save/PlayerManager.h"
#include "game/app/settings/GameSettings.h"
#include "game/chains/tutorials/FpsTutorialManager.h"
#include "game/creatures/components/FightPause.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/loot/nodes/ResComponentMarker.h"
#include "game/menus/settings/SettingsSaved.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/windows/WindowsController.h"
#include "game/world/objects/BarrelExploding.h"
#include "game/world/recall/RecallManager.h"
#include "tests/actions/Arena.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace actions;

TEST(Fighting, WithWhatHeFindsInTheFirstHour) {
    Arena arena;
    const engine::Ref<Wolf> wolf = &arena.Meet(2.2f);
    for (const std::string weapon : {"", "BigAxe", "WoodenSpear", "BoneKnife"}) {
        SCOPED_TRACE(weapon);
        arena.Hold(weapon);
        const std::string name = "fighting-" + (weapon.empty() ? "Fist" : weapon);
        arena.game.Screenshot(name);
        wolf->Hits.clear();
        arena.Press();
        ASSERT_TRUE(arena.game.Until([&] { return !wolf->Hits.empty(); }, 2));
        arena.game.Frames(3);
        arena.game.Screenshot(name + "-hit");
        arena.game.Seconds(2);
        EXPECT_EQ(1u, wolf->Hits.size());
    }
}

TEST(Fighting, FromAfar) {
    Arena arena;
    const engine::Ref<Wolf> wolf = &arena.Meet(12);
    for (const std::string weapon : {"Bow", "Pistol", "Rifle"}) {
        SCOPED_TRACE(weapon);
        arena.Hold(weapon);
        const std::string name = "fighting-" + weapon;
        arena.game.Screenshot(name);
        wolf->Hits.clear();
        arena.Press(0.05);
        arena.game.Screenshot(name + "-shot");
        arena.game.Seconds(0.8);
        arena.game.Screenshot(name + "-drawn");
        ASSERT_TRUE(arena.game.Until([&] { return !wolf->Hits.empty(); }, 2));
        arena.game.Frames(3);
        arena.game.Screenshot(name + "-hit");
        arena.game.Seconds(2);
        EXPECT_EQ(1u, wolf->Hits.size());
    }
}

// He turns to it, and goes there when he must; whatever he holds, he strikes.
TEST(Fighting, ByATap) {
    Arena arena;
    world::RecallManager::OnSurface = true;
    for (const auto& [weapon, ahead] :
         {std::pair("", 7.f), {"WoodenSpear", 7.f}, {"BigAxe", 7.f}, {"Bow", 9.f}, {"Pistol", 9.f}}) {
        SCOPED_TRACE(weapon);
        arena.Put({300, Yard::Eyes, 300});
        const engine::Ref<Wolf> wolf = &arena.Meet(ahead);
        arena.Hold(weapon);
        arena.Body().ForceRotateTo({302.5f, Yard::Eyes + 1, 300 + ahead});
        arena.game.Seconds(0.2);
        const engine::Vector3 body = wolf->GetTransform().Position() + engine::Vector3::Up() * 0.5f;
        arena.game.Finger(1).Tap(engine::Camera::Main(arena.game.GetWorld())->ToScreen(body).xy());
        EXPECT_TRUE(arena.game.Until([&] { return !wolf->Hits.empty(); }, 4));
        wolf->Object().Destroy();
        arena.game.Seconds(1);
    }
}

// Six shots, then the ring: a press in its middle part ends it, one before that spoils it.
TEST(Fighting, AReloadIsSkippedWellAndBadly) {
    Arena arena;
    arena.Hold("Pistol");
    const auto empty = [&](double then = 0.5) {
        for (int i = 0; i < 6; ++i) arena.Press(i < 5 ? 1 : then);
        return arena.game.Get<ActivityController>().GetActiveIcons()[0] == "UIicon_reload_01";
    };
    ASSERT_TRUE(empty());
    arena.game.Seconds(0.7);  // of 2.5
    arena.game.Screenshot("fighting-reload");
    arena.Press(0.1);
    EXPECT_EQ(6, arena.Hand().Ammo);

    ASSERT_TRUE(empty(0.25));
    arena.Press(1);  // he still shoots
    arena.Press(0.1);
    EXPECT_EQ(6, arena.Hand().Ammo);

    ASSERT_TRUE(empty());
    arena.Press(0.1);
    EXPECT_EQ(0, arena.Hand().Ammo);
    arena.game.Screenshot("fighting-reload-spoilt");
    arena.game.Seconds(0.8);
    arena.Press(0.1);
    EXPECT_EQ(0, arena.Hand().Ammo) << "the chance is gone";
    arena.game.Seconds(1.5);
    EXPECT_EQ(6, arena.Hand().Ammo);
}

TEST(Fighting, AMagazineIsChangedBeforeItIsEmpty) {
    Arena arena;
    arena.Hold("Pistol");
    arena.Press(1), arena.Press(1);
    EXPECT_EQ(4, arena.Hand().Ammo);
    arena.game.PressKey("R");
    EXPECT_EQ(0, arena.Hand().Ammo);
    arena.game.Seconds(2.5);
    EXPECT_EQ(6, arena.Hand().Ammo);
    arena.game.PressKey("R");
    EXPECT_EQ(6, arena.Hand().Ammo) << "it is full";
}

TEST(Fighting, ABarrelBlowsUpAndABaitIsThrown) {
    Arena arena;
    const auto original =
        arena.game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Environment/PowderBarrel");
    const engine::Ref<world::BarrelExploding> barrel =
        engine::Instantiate(arena.game.GetProgram().GetSceneContainer(), original->Object(),
                            {.Position = engine::Vector3{300, Yard::Height, 312}})
            .Get<world::BarrelExploding>();
    arena.LookAt(*barrel, 0.4f);
    arena.Hold("Pistol");
    for (int i = 0; i < 3 && barrel; ++i) arena.Press(1);
    EXPECT_FALSE(barrel);

    arena.Hold("Bait"), arena.Hold("WoodenSpear", 0, 1);
    arena.game.Screenshot("fighting-bait");
    arena.Press(0.3);
    arena.game.Screenshot("fighting-bait-thrown");
    arena.game.Seconds(2);
    const engine::Transform& bait = arena.game.At("Baits/WorkBait").GetTransform();
    EXPECT_NEAR(15, (bait.Position() - arena.Place()).Length(), 5);
    arena.Put(bait.Position() + engine::Vector3{0, 0.9f, -2.5f});
    arena.LookAt(bait, 0.1f);
    arena.game.Screenshot("fighting-bait-lies");
    EXPECT_TRUE(arena.Hand().Contains("WoodenSpear")) << "what lay in the quick slot";
}

// The land of a place, and not a yard's floor.
TEST(Fighting, TheSandTakesArrowsAndBaits) {
    AfterStory game;
    game.Seconds(1.5);
    game.GoDown();
    auto& player = *game.GetWorld().Find<Movement>();
    player.ForceRotateTo(player.Position() + engine::Vector3{0, -2, 9});
    items::IStorage& belt = game.Get<items::PlayerBackpacksManager>().GetBeltStorage();
    const auto use = [&](const char* item, double seconds) {
        belt.At(0).Reset(), belt.At(0).Put(*game.Get<items::Items>().Get(item)), belt.Fire();
        game.Seconds(1);
        game.Finger(1).Tap(game.At("UIControll/Action"));
        game.Seconds(seconds);
        game.Screenshot(std::string("fighting-sand-") + item);
    };
    use("Pistol", 0.1);
    use("Bow", 1.6);
    EXPECT_TRUE(game.GetWorld().Find<ProjectiveAmmo>()) << "it sticks";
    use("Bait", 3);
    EXPECT_TRUE(game.GetWorld().Find<creatures::BaitEnemyTarget>()) << "it is live";
    game.GoDown("Loc_Quest1");
    EXPECT_FALSE(game.GetWorld().Find<creatures::BaitEnemyTarget>()) << "it stays where it was thrown";
}

// In the middle of a strike he drags something else there.
TEST(Fighting, WhatHasLeftHisHandStrikesNoMore) {
    Arena arena;
    const engine::Ref<Wolf> wolf = &arena.Meet(2.2f);
    for (const std::string weapon : {"BigAxe", "Bow", "Bait"})
        for (const std::string next : {"WoodenSpear", ""}) {
            SCOPED_TRACE(weapon + ", then " + next);
            arena.Hold(weapon);
            arena.Press(0.1);
            const items::Cell& hand = arena.Hold(next, 5);
            arena.game.Seconds(2);
            EXPECT_TRUE(wolf->Hits.empty());
            EXPECT_EQ(next, hand.Thing ? hand.Thing->Uid.Uid : "");
            EXPECT_EQ(next.empty() ? 0 : 5, hand.Durability);
            EXPECT_EQ(0u, arena.game.GetWorld().FindTagged("ArrowPlace")->Children().size()) << "an arrow";
        }
}

// He presses while it is still on its way up, or while his hand takes something: no cartridge and no press is lost.
TEST(Fighting, AShotWaitsForTheGun) {
    Arena arena;
    const engine::Ref<Wolf> wolf = &arena.Meet(8);
    ArmsDrawer& arms = arena.game.Get<ArmsDrawer>();
    for (const std::string gun : {"Pistol", "Bow"})
        for (const bool takes : {false, true}) {
            SCOPED_TRACE(gun + std::to_string(takes));
            const items::Cell& held = arena.Hold(takes ? gun : "BigAxe");
            if (takes)
                arms.ShowPickUpAction({});
            else
                arena.Hold(gun, 0, 1), arena.Press(0, "UIControll/QuickAction");
            wolf->Hits.clear();
            arena.Press();
            EXPECT_TRUE(arena.game.Until([&] { return !wolf->Hits.empty(); }, 3));
            EXPECT_TRUE(arms.Current() && arms.Current()->ActiveInScene());
            arena.game.Seconds(2);
            EXPECT_EQ(1u, wolf->Hits.size());
            EXPECT_EQ(held.Thing->Durability - 1, held.Durability);
        }
}

// The spear comes into his hand in the frame in which the bait leaves it.
TEST(Fighting, WhoTapsTwiceThrowsOnlyTheBait) {
    Arena arena;
    for (const double pause : {0.05, 0.25}) {
        arena.Hold("Bait"), arena.Hold("WoodenSpear", 0, 1);
        arena.Press(pause), arena.Press(2);
        EXPECT_TRUE(arena.Hand().Contains("WoodenSpear"));
    }
}

// The second click still waits for the first shot, and he wants to call the portal.
TEST(Fighting, WhoTakesTheHookShootsNoMore) {
    AfterStory game;
    game.Seconds(1.5);
    game.GoDown();
    for (const std::string weapon : {"Bow", "Rifle"}) {
        game.Hold(weapon), game.Seconds(1);
        for (int clicks = 0; clicks < 2; ++clicks) game.Finger(1).Tap(game.At("UIControll/Action")), game.Seconds(0.2);
        game.PressKey("H"), game.Seconds(2);
        EXPECT_EQ("ZarrowHook", game.Get<ArmsDrawer>().CurrentName()) << weapon;
        game.Finger(1).Tap(game.At("UIControll/Action")), game.Seconds(0.4);
        game.PressKey("H"), game.Seconds(0.2);
        EXPECT_EQ(weapon, game.Get<ArmsDrawer>().CurrentName()) << "he has thrown it";
        game.Seconds(2);
        EXPECT_EQ(weapon, game.Get<ArmsDrawer>().CurrentName());
    }
}

// He has felled a tree until his bag was full, and wants to go home.
TEST(Fighting, TheHookIsThrownAlsoBeforeATree) {
    AfterStory game;
    game.Seconds(1.5);
    game.GoDown();
    game.Hold("WoodenSpear"), game.Give("BigAxe");
    const auto nodes = game.GetWorld().FindAll<loot::ResComponentMarker>();
    const auto* tree = *std::ranges::find(nodes, "DeadTree", &loot::ResComponentMarker::Uid);
    const engine::Vector3 place = tree->GetTransform().Position();
    game.Player().SetPosition(place + engine::Vector3{0, 1.2f, -1.6f});
    game.Player().ForceRotateTo(place + engine::Vector3::Up() * 1.2f), game.Seconds(0.5);
    const int logs = game.Has("Log");
    game.PressKey("E"), game.Seconds(2);
    EXPECT_EQ(logs + 1, game.Has("Log"));
    game.PressKey("H"), game.Seconds(2);
    ASSERT_EQ("ZarrowHook", game.Get<ArmsDrawer>().CurrentName());
    game.Finger(1).Tap(game.At("UIControll/Action")), game.Seconds(2.5);
    EXPECT_EQ(logs + 1, game.Has("Log"));
    EXPECT_LT((game.At("RecallPoint").GetTransform().Position() - game.Player().Position()).Length(), 1);
}

// He looks at it, and nothing else.
TEST(Fighting, ByItself) {
    Arena arena(EAttackMode::Simplified);
    for (const std::string weapon : {"", "BigAxe", "Pistol"}) {
        SCOPED_TRACE(weapon);
        arena.Hold(weapon);
        const engine::Ref<Wolf> wolf = &arena.Meet(2.2f);
        wolf->SetHealth(weapon == "Pistol" ? 240 : 14);  // more than a magazine
        if (weapon == "BigAxe") {                        // not where a finger couldn't either
            arena.game.Get<app::LockInput>().Fire(3);
            arena.game.Seconds(2.9);
            EXPECT_TRUE(wolf->Hits.empty());
        }
        arena.game.Seconds(0.2);
        arena.game.Screenshot("fighting-auto");
        EXPECT_TRUE(arena.game.Until([&] { return !wolf; }, 16));
    }
}

// He has turned back time: they have forgotten him, and stand where he looks.
TEST(Fighting, ByItselfNotAtOnceAfterHisDeath) {
    for (const bool turns : {true, false}) {
        Arena arena(EAttackMode::Simplified);
        arena.Hold("Pistol");
        arena.Body().ForceRotateTo({300, Yard::Eyes + 20, 308});  // the dead look at the sky
        arena.game.Get<app::Risen>().Fire();
        Wolf& wolf = arena.Meet(8);
        arena.game.Seconds(4);
        EXPECT_TRUE(wolf.Hits.empty());
        if (turns)
            arena.Body().ForceRotateTo({290, Yard::Eyes, 308}), arena.game.Seconds(0.5), arena.LookAt(wolf);
        else
            arena.game.Get<app::DamageWithPosition>().Fire("Wolf", 1, wolf.GetTransform().Position());
        arena.game.Seconds(4);
        EXPECT_FALSE(wolf.Hits.empty()) << (turns ? "he looks at it again" : "it has struck him");
    }
}

TEST(Fighting, ByItselfNotAtAStrawMan) {
    AfterStory game({.Scene = "Game"}, {.Enemies = true});
    game.GoDown("Loc_Base");
    game.Get<app::GameSettings>().SetAttackMode(EAttackMode::Simplified);
    game.Get<menus::SettingsSaved>().Fire();
    game.Seconds(1);
    const auto enemies = game.Get<enemies::IndependentEnemyCollector>().GetEnemies();
    const auto man = std::ranges::find(enemies, "IslandTrainingBot", &enemies::IIndependentEnemyManager::GetUid);
    ASSERT_NE(enemies.end(), man);
    const auto* health = (*man)->SceneObject()->Get<creatures::IEnemyHealth>();
    const float whole = health->Health();
    game.Hold("Bow");
    game.Player().SetPosition((*man)->GetPosition() + engine::Vector3{6, 1, 1});
    game.Player().ForceRotateTo((*man)->GetPosition() + engine::Vector3{0, 1.2f, 0});
    game.Seconds(4);
    game.Screenshot("fighting-straw-man");
    EXPECT_EQ(whole, health->Health());
    game.PressKey("Mouse Left");
    game.Seconds(2);
    EXPECT_GT(whole, health->Health()) << "he may practise";
}

TEST(Fighting, ByItselfAlsoOnceHisWeaponHasBroken) {
    Arena arena(EAttackMode::Simplified);
    const Wolf& wolf = arena.Meet(2.2f);
    const items::Cell& axe = arena.Hold("BigAxe", 2);
    arena.game.Seconds(5);
    ASSERT_TRUE(axe.IsBroken());
    const std::size_t before = wolf.Hits.size();
    arena.game.Seconds(5);
    EXPECT_LE(before + 2, wolf.Hits.size());
}

// A snake at his feet lies far below the crosshair, beside his bait.
TEST(Fighting, ByItselfWithWhatLiesLow) {
    Arena arena(EAttackMode::Simplified);
    arena.Box("Bait", {300.3f, Yard::Height + 0.1f, 301.4f}, engine::Vector3::One() * 0.2f).SetLayer("Enemy");
    const Wolf& snake = arena.Meet(1.6f);
    auto& body = *snake.Object().Get<engine::BoxCollider>();
    body.SetSize({0.3f, 0.4f, 0.6f}), body.SetCenter({0, 0.2f, 0});
    for (const std::string weapon : {"", "BigAxe"}) {
        SCOPED_TRACE(weapon);
        arena.Hold(weapon);
        for (const auto& [aside, meets] : {std::pair(3.f, false), {0.f, true}}) {
            arena.Body().ForceRotateTo({300 + aside, Yard::Eyes + 0.7f, 303});
            arena.game.Seconds(1);
            const std::size_t before = snake.Hits.size();
            arena.game.Seconds(3);
            EXPECT_EQ(meets, snake.Hits.size() > before);
        }
    }
}

// A click that comes a little early counts, and many of them are no faster than a held button.
TEST(Fighting, WhoClicksStrikesAsOftenAsWhoHolds) {
    Arena arena;
    Wolf& wolf = arena.Meet(2.2f);
    const engine::SceneObject& button = arena.game.At("UIControll/Action");
    for (const std::string weapon : {"", "BigAxe", "BoneKnife"}) {
        arena.Hold(weapon);
        const auto blows = [&](const auto& press) {
            wolf.Hits.clear(), wolf.SetHealth(500);
            press();
            const int count = static_cast<int>(wolf.Hits.size());
            arena.game.Seconds(3);  // one may be left
            return count;
        };
        const int held =
            blows([&] { arena.game.Finger(1).Down(button), arena.game.Seconds(9.6), arena.game.Finger(1).Up(); });
        for (const double pause : {0.4, 0.8, 1.2}) {
            SCOPED_TRACE(weapon + " " + std::to_string(pause));
            const int clicks = static_cast<int>(std::round(9.6 / pause));
            const int count = blows([&] {
                for (int i = 0; i < clicks; ++i) arena.Press(pause);
            });
            EXPECT_LE(count, held);
            EXPECT_GE(count, std::min(held, clicks) - 1);
        }
    }
}

// Whether he holds the button meanwhile or not.
TEST(Fighting, TheQuickSlotWaitsForTheBlow) {
    Arena arena;
    Wolf& wolf = arena.Meet(2.2f);
    for (const bool holds : {false, true})
        for (const std::string thing : {"Bandage", "BoneKnife"})
            for (const double after : {0.1, 0.5, 0.9}) {
                SCOPED_TRACE(thing + std::to_string(holds) + std::to_string(after));
                wolf.SetHealth(500);
                arena.Hold("BigAxe");
                items::Cell& pocket = arena.Hold(thing, 0, 1);
                arena.game.Finger(1).Down(arena.game.At("UIControll/Action"));
                arena.game.Seconds(after);
                if (!holds) arena.game.Finger(1).Up();
                arena.game.Finger(2).Tap(arena.game.At("UIControll/QuickAction"));
                arena.game.Seconds(1);
                EXPECT_FALSE(pocket.Contains(thing));
                wolf.Hits.clear();
                arena.game.Seconds(2.5);
                EXPECT_EQ(holds, !wolf.Hits.empty());
                arena.game.Finger(1).Up();
                arena.game.Seconds(1);
            }
}

// The program dies in the middle of a strike, and of a reload.
TEST(Fighting, AKillLeavesNothingInUse) {
    Arena arena;
    arena.Hold("Pistol");
    arena.game.Get<app::PlayerManager>().Save(), arena.game.Frames(2);
    for (const double seconds : {0.05, 6.2}) {
        for (double left = seconds; left > 0; left -= 1) arena.Press(std::min(left, 1.0));
        arena.game.Kill(), arena.game.Start(), arena.game.Seconds(2.5);
        EXPECT_FALSE(ArmsDrawer::IsAnimate);
        EXPECT_EQ(200, arena.Hand().Durability);
        EXPECT_EQ(6, arena.Hand().Ammo) << "every magazine is full after a start";
        for (const bool use : arena.game.Get<ActivityController>().GetUses()) EXPECT_FALSE(use);
    }
    arena.Press(1);
    EXPECT_EQ(5, arena.Hand().Ammo);
}

TEST(Fighting, OnATablet) {
    Arena arena;
    arena.game.GetWorld().Get<engine::Window>().SetSize(960, 720);
    arena.Meet(4);
    for (const std::string weapon : {"BoneKnife", "Bow", "Rifle"}) {
        arena.Hold(weapon);
        arena.Press(0.5);
        arena.game.Screenshot("fighting-tablet-" + weapon);
        arena.game.Seconds(2);
    }
}

// The lesson after his first fight asks him how he likes it.
TEST(Fighting, AsHeChose) {
    for (const bool byItself : {true, false}) {
        using namespace chains;
        Arena arena;
        arena.game.Get<ui::WindowsController>().Window<FpsTutorialManager, EFpsTutorialType>().Fire(
            EFpsTutorialType::PickAttackMode);
        arena.game.Seconds(0.7);
        EXPECT_TRUE(*arena.game.Get<creatures::FightPause>().Rests()) << "nobody bites him while he reads";
        arena.game.Tap(byItself ? "FPSTutor/Panel/Pick/Modes/Rest" : "FPSTutor/Panel/Pick/Modes/Press");
        arena.game.Tap("FPSTutor/Panel/Pick/Next", 1);
        const Wolf& wolf = arena.Meet(2.2f);
        arena.game.Seconds(2);
        EXPECT_EQ(byItself, !wolf.Hits.empty());
        arena.Press(1.5);
        EXPECT_FALSE(wolf.Hits.empty());
    }
}
