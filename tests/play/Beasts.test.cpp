// Vipers, wolves and gates, as somebody meets them: build/play/beasts-*.png.

#include "engine/gui/Canvas.h"
#include "engine/input/Keys.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/actions/weapons/HitSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/creatures/components/IEnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/creatures/targets/IEnemyTargetsManager.h"
#include "game/enemies/core/IIndependentEnemyFabric.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/player/health/DamageSignals.h"
#include "game/ui/alerts/AlertSignals.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/zones/ZoneSignals.h"
#include "game/worldmap/base/BiomeManager.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>
#include <map>

using engine::Vector3;

namespace {

// Plays encounters with vipers, wolves and gates in a running game and checks what a player would
// notice: health, bites, distances, opened panels and what survives a restart. Hunter starts the
// scene with enemies, goes to a place and finds creatures there; its helpers put the player before
// one and strike with the action button. Where the result of a hit matters and not the aim, the
// tests fire PlayerDoesDamage themselves. Game time passes between steps through Frames, Seconds,
// Until and timed taps, so an outcome is checked after a wait long enough for it.
struct Hunter : AfterStory {
    explicit Hunter(const std::string& place) : AfterStory({.Scene = "Game"}, {.Enemies = true}) { Arrive(place); }
    // Kept apart from the constructor because tests that went home call it for their return;
    // StrikeWhenPressed is thus repeated at every arrival.
    void Arrive(const std::string& place) {
        StrikeWhenPressed();
        GoDown(place);
        Seconds(1);
    }
    std::vector<enemies::IIndependentEnemyManager*> Enemies() {
        return Get<enemies::IndependentEnemyCollector>().GetEnemies();
    }
    // The nearest of a kind.
    engine::SceneObject& Find(const std::string& uid) {
        // Distance is measured from where the player stands now, so the same uid can give another
        // creature once he has moved. With two wolves 10 and 4 away, least falls from 1e9 to 10 to
        // 4 and the second is returned. If none matches it throws, so callers use the reference
        // without a null check.
        engine::SceneObject* nearest = nullptr;
        float least = 1e9f;
        for (const auto* each : Enemies())
            if (const float way = Distance(each->GetPosition(), Player().Position());
                each->GetUid() == uid && way < least)
                nearest = each->SceneObject(), least = way;
        if (!nearest) throw std::runtime_error("nobody like " + uid + " lives here");
        return *nearest;
    }
    // The uid picks the kind, and the rotation is about the vertical axis alone. A test that makes
    // a second creature on the same spot has to destroy the first.
    engine::SceneObject& Make(const std::string& uid, Vector3 at, float yaw) {
        return *Get<enemies::IIndependentEnemyFabric>().Create(uid, at, {0, yaw, 0}, true);
    }
    // Two frames pass so that the new direction has taken effect before the next tap or
    // screenshot.
    void LookAt(Vector3 point) {
        Player().ForceRotateTo(point);
        Frames(2);
    }
    // The offset is in world axes and doesn't turn with the creature. For one at {10, 0, 20}, an
    // offset of {0, 0, -4.5} puts the player at {10, 1, 15.5}. He ends up looking 0.4 above its
    // origin, so a taller target such as the gate needs a LookAt of its own afterwards.
    void Stand(const engine::SceneObject& before, Vector3 at) {  // seen from there
        const Vector3 place = before.GetTransform().Position();
        Player().SetPosition(place + at + Vector3{0, 1, 0});
        Frames(3);
        LookAt(place + Vector3{0, 0.4f, 0});
    }
    // The wait belongs to the blow: callers read the health right after this returns.
    void Strike() { Tap("UIControll/Action", 1.3); }
    static float Health(const engine::SceneObject& enemy) { return enemy.Get<creatures::IEnemyHealth>()->Health(); }
};

}  // namespace

