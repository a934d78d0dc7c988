// Where pieces stand, and what becomes of saved ones.

#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildData.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewConstructions.h"
#include "game/building/preview/INewBuildHelper.h"
#include "game/building/preview/NewBuildPreviewHelper.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/ERaftType.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

using namespace building;
using engine::Vector3;
using enum NewConstructionTypes;

namespace {

constexpr auto Raft = NewBuildKey::Raft_Island;

struct Pieces {
    Pieces() {
        game.Seconds(0.5);
        data.GetAll(Raft).clear();
    }
    void Put(const char* uid, Vector3 place, float angle = 0) {
        data.GetAll(Raft).push_back({.Uid = uid, .Position = place, .Angle = {0, angle, 0}});
    }
    AfterStory game;
    NewBuildData& data = game.Get<NewBuildData>();
};

}  // namespace

TEST(Pieces, TouchingIsNotOverlapping) {
    Pieces pieces;
    pieces.Put("WoodenFoundation", {0, 0, 0});
    pieces.Put("WoodenWall", {10, 0, 0}, 90);
    pieces.Put("HalfFloor", {20, 0, 0});  // its whole edges lie at +x and -z
    pieces.Put("Unheard.Of", {0, 0, 0});
    struct Case {
        Vector3 Size, Place;
        NewConstructionTypes Kind;
        bool Overlaps;
    };
    for (const Case& each : {Case{{2, 0.2f, 2}, {2, 0, 0}, Floor, false},
                             {{2, 0.2f, 2}, {1.995f, 0, 0}, Floor, false},
                             {{2, 0.2f, 2}, {1.985f, 0, 0}, Floor, true},
                             {{2, 0.2f, 2}, {0, 3, 0}, Floor, false},
                             {{1, 1, 1}, {10, 0, 1.2f}, Wall, true},  // a turned one is long along z
                             {{1, 1, 1}, {11.2f, 0, 0}, Wall, false},
                             {{2, 0.2f, 2}, {22, 0, 0}, FloorHalf, false},
                             {{0.5f, 0.2f, 0.5f}, {20.6f, 0, -0.6f}, FloorHalf, true},
                             {{0.5f, 0.2f, 0.5f}, {19.4f, 0, 0.6f}, FloorHalf, false}})
        EXPECT_EQ(each.Overlaps, pieces.data.IsDataCollide(each.Size, each.Place, Raft, {each.Kind}))
            << each.Place.x << " " << each.Place.y << " " << each.Place.z;
}

TEST(Pieces, HalfAFloorLiesAsItsNeighboursAllow) {
    Pieces pieces;
    INewBuildHelper& half = *pieces.game.Get<NewBuildPreviewHelper>().Get(FloorHalf);
    EXPECT_FALSE(half.CheckPlace({0, 0, 0}, {2, 0.2f, 2}));
    pieces.Put("WoodenFoundation", {-2, 0, 0});
    EXPECT_TRUE(half.CheckPlace({0, 0, 0}, {2, 0.2f, 2}));
    EXPECT_EQ((std::vector<float>{90, 180}), *half.Angles());
    pieces.Put("WoodenFoundation", {0, 0, -2});
    EXPECT_TRUE(half.CheckPlace({0, 0, 0}, {2, 0.2f, 2}));
    EXPECT_EQ((std::vector<float>{90, 180, 0}), *half.Angles());
    pieces.Put("HalfFloor", {0, 0, 0}, 90);
    EXPECT_TRUE(half.CheckPlace({0, 0, 0}, {2, 0.2f, 2}));
    EXPECT_EQ((std::vector<float>{270}), *half.Angles());
    pieces.Put("HalfFloor", {0, 0, 0}, 270);
    EXPECT_FALSE(half.CheckPlace({0, 0, 0}, {2, 0.2f, 2})) << "the cell is full";
}

TEST(Pieces, AFloorHangsBelowAnotherBesideOneOfItsStorey) {
    Pieces pieces;
    INewBuildHelper& hanging = *pieces.game.Get<NewBuildPreviewHelper>().Get(SupportFloor);
    const Vector3 size{2, 2.8f, 2}, place{0, -3, 0};
    pieces.Put("WoodenFoundation", {2, -3, 0});
    EXPECT_FALSE(hanging.CheckPlace(place, size)) << "nothing to hang from";
    pieces.Put("WoodenFoundation", {0, 0, 0});
    EXPECT_TRUE(hanging.CheckPlace(place, size));
    EXPECT_FALSE(hanging.CheckPlace({0, 0, 0}, size)) << "never on deck";
    pieces.Put("Platform", place);
    EXPECT_FALSE(hanging.CheckPlace(place, size));
    for (const auto kind : {Floor, FloorHalf})
        EXPECT_FALSE(pieces.game.Get<NewBuildPreviewHelper>().Get(kind)->CheckPlace(place, {2, 0.2f, 2}))
            << "its place is taken";
}

TEST(Pieces, NoLadderOpensTheFloorOfTheBurner) {
    Pieces pieces;
    INewBuildHelper& ladder = *pieces.game.Get<NewBuildPreviewHelper>().Get(Ladder);
    for (const float x : {0.f, 2.f, 4.f}) pieces.Put("WoodenFoundation", {x, 0, 0});
    pieces.Put("WoodenFoundation", {4, -3, 0});
    const Vector3 size{2, 3, 2}, place{2, -3, 0};
    EXPECT_TRUE(ladder.CheckPlace(place, size));
    pieces.Put("Burner", {2.4f, 0, 0.9f}, 90);
    EXPECT_FALSE(ladder.CheckPlace(place, size));
}

TEST(Pieces, EachRaftKeepsItsOwnWhileTheOtherIsThere) {
    AfterStory game;
    game.Seconds(0.5);
    auto& build = game.Get<INewBuild>();
    auto& builder = game.Get<NewBuildProxyBuilder>();
    const auto shown = [&](NewBuildKey key) {
        return std::ranges::count_if(build.GetAllBuildings(key), [](auto& each) { return each.Object != nullptr; });
    };
    const auto home = shown(Raft);
    const std::size_t skiff = build.GetAll(NewBuildKey::Raft_Balloon).size();
    for (int i = 0; i < 2; ++i) {
        builder.LoadRaft(world::ERaftType::Balloon);
        EXPECT_EQ(0, shown(Raft));
        EXPECT_GT(shown(NewBuildKey::Raft_Balloon), 12);
        builder.LoadRaft(world::ERaftType::Island);
        EXPECT_EQ(home, shown(Raft));
        EXPECT_EQ(0, shown(NewBuildKey::Raft_Balloon));
    }
    EXPECT_EQ(skiff, build.GetAll(NewBuildKey::Raft_Balloon).size()) << "built once";
}
