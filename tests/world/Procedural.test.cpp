// Small places along the raft's way: written, but bound by nobody, so the tests make them.

#include "engine/core/Random.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Transform.h"
#include "game/app/startup/Loading.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/world/dormant/EnvironmentUpkeep.h"
#include "game/world/dormant/LocationProps.h"
#include "game/world/dormant/NewPlaceFabric.h"
#include "game/world/dormant/NewPlaceManager.h"
#include "game/world/dormant/PlacePlan.h"
#include "game/world/flight/FlyView.h"
#include "game/world/objects/HouseComponent.h"
#include "game/world/procedural/HousesCollector.h"
#include "game/world/procedural/NewLocationData.h"
#include "game/world/procedural/PlaceChecker.h"
#include "game/world/procedural/PlaceSignals.h"
#include "tests/support/Story.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace world;
using engine::Vector3;

namespace {

struct Table {
    Table() {
        engine::FromJson(R"({ "_data": [
            { "Type": 1, "TypeChance": 30, "Locations": [{ "Uid": "Well", "SpawnChance": 5, "NextLocationDistance": 200 }, { "Uid": "Hut", "SpawnChance": 5, "Condition": "found.Hut" }] },
            { "Type": 3, "TypeChance": 70, "Locations": [{ "Uid": "Town", "SpawnChance": 1 }] }],
            "_story": [{ "Uid": "Wreck", "RepeatCount": 3, "NextLocationDistance": 900, "StartCondition": "lost", "EndCondition": "found" }] })",
                         places);
    }
    NewLocationData places;
};

}  // namespace

TEST(NewLocationData, DrawsOnlyWhatMayCome) {
    const Table table;
    engine::Random random(1);
    for (int i = 0; i < 20; ++i) EXPECT_EQ("Hut", table.places.GetRandomLocation({"Hut"}, random));
    EXPECT_EQ("Town", table.places.GetRandomLocation({}, random)) << "the last one when none may";
    for (const auto& [uid, distance, type] :
         {std::tuple("Well", 200, 1), {"Wreck", 900, 2}, {"Nowhere", 500, 2}, {"Town", 0, 3}}) {
        EXPECT_EQ(distance, table.places.GetNextDistance(uid)) << uid;
        EXPECT_EQ(type, table.places.GetTypeLocation(uid)) << uid;
    }
}

TEST(NewPlaceCreatedListSaver, PlansStoriesAgainUntilTheirEnd) {
    AfterStory game;
    game.Frames(3);
    const Table table;
    auto& store = game.Get<framework::IDataService>();
    using List = std::vector<std::string>;
    {
        NewPlaceCreatedListSaver plan(store, table.places);
        plan.AddStory("Wreck", 2);
        EXPECT_EQ(List{"Wreck"}, plan.Data().Planned);
        plan.RemovePlanned("Wreck");
        plan.CreateAnyLocation("Wreck");
        EXPECT_EQ(List{}, plan.Data().Planned);
        plan.CreateAnyLocation("Well");
        EXPECT_EQ(List{"Wreck"}, plan.Data().Planned);
        for (const char* uid : {"Well", "Hut", "Town"}) plan.AddOrdinary(uid);
        EXPECT_EQ(List{}, plan.Data().OrdinaryAlreadyCreated) << "all were there: the next round";
    }
    NewPlaceCreatedListSaver again(store, table.places);
    EXPECT_EQ(2, again.Data().CountCreated);
    again.AddForeverCompleted("Wreck");
    again.CreateAnyLocation("Well");
    EXPECT_EQ(List{}, again.Data().Planned);
}

TEST(NewPlaceManager, BringsWhatIsPlannedFirst) {
    AfterStory game;
    game.Frames(3);
    const Table table;
    auto& container = game.GetProgram().GetSceneContainer();
    auto& store = game.Get<framework::IDataService>();
    NewPlaceCreatedListSaver plan(store, table.places);
    PlaceSaver saver(store, *game.GetWorld().Find<FlyView>());
    NewPlaceFabric fabric(engine::Filled<NewPlaceFabricNeeds>(container));
    PlaceCreated created;
    auto& statistics = game.Get<app::StatisticsChange>();
    NewPlaceManager manager({table.places, plan, saver, fabric, created, statistics, game.Get<engine::Random>()});
    statistics.Fire("found.Hut"), statistics.Fire("lost");
    EXPECT_EQ("Hut", manager.Next());
    EXPECT_EQ("Wreck", manager.Next());
    const std::string any = manager.Next();
    EXPECT_TRUE(any == "Well" || any == "Town") << any;
}