// From near, as on the game's page.
TEST(Beasts, Portraits) {
    Hunter game("Loc_RT1_trees");
    // The interface and the hands would cover the animal in a close picture.
    for (auto* each : game.GetWorld().FindAll<engine::Canvas>()) each->Object().SetActive(false);
    game.At("Head/Hands").SetActive(false);
    const Vector3 middle = game.Player().Position() + Vector3{0, 0, 26};
    engine::Transform& eyes = engine::Camera::Main(game.GetWorld())->GetTransform();
    // Both from and at are points in the animal's own space, turned into world points once it has
    // had its seconds to settle from 20 above. Yaw therefore changes how it stands in the scenery,
    // while the camera sees the same side of it. It is destroyed before the next portrait, which
    // uses the same spot.
    const auto show = [&](const char* uid, float yaw, Vector3 from, Vector3 at, double seconds) {
        engine::SceneObject& beast = game.Make(uid, middle + Vector3{0, 20, 0}, yaw);
        game.Seconds(seconds);
        const engine::Transform& body = beast.GetTransform();
        eyes.SetPosition(body.PointToWorld(from));
        eyes.LookAt(body.PointToWorld(at));
        game.Screenshot(std::string("beasts-near-") + uid);
        beast.Destroy();
        game.Frames(1);
    };
    show("Wolf", 120, {0.9f, 0.75f, 1.7f}, {0, 0.72f, 0.2f}, 0.5);
    show("GrayWolf", 150, {-1, 0.6f, 1.7f}, {0, 0.8f, 0.2f}, 0.5);
    // The snake is meant to be risen in its picture, so the player comes within 2.6 of it and it
    // gets 1.1 seconds where the wolves get 0.5.
    game.Player().SetPosition(middle + Vector3{0, 1, -2.6f});
    show("Snake", 180, {0.5f, 0.4f, 1.2f}, {0, 0.28f, 0.1f}, 1.1);
}

TEST(Beasts, AViperGuardsWhatItLiesBeside) {
    Hunter game("Loc_Start");
    // The same object is followed beyond its death, since what it leaves is looked up below it.
    const engine::Ref<engine::SceneObject> viper = &game.Find("Snake");
    game.Hold("WoodenSpear");
    // From 4.5 away it is pictured asleep; the next position is about 2.24 away, the root of 0.4²
    // + 2.2², and there it is given time to rise.
    game.Stand(*viper, {0, 0, -4.5f});
    game.Screenshot("beasts-viper-asleep");
    game.Stand(*viper, {0.4f, 0, -2.2f});
    game.Seconds(1.2);
    game.Screenshot("beasts-viper-risen");
    // He aims anew before every blow, as the viper moves while it fights. Twelve blows are the
    // limit, so a fight that isn't won ends in the failed health check below and not in an endless
    // loop.
    for (int blows = 0; blows < 12 && game.Health(*viper) > 0; ++blows) {
        game.LookAt(viper->GetTransform().Position() + Vector3{0, 0.4f, 0});
        game.Strike();
        if (blows == 2) game.Screenshot("beasts-viper-fights");
    }
    EXPECT_EQ(0, game.Health(*viper));
    game.Seconds(2);
    game.LookAt(viper->GetTransform().Position());
    game.Seconds(0.3);
    game.Screenshot("beasts-viper-dead");
    auto* remains = viper->GetBelow<loot::DropContainerComponent>();
    ASSERT_TRUE(remains);
    // This tap goes to the point of the screen where the remains are seen, not to a button. The
    // panel has to open by touch alone here; further down the interaction button does the same.
    game.Finger(1).Tap(engine::Camera::Main(game.GetWorld())->ToScreen(remains->GetTransform().Position()).xy());
    game.Seconds(1.5);
    EXPECT_TRUE(game.IsOpen("DropContainer")) << "a tap strikes no more";
    game.PressBack(), game.Seconds(1);
    game.Tap("UIControll/Interaction", 1.5);
    game.Screenshot("beasts-viper-looted");
    game.Tap("DropContainer/Take", 1.5);
    // Everything was taken a moment ago, so the button that opened the panel before must now leave
    // it closed.
    game.Finger().Tap(game.At("UIControll/Interaction"));
    game.Seconds(1.5);
    EXPECT_FALSE(game.IsOpen("DropContainer")) << "there is nothing more in it";
}

