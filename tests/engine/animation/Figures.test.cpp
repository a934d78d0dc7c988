// The figures that come with the game, with the words in which its code speaks to them.

#include "engine/animation/Animator.h"
#include "engine/animation/AnimatorController.h"
#include "engine/animation/Figure.h"
#include "engine/core/Text.h"
#include "engine/physics/Character.h"
#include "engine/render/Renderer.h"
#include "engine/scene/ComponentType.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "tests/support/TestWorld.h"

#include <gtest/gtest.h>

using namespace engine;

namespace figures {

struct Words {
    const char *Controller, *Bools, *Ints, *Floats, *Triggers, *States;
};
constexpr Words known[] = {
    {"Arms", "Hook,Reload,Crouch,Walk,DeathOnGround", "Tool", "WalkDir,GetHitDir",
     "Swithing,Attack,Slash,Fishing,PickUp,RopeClimb,PullUp,OpenIdol,Recall,Jump,Land,GetHit,ShakeCamera", ""},
    {"Human", "Combat,Death,Fall,Falling,ClimbingLadder,Dialog", "ToolID,Falling Direction,DialogPoseIdx",
     "VelY,VelX,LookAtX,Height,DeathVar,IdleVar", "Attack,GetHit,SwitchTool,SwitchDialogPose,Talk", ""},
    {"Wolf", "Walk,Run,Dead", "", "GetHitVar,AttackVar", "GetHit,Attack,Death,Search", ""},
    {"GrayWolf", "Walk,Run,Dead", "", "", "Get_Hit,Attack,Die,Howl,Eat", ""},
    {"Snake", "Dead", "Attack Type", "", "GetUp,GetHit,Attack", ""},
    {"Shark", "Fly", "", "", "Attack,GetHit", ""},
    {"Monster", "Walk,Run,Searching,Digging,Alarm,Burrow_Unburrow", "",
     "WalkDir,RunDir,IdleTurnDir,RunTurnDir,JumpDir,GetHitDir,BurrowVar,UnburrowVar,DiggingVar,AttackHeavyVar,"
     "DetectionVar,DeadVar,AttackBiteVar,IdleVar,AttackLightVar,SearchingVar",
     "IdleTurn,RunTurn,Jump,ForcedStop,SearchingStop,Detection,Attack,AttackLight,AttackHeavy,AttackBite,GetHit,Dead",
     "Idle,Walk,Run,IdleTurn,RunTurn,Searching,Detection,Digging,Burrow,AS_Didive_Walk_Start,AS_Didive_Walk_Stop,"
     "AS_Didive_Run_Start,AS_Didive_Hurt_F"},
};

TEST(Figures, ControllersKnowTheWordsOfTheGamesCode) {
    using Plan = AnimatorController;
    for (const Words& words : known) {
        const auto plan = Plan::Get(words.Controller);
        ASSERT_TRUE(plan) << words.Controller;
        const std::pair<const char*, Plan::Kind> lists[] = {{words.Bools, Plan::Kind::Bool},
                                                            {words.Ints, Plan::Kind::Int},
                                                            {words.Floats, Plan::Kind::Float},
                                                            {words.Triggers, Plan::Kind::Trigger}};
        for (auto& [names, kind] : lists)
            for (const std::string& name : Split(names, ",")) {
                if (name.empty()) continue;
                const int found = plan->Find(name);
                EXPECT_TRUE(found >= 0 && plan->Parameters[found].Is == kind) << words.Controller << ": " << name;
            }
        for (const std::string& name : Split(words.States, ","))
            EXPECT_TRUE(name.empty() || plan->Layers[0].Find(name) >= 0) << words.Controller << ": " << name;
        for (const Plan::Layer& layer : plan->Layers)
            for (const Plan::State& state : layer.States)
                for (const Plan::Choice& choice : state.Clips)
                    EXPECT_TRUE(choice.Plays->Bones) << words.Controller << ": " << state.Id.Name();
    }
}

struct Hands : Component {
    std::string Heard;
    void Switch() { Heard += "Switch "; }
    void CanSwitch(int tool) { Heard += "CanSwitch" + std::to_string(tool) + " "; }
    void SwitchRopeHandler(int hand) { Heard += "Rope" + std::to_string(hand) + " "; }
    OPERATIONS(Switch, CanSwitch, SwitchRopeHandler)
};

struct Body : testing::Test {
    TestWorld world;
    SceneObject& object = world->Make("Body");
    Animator* animator = nullptr;

