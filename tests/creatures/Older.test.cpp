// Creatures that live in no place of the game, made by hand.

#include "engine/animation/Animator.h"
#include "engine/core/Random.h"
#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "game/actions/body/LookSignals.h"
#include "game/actions/body/Movement.h"
#include "game/creatures/components/Mortal.h"
#include "game/creatures/dormant/Animators.h"
#include "game/creatures/dormant/BaseDamageableView.h"
#include "game/creatures/dormant/BaseEnemyManager.h"
#include "game/creatures/dormant/Brains.h"
#include "game/creatures/dormant/CrabManager.h"
#include "game/creatures/dormant/EnemySpawingManagerForIsland.h"
#include "game/creatures/dormant/Locators.h"
#include "game/creatures/dormant/MonsterBehaviour.h"
#include "game/creatures/dormant/MonsterBrain.h"
#include "game/creatures/dormant/Mover.h"
#include "game/creatures/dormant/MoverBot.h"
#include "game/creatures/dormant/NickGenerator.h"
#include "game/creatures/dormant/PathSearch.h"
#include "game/creatures/dormant/RangeAttacker.h"
#include "game/creatures/dormant/Sharks.h"
#include "game/creatures/dormant/StaticENSManager.h"
#include "game/creatures/dormant/WalkerRandom.h"
#include "game/creatures/dormant/Waypoints.h"
#include "game/creatures/giant/BigMonstrPathBehavior.h"
#include "game/creatures/managers/EnemyFabric.h"
#include "game/creatures/monster/MonsterAnimatorManager.h"
#include "game/creatures/table/EnemyModel.h"
#include "game/creatures/targets/EnemyTargets.h"
#include "game/player/health/DamageSignals.h"
#include "tests/support/Story.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace creatures;
using engine::Vector3;

namespace {

// A level ground high over everything else, with the player on it.
struct Stage : AfterStory {
    static constexpr float Height = 300;
    Stage() {
        WaitForRaft();
        engine::SceneObject& ground = GetWorld().Make("Ground");
        ground.SetTag("Sand");
        ground.GetTransform().SetPosition({500, Height - 0.5f, 500});
        ground.Add<engine::BoxCollider>().SetSize({80, 1, 80});
        Player().SetPosition({500, Height + 1, 500});
        Seconds(0.3);
    }
    actions::Movement& Player() { return *GetWorld().Find<actions::Movement>(); }
    static Vector3 At(float x, float z, float up = 0.5f) { return {500 + x, Height + up, 500 + z}; }

    // Its parts have their services before they wake up.
    template <class... Parts>
    engine::SceneObject& Make(Vector3 place, const std::string& controller = "Wolf") {
        engine::SceneObject& root = GetWorld().Make("Root");
        engine::SceneObject& body = root.AddChild("Body");
        body.SetActive(false);
        body.GetTransform().SetPosition(place);
        body.Add<engine::Character>().SetHeight(1);
        body.Add<engine::Animator>().SetController(controller);
        (body.Add<Parts>(), ...);
        engine::Inject(GetProgram().GetSceneContainer(), body);
        body.SetActive(true);
        return body;
    }
    static std::shared_ptr<EnemyModel> Row(const std::string& uid) {
        auto row = std::make_shared<EnemyModel>();
        row->Uid = uid, row->MaxHP = 1000, row->MovementSpeed = 2, row->PlayerDetectionRadius = 6, row->Level = 3;
        row->WeaponEntities = {{.Uid = "Fang", .MinDamage = 3.7f, .MaxDamage = 6.9f}};
        row->GameOverReason = uid;
        return row;
    }
};

}  // namespace

TEST(OlderCreatures, ASpiderStrikesWhoComesNear) {
    Stage stage;
    engine::SceneObject& body =
        stage.Make<Mortal, Mover, WalkerRandom, PlayerLocator, MeleeAttacker>(stage.At(1.4f, 0));
    const auto brain = MakeSmallBrain(body, stage.Row("Spider"));
    const auto hits = stage.Hear<app::Damage>();
    stage.Seconds(4);
    ASSERT_FALSE(hits->empty());
    const auto& [active, kind, amount] = hits->front();
    EXPECT_EQ("Spider", kind);
    EXPECT_TRUE(amount >= 3 && amount <= 6);
    EXPECT_TRUE(brain->Damage(1000));
    EXPECT_FALSE(brain->Damage(1)) << "only once";
    hits->clear();
    stage.Seconds(3);
    EXPECT_TRUE(hits->empty()) << "the dead don't bite";
}

