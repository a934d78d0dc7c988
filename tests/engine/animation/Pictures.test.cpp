// Figures as players see them, on the sand and in the hand: build/pictures/figures-*.png.

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/animation/Skeleton.h"
#include "engine/animation/Speaker.h"
#include "engine/gui/Canvas.h"
#include "engine/gui/Image.h"
#include "engine/gui/Rectangle.h"
#include "engine/physics/Body.h"
#include "engine/physics/Character.h"
#include "engine/physics/Colliders.h"
#include "engine/physics/Physics.h"
#include "engine/render/Camera.h"
#include "engine/render/Terrain.h"
#include "engine/scene/Resources.h"
#include "engine/scene/Templates.h"
#include "engine/scene/Transform.h"
#include "engine/shapes/Shape.h"
#include "tests/support/Desert.h"

#include <gtest/gtest.h>

using namespace engine;

namespace {

// Gives a test its own desert and a short way to set figures on it. The tests then tell the
// animators what to do, let world time pass and save a picture, in that order.
struct Stage : testing::Test {
    Desert desert;

    // The height in the given place counts from the sand and not from zero: a y of 2.6 hangs the
    // shark 2.6 above the terrain at that spot. Without a controller the kind names it too. Root
    // motion is turned off, so a figure that walks stays where the camera expects it.
    SceneObject& Put(const char* kind, Vector3 at, float yaw, const char* controller = nullptr) {
        SceneObject& object = desert.world->Make(kind);
        at.y += desert.terrain->HeightAt(at);
        object.GetTransform().SetPlace(at, Quaternion::Euler(0, yaw, 0));
        object.Add<Figure>().SetKind(kind);
        object.Add<Animator>().SetController(controller ? controller : kind);
        object.Get<Animator>()->SetRootMotion(false);
        return object;
    }
};

TEST_F(Stage, PeopleAndBeastsOnTheSand) {
    const Vector3 place{-9, 0, -24};
    desert.SetHour(8.2f);
    Animator& walker = *Put("Human", place + Vector3{0, 0, 0}, 200).Get<Animator>();
    walker.Set("VelY", 4.3f);
    SceneObject& guard = Put("Human", place + Vector3{1.3f, 0, 0.6f}, 215);
    guard.Get<Animator>()->Set("Combat", true);
    guard.Get<Animator>()->Set("ToolID", 1);
    guard.Get<Figure>()->Part("Hat")->SetActive(true);
    guard.Get<Figure>()->Part("Scarf")->SetActive(true);
    guard.Get<Figure>()->SetColor("Shirt", {0.5f, 0.75f, 0.8f, 1});
    Put("Wolf", place + Vector3{-1.6f, 0, 0.4f}, 190).Get<Animator>()->Set("Walk", true);
    Put("Snake", place + Vector3{-0.6f, 0, -1.5f}, 150).Get<Animator>()->Fire("GetUp");
    Put("Monster", place + Vector3{3.6f, 0, 3.5f}, 30).Get<Animator>()->Fire("Detection");
    Put("Shark", place + Vector3{-3.2f, 2.6f, 4}, 160).Get<Animator>()->Set("Fly", true);
    desert.Look(place + Vector3{-1.0f, 1.5f, -5.4f}, place + Vector3{0.5f, 1.1f, 0});
    desert.eye->Get<Camera>()->SetFieldOfView(48);
    // The animators have only been told their states so far. This time lets them move into the
    // poses before the picture is taken.
    desert.world.Seconds(1.35);
    desert.Picture("figures-sand");
}

// The arms hang from the eye and the axe hangs from the grip bone, so both follow the view and the
// swing without any code here. The first picture shows the hold after half a second, the second
// the blow 0.38 s after it was fired.
TEST_F(Stage, TheHandsBeforeTheEyes) {
    desert.SetHour(9);
    desert.Look({-13, 1.7f, -14}, {-4, 2.4f, -4});
    SceneObject& hands = desert.eye->AddChild("Hands");
    hands.Add<Figure>().SetKind("Arms");
    Animator& animator = hands.Add<Animator>();
    animator.SetController("Arms");
    SceneObject& axe = hands.Get<Figure>()->Bone("GripR")->AddChild("Axe");
    Shape::Get("Tools/BigAxe")->PutOn(axe);
    axe.GetTransform().SetLocalEulerAngles({0, -90, 0});
    axe.GetTransform().SetLocalPosition({0, -0.25f, 0});
    animator.Set("Tool", 1);
    desert.world.Seconds(0.5);
    desert.Picture("figures-hands");
    animator.Fire("Attack");
    desert.world.Seconds(0.38);
    desert.Picture("figures-strike");
}

// Swaps an animated figure for a ragdoll in the middle of a run, pushes it and watches the joints
// while it falls. The terrain gets a collider first, as the bodies need something to land on.
TEST_F(Stage, ADeadManFallsAsHeIsPushed) {
    const Vector3 place{-9, 0, -24};
    desert.terrain->Object().Add<TerrainCollider>();
    SceneObject& bandit = Put("Human", place, 200);
    bandit.Get<Animator>()->Set("VelY", 12.f);
    const auto fallen = desert.world->Get<Resources>().Get<Template>("Figures/HumanRagdoll");
    ASSERT_TRUE(fallen);
    // Made inactive, so that it takes no part in the 0.7 s that the bandit runs before the swap.
    SceneObject& doll = Instantiate(fallen->Object(), {.Active = false});
    desert.world.Seconds(0.7);

    doll.GetTransform().SetPlace(bandit.GetTransform().Position(), bandit.GetTransform().Rotation());
    // The pose is copied while the bandit is still active and before the doll wakes, so the bodies
    // start from the stride he was in. Waking the doll first would start it in another pose. The
    // bandit goes before the doll comes, and so the two never stand in one place together.
    doll.Get<Figure>()->CopyPose(*bandit.Get<Figure>());
    bandit.SetActive(false);
    doll.SetActive(true);
    const Figure& figure = *doll.Get<Figure>();
    figure.Bone("Chest")->Get<Body>()->Push({60, 60, 160}, Push::Impulse);
    // The forearm's offset from its parent is the length of the upper arm. Joints that pull apart
    // under the push would change it, so it is taken before any time passes.
    const float arm = figure.Bone("ForearmR")->GetTransform().LocalPosition().Length();
    float worst = 0;
    // Goes on in steps of 0.05 s and looks at the hinges after each, because a knee may bend too
    // far for a moment and be straight again when the fall is over. The worst excess is kept over
    // both calls.
    auto fall = [&](float seconds) {
        for (float time = 0; time < seconds; time += 0.05f) {
            desert.world.Seconds(0.05f);
            for (const Bone& bone : figure.Bones()->Bones())
                if (bone.Hinge) {
                    const Quaternion turn = figure.Bone(bone.Name)->GetTransform().LocalRotation();
                    worst = std::max(worst, Angle(turn, bone.Held(turn)));
                }
        }
    };
    for (const char* name : {"figures-fall", "figures-lies"}) {
        // The std::string makes this a comparison of text, where two plain pointers would compare
        // addresses. The second fall goes on from the first, so the last picture is taken about
        // 3.35 s after the push.
        fall(name == std::string("figures-fall") ? 0.35f : 3);
        EXPECT_NEAR(arm, figure.Bone("ForearmR")->GetTransform().LocalPosition().Length(), 0.04f) << "joints hold";
        const Vector3 chest = figure.Bone("Chest")->GetTransform().Position();
        desert.eye->GetTransform().SetPosition(chest + Vector3{-1.6f, 1.5f, -2.6f});
        desert.eye->GetTransform().LookAt(chest);
        desert.Picture(name);
    }
    EXPECT_LT(worst, 25) << "no elbow or knee gives way";
    const Vector3 head = figure.Bone("Head")->GetTransform().Position();
    EXPECT_NEAR(desert.terrain->HeightAt(head), head.y, 0.4f);
}

// All of it at once: a raft in the air with its player, a fight on deck, life below, and a window before it.
TEST_F(Stage, ARaftFliesOverAllOfThem) {
    desert.SetHour(8.2f);
    desert.terrain->Object().Add<TerrainCollider>();
    World& world = *desert.world;
    Transform& raft = desert.raft->GetTransform();
    const float low = raft.Position().y;

    SceneObject& player = desert.raft->AddChild("Player");
    Character& body = player.Add<Character>();
    // Looks for the deck from a point given in the raft's own frame, straight down for up to 6, so
    // the player stands right wherever the raft happens to be.
    const Hit deck = world.Get<Physics>().Ray({raft.PointToWorld({-4.5f, 2.2f, -4.2f}), {0, -1, 0}}, {.Length = 6});
    ASSERT_TRUE(deck);
    player.GetTransform().SetPosition(deck.Point + Vector3{0, 0.92f, 0});
    body.Settle();
    desert.eye->GetTransform().SetParent(&player.GetTransform(), Keep::Local);
    desert.eye->GetTransform().SetLocalPosition({0, 0.7f, 0});
    desert.eye->GetTransform().SetLocalEulerAngles({4, 40, 0});
    SceneObject& hands = desert.eye->AddChild("Hands");
    hands.Add<Figure>().SetKind("Arms");
    Animator& arms = hands.Add<Animator>();
    arms.SetController("Arms");
    arms.Set("Tool", 7);
    SceneObject& pistol = hands.Get<Figure>()->Bone("GripR")->AddChild("Pistol");
    Shape::Get("Tools/Pistol")->PutOn(pistol);
    pistol.GetTransform().SetLocalEulerAngles({0, -90, 0});

    Put("Human", {8, 0, 34}, 200).Get<Animator>()->Set("VelY", 4.f);
    Put("Wolf", {5, 0, 36}, 200).Get<Animator>()->Set("Walk", true);
    SceneObject& monster = Put("Monster", {14, 0, 42}, 20);
    monster.Get<Animator>()->SetRootMotion(true);
    monster.Get<Animator>()->Set("Walk", true);
    // The monster has its root motion turned on again, unlike the others, and so must leave this
    // place. Almost 14 s pass before the check, so 5 of distance needs only about 0.36 a second.
    const Vector3 lair = monster.GetTransform().Position();

    struct Pilot : Trackable {
    } pilot;
    // The way the player walks, in metres a second along the axes of the deck. The listener below
    // holds it by reference, so a new value here steers him from the next update on.
    Vector3 walk;
    float time = 0;
    world.Make("Pilot").Updated().Listen(&pilot, [&] {
        const float seconds = world.GetClock().Delta();
        time += seconds;
        // The raft is placed before the body moves, so the step is turned by the raft's new
        // rotation. It climbs 2 a second and stops at 9 above its start, which it reaches after
        // 4.5 s.
        raft.SetPlace({time * 1.5f, low + std::min(time * 2, 9.f), time * 2}, Quaternion::Euler(0, time * 4, 0));
        body.Move(raft.Rotation() * walk * seconds + Vector3{0, -2 * seconds, 0});
    });
    // Local to the raft, so that being carried along does not count as movement. After 3 s the
    // raft is 6 higher and has turned by 12 degrees, yet this position may differ by no more than
    // 0.02.
    const Vector3 start = player.GetTransform().LocalPosition();
    desert.world.Seconds(3);
    EXPECT_LT(Distance(start, player.GetTransform().LocalPosition()), 0.02f) << "carried, not sliding";
    EXPECT_GT(player.GetTransform().Position().y, low + 5);
    walk = {0, 0, 1.5f};
    arms.Set("Walk", true);
    desert.world.Seconds(1);
    EXPECT_GT(Distance(start, player.GetTransform().LocalPosition()), 0.5f);
    walk = {0, 3.2f, 0};  // up a rope: 1.2 m/s beside the 2 that it falls
    arms.Set("Walk", false), arms.Fire("RopeClimb");
    desert.world.Seconds(1);
    EXPECT_NEAR(start.y + 1.2f, player.GetTransform().LocalPosition().y, 0.1f);
    walk = {};
    // He hangs 1.2 above the deck and falls 2 a second, so 0.6 s bring him down and the rest is
    // for standing still.
    desert.world.Seconds(1.6);
    arms.Set("Crouch", true);
    body.SetHeight(1.1f);
    // The steady pull downwards brings the shorter body back to the deck; 0.7 s would allow a fall
    // of 1.4.
    desert.world.Seconds(0.7);
    EXPECT_LT(player.GetTransform().LocalPosition().y, start.y - 0.25f);
    body.SetHeight(1.8f);
    arms.Set("Crouch", false);
    desert.world.Seconds(0.5);

    // Somebody who came over the rail is shot, and leaves the same way.
    const auto fallen = world.Get<Resources>().Get<Template>("Figures/HumanRagdoll");
    SceneObject& bandit = Instantiate(fallen->Object(), {.Active = false});
    Transform& eye = desert.eye->GetTransform();
    eye.SetLocalEulerAngles({8, 285, 0});
    Vector3 ahead = eye.Forward();
    // The view looks 8 degrees down, so its height is taken out and the length made 1 again. The
    // bandit then stands upright, 2.9 away and face to face, and the push below has its full
    // strength along the deck.
    ahead = Vector3{ahead.x, 0, ahead.z}.Normalized();
    bandit.GetTransform().SetPlace(player.GetTransform().Position() + ahead * 2.9f + Vector3{0, 0.1f, 0},
                                   Quaternion::Look(ahead * -1));
    bandit.SetActive(true);
    SceneObject& chest = *bandit.Get<Figure>()->Bone("Chest");
    const Hit shot = world.Get<Physics>().Line(eye.Position(), chest.GetTransform().Position());
    ASSERT_TRUE(shot);
    // The line may meet an arm before the chest. Going up from what was hit to the figure above it
    // accepts any part of the bandit, but not the raft or the player.
    EXPECT_EQ(&bandit, &shot.Object()->GetAbove<Figure>()->Object());
    arms.Fire("Attack");
    chest.Get<Body>()->Push(ahead * 380 + Vector3{0, 120, 0}, Push::Impulse);
    desert.world.Seconds(0.12);
    desert.Picture("scene-deck");
    desert.world.Seconds(6);
    // The raft stopped climbing long before the shot, so a gap of 2 comes from his own fall and
    // not from a deck that rises away from him.
    EXPECT_LT(chest.GetTransform().Position().y, raft.Position().y - 2) << "overboard";
    EXPECT_GT(Distance(lair, monster.GetTransform().Position()), 5);

    SceneObject& screen = world.Make("Screen");
    screen.Add<Canvas>();
    SceneObject& window = Instantiate(world.Get<Resources>().Get<Template>("Kit/Popup")->Object(), {.Parent = &screen});
    Group& main = window.Child("Main")->Add<Group>();
    // Starts unseen, so that the full alpha found at the end can only come from the popup's own
    // motion.
    main.SetAlpha(0);
    SceneObject& portrait = window.Child("Main")->AddChild("Portrait");
    portrait.GetRectangle()->SetSize({380, 380});
    portrait.Add<TextureImage>();
    Speaker& speaker = portrait.Add<Speaker>();
    EXPECT_FALSE(speaker.Show("Nobody"));
    ASSERT_TRUE(speaker.Show("Stranger"));
    // Asking for the same speaker again must keep the object that is there, or he would start over
    // with each new line he says.
    const SceneObject* who = speaker.Who();
    EXPECT_TRUE(speaker.Show("Stranger"));
    EXPECT_EQ(who, speaker.Who()) << "he goes on";
    Animator& popup = window.Add<Animator>();
    popup.SetController("Popup");
    popup.Fire("Show");
    desert.world.Seconds(0.4);
    EXPECT_EQ(1, main.Alpha());
    desert.Picture("scene-window");
}

}  // namespace
