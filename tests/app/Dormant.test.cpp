// What the game has and doesn't use yet: made here by hand.

#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Material.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Transform.h"
#include "game/app/dormant/GraphicsSetting.h"
#include "game/app/dormant/TestGUISaver.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/items/backpack/PlayerBackpacksManager.h"
#include "game/items/dormant/InventoryLayout.h"
#include "game/items/giving/GivingSignals.h"
#include "game/items/storage/ContainersFactory.h"
#include "game/items/storage/IStorage.h"
#include "game/items/table/Items.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/PlayerPlaces.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace engine;

TEST(Dormant, ATestWindowKeepsItsSwitches) {
    RaftPlay game({.Scene = "Game"});
    app::TestGUISaver saver(game.Get<framework::IDataService>());
    EXPECT_FALSE(saver.LoadBool("a"));
    saver.SaveBool("a", true), saver.SaveInt("b", 7);
    EXPECT_TRUE(saver.LoadBool("a"));
    EXPECT_EQ(7, saver.LoadInt("b"));
}

TEST(Dormant, OutlinesComeAndGo) {
    RaftPlay game({.Scene = "Game"});
    const auto rope = game.GetWorld().Get<Resources>().Get<Material>("Props/Rope");
    auto& looks = game.Get<app::GraphicsSetting>();
    looks.SetGraphics(true);
    EXPECT_EQ("Lines", rope->Shader());
    looks.SetGraphics(false);
    EXPECT_EQ("Lit", rope->Shader());
}

TEST(Dormant, APlaceForThePlayerIsFoundOnTheRaftWhereverItHangs) {
    AfterStory game;
    game.Seconds(1);
    auto& raft = game.Get<world::FlyView>();
    raft.SetPosition(raft.Position() + Vector3{40, 5, 30});
    game.Seconds(0.2);
    const world::FindPlaceForPlayer places(game.GetWorld().Get<Physics>(), raft);
    const Vector3 place = places.GetNewPlace();
    EXPECT_EQ(1.5f, place.y);
    EXPECT_TRUE(places.IsFoundationUnderPlayer(raft.GetTransform().PointToWorld(place)));
}

TEST(Dormant, WhatAnOlderBackpackHeldComesBackOnce) {
    AfterStory game;
    game.Seconds(1);
    auto& things = game.Get<items::PlayerBackpacksManager>();
    things.GetBeltStorage().At(0).Set(game.Get<items::Items>().Get("Log"), 3);
    game.Get<items::ContainersFactory>().ResizeBackpack(12);
    things.GetBackpackStorage().At(11).Set(game.Get<items::Items>().Get("Rope"), 2);
    const auto before = game.Everything();
    items::InventoryLayoutChanger changer(game.Get<items::ContainersFactory>(), game.Get<items::Items>());
    changer.ChangeBelt(), changer.ChangeBackpack();
    EXPECT_EQ(10, things.GetBackpackStorage().Length());
    EXPECT_EQ(3, things.GetBeltStorage().Length());
    EXPECT_FALSE(things.GetBeltStorage().At(0).Thing);
    items::AddItemAfterSetNewInterface back(game.Get<app::AddItemGroup>());
    back.Initialize(), back.Initialize();
    game.Frames(2);
    EXPECT_EQ(before, game.Everything());
}
