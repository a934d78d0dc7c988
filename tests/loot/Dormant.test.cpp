// What the game has but nobody opens, brings or binds yet, so the tests make it.

#include "engine/core/Random.h"
#include "engine/gui/Slider.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/render/Text3D.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/time/Clock.h"
#include "game/actions/body/Movement.h"
#include "game/actions/hud/HudControlsSignals.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/chains/fingers/FlyingFingerComponent.h"
#include "game/creatures/noise/AnxietySignals.h"
#include "game/framework/scenes/UnloadLevel.h"
#include "game/framework/storage/IDataService.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/table/Items.h"
#include "game/loot/areas/InteractionSignals.h"
#include "game/loot/containers/DropContainerComponent.h"
#include "game/loot/dormant/DestroyTimesView.h"
#include "game/loot/dormant/DublonChestOpenController.h"
#include "game/loot/dormant/GardenbedsDataManager.h"
#include "game/loot/dormant/IslandResources.h"
#include "game/loot/dormant/Islands.h"
#include "game/loot/dormant/LocationDropGenerator.h"
#include "game/loot/dormant/SectionedInventory.h"
#include "game/loot/dormant/TreasuresHudConditionVisible.h"
#include "game/loot/dormant/UseFulDropManager.h"
#include "game/loot/drops/DropGeneratorSaver.h"
#include "game/loot/drops/IDropGenerator.h"
#include "game/loot/locks/LongUnlockManager.h"
#include "game/loot/locks/OlderLockPanels.h"
#include "game/loot/pickables/PickableSignals.h"
#include "game/loot/pickables/PickableSpawner.h"
#include "game/loot/pickables/Pickables.h"
#include "game/loot/pickables/PickablesManager.h"
#include "game/loot/points/ResourcesManager.h"
#include "game/loot/treasures/TreasuresHud.h"
#include "game/npc/trader/UIInventoryPanelForShop.h"
#include "game/ui/windows/WindowSignals.h"
#include "game/world/objects/HouseComponent.h"
#include "tests/support/Quests.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace loot;
using engine::Vector3;

namespace {

struct Dormant : AfterStory {
    Dormant() { Seconds(1); }
    engine::Container& Services() { return GetProgram().GetSceneContainer(); }
    engine::SceneObject& Put(const std::string& name) {
        return engine::Instantiate(Services(),
                                   GetWorld().Get<engine::Resources>().Get<engine::Template>(name)->Object());
    }
};

}  // namespace

TEST(Dormant, ThingsDriftPastTheRaftAndAreGathered) {
    Dormant game;
    auto& pool = game.GetWorld().Make("Pool").Add<PoolManager>();
    engine::Inject(game.Services(), pool.Object());
    pool.GetTransform().SetPosition({0, 300, 0});
    pool.Settings.MaxSpawnObjects = 6;
    const auto spawner = game.Services().Make<PickableSpawner>(pool);
    FloatingItemsManager drift({.Speed = {0, 0, 1}, .DistanceDestroy = 9}, *spawner, game.GetWorld().GetClock(),
                               game.Get<ui::Pause>(), game.Get<framework::UnloadLevel>());
    const auto run = [&](double seconds) {
        for (int i = 0; i < seconds * 60; ++i) game.Frames(1), spawner->LateStep(), drift.Step();
    };
    run(11);
    ASSERT_LE(1u, pool.Object().ChildCount());
    engine::SceneObject& first = *pool.Object().Children()[0];
    EXPECT_GT(0, first.GetTransform().LocalPosition().z) << "it goes by";
    EXPECT_NEAR(0, first.GetTransform().LocalPosition().y, 0.08);
    run(10);
    EXPECT_FALSE(first.Active()) << "out of sight";
    run(90);
    EXPECT_EQ(6, game.Get<framework::IDataService>().GetInt(PoolManager::SAVE_KEY)) << "no more than that in a game";
    pool.Renew();
    run(11);
    EXPECT_LE(1, game.Get<framework::IDataService>().GetInt(PoolManager::SAVE_KEY));

    // A net takes what drifts into it; what the player catches he gets.
    auto heard = game.Hear<app::CollectItems>();
    engine::SceneObject& log = game.Put("Pickables/DriftLog");
    log.Get<PickableComponent>()->Uid = "DriftLog";
    log.GetTransform().SetPosition({300, 0, 0});
    engine::SceneObject& net = game.GetWorld().Make("Net");
    net.GetTransform().SetPosition({300, 0, 0});
    net.Add<engine::SphereCollider>().SetTrigger(true);
    net.Add<CollectorController>().Uid = "Net";
    engine::Inject(game.Services(), net);
    game.Seconds(0.2);
    ASSERT_EQ(1u, heard->size());
    EXPECT_EQ(2, std::get<2>(heard->front()));
    EXPECT_FALSE(log.Active());
    const int logs = game.Has("Log");
    game.Get<PickablesManager>().Take("DriftLog", true);
    EXPECT_EQ(logs + 2, game.Has("Log"));
}

