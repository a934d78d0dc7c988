// Figures as players see them, on the sand and in the hand: build/pictures/figures-*.png.

#include "engine/animation/Animator.h"
#include "engine/animation/Figure.h"
#include "engine/physics/Body.h"
#include "engine/physics/Colliders.h"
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

struct Stage : testing::Test {
    Desert desert;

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
    desert.world.Seconds(1.35);
    desert.Picture("figures-sand");
}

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

TEST_F(Stage, ADeadManFallsAsHeIsPushed) {
    const Vector3 place{-9, 0, -24};
    desert.terrain->Object().Add<TerrainCollider>();
    SceneObject& bandit = Put("Human", place, 200);
    bandit.Get<Animator>()->Set("VelY", 12.f);
    const auto fallen = desert.world->Get<Resources>().Get<Template>("Figures/HumanRagdoll");
    ASSERT_TRUE(fallen);
    SceneObject& doll = Instantiate(fallen->Object(), {.Active = false});
    desert.world.Seconds(0.7);

    doll.GetTransform().SetPlace(bandit.GetTransform().Position(), bandit.GetTransform().Rotation());
    doll.Get<Figure>()->CopyPose(*bandit.Get<Figure>());
    bandit.SetActive(false);
    doll.SetActive(true);
    const Figure& figure = *doll.Get<Figure>();
    figure.Bone("Chest")->Get<Body>()->Push({60, 60, 160}, Push::Impulse);
    const float arm = figure.Bone("ForearmR")->GetTransform().LocalPosition().Length();
    for (const char* name : {"figures-fall", "figures-lies"}) {
        desert.world.Seconds(name == std::string("figures-fall") ? 0.35 : 3);
        EXPECT_NEAR(arm, figure.Bone("ForearmR")->GetTransform().LocalPosition().Length(), 0.04f) << "joints hold";
        const Vector3 chest = figure.Bone("Chest")->GetTransform().Position();
        desert.eye->GetTransform().SetPosition(chest + Vector3{-1.6f, 1.5f, -2.6f});
        desert.eye->GetTransform().LookAt(chest);
        desert.Picture(name);
    }
    const Vector3 head = figure.Bone("Head")->GetTransform().Position();
    EXPECT_NEAR(desert.terrain->HeightAt(head), head.y, 0.4f);
}

}  // namespace
