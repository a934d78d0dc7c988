// Free places for the next piece, and how large the raft is.

#include "engine/scene/Transform.h"
#include "game/actions/body/Movement.h"
#include "game/building/pieces/BuildNow.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildProxyBuilder.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/building/places/BuildSizeUtil.h"
#include "game/building/places/NewBuildFindConstructionPlace.h"
#include "game/building/preview/PreviewRayCaster.h"
#include "game/world/flight/FlyView.h"
#include "game/world/places/ERaftType.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <cmath>

using namespace building;
using engine::Vector3;

namespace {

constexpr auto Raft = NewBuildKey::Raft_Island;

struct Places {
    Places() { game.Seconds(0.5); }
    void LookAt(Vector3 place) {
        game.Get<actions::Movement>().ForceRotateTo(game.Get<world::FlyView>().GetTransform().PointToWorld(place));
        game.Frames(1);
    }
    int Put(const char* uid, Vector3 place, float angle = 0) {
        build.Build({.Uid = uid, .Position = place, .Angle = {0, angle, 0}}, Raft);
        return build.GetAll(Raft).back().InstanceId;
    }
    Vector3 Find(const char* uid) {
        const auto place =
            game.Get<NewBuildFindConstructionPlace>().GetOptimalPosition(*game.Get<NewConstructions>().Get(uid));
        return place.value_or(Vector3{-99, -99, -99});
    }
    AfterStory game;
    INewBuild& build = game.Get<INewBuild>();
};

void ExpectAt(Vector3 place, Vector3 found, const char* why) {
    EXPECT_NEAR(0, Distance(place, found), 0.05f) << why << ": " << found.x << " " << found.y << " " << found.z;
}

}  // namespace

TEST(Places, TheNextPieceGoesOnWhereTheLastOneEnded) {
    Places places;
    places.LookAt({0, 0, -7});
    ExpectAt({0, 0, -6}, places.Find("WoodenFoundation"), "beside the deck");
    ExpectAt({0, 0, -6}, places.Find("HalfFloor"), "the same for half a one");
    places.Put("WoodenFoundation", {0, 0, -6});
    const int last = places.Put("WoodenFoundation", {0, 0, -8});
    places.LookAt({0, 0, -10});
    ExpectAt({0, 0, -10}, places.Find("WoodenFoundation"), "further out");

    places.game.Get<MoveNow>().Fire({.InstanceId = last, .Uid = "WoodenFoundation", .Position = {2, 0, -6}});
    ExpectAt({0, 0, -8}, places.Find("WoodenFoundation"), "what was carried away has left its place free");
    places.game.Get<MoveNow>().Fire({.InstanceId = last, .Uid = "WoodenFoundation", .Position = {0, 0, -8}});

    places.Put("HalfFloor", {2, 0, -8});
    places.LookAt({2, 0, -8});
    ExpectAt({2, 0, -8}, places.Find("HalfFloor"), "the other half of the cell");
    places.Put("HalfFloor", {2, 0, -8}, 180);
    EXPECT_GT(Distance(Vector3{2, 0, -8}, places.Find("HalfFloor")), 1);

    places.Put("WoodenWall", {-1, 0, -6}, 90);
    places.LookAt({0, 0, -7.5f});
    ExpectAt({-1, 0, -8}, places.Find("WoodenWall"), "straight on along the edge");
    places.Put("WoodenWall", {-1, 0, -8}, 90);
    ExpectAt({0, 0, -9}, places.Find("WoodenWall"), "around the corner");

    places.LookAt({0, 3, -6});
    ExpectAt({0, 3, -6}, places.Find("WoodenFoundation"), "a roof on the walls, at which he looks");

    places.LookAt({0, 0, -6});
    ExpectAt({0, 0, -6}, places.Find("Stool"), "where he looks");
    places.Put("Stool", {0, 0, -6});
    places.game.Seconds(0.1);
    const Vector3 beside = places.Find("Stool");
    EXPECT_GT(Distance(beside, Vector3{0, 0, -6}), 0.5f);
    EXPECT_LT(Distance(beside, Vector3{0, 0, -6}), 3);
    EXPECT_LT(Distance(places.Find("Lantern"), Vector3{0, 1.9f, -6}), 3.5f) << "on a wall";
}

// Wherever he stands and looks: over no rail, and not across the deck. And no wall shows him its edge, as a post.
TEST(Places, TheFirstFloorAndWallGoWhereTheDeckIsOpen) {
    Places places;
    auto& body = places.game.Get<actions::Movement>();
    for (const char* uid : {"ThatchFoundation", "ReedWall"}) {
        for (const float x : {-2.f, 0.f, 2.f})
            for (const float z : {-4.f, -1.f, 2.f})
                for (const float yaw : {0.f, 90.f, 180.f, 270.f}) {
                    body.SetLocalPosition({x, body.LocalPosition().y, z});
                    body.ForceRotateRaw({25, yaw, 0});
                    places.game.Frames(1);
                    const Vector3 place = places.Find(uid), way = place - body.LocalPosition();
                    EXPECT_GT(-5.5f, place.z) << uid << " from " << x << " " << z << " " << yaw;
                    const float broad = std::abs(std::round(place.x)) == 1 ? way.x : way.z;
                    EXPECT_LT(0.3f, std::abs(broad) / std::hypot(way.x, way.z)) << uid << " from " << x << " " << z;
                }
        places.Put(uid, {0, 0, -6});
    }
}

// Also from the far end of the terrace, and from behind the lookout's legs.
TEST(Places, AFireGoesWhereHeSeesAllOfIt) {
    Places places;
    const Vector3 size = places.game.Get<NewConstructions>().Get("Campfire")->Size;
    for (const Vector3 from :
         {Vector3{-9, 1, 0}, {-2, 1, -4}, {0, 1, -4}, {2, 1, -4}, {-2, 1, 0}, {0, 1, 0}, {2, 1, 0}})
        for (const float yaw : {0.f, 90.f, 180.f, 270.f}) {
            auto& body = places.game.Get<actions::Movement>();
            body.SetLocalPosition(from);
            body.ForceRotateRaw({10, yaw, 0});
            places.game.Frames(1);
            const float share = places.game.Get<PreviewRayCaster>().ShareInView(places.Find("Campfire"), size);
            EXPECT_EQ(1, share) << "from " << from.x << " " << from.z << ", looking at " << yaw;
        }
}

TEST(Places, TheRaftIsAsLargeAsItsFloorsAndWalls) {
    Places places;
    auto& size = places.game.Get<BuildSizeUtil>();
    const auto home = size.GetSize();
    const auto heard = places.game.Hear<BuildSizeChanged>();
    places.Put("Stool", {0, 0, 0});
    EXPECT_TRUE(heard->empty()) << "furniture doesn't count";
    const int floor = places.Put("WoodenFoundation", {0, 0, -8});
    EXPECT_EQ(home + (Vector3{0, 0, 3}), size.GetSize());
    EXPECT_EQ(1u, heard->size());
    places.game.Get<MoveNow>().Fire({.InstanceId = floor, .Uid = "WoodenFoundation", .Position = {0, 3, 0}});
    EXPECT_EQ(home + (Vector3{0, 3, 0}), size.GetSize());
    places.build.Destroy(floor, Raft);
    EXPECT_EQ(home, size.GetSize());

    auto& builder = places.game.Get<NewBuildProxyBuilder>();
    builder.LoadRaft(world::ERaftType::Balloon);
    builder.LoadRaft(world::ERaftType::Island);
    EXPECT_EQ(home, size.GetSize());
}