TEST(Beasts, AWolfHuntsAndFollowsABait) {
    Hunter game("Loc_Resources");
    const engine::Transform& wolf = game.Find("Wolf").GetTransform();
    // Heights are left out: a wolf on a slope one unit above him isn't farther away for that.
    const auto away = [&] { return Distance(wolf.Position().xz(), game.Player().Position().xz()); };
    game.Hold("Bait");
    // A yaw of 180 faces negative z, which is where the player is put next. He starts about 12.4
    // away, the root of 3² + 12², and the wolf has 12 seconds to come within 6.
    game.Find("Wolf").GetTransform().SetEulerAngles({0, 180, 0});
    game.Stand(wolf.Object(), {3, 0, -12});
    ASSERT_TRUE(game.Until([&] { return away() < 6; }, 12));
    game.LookAt(wolf.Position() + Vector3{0, 0.6f, 0});
    game.Screenshot("beasts-wolf-comes");
    // Listening starts once the wolf is near, so the list holds the bites from here on; the same
    // list is emptied and used again for the bait.
    const auto hurt = game.Hear<app::Damage>();
    ASSERT_TRUE(game.Until([&] { return !hurt->empty(); }, 6));
    EXPECT_GT(away(), 1.2f) << "it doesn't stand in him";
    game.LookAt(wolf.Position() + Vector3{0, 0.8f, 0});
    game.Screenshot("beasts-wolf-bites");
    auto& keys = game.GetWorld().Get<engine::Keys>();
    // He walks forward into the wolf for two seconds; the pause afterwards gives it time to make
    // room again.
    keys.Press("W"), game.Seconds(2), keys.Release("W");
    game.Seconds(0.8);
    EXPECT_GT(away(), 1.5f) << "who walks into it has it in view again";

    // The bait is thrown diagonally away from him, towards a point about 11.3 off on the ground,
    // so a wolf that follows it has to leave him by more than 8.
    game.LookAt(game.Player().Position() + Vector3{8, 1, 8});
    game.Tap("UIControll/Action", 0.1);
    ASSERT_TRUE(game.Until([&] { return away() > 8; }, 10)) << "it goes for the bait";
    game.Seconds(1.5);
    // Bites from before the throw must not count against the calm that is expected while it eats.
    // He then stands about 3.3 from the wolf, well in reach of its notice.
    hurt->clear();
    game.Player().SetPosition(wolf.Position() + Vector3{1.8f, 1, -2.8f});
    game.Frames(3);
    game.LookAt(wolf.Position() + Vector3{0, 0.4f, 0});
    game.Screenshot("beasts-wolf-bait");
    EXPECT_TRUE(hurt->empty());
    // The bait's target component vanishing from the world is the sign that the meal is over.
    ASSERT_TRUE(game.Until([&] { return !game.GetWorld().Find<creatures::BaitEnemyTarget>(); }, 20)) << "it is eaten";
    EXPECT_TRUE(game.Until([&] { return !hurt->empty(); }, 12)) << "and who threw it is next";
}

// The way around it would lead through him.
TEST(Beasts, AWolfBeforeAWallPushesNobodyAway) {
    Hunter game("Loc_Base");
    const Vector3 before{-22.3f, -0.2f, -21.3f};
    engine::SceneObject& struck = game.Make("Wolf", before, 90);
    game.Stand(struck, {1.9f, 0, 0});
    const Vector3 place = game.Player().Position();
    // Hits are fired directly, so he neither moves nor aims and any change of his position comes
    // from the wolf. Six hits of 3 with 1.5 seconds before each leave it time to step about.
    for (int blows = 0; blows < 6; ++blows) game.Seconds(1.5), game.Get<actions::PlayerDoesDamage>().Fire(&struck, 3);
    EXPECT_GT(0.1f, Distance(place, game.Player().Position())) << "it steps aside, not into him";
    struck.Destroy();

    const engine::SceneObject& wolf = game.Make("Wolf", before, 90);
    game.Stand(wolf, {4, 0, 0});
    game.Seconds(1.5);
    auto& keys = game.GetWorld().Get<engine::Keys>();
    // He turns to the wolf again before every half second of walking, because it may have moved
    // aside in between.
    for (int times = 0; times < 6; ++times) {
        game.LookAt(wolf.GetTransform().Position() + Vector3{0, 0.8f, 0});
        keys.Press("W"), game.Seconds(0.5), keys.Release("W");
    }
    game.Seconds(0.5);
    // The position is taken after half a second of rest, so his own last steps don't count. From
    // then on he may drift by less than 0.5.
    const Vector3 pushed = game.Player().Position();
    game.Seconds(1.5);
    EXPECT_GT(0.5f, Distance(pushed, game.Player().Position()));
}

