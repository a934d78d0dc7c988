// What code relies on in the tables, templates and places of enemies.

#include "engine/navigation/PathAgent.h"
#include "engine/navigation/PathSeeker.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Scenes.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/app/assets/ResourceManager.h"
#include "game/creatures/table/EnemyModels.h"
#include "game/creatures/table/EnemyWeaponsData.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/enemies/bandits/UniversalBanditManager.h"
#include "game/enemies/core/AttackPoint.h"
#include "game/enemies/core/IChangeIndependentEnemyState.h"
#include "game/enemies/core/IEnemyAnimator.h"
#include "game/enemies/core/IEnemyAttacker.h"
#include "game/enemies/core/IEnemyMoverToTarget.h"
#include "game/enemies/core/IIndependentEnemyState.h"
#include "game/enemies/core/IndependentEnemyCustomWaypoints.h"
#include "game/enemies/core/IndependentEnemyDropContainer.h"
#include "game/enemies/core/IndependentEnemyManager.h"
#include "game/enemies/core/IndependentEnemyPart.h"
#include "game/enemies/core/WeaponObject.h"
#include "game/enemies/detection/IEnemyTargetDetector.h"
#include "game/enemies/spawning/EnemyPlace.h"
#include "game/framework/localization/Localization.h"
#include "game/loot/tables/DropContainersData.h"
#include "game/player/effects/EffectsData.h"
#include "game/quests/points/QuestPoint.h"
#include "game/world/places/MapLocationManager.h"
#include "game/world/recall/RecallPoint.h"
#include "game/world/zones/ZoneSignals.h"
#include "tests/support/Story.h"

#include <gtest/gtest.h>

#include <map>
#include <set>

using namespace enemies;
using engine::Inactive, engine::SceneObject;

namespace {

// Those that the classes of this folder run: creatures and boxes have rules of their own.
template <class Each>
void ForEnemies(engine::Play& game, Each each) {
    for (const creatures::EnemyBlock& block : game.Get<creatures::EnemyModels>().GetAll()) {
        SCOPED_TRACE(block.Uid);
        const creatures::EnemyModel& model = block.Models.at(0);
        const auto body = game.Get<app::ResourceManager>().GetPrefab(app::ResourceFolders::Enemy,
                                                                     model.Prefab.empty() ? block.Uid : model.Prefab);
        ASSERT_TRUE(body);
        if (body->Object().Get<IndependentEnemyManager>()) each(model, body->Object());
    }
}
int CountOnLayer(const SceneObject& body, const char* layer) {
    int count = 0;
    for (const auto* each : body.GetAllBelow<engine::Collider>(Inactive::Include))
        count += each->Object().Layer() == engine::Layers::Number(layer);
    return count;
}

}  // namespace

TEST(EnemyContent, RowsNameWhatThereIs) {
    engine::Play game({.Scene = "Game"});
    const auto& weapons = game.Get<creatures::EnemyWeaponsData>();
    const auto& texts = game.Get<framework::ILocalization>();
    ForEnemies(game, [&](const creatures::EnemyModel& model, const SceneObject& body) {
        EXPECT_FALSE(texts.Get(model.NameKey).starts_with("Exception"));
        std::set<std::string> worn;
        for (const auto* each : body.GetAllBelow<WeaponObject>(Inactive::Include)) worn.insert(each->Weapon);
        for (const std::string& uid : model.Weapons) {
            const creatures::EnemyWeaponEntity* weapon = weapons.GetWeapon(uid);
            ASSERT_TRUE(weapon) << uid;
            EXPECT_GT(weapon->AnimationPause, 0) << uid << " would hit from any distance";
            EXPECT_TRUE(weapon->Prefab.empty() || worn.contains(weapon->Prefab)) << uid;
            if (!weapon->Effect.empty()) {
                EXPECT_TRUE(game.Get<player::EffectsData>().GetData(weapon->Effect + ".enemy")) << uid;
            }
        }
        if (!model.Weapons.empty()) {
            EXPECT_FALSE(texts.Get("GameOver.Reason." + model.GameOverReason).starts_with("Exception"));
        }
        if (!model.ContainerId.empty()) {
            EXPECT_EQ(model.ContainerId, game.Get<loot::DropContainersData>().Get(model.ContainerId).Uid);
        }
    });
}