TEST(Dormant, APointGivesAfterSomeBlowsAndFillsUpAgain) {
    Dormant game;
    ResourcesDataBase table;
    engine::FromJson(
        R"({ "_resources": [{ "Uid": "Stump", "Item": "Log", "Types": "Axe", "Min": 2, "Max": 2, "Refresh": 3, "Health": 2 }] })",
        table);
    auto held = game.Get<items::ContainersFactory>().Stack({.Uid = "Held", .Size = 2});
    const auto manager = game.Services().Make<ResourcesManager>(table, &held);
    engine::SceneObject& stump = game.GetWorld().Make("Stump", false);
    engine::SceneObject &full = stump.AddChild("Full"), &empty = stump.AddChild("Empty");
    auto& point = stump.Add<ResourcesId>();
    point.Resource = "Stump", point.Full = &full, point.Empty = &empty;
    manager->Register(point);
    manager->Take(point, items::ThingUse::PickAxe);
    manager->Take(point, items::ThingUse::Axe);
    EXPECT_EQ(0, held.Count(game.Get<items::Items>().Get("Log")->Uid));
    manager->Take(point, items::ThingUse::Axe);
    EXPECT_EQ(2, held.Count(game.Get<items::Items>().Get("Log")->Uid));
    EXPECT_TRUE(empty.Active());
    for (int i = 0; i < 200; ++i) game.Frames(1), manager->Step();
    EXPECT_TRUE(full.Active());

    auto& crate = game.GetWorld().Make("Crate");
    auto& lid = crate.AddChild("Lid").Add<engine::Body>();
    lid.SetKinematic(true);
    auto& burst = crate.Add<Explosion>();
    engine::Inject(game.Services(), crate);
    auto heard = game.Hear<InteractionEnable>();
    burst.Boom(), burst.Boom();
    EXPECT_FALSE(lid.Kinematic());
    ASSERT_EQ(1u, heard->size());
}

TEST(Dormant, BedsComeRoundAsTheStatisticsAllow) {
    Dormant game;
    GardenbedData beds;
    engine::FromJson(
        R"({ "Beds": [{ "Index": 0 }, { "Index": 1 }, { "Index": 2, "Condition": "rain" }, { "Index": 3 }] })", beds);
    GardenbedsDataManager manager(beds, game.Get<framework::IDataService>(), game.Get<engine::Random>(),
                                  game.Get<app::StatisticsChange>());
    for (const int index : {1, 3, 1}) EXPECT_EQ(index, manager.NextGardenbed().Index);
    game.Get<app::StatisticsChange>().Fire("rain");
    for (const int index : {2, 3, 1}) EXPECT_EQ(index, manager.NextGardenbed().Index);
}

TEST(Dormant, AChestOfDublonsOpensItsWindow) {
    Dormant game;
    int opened = 0;
    DublonChestOpenController chest(game.Get<app::AddSpecialItem>(), game.Get<app::ScreenStateChange>(),
                                    ui::OpenSignal<>({&game, [&] { ++opened; }}));
    chest.Initialize();
    game.Get<app::AddSpecialItem>().Fire("Other");
    game.Get<app::AddSpecialItem>().Fire("DublonStatic");
    chest.LateDispose();
    game.Get<app::AddSpecialItem>().Fire("DublonStatic");
    EXPECT_EQ(1, opened);
}