    Animator& Grow(const char* kind, const char* controller = nullptr) {
        object.Add<Figure>().SetKind(kind);
        animator = &object.Add<Animator>();
        animator->SetController(controller ? controller : kind);
        world.Frame();
        return *animator;
    }
    Vector3 At() const { return object.GetTransform().Position(); }
    Vector3 Front() const { return object.GetTransform().Forward() * -1; }
};

TEST_F(Body, TheHandsDrawAToolAndThenStrike) {
    Hands& hands = object.Add<Hands>();
    Grow("Arms");
    animator->Set("Tool", 1);
    animator->Fire("Swithing");
    animator->Fire("Attack");
    world.Seconds(0.3);
    EXPECT_EQ("Switch ", hands.Heard);
    world.Seconds(0.35);
    EXPECT_EQ("Switch CanSwitch1 ", hands.Heard);
    EXPECT_TRUE(animator->State().Is("Attack"));
    EXPECT_EQ("AttackAxe", animator->State().Clip);
    world.Seconds(0.8);
    EXPECT_TRUE(animator->State().Is("Hold"));
    animator->Play("New State", 6);
    animator->Fire("RopeClimb");
    world.Seconds(2.5);
    EXPECT_EQ("Switch CanSwitch1 Rope2 Rope1 Rope2 ", hands.Heard);
}

TEST_F(Body, TheDeadStayDead) {
    Hands& hands = object.Add<Hands>();
    Grow("Arms");
    animator->Set("Tool", 1), animator->Set("DeathOnGround", true);
    world.Seconds(0.5);
    animator->Set("Tool", -1), animator->Fire("Swithing");
    world.Seconds(1);
    EXPECT_EQ("Switch CanSwitch-1 ", hands.Heard) << "but they let go of what they held";
    EXPECT_TRUE(animator->State().Is("Death"));

    animator->SetController("Human");
    object.Get<Figure>()->SetKind("Human");
    animator->Set("Death", true);
    world.Seconds(0.5);
    animator->Fire("Attack"), animator->Fire("GetHit"), animator->Set("Fall", true), animator->Set("Falling", true);
    for (int frame = 0; frame < 60; ++frame) {
        world.Frame();
        ASSERT_TRUE(animator->State().Is("Die"));
        ASSERT_TRUE(animator->State(1).Is("Free"));
        ASSERT_TRUE(animator->State(2).Is("Calm"));
    }
}

TEST_F(Body, TheMonsterMovesByItsStates) {
    Grow("Monster");
    EXPECT_TRUE(animator->State().Is("Unburrow")) << "it comes out of the sand";
    world.Seconds(2);
    EXPECT_EQ(Vector3{}, At()) << "nothing moves a monster that stands";
    // It looks along its object's -z, and so it walks.
    EXPECT_LT(object.Get<Figure>()->Bone("Head")->GetTransform().Position().z, -0.5f);
    animator->Set("Walk", true);
    world.Seconds(3);
    EXPECT_LT(At().z, -2.5f);
    EXPECT_NEAR(0, At().x, 1e-3f);
    animator->Set("WalkDir", 90.f);
    Vector3 from = At();
    world.Seconds(3);
    EXPECT_GT(Distance(from, At()), 1) << "it bends, and still gets away";
    EXPECT_GT(SignedAngle({0, 0, -1}, Front(), Vector3::Up()), 45);

    animator->Set("Walk", false);
    world.Seconds(1);
    for (const float turn : {120.f, -75.f}) {
        const Vector3 before = Front();
        from = At();
        animator->Set("IdleTurnDir", turn);
        animator->Fire("IdleTurn");
        world.Frame();
        EXPECT_TRUE(animator->State().Is("IdleTurn"));
        animator->Set("IdleTurnDir", 0.f);  // read when the turn begins
        world.Seconds(1.2);
        EXPECT_TRUE(animator->State().Is("Idle")) << "turns end by themselves";
        EXPECT_NEAR(turn, SignedAngle(before, Front(), Vector3::Up()), 0.01f);
        EXPECT_LT(Distance(from, At()), 1e-3f);
    }

    animator->Set("Walk", true), animator->Set("Run", true);
    world.Seconds(1);
    const Vector3 running = Front();
    animator->Set("RunTurnDir", -170.f), animator->Fire("RunTurn");
    world.Seconds(1);
    EXPECT_TRUE(animator->State().Is("Run"));
    EXPECT_NEAR(-170, SignedAngle(running, Front(), Vector3::Up()), 0.01f);
    animator->Fire("ForcedStop"), animator->Fire("AttackLight");
    world.Frames(2);
    EXPECT_TRUE(animator->State().Is("AttackLight")) << "it stops in order to strike";
    world.Seconds(2);
    EXPECT_TRUE(animator->State().Is("Run")) << "and once";
    EXPECT_FALSE(animator->Get<bool>("ForcedStop"));
    animator->Set("Walk", false), animator->Set("Run", false);
    world.Seconds(1);

    const Vector3 front = Front();
    from = At();
    animator->Set("JumpDir", 150.f);
    animator->Fire("Jump");
    world.Frame();
    world.Seconds(1.3);
    const Vector3 way = At() - from;
    EXPECT_NEAR(4.4f, way.Length(), 0.01f);
    EXPECT_NEAR(150, SignedAngle(front, way, Vector3::Up()), 0.1f);
    EXPECT_LT(Angle(front, Front()), 0.01f);

    animator->SetRootMotion(false);
    from = At();
    animator->Set("Walk", true), animator->Set("Run", true);
    world.Seconds(1);
    EXPECT_TRUE(animator->State().Is("Run"));
    EXPECT_EQ(from, At()) << "others move it";

    animator->Set("Burrow_Unburrow", false);
    world.Frame();
    EXPECT_TRUE(animator->State().Is("Burrow"));
    world.Seconds(2);
    EXPECT_FALSE(animator->State().Is("Burrow"));
}

TEST_F(Body, StatesMoveTheBodyAsTheirTextSays) {
    animator = &object.Add<Animator>();
    animator->SetController(
        std::make_shared<AnimatorController>(R"({ "parameters": { "Haste": "float 1" }, "layers": [{ "states": {
        "Bend": { "seconds": 2, "move": { "ahead": [[0, 2], [0.5, 2], [0.51, 0]], "aheadBy": "Haste", "spin": [[0, 0], [0.5, 0], [0.51, 45]] },
            "next": [{ "to": "Stand" }] }, "Stand": {} } }] })"));
    animator->Set("Haste", 1.5f);
    world.Frame();
    world.Seconds(3);
    EXPECT_LT(Distance({0, 0, 3}, At()), 0.1f);
    EXPECT_NEAR(45, SignedAngle({0, 0, 1}, object.GetTransform().Forward(), Vector3::Up()), 2);
}