TEST(Beasts, AGateWantsAnAxe) {
    Hunter game("Loc_Start");
    const engine::Ref<engine::SceneObject> gate = &game.Find("GateEnemyLoc_Start");
    const auto alerts = game.Hear<ui::AlertsShow>();
    game.Hold("BoneKnife");
    game.Stand(*gate, {0.3f, 0.4f, -2.2f});
    game.LookAt(gate->GetTransform().Position() + Vector3{0.3f, 1.3f, 0});
    // With the knife in hand a hit of 5 must take nothing from the 80 and bring up the alert
    // instead.
    game.Get<actions::PlayerDoesDamage>().Fire(gate.Get(), 5);
    EXPECT_EQ(80, game.Health(*gate));
    EXPECT_EQ("WantsAnAxe", std::get<0>(alerts->at(0)));
    game.Frames(20);
    game.Screenshot("beasts-gate-laughs");

    const float before = game.Player().Position().z;
    // Tries the passage from 2 before the gate, pushing him along z for 90 frames. He is through
    // when he stands more than 1 behind it, so he must cover 3 units; a closed gate holds him
    // back.
    const auto walk = [&] {
        game.Player().SetPosition(gate->GetTransform().Position() + Vector3{0, 1, -2});
        for (int i = 0; i < 90; ++i) game.Player().Move({0, 0, 4}), game.Frames(1);
        return game.Player().Position().z > gate->GetTransform().Position().z + 1;
    };
    EXPECT_FALSE(walk());
    game.Hold("BigAxe");
    game.Stand(*gate, {0.3f, 0.4f, -2.2f});
    game.Seconds(0.5);                                                      // he stands on the ground
    game.LookAt(gate->GetTransform().Position() + Vector3{0.3f, 1.3f, 0});  // at its bar
    for (int blows = 0; blows < 12 && game.Health(*gate) > 0; ++blows) {
        game.Strike();
        if (blows == 1) game.Screenshot("beasts-gate-struck");
    }
    EXPECT_EQ(0, game.Health(*gate));
    game.Screenshot("beasts-gate-open");
    EXPECT_TRUE(walk()) << before;
    // Going elsewhere and back loads the place anew, and the opened gate must not be put up again.
    game.GoDown("Loc_Base"), game.GoDown("Loc_Start");
    EXPECT_FALSE(game.IsOpen("GateEnemyLoc_Start")) << "it stays open";
    for (const auto& [zone, place] : {std::pair("SecondZone", "Loc_Old_mine"), {"FirstZone", "Loc_Start"}}) {
        game.Get<world::EnterZone>().Fire(zone, place, false);
        game.WaitForRaft();
    }
    game.GoDown("Loc_Start");
    EXPECT_FALSE(game.IsOpen("GateEnemyLoc_Start")) << "also for a raft that comes from afar";
    EXPECT_EQ(3u, game.Enemies().size());
}

// Between two visits the yard's barricade keeps its wounds.
TEST(Beasts, ABarricadeWaitsForWhoWentHome) {
    Hunter game("Loc_Base");
    // The barricade comes with this statistics event; two frames later Find must know it, or it
    // throws.
    game.Get<app::StatisticsHappened>().Fire("create.gate.enemy", 1);
    game.Frames(2);
    // The 60 taken here must leave 140 at both visits, and the last hit of 140 then takes exactly
    // the rest. Two visits are made because a wound lost or counted twice on loading could show as
    // late as the second one.
    game.Get<actions::PlayerDoesDamage>().Fire(&game.Find("GateEnemy1"), 60);
    for (int visits = 0; visits < 2; ++visits) {
        game.Get<world::RecallManager>().ReturnToRaft();
        game.Seconds(1);
        game.Arrive("Loc_Base");
        EXPECT_EQ(140, game.Health(game.Find("GateEnemy1")));
    }
    game.Stand(game.Find("GateEnemy1"), {-1.8f, 1, -4});
    game.Screenshot("beasts-barricade");
    game.Get<actions::PlayerDoesDamage>().Fire(&game.Find("GateEnemy1"), 140);
    game.Seconds(0.3);
    EXPECT_TRUE(game.Get<worldmap::BiomeManager>().IsOpen(0));
    game.Screenshot("beasts-barricade-down");
}