TEST(Dormant, LocksHaveOtherLooks) {
    Dormant game;
    game.Give("Stone", 5);
    LongUnlockManager::LockUid = "Workbench1";
    for (const char* look : {"Fuel", "Bunker"}) {
        engine::SceneObject& object = game.Put(std::string("Windows/LockPanel") + look);
        const auto manager = game.Services().Make<LongUnlockManager>(object.Get<ModernLongUnlockPanel>());
        manager->Attach(game.At("PlayerScreen").GetTransform());
        manager->Listen();
        game.Frames(3);
        game.Screenshot(std::string("lock-") + look);
        if (auto* gauge = object.GetBelow<engine::Slider>())
            EXPECT_EQ(0, gauge->Value());
        else {
            EXPECT_TRUE(game.IsOpen("LockPanelBunker/Denied"));
            EXPECT_EQ(1u, chains::FlyingFingerComponentKeeper::Get("MoveKeyCard").size());
        }
        manager->Unlisten();
        manager->Detach();
    }
}

TEST(Dormant, HousesHoldWhatTheirKindDoes) {
    Dormant game;
    game.GoDown();
    const auto put = [&](engine::SceneObject& root) {
        for (const char* name : {"OldKitchen", "Tower"}) {
            engine::SceneObject& house = root.AddChild(name);
            house.Add<world::HouseComponent>();
            for (int i = 0; i < 3; ++i)
                house.AddChild("Shelf" + std::to_string(i))
                    .GetTransform()
                    .SetLocalPosition({float(i), float(name[0]), 0});
        }
    };
    LocationDropData table;
    engine::FromJson(
        R"({ "Prefabs": [{ "Prefab": "Shelf", "DropUids": ["Crate1", "Open"] }], "Houses": [{ "HouseType": "Food", "HouseNames": ["Kitchen"], "DropUids": ["Crate1"] }],
        "Data": [{ "LocationName": "Village", "Houses": [{ "HouseType": "Food", "UniqueQuantity": 2, "SimpleDrops": [{ "DropUid": "Open", "Quantity": 1 }] }] }] })",
        table);
    LocationDropGenerator generator(table, game.Get<DropGeneratorSaver>(), game.Get<IDropGenerator>(),
                                    game.Get<engine::Random>());
    std::vector<std::vector<std::string>> found;
    for (int i = 0; i < 2; ++i) {  // another visit finds the same
        engine::SceneObject& village = game.GetWorld().Make("Village");
        put(village);
        generator.Generate(village, "Village");
        std::vector<std::string>& all = found.emplace_back();
        for (const DropContainerComponent* each : village.GetAllBelow<DropContainerComponent>())
            all.push_back(each->GetTransform().Parent()->Object().Name() + each->Object().Name() + each->Uid);
        EXPECT_EQ(3u, all.size());
        EXPECT_EQ(2, std::ranges::count_if(all, [](const std::string& each) {
                      return each.starts_with("OldKitchen") && each.ends_with("Crate1");
                  }));
        village.Destroy();
        game.Frames(1);
    }
    EXPECT_EQ(found[0], found[1]);
}