TEST_F(Body, AControllerMayGiveClipsOtherTimes) {
    Hands& hands = object.Add<Hands>();
    object.Add<Figure>().SetKind("Arms");
    animator = &object.Add<Animator>();
    animator->SetController(
        std::make_shared<AnimatorController>(R"({ "use": "Arms", "clips": { "RopeClimb": { "seconds": 4.8 } } })"));
    animator->Fire("RopeClimb");
    world.Frame();
    world.Seconds(0.4);
    EXPECT_EQ("", hands.Heard);
    world.Seconds(0.2);
    EXPECT_EQ("Rope2 ", hands.Heard) << "and what they call keeps its moment";
}

TEST_F(Body, FeetStandOnTheGroundHoweverFastTheBodyIsMoved) {
    Grow("Wolf");
    animator->Set("Walk", true);
    const Transform& paw = object.Get<Figure>()->Bone("PawR")->GetTransform();
    for (const float speed : {0.7f, 1.5f}) {
        int stands = 0;
        for (int frame = 0; frame < 300; ++frame) {
            const Vector3 before = paw.Position();
            object.GetTransform().MoveInWorld({0, 0, speed / 60});
            world.Frame();
            stands += frame >= 60 && Distance(before, paw.Position()) < 0.15f * speed / 60;
        }
        EXPECT_GT(stands, 80) << speed;
    }
}

