// What no scene has and nobody asks for, so the tests make it.

#include "engine/core/Random.h"
#include "engine/core/Text.h"
#include "engine/gui/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Camera.h"
#include "engine/render/SpriteRenderer.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/actions/body/PlayerOutRaft.h"
#include "game/building/pieces/PieceSignals.h"
#include "game/framework/sounds/SoundSignals.h"
#include "game/framework/storage/IDataService.h"
#include "game/ui/windows/WindowLayers.h"
#include "game/world/dormant/DaysManager.h"
#include "game/world/dormant/EnvironmentMobileGenerator.h"
#include "game/world/dormant/FindComponentInGroup.h"
#include "game/world/dormant/MapLocationButton.h"
#include "game/world/dormant/NewPlaceFabric.h"
#include "game/world/dormant/OldScenery.h"
#include "game/world/dormant/PlacePlan.h"
#include "game/world/dormant/PlacesLoader.h"
#include "game/world/dormant/SnailGenerator.h"
#include "game/world/dormant/Watchers.h"
#include "game/world/flight/FlyView.h"
#include "game/world/music/AudioPlayer.h"
#include "game/world/places/LocationEnterPlace.h"
#include "game/world/procedural/NewLocationData.h"
#include "game/world/procedural/PlaceSignals.h"
#include "game/world/recall/RecallManager.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/sky/Sun.h"
#include "game/world/sky/WorldTime.h"
#include "game/worldmap/base/BaseBuildingSignals.h"
#include "tests/support/Story.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

#include <set>

using namespace world;
using engine::Vector3;

namespace {

struct Dormant : AfterStory {
    Dormant() { WaitForRaft(); }
    engine::Container& Services() { return GetProgram().GetSceneContainer(); }
    template <class T>
    T& Put(const std::string& name) {  // on the screen
        const auto original = GetWorld().Get<engine::Resources>().Get<engine::Template>(name);
        return *engine::Instantiate(Services(), original->Object(), {.Parent = &Get<ui::UIHudInterface>().Object()})
                    .Get<T>();
    }
};

}  // namespace

TEST(SnailGenerator, NumbersFromTheMiddleOutwards) {
    std::string order;
    for (const auto& cell : SnailGenerator::GetCells(3, 30, {100, 0}))
        order += engine::Format("{0}@{1},{2} ", cell.Uid, cell.Area.Center().x, cell.Area.Center().y);
    EXPECT_EQ(
        "Sq_09@90,10 Sq_08@90,0 Sq_07@90,-10 Sq_06@100,-10 Sq_05@110,-10 Sq_04@110,0 Sq_03@110,10 Sq_02@100,10 "
        "Sq_01@100,0 ",
        order);
    for (const int size : {0, 1, 4})
        EXPECT_EQ(static_cast<std::size_t>(size * size), SnailGenerator::GetCells(size, 9, {}).size());
}

TEST(FindComponentInGroup, TakesFromEachGroupInTurn) {
    engine::Random random(3);
    const std::vector<std::vector<int>> groups{{10, 11, 12, 13}, {20}, {30, 31}};
    EXPECT_EQ(7u, FindComponentInGroup(groups, 9, 1, random).size()) << "there is room for all";
    for (const auto& [max, each, count, places] : {std::tuple(5u, 9u, 5u, 3u), {2u, 9u, 2u, 2u}, {6u, 1u, 3u, 3u}}) {
        const std::vector<int> found = FindComponentInGroup(groups, max, each, random);
        std::set<int> from;
        for (const int spot : found) from.insert(spot / 10);
        EXPECT_EQ(count, std::set<int>(found.begin(), found.end()).size());
        EXPECT_EQ(places, from.size());
    }
}

TEST(Dormant, TheWindCouldBringThingsOverTheSand) {
    Dormant game;
    game.GoDown();
    auto& data = game.Get<EnvironmentMobileData>();
    ASSERT_FALSE(data.List.empty());
    data.SpawnRange = 0, data.List.front().Distance = 3;  // where there is sand for certain
    const auto wind = game.Services().Make<EnvironmentMobileGenerator>();
    EXPECT_FALSE(wind->Spawn()) << "not at once";
    engine::SceneObject* came = nullptr;
    for (int i = 0; i < 10 && !came; ++i) {
        game.Seconds(data.List.front().Cooldown);
        came = wind->Spawn();
    }
    ASSERT_TRUE(came);
    EXPECT_GT(10, engine::Distance(came->GetTransform().Position(), game.Get<actions::Movement>().Position()));
}

TEST(Dormant, AButtonForTheMapComesWithIt) {
    Dormant game;
    auto& view = game.Put<MapLocationButtonView>("Map/LocationButton");
    MapLocationButtonConditionVisible condition(game.Get<app::PlayerOutRaft>(),
                                                game.Get<worldmap::NeedRefreshEnterPlace>());
    int told = 0;
    condition.Listen({&view, [&](bool shown) { ++told, view.ShowButton(shown); }});
    view.ShowButton(false);
    game.Get<worldmap::NeedRefreshEnterPlace>().Fire("House", false);
    EXPECT_EQ(0, told);
    game.Get<worldmap::NeedRefreshEnterPlace>().Fire("Watchtower", false);
    EXPECT_EQ(1, told);
    int taps = 0;
    view.Listen({&game, [&] { ++taps; }});
    game.Tap("LocationButton/Button");
    EXPECT_EQ(1, taps);
}

