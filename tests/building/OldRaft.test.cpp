// Rafts as they once were made, and older limits. Nothing uses them, so the tests do.

#include "game/building/dormant/OldRaft.h"
#include "engine/core/Text.h"
#include "engine/physics/Colliders.h"
#include "engine/scene/Transform.h"
#include "game/building/dormant/BuilderPreview.h"
#include "game/building/dormant/OldRaftConverter.h"
#include "game/building/dormant/OlderLimits.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildSettings.h"
#include "game/building/pieces/NewBuildValue.h"
#include "tests/support/Carpenter.h"

#include <gtest/gtest.h>

#include <algorithm>

using namespace building;
using engine::Vector3;

constexpr auto Raft = NewBuildKey::Raft_Island;

TEST(OldRaft, KnowsWhatLiesBesideASection) {
    CoordinatesSettings settings;
    settings.CellWidth = settings.CellLength = 2, settings.CellHeight = 3;
    const Coordinates grid(settings);
    const Location cell = grid.ToCell({3, 3.5f, -1});
    EXPECT_EQ((Location{18, 14, 1}), cell);
    EXPECT_EQ("X: 18 Y: 14 Z:1", engine::Format("{0}", cell));
    EXPECT_EQ((Vector3{3, 3, -1}), grid.ToWorld(cell));
    EXPECT_FLOAT_EQ(6, grid.Ceiling(3.5f));
    EXPECT_TRUE(Coordinates::IsPlatform(cell));
    EXPECT_EQ(0, Coordinates::Rotate(cell, 270));
    EXPECT_EQ(Section::WALL, grid.Child(cell + Location{1, 0, 0}).Orientation);
    EXPECT_EQ(270, Coordinates::Rotate(cell + Location{1, 0, 0}, 90));

    using enum SectionType;
    Section section{.Uid = "1", .Element = "WoodenFoundation", .Cell = cell, .Orientation = Section::GROUND};
    EXPECT_EQ(5u, section.Neighbors().size());
    for (const auto& [type, count] : {std::pair(SectionType::Ground, 29u), {AirGround, 13u}, {Wall, 2u}, {Center, 1u}})
        EXPECT_EQ(count, section.Supports(type).size());

    Building raft;
    std::string order;
    struct Owner : engine::Trackable {
    } owner;
    raft.Added.Listen(&owner, [&](const Section& each) { order += each.Uid; });
    raft.Add(section);
    raft.Add({.Uid = "0", .Cell = cell - Location{0, 0, 1}, .Orientation = Section::WALL});
    EXPECT_EQ("10", order);
    EXPECT_EQ("0", raft.All().front().Uid) << "the lower storey";
    EXPECT_FALSE(raft.IsEmpty(cell, Section::GROUND));
    EXPECT_TRUE(raft.IsConnected(cell + Location{2, 0, 0}));
    EXPECT_FALSE(raft.IsConnected(cell + Location{4, 0, 0}));
    raft.Remove("1");
    EXPECT_TRUE(raft.Get(Section::GROUND).empty());

    EXPECT_EQ((Vector3{2, 0, 2}), HorizontalPlane::Cut({{0, 2, 0}, {1, -1, 1}}, 0));
    EXPECT_FALSE(HorizontalPlane::Cut({{0, 2, 0}, {1, 1, 1}}, 0));
}

TEST(OldRaft, BecomesPiecesOfToday) {
    AfterStory game;
    game.Seconds(0.5);
    auto& build = game.Get<INewBuild>();
    const float grid = game.Get<NewBuildSettings>().Grid;
    const auto count = [&](const char* uid) {
        return std::ranges::count(build.GetAll(Raft), std::string(uid), &NewBuildValue::Uid);
    };
    const auto floors = count("WoodenFoundation"), posts = count("Post");
    const Vector3 at{0, 0, -20}, next{2, 0, -20};
    BuilderJson old;
    for (const Vector3 place : {at, next})
        for (const char* element : {"Pillar", "WoodenFoundation"})
            old.Sections.push_back({.Element = element, .Position = {place.x / grid, 0, place.z / grid}});
    old.Sections.push_back({.Element = "Pillar", .Position = {99, 0, 99}});
    game.GetProgram().GetSceneContainer().Make<OldRaftConverter>()->Convert(old);
    EXPECT_EQ(floors + 2, count("WoodenFoundation"));
    EXPECT_EQ(posts + 6, count("Post")) << "two cells share two corners; where no floor is, none stands";
}

TEST(OldRaft, ShowedWhereASectionWouldStand) {
    AfterStory game;
    game.Seconds(0.5);
    const auto factory = game.GetProgram().GetSceneContainer().Make<PreviewFactory>();
    EXPECT_FALSE(factory->Get("Nothing"));
    BuilderPreview preview(*factory, nullptr, nullptr);
    preview.Show("WoodenFoundation", {0, 500, 0});
    game.Seconds(0.1);
    EXPECT_TRUE(preview.IsRight());
    engine::SceneObject& rock = game.GetWorld().Make("Rock");
    rock.SetTag("Build");
    rock.GetTransform().SetPosition({0, 500, 0});
    rock.Add<engine::SphereCollider>();
    factory->Get("WoodenFoundation")->Object().AddChild("Trigger").Add<engine::SphereCollider>().SetTrigger(true);
    game.Seconds(0.1);
    EXPECT_FALSE(preview.IsRight());
    preview.Hide();
    EXPECT_FALSE(factory->Get("WoodenFoundation")->Object().Active());
}

TEST(OlderLimits, HoldTheRaftTogether) {
    NewBuildSettings settings;
    settings.PlaceGrid = 2;
    MaxXZLimit width(settings);
    LaddersLimit ladders;
    using enum NewConstructionTypes;
    for (const auto& [type, x, ok] :
         {std::tuple(Floor, 12.f, true), {Floor, 12.5f, false}, {Ladder, -8.5f, false}, {Wall, 40.f, true}})
        EXPECT_EQ(ok, width.IsOk({x, 0, 0}, {.Type = type})) << x;
    for (const auto& [uid, type, y, ok] : {std::tuple("Ladder", Ladder, 0.f, true),
                                           {"Ladder", Ladder, 3.f, false},
                                           {"RopeLadder", Wall, 0.f, false},
                                           {"RopeLadder", Wall, -3.f, true},
                                           {"WoodenWall", Wall, 3.f, true}})
        EXPECT_EQ(ok, ladders.IsOk({0, y, 0}, {.Uid = uid, .Type = type})) << uid << y;
}
