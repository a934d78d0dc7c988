// Steps, doors and the ground under a point.

#include "engine/core/Random.h"
#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "game/actions/body/BodySignals.h"
#include "game/actions/places/ColliderBarriers.h"
#include "game/actions/places/DoorController.h"
#include "game/actions/places/FootStepController.h"
#include "game/actions/places/PointOnLayer.h"
#include "game/building/pieces/INewBuild.h"
#include "game/building/pieces/NewBuildValue.h"
#include "game/framework/sounds/SoundSignals.h"
#include "tests/actions/Yard.h"

#include <gtest/gtest.h>

using namespace actions;
using engine::Vector3;

TEST(Steps, SoundLikeTheGround) {
    Yard yard;
    const auto sounds = yard.game.Hear<framework::PlaySoundSignalWithVolume>();
    const auto water = yard.game.Hear<InWaterNow>();
    auto step = [&] {
        sounds->clear();
        yard.game.Seconds(0.7);
        yard.game.Get<FootStepController>().Footstep(yard.Body().GetTransform(), true);
        return sounds->empty() ? "" : std::get<0>(sounds->back());
    };
    EXPECT_EQ("Steps/Stone", step());
    auto& pool = yard.Box("Pool", {300, Yard::Height + 0.3f, 300}, {4, 0.2f, 4});
    pool.SetTag("Water");
    pool.Get<engine::BoxCollider>()->SetTrigger(true);
    EXPECT_EQ("Steps/Stone", step());
    EXPECT_TRUE(FootStepController::IsWaterNow);
    auto& bank = yard.Box("Bank", {300, Yard::Height + 0.5f, 300}, {4, 0.1f, 4});
    bank.SetTag("Sand");
    EXPECT_EQ("Steps/Sand", step());
    EXPECT_EQ((std::vector<std::tuple<bool>>{{true}, {false}}), *water) << "sand over the water keeps dry";
}

TEST(Doors, SwingFromWhoComesAndCloseBehindHim) {
    Yard yard;
    auto& frame = yard.game.GetWorld().Make("Frame");
    frame.GetTransform().SetPosition({310, Yard::Height + 1, 310});
    auto& leaf = frame.AddChild("Leaf");
    auto& room = leaf.Add<engine::BoxCollider>();
    room.SetTrigger(true);
    room.SetSize({2, 2, 3});
    leaf.Add<DoorController>();
    yard.game.Frames(2);
    auto yaw = [&] { return leaf.GetTransform().LocalEulerAngles().y; };
    auto enemy = [&](float z) -> engine::SceneObject& {
        auto& one = yard.game.GetWorld().Make("Enemy");
        one.SetTag("Enemy");
        one.GetTransform().SetPosition({310, Yard::Height + 1, 310 + z});
        one.Add<engine::Character>();
        return one;
    };
    auto& first = enemy(1);
    yard.game.Seconds(1);
    EXPECT_GT(yaw(), 80);
    first.Destroy();  // in the doorway
    yard.game.Seconds(2);
    EXPECT_NEAR(0, yaw(), 0.01f);
    enemy(-1);
    yard.game.Seconds(1);
    EXPECT_LT(yaw(), 280);
    EXPECT_GT(yaw(), 260);
}

TEST(Doors, AreBlockedOnlyWhileSomethingIsInTheWay) {
    Yard yard;
    auto& leaf = yard.game.GetWorld().Make("Leaf");
    leaf.GetTransform().SetPosition({310, Yard::Height + 1, 310});
    leaf.Add<engine::Body>().SetKinematic(true);
    auto& room = leaf.Add<engine::BoxCollider>();
    room.SetTrigger(true);
    room.SetSize({2, 2, 3});
    leaf.AddChild("Wood").Add<engine::BoxCollider>().SetSize({1, 1.8f, 0.1f});
    leaf.Add<DoorController>();
    auto& crate = yard.Box("Crate", {310.3f, Yard::Height + 1, 310}, {0.5f, 0.5f, 0.5f});
    yard.game.Frames(5);
    auto opens = [&] {
        auto& one = yard.game.GetWorld().Make("Enemy");
        one.SetTag("Enemy");
        one.GetTransform().SetPosition({310, Yard::Height + 1, 311});
        one.Add<engine::Character>();
        yard.game.Seconds(1);
        const bool opened = leaf.GetTransform().LocalEulerAngles().y > 1;
        one.Destroy();
        yard.game.Seconds(1);
        return opened;
    };
    EXPECT_FALSE(opens());
    crate.Destroy();
    EXPECT_TRUE(opens());
}

TEST(PointOnLayer, LooksAsDeepAsItIsHigh) {
    Yard yard;
    const auto& physics = yard.game.GetWorld().Get<engine::Physics>();
    const engine::Layers all = engine::Layers::Default();
    const auto found = PointOnLayer::Get(physics, {310, 520, 310}, all);
    ASSERT_TRUE(found);
    EXPECT_NEAR(Yard::Height, found->y, 0.001f);
    EXPECT_FALSE(PointOnLayer::Get(physics, {310, 0, 310}, all));
    EXPECT_FALSE(PointOnLayer::Get(physics, {310, 520, 310}, {"NoSuchLayer"}));
    engine::Random random(1);
    for (int i = 0; i < 20; ++i) {
        const Vector3 point = PointOnLayer::RandomInCircle(random, physics, all, {300, 500, 300}, 10, 5, 0, 5);
        EXPECT_NEAR(Yard::Height, point.y, 0.001f);
        EXPECT_LT(engine::Distance(point, {300, 500, 300}), 10.1f);
    }
    EXPECT_FLOAT_EQ(90, Geometry::GetAngleBetweenVectors(Vector3::Forward(), Vector3::Right()));
    EXPECT_FLOAT_EQ(-90, Geometry::GetAngleBetweenVectors(Vector3::Right(), Vector3::Forward()));
}

TEST(Barriers, StandWhereTheRaftEnds) {
    AfterStory game;
    game.WaitForRaft();
    ColliderBarriersManager::Pieces floors;
    for (const auto& each : game.Get<building::INewBuild>().GetAllBuildings(building::NewBuildKey::Raft_Island))
        floors.emplace_back(each.Value, each.Object);
    const auto barriers = game.GetProgram().GetSceneContainer().Make<ColliderBarriersManager>();
    barriers->BuildColliders(floors);
    const auto walls = [&] {
        int on = 0, all = 0;
        for (auto* barrier : game.GetWorld().FindAll<ModernColliderBarrier>())
            for (auto* wall : barrier->Object().GetAllBelow<engine::Collider>()) ++all, on += wall->Enabled();
        return std::pair{on, all};
    };
    EXPECT_EQ(0, walls().first);
    barriers->Enable(true);
    const auto [on, all] = walls();
    EXPECT_LT(4, on);
    EXPECT_LT(on, all) << "none between two floors";
    barriers->Enable(false);
    EXPECT_EQ(0, walls().first);
}