TEST(Dormant, DaysAreCounted) {
    Dormant game;
    auto& view = game.Put<DaysView>("Map/Days");
    auto& sun = *game.GetWorld().Find<Sun>();
    const auto days = game.Services().Make<DaysManager>(view, sun);
    days->Listen();
    auto& clock = game.Get<WorldTime>();
    clock.DayTimeSpeed = clock.NightTimeSpeed = 4000;
    float last = 0;
    for (int i = 0; i < 200 && sun.State() >= last; ++i) last = sun.State(), days->Tick(), game.Seconds(0.5);
    days->Tick();
    game.Screenshot("days");
    EXPECT_EQ("2", game.At("Days/Count").Get<engine::Text>()->GetText());
    EXPECT_EQ(2, game.Get<framework::IDataService>().GetInt(DaysManager::SAVE_KEY));
}

TEST(Dormant, SomebodyKnowsWhetherEnemiesAreNearAndWhatWasCrafted) {
    Dormant game;
    const auto checker = game.Services().Make<EnemyChecker>();
    const bool before = checker->IsEnemyNear();
    EXPECT_FALSE(before);
    engine::SceneObject& wolf = game.GetWorld().Make("Wolf");
    wolf.SetLayer("Enemy");
    wolf.Add<engine::SphereCollider>().SetTrigger(true);
    for (const auto& [away, near] : {std::pair(60.f, true), {80.f, false}}) {
        wolf.GetTransform().SetPosition(game.Get<actions::Movement>().Position() + Vector3{away, 0, 0});
        EXPECT_EQ(near, checker->IsEnemyNear()) << away;
    }
    const auto rating = game.Services().Make<RatingRaftManager>();
    game.Get<app::BuildingsChange>().Fire({"Campfire", "Nothing like it", "Furnace"});
    EXPECT_EQ(2, rating->Rating());
}

TEST(Dormant, PlacesComeBackToWhereTheyStood) {
    Dormant game;
    auto& store = game.Get<framework::IDataService>();
    const auto& raft = *game.GetWorld().Find<FlyView>();
    engine::SceneObject& old = game.GetWorld().Make("Kit");  // any scene will do
    old.GetTransform().SetPosition({500, 0, 40});
    PlaceSaver(store, raft).Add(old);
    NewPlaceFabric fabric(engine::Filled<NewPlaceFabricNeeds>(game.Services()));
    PlaceSaver saver(store, raft);
    PlaceCreated created;
    PlacesLoader loader(saver, fabric, created);
    EXPECT_TRUE(loader.Load());
    ASSERT_EQ(1u, saver.GetData().size());
    EXPECT_NEAR(500, saver.GetData()[0].Position.X, 0.1);
    engine::SceneObject& again = game.GetWorld().Make("Kit");
    saver.Return(saver.GetData()[0].Unique, again);
    EXPECT_TRUE(saver.Get(again.Id()));
}

TEST(OldScenery, RunsAndGoes) {
    engine::TestWorld world;
    engine::SceneObject &phone = world->Make("Phone", false), &wall = world->Make("Wall");
    auto& wave = phone.AddChild("Wave").Add<engine::SpriteRenderer>();
    phone.Add<PhoneCallSounds>();
    wall.Add<ColliderBarrierOld>();
    phone.SetActive(true);
    world.Seconds(0.4);
    EXPECT_GT(wave.Alpha(), 0.9f);
    EXPECT_GT(0, wave.GetTransform().LocalPosition().x);
    world.Seconds(0.65);
    EXPECT_GT(0.1f, wave.Alpha());
    world.Seconds(0.3);
    EXPECT_LT(0.1f, wave.Alpha()) << "the next one";
    EXPECT_EQ(nullptr, world->Find("Wall"));
}

// --- What the running game does ---

TEST(Menu, HasShortSounds) {
    engine::Play game;
    game.Until([&] { return game.Find("Menu") != nullptr; });
    auto* player = game.GetWorld().Find<AudioPlayer>();
    ASSERT_TRUE(player);
    game.Get<framework::PlaySoundSignal>().Fire("inventory_open");
    EXPECT_NE("", player->ClipName());
}

TEST(Recall, APortalWithAViewShowsIt) {
    Dormant game;
    game.GoDown();
    auto& recall = game.Get<RecallManager>();
    engine::SceneObject& place = game.GetWorld().Make("Place");
    place.AddChild("Start").Add<RecallSpawnPoint>();
    auto& start = place.Child("Start")->Add<LocationEnterPlace>();
    engine::Transform& tower = game.GetWorld().Make("Tower").GetTransform();
    tower.SetPosition({40, 9, 3});
    start.WatchPoint = &tower;
    const auto looks = game.Hear<app::PlayerLookAt>();
    for (const bool turns : {false, true}) {
        start.RotatePlayerToWatchPoint = turns;
        recall.DestroyRecallPoint();
        recall.CreateRecallPoint(place);
        game.Seconds(1.7);
        ASSERT_EQ(turns ? 1u : 0u, looks->size());
    }
    EXPECT_EQ(tower.Position(), std::get<0>(looks->front()));
}
