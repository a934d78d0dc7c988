// Things that places hold: build/play/objects-*.png.

#include "engine/audio/AudioSource.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/player/health/DamageSignals.h"
#include "game/world/flight/FlyView.h"
#include "game/world/objects/AirShips.h"
#include "game/world/objects/BarrelExploding.h"
#include "game/world/objects/HitByExplosion.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/places/MapLocationSignals.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

namespace {

struct Objects : Yard {
    engine::SceneObject& Put(const char* name, engine::Vector3 ahead, engine::SceneObject* parent = nullptr) {
        const auto original = game.GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        engine::SceneObject& object =
            engine::Instantiate(game.GetProgram().GetSceneContainer(), original->Object(), {.Parent = parent});
        object.GetTransform().SetPosition(engine::Vector3{300, Height, 300} + ahead);
        return object;
    }
};

}  // namespace

// The third hit is one too many. What stands close by goes up half a second later, what stands farther off burns first.
TEST(Objects, BarrelsSetEachOtherOff) {
    Objects yard;
    engine::SceneObject& place = yard.game.GetWorld().Make("Place");
    const auto barrel = [&](float x, float z) {
        return engine::Ref<world::BarrelExploding>(
            yard.Put("Environment/PowderBarrel", {x, 0, z}, &place).Get<world::BarrelExploding>());
    };
    const auto first = barrel(0, 6), near = barrel(2, 6.5f), far = barrel(-5, 7);
    engine::SceneObject& snake = yard.Box("Snake", engine::Vector3{300, Yard::Height, 308}, {1, 1, 1});
    snake.SetTag("IndependentEnemy");
    snake.SetLayer("Enemy");
    yard.game.Get<world::MapLocationCreated>().Fire("Loc_Base", place);
    const auto hurt = yard.game.Hear<app::Damage>();
    int reached = 0;
    yard.game.Get<world::HitByExplosion>().Listen(
        &yard.game, [&](engine::SceneObject& thing, engine::SceneObject&, float, bool close) {
            EXPECT_EQ("Snake", thing.Name());
            reached += close;
        });

    first->Hit();
    yard.game.Seconds(0.6);
    yard.game.Screenshot("objects-barrels");
    first->Hit(), first->Hit();
    yard.game.Frames(8);
    yard.game.Screenshot("objects-bang");
    EXPECT_FALSE(first);
    ASSERT_TRUE(near);
    yard.game.Seconds(0.6);
    EXPECT_FALSE(near);
    ASSERT_TRUE(far);
    yard.game.Seconds(3.5);
    EXPECT_FALSE(far);
    EXPECT_EQ(2, reached);
    ASSERT_FALSE(hurt->empty());
    EXPECT_EQ(std::make_tuple(true, std::string("tntbarrel"), 35), hurt->front());
}

// He lit it, and heals himself beside it, or leaves the place and comes back.
TEST(Objects, ALitBarrelWaitsForHim) {
    Objects yard;
    const engine::Ref<world::BarrelExploding> barrel =
        yard.Put("Environment/PowderBarrel", {0, 0, 5}).Get<world::BarrelExploding>();
    barrel->Hit();
    yard.game.Seconds(1);
    yard.game.Tap("UIControll/Backpack", 6);
    EXPECT_TRUE(barrel);
    yard.game.PressBack();
    yard.game.Seconds(1);
    EXPECT_TRUE(barrel) << "it burns on from there";
    barrel->Object().SetActive(false);
    yard.game.Seconds(4);
    barrel->Object().SetActive(true);
    yard.game.Seconds(3);
    ASSERT_TRUE(barrel) << "he has time to run";
    EXPECT_TRUE(barrel->Object().GetBelow<engine::AudioSource>()->IsPlaying()) << "and hears why he should";
    yard.game.Seconds(1);
    EXPECT_FALSE(barrel);
}

TEST(Objects, AirshipsCrossTheSkyOverTheBaseAlone) {
    Objects yard;
    const auto ships = [&] { return yard.game.GetWorld().FindAll<world::ComingSoonAirShipComponent>(); };
    engine::SceneObject& place = yard.game.GetWorld().Make("Place");
    yard.game.Get<world::MapLocationCreated>().Fire("Loc_Start", place);
    EXPECT_TRUE(ships().empty());
    yard.game.Get<world::MapLocationCreated>().Fire("Loc_Base", place);
    ASSERT_FALSE(ships().empty());
    EXPECT_GE(5u, ships().size());
    engine::Transform& ship = ships().front()->GetTransform();
    for (const char* name : {"objects-airship", "objects-airship-named"}) {
        yard.Body().ForceRotateTo({300, Yard::Eyes + 2, 345});
        ship.SetPosition(engine::Vector3{300, Yard::Eyes + 2, 345});
        ship.SetEulerAngles({0, 60, 0});
        yard.game.Frames(2);
        yard.game.Screenshot(name);
        yard.game.Seconds(1.2);
    }
    yard.game.Get<world::MapLocationUnload>().Fire();
    EXPECT_TRUE(ships().empty());
}

// In the open sky the raft drifts by itself: ground comes ahead of it, and goes behind. Nobody falls off for long.
TEST(Objects, TheOpenSkyNeverEnds) {
    AfterStory game;
    game.Seconds(2);
    auto& raft = *game.GetWorld().Find<world::FlyView>();
    game.Get<world::EnterZone>().Fire("", "FlyingLimbo", true);
    ASSERT_TRUE(
        game.Until([] { return world::MapLocationManager::IsLimbNow && !world::MapLocationManager::IsLoading; }, 20));
    game.Seconds(1);
    engine::SceneObject& land = game.At("Place/Land");
    const std::size_t tiles = land.ChildCount();
    EXPECT_EQ(196u, tiles);
    const float from = raft.Position().x;
    game.Seconds(10);
    EXPECT_NEAR(from - 70, raft.Position().x, 2);
    for (int i = 0; i < 12; ++i) {
        raft.SetPosition(raft.Position() - engine::Vector3{37, 0, 0});
        game.Frames(2);
        EXPECT_EQ(tiles, land.ChildCount());
    }
    for (engine::SceneObject* tile : land.Children())
        EXPECT_LT(std::abs(tile->GetTransform().Position().x - raft.Position().x), 401);
    auto& player = *game.GetWorld().Find<actions::Movement>();
    EXPECT_FALSE(player.IsOutRaft());
    player.ForceRotateRaw({8, 0, 0});
    game.Frames(2);
    game.Screenshot("objects-limbo");
    player.SetPosition(raft.Position() + engine::Vector3{0, 2, 12});
    game.Seconds(1);
    EXPECT_FALSE(player.IsOutRaft()) << "he is put back";
    game.Seconds(1);
    const float back = raft.Position().x;
    game.Seconds(2);
    EXPECT_NEAR(back - 14, raft.Position().x, 2) << "and drifts on";
}