// Whoever died stays dead, also when the game is killed right then; and nothing gathers, however often he comes.
TEST(Beasts, ThoseWhoDiedStayDead) {
    Hunter game("Loc_Resources");
    ASSERT_EQ(4u, game.Enemies().size());
    const Vector3 place = game.Find("Wolf").GetTransform().Position();
    game.Get<actions::PlayerDoesDamage>().Fire(&game.Find("Wolf"), 1000);
    // A single frame lies between the death and the kill of the game, so whatever remembers the
    // death has to be stored by then.
    game.Frames(1);
    EXPECT_TRUE(
        game.GetWorld().Get<engine::Physics>().Overlap(engine::Probe::Sphere(place, 1), {.Mask = {"Enemy"}}).empty())
        << "it shields nobody from the next blow";
    game.Kill();
    game.Start();
    ASSERT_TRUE(game.Until([] { return bool(*world::MapLocationManager::IsFullyLoaded); }, 8));
    game.Seconds(1);
    // Figures that must not grow from visit to visit, named so that a failed comparison shows
    // which one did. Inactive objects below the enemies are included, because leftovers may be
    // hidden.
    const auto count = [&] {
        std::map<std::string, std::size_t> all;
        all["enemies"] = game.Enemies().size();
        all["below them"] = game.At("Enemies").GetAllBelow<engine::Transform>(engine::Inactive::Include).size();
        all["points"] = game.GetWorld().FindAll<creatures::CustomWayPointEnemyTarget>().size();
        all["targets"] = game.Get<creatures::IEnemyTargetsManager>().GetAll().size();
        all["objects"] = game.GetWorld().FindAll<engine::Transform>().size();
        return all;
    };
    EXPECT_EQ(3u, game.Enemies().size());
    std::map<std::string, std::size_t> first;
    for (int visit = 0; visit < 20; ++visit) {
        game.Get<world::RecallManager>().ReturnToRaft();
        // Visits 1, 5, 9, 13 and 17 give him 3 frames at home instead of 60, so he also leaves
        // again while the return is hardly done.
        game.Frames(visit % 4 == 1 ? 3 : 60);
        EXPECT_EQ(0u, game.Enemies().size());
        game.Arrive("Loc_Resources");
        // The measure is taken after one full trip home and back, so it compares with the last
        // visit, which came about the same way.
        if (visit == 0) first = count();
    }
    EXPECT_EQ(first, count());
    EXPECT_EQ(3u, game.Enemies().size());
}

// The game ends beside the beaten: what they had lies there once, until he has looked into it or goes home.
TEST(Beasts, WhatTheBeatenHadOutlastsTheGame) {
    Hunter game("Loc_Resources");
    // Collects the containers that lie in the world now. Its pointers end with the game, so it is
    // called again after each restart.
    const auto sacks = [&] {
        std::vector<loot::DropContainerComponent*> all;
        for (const auto* each : game.GetWorld().FindAll<enemies::IndependentEnemyDropContainer>())
            if (auto* held = each->Object().Get<loot::DropContainerComponent>()) all.push_back(held);
        return all;
    };
    // The clock is moved while the game is down, so the hours pass for it as absence: 10 becomes
    // 36000 seconds. The lambda returns nothing because ASSERT_TRUE needs a void function.
    const auto restart = [&](double hours = 0) {
        game.Frames(1);
        game.Kill(), game.MoveDate(hours * 3600), game.Start();
        ASSERT_TRUE(game.Until([] { return bool(*world::MapLocationManager::IsFullyLoaded); }, 8));
        game.Seconds(1);
    };
    // Enemies() hands out its own vector, so deaths during the loop don't disturb the iteration.
    for (const auto* each : game.Enemies()) game.Get<actions::PlayerDoesDamage>().Fire(each->SceneObject(), 1000);
    restart();
    const auto all = sacks();
    ASSERT_EQ(4u, all.size());
    const engine::SceneObject& sack = (*std::ranges::find(all, "Wolf", &loot::DropContainerComponent::Uid))->Object();
    game.Stand(sack, {1.6f, 0, 0});
    game.Seconds(0.5);
    game.Screenshot("beasts-sack");
    game.Tap("UIControll/Interaction", 1.5);
    ASSERT_TRUE(game.IsOpen("DropContainer"));
    // Copied by value, since the sack itself is gone after the restart.
    const Vector3 searched = sack.GetTransform().Position();
    // Four were beaten and one sack was looked into, so three must remain, none of them where he
    // searched, while four new enemies live there.
    restart(10);
    EXPECT_EQ(4u, game.Enemies().size()) << "others live there on the next morning";
    ASSERT_EQ(3u, sacks().size());
    for (const auto* each : sacks()) EXPECT_GT(Distance(each->GetTransform().Position(), searched), 0.1f);
    // Going home gives up the sacks he left; the restart after his return proves that they aren't
    // brought back from the save either.
    game.Get<world::RecallManager>().ReturnToRaft();
    game.Seconds(1);
    game.Arrive("Loc_Resources");
    restart();
    EXPECT_TRUE(sacks().empty());
}