TEST_F(Body, TurnsAndFallsAsOthersMoveIt) {
    Grow("Wolf");
    auto move = [&](float seconds, Vector3 by, float turn) {
        for (int frame = 0; frame < seconds * 60; ++frame) {
            object.GetTransform().MoveInWorld(by / 60);
            object.GetTransform().Turn(Vector3::Up(), turn / 60);
            world.Frame();
        }
    };
    move(0.5f, {}, -90);
    EXPECT_TRUE(animator->State().Is("Turn"));
    move(0.5f, {}, 0);
    EXPECT_TRUE(animator->State().Is("Idle"));
    move(0.5f, {0, -9, 0}, 0);
    EXPECT_TRUE(animator->State().Is("Fall"));
    move(0.5f, {}, 0);
    EXPECT_TRUE(animator->State().Is("Idle"));

    // Who stands on a flying raft neither walks nor falls.
    SceneObject& rider = object.AddChild("Rider");
    rider.Add<Character>();
    rider.Add<Figure>().SetKind("Arms");
    rider.Add<Animator>().SetController("Arms");
    move(0.5f, {6, -6, 0}, 0);
    EXPECT_NEAR(0, rider.Get<Animator>()->Get<float>("Moving"), 0.01f);
    EXPECT_NEAR(0, rider.Get<Animator>()->Get<float>("Sinking"), 0.01f);
}

TEST_F(Body, BonesAreObjectsThatOthersHangOnAndTurn) {
    Grow("Human");
    SceneObject* head = object.Get<Figure>()->Bone("Head");
    ASSERT_TRUE(head);
    EXPECT_EQ("Body/Hips/Spine/Chest/Neck/Head", head->Path());
    EXPECT_EQ(nullptr, object.Get<Figure>()->Bone("Wing"));
    const float standing = head->GetTransform().Position().y;
    EXPECT_NEAR(1.53f, standing, 0.03f);

    // Code that turns a bone in a late update wins for that frame; then the clip begins anew.
    struct Owner : Trackable {
    } owner;
    const Quaternion aside = Quaternion::Euler(0, 80, 0);
    object.LateUpdated().Listen(&owner, [&] { head->GetTransform().SetLocalRotation(aside); });
    world.Frame();
    EXPECT_EQ(aside, head->GetTransform().LocalRotation());
    object.LateUpdated().Unlisten(&owner);
    world.Frame();
    EXPECT_GT(Angle(aside, head->GetTransform().LocalRotation()), 40);

    animator->Set("Death", true);
    world.Seconds(2);
    EXPECT_LT(head->GetTransform().Position().y, 0.4f);
    SceneObject& corpse = world->Make("Corpse");
    corpse.Add<Figure>().SetKind("Human");
    corpse.Get<Figure>()->CopyPose(*object.Get<Figure>());
    EXPECT_LT(Distance(head->GetTransform().Position(), corpse.Get<Figure>()->Bone("Head")->GetTransform().Position()),
              1e-3f);
}

TEST_F(Body, TemplatesHangThingsOnBones) {
    // What content/templates would say, here by hand: parts of the figure are there before anything refers to them.
    SceneObject& grip = *[&] {
        object.Add<Figure>().SetKind("Arms");
        return object.Get<Figure>()->Bone("GripR");
    }();
    grip.AddChild("Axe").GetTransform().SetLocalPosition({0, 0.1f, 0});
    object.Get<Figure>()->Part("Gloves")->SetActive(false);
    object.Get<Figure>()->SetColor("Shirt", {1, 0.5f, 0, 1});
    SceneObject& copy = Instantiate(object);
    const Figure& figure = *copy.Get<Figure>();
    ASSERT_TRUE(figure.Bone("GripR")->Child("Axe"));
    EXPECT_EQ(object.ChildCount(), copy.ChildCount()) << "a copy has its bones and parts already";
    EXPECT_FALSE(figure.Part("Gloves")->Active()) << "and is dressed alike";
    ASSERT_TRUE(figure.Part("Shirt")->Get<Renderer>()->Properties());
    EXPECT_EQ(0.5f, figure.Part("Shirt")->Get<Renderer>()->Properties()->Color("_Color").g);
    EXPECT_EQ(&copy, figure.Bone("Arms")->Parent());
    copy.Add<Animator>().SetController("Arms");
    world.Frame();
    EXPECT_GT(Distance(figure.Bone("HandR")->GetTransform().Position(), grip.GetTransform().Position()), 0.05f);
}

}  // namespace figures

COMPONENT(figures::Hands)
