#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/enemies/core/IIndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyCollector.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/enemies/spawning/MapLocationEnemySpawner.h"
#include "game/enemies/spawning/MapLocationKilledEnemiesSaver.h"
#include "game/quests/actors/EnemyGroup.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/places/MapLocationsProhibitedPlacesManager.h"
#include "game/world/recall/RecallSaver.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

using namespace enemies;
using engine::SceneObject, engine::Vector3;

namespace {

struct Land : engine::Play {
    Land() : Play({.Scene = "Game"}) {}
    EnemyPlace& Put(const char* uid, Vector3 at) {
        SceneObject& object = Root.AddChild(uid);
        object.GetTransform().SetPosition(at);
        auto& place = object.Add<EnemyPlace>();
        place.EnemyUid = uid;
        return place;
    }
    SceneObject* Create(EnemyPlace& place) { return Get<MapLocationEnemySpawner>().TryCreate(place); }
    SceneObject& Root = GetWorld().Make("Land");
};

}  // namespace

// Where he has built, nobody appears; but the story doesn't end there.
TEST(MapLocationEnemySpawner, WhomAStoryAwaitsComesBesideABuilding) {
    Land land;
    world::MapLocationsProhibitedPlacesManager::Places->push_back({{50, 0, 50}, 5});
    const Vector3 spot{51, 900, 50};
    EXPECT_FALSE(land.Create(land.Put("Wolf", spot)));
    EnemyPlace& gap = land.Put("GateEnemy1", spot);
    gap.Object().AddChild("Point").Add<quests::QuestPoint>().SetUid("Gate");
    EXPECT_EQ(spot, land.Create(gap)->GetTransform().Position()) << "it bars this way";

    EnemyPlace& awaited = land.Put("Bandit2", spot);
    awaited.Object().Add<quests::EnemyGroup>();
    awaited.Object().AddChild("Point").Add<quests::QuestPoint>().SetUid("Camp");
    const SceneObject* bandit = land.Create(awaited);
    ASSERT_TRUE(bandit);
    const float away = Distance(bandit->GetTransform().Position(), spot);
    EXPECT_GT(away, 1);
    EXPECT_LT(away, 12);
    EXPECT_EQ("Camp", bandit->GetBelow<quests::QuestPoint>()->Uid());
}

// He goes home while they still come, and is back at once.
TEST(MapLocationEnemySpawner, EachPlaceHasOneEnemy) {
    Land land;
    for (int i = 0; i < 6; ++i) land.Put("Snake", {static_cast<float>(i) * 9, 900, 0});
    const auto living = [&] { return land.Get<IndependentEnemyCollector>().GetEnemies().size(); };
    land.Get<world::DownToSurface>().Fire("Loc_Start", land.Root);
    land.Frames(5);
    EXPECT_GT(living(), 0u);
    EXPECT_LT(living(), 6u) << "one in every second frame";
    land.Get<world::UpToRaft>().Fire("Loc_Start");
    land.Frames(20);
    EXPECT_EQ(0u, living());
    land.Get<world::DownToSurface>().Fire("Loc_Start", land.Root);
    land.Frames(5);
    land.Get<world::DownToSurface>().Fire("Loc_Start", land.Root);
    land.Frames(20);
    EXPECT_EQ(6u, living());
}

TEST(MapLocationKilledEnemiesSaver, ForgetsAPlaceToWhichHeComesFromElsewhere) {
    Land land;
    auto& killed = land.Get<MapLocationKilledEnemiesSaver>();
    const Vector3 at{1.5f, 0, -2.25f};
    EXPECT_EQ("150.0.-225", killed.GetUnique(at));
    const auto kill = [&] {
        killed.AddEnemy("Here", at);
        killed.KillEnemy("Here", "150.0.-225");
    };
    const auto enter = [&](const char* place) { land.Get<world::EnterZone>().Fire("", place, false); };
    killed.KillEnemy("Here", "150.0.-225");
    EXPECT_FALSE(killed.IsEnemyKilled("Here", at)) << "nobody was there";
    kill();
    enter("Here"), enter("Here");
    EXPECT_TRUE(killed.IsEnemyKilled("Here", at));
    enter("There");
    EXPECT_TRUE(killed.IsEnemyKilled("Here", at));
    enter("Here");
    EXPECT_FALSE(killed.IsEnemyKilled("Here", at));
}

// He has beaten a camp, called the portal there, and comes back when others live in it.
TEST(MapLocationKilledEnemiesSaver, APortalAmidThemGoesBackToItsOwnPlace) {
    Land land;
    auto& killed = land.Get<MapLocationKilledEnemiesSaver>();
    auto& portals = land.Get<world::RecallSaver>();
    const auto enter = [&](const char* place) { land.Get<world::EnterZone>().Fire("", place, false); };
    const Vector3 camp{-40.25f, 3, 12.5f};
    enter("There");
    for (const auto& [away, isBeaten, stays] : {std::tuple(9.f, true, false), {9, false, true}, {30, true, true}}) {
        SCOPED_TRACE(away);
        portals.Set("Here", {camp + Vector3{away, 0, 0}, 90});
        killed.AddEnemy("Here", camp);
        if (isBeaten) killed.KillEnemy("Here", killed.GetUnique(camp));
        enter("Here"), enter("There");
        EXPECT_EQ(stays, portals.Get("Here").has_value()) << isBeaten;
    }
}
