// What the three scenes must hold, or the player would wait for nobody, or walk past his fight.

#include "engine/physics/Character.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "game/gunfight/cover/GunFightCover.h"
#include "game/gunfight/enemy/GunFightEnemyController.h"
#include "game/gunfight/enemy/GunFightEnemyControllerService.h"
#include "game/gunfight/frame/GunFightLoadManager.h"
#include "game/gunfight/frame/StageCooldowns.h"
#include "game/gunfight/player/GunFightMovePoint.h"
#include "game/gunfight/player/GunFightMovement.h"
#include "game/gunfight/player/GunFightTrigger.h"
#include "game/gunfight/targets/GunFightTarget.h"
#include "game/world/places/LocationEnterPlace.h"
#include "tests/support/Play.h"

#include <gtest/gtest.h>

#include <set>

using namespace engine;
using namespace gunfight;

namespace {

struct Levels : testing::TestWithParam<int> {
    Play game{{.Scene = SceneOf(GetParam())}};
    SceneObject& root = GunFightLoadManager::CurrentLocationRoot();
    const GunFightEnemyControllerService& enemies = game.Get<GunFightEnemyControllerService>();

    float AboveGround(Vector3 point) {
        for (const Hit& hit : game.GetWorld().Get<Physics>().RayAll({point, -Vector3::Up()}, {.Triggers = false}))
            if (hit.OnTerrain()) return hit.Distance;
        return -1;
    }
};
INSTANTIATE_TEST_SUITE_P(, Levels, testing::Values(1, 2, 3));

}  // namespace

TEST_P(Levels, StopForTheirEnemiesAndEnd) {
    const auto points = root.GetAllBelow<GunFightMovePoint>();
    const Vector3 start = root.GetBelow<world::LocationEnterPlace>()->GetTransform().Position();
    const Vector3 way = points.back()->GetTransform().Position() - start;
    const auto far = [&](const Component& each) { return Dot(each.GetTransform().Position() - start, way); };
    const GunFightTrigger* end = nullptr;
    std::size_t met = 0;
    for (const GunFightTrigger* trigger : root.GetAllBelow<GunFightTrigger>()) {
        SCOPED_TRACE(trigger->Object().Name());
        if (trigger->Type == GunFightEventType::EndLevel) {
            EXPECT_FALSE(end) << "it ends once";
            end = trigger;
        }
        if (trigger->Type != GunFightEventType::Stop) continue;
        const std::string uid = trigger->Object().Get<GunFightTrigger>()->Uid;  // the first shows and starts them
        const Vector3 place = trigger->GetTransform().Position(), view = trigger->StopViewPoint->Position() - place;
        std::size_t count = 0;
        for (auto& enemy : enemies.All()) {
            if (enemy->View.ActivationTriggerUid != uid || enemy->View.EnableTriggerUid != uid) continue;
            ++count;
            for (auto& point : enemy->View.Cover->AttackPoints()) {
                const Vector3 way = point->Position() - place;
                EXPECT_LT(Angle(Vector3{view.x, 0, view.z}, Vector3{way.x, 0, way.z}), 29)
                    << enemy->View.Name() << " is out of his sight";
            }
        }
        EXPECT_EQ(count, static_cast<std::size_t>(trigger->StopCountKilledEnemies));
        EXPECT_GT(trigger->TimerStartAfterStopInSeconds, 0);
        EXPECT_GT(Distance(trigger->StopViewPoint->Position().xz(), trigger->GetTransform().Position().xz()), 2);
        met += count;
    }
    EXPECT_EQ(enemies.All().size(), met);
    ASSERT_TRUE(end);
    for (const GunFightTrigger* trigger : root.GetAllBelow<GunFightTrigger>())
        EXPECT_LE(far(*trigger), far(*end)) << trigger->Object().Name();
}

TEST_P(Levels, GiveEachEnemyWhatHeNeeds) {
    std::set<std::string> names, points;
    for (auto* point : root.GetAllBelow<GunFightMovePoint>()) points.insert(point->Object().Name());
    for (auto& enemy : enemies.All()) {
        const GunFightEnemyComponent& view = enemy->View;
        SCOPED_TRACE(view.Name());
        EXPECT_TRUE(names.insert(view.Name()).second) << "hits find him by his name";
        ASSERT_TRUE(view.Animator && view.Movement && view.Cover && view.Shooter && view.Score);
        EXPECT_LE(view.Animator->CrouchSpeed(), 0.2f);
        ASSERT_FALSE(view.Cover->HidePoints().empty() || view.Cover->AttackPoints().empty());
        for (auto& hide : view.Cover->HidePoints())
            for (auto& attack : view.Cover->AttackPoints())
                EXPECT_GE(Distance(hide->Position(), attack->Position()), 1);
        if (view.TargetLine) {
            EXPECT_TRUE(points.contains(view.TargetLine->StartTrackPoint()) &&
                        points.contains(view.TargetLine->EndTrackPoint()));
        }
    }
}

TEST_P(Levels, SetEverythingOnTheGround) {
    const auto* start = root.GetBelow<world::LocationEnterPlace>();
    const auto* body = game.Get<GunFightMovement>().Get<Character>();
    EXPECT_NEAR(body->Height() / 2, AboveGround(start->GetTransform().Position()), 0.05f);
    for (auto* collider : body->Object().GetAllBelow<Collider>()) EXPECT_EQ("Player", collider->Object().Tag());
    for (auto* target : root.GetAllBelow<GunFightTarget>())
        if (target->IsCrate()) {
            EXPECT_NEAR(0.5f, AboveGround(target->GetTransform().Position()), 0.1f) << target->Object().Name();
        }
}