TEST(Dormant, APointerLeadsToTheNextSkull) {
    Dormant game;
    game.GoDown();
    const auto meter = game.Services().Make<TreasuresDistanceMeter>();
    auto& view = *game.Put("Windows/TreasuresHud").Get<TreasuresHudView>();
    const auto hud = game.Services().Make<TreasuresHudManager>(view, *meter);
    hud->Attach(game.At("PlayerScreen").GetTransform());
    hud->Listen();
    engine::SceneObject& skull = game.GetWorld().Make("Skull");
    const engine::Transform& player = game.GetWorld().Find<actions::Movement>()->GetTransform();
    meter->AddTreasure(skull);
    const engine::SceneObject& arrow = game.At("TreasuresHud/Arrow");
    for (const auto& [right, shown] : {std::pair(10.f, true), {100.f, false}}) {
        skull.GetTransform().SetPosition(player.PointToWorld({right, 0, 0}));
        for (int i = 0; i < 70; ++i) game.Frames(1), meter->Tick(), hud->Tick();
        EXPECT_EQ(shown, arrow.Active());
        if (!shown) break;
        EXPECT_NEAR(270, arrow.GetTransform().LocalEulerAngles().z, 2);
        game.Screenshot("treasures-hud");
    }
}

TEST(Dormant, AnIsletYieldsAndGrowsAgain) {
    Dormant game;
    ResOnIslandData table;
    engine::FromJson(R"({ "Res": [{ "IslandIndex": "1.1", "TimeLive": 10, "Trees": ["Nodes/DeadTree"], "Resources": [
        { "Type": "Nodes/Rubble", "HitsForTake": 2, "SummaryResForTake": 2, "Drops": [{ "Item": "Stone", "Min": 3, "Max": 3 }] }] }] })",
                     table);
    const auto islet = game.Services().Make<SpawningResOnIslandManager>(table);
    engine::SceneObject& land = game.GetWorld().Make("Islet");
    auto& places = land.Add<EnvironmentModel>();
    places.PlacesForResources = {&land.AddChild("Place").GetTransform()};
    places.PlacesForTrees = {&land.AddChild("Tree").GetTransform()};
    land.GetTransform().SetPosition(game.GetWorld().Find<actions::Movement>()->GetTransform().Position());
    const auto rubble = [&] { return land.Child("Place")->Children().front(); };
    const auto tap = [&](int times) {
        for (int i = 0; i < times; ++i) islet->Tap(0);
    };
    islet->Create("1.1", places);
    EXPECT_EQ(1u, land.Child("Tree")->ChildCount());
    tap(3);
    EXPECT_EQ(3, game.Has("Stone"));
    tap(1);
    EXPECT_EQ(6, game.Has("Stone"));
    EXPECT_FALSE(rubble()->Active());
    for (const int minutes : {5, 6}) {
        game.MoveDate(minutes * 60);
        game.Frames(1);
        islet->Create("1.1", places);
        game.Frames(1);
        EXPECT_EQ(minutes == 6, rubble()->Active());
    }
}

TEST(Dormant, IsletsAreNumberedAndKnownByTheirKind) {
    for (const auto& [number, uid] : {std::pair(1, "1.1"), {34, "1.34"}, {35, "2.1"}, {69, "3.1"}}) {
        EXPECT_EQ(uid, Index::Of(number).GetUid());
        EXPECT_EQ(number, Index::Of(number).GetNumber());
    }
    IslandPrefabs looks;
    engine::FromJson(R"({ "_resource": [{ "Type": "Hangar", "IslandPath": "Islands/Hangar", "Picture": "Hangar" }] })",
                     looks);
    EXPECT_EQ("Islands/Hangar", looks.GetIsland(IslandTypes::Hangar)->IslandPath);
    EXPECT_EQ("otmel", looks.GetPicture(IslandTypes::Bunker));
    IslandMarkerData signs;
    engine::FromJson(R"({ "_markerData": [{ "Type": "Hangar", "Icon": "Hangar", "IsLarge": true }] })", signs);
    EXPECT_FLOAT_EQ(0.75f, signs.GetMarkerData(IslandTypes::Hangar).ScaleFloat());
    EXPECT_EQ("map_marter_modern_06", signs.GetMarkerData(IslandTypes::Bunker).Icon);
    IslandsEnvironmentObjects places;
    engine::FromJson(R"({ "_maxPlaces": [{ "ForIsland": "Hangar", "MaxEnemy": 3 }] })", places);
    EXPECT_EQ(3, places.GetMaxPlaces(IslandTypes::Hangar).MaxEnemy);
    EXPECT_EQ(0, places.GetMaxPlaces(IslandTypes::Bunker).MaxEnemy);
    IslandDropData drops;
    engine::FromJson(
        R"({ "_list": [{ "IslandIndex": "1.1", "Res": [{ "ResType": "Tree", "ResAmount": 4 }, { "ResType": "Iron", "ResAmount": 2 }], "DropContainers": ["Crate1"] },
        { "IslandIndex": "1.2", "Res": [{ "ResType": "Iron", "ResAmount": 7 }] }] })",
        drops);
    for (const auto& [island, what, count] :
         {std::tuple("1.1", "Iron", 2), {"1.2", "Iron", 7}, {"1.2", "Tree", 7}, {"9.9", "Iron", 2}})
        EXPECT_EQ(count, drops.GetMaxResByType(island, what)) << island << what;
    EXPECT_EQ(1u, drops.GetDropContainers("9.9").size());
}