TEST(OlderCreatures, OneSpitsAndItsBulletsAreHeldWithIt) {
    Stage stage;
    engine::SceneObject& shot = stage.GetWorld().Make("Shot");
    shot.SetActive(false);
    shot.Add<engine::Body>().SetKinematic(true);
    shot.Add<engine::SphereCollider>().SetTrigger(true);
    shot.Add<Bullet>();
    engine::Inject(stage.GetProgram().GetSceneContainer(), shot);
    shot.GetTransform().SetPosition(stage.At(-9, 0, 1));
    shot.GetTransform().LookAt(stage.Player().Position());
    shot.SetActive(true);
    const auto hits = stage.Hear<app::DamageWithPosition>();
    shot.Get<Bullet>()->Shoot(6, 5, 15, {"SpittingSpider", 3});
    stage.Seconds(0.5);
    shot.Get<Bullet>()->SetPause(true);
    const Vector3 held = shot.GetTransform().Position();
    stage.Seconds(3);
    EXPECT_EQ(0, Distance(held, shot.GetTransform().Position()));
    shot.Get<Bullet>()->SetPause(false);
    stage.Seconds(2);
    ASSERT_EQ(1u, hits->size());
    EXPECT_EQ("SpittingSpider.3", std::get<0>(hits->front()));

    engine::SceneObject& body = stage.Make<Mortal, Mover, WalkerRandom, PlayerLocator, RangeAttacker>(stage.At(3, 3));
    const auto brain = MakeSmallBrain(body, stage.Row("SpittingSpider"));
    stage.Seconds(2);
    EXPECT_FALSE(brain->Damage(10));
}

TEST(OlderCreatures, ACrabHuntsOnceItIsHurt) {
    Stage stage;
    engine::SceneObject& body = stage.Make<Mortal, Mover, WalkerRandom, Persecutor, MeleeAttacker>(stage.At(8, 0));
    const auto crab = stage.GetProgram().GetSceneContainer().Make<CrabManager>();
    crab->Initialiaze(body, stage.Row("Crab"));
    EXPECT_FALSE(crab->IsAggressiveNow());
    crab->DoDamage(1);
    EXPECT_TRUE(crab->IsAggressiveNow());
    stage.Seconds(5);
    EXPECT_LT(Distance(body.GetTransform().Position(), stage.Player().Position()), 3);
    crab->DoDamage(5000);
    EXPECT_FALSE(crab->IsAggressiveNow());
}

TEST(OlderCreatures, ABotLosesHeart) {
    Stage stage;
    engine::SceneObject& body =
        stage.Make<Mortal, Mover, PlayerLocatorForBot, CowardBot, MeleeAttacker>(stage.At(5, 0), "Human");
    const auto row = stage.Row("Bot");
    const auto brain = MakeSmallBrain(body, row);
    brain->Damage(690);
    EXPECT_FALSE(body.Get<CowardBot>()->IsFear()) << "31 percent are left";
    brain->Damage(11);
    EXPECT_TRUE(body.Get<CowardBot>()->IsFear());
}

TEST(OlderCreatures, TheOldestBurrowersFindWhoStandsOnSand) {
    Stage stage;
    engine::SceneObject& body =
        stage.Make<Mortal, MoverMonster, MonsterLocator, MeleeAttacker>(stage.At(9, 0), "Monster");
    engine::Random random(1);
    MonsterBrain brain(body, stage.Row("Monster"), random);
    stage.Seconds(3);
    EXPECT_TRUE(brain.Locate());

    engine::SceneObject& other = stage.Make<Mortal, MonsterBehaviour, MeleeAttacker>(stage.At(-9, 0), "Monster");
    MonsterAnimatorManager motions(other, random);
    other.Get<Mortal>()->Initialize(motions);
    other.Get<MonsterBehaviour>()->Init(motions, *other.Get<Mortal>());
    stage.Seconds(4);
    EXPECT_LT(Distance(other.GetTransform().Position(), stage.Player().Position()), 8);
}

TEST(OlderCreatures, ASharkPatrolsAndBitesOnce) {
    Stage stage;
    engine::SceneObject& body = stage.Make<Waypoints, SharkMove, SharkAttack>(stage.At(0, 20), "Shark");
    auto ends = stage.Hear<app::EnemyActionDone>();
    body.Get<Waypoints>()->GetCurrentPoint();
    EXPECT_EQ(40u, body.Get<Waypoints>()->Length());
    auto& move = *body.Get<SharkMove>();
    move.SetUid("Shark1");
    move.Idle({"5"});
    const Vector3 start = body.GetTransform().Position();
    stage.Seconds(2);
    EXPECT_GT(Distance(start, body.GetTransform().Position()), 3);
    move.MoveTo(2);
    ASSERT_FALSE(ends->empty());
    EXPECT_EQ(TypeEndAction::Fail, std::get<1>(ends->back())) << "he is too far away";

    const auto hits = stage.Hear<app::Damage>();
    ends->clear();
    auto& bite = *body.Get<SharkAttack>();
    bite.MeleeAttack({"player", "7", "0.5"});
    stage.Seconds(1);
    bite.SetPause(true);
    stage.Seconds(5);
    EXPECT_TRUE(ends->empty());
    bite.SetPause(false);
    stage.Seconds(1.2);
    EXPECT_EQ(1u, hits->size());
    EXPECT_EQ(1u, ends->size());
}