TEST(HousesCollector, KnowsInWhichHouseAPointLies) {
    engine::TestWorld world;
    PlaceCreated created;
    PlaceDestroyed destroyed;
    HousesCollector houses(created, destroyed);
    engine::SceneObject &town = world->Make("Town"), &hut = town.AddChild("Hut");
    hut.Add<engine::BoxCollider>().SetSize({4, 3, 4});
    hut.Add<HouseComponent>();
    created.Fire(town, 1);
    EXPECT_EQ(1u, houses.GetHouses(town.Id()).size());
    EXPECT_TRUE(houses.GetPointHouse({1, 1, 1}));
    EXPECT_FALSE(houses.GetPointHouse({3, 1, 1}));
    destroyed.Fire(town.Id());
    EXPECT_FALSE(houses.GetPointHouse({1, 1, 1}));
}

TEST(PlaceComponent, LiesBesideTheRaft) {
    engine::TestWorld world;
    auto& place = world->Make("Place").Add<PlaceComponent>();
    place.ShiftZ = 5;
    for (const auto& [side, z, found] : {std::tuple(SideType::OnlyRight, 12.f, -25.f),
                                         {SideType::OnlyLeft, -12.f, 25.f},
                                         {SideType::Random, -12.f, -25.f}}) {
        place.Side = side;
        EXPECT_EQ(found, place.Beside({1, 2, z}, 8).z);
    }
}

TEST(NewPlaceFabric, HoldsNothingUpForAPlaceThatIsNotThere) {
    AfterStory game;
    game.Seconds(2);
    auto fabric = engine::Filled<NewPlaceFabricNeeds>(game.GetProgram().GetSceneContainer());
    NewPlaceFabric places(fabric);
    bool came = false;
    places.Create("Loc_Nowhere", {}, {&places, [&](engine::SceneObject&) { came = true; }}, false);
    game.Seconds(1);
    EXPECT_FALSE(came);
    EXPECT_FALSE(game.Get<app::Loading>().Object().ActiveInScene());
}

TEST(PlaceChecker, KnowsInWhichPlaceAPointLies) {
    engine::TestWorld world;
    const Table table;
    PlaceCreated created;
    PlaceDestroyed destroyed;
    PlaceChecker checker(created, destroyed, table.places);
    engine::SceneObject& town = world->Make("Town");
    created.Fire(town, 7);
    ASSERT_EQ(1u, checker.GetAll().size());
    EXPECT_EQ(3, checker.GetAll()[0].Type);
    EXPECT_TRUE(checker.GetPointLocation({0, 100, 0}));
    EXPECT_FALSE(checker.GetPointLocation({0.1f, 0, 0})) << "it has no ground";
    destroyed.Fire(town.Id());
    EXPECT_TRUE(checker.GetAll().empty());
}

TEST(InstantiateForLocationProps, PutsTenAFrame) {
    engine::TestWorld world;
    engine::SceneObject &place = world->Make("Place"), &crate = world->Make("Crate", false);
    InstantiateForLocationProps props([&](const std::string& name) { return name == "Crate" ? &crate : nullptr; });
    std::vector<TransformJson> list(
        25, {"Crate", "1.50", "0.00", "-2.00", "0.00", "90.00", "0.00", "1.00", "1.00", "1.00"});
    list[3].Pr = "Nothing";
    bool done = false;
    props.Start(list, place.GetTransform(), {&props, [&] { done = true; }});
    for (const std::size_t count : {9u, 19u, 24u}) {
        EXPECT_FALSE(done);
        props.Tick();
        EXPECT_EQ(count, place.ChildCount());
    }
    EXPECT_TRUE(done);
    EXPECT_EQ((Vector3{1.5f, 0, -2}), place.Children()[0]->GetTransform().LocalPosition());
}

TEST(EnvironmentUpkeep, KeepsThingsAndHidesFurnitureFromAfar) {
    AfterStory game;
    game.Seconds(2);
    const auto& raft = *game.GetWorld().Find<FlyView>();
    EnvironmentSaver saver(game.Get<framework::IDataService>(), raft);
    saver.Save({{"Bush", {raft.Position().x + 4, 1, 2}, 1.5f, 30}});
    ASSERT_EQ(1u, saver.Load().size());
    EXPECT_EQ(4, saver.Load()[0].Position.x);

    PlaceCreated created;
    DisableHousesEnvironmentManager manager(created, game.GetWorld());
    engine::SceneObject& place = game.GetWorld().Make("Place");
    const Vector3 eyes = engine::Camera::Main(game.GetWorld())->GetTransform().Position();
    const auto put = [&](float away) -> engine::SceneObject& {
        engine::SceneObject& chair = place.AddChild("Chair");
        chair.Add<HouseEnvironmentComponent>();
        chair.GetTransform().SetPosition(eyes + Vector3{away, 0, 0});
        return chair;
    };
    const engine::SceneObject &near = put(10), &far = put(80);
    created.Fire(place, 1);
    manager.Tick();
    EXPECT_TRUE(near.Active());
    EXPECT_FALSE(far.Active());
}