TEST(Dormant, IsletsKeepWhatTheirContainersHeld) {
    Dormant game;
    const auto before = game.Services().Make<IslandContainersSaver>();
    before->Save("1.2", {{.Container = "Crate1", .Place = 3, .Items = {{.Uid = "Rope", .Quantity = 2}}}});
    game.Frames(1);
    game.Kill(), game.Start();
    const auto saver = game.Services().Make<IslandContainersSaver>();
    ASSERT_EQ(1u, saver->Load("1.2").size());
    EXPECT_EQ(2, saver->Load("1.2")[0].Items[0].Quantity);
    saver->Respawn("1.2");
    EXPECT_TRUE(saver->Load("1.2").empty());

    auto& times = *game.Put("Islands/Times").Get<DestroyTimesView>();
    const auto labels = [&] { return times.Object().GetAllBelow<engine::Text3D>(); };
    times.SetPoint("1.1", {0, 5, 0}, 3600), times.SetPoint("1.2", {9, 5, 0}, 50), times.SetPoint("1.1", {}, 65);
    ASSERT_EQ(2u, labels().size());
    EXPECT_EQ("01:05", labels()[0]->Text());
    times.SetPoint("1.1", {}, 0);
    EXPECT_EQ(1u, labels().size());
}

TEST(Dormant, WhatHelpsMostIsForTheNextStation) {
    Dormant game;
    const auto useful = game.Services().Make<UseFulDropManager>();
    const std::string next = useful->BuildingForBuild();
    ASSERT_NE("", next);
    const auto things = useful->GetIfNeededUsefulItems();
    ASSERT_FALSE(things.empty());
    for (const items::ItemForAdd& each : things) game.Give(each.Uid, each.Quantity);
    EXPECT_TRUE(useful->GetIfNeededUsefulItems().empty()) << "he has all of it";
    game.Get<building::INewBuild>().Build({.Uid = next, .Position = {0, 0, -2}}, building::NewBuildKey::Raft_Island);
    EXPECT_NE(next, useful->BuildingForBuild());
}

TEST(Dormant, TheSkullsAreCountedWhileTheSandIsQuiet) {
    Dormant game;
    const auto condition = game.Services().Make<TreasuresHudConditionVisible>();
    EXPECT_FALSE(condition->IsVisible());
    SetQuests({{"SearchHome"}});
    for (const bool isMax : {false, true}) {
        game.Get<creatures::AnxietyMax>().Fire(isMax);
        EXPECT_EQ(!isMax, condition->IsVisible().Get());
    }
    game.Get<creatures::AnxietyChange>().Fire(40, false);
    EXPECT_TRUE(condition->IsVisible());
}

TEST(Dormant, FindsStandInAWindowOfTheBackpack) {
    Dormant game;
    const auto finds = game.Services().Make<SectionedInventory>();
    finds->Attach(game.At("PlayerScreen").GetTransform());
    finds->Listen();
    game.Frames(2);
    game.Screenshot("finds-by-themselves");
    EXPECT_NE(nullptr, game.At("PlayerScreen").GetBelow<npc::UIInventoryPanelForShop>());
    finds->Unlisten(), finds->Detach();
}