TEST(OlderCreatures, StepsFollowHowTheLastOneEnded) {
    struct Walker final : BaseEnemyManager {
        explicit Walker(BaseEnemyNeeds needs) : BaseEnemyManager(needs) {
            _sequence = {{0, 1, 2, 0}, {1, 0, 0, 0}, {2, 1, 1, 1}};
        }
        void ActionStart() override { Steps.push_back(_markerForSequence); }
        std::vector<int> Steps;
    };
    Stage stage;
    engine::SceneObject& body = stage.Make<BaseDamageableView, UniversalMove>(stage.At(5, 5));
    engine::Container& container = stage.GetProgram().GetSceneContainer();
    Walker walker{engine::Filled<BaseEnemyNeeds>(container)};
    walker.Initialiaze(body, stage.Row("Zombie"));
    walker.StartEnemy();
    auto& done = stage.Get<app::EnemyActionDone>();
    done.Fire("Somebody", TypeEndAction::Done);
    for (const auto end : {TypeEndAction::Fail, TypeEndAction::Done, TypeEndAction::Done})
        done.Fire(walker.GetUid(), end);
    EXPECT_EQ((std::vector{0, 2, 1, 0}), walker.Steps);

    int told = 0;
    auto& view = *body.Get<BaseDamageableView>();
    view.RestoreHP(2.5f, {&view, [&](bool isFull) { told += isFull ? 10 : 1; }});
    stage.Seconds(5);
    EXPECT_EQ(12, told);
    body.Get<UniversalMove>()->StartAnimation("Attack", {&view, [&](auto...) { told = 0; }});
    body.Get<UniversalMove>()->EndAnimation();
    EXPECT_EQ(0, told);
}

TEST(OlderCreatures, AButtonTurnsHimToTheNearest) {
    Stage stage;
    engine::Container& container = stage.GetProgram().GetSceneContainer();
    UIStaticENSPanel* none = nullptr;
    StaticENSManager manager(none, engine::Filled<StaticENSNeeds>(container));
    manager.Listen();
    const auto crab = container.Make<CrabManager>();
    stage.Get<app::EnemyDestroy>().Fire(*crab, false);  // it never heard of that one
    EXPECT_FALSE(stage.Get<NickGenerator>().GetRandomName().empty());
    auto island = container.Make<EnemySpawingManagerForIsland>();
    island->RemoveAllEnemies();
}

TEST(OlderCreatures, WaysLeadAroundWhatIsClosed) {
    Field field({4, 1, 3});
    const Cell start{0, 0, 0}, goal{3, 0, 0};
    EXPECT_EQ(4u, AStar::FindPath(field, start, goal).size());
    field[{1, 0, 0}] = field[{1, 0, 1}] = -1;
    EXPECT_EQ(8u, AStar::FindPath(field, start, goal).size());
    field[{1, 0, 2}] = -1;
    EXPECT_TRUE(AStar::FindPath(field, start, goal).empty());
    EXPECT_EQ(Path{start}, AStar::FindPath(field, start, start));
    field[{1, 0, 2}] = 7;
    EXPECT_EQ(4u, Deikstra::FindClosest(field, start, 7).size());
    EXPECT_TRUE(Deikstra::FindClosest(field, {1, 0, 2}, 5).empty()) << "it stands in a dead end";

    const RaftMap raft({{"Floor", 2, 0, 2}, {"Fence", 3, 0, 2}, {"Rock", 3, 0, 3}, {"Roof", 9, 3, 9}},
                       {{"Floor"}, {"Fence"}});
    EXPECT_EQ(1, raft.Cells()[raft.ToMap(2, 2)]);
    EXPECT_EQ(2, raft.Cells()[raft.ToMap(3, 2)]);
    EXPECT_EQ(-1, raft.Cells()[raft.ToMap(3, 3)]);
    EXPECT_EQ(0, raft.Cells()[raft.ToMap(4, 4)]);
}