TEST(EnemyContent, BodiesHaveWhatTheyNeed) {
    engine::Play game({.Scene = "Game"});
    ForEnemies(game, [&](const creatures::EnemyModel& model, const SceneObject& body) {
        EXPECT_EQ("IndependentEnemy", body.Tag());
        for (const auto* each : body.GetAllBelow<engine::Transform>(Inactive::Include))
            if (&each->Object() != &body) {
                EXPECT_EQ(std::string::npos, each->Object().Tag().find("Enemy")) << each->Object().Path();
            }
        EXPECT_TRUE(body.Get<IEnemyAnimator>());
        const bool fights = !model.Weapons.empty();
        EXPECT_EQ(fights ? 1 : 0, CountOnLayer(body, "ForEnemy")) << "what crank guns see";
        if (!fights) return;

        const auto* chest = body.GetBelow<AttackPoint>(Inactive::Include);
        ASSERT_TRUE(chest);
        EXPECT_GT(chest->GetTransform().Position().y, 0.4f) << "the ground would block each blow";
        bool hasHead = false;
        for (const auto* each : body.GetAllBelow<IndependentEnemyPart>(Inactive::Include)) {
            hasHead |= each->Part == EnemyPartType::Head;
            EXPECT_EQ(engine::Layers::Number("Enemy"), each->Object().Layer());
        }
        EXPECT_TRUE(hasHead);
        EXPECT_TRUE(body.Get<IEnemyAttacker>());
        EXPECT_TRUE(body.Get<engine::PathAgent>() || body.Get<engine::Body>()) << "no trigger would meet it";
        if (model.GameOverReason == "Bandit" || model.GameOverReason == "Karsk") {
            EXPECT_TRUE(body.GetBelow<quests::QuestPoint>(Inactive::Include)) << "quests lead to him";
        }
        if (!body.Get<UniversalBanditManager>()) {
            EXPECT_TRUE(body.Get<IEnemyTargetDetector>());
            return;
        }
        EXPECT_FALSE(body.Get<IEnemyTargetDetector>());
        EXPECT_TRUE(body.Get<IIndependentEnemyState>());
        EXPECT_TRUE(body.Get<IEnemyMoverToTarget>());
        EXPECT_TRUE(body.Get<engine::PathSeeker>());
        EXPECT_TRUE(body.Get<IndependentEnemyCustomWaypoints>());
        EXPECT_EQ(5u, body.GetAll<IChangeIndependentEnemyState>().size());
    });
}

// Who arrives has time to look around, and patrols have a way.
TEST(EnemyContent, NobodyWaitsAtThePortal) {
    AfterStory game({.Scene = "Game"}, {.Enemies = true});
    for (const auto& file :
         std::filesystem::directory_iterator(engine::ContentOfProgram() + "/templates/Places/Enemies")) {
        const std::string uid = file.path().stem();
        SCOPED_TRACE(uid);
        game.Get<world::EnterZone>().Fire("FirstZone", uid, false);
        ASSERT_TRUE(game.Until([&] {
            return *world::MapLocationManager::CurrentLocation == uid && !world::MapLocationManager::IsLoading;
        }));
        const auto find = [&]<class T>(T*) {
            std::vector<T*> all;
            for (SceneObject* top : game.GetWorld().Get<engine::Scenes>().Find(uid)->Roots())
                for (T* each : top->GetAllBelow<T>(Inactive::Include)) all.push_back(each);
            return all;
        };
        const engine::Vector2 portal =
            find(static_cast<world::RecallSpawnPoint*>(nullptr)).at(0)->GetTransform().Position().xz();
        std::map<std::string, std::vector<engine::Vector3>> steps;
        for (const auto* each : find(static_cast<creatures::CustomWayPointEnemyTarget*>(nullptr)))
            steps[each->Unique].push_back(each->GetTransform().Position());

        auto places = find(static_cast<EnemyPlace*>(nullptr));
        std::erase_if(places, [](const EnemyPlace* each) {  // whom quests bring is theirs
            return each->Object().Path().find("/Enemies/") == std::string::npos;
        });
        EXPECT_LE(places.size(), 12u);
        std::set<std::string> rounds;
        for (const EnemyPlace* place : places) {
            SCOPED_TRACE(place->Object().Path());
            const creatures::EnemyModel* model = game.Get<creatures::EnemyModels>().GetModel(place->EnemyUid, 1);
            ASSERT_TRUE(model);
            if (model->Weapons.empty()) continue;  // gates and the straw man
            std::vector<engine::Vector3> stands{place->GetTransform().Position()};
            constexpr engine::Vector3 chest{0, 0.7f, 0};
            for (const auto* solid : game.GetWorld().Get<engine::Physics>().Overlap(
                     engine::Probe::Sphere(stands[0] + chest, 0.3f), {.Mask = {"Default"}, .Triggers = false}))
                ADD_FAILURE() << "stands in " << solid->Object().Path();
            float strays = 0;
            if (const auto* patrol = dynamic_cast<const EnemyWithWaypointsPlace*>(place)) {
                EXPECT_TRUE(rounds.insert(patrol->Unique).second);
                const auto& points = steps[patrol->Unique];
                EXPECT_GE(points.size(), 3u);
                EXPECT_LE(points.size(), 5u);
                stands.insert(stands.end(), points.begin(), points.end());
            }
            if (const auto* random = dynamic_cast<const EnemyWithRandomWaypointsPlace*>(place)) {
                EXPECT_TRUE(rounds.insert(random->Unique).second);
                strays = random->MaxRadius;
            }
            for (const engine::Vector3 at : stands)
                EXPECT_GT(Distance(at.xz(), portal) - strays, std::max(30.f, model->PlayerDetectionRadius));
        }
    }
}
