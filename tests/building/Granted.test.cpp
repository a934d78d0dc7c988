// Pieces and buildings that the story gives.

#include "engine/scene/ComponentType.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/statistics/StatisticsSignals.h"
#include "game/building/added/AddConstructionData.h"
#include "game/building/ghosts/AppearAnimation.h"
#include "game/building/ghosts/GhostBuild.h"
#include "game/building/legacy/Constructions.h"
#include "game/building/legacy/WoodChop.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/replace/ReplaceSignals.h"
#include "game/creatures/sharks/SharkAttacked.h"
#include "game/markers/points/InteractivePointSignals.h"
#include "game/world/places/MapLocationSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace building;

namespace {

constexpr auto Raft = NewBuildKey::Raft_Island;

}  // namespace

TEST(Granted, APieceForEachTimeUntilThereAreEnough) {
    AfterStory game;
    game.Seconds(0.5);
    auto& data = const_cast<AddConstructionData&>(game.Get<AddConstructionData>());
    data.AllConstructions = {{.ConstructionUid = "RaftTable", .Amount = 2, .Event = "story.table"}};
    const auto count = [&](const char* uid) {
        return std::ranges::count(game.Get<INewBuild>().GetAll(Raft), uid, &NewBuildValue::Uid);
    };
    for (const int tables : {1, 2, 2}) {
        game.Get<app::StatisticsHappened>().Fire("story.table", 1);
        EXPECT_EQ(tables, count("RaftTable"));
    }
    game.Frames(2);
    game.Kill();
    game.Start();
    game.Seconds(0.5);
    const_cast<AddConstructionData&>(game.Get<AddConstructionData>()).AllConstructions = {
        {.ConstructionUid = "RaftTable", .Amount = 3, .Event = "story.table"}};
    for (const int tables : {3, 3}) {
        game.Get<app::StatisticsHappened>().Fire("story.table", 1);
        EXPECT_EQ(tables, count("RaftTable"));
    }
}

TEST(Granted, AGhostIsFinishedByItsWorkAndStandsThereAgain) {
    AfterStory game;
    game.Seconds(0.5);
    const auto make = [&]() -> engine::SceneObject& {
        const auto ghost = game.GetWorld().Get<engine::Resources>().Get<engine::Template>("Building/Ghost");
        engine::SceneObject& root = engine::Instantiate(ghost->Object());
        EXPECT_TRUE(engine::FromJson(R"({ "_uid": "Mill" })", *root.Get<GhostBuild>()));
        game.Get<world::MapLocationCreated>().Fire("Loc_Start", root);
        return root;
    };
    engine::SceneObject& mill = make();
    EXPECT_FALSE(mill.Child("Whole")->Active());
    const auto told = game.Hear<app::StatisticsAdd>();
    game.Get<markers::InteractiveLongUnlockCompleted>().Fire(mill.GetTransform());
    game.Seconds(1);
    EXPECT_TRUE(mill.Child("Whole")->Active());
    EXPECT_FALSE(mill.Child("Ghost")->Active());
    EXPECT_TRUE(std::ranges::any_of(*told, [](auto& each) { return std::get<0>(each) == "ghost.build.built.Mill"; }));
    EXPECT_TRUE(make().Get<GhostBuild>()->IsBuild) << "as saved";
}

TEST(Granted, WhatOnlyWaits) {
    AfterStory game;
    game.Seconds(0.5);
    EXPECT_EQ(15, game.Get<CoordinatesSettings>().Width);
    EXPECT_TRUE(game.Get<Constructions>().List.empty());
    game.Get<WoodChop>().Show({1, 2, 3});
    EXPECT_EQ((engine::Vector3{1, 2, 3}), game.Get<WoodChop>().GetTransform().Position());
    game.Get<replace::Init>().Fire();
    game.Get<ui::SharkAttacked>().Fire(true);
    EXPECT_FALSE(ReplaceSignals::IsReplace) << "nobody builds while the raft is attacked";
}
